/*
 * Translates study tasks from the server's codes to a smaller set of kinds, and opens the right
 * page or action for each. `asStudyTask` comes first: labels, the check for other members and the
 * `targets` table all go by the kind it sets. `openStudyTask` then finds the target, stops tasks
 * of somebody else where needed, and otherwise hands over to it. Everything visible goes through
 * the `TaskHost`, so nothing here touches the router or messages directly.
 */
import { getCourseSubjectSourceByIds } from '../../service/course-study'
import type { StudyTaskRecord } from '../../service/human'
import { getEvaluateSatisfactionByIds, getOjtInfoByIds, getUsingTrainOjt2 } from '../../service/training'
import type { StateColour } from '../components/state-label/colours'
import { openEvaluation, withFirst, type TaskHost } from './host'

export const StudyTaskStatus = { notComplete: 1, notStart: 2, completed: 3, expired: 4 } as const

/**
 * Keyed by the numbers of `StudyTaskStatus`; another number gives undefined.
 */
export const studyTaskStatus: Record<number, { label: string; look: string; colour: StateColour } | undefined> = {
  1: { label: 'jux.105136', look: 'notcomplete', colour: 'red' },
  2: { label: 'jux.113417', look: 'notstart', colour: 'orange' },
  3: { label: 'jux.113464', look: 'completed', colour: 'gray' },
  4: { label: 'jux.105146', look: 'expired', colour: 'gray' },
}

/** Kind, label, and the server's codes of each. */
const kinds: [kind: number, label: string, codes: number[]][] = [
  [1, 'jux.113561', [1, 100, 101]],
  [2, 'jux.113625', [2, 102]],
  [3, 'jux.203103', [3, 200, 201, 202]],
  [4, 'jux.105051', [4, 300, 301, 302, 303, 304]],
  [5, 'jux.113572', [5, 600, 601, 603]],
  [6, 'jux.113471', [6, 500, 501, 502]],
  [7, 'jux.105212', [7, 203]],
  [8, 'jux.107848', [8]],
  [9, 'jux.107847', [9]],
  [12, 'jux.113471', [12, 400, 401, 402]],
  [13, 'jux.107848', [13, 103]],
  [14, 'jux.252562310000939008', [14, 605]],
  [15, 'OJT', [15, 604]],
  [16, 'jux.199836', [16, 104, 105]],
  [17, 'jux.387392709742170112', [17, 700]],
  [18, 'jux.114323', [602]],
  [19, 'jux.440777394794663936', [19, 106]],
  [20, 'jux.440777464441081856', [20, 107]],
]
/**
 * Turns the table round, from code to kind: 101 gives 1 and 602 gives 18. Code 18 itself gives
 * undefined, as it isn't among the codes of its kind. A code listed under two kinds would go to
 * the later one.
 */
const aggBusinessTypeMap: Record<number, number | undefined> = Object.fromEntries(
  kinds.flatMap(([kind, , codes]) => codes.map(code => [code, kind])),
)
/**
 * `Object.fromEntries` reads the first two places of each row, kind and label, and ignores the
 * codes.
 */
const labels: Record<number, string | undefined> = Object.fromEntries(kinds)

export interface StudyTask extends Omit<StudyTaskRecord, 'businessType'> {
  name: string
  /**
   * The kind, not the server's code; undefined when the code is in no row of `kinds`.
   */
  businessType?: number
  /**
   * The server's own code, kept for the warning about an unknown kind.
   */
  code: number
}

/**
 * Meant for a raw record, once. A second pass would read the kind as a code and lose kind 18.
 */
export const asStudyTask = (record: StudyTaskRecord): StudyTask => ({
  ...record,
  name: record.businessName,
  businessType: aggBusinessTypeMap[record.businessType],
  code: record.businessType,
})

/** The dictionary key of a task's kind; a kind without one shows nothing. */
export const studyTaskLabel = ({ businessType = 0 }: StudyTask) => labels[businessType]

/** How a task reached its member. */
const origins: Record<string, string | undefined> = {
  1: 'jux.subject..from.01',
  2: 'jux.course.from.08',
  3: 'jux.course.from.04',
  4: 'jux.subject..from.05',
  5: 'jux.course.from.02',
  6: 'jux.course.from.03',
  7: 'jux.course.from.05',
  8: 'jux.common.property.resourcetype.21',
}
export const studyTaskOrigin = ({ registerType = '' }: StudyTask) => origins[registerType]

/** Pages that the server defines. */
const pages = {
  hourCreditTarget: '1729472029794189314',
  ojtTask: '1805122545039003649',
  ojtPlan: '1570296840219344897',
}
/**
 * The cast changes the type alone: numbers such as `fromOjtList: 0` reach the router as numbers.
 */
const serverPage = (id: string, query: Record<string, unknown>) => ({
  path: `/paasrend/${id}`,
  query: query as Record<string, string>,
})

type Open = (task: StudyTask, host: TaskHost) => unknown

const openExam: Open = ({ businessId: id }, { dispatch }) => dispatch('before_exam', { id })
const openClass: Open = ({ businessId }, { push }) => push(`/classdetails/${businessId}`)
const openPackage: Open = ({ businessId: id }, { push }) =>
  push({ name: 'directorLearningPackageDetail', query: { id, type: 2 } })

/**
 * Looked up by kind, never by the server's code. A kind without an entry ends in the warning of
 * `openStudyTask`.
 */
const targets: Record<number, Open | undefined> = {
  1: ({ businessId: courseId }, { dispatch, homeConfigId }) =>
    dispatch('validateCourseInfo', { courseId, entrance: 3, homeConfigId: homeConfigId() }),
  // An empty or null answer leaves `subject` undefined, which isn't type 3, so the subject's page
  // opens all the same. A rejected request is passed on to the caller.
  async 2(task, { dispatch, push, homeConfigId }) {
    const { businessId: id } = task
    const [subject] = (await getCourseSubjectSourceByIds({ ids: id })) ?? []
    // The task's own id is not the subject's.
    if (Number(subject?.subjectType) === 3) return dispatch('gotoEexternalActivity', { ...task, ...subject, id })
    return push({ name: 'subject-detail-index', params: { id }, query: { homeConfigId: homeConfigId() } })
  },
  3: openExam,
  4: ({ businessId: researchQuestionaryId }, { dispatch }) =>
    dispatch('research_activity_access', { researchQuestionaryId }),
  5: openClass,
  6: ({ businessId: id }, { dispatch }) => dispatch('goGenseeInspect', { id, newliveType: '' }),
  7: openExam,
  8: openPackage,
  // The status is checked before anything is requested. A task that brings its `classActivity`
  // needs no look-up; otherwise the first rating found is used, and an empty answer ends in
  // `gone`.
  9({ businessId, status, classActivity }, host) {
    if (Number(status) === StudyTaskStatus.notStart) return host.tell(host.text('jux.239622991695187968'))
    if (Number(status) === StudyTaskStatus.expired) return host.tell(host.text('jux.239622746160631808'))
    if (classActivity) return openEvaluation(host, { classActivity })
    return withFirst(host, getEvaluateSatisfactionByIds(businessId), found => openEvaluation(host, found))
  },
  12: ({ businessId: id }, { dispatch }) => dispatch('goGenseeInspect', { id, newliveType: 7 }),
  13: openPackage,
  14: (_task, { tell, text }) => tell(text('jux.254492024860971008')),
  // The answer decides which id counts. With the newer plans the task's id merely finds a record,
  // whose `ojtId` opens the page; otherwise the task's id goes straight into the form.
  async 15({ businessId, name }, host) {
    if (!(await getUsingTrainOjt2())) return host.push(serverPage(pages.ojtTask, { formId: businessId, name }))
    return withFirst(host, getOjtInfoByIds(businessId), ({ ojtId: planId, ojtType, ojtName }) =>
      host.push(serverPage(pages.ojtPlan, { planId, ojtType, ojtName, fromOjtList: 0 })),
    )
  },
  16: ({ businessId }, { push }) => push(`/branch-post-learning-detail/${businessId}`),
  17: ({ businessId: formId }, { push }) => push(serverPage(pages.hourCreditTarget, { formId })),
  18: openClass,
  19: (_task, { push, text }) =>
    push({ name: 'talent-duty-study', query: { routeTitle: text('jux.440777394794663936') } }),
  // The name is a segment of the path, so a slash in it has to be encoded: "N/1" becomes "N%2F1".
  20: ({ businessId, name }, { push }) =>
    push(`/profile/talent/group-study-detail/${businessId}/${encodeURIComponent(name)}`),
}

/** Courses, subjects, packages and ratings open for everybody, whoever has to do them. */
const openToAll = [1, 2, 8, 9, 13]
/**
 * A task without `memberId` counts as the member's own. Both ids are compared as strings, since
 * one may come as a number.
 */
const isForeign = ({ memberId, businessType = 0 }: StudyTask, host: TaskHost) =>
  memberId && String(memberId) !== String(host.memberId()) && !openToAll.includes(businessType)

/** Opens what a study task is about. */
export function openStudyTask(task: StudyTask, host: TaskHost): unknown {
  const open = targets[task.businessType ?? 0]
  // Checked after the target is found, so an unknown kind gets the warning even when the task is
  // somebody else's.
  if (open && isForeign(task, host)) {
    // The dictionary holds title, message and button under 0, 1 and 2, while `explain` takes
    // message, button, title.
    const [title, message, confirm] = [0, 1, 2].map(place => host.text(`profileStrings.profilePopTip.${place}`))
    return host.explain(message, confirm, title)
  }
  return open ? open(task, host) : console.warn(`unknow businessType :${task.code}`)
}
