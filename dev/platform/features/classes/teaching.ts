/*
 * Sets up the part of the platform state that class teachers work on, and answers their requests
 * about classes, sign-ups, trainees, arrivals and notices. Routes about a single class go through
 * taught, which finds the class and has needTeacher check the caller before anything is read or
 * changed. Handlers work straight on the lists in state.classWork, so a decision or a notice
 * written here is there for the next request. Sign-in rounds, statistics, draws, votes and reports
 * are registered from their own modules on the same api and state. Rows are mostly built by small
 * local helpers shared between the routes.
 */
import { classTeacherAPI } from '../../../../src/api/classTeacher'
import type { ArrivalGroup, Enlist, TeacherNotice, Trainee, TraineeGroup } from '../../../../src/apis/center/teacher'
import { memberOf, pageOf, refuse, type Feature, type PlatformState, type Request } from '../../platform'
import { sendIds } from '../courseStudy/sendIds'
import { findMember } from '../members'
import { classRow, findClass } from '.'
import type { StoredNotice } from './content'
import { drawRoutes, makeDraws, type StoredDraw } from './draws'
import { positionOf } from './jobs'
import { once } from './once'
import { needTeacher, traineesOf, type StoredTrainee } from './people'
import type { StoredClass } from './seed'
import { addReported, reportRoutes } from './reports'
import { signRoundRoutes } from './signRounds'
import { statisticsRoutes } from './statistics'
import { voteRoutes } from './votes'

interface ClassTeaching {
  /** What was made, by the key under which it was sent: a lost answer makes nothing twice. */
  sent: Map<string, string>
  draws: StoredDraw[]
}
/**
 * Declaration merging: this makes state.classTeaching known to the type checker wherever the
 * platform state is used. The value itself comes from seed below, under the same key.
 */
declare module '../../platform' {
  interface PlatformState {
    classTeaching: ClassTeaching
  }
}

/** A class as its teacher's lists have it, with what waits for them. */
export function managedRow(state: PlatformState, found: StoredClass) {
  // Read once, so that every sign-in is measured against the same moment. Both ends count: a
  // sign-in ending exactly now is still in progress. Status 1 is a sign-up nobody has decided, the
  // only kind decideEnlist accepts.
  const now = state.exam.now()
  return {
    ...classRow(found),
    waitAuditStudentNum: state.classWork.trainees.filter(({ classId, status }) => classId === found.id && status === 1)
      .length,
    processAttendanceNum: state.classWork.signIns.filter(
      ({ classId, startTime, endTime }) => classId === found.id && startTime <= now && now <= endTime,
    ).length,
  }
}

const positions = ['储备店长', '值班经理', '陈列专员']

/** What the teachers of the classes do there. */
export const classTeaching: Feature<'classTeaching'> = {
  key: 'classTeaching',
  seed(state) {
    // Works on the state in place and runs first, so makeDraws sees the state with its additions.
    addReported(state)
    return { sent: new Map(), draws: makeDraws(state) }
  },
  routes(api, { state }) {
    signRoundRoutes(api, state)
    statisticsRoutes(api, state)
    drawRoutes(api, state)
    voteRoutes(api, state)
    reportRoutes(api, state)
    // Without an explicit id the class is taken from the query, then from the body. The default
    // also applies when undefined is passed. The result of needTeacher is not used: it stops a
    // request by throwing, so code after taught runs for teachers of that class.
    const taught = (request: Request, id: unknown = request.query.classId ?? request.body?.classId) => {
      const found = findClass(state, id)
      needTeacher(state, request, found)
      return found
    }

    api.get(`/${classTeacherAPI.managed}:id`, (request, response) => {
      response.json(sendIds(managedRow(state, taught(request, request.params.id))))
    })
    // Trainees without a signUpTime never asked to join and are left out. A request without a
    // status compares with NaN, which equals nothing, and gets an empty page.
    api.get(`/${classTeacherAPI.enlists}`, (request, response) => {
      const { id: classId } = taught(request)
      const rows = state.classWork.trainees
        .filter(
          trainee =>
            trainee.classId === classId && trainee.signUpTime && trainee.status === Number(request.query.status),
        )
        .map(({ id, fullName, orgName, headPortraitPath, reason, signUpTime, status }): Enlist => ({
          id,
          fullName,
          orgName,
          headPortraitPath,
          reason,
          signUpTime,
          status,
        }))
      response.json(sendIds(pageOf(request, rows)))
    })
    // The trainee is looked up by class and id together, so a teacher can't decide a sign-up of
    // another class by its id. All refusals come before the assignment and leave the record
    // untouched.
    api.post(`/${classTeacherAPI.decideEnlist}`, (request, response) => {
      const found = taught(request)
      const trainee =
        state.classWork.trainees.find(({ id, classId }) => classId === found.id && id === String(request.body.id)) ??
        refuse(404, 404, 'no such sign-up')
      if (trainee.status !== 1) refuse(422, 30333, 'decided already')
      // Only 2 accepts. Whatever else is sent, even nothing, counts as a rejection with 3.
      const status = Number(request.body.status) === 2 ? 2 : 3
      // The limit matters for acceptance only; a full class can still reject. With limitNum 30 and
      // 30 trainees the next one is refused. A limitNum of 0 or none means no limit.
      if (status === 2 && found.limitNum && traineesOf(state, found.id).length >= found.limitNum)
        refuse(422, 30312, 'full')
      // Spreading false adds nothing, so a reason is written only on rejection and a group only on
      // acceptance. A group the trainee already has is kept.
      Object.assign(trainee, {
        status,
        ...(status === 3 && { reason: request.body.reason }),
        ...(status === 2 && { groupName: trainee.groupName || '旭日组' }),
      })
      response.json({ result: 1 })
    })

    const accountOf = ({ memberId }: StoredTrainee) =>
      findMember({ state }, memberId)?.account ?? `sd${memberId.slice(-4)}`
    // The sex is made up from the last digit of the member id: one ending in 7 gives 1, one ending
    // in 4 gives 0.
    const personOf = (trainee: StoredTrainee) => ({
      fullName: trainee.fullName,
      name: accountOf(trainee),
      headPortraitPath: trainee.headPortraitPath,
      sex: Number(trainee.memberId.slice(-1)) % 2,
      phoneNumber: trainee.phoneNumber,
    })
    // The order of the sourceType tests matters: a reportId wins over a sign-up time, and only
    // trainees with neither are told apart by whether they are a known member (2) or not (1).
    const traineeRow = (trainee: StoredTrainee): Trainee => ({
      id: trainee.id,
      memberId: trainee.memberId,
      member: personOf(trainee),
      companyName: '奥瑞零售集团',
      organizationName: trainee.orgName,
      sourceType: trainee.reportId ? 1 : trainee.signUpTime ? 0 : findMember({ state }, trainee.memberId) ? 2 : 1,
    })
    // Known members have their stored position. For others the last two digits choose: an id
    // ending in 47 gives 47 % 3 = 2, the third name.
    const jobOf = (memberId: string) =>
      findMember({ state }, memberId) ? positionOf(state, memberId).name : positions[Number(memberId.slice(-2)) % 3]

    api.get(`/${classTeacherAPI.students}`, (request, response) => {
      const rows = traineesOf(state, taught(request).id).filter(({ fullName }) =>
        fullName.includes(String(request.query.fullName ?? '').trim()),
      )
      response.json(sendIds(pageOf(request, rows.map(traineeRow))))
    })
    // Answers carry no id, so callers must match them by position: one entry per id, in the order
    // asked, repeats included. Without memberIds there are no digits to find and the list is
    // empty.
    api.get(`/${classTeacherAPI.positions}`, (request, response) => {
      memberOf(request)
      // Ids are longer than a double holds.
      response.json(
        (String(request.query.memberIds).match(/\d+/g) ?? []).map(id => ({ majoyPosition: { name: jobOf(id) } })),
      )
    })
    // Groups have no record of their own. They are the distinct names found on the trainees, in
    // order of first appearance, and the name serves as id.
    api.get(`/${classTeacherAPI.groups}`, (request, response) => {
      const trainees = traineesOf(state, taught(request).id)
      const names = [...new Set(trainees.map(({ groupName = '' }) => groupName))]
      response.json(
        sendIds(
          pageOf(
            request,
            names.map((name): TraineeGroup => ({
              id: name,
              name,
              items: trainees.filter(({ groupName }) => groupName === name).map(traineeRow),
            })),
          ),
        ),
      )
    })

    // The order is that in which trainees first show an organization. arrivals numbers the groups
    // by it and arrived turns the number back into a name, so both must use this function.
    const organizationsOf = (classId: string) => [
      ...new Set(traineesOf(state, classId).map(({ orgName = '' }) => orgName)),
    ]
    api.get(`/${classTeacherAPI.arrivals}`, (request, response) => {
      const { id } = taught(request, request.query.id)
      const rows = organizationsOf(id).map((name, index): ArrivalGroup => {
        const people = traineesOf(state, id).filter(({ orgName }) => orgName === name)
        return {
          id: String(index + 1),
          organization: { name },
          reportNum: people.length,
          reportNumFinish: people.filter(({ reportTime }) => reportTime).length || undefined,
        }
      })
      response.json(pageOf(request, rows))
    })
    // sourceId is the id sent by arrivals, counted from 1: 3 reads index 2. A missing, zero or too
    // large number finds no name and ends in the 404.
    api.get(`/${classTeacherAPI.arrived}`, (request, response) => {
      const found = taught(request)
      const name = organizationsOf(found.id)[Number(request.query.sourceId) - 1] ?? refuse(404, 404, 'no such group')
      const people = traineesOf(state, found.id).filter(({ orgName, reportTime }) => orgName === name && reportTime)
      response.json(
        sendIds(
          people.map(trainee => ({
            id: trainee.id,
            member: { ...personOf(trainee), jobName: jobOf(trainee.memberId) },
            createMember: { fullName: trainee.fullName },
          })),
        ),
      )
    })

    // Takes readBy out, so that the list of readers isn't sent, and adds the class name as it is
    // at the moment of asking.
    const noticeRow = ({ readBy: _readBy, ...notice }: StoredNotice): TeacherNotice => ({
      ...notice,
      classInfo: { className: findClass(state, notice.classId).className },
    })
    // Access is checked against the class the notice belongs to, not one named in the request, so
    // naming a class of one's own opens no foreign notice.
    const findNotice = (request: Request) => {
      const notice =
        state.classWork.notices.find(({ id }) => id === request.params.id) ?? refuse(404, 404, 'no such notice')
      taught(request, notice.classId)
      return notice
    }
    // Blank text is refused, but lengths are measured and stored with the spaces left in. Callers
    // run this before they write, so a refusal changes nothing.
    const writtenNotice = ({ body }: Request) => {
      const { title = '', content = '' } = body as Record<string, string>
      if (!title.trim() || title.length > 100 || !content.trim() || content.length > 1000)
        refuse(400, 400, 'title or content')
      return { title, content }
    }
    // Covers all classes the member teaches unless classId narrows it. The keyword is tried after
    // noticeRow because that adds the class name it may match; an empty keyword matches
    // everything.
    api.get(`/${classTeacherAPI.notices}`, (request, response) => {
      const memberId = memberOf(request)
      const { classId, keyword = '' } = request.query as Record<string, string>
      const rows = state.classWork.notices
        .filter(
          notice =>
            findClass(state, notice.classId).teacherIds.includes(memberId) && (!classId || notice.classId === classId),
        )
        .map(noticeRow)
        .filter(({ title, classInfo }) => title.includes(keyword) || classInfo?.className?.includes(keyword))
      response.json(
        pageOf(
          request,
          rows.sort((one, other) => other.createTime - one.createTime),
        ),
      )
    })
    api.get(`/${classTeacherAPI.notice}:id`, (request, response) => {
      response.json(noticeRow(findNotice(request)))
    })
    api.post(`/${classTeacherAPI.notices}`, (request, response) => {
      const { id: classId } = taught(request)
      response.json({
        id: once(state, request, () => {
          // One more than the highest id, starting from 8791 when no notice has a higher one: with
          // 8795 stored the next is 8796.
          const id = String(Math.max(8790, ...state.classWork.notices.map(({ id }) => Number(id))) + 1)
          state.classWork.notices.push({
            id,
            classId,
            ...writtenNotice(request),
            memberName: findMember({ state }, request.memberId)?.name,
            createTime: state.exam.now(),
            readBy: [],
          })
          return id
        }),
      })
    })
    api.put(`/${classTeacherAPI.notice}:id`, (request, response) => {
      // Two checks: findNotice for the class the notice is in, taught for the class it is to go
      // to, which may be another. Both, and the text check, finish before Object.assign writes.
      const notice = findNotice(request)
      // What has changed is new to everybody.
      Object.assign(notice, writtenNotice(request), { classId: taught(request).id, readBy: [] })
      response.json({ id: notice.id })
    })
    api.delete(`/${classTeacherAPI.notice}:id`, (request, response) => {
      const notice = findNotice(request)
      state.classWork.notices = state.classWork.notices.filter(other => other !== notice)
      response.json({ result: 1 })
    })
  },
}
