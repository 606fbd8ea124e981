/*
 * Keeps how far each member has come in each section, and works out from that what is finished.
 * `progressOf` hands out the stored record itself, which callers change in place; `settle` then
 * sets its status by the course rule. `courseFor` lays a member's progress over a copy of the
 * course, and `courseFinish` and `isInOrder` judge by that copy rather than by the stored course.
 */
import type { FinishStatus, SectionProgress } from '../../../../src/apis/course-study/types'
import { isFinished, mayOpenChapter, mayOpenSection } from '../../../../src/commons/study/learningOrder'
import { requiredValue } from '../../../../src/commons/study/requiredCompletion'
import type { PlatformState } from '../../platform'
import { sectionsOf } from './content'
import { standingElsewhere } from './elsewhere'
import { courseRule } from './rule'
import type { Progress, Section, StoredCourse } from './state'

type Interval = [number, number]

/**
 * A function, not a constant, so that no two records share the `intervals` and `counted` arrays.
 */
export const noProgress = (): Progress => ({
  finishStatus: 0,
  lessonLocation: 0,
  studyTotalTime: 0,
  intervals: [],
  counted: [],
})

export function progressOf(
  { courseStudy: { progress } }: PlatformState,
  memberId: string,
  sectionId: string,
): Progress {
  const key = `${memberId}/${sectionId}`
  // Stores the empty record on the first ask, even for a mere read. Without that, a change made to
  // the returned object would be lost.
  return progress.get(key) ?? progress.set(key, noProgress()).get(key)!
}

/** Joins what overlaps or touches; nothing reaches past the medium. */
export function joinIntervals(intervals: Interval[], totalTime: number): Interval[] {
  const joined: Interval[] = []
  // Sorting a copy by start leaves the caller's list alone and means each piece need be compared
  // with the last joined one only.
  for (const [start, end] of [...intervals].sort(([first], [second]) => first - second)) {
    const last = joined[joined.length - 1]
    const [from, to] = [Math.max(0, start), Math.min(end, totalTime)]
    // With a medium of 180, [200, 210] becomes [200, 180] and is dropped here.
    if (to < from) continue
    // A gap of up to 1 counts as touching: [0, 10], [11, 20], [30, 40] become [0, 20], [30, 40].
    // The maximum keeps [0, 50] whole when [10, 20] lies inside it.
    if (last && from <= last[1] + 1) last[1] = Math.max(last[1], to)
    else joined.push([from, to])
  }
  return joined
}

/**
 * Expects joined intervals; what overlaps would be counted twice.
 */
const watched = (intervals: Interval[]) => intervals.reduce((sum, [start, end]) => sum + end - start, 0)

export function completedRate({ totalTime = 0 }: Section, { intervals }: Progress) {
  // Rounds before anything is compared: 399 of 500 is 79.8 and counts as 80. A section without a
  // length gives 0 instead of a division by zero.
  return totalTime ? Math.min(100, Math.round((watched(intervals) / totalTime) * 100)) : 0
}

/** Only the rules finish a section, never the client. */
export function settle(section: Section, progress: Progress) {
  const required = requiredValue(section, courseRule)
  // A percentage for media with a length, otherwise the study time added up so far, so `required`
  // must be in the matching measure.
  const done = section.totalTime ? completedRate(section, progress) : progress.studyTotalTime
  // A finished section is never set back. Without a required value it stays at 1, however long it
  // is studied.
  if (!isFinished(progress.finishStatus)) progress.finishStatus = required !== undefined && done >= required ? 2 : 1
}

export function sectionProgress(section: Section, progress: Progress): SectionProgress {
  const { finishStatus, lessonLocation, broastLocation, studyTotalTime, intervals } = progress
  return {
    resourceId: section.resourceId,
    finishStatus,
    lessonLocation,
    broastLocation,
    studyTotalTime: Math.round(studyTotalTime),
    completedRate: completedRate(section, progress),
    completedLocation: JSON.stringify(intervals),
  }
}

/** A section as it stands for a member. */
export const ownProgress = (state: PlatformState, section: Section, memberId: string) => ({
  ...sectionProgress(section, progressOf(state, memberId, section.id)),
  ...standingElsewhere(state, section, memberId),
})

/** The course as it stands for a member; a guest sees it untouched. */
export function courseFor(state: PlatformState, course: StoredCourse, memberId?: string): StoredCourse {
  if (!memberId) return course
  // Copies chapters and sections, so that one member's progress never lands on the course all
  // members share.
  const courseChapters = course.courseChapters.map(chapter => ({
    ...chapter,
    courseChapterSections: chapter.courseChapterSections.map(section => ({
      ...section,
      ...ownProgress(state, section, memberId),
    })),
  }))
  return { ...course, courseChapters }
}

export function courseFinish(state: PlatformState, course: StoredCourse, memberId: string): FinishStatus {
  const sections = sectionsOf(courseFor(state, course, memberId))
  // Also catches a course without sections, for which `every` below would be true and report it
  // finished.
  if (!sections.some(({ finishStatus }) => finishStatus)) return 0
  const required = sections.filter(({ required }) => required === 1)
  // Required sections alone decide if there are any: one finished required section beside two
  // untouched optional ones gives 2.
  return (required.length ? required : sections).every(({ finishStatus }) => isFinished(finishStatus)) ? 2 : 1
}

/** Whether order lets the member study a section now. */
export function isInOrder(
  state: PlatformState,
  course: StoredCourse,
  { chapterId, resourceId }: Section,
  memberId: string,
) {
  const own = courseFor(state, course, memberId)
  // Looked up in the member's copy, since the stored chapter lacks the member's progress. The
  // section must belong to this course.
  const chapter = own.courseChapters.find(({ id }) => id === chapterId)!
  return mayOpenChapter(own, own.courseChapters, chapter) && mayOpenSection(chapter, resourceId)
}
