import type { ManagedClass } from '../../../../engine/center/classes'
import { longId } from '../../ids'
import { pictureAddress } from '../../pictures'
import type { PlatformState } from '../../platform'

/** A training class as its service keeps it: what its trainees see, and the figures of its teachers. */
export interface StoredClass extends Omit<ManagedClass, 'endTime'> {
  className: string
  coverPath: string
  /** 1 draft, 2 to 4 before it starts, 5 running, 6 and 7 ended, 8 cancelled. */
  status: number
  /** End of the class; without one it goes on. */
  endTime?: number
  viewNumber: number
  avgScore: number
  trainContentText: string
  organization: { id: string; name: string }
  /** 0 for members of a subscription, 1 sold, 2 free. Prices in hundredths. */
  label: number
  coin: number
  discountCoin: number
  /** 1: a training class, 0: a special one. */
  classTypeFlag: 0 | 1
  /** 1: held outside the company. */
  trainType?: number
  /** 4: nobody signs in. */
  signType: number
  /** 2 by stages, 3 of the whole class. */
  assessmentType: number
  /** 1: stages are studied in order. */
  chapterSortStudy: 0 | 1
  showRanking: 0 | 1
  rankingRule: number
  listType: number
  listDataIndex: number
  classNotice: string
  topics: { topicId: string }[]
  teacherIds: string[]
  lecturerIds: string[]
  /** Among the company's own members; `classWork.trainees` knows all, and leads. */
  traineeIds: string[]
  /** Ids of the members who have paid. */
  paidIds: string[]
  /** The face-to-face course that the class teaches. */
  ftwofId?: string
  /** Number of seats. */
  limitNum?: number
  /** Everybody else is refused. */
  audience?: string
}

const day = 86_400_000
/** Id by which subjects name the class among their sections. */
const displayPractice = '7480000000000004802'
const academy = { id: 'org-training', name: '培训中心' }
const themes = [
  '门店陈列',
  '食品安全',
  '会员运营',
  '冷链配送',
  '收银操作',
  '顾客服务',
  '新品知识',
  '消防安全',
  '数据分析',
  '带教能力',
  '直播销售',
]
const theme = (index: number) => themes[(index * 4) % themes.length]

export function makeClasses({ members: { members }, ask: { topics } }: PlatformState, now: number): StoredClass[] {
  const ids = (...accounts: string[]) => accounts.map(account => members.find(member => member.account === account)!.id)
  /** Until the company's next day begins, at UTC+8, in days. */
  const midnight = 1 - ((now + 8 * 3_600_000) % day) / day

  /** `from` and `until` in days from now. */
  const one = (
    id: string,
    status: number,
    className: string,
    from: number,
    until: number | undefined,
    more: Partial<StoredClass> = {},
  ): StoredClass => ({
    id,
    status,
    className,
    classType: 2,
    coverPath: pictureAddress(className),
    startTime: now + from * day,
    endTime: until === undefined ? undefined : now + until * day,
    viewNumber: 0,
    avgScore: 90,
    trainContentText: '线上预习、线下演练、返岗实践。',
    organization: academy,
    label: 2,
    coin: 0,
    discountCoin: 0,
    classTypeFlag: 1,
    signType: 1,
    assessmentType: 3,
    chapterSortStudy: 0,
    showRanking: 1,
    rankingRule: 2,
    listType: 4,
    listDataIndex: 4,
    classNotice: '',
    topics: [{ topicId: topics[0].id }],
    teacherIds: [],
    lecturerIds: [],
    traineeIds: [],
    paidIds: [],
    studentTotalNum: 0,
    ftwofId: className.includes('陈列') ? displayPractice : undefined,
    ...more,
  })
  /** Classes of 陈静, one in each state. */
  const own = (status: number, className: string, from: number, until: number, more: Partial<StoredClass>) =>
    one(String(8700 + status), status, className, from, until, {
      classType: (status % 2) + 1,
      teacherIds: ids('chenjing', 'gaoyuan'),
      ...more,
    })
  const series = (
    start: number,
    count: number,
    name: (index: number) => string,
    first: number,
    step: number,
    length: number,
    more: Partial<StoredClass>,
  ) =>
    Array.from({ length: count }, (_, index) => {
      const from = first - index * step
      return one(
        longId('class', start + index),
        from > 0 ? 3 : from + length > 0 ? 5 : 7,
        name(index),
        from,
        from + length,
        { ...(index % 6 === 4 && { coverPath: '' }), viewNumber: 20 + ((index * 53) % 400), ...more },
      )
    })

  return [
    own(5, '华东区储备店长训练营', -12, 18, {
      viewNumber: 412,
      label: 1,
      coin: 19_900,
      discountCoin: 9900,
      assessmentType: 2,
      chapterSortStudy: 1,
      classNotice: '本周五前交第二阶段作业。',
      lecturerIds: ids('zhaoming'),
      traineeIds: ids('lina', 'wangqiang', 'xinren'),
      paidIds: ids('lina'),
      studentTotalNum: 40,
      assessmentStudentNum: 34,
      excellentStudentNum: 9,
      processActivityNum: 2,
      totalActivityNum: 12,
      waitAuditStudentNum: 3,
      processAttendanceNum: 1,
    }),
    own(6, '内训师授课技巧工作坊', -40, -3, {
      viewNumber: 188,
      traineeIds: ids('lina', 'wangqiang', 'zhaoming'),
      studentTotalNum: 24,
      studentGraduationNum: 22,
      assessmentStudentNum: 23,
      satisfaction: 9523,
    }),
    own(3, '陈列设计专题班', 6.5, 30, {
      viewNumber: 265,
      coverPath: '',
      classTypeFlag: 0,
      signType: 4,
      traineeIds: ids('lina'),
      isRegister: 1,
      registerEndTime: now + 2 * day,
      limitNum: 30,
      totalActivityNum: 4,
      studentTotalNum: 18,
      waitAuditStudentNum: 6,
      totalNeedSubmitReportNum: 18,
      totalSubmitReportNum: 11,
    }),
    own(7, '数据分析专题班', -90, -50, {
      viewNumber: 147,
      classTypeFlag: 0,
      traineeIds: ids('lina', 'qianwei'),
      studentTotalNum: 30,
      studentGraduationNum: 27,
      closeItemTime: now - 40 * day,
      actualMoney: 1_234_500,
    }),
    own(2, '新任主管领导力课程', 20, 50, {
      viewNumber: 96,
      totalActivityNum: 0,
      isRegister: 1,
      registerStartTime: now + 3 * day,
    }),
    own(4, '从“能干”到“会带”：区域经理与门店店长的带队实战班（第三期）', 0.5, 14, {
      viewNumber: 231,
      isReport: 2,
      reportCount: 21,
      studentTotalNum: 36,
      totalActivityNum: 6,
    }),
    own(1, '春季新品封闭集训（草稿）', 40, 45, { viewNumber: 9 }),
    own(8, '已取消的急救员取证班', -5, 5, { viewNumber: 31 }),
    one(longId('class', 0), 4, '明早：值班经理急救演练', midnight + 0.375, midnight + 0.7, { viewNumber: 58 }),
    one(longId('class', 1), 5, '高校合作：零售管理研修班（校外）', -2, 18, {
      viewNumber: 77,
      trainType: 1,
      traineeIds: ids('lina'),
    }),
    one(longId('class', 2), 5, '带教师傅常设班', -200, undefined, {
      viewNumber: 340,
      teacherIds: ids('gaoyuan'),
      traineeIds: ids('wangqiang'),
    }),
    one(longId('class', 3), 5, '研究院新品试制班', -1, 9, {
      viewNumber: 24,
      classTypeFlag: 0,
      audience: 'org-research',
    }),
    ...series(10, 12, index => `${theme(index)}训练营（第 ${12 - index} 期）`, 20, 17, 12, {}),
    ...series(30, 7, index => `${theme(index + 3)}专题班`, 9, 29, 6, { classTypeFlag: 0 }),
  ]
}
