/*
 * Gives teachers the figures of their classes: totals, tables of joining and graduation, and how
 * the trainees stand. Requests begin in classesFor, which picks the classes that the member
 * teaches and applies the filters, so the views agree on what they cover. Class tables then make
 * one row per class through `page`, while the trainee views open the classes up into trainees and
 * rate them with standOf. The results are worked out anew for each request.
 */
import { classTeacherAPI } from '../../../../src/api/classTeacher'
import { extensionBizApi } from '../../../../src/api/extension-biz'
import type { ClassFigures, TraineeState } from '../../../../src/apis/center/teacher'
import { memberOf, pageOf, refuse, type PlatformState, type Request, type Router } from '../../platform'
import { findMember } from '../members'
import { listedClasses } from '.'
import { pastOf } from './life'
import { traineesOf, type StoredTrainee } from './people'
import { assessmentFor } from './progress'
import type { StoredClass } from './seed'

/**
 * Gives text for display: 1 of 3 is '33%', and a whole of 0 gives '-' instead of a division by
 * zero.
 */
const percent = (part: number, whole: number) => (whole ? `${Math.round((part / whole) * 100)}%` : '-')
const day = 86_400_000
/** Periods within which a class began, in days back from now; 0: all. */
const periods = [0, 30, 90, 365]
/**
 * Drafts at status 1 fall under stage 1 with classes yet to start, and cancelled ones at 8 under
 * stage 3 with those that ended.
 */
const stage = ({ status }: StoredClass) => (status < 5 ? 1 : status === 5 ? 2 : 3)

/** What has become of the classes of a teacher, and of their trainees. */
export function statisticsRoutes(api: Router, state: PlatformState) {
  function classesFor(request: Request) {
    const memberId = memberOf(request)
    const { classId, status, period } = request.query
    const taught = listedClasses(state).filter(({ teacherIds }) => teacherIds.includes(memberId))
    // Checked before the filters, so a teacher whose filters match nothing gets an empty result
    // and not a refusal.
    if (!taught.length) refuse(403, 30303, 'no teacher')
    // `period` is a position in the list, not a number of days: 2 means the last 90 days. Position
    // 0, a missing value or one beyond the list sets no limit.
    const since = periods[Number(period)] ? state.exam.now() - periods[Number(period)] * day : 0
    return taught.filter(
      found =>
        (!classId || found.id === classId) &&
        (!Number(status) || stage(found) === Number(status)) &&
        found.startTime >= since,
    )
  }
  // The stored figure and the list of trainees can differ, and the larger one counts: 3 listed
  // trainees beside a studentTotalNum of 40 give 40.
  const sizeOf = ({ id, studentTotalNum = 0 }: StoredClass) => Math.max(traineesOf(state, id).length, studentTotalNum)
  const sum = (classes: StoredClass[], of: (found: StoredClass) => number | undefined) =>
    classes.reduce((total, found) => total + (of(found) ?? 0), 0)

  api.get(`/${classTeacherAPI.profile}`, (request, response) => {
    const classes = classesFor(request)
    // Classes without a rating are left out, or they would count as 0 and pull the average down.
    // The average goes by class, whatever its size.
    const rated = classes.filter(({ satisfaction }) => satisfaction)
    // `state` runs from 0 to 2, one below the stage from 1 to 3 by which the rows were picked.
    const figures: ClassFigures = {
      states: [1, 2, 3]
        .map(status => classes.filter(found => stage(found) === status))
        .map((rows, index) => ({
          state: index,
          classNum: rows.length,
          studentNum: sum(rows, sizeOf),
          graduationNum: sum(rows, ({ studentGraduationNum }) => studentGraduationNum),
        })),
      viewNumber: sum(classes, ({ viewNumber }) => viewNumber),
      actualMoney: sum(classes, ({ actualMoney }) => actualMoney),
      satisfaction: rated.length ? sum(rated, ({ satisfaction }) => satisfaction) / rated.length : undefined,
    }
    response.json(figures)
  })
  // Rows are built for the whole selection before pageOf cuts out a page, so `row` should stay
  // cheap.
  const page = (address: string, row: (found: StoredClass) => object) =>
    api.get(`/${address}`, (request, response) => {
      response.json(
        pageOf(
          request,
          classesFor(request).map(found => ({ id: found.id, className: found.className, ...row(found) })),
        ),
      )
    })
  page(extensionBizApi.classJoin, found => {
    const [joinNum, asked] = [
      sizeOf(found),
      state.classWork.trainees.filter(({ classId, status }) => classId === found.id && status !== 2).length,
    ]
    // Without a number of seats, the plan is whoever joined plus the trainees at another status:
    // 40 joined and 10 others make 50, a joinRate of 80%.
    const planNum = found.limitNum ?? joinNum + asked
    return { planNum, joinNum, joinRate: percent(joinNum, planNum) }
  })
  page(extensionBizApi.classGraduate, found => {
    const [studentNum, graduationNum] = [sizeOf(found), found.studentGraduationNum ?? 0]
    return { studentNum, graduationNum, graduationRate: percent(graduationNum, studentNum) }
  })

  function standOf(trainee: StoredTrainee) {
    // assessmentFor works from the records of members; for trainees whom findMember does not know,
    // pastOf supplies the percentage. Both limits are strict: 90 still gives level 1, and 60 gives
    // level 0.
    if (!findMember({ state }, trainee.memberId)) {
      const done = pastOf(trainee, 101)
      return { percent: done, level: done > 90 ? 2 : done > 60 ? 1 : 0 }
    }
    const { level, percent: done } = assessmentFor(state, trainee.classId, trainee.memberId).userLevel!
    return { percent: done, level }
  }
  // Rates the trainees of the whole selection, since the filter by level needs the result before a
  // page can be cut.
  const trainees = (request: Request) =>
    classesFor(request).flatMap(({ id, className }) =>
      traineesOf(state, id).map(trainee => ({ trainee, className, ...standOf(trainee) })),
    )
  api.get(`/${classTeacherAPI.traineeStates}`, (request, response) => {
    const { level, arrived } = request.query
    // Query values are text, so a level of '0' is truthy and does filter. For `arrived`, '1' picks
    // trainees with a reportTime and another non-empty value those without.
    const rows = trainees(request).filter(
      one =>
        (!level || one.level === Number(level)) && (!arrived || Boolean(one.trainee.reportTime) === (arrived === '1')),
    )
    response.json(
      pageOf(
        request,
        rows.map(({ trainee: { id, fullName }, className, percent: done, level }): TraineeState => ({
          id,
          fullName,
          className,
          percent: done,
          level,
        })),
      ),
    )
  })
  api.get(`/${classTeacherAPI.traineeSummary}`, (request, response) => {
    // Anything other than 'group' sums up by orgName.
    const key = request.query.by === 'group' ? 'groupName' : 'orgName'
    const all = trainees(request)
    response.json(
      [...new Set(all.map(({ trainee }) => trainee[key] ?? ''))].map(name => {
        // The fallback must be the same as in the set of names above, or trainees without a group
        // would be missing from their own row. Levels 1 and 2 both count as passed, so 5 of 8 give
        // '63%'.
        const own = all.filter(({ trainee }) => (trainee[key] ?? '') === name)
        return {
          name,
          studentNum: own.length,
          passedRate: percent(own.filter(({ level }) => level).length, own.length),
        }
      }),
    )
  })
}
