/*
 * Supplies fixed rows in the shapes of the ranking service, so that rankings have something to
 * show without a request. Short tuples or names are mapped to full records, and the one `id`
 * serves as a base throughout, so ids repeat within a list.
 */
import type { RankedCourse, RankedFile, RankedTopic } from '../../service/extension-biz'

/** What rankings show in the layout editor. No phone loads this file. */
const id = '7f0c1a52-5d0e-4a57-9a34-1f6f0b7f2c11'

const courses = (rows: [name: string, businessType: number, more: Partial<RankedCourse>][]): RankedCourse[] =>
  rows.map(([name, businessType, more]) => ({ businessId: id, name, businessType, ...more }))

export const hottest = courses([
  ['企业数字化转型升级之道', 0, { dataTotal: 888_888 }],
  ['高效人士的七个习惯', 1, { dataTotal: 526_792 }],
  ['工程师如何“一键”提升网络排查能力？', 2, { dataTotal: 426_321 }],
  ['知识管理项目的实施流程', 0, { dataTotal: 402_368 }],
])

const released = Date.parse('2026-11-20T08:00:00+08:00')
const day = 86_400_000
/**
 * Release times step back three days per row, so the fifth lies twelve days before the first. The
 * inner list of kinds needs an entry for each name.
 */
export const newest = courses(
  [
    '新零售时代的门店运营与顾客关系管理：从开业第一天到第一百天',
    '沟通的力量',
    '项目管理实战',
    '冷链配送入门',
    '陈列大师课',
  ].map((name, index) => [name, [0, 1, 2, 0, 2][index], { releaseTime: released - index * 3 * day }]),
)

export const questions = [
  '新员工多久可以独立值班？',
  '顾客要求当场退差价，可以答应吗？',
  '陈列检查表在哪里下载？',
  '线上课程的学时怎么算？',
  '门店盘点差异怎样申报？',
  '调岗以后考试成绩还有效吗？',
].map((title, index) => ({ id: String(index + 1), title }))

/**
 * Ids repeat after five rows. Totals fall steeply: 268,000 for the first, about 77,000 for the
 * second.
 */
export const topics: RankedTopic[] = [
  '门店运营',
  '顾客服务',
  '新品上市讨论…',
  '陈列设计',
  '团队管理',
  '数据分析',
  '安全生产',
  '沟通表达',
  '职场英语',
  '时间管理…',
].map((name, index) => ({
  id: `${id}-${index % 5}`,
  name,
  attachmentIdPath: index ? '' : null,
  dataTotal: Math.round(268_000 / (index + 1) ** 1.8),
}))

export const files: RankedFile[] = (
  [
    ['门店运营手册.docx', 2, 888_888],
    ['把货架讲成故事.epub', 6, 76_432],
    ['信息安全互动课.zip', 9, 74_328],
    ['收银流程演示.mp4', 0, 65_000],
    ['价签格式说明.txt', 7, 55_320],
  ] as const
).map(([name, type, dataTotal], index) => ({
  id: `${id}-${index % 4}`,
  name,
  type,
  dataTotal,
  downloadMemberCount: 123,
}))
