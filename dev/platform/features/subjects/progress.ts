/*
 * Works out how a member stands with a subject's items, chapters and whole. Item statuses are
 * gathered first, and the percentage and the summary for lists are counted from them. Nothing is
 * stored here: each call counts afresh, so changes in courses and other services show at once.
 */
import { SectionType } from '../../../../src/apis/course-study/types'
import type { SubjectItem } from '../../../../src/apis/course-study/subjects'
import { isFinished } from '../../../../src/commons/study/learningOrder'
import type { PlatformState } from '../../platform'
import { findCourse } from '../courseStudy/content'
import { standingElsewhere } from '../courseStudy/elsewhere'
import { courseFinish } from '../courseStudy/progress'
import type { StoredSubject } from '.'

function courseStatus(state: PlatformState, courseId: string, memberId: string) {
  // An error while finding or counting one linked course becomes "not begun", so it does not fail
  // the whole subject.
  try {
    return courseFinish(state, findCourse(state, courseId), memberId)
  } catch {
    return 0
  }
}

/** An item as the member stands with it: linked courses, exams and questionnaires are counted where they are done. */
function itemFor(state: PlatformState, item: SubjectItem, memberId: string): SubjectItem {
  const { sectionType, resourceId } = item
  const own = state.subjects.finished.get(`${memberId}/${item.id}`)
  // A mark set by finishItem wins over everything, even when it is 0. Next come linked courses,
  // then what other services report, and 0 if they report nothing.
  const { finishStatus, ...more } =
    own !== undefined
      ? { finishStatus: own }
      : sectionType === SectionType.other
        ? { finishStatus: courseStatus(state, resourceId, memberId) }
        : (standingElsewhere(state, item, memberId) ?? { finishStatus: 0 })
  // Whatever else the other service reported overrides the item's own fields, while the status
  // goes only into progress.
  return { ...item, ...more, progress: { finishStatus: finishStatus as 0, sectionType } }
}

export const chaptersFor = (state: PlatformState, { subjectChapters }: StoredSubject, memberId?: string) =>
  subjectChapters.map(chapter => ({
    ...chapter,
    courseChapterSections: memberId
      ? chapter.courseChapterSections.map(item => itemFor(state, item, memberId))
      : chapter.courseChapterSections,
  }))

/** Percentage of the required items that are done. */
export function shareDone(chapters: ReturnType<typeof chaptersFor>) {
  const items = chapters.flatMap(({ courseChapterSections }) => courseChapterSections)
  // Optional items count only when no item is required: with 2 of 3 required items done, the share
  // is 67 whatever the optional ones say.
  const counted = items.some(({ required }) => required === 1) ? items.filter(({ required }) => required === 1) : items
  return counted.length
    ? Math.round((counted.filter(({ progress }) => isFinished(progress?.finishStatus)).length / counted.length) * 100)
    : 0
}

/** How a member stands with a subject, as lists tell it. */
export function subjectProgress(state: PlatformState, id: string, memberId: string) {
  const subject = state.subjects.subjects.find(subject => subject.id === id)
  const items = subject
    ? chaptersFor(state, subject, memberId).flatMap(({ courseChapterSections }) => courseChapterSections)
    : []
  const done = items.filter(({ progress }) => isFinished(progress?.finishStatus)).length
  const begun =
    state.subjects.registrations.has(`${memberId}/${id}`) || items.some(({ progress }) => progress?.finishStatus)
  // Finished depends on the required items, while finishNum covers all of them. Two required items
  // done and one optional open give 2 of 3 with status 2.
  const isDone = subject && items.length > 0 && shareDone(chaptersFor(state, subject, memberId)) === 100
  return { finishNum: done, allNumber: items.length, finishStatus: isDone ? 2 : begun ? 1 : 0 }
}
