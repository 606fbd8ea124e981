/*
 * Lets teachers run the sign-in rounds of their classes: list and count them, write or delete
 * them, issue codes and decide on requests for leave. The routes pass through `taught`, directly
 * or by way of ownRound, so that needTeacher runs before a round is changed or shown. Rounds stand
 * in `state.classWork.signIns` with their records inside, the same records that signInBy adds to
 * when a trainee uses a code. Once a round has a record with a status below 4, its times are fixed
 * and it cannot be deleted.
 */
import { classTeacherAPI } from '../../../../src/api/classTeacher'
import type { SignCount, TrainSign } from '../../../../src/apis/center/teacher'
import { pageOf, refuse, type PlatformState, type Request, type Router } from '../../platform'
import { sendIds } from '../courseStudy/sendIds'
import { findClass } from '.'
import { once } from './once'
import { needTeacher, traineesOf } from './people'
import type { StoredClass } from './seed'
import { findSignIn, issueStamp, type StoredSignIn } from './signIns'

/**
 * Requests still undecided count as not signed in. Of 40 trainees with 20 on time, 3 late, 2 on
 * leave and 1 asking, signTotalNum is 23 and signNotNum 15, the one asking included.
 */
const countOf = (state: PlatformState, { id, classId, records }: StoredSignIn): SignCount => {
  const studentNum = traineesOf(state, classId).length
  const inState = (status: number) => records.filter(record => record.status === status).length
  // The names on the left follow the status codes 1 to 4 by position, so the two lists must keep
  // the same order.
  const [signNum, lateNum, leaveNum, unAuditNum] = [1, 2, 3, 4].map(inState)
  return {
    signId: id,
    studentNum,
    signTotalNum: signNum + lateNum,
    signNum,
    lateNum,
    leaveNum,
    signNotNum: studentNum - signNum - lateNum - leaveNum,
    auditNum: leaveNum,
    unAuditNum,
  }
}

/** The teacher's side of the sign-ins. */
export function signRoundRoutes(api: Router, state: PlatformState) {
  const now = () => state.exam.now()
  const taught = (request: Request, id: unknown) => {
    const found = findClass(state, id)
    needTeacher(state, request, found)
    return found
  }
  // The class is taken from the round itself, not from the request, so the check is made against
  // the class that the round belongs to.
  const ownRound = (request: Request, id: unknown) => {
    const signIn = findSignIn(state, id)
    return { signIn, found: taught(request, signIn.classId) }
  }

  function written({ body }: Request, found: StoredClass) {
    // String turns a missing name into the text 'undefined', which is why the next check looks for
    // that word.
    const [name, place = ''] = [body.name, body.place ?? ''].map(String)
    const [startTime, endTime] = [body.startTime, body.endTime].map(Number)
    if (!name || name === 'undefined' || name.length > 100 || place.length > 100) refuse(400, 400, 'name or place')
    // Put as a negated condition on purpose of its effect: a missing or unreadable time becomes
    // NaN, for which comparisons are false, and is refused too. The bounds are strict, so a round
    // cannot start at the very moment the class does. A class without an endTime sets no upper
    // limit.
    if (!(startTime < endTime && startTime > found.startTime && endTime < (found.endTime ?? Infinity)))
      refuse(400, 400, 'outside of the class')
    return { name, place, startTime, endTime }
  }

  api.get(`/${classTeacherAPI.signs}`, (request, response) => {
    const { id } = taught(request, request.query.classId)
    const rounds = state.classWork.signIns.filter(({ classId }) => classId === id)
    // A round that ends right now still counts as open. Filtering makes new arrays, so the sorting
    // below leaves the stored order alone.
    const [open, over] = [
      rounds.filter(({ endTime }) => endTime >= now()),
      rounds.filter(({ endTime }) => endTime < now()),
    ]
    // Open rounds come first, the earliest start on top; those that are over follow, the latest
    // start on top.
    const rows = [
      ...open.sort((one, other) => one.startTime - other.startTime),
      ...over.sort((one, other) => other.startTime - one.startTime),
    ]
    response.json(
      pageOf(
        request,
        rows.map(({ id, name, place, startTime, endTime }): TrainSign => ({ id, name, place, startTime, endTime })),
      ),
    )
  })
  api.get(`/${classTeacherAPI.signCounts}`, (request, response) => {
    const { id } = taught(request, request.query.classId)
    // Ids from other classes are dropped silently and the answer keeps the stored order, so its
    // rows have to be matched by signId, not by position.
    const ids = JSON.parse(String(request.query.signIds)).map(String) as string[]
    // Rounds to come that nobody has touched have no record.
    response.json(
      state.classWork.signIns
        .filter(
          signIn =>
            signIn.classId === id && ids.includes(signIn.id) && (signIn.records.length || signIn.startTime <= now()),
        )
        .map(signIn => countOf(state, signIn)),
    )
  })
  api.post(`/${classTeacherAPI.sign}`, (request, response) => {
    const found = taught(request, request.body.classId)
    const round = written(request, found)
    response.json({
      id: once(state, request, () => {
        // One above the highest id among the rounds of all classes: 871101 is followed by 871102.
        // The number of rounds would not do, as it shrinks with deletions and could repeat an id
        // in use.
        const id = String(Math.max(...state.classWork.signIns.map(({ id }) => Number(id))) + 1)
        state.classWork.signIns.push({ id, classId: found.id, ...round, records: [], stamps: [] })
        return id
      }),
    })
  })
  api.put(`/${classTeacherAPI.sign}:id`, (request, response) => {
    const { signIn, found } = ownRound(request, request.params.id)
    const round = written(request, found)
    const isMoved = round.startTime !== signIn.startTime || round.endTime !== signIn.endTime
    // Whether somebody was late has been judged by the old startTime, so the times stay as they
    // are after the first sign-in or granted leave. Name and place can still change, and open
    // requests for leave don't block a move.
    if (isMoved && signIn.records.some(({ status }) => status < 4)) refuse(422, 30331, 'somebody has signed in')
    Object.assign(signIn, round)
    response.json({ id: signIn.id })
  })
  api.delete(`/${classTeacherAPI.sign}:id`, (request, response) => {
    const { signIn } = ownRound(request, request.params.id)
    // Requests for leave that are still open go with the round.
    if (signIn.records.some(({ status }) => status < 4)) refuse(422, 30331, 'somebody has signed in')
    state.classWork.signIns = state.classWork.signIns.filter(other => other !== signIn)
    response.json({ result: 1 })
  })
  api.post(`/${classTeacherAPI.signStamp}`, (request, response) => {
    // Each call puts a new stamp on the round and drops those older than a minute; signInBy
    // accepts a code if its stamp is still among them.
    response.json({ timeStamp: issueStamp(state, ownRound(request, request.body.id).signIn) })
  })

  api.get(`/${classTeacherAPI.leaves}`, (request, response) => {
    const { signIn, found } = ownRound(request, request.query.signId)
    const trainees = traineesOf(state, found.id)
    const rows = signIn.records
      .filter(({ status }) => status === 4)
      .map(({ memberId, reason, time }) => {
        // The record knows just the memberId and the reason, so name and picture come from the
        // trainee. `id` is the trainee's own, while decideLeave expects the memberId.
        const { id, fullName, headPortraitPath } = trainees.find(trainee => trainee.memberId === memberId)!
        return { id, memberId, fullName, headPortraitPath, reason, time }
      })
    response.json(sendIds(pageOf(request, rows)))
  })
  api.post(`/${classTeacherAPI.decideLeave}`, (request, response) => {
    const { signIn } = ownRound(request, request.body.signId)
    // Matching on status 4 makes a second decision fail instead of overturning the first.
    const record =
      signIn.records.find(({ memberId, status }) => memberId === String(request.body.memberId) && status === 4) ??
      refuse(422, 30333, 'decided already')
    // A granted leave stays as status 3, after which signInBy does nothing for that member. A
    // refused one is removed, so the member counts as not signed in and can still use a code while
    // the round is open.
    if (request.body.isGranted) record.status = 3
    else signIn.records = signIn.records.filter(other => other !== record)
    response.json({ result: 1 })
  })
}
