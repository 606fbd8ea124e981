/*
 * Routes a to-do to the page where it is handled, or shows a message when there is nothing to open
 * on the phone. openTodo turns the record's ids into strings, picks an entry of targets by
 * businessType and hands it the to-do and the host. Entries may first ask a service for a status,
 * a source or a related id, then act through the host alone, so no router, store or dialog is
 * touched here directly. openMarking is exported as well, because it needs only a paper's id and a
 * host.
 */
import { getCourseSubjectSourceByIds, getGenseeSourceByIds } from '../../service/course-study'
import { getExamIdsApi, getInvigilateIds, validatePaperApi } from '../../service/exam'
import type { TodoRecord } from '../../service/human'
import { getLiveSourceByIds } from '../../service/live'
import { getWorksJuryByIds } from '../../service/micro-class'
import { getClassReportInfoByIds, getEvaluateSatisfactionByIds, getTrainingSourceByIds } from '../../service/training'
import { isChinese } from '../../utils'
import { clockNow } from '../../utils/clock'
import { openEvaluation, withFirst, type TaskHost } from './host'

export const TodoTaskStatus = { todo: 0, done: 1, expired: 2 } as const

/** Label of each kind of to-do. */
const labels: Record<number, string | undefined> = {
  0: 'jux.subject.110625',
  1: 'jux.exam.110608',
  2: 'jux.common.110930',
  3: 'jux.train.manage.110911',
  4: 'jux.train.manage.110912',
  5: 'jux.train.110503',
  6: 'jux.event.01',
  7: 'jux.job.learning',
  8: 'jux.107847',
  9: 'jux.255096965858201600',
  10: 'jux.263244063979999232',
  13: 'jux.107848',
}
/**
 * Gives a translation key, not finished text, and undefined for a kind without one, such as 11.
 * The keys of labels and targets match, so a new kind needs an entry in both.
 */
export const todoLabel = (kind: number) => labels[kind]

/** Arrangements that are held face to face, or otherwise without a live class, belong to a training class. */
const heldInClass = [11, 12]

/** Where the resource comes from that waits for approval: 1 courses and subjects, 2 older live classes, 3 newer ones. */
async function originOf(ids: string) {
  // All three sources are asked at once with the same ids. The order of the array is the code
  // itself, so reordering it changes the result.
  try {
    const found = await Promise.all(
      [getCourseSubjectSourceByIds, getGenseeSourceByIds, getLiveSourceByIds].map(find => find({ ids })),
    )
    // Records found only by the third source give index 2, hence 3. No match gives -1 + 1 = 0,
    // which the next line turns into undefined.
    const origin = found.findIndex(records => records?.length) + 1
    return origin || undefined
  } catch {
    // One failing source discards the other answers too, and the approval page then opens without
    // a type instead of not at all.
    return undefined
  }
}

/** Opens a paper for marking, or says why it can't be marked. */
export async function openMarking(id: string, host: TaskHost, more: object = {}) {
  try {
    const { status } = await validatePaperApi({ examRecordId: id })
    // Number() accepts the status as text or number. The push is returned without await, so the
    // catch below doesn't handle a navigation that rejects later.
    if (Number(status) === 1) return host.push({ name: 'exam-markpaper', params: { id, ...more } })
    host.tell(host.text('jux.1067830'))
  } catch (failure) {
    const code = (failure as { body?: { errorCode?: number | string } } | undefined)?.body?.errorCode
    // Only failures that carry a server code can be put into words; the rest go on to the caller.
    if (!code) throw failure
    const { refusalText } = await import('../../utils/error-code')
    host.tell(refusalText(code, isChinese()))
  }
}

interface Todo extends TodoRecord {
  id: string
  from: string
}
type Open = (todo: Todo, host: TaskHost) => unknown

const targets: Record<number, Open | undefined> = {
  // Host functions are destructured here and in other entries, so they are called without a
  // receiver and must not rely on `this`.
  0: ({ id, from }, { push, memberId }) =>
    push({ path: `/workDetails/${id}/${from}`, query: { memberId: memberId(), edit: 'false', isAudit: 'true' } }),
  async 1({ id }, host) {
    const records = await getExamIdsApi({ businessIds: id })
    return openMarking(id, host, { remark: Number(records?.[0]?.todoType) === 2 ? 1 : 0 })
  },
  // The approval is opened by `from`, while `id` only serves to find the origin. Its part before
  // the first underscore is used, so "12_3" is looked up as "12".
  async 2({ id, from }, { push }) {
    return push({
      name: 'profile-myApproval-detail',
      params: { id: from },
      query: { flag: 'message', type: await originOf(id.split('_')[0]) },
    })
  },
  3: ({ id }, host) =>
    withFirst(host, getClassReportInfoByIds(id), report => host.push(`/class/report/${report.id}?type=agency`)),
  4: ({ id }, host) =>
    withFirst(host, getTrainingSourceByIds({ ids: id }), ({ status }) =>
      host.push({ name: 'classDetailsNew', params: { classId: id, status }, query: { id, status } }),
    ),
  async 5({ id, from, fromType }, host) {
    // Leaves before any live class is looked up, since these arrangements open by the class's id
    // in `from`.
    if (heldInClass.includes(Number(fromType))) return host.push(`/classdetails/${from}`)
    // A failed lookup counts as an empty one, so newliveType stays undefined and the inspection
    // still opens.
    const newer = await getLiveSourceByIds({ ids: id }).catch(() => [])
    const live = { id, newliveType: newer?.length ? 4 : undefined }
    // The stored identity is consulted only when the check for this live class gives nothing
    // truthy.
    const teaches = (await host.dispatch('validateLecturer', live)) || host.isLecturer()
    return host.dispatch('goGenseeInspect', { ...live, needMobilePublish: Boolean(teaches) })
  },
  6: ({ id }, host) =>
    withFirst(host, getWorksJuryByIds(id), work =>
      host.push({ name: 'match-worksDetail', params: { id: work.id }, query: { isJudges: 1, type: 1 } }),
    ),
  7: ({ id, from, name, submitMemberName = '' }, { push }) =>
    push({
      name: 'branch-post-learning-audit',
      params: { parentId: id, positionId: from, name, memberName: submitMemberName },
    }),
  8: ({ id }, host) => withFirst(host, getEvaluateSatisfactionByIds(id), found => openEvaluation(host, found)),
  // Only tells a message and never navigates. A missing startTime becomes 0, which the clock has
  // passed, so the second text is chosen.
  9: ({ from }, host) =>
    withFirst(host, getInvigilateIds(from), ({ startTime = 0 }) =>
      host.tell(host.text(clockNow() < startTime ? 'jux.253043861927104512' : 'jux.253044022493450240')),
    ),
  10: (_todo, { explain, text }) => explain(text('jux.263247626076557312'), text('jux.105044')),
  // A learning package, by the code that the study tasks have for it.
  13: ({ id }, { push }) => push({ name: 'directorLearningPackageDetail', query: { id, type: 2 } }),
}

/** Opens the page where a to-do is done, or says why it isn't done on the phone. */
export function openTodo(record: TodoRecord, host: TaskHost): unknown {
  // An unlisted kind gives undefined here and ends in the warning below. Missing ids become ''
  // rather than "undefined" or "null", and 42 becomes "42", so entries can split ids and put them
  // into paths.
  const open = targets[record.businessType]
  // Short ids come as numbers.
  const todo = { ...record, id: String(record.businessId ?? ''), from: String(record.fromBusinessId ?? '') }
  return open ? open(todo, host) : console.warn(`unknow businessType:${record.businessType}`)
}
