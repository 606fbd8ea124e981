import type { MyActivity } from '../../../../src/apis/activityCentre'
import type { PlatformState } from '../../platform'
import { findClass } from '../classes'
import { studyTasks } from '../widgets/tasks'
import type { StoredActivity } from '.'

/** A learner's own numbers for the kinds, by those of the activity centre. */
const types: Record<number, number> = { 0: 5, 1: 4, 2: 1, 3: 3, 4: 2, 7: 7 }

/** What a member may take part in, and whether they have: what is still to be done comes first, the soonest end on top. */
export function ownActivities(state: PlatformState, memberId: string, activities: StoredActivity[]): MyActivity[] {
  const papers = (examId: string) =>
    state.exam.attempts.filter(
      attempt => attempt.memberId === memberId && attempt.examId === examId && attempt.submitTime,
    ).length
  const { booked, plays } = state.liveVisits
  const assigned = new Set(studyTasks(state, memberId).map(({ businessId }) => String(businessId)))
  /** Everybody may look in on a live class; one's own are those that were booked, set or seen. */
  const isOwn: Record<number, ((id: string) => boolean) | undefined> = {
    0: id =>
      assigned.has(id) ||
      booked.has(`${memberId}/${id}`) ||
      plays.some(play => play.memberId === memberId && play.liveId === id),
    1: id => findClass(state, id).traineeIds.includes(memberId),
  }
  const hasTakenPart: Record<number, ((id: string) => boolean) | undefined> = {
    0: id => plays.some(play => play.memberId === memberId && play.liveId === id),
    1: id => findClass(state, id).status === 7,
    2: id => papers(id) > 0,
    3: id =>
      state.research.records.some(
        record => record.memberId === memberId && record.questionnaireId === id && record.submitTime,
      ),
  }
  return activities
    .filter(({ id, dataType }) => isOwn[dataType === 7 ? 0 : dataType]?.(id) ?? true)
    .map(({ id, dataType, name, coverPath, url, startTime, endTime }): MyActivity => ({
      businessId: id,
      type: types[dataType],
      businessType: dataType,
      name,
      coverPath,
      url,
      startTime,
      endTime,
      isDone: hasTakenPart[dataType === 7 ? 0 : dataType]?.(id) ?? false,
      examedTimes: dataType === 2 ? papers(id) : undefined,
    }))
    .sort(
      (first, second) =>
        Number(first.isDone) - Number(second.isDone) ||
        Number(first.endTime! < Date.now()) - Number(second.endTime! < Date.now()) ||
        first.endTime! - second.endTime!,
    )
}
