/*
 * Works out what a member still has to do, from research, exams, homework, approvals and class
 * reports. Nothing is kept here: the functions filter the current state at each call, so an entry
 * goes away once the record behind it changes. Callers pass member ids, but raters and markers are
 * fixed by account, so those two checks look up the account first.
 */
import type { MarkPaperRow, SatisfiedResearch } from '../../../../src/apis/message'
import type { PlatformState } from '../../platform'
import { findClass } from '../classes'
import { totalOf } from '../exam/attempts'
import { auditWorks } from '../homework'

/**
 * An unknown member gives an empty name and no organization name instead of an exception.
 */
const nameOf = ({ members }: PlatformState, id: string) => {
  const { name = '', organizationId } = members.members.find(member => member.id === id) ?? {}
  return {
    fullName: name,
    organization: { name: members.organizations.find(organization => organization.id === organizationId)?.name },
  }
}

/** Who rates the classes. */
const trainees = ['lina', 'wangqiang']
/**
 * The empty string for an unknown member matches no trainee and no marker, so such a member gets
 * empty lists.
 */
const accountOf = ({ members }: PlatformState, id: string) =>
  members.members.find(member => member.id === id)?.account ?? ''

export function satisfiedResearchs(state: PlatformState, memberId: string): (SatisfiedResearch & { id: string })[] {
  if (!trainees.includes(accountOf(state, memberId))) return []
  return state.research.questionnaires.flatMap(({ id, name, startTime, endTime, evaluates }) => {
    if (!evaluates) return []
    // Where lecturers are listed, each needs a rating of its own, found by the lecturer's id.
    // Without such a list one rating of the class is enough.
    const rated = evaluates.lecturers?.map(lecturer => lecturer.id) ?? [evaluates.classId]
    const isDone = rated.every(businessId =>
      state.research.records.some(
        record =>
          record.memberId === memberId &&
          record.questionnaireId === id &&
          record.businessId === businessId &&
          record.submitTime,
      ),
    )
    // A submitted rating counts as done even after the end time. Only what is unfinished turns
    // into 2 when the time is over, and stays 0 until then.
    const finishStatus = isDone ? 1 : endTime < Date.now() ? 2 : 0
    const { className, status } = findClass(state, evaluates.classId)
    return [
      {
        id: `satisfaction-${id}`,
        finishStatus,
        classActivity: {
          createTime: startTime,
          businessName: name,
          businessId: id,
          ownerId: evaluates.classId,
          startTime,
          endTime,
          finishStatus,
          classInfo: { className, status },
        },
      },
    ]
  })
}

/** The papers that a marker is asked to mark: the more, the higher their ids. */
export const markerOf = (id: string) => (Number(id) < 62_000 ? 'chenjing' : 'sunli')

/**
 * Lists papers that were handed in, aren't marked, belong to this marker and weren't dropped,
 * latest submission first. Paper 61999 goes to chenjing and 62000 to sunli. The filter makes a new
 * array, so sorting leaves the stored attempts in their order.
 */
export function markPapers(state: PlatformState, memberId: string): MarkPaperRow[] {
  const account = accountOf(state, memberId)
  return state.exam.attempts
    .filter(
      ({ id, submitTime, isMarked }) =>
        submitTime && !isMarked && markerOf(id) === account && !state.messages.dropped.has(id),
    )
    .sort((first, second) => second.submitTime! - first.submitTime!)
    .map(attempt => {
      // Each listed attempt must refer to an existing exam, since its name and the total score are
      // read without a check.
      const exam = state.exam.exams.find(({ id }) => id === attempt.examId)!
      return {
        targetId: attempt.id,
        createTime: attempt.submitTime!,
        qualificationTraining: 1,
        examRecord: {
          submitTime: attempt.submitTime,
          score: totalOf(exam, attempt),
          exam: { name: exam.name, sourceType: 1, anonymityMark: exam.isAnonymous ? 1 : undefined },
          member: nameOf(state, attempt.memberId),
        },
      }
    })
}

export const approvals = (state: PlatformState, memberId: string) =>
  (state.approvals[memberId] ?? []).filter(({ status }) => status === 'unApproved')

export const openWorks = (state: PlatformState, memberId: string) =>
  auditWorks(state, memberId).filter(({ finishStatus }) => finishStatus === 3)
/**
 * Of the seeded reports with status 0, 1 and 2, the first two remain.
 */
export const openReports = ({ messages }: PlatformState, memberId: string) =>
  (messages.reports[memberId] ?? []).filter(({ status }) => status < 2)
