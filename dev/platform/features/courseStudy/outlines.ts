/*
 * Holds the written content of courses: their chapters, and what the sections are called, show and
 * ask. `outlineOf` takes the first key of `outlines` that a course name starts with and falls back
 * to `plainOutline`. The builders `video`, `audio` and `document` fill in what sections of one
 * kind share; other kinds are written out as plain objects. `isInternal` goes by the start of the
 * name too, so renaming a course can change both its content and who may see it.
 */
import type { Course, Section } from '../../../../src/apis/course-study/types'
import { lessonSeconds } from '../media/renditions'

/** A section as a course's author writes it. `file`: name of what it shows, see `studyFiles.ts`. */
export type SectionOutline = Partial<Section> & Pick<Section, 'name' | 'sectionType'> & { file?: string; trial?: true }
export interface ChapterOutline {
  name: string
  /**
   * Apart from the course's own `learnSequence`: `isInOrder` hands the course to `mayOpenChapter`
   * and the chapter to `mayOpenSection`. 消防与应急疏散演练 sets 1 on the course and on both chapters.
   */
  learnSequence?: 0 | 1
  sections: SectionOutline[]
}
export interface Outline {
  /**
   * Course fields that this outline sets itself, such as `lecturer` or `faceFlag`. Many outlines
   * have none, so a reader must expect undefined.
   */
  course?: Partial<Course>
  chapters: ChapterOutline[]
}

/**
 * `more` is spread last, so a call can add fields, as `{ trial: true }` does, or replace a
 * default. `required: 1` is what `courseFinish` looks for when it picks the sections that decide a
 * course.
 */
const video = (name: string, more: Partial<SectionOutline> = {}): SectionOutline => ({
  sectionType: 6,
  name,
  totalTime: lessonSeconds,
  fileType: 'mp4',
  required: 1,
  ...more,
})
/**
 * The type decides the file as well: `sectionFile` tests for 5 to answer with an mp3, where other
 * media get an mp4.
 */
const audio = (name: string, more: Partial<SectionOutline> = {}): SectionOutline => ({
  sectionType: 5,
  name,
  totalTime: lessonSeconds,
  fileType: 'mp3',
  required: 1,
  ...more,
})
/**
 * Takes the file type from what follows the last dot, so 'leave-policy.docx' gives 'docx'; a name
 * without a dot would come back whole. Unlike the media builders it sets neither `totalTime` nor
 * `required`: a document that must be read says so in `more`, as 员工手册 does.
 */
const document = (name: string, file: string, more: Partial<SectionOutline> = {}): SectionOutline => ({
  sectionType: 1,
  name,
  file,
  fileType: file.split('.').pop(),
  ...more,
})

/**
 * Shared by the video, the audio and the document of one chapter. The builders spread it into new
 * objects, so no section holds this one. `as const` keeps the literal types 1 and 3, which would
 * otherwise widen to number.
 */
const guided = {
  guideStudyFlag: 1,
  showFront: 1,
  showFrontBarrage: 1,
  convertRecordStatus: 3,
  questionStatus: 3,
  showFrontQuestion: 1,
} as const

/** Courses that show one thing each, by their names; all others have the plain outline. */
export const outlines: Record<string, Outline> = {
  新员工入职第一课: {
    course: { lecturer: '赵明,孙丽' },
    chapters: [
      {
        name: '认识奥瑞',
        sections: [
          video('欢迎加入：五分钟了解公司'),
          audio('总裁寄语', { subfileName: '总裁寄语文稿.pdf', subFileId: '8811' }),
          document('员工手册', 'store-handbook.pdf', { required: 1 }),
          { sectionType: 2, name: '组织架构图', file: 'organization.svg', fileType: 'svg' },
          { sectionType: 7, name: '把货架讲成故事', file: 'shelf-stories.epub', fileType: 'epub' },
          { sectionType: 16, name: '开放日回放', url: 'online', totalTime: lessonSeconds },
        ],
      },
      {
        name: '制度与工具',
        sections: [
          document('考勤与休假制度', 'leave-policy.docx'),
          document('商品图册（高清大图）', 'picture-book.pdf'),
          { sectionType: 3, name: '福利一览表', file: 'benefits.xlsx', fileType: 'xlsx', url: 'benefits.xlsx' },
          { sectionType: 3, name: '员工服务网站', url: 'service.html' },
          { sectionType: 4, name: '信息安全互动课', file: 'security.zip', fileType: 'zip' },
        ],
      },
      {
        name: '练一练',
        sections: [
          { sectionType: 8, name: '写下你的三十天目标', resourceId: '82005' },
          { sectionType: 9, name: '入职小测验', resourceId: 'exam-products' },
          { sectionType: 12, name: '课程满意度问卷' },
          { sectionType: 13, name: '带教师傅评估', resourceId: 'research-assessment' },
          { sectionType: 14, name: '新人见面会' },
        ],
      },
    ],
  },
  门店陈列五步法: {
    chapters: [
      {
        name: '先看懂动线',
        sections: [
          video('顾客从哪里进来', { trial: true }),
          video('黄金视线与手边位置'),
          document('陈列检查表', 'store-handbook.pdf'),
        ],
      },
      { name: '再动手调整', sections: [video('五步调整一个货架'), audio('店长经验谈')] },
    ],
  },
  消防与应急疏散演练: {
    course: { addType: 2, learnSequence: 1 },
    chapters: [
      {
        name: '发现火情',
        learnSequence: 1,
        sections: [video('三十秒判断火情'), video('灭火器怎么用'), document('应急联系卡', 'store-handbook.pdf')],
      },
      {
        name: '组织疏散',
        learnSequence: 1,
        sections: [document('疏散路线图', 'store-handbook.pdf'), video('带顾客离开')],
      },
    ],
  },
  '产地直采：看懂一张检验单': {
    course: { source: 10, lecturer: '禾原质检中心' },
    chapters: [
      {
        name: '检验单',
        sections: [
          video('检验单上的五个数字'),
          { sectionType: 3, name: '在线查询检验报告', url: '../../services/reports.html?login={token}' },
          document('检验单样例', 'store-handbook.pdf'),
        ],
      },
      { name: '现场', sections: [document('抽样方法', 'store-handbook.pdf'), video('到货现场怎么抽样')] },
    ],
  },
  冷链食品安全操作规范: {
    course: { faceFlag: 1 },
    chapters: [{ name: '收货与存放', sections: [video('温度不达标怎么办'), video('先进先出的摆放')] }],
  },
  '数据看板入门：读懂每天的销售日报': {
    chapters: [
      {
        name: '从一张日报说起',
        sections: [
          video('三个数字看懂一天', {
            ...guided,
            exercise: [
              {
                id: '9301',
                timeStart: 30,
                skipStatus: 0,
                title: '客单价怎么算？',
                options: [
                  { id: 'a', text: '销售额 ÷ 成交笔数' },
                  { id: 'b', text: '销售额 ÷ 进店人数' },
                  { id: 'c', text: '成交笔数 ÷ 进店人数' },
                ],
                answers: ['a'],
                explanation: '客单价是每笔成交的平均金额。',
              },
              {
                id: '9302',
                timeStart: 100,
                skipStatus: 0,
                title: '哪些做法能提高连带率？',
                options: [
                  { id: 'a', text: '推荐搭配' },
                  { id: 'b', text: '延长营业时间' },
                  { id: 'c', text: '相关商品放在一起' },
                ],
                answers: ['a', 'c'],
                explanation: '连带率看的是每笔成交买了几件。',
              },
            ],
            segment: [
              { id: '9401', name: '销售额', timeStart: 0 },
              { id: '9402', name: '客单价', timeStart: 60 },
              { id: '9403', name: '连带率', timeStart: 120 },
            ],
          }),
          audio('听懂同比与环比', guided),
          document('日报模板说明', 'store-handbook.pdf', guided),
        ],
      },
    ],
  },
  财务报销十问十答: {
    chapters: [
      {
        name: '报销之前',
        sections: [
          video('票据怎么贴', {
            exercise: [
              {
                id: '9303',
                timeStart: 90,
                skipStatus: 1,
                title: '发票抬头写错了怎么办？',
                options: [
                  { id: 'a', text: '涂改后再贴' },
                  { id: 'b', text: '请对方重新开具' },
                ],
                answers: ['b'],
              },
            ],
          }),
          video('哪些费用可以报'),
        ],
      },
    ],
  },
}

/** Members only: figures and prices of the company. */
const internal = ['数据看板入门']
/**
 * Entries are starts of names, so '数据看板入门' covers '数据看板入门：读懂每天的销售日报'. A course without a name
 * becomes '' and matches no entry, which leaves it open to guests.
 */
export const isInternal = ({ name = '' }: { name?: string }) => internal.some(start => name.startsWith(start))

/**
 * Names the first video after the part before the full-width colon: '选品入门：三步法' gives '选品入门', and a
 * name without that colon is used whole. An ASCII colon doesn't split. Each call builds new
 * objects, so courses with the plain outline don't share sections.
 */
export const plainOutline = (name: string): Outline => ({
  chapters: [
    {
      name: '课程内容',
      sections: [video(name.split('：')[0]), video('案例拆解'), document('课后讲义', 'store-handbook.pdf')],
    },
    { name: '延伸学习', sections: [audio('同事的做法')] },
  ],
})

/** The start of a name is enough: some are long. */
export const outlineOf = (name: string): Outline =>
  Object.entries(outlines).find(([start]) => name.startsWith(start))?.[1] ?? plainOutline(name)
