/*
 * Fills the classes with stages, activities and notices, dated around the present so that some are
 * over, some open and some still to come. `makeContent` reads classes, courses, questionnaires,
 * lives and homework from the state, so those have to be there before it runs. Its helpers `stage`
 * and `add` push into shared arrays and take ids from their lengths; the order of the calls
 * therefore decides the ids. The new arrays are returned, and the state isn't changed.
 */
import type { ActivitySection, ClassActivity, ClassNotice } from '../../../../src/apis/train'
import { longId } from '../../ids'
import type { PlatformState } from '../../platform'
import { isNewer } from '../lives'

export interface StoredStage {
  id: string
  classId: string
  name: string
  medalPath?: string
}
/**
 * Progress is left out of the stored types, for activities and sections alike, because it differs
 * from trainee to trainee while these records belong to the class.
 */
export interface StoredActivity extends Omit<ClassActivity, 'activitySections' | 'classStudentActivityProgress'> {
  classId: string
  activitySections?: Omit<ActivitySection, 'classStudentSectionProgress'>[]
}
export interface StoredNotice extends ClassNotice {
  classId: string
  readBy: string[]
}

/** A class's own kinds of activity. */
export const kinds = {
  faceToFace: 0,
  exam: 1,
  groupDiscussion: 2,
  evaluation: 3,
  live: 4,
  homework: 5,
  practice: 6,
  makeUp: 7,
  course: 8,
  mockExam: 9,
  debate: 10,
  research: 11,
} as const

const hour = 3_600_000
const day = 24 * hour

/** Nine in the morning at the company, UTC+8, so many days from today. */
export const morning = (now: number, days: number) => now - ((now + 8 * hour) % day) + days * day + 9 * hour

/** What the classes hold: stages with their activities, and what their teachers have announced. */
export function makeContent({ classes, resources, research, lives, homework }: PlatformState, now: number) {
  // Both arrays run across all classes, so a stage or activity added in the middle shifts the ids
  // of those after it.
  const stages: StoredStage[] = []
  const activities: StoredActivity[] = []
  // Taken by position: the first class has to be the running one and the second the ended one. The
  // classes below are found by their properties and must exist, as their ids are read without a
  // check.
  const [running, ended] = classes
  const outside = classes.find(({ trainType }) => trainType === 1)!
  const endless = classes.find(({ id, endTime }) => endTime === undefined && id === longId('class', 2))!
  const early = classes.find(({ id }) => id === '8703')!

  // The counter goes on from class to class: the running class uses 01 to 04, the ended one 05, so
  // the stage of class 8703 becomes 870306. A stage has to be made before its activities, which
  // need the id returned here.
  const stage = (classId: string, name: string, medalPath?: string) => {
    const id = `${classId}${String(stages.length + 1).padStart(2, '0')}`
    stages.push({ id, classId, name, medalPath })
    return id
  }
  // Sections count their types differently from `kinds`: below, 1 goes with exams, 2 with homework
  // and 3 with a questionnaire, whereas homework as an activity is 5.
  type Section = [businessType: number, businessId: string, name: string, more?: Partial<ActivitySection>]
  /** `from` and `until` in days from now. */
  const add = (
    classId: string,
    chapterId: string | undefined,
    businessType: number,
    businessId: string | undefined,
    businessName: string,
    [from, until]: [number, number],
    more: Partial<StoredActivity> = {},
    sections: Section[] = [],
  ) => {
    // The fifth activity gets 870104, and its sections 87010401, 87010402 and so on.
    const id = String(870_100 + activities.length)
    // `more` comes after the defaults so that it can set `required`. With no sections the spread
    // gets 0 and adds nothing, so the key is absent rather than an empty list.
    activities.push({
      id,
      classId,
      chapterId,
      businessType,
      businessId,
      businessName,
      startTime: now + from * day,
      endTime: now + until * day,
      required: 0,
      ...more,
      ...(sections.length && {
        activitySections: sections.map(([type, resource, name, rest], index) => ({
          id: `${id}0${index + 1}`,
          activityId: id,
          businessType: type,
          businessId: resource,
          name,
          ...rest,
        })),
      }),
    })
  }
  /** Span of a lesson, from nine until noon. */
  const meets = (days: number): [number, number] =>
    [0, 3 * hour].map(after => (morning(now, days) + after - now) / day) as [number, number]
  // Spread into many activities, which then share the one list of lecturers; a change to that list
  // in place would show in all of them.
  const taught = {
    classroomAddress: '培训中心 3 楼 301',
    activityLectures: [{ lecturerName: '赵明' }, { lecturerName: '林晓梅' }],
  }
  const courseware = [
    { attachmentId: '8812', name: 'library.pdf', attachName: '陈列动线讲义.pdf' },
    { attachmentId: '8815', name: '把货架讲成故事.epub', attachName: '把货架讲成故事.epub' },
  ]
  // Courses are taken by position, and the gap skips the sixth. Reordering the courses changes
  // what the classes teach.
  const [display, welcome, complaints, report, launch, , food, member] = resources.courses

  // The stages are made in this order, and the second alone brings a medal.
  const [start, practice, field, closing] = [
    '第一阶段：认识门店',
    '第二阶段：带好一个班组',
    '第三阶段：门店实战',
    '第四阶段：结业答辩',
  ].map((name, index) => stage(running.id, name, index === 1 ? 'pictures/medal.svg' : undefined))
  // `add` puts `now` onto its span again, so `meets` gives offsets in days. At 15:00 company time
  // `meets(2)` is [1.75, 1.875], which is nine until noon in two days.
  add(running.id, start, kinds.faceToFace, undefined, '开班仪式与破冰', meets(-12), { ...taught, required: 1 })
  add(running.id, start, kinds.homework, '82003', '我的带店计划', [-12, 10], { required: 1 })
  add(running.id, start, kinds.course, welcome.id, welcome.name, [-12, 18])
  add(running.id, practice, kinds.faceToFace, undefined, '排班与交接', meets(-8), { ...taught, required: 1 })
  // The stage that is open: one piece of homework stands between it and the last.
  add(
    running.id,
    field,
    kinds.practice,
    undefined,
    '陈列改造实战',
    [-2, 10],
    { required: 1, businessAttachments: courseware },
    [
      [2, '82005', '写下你的三十天目标'],
      [1, 'exam-food', '食品安全月度测验'],
      [3, 'research-class', '阶段满意度评价'],
    ],
  )
  // Began an hour ago and ends in 2.4 hours, so this lesson is under way at whatever time of day
  // the content is made; `meets` couldn't promise that.
  add(running.id, field, kinds.faceToFace, undefined, '面授：陈列动线设计', [-1 / 24, 0.1], {
    ...taught,
    businessAttachments: courseware,
  })
  add(running.id, field, kinds.course, display.id, display.name, [-5, 18])
  add(running.id, field, kinds.course, complaints.id, complaints.name, [-5, 18])
  add(running.id, field, kinds.live, lives[0].id, lives[0].subject, [-1, 5], {
    newliveType: isNewer(lives[0]) ? 7 : undefined,
  })
  add(running.id, field, kinds.exam, 'exam-products', '新品知识闯关', [-3, 9])
  // Without a business id there is no paper to open, a case that pages have to bear.
  add(running.id, field, kinds.exam, undefined, '还没有配试卷的考试', [-3, 9])
  add(running.id, field, kinds.groupDiscussion, 'talk-counter', '小组研讨：收银台前的三十秒', [-3, 9])
  add(running.id, field, kinds.debate, 'debate-price', '辩论：促销价要不要写在门口', [-3, 6])
  add(running.id, field, kinds.research, research.questionnaires[0].id, research.questionnaires[0].name, [-3, 9])
  // The homework has a span of its own: it opens at ten, an hour into the lesson, and closes six
  // days from now.
  add(running.id, field, kinds.faceToFace, undefined, '顾客投诉实战演练', meets(2), taught, [
    [2, homework.tasks[0].id, homework.tasks[0].name, { startTime: morning(now, 2) + hour, endTime: now + 6 * day }],
  ])
  add(running.id, field, kinds.course, report.id, report.name, [-5, 18])
  add(running.id, closing, kinds.practice, undefined, '结业答辩', [-1, 17], { ...taught, required: 1 }, [
    [2, '82002', '一次真实的投诉处理'],
    [1, 'exam-once', '合规承诺考试'],
  ])

  const [methods] = [stage(ended.id, '授课技巧')]
  add(ended.id, methods, kinds.practice, undefined, '五分钟试讲', [-39, -30], { ...taught, required: 1 }, [
    [2, '82004', '春节橱窗方案'],
    [2, '82005', '写下你的三十天目标'],
    [1, 'exam-over', '第三季度产品知识考试'],
  ])
  add(ended.id, methods, kinds.course, launch.id, launch.name, [-39, -4])

  const [plan] = [stage(early.id, '陈列的基本功')]
  // Opens 6.6 days from now, so nothing in this class can be started yet.
  add(early.id, plan, kinds.course, display.id, display.name, [6.6, 20])

  // This class has no stages, so its activities carry no `chapterId`. The address after the spread
  // replaces the usual one.
  add(
    outside.id,
    undefined,
    kinds.faceToFace,
    undefined,
    '零售组织与人才',
    meets(1),
    { ...taught, classroomAddress: '商学院 2 号楼 报告厅' },
    [[2, '82005', '写下你的三十天目标']],
  )
  add(outside.id, undefined, kinds.course, member.id, member.name, [4.1, 12])

  const [mentor] = [stage(endless.id, '带教第一课')]
  add(endless.id, mentor, kinds.course, food.id, food.name, [-30, 12], { required: 1 })

  // Notices belong to the running class, get ids from 8790 on and start unread. `hoursAgo` of 280
  // is about 11.7 days, shortly after the opening lesson.
  const notice = (index: number, title: string, content: string, hoursAgo: number): StoredNotice => ({
    id: String(8790 + index),
    classId: running.id,
    title,
    content,
    memberName: '陈静',
    createTime: now - hoursAgo * hour,
    readBy: [],
  })
  const notices = [
    notice(0, '周五前提交第三阶段作业', '<p>请在<strong>本周五 18:00</strong> 前提交作业，逾期将影响阶段评定。</p>', 3),
    notice(
      1,
      '面授地点调整',
      `<p>陈列动线设计改到培训中心 3 楼 301，请提前十分钟到场并签到。</p><ol><li>带好工牌和笔记本，课上会现场画一张门店动线图；</li><li>自驾的同事请停到 B2 层，前台可以领取停车券；</li><li>午餐统一安排在一楼食堂，有忌口请在群里告诉班主任。</li></ol><img src="x" onerror="window.hurt = 1"><script>window.hurt = 1</script>`,
      20,
    ),
    notice(2, '欢迎加入训练营', '<p>接下来的一个月，我们一起把店带好。</p>', 280),
  ]
  return { stages, activities, notices }
}
