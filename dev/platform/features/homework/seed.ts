/*
 * Describes how tasks and works are stored and builds the data the homework feature starts with.
 * Tasks come first, partly from the homework sections found in subjects and courses and partly
 * from a fixed list; the works are then attached to the last four tasks by position. Members,
 * subjects and course study must already be in the state. All times are counted from `now`, so the
 * data is as fresh as the moment of seeding.
 */
import type { Review, StudentWork, StudyTask } from '../../../../src/apis/homework'
import type { PlatformState } from '../../platform'

/** `isOld`: its to-do comes in the form that older tasks have, and its works say nothing of their review. */
export interface StoredTask extends StudyTask {
  id: string
  /**
   * Milliseconds, like `endTime`; a work can be handed in from the one to the other.
   */
  startTime: number
  endTime: number
  businessType: number
  isOld?: boolean
}
export interface StoredWork extends StudentWork {
  id: string
  memberId: string
  /**
   * 3 waits for a review, 1 has passed and 4 has failed. Handing in again is refused for 1 and 2.
   */
  finishStatus: number
  commitTime: number
  auditTime?: number
  /**
   * What a reviewer saved as a draft; cleared by the final review and by handing in again.
   */
  review?: Review
}
export interface HomeworkState {
  tasks: StoredTask[]
  works: StoredWork[]
  /** Who reviews them. */ reviewers: string[]
}

const hour = 3_600_000
const day = 24 * hour

const brief = (name: string) =>
  `<p>请结合自己的门店完成“${name}”。</p><ol><li>写清当时的情况：时间、地点、人物；</li><li>说说你做了什么，为什么这样做；</li><li>结果如何，下次会怎样改进。</li></ol><p>建议 300 字以上，可以附上现场照片。</p>`
const text =
  '上周我把入口右侧的端架改成了“早餐专区”：先清空货架，按主推、搭配、价格三层重新摆放，再补上手写价签。三天后，这一组商品的日均销量从 18 件升到 31 件。'

/** What the open task comes with: some of it can be opened on a phone. */
const attachments = [
  { attachmentId: '8811', name: '门店运营手册.pdf', contentType: 2 },
  { attachmentId: '8812', name: 'library.pdf', contentType: 2 },
  { attachmentId: '8815', name: '把货架讲成故事.epub', contentType: 5 },
  { attachmentId: '8899', name: '现场照片.RAR', contentType: 2 },
  { attachmentId: '8898', name: '表格模板.zip' },
]

export function seedHomework(
  { members: { members }, subjects, courseStudy }: PlatformState,
  now = Date.now(),
): HomeworkState {
  // The first three members by position: the first two hand in works and the third reviews them.
  // With fewer than three, reading an `id` below throws.
  const [lina, wangqiang, chenjing] = members
  // Open from ten days ago until ten days ahead unless `more`, which is spread last, says
  // otherwise.
  const task = (id: string, name: string, more: Partial<StoredTask> = {}): StoredTask => ({
    id,
    name,
    content: brief(name),
    attachmentList: [],
    startTime: now - 10 * day,
    endTime: now + 10 * day,
    businessType: 2,
    ...more,
  })

  const ofSubjects = subjects.subjects.flatMap(({ subjectChapters }) =>
    subjectChapters.flatMap(({ courseChapterSections }) => courseChapterSections),
  )
  const ofCourses = [...courseStudy.courses.values()].flatMap(({ courseChapters }) =>
    courseChapters.flatMap(({ courseChapterSections }) => courseChapterSections),
  )
  // Keyed by `resourceId`, so a task used in several sections is made once. The last name wins,
  // and courses come after subjects.
  const named = new Map(
    [...ofSubjects, ...ofCourses]
      .filter(({ sectionType }) => sectionType === 8)
      .map(({ resourceId, name }) => [resourceId, name]),
  )

  // Every second task taken from a section is an old one, so both forms turn up. Keep the last
  // four in place, because `work` finds them by counting from the end.
  const tasks = [
    ...[...named].map(([id, name], index) => task(id, name, { attachmentList: attachments, isOld: index % 2 === 1 })),
    task('82005', '写下你的三十天目标'),
    task('82001', '用五步法改造一个货架', { attachmentList: attachments }),
    task('82002', '一次真实的投诉处理', { isOld: true }),
    task('82003', '我的带店计划'),
    task('82004', '春节橱窗方案', { businessType: 5 }),
  ]
  const work = (index: number, memberId: string, hoursAgo: number, more: Partial<StoredWork> = {}): StoredWork => {
    // Index 0 is task 82001 and index 3 is 82004, however many tasks the sections added in front.
    // Task 82005 stands before them and so starts without a work.
    const { id: taskId, name } = tasks[tasks.length - 4 + index]
    return {
      id: String(83_001 + index),
      taskId,
      memberId,
      title: name,
      content: `<p>${text}</p>`,
      contentTxt: text,
      attachmentList: [],
      commitTime: now - hoursAgo * hour,
      finishStatus: 3,
      ...more,
    }
  }
  // The works cover one waiting for review, one waiting on an old task, one passed and one failed.
  return {
    tasks,
    works: [
      work(0, lina.id, 5, {
        content: `<p>${text}</p><img src="x" onerror="window.hurt = 1"><script>window.hurt = 1</script>`,
        attachmentList: [{ attachmentId: '8812', name: 'library.pdf', contentType: 2 }],
      }),
      work(1, wangqiang.id, 30),
      work(2, lina.id, 60, {
        finishStatus: 1,
        score: 855,
        comment: '计划具体，数据也跟得上。',
        auditTime: now - 20 * hour,
      }),
      work(3, lina.id, 90, {
        finishStatus: 4,
        score: 0,
        comment: '橱窗尺寸与门店不符，请重新测量。',
        auditTime: now - 70 * hour,
      }),
    ],
    reviewers: [chenjing.id],
  }
}
