import type { PushObject } from '../../../../src/apis/course-study/packages'
import { ContentType } from '../../../../src/apis/course-study/types'
import type { PlatformState } from '../../platform'
import { findCourse, sectionsOf } from '../courseStudy/content'
import { courseFinish, progressOf } from '../courseStudy/progress'
import { subjectProgress } from '../subjects/progress'
import type { StoredPackage } from '.'

/** How a member stands with a content: where it is studied is where it counts. 0 not begun, 1 begun, 2 done. */
export function contentStatus(
  state: PlatformState,
  { businessType, businessId }: PushObject,
  memberId: string,
): number {
  const id = String(businessId)
  if (businessType === ContentType.course) return courseFinish(state, findCourse(state, id), memberId)
  if (businessType === ContentType.subject) return subjectProgress(state, id, memberId).finishStatus
  const work = state.homework.works.find(work => work.taskId === id && work.memberId === memberId)
  return !work ? 0 : [1, 2].includes(work.finishStatus) ? 2 : 1
}

/** How far somebody is with a package. What was given up counts as little as what wasn't begun. */
export function packageProgress(state: PlatformState, { pushObjects }: StoredPackage, memberId: string) {
  const states = pushObjects.map(item => contentStatus(state, item, memberId))
  const finishNum = states.filter(status => [2, 4].includes(status)).length
  const required = states.filter((_status, index) => pushObjects[index].isRequired)
  const isDone = states.length > 0 && (required.length ? required : states).every(status => [2, 4].includes(status))
  return { finishNum, allNum: states.length, finishStatus: isDone ? 2 : states.some(Boolean) ? 1 : 0 }
}

/** Colleagues who have studied a course to its end. */
export function studyToEnd(state: PlatformState, courseId: string, memberId: string) {
  for (const section of sectionsOf(findCourse(state, courseId)))
    Object.assign(progressOf(state, memberId, section.id), {
      finishStatus: 2,
      studyTotalTime: section.totalTime ?? 300,
    })
}
