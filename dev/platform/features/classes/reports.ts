/*
 * Lets a member who was asked to send people to a class see that report, look up candidates, name
 * them and take names back. The routes start from reportOf, which joins the report with its class
 * and with the trainees that carry its id. Naming and removing change both the list of trainees
 * and the report's reportNumFinish, and the two have to stay in step. addReported fills in
 * trainees for reports that start with a count above zero.
 */
import { classTeacherAPI } from '../../../../src/api/classTeacher'
import type { ClassReportDetail, ReportCandidate } from '../../../../src/apis/center/teacher'
import { longId } from '../../ids'
import { memberOf, pageOf, refuse, type PlatformState, type Request, type Router } from '../../platform'
import { sendIds } from '../courseStudy/sendIds'
import { organizationOf } from '../members'
import { colleagueName, makeTrainee } from './people'

/** Who has been named before today, and was admitted. */
export function addReported(state: PlatformState) {
  // Needs the reports, the classes and the list of trainees to be in place. It appends without
  // looking for earlier entries, so a second run would add the same people again.
  const reports = Object.values(state.messages.reports)
    .flat()
    .filter(({ reportNumFinish }) => reportNumFinish)
  state.classWork.trainees.push(
    ...reports.flatMap(({ id, classInfo, reportNumFinish = 0 }, place) =>
      Array.from({ length: reportNumFinish }, (_, index) => {
        // Reports are tied to classes by className, so the name in a report has to match that of
        // an existing class; the first match is taken.
        const { id: classId } = state.classes.find(({ className }) => className === classInfo?.className)!
        // Each report gets a block of 20 numbers: the fourth person of the third report is 300 + 2
        // * 20 + 3 = 343. More than 20 people in one report would run into the next block.
        const number = 300 + place * 20 + index
        return makeTrainee(state, classId, longId('colleague', number), {
          fullName: colleagueName(number),
          orgName: '杭州湖滨银泰店',
          reportId: id,
        })
      }),
    ),
  )
}

/** Departments send people to a class: who has been asked to, names them until a day. They then wait for the teacher like others who sign up. */
export function reportRoutes(api: Router, state: PlatformState) {
  const now = () => state.exam.now()
  /** The to-dos belong to the messages; what was named stands among the trainees. */
  function reportOf(request: Request) {
    // Searched among the member's own reports, so the id of somebody else's report ends in a 404.
    const report =
      (state.messages.reports[memberOf(request)] ?? []).find(({ id }) => id === request.params.id) ??
      refuse(404, 404, 'no such report')
    const found = state.classes.find(({ className }) => className === report.classInfo?.className)!
    const named = state.classWork.trainees.filter(({ reportId }) => reportId === report.id)
    // A report whose endTime is exactly now is closed already.
    return { report, found, named, isOpen: report.status < 2 && report.endTime! > now() }
  }
  // Leaves out the one who asks and whoever is a trainee of the class already, whatever their
  // status there.
  const candidates = (classId: string, memberId?: string) =>
    state.members.members.filter(
      ({ id }) =>
        id !== memberId &&
        !state.classWork.trainees.some(trainee => trainee.classId === classId && trainee.memberId === id),
    )

  api.get(`/${classTeacherAPI.report}:id`, (request, response) => {
    const {
      report: { id, status, reportNum = 0, endTime },
      found,
      named,
      isOpen,
    } = reportOf(request)
    const detail: ClassReportDetail = {
      id,
      className: found.className,
      status,
      reportNum,
      endTime,
      isOpen,
      members: named.map(({ id, fullName, orgName, status }) => ({ id, fullName, orgName, status })),
    }
    response.json(sendIds(detail))
  })
  api.get(`/${classTeacherAPI.report}:id/candidates`, (request, response) => {
    const { found } = reportOf(request)
    // Without a fullName in the query the filter lets all candidates through.
    const name = String(request.query.fullName ?? '')
    response.json(
      sendIds(
        pageOf(
          request,
          candidates(found.id, request.memberId)
            .filter(member => member.name.includes(name))
            .map(({ id, name, organizationId }): ReportCandidate => ({
              id,
              fullName: name,
              orgName: organizationOf({ state }, organizationId).name,
            })),
        ),
      ),
    )
  })
  api.post(`/${classTeacherAPI.report}:id/members`, (request, response) => {
    const { report, found, named, isOpen } = reportOf(request)
    const ids = JSON.parse(String(request.body.memberIds)).map(String) as string[]
    if (!isOpen) refuse(422, 30336, 'over')
    // Going through the candidates drops ids that are unknown or already in the class, and counts
    // a repeated id once. The result can thus be smaller than the number of ids sent.
    const chosen = candidates(found.id, request.memberId).filter(({ id }) => ids.includes(id))
    // Refused as a whole: with 3 named, 2 chosen and 4 asked for, nobody is added.
    if (named.length + chosen.length > (report.reportNum ?? 0)) refuse(422, 30337, 'more than asked for')
    state.classWork.trainees.push(
      ...chosen.map(({ id }) =>
        makeTrainee(state, found.id, id, { status: 1, groupName: '', signUpTime: now(), reportId: report.id }),
      ),
    )
    // `named` was read before the push and does not hold the new trainees, so both lengths have to
    // be added.
    Object.assign(report, { reportNumFinish: named.length + chosen.length, status: 1 })
    response.json({ result: chosen.length })
  })
  api.delete(`/${classTeacherAPI.report}:id/members/:traineeId`, (request, response) => {
    const { report, named, isOpen } = reportOf(request)
    // Looked up among those named in this report, so trainees who joined in another way cannot be
    // removed here.
    const trainee = named.find(({ id }) => id === request.params.traineeId) ?? refuse(404, 404, 'not named')
    // Once a trainee's status has moved on from 1, the name can no longer be taken back, even
    // while the report is open.
    if (!isOpen || trainee.status !== 1) refuse(422, 30336, 'over')
    state.classWork.trainees = state.classWork.trainees.filter(other => other !== trainee)
    // `named` still contains the removed trainee, hence the 1 less.
    report.reportNumFinish = named.length - 1
    response.json({ result: 1 })
  })
}
