/*
 * Answers the homework requests of the simulated platform: reading a task, reading and handing in
 * a work, and reviewing it. The works live in `state.homework`, which `seedHomework` fills. A work
 * is handed in with status 3, and a final review turns that into 1 for passed or 4 for failed; a
 * failed work may be handed in again, a passed one may not. Handing in and final reviews also go
 * through `tellSubjects`, which keeps the progress of the subjects in step. `auditWorks` offers
 * the same works as a reviewer's list.
 */
import { homeworkAPI } from '../../../../src/api/homework'
import type { AuditWork } from '../../../../src/apis/message'
import { sendTexts } from '../courseStudy/sendIds'
import { findMember, organizationOf } from '../members'
import { memberOf, refuse, type Feature, type PlatformState, type Request } from '../../platform'
import { seedHomework, type HomeworkState, type StoredWork } from './seed'

declare module '../../platform' {
  // Merges into the platform's own interface, so `state.homework` is typed wherever the state is
  // used.
  interface PlatformState {
    homework: HomeworkState
  }
}

/** The works that a reviewer is asked to read, the latest first. */
export function auditWorks(state: PlatformState, reviewer: string): (AuditWork & { id: string })[] {
  const { tasks, works, reviewers } = state.homework
  // Others get an empty list, not a refusal.
  if (!reviewers.includes(reviewer)) return []
  // Copied because `sort` would otherwise reorder the stored works.
  return [...works]
    .sort((first, second) => second.commitTime - first.commitTime)
    .map(({ id, taskId, memberId, commitTime, finishStatus, score, auditTime }) => {
      // Each work must point at an existing task; without one, taking it apart throws and the
      // whole list fails.
      const { name, businessType, isOld } = tasks.find(task => task.id === taskId)!
      const { name: fullName = '', organizationId = '' } = findMember({ state }, memberId) ?? {}
      const organization = { name: organizationOf({ state }, organizationId).name }
      // Old tasks carry their names in flat fields, newer ones in nested `studyTask` and `member`
      // objects. A row has one form or the other, not both.
      return {
        id,
        taskId,
        memberId,
        createTime: commitTime,
        commitTime,
        finishStatus,
        score,
        auditTime,
        qualificationTraining: 1,
        ...(isOld
          ? { taskName: name, submitName: fullName, orgName: organization.name }
          : { studyTask: { name, businessType }, member: { id: memberId, fullName, organization } }),
      }
    })
}

/** The subjects that hold the task learn how it stands: 5 waits for its review, 2 is done. */
function tellSubjects({ subjects }: PlatformState, { taskId, memberId }: StoredWork, finishStatus: number) {
  // Goes on after a match, since several sections may hold the same task. Progress is kept per
  // member and section, not per task: member "7" and section "12" give the key "7/12". A failed
  // review stores 0.
  for (const { subjectChapters } of subjects.subjects) {
    for (const { id, sectionType, resourceId } of subjectChapters.flatMap(
      ({ courseChapterSections }) => courseChapterSections,
    )) {
      if (sectionType === 8 && resourceId === taskId) subjects.finished.set(`${memberId}/${id}`, finishStatus)
    }
  }
}

export const homework: Feature<'homework'> = {
  key: 'homework',
  // Passes the state alone, so `now` in `seedHomework` takes its default, the current time.
  seed: state => seedHomework(state),
  routes(api, { state }) {
    const isReviewer = (memberId: string) => state.homework.reviewers.includes(memberId)
    // Ids are compared as text, because a request body may hold a number.
    const findTask = (id: unknown) =>
      state.homework.tasks.find(task => task.id === String(id)) ?? refuse(404, 40701, 'no such task')
    const findWork = (id: string) =>
      state.homework.works.find(work => work.id === id) ?? refuse(404, 40701, 'no such work')
    // Gives undefined when nothing was handed in, which both callers treat as a normal case.
    const workIn = (taskId: unknown, memberId: unknown) =>
      state.homework.works.find(work => work.taskId === String(taskId) && work.memberId === String(memberId))

    /** What a reviewer has only saved is nobody else's business. */
    function shownTo(request: Request, work: StoredWork) {
      const asking = memberOf(request)
      if (work.memberId !== asking && !isReviewer(asking)) refuse(403, 40704, 'the work of somebody else')
      const { id: _id, memberId: _memberId, review, ...shown } = work
      // For old tasks only the text and its attachments go out: no status, score or comment, and
      // no saved review even for a reviewer.
      if (findTask(work.taskId).isOld) {
        const { taskId, title, content, contentTxt, attachmentList, attachmentId } = shown
        return { taskId, title, content, contentTxt, attachmentList, attachmentId }
      }
      return {
        ...(sendTexts(shown) as object),
        memberName: findMember({ state }, work.memberId)?.name,
        ...(isReviewer(asking) && { review }),
      }
    }

    api.get(`/${homeworkAPI.task}:id`, (request, response) => {
      memberOf(request)
      // `businessType` and `isOld` stay on the server; the id travels only inside `members`.
      const { id, businessType: _businessType, isOld: _isOld, ...task } = findTask(request.params.id)
      response.json({ ...task, members: [{ taskId: id }] })
    })
    api.get(`/${homeworkAPI.work}:id`, (request, response) => {
      response.json(shownTo(request, findWork(request.params.id)))
    })
    // The same path without its last character, since here the work is named by task and member
    // and not by `:id`.
    api.get(`/${homeworkAPI.work.slice(0, -1)}`, (request, response) => {
      // Without a `memberId` the member asks for their own work. If there is none, the answer is
      // null and not a 404.
      const work = workIn(request.query.taskId, request.query.memberId || memberOf(request))
      response.json(work ? shownTo(request, work) : null)
    })
    api.post(`/${homeworkAPI.work.slice(0, -1)}`, (request, response) => {
      const asking = memberOf(request)
      const { taskId, memberId, title = '', content = '', contentTxt = '' } = request.body
      if (String(memberId) !== asking) refuse(403, 40704, 'the work of somebody else')
      const { startTime, endTime } = findTask(taskId)
      const now = state.exam.now()
      // Both ends of the period still count. The time comes from the exam feature's clock, so that
      // feature must be in the state.
      if (now < startTime || now > endTime) refuse(422, 40702, 'not at this time')
      if (!content) refuse(422, 400, 'nothing written')
      let work = workIn(taskId, asking)
      // Works with status 3 or 4 pass this check and are overwritten below.
      if (work && [1, 2].includes(work.finishStatus)) refuse(422, 40703, 'reviewed already')
      // The id continues the seeded ones: with four works stored, the next is 83005. This stays
      // unique only as long as no work is removed.
      if (!work)
        state.homework.works.push(
          (work = {
            id: String(83_001 + state.homework.works.length),
            taskId: String(taskId),
            memberId: asking,
            finishStatus: 3,
            commitTime: now,
          }),
        )
      // A work handed in again loses its old score, comment and saved review and waits for a
      // reviewer once more.
      Object.assign(work, {
        title,
        content,
        contentTxt,
        finishStatus: 3,
        commitTime: now,
        score: undefined,
        comment: undefined,
        review: undefined,
      })
      tellSubjects(state, work, 5)
      response.json({ id: work.id })
    })
    api.put(`/${homeworkAPI.review}:id`, (request, response) => {
      if (!isReviewer(memberOf(request))) refuse(403, 40704, 'no reviewer')
      const work = findWork(request.params.id)
      const { pass, comment = '', score, isDraft } = request.body
      // Applies to drafts as well. `Number.isInteger` also turns down numbers sent as text, such
      // as "80".
      if (!Number.isInteger(score) || score < 0 || score > 1000) refuse(422, 400, 'no score')
      // A draft leaves the status, the score and the subjects untouched; it sits in `review` until
      // the final decision clears it.
      if (isDraft) work.review = { pass, comment, score }
      else {
        Object.assign(work, { finishStatus: pass ? 1 : 4, comment, score, auditTime: Date.now(), review: undefined })
        tellSubjects(state, work, pass ? 2 : 0)
      }
      response.json({ result: 1 })
    })
  },
}
