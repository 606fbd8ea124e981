/*
 * Holds the written outlines that makeSubjects turns into full subjects. A key in the record is
 * the start of a subject's name, and an item points to its target by the start of a course name,
 * by an id or by a short word such as 'live'. Ids, times and other defaults are filled in by the
 * builder, so an outline states only what sets its subject apart. The entries vary type, study
 * order, refusal and owner, so that each of these cases can be met.
 */
import type { SubjectItem } from '../../../../src/apis/course-study/subjects'

/** An item as a subject's author writes it. `course`: start of the name of a linked course. */
export type ItemOutline = Partial<SubjectItem> & Pick<SubjectItem, 'sectionType'> & { course?: string }
/**
 * A chapter carries no id here: the builder derives it from the position, so moving a chapter
 * gives it another one.
 */
export interface ChapterOutline {
  name: string
  /**
   * Set apart from the subject's own learnSequence and not inherited from it: left out, it becomes
   * 0 even where the subject has 1, as in the second stage of the service course.
   */
  learnSequence?: 0 | 1
  /**
   * An item without required counts as optional, since the builder starts from 0. Its position in
   * this list goes into its id, by which finished marks are kept.
   */
  items: ItemOutline[]
}
/**
 * Apart from chapters, photos and attachments, the fields are spread over the builder's defaults
 * under the same names. A field left out keeps the default, but one written as undefined would
 * wipe it.
 */
export interface SubjectOutline {
  /**
   * Left out, it becomes 0.
   */
  subjectType?: number
  /** 1: the chapters are studied in order. */
  learnSequence?: 0 | 1
  /**
   * Markup, not plain text. Without it the resource row's description is used, and failing that a
   * sentence made from the name.
   */
  description?: string
  /**
   * Captions rather than addresses: each serves as the photo's name, and the builder derives the
   * picture from it. The seventh is the exception and gets a fixed address.
   */
  photos?: string[]
  /**
   * Passed on unchanged as subjectAttachments. An attachmentId refers to a stored file, so a new
   * entry may also need a file under the same id, as makeSubjects adds for 8821 and 8822.
   */
  attachments?: { attachmentId: string; attachmentType: number; name: string; isCloud?: number }[]
  /** The whole subject is a web address. */
  url?: string
  /** Members get this refusal instead of the subject. */
  refusal?: number
  /** Kept by another organisation: found only through the resource platform. */
  organizationId?: string
  /**
   * Replaces the default publisher, 培训中心.
   */
  releaseOrgName?: string
  /**
   * Has no default in the builder, so it is absent, not 0, on the other subjects.
   */
  isSupervise?: 1
  /**
   * May be empty, as for subjects that are only an address or a refusal. Such a subject links no
   * courses and cannot reach the finished state, which needs at least one item.
   */
  chapters: ChapterOutline[]
}

/**
 * The name is matched as a prefix, and the first course that fits is taken. If none fits, the item
 * ends up with an empty name and resourceId, so a renamed course has to be renamed here too.
 */
const course = (name: string, required: 0 | 1 = 1): ItemOutline => ({ sectionType: 10, course: name, required })
/**
 * Nine entries, enough to reach the seventh photo, which the builder treats differently.
 */
const album = [
  '开班合影',
  '陈列练习',
  '分组讨论',
  '门店走访',
  '案例汇报',
  '情景演练',
  '优秀学员',
  '导师点评',
  '结业典礼',
]

/** Subjects that show one thing each, by their names. */
export const outlines: Record<string, SubjectOutline> = {
  服务礼仪精品专题: {
    learnSequence: 1,
    description:
      '<p>从一句问候开始，把“被服务”变成“愿意再来”。</p><p>四个阶段由浅入深：先建立服务意识，再练表达与动作，最后回到自己的门店实践。每个阶段学完必修内容后，下一阶段自动开放。</p><p>适合入职半年内的导购，也适合想重新打磨基本功的老同事。建议每周完成一个阶段，并和店长约好一次现场观察。</p>',
    photos: album,
    chapters: [
      { name: '第一阶段：服务从看见顾客开始', items: [course('财务报销十问十答'), course('商务邮件写作', 0)] },
      {
        name: '第二阶段：说好每一句话',
        items: [{ sectionType: 3, name: '服务用语手册（网页）', required: 0, url: 'service.html' }],
      },
      {
        name: '第三阶段：处理不满意',
        learnSequence: 1,
        items: [course('冷链食品安全操作规范'), course('会员运营', 0)],
      },
      {
        name: '第四阶段：回到门店',
        items: [{ sectionType: 8, name: '提交一次服务观察记录', required: 1, resourceId: '7480000000000004801' }],
      },
    ],
  },
  新店开业筹备全流程: {
    description: '<p>从选址确认到开业首周复盘，一次看全。</p>',
    attachments: [
      { attachmentId: '8811', attachmentType: 1, name: '门店运营手册.pdf' },
      { attachmentId: '8821', attachmentType: 1, name: '开业物料清单.xlsx' },
      { attachmentId: '8801', attachmentType: 2, name: '门店陈列示意图.svg' },
      { attachmentId: '8822', attachmentType: 7, name: '把货架讲成故事.epub' },
      { attachmentId: '8823', attachmentType: 4, name: '开业素材包.RAR' },
      { attachmentId: '8824', attachmentType: 10, name: '收银系统安装程序.exe' },
    ],
    chapters: [
      {
        name: '开业之前',
        items: [
          course('门店陈列五步法'),
          course('消防与应急疏散演练'),
          { sectionType: 11, name: '陈列实操（面授）', required: 1, resourceId: '7480000000000004802' },
          { sectionType: 3, name: '证照办理指南', required: 0, url: 'service.html' },
          { sectionType: 17, name: '新店店长见面会', required: 0, resourceId: 'live' },
          { sectionType: 14, name: '总部开放日', required: 0, resourceId: 'gensee' },
        ],
      },
      {
        name: '开业当周',
        items: [
          { sectionType: 9, name: '食品安全月度测验', required: 1, resourceId: 'exam-food' },
          { sectionType: 8, name: '开业首日复盘', required: 1, resourceId: '7480000000000004803' },
          { sectionType: 12, name: '培训满意度调研', required: 0, resourceId: 'survey' },
          { sectionType: 13, name: '储备店长胜任力自评', required: 0, resourceId: 'research-assessment' },
          { sectionType: 19, name: '和 AI 顾客练一次接待', required: 0, resourceId: '7480000000000004804' },
          { sectionType: 18, name: '线下巡店辅导', required: 0, resourceId: '7480000000000004805' },
          { sectionType: 10, name: '旧版收银培训（已下架）', required: 0, resourceId: '7480000000000004806' },
        ],
      },
    ],
  },
  店长成长营: {
    subjectType: 1,
    chapters: [
      { name: '第一个月：站稳', items: [course('新员工入职第一课'), course('消防与应急疏散演练')] },
      { name: '第二个月：带人', items: [course('商务邮件写作')] },
    ],
  },
  零售数字化转型系列: {
    subjectType: 1,
    isSupervise: 1,
    chapters: [{ name: '看懂数据', items: [course('数据看板入门'), course('财务报销十问十答')] }],
  },
  导购成长地图: {
    subjectType: 2,
    learnSequence: 1,
    description: '<p>一颗星球一个本领，走完七站就能独当一面。</p>',
    chapters: [
      { name: '启航', learnSequence: 1, items: [course('新员工入职第一课'), course('财务报销十问十答')] },
      {
        name: '练兵',
        items: [
          { sectionType: 9, name: '食品安全月度测验', required: 1, resourceId: 'exam-food' },
          course('冷链食品安全操作规范'),
          course('直播间话术', 0),
        ],
      },
      {
        name: '远行',
        items: [
          course('会员运营'),
          { sectionType: 8, name: '带一位新同事', required: 1, resourceId: '7480000000000004807' },
        ],
      },
    ],
  },
  集团文化在线展厅: { url: 'service.html', chapters: [] },
  高管闭门研讨: { refusal: 40205, chapters: [] },
  '2025年度合规学习': { refusal: 40206, chapters: [] },
  供应商联合课堂: {
    subjectType: 3,
    organizationId: 'org-partner',
    releaseOrgName: '禾原食品供应链',
    learnSequence: 1,
    description: '<p>由合作伙伴提供。</p>',
    chapters: [
      { name: '认识产地', items: [course('产地直采')] },
      { name: '认识工艺', items: [course('冷链运输的三个温度', 0)] },
    ],
  },
}
