/*
 * Makes the sample courses, exams, surveys and activities that a fresh state starts with. Courses
 * are built once when the module loads, the other kinds at each call of `makeResources`, which
 * clones the whole so that changes in one state never reach the shared arrays. Times are relative
 * to now, so some things are running and others are over whenever this starts. A single counter
 * supplies the ids of all but the activities.
 */
import { pictureAddress } from '../../pictures'

export type Resource = Record<string, any> & { id: string }

const day = 86_400_000
/**
 * Eight days back, fixed when the module loads: an exam of fourteen days then has six left, and a
 * survey of ten has two.
 */
const start = Date.now() - 8 * day
const academy = { id: 'org-training', name: '培训中心' }

/**
 * Runs on across calls: courses and subjects take 400 to 415 at load, the first set of exams and
 * surveys 416 to 420, and a second set starts at 421.
 */
let next = 0
/** Makes an id as long as the real platform's. */
const makeId = () => `7412095538201660${String(400 + next++)}`

const priced = (label: number, coin = 0, discountCoin = 0) => ({ label, coin, discountCoin })
const free = priced(2)

/**
 * `more` is spread last, so it can replace any default, such as the free price or the cover.
 */
const course = (name: string, visits: number, avgScore: number, more: object = {}): Resource => ({
  id: makeId(),
  name,
  coverPath: pictureAddress(name),
  visits,
  avgScore,
  description: `${name}，适合门店与职能部门的同事。`,
  beginDate: start,
  endDate: start + 90 * day,
  organization: academy,
  publishClient: 0,
  credit: 2,
  courseHour: 1.5,
  ...free,
  ...more,
})

const courses = [
  course('门店陈列五步法：让顾客多停留三十秒', 18_432, 92, priced(1, 1990, 990)),
  course('新员工入职第一课', 9860, 88),
  course('顾客投诉处理与情绪安抚', 7325, 95, priced(1, 2900, 2900)),
  course('数据看板入门：读懂每天的销售日报', 5210, 84),
  course('春季新品卖点速记', 3106, 78, { ...priced(0), coverPath: '' }),
  course(
    '从“能干”到“会带”：区域经理与门店店长如何在一个季度内搭建一支稳定、主动、愿意互相补位的销售团队（含真实案例与工具表）',
    2488,
    90,
    priced(1, 4900, 2900),
  ),
  course('冷链食品安全操作规范', 1975, 81),
  course('会员运营：把一次购买变成长期关系', 12_054, 93, { ...priced(1, 3900, 1900), payType: 2 }),
  course('商务邮件写作：三句话说清一件事', 864, 76),
  course('消防与应急疏散演练', 15_220, 97),
  course('直播间话术与节奏控制', 6642, 89, priced(1, 1500, 500)),
  course('财务报销十问十答', 431, 70),
]

/**
 * These are stored among the courses; having a `subjectType` is what tells them apart.
 */
const subjects = [
  course('店长成长营：九十天带店计划', 8803, 96, { subjectType: 1, ...priced(1, 9900, 5900) }),
  course('零售数字化转型系列', 4120, 87, { subjectType: 1 }),
  course('服务礼仪精品专题', 3377, 83, { subjectType: 1 }),
  course('行业公开课：新消费趋势', 2750, 91, { subjectType: 3, url: 'https://open-course.example.com/retail-trends' }),
]

const exam = (name: string, joinPersonTime: number, avgScore: number): Resource => ({
  id: makeId(),
  name,
  coverIdPath: pictureAddress(name),
  coverId: '',
  joinPersonTime,
  avgScore,
  examNotes: '请在网络稳定的环境下作答。',
  startTime: start,
  endTime: start + 14 * day,
  organization: academy,
  supportApp: 0,
})

const research = (name: string, viewNumber: number): Resource => ({
  id: makeId(),
  name,
  coverIdPath: '',
  coverId: '',
  viewNumber,
  questionaryDetail: '约需三分钟，答案只用于改进培训。',
  startTime: start,
  endTime: start + 10 * day,
  organization: academy,
})

/**
 * Eleven stations cycle through these four names, so the fifth has the first name again with
 * another number.
 */
const visits = ['零售峰会观摩团', '供应商开放日', '商圈走访', '高校公开讲座']
/** Held by others, beside the platform. */
const makeActivities = (now: number): Resource[] =>
  ['全国零售峰会观摩团', ...Array.from({ length: 11 }, (_, index) => `${visits[index % 4]}（第 ${index + 1} 站）`)].map(
    (name, index) => {
      // The first one starts in 4 days. The others step back by 21 days: index 1 starts in 12
      // days, index 2 began 9 days ago.
      const beginTime = now + (index ? 33 - index * 21 : 4) * day
      return {
        id: `7412095538201680${400 + index}`,
        name,
        coverPath: index % 6 === 5 ? '' : pictureAddress(name),
        visits: index ? 20 + ((index * 53) % 400) : 730,
        avgScore: 80,
        beginTime,
        endTime: beginTime + 2 * day,
        organization: academy,
        url: index ? `https://partner.example.com/visit/${index}` : 'https://partner.example.com/retail-summit',
      }
    },
  )

/** The company's resources, by the service that keeps them. */
export const makeResources = () =>
  structuredClone({
    courses: [...courses, ...subjects],
    exams: [exam('门店店长上岗资格考试', 642, 82), exam('食品安全月度测验', 2310, 77), exam('新品知识闯关', 958, 85)],
    research: [research('2026 年度培训满意度调研', 1204), research('门店设备使用情况调查', 366)],
    activities: makeActivities(Date.now()),
  })

export type Resources = ReturnType<typeof makeResources>
/**
 * The four names added here have no list in `Resources`; their records come from other parts of
 * the state.
 */
export type Service = keyof Resources | 'classes' | 'gensee' | 'lives' | 'competitions'

/** The service of each kind that a custom layout may hold. */
export const serviceOfKind: Record<number, Service> = {
  1: 'classes',
  2: 'gensee',
  3: 'exams',
  4: 'research',
  6: 'activities',
  7: 'lives',
  8: 'classes',
  9: 'courses',
  10: 'courses',
  13: 'competitions',
}
