import type { FinishRow } from '../../../../engine/center/requests'
import { centreAPI } from '../../../../engine/center/api'
import { memberOf, pageOf, refuse, type Platform, type PlatformState, type Request, type Router } from '../../platform'
import { findCourse } from '../courseStudy/content'
import { courseFinish } from '../courseStudy/progress'
import { findExam } from '../exam'
import { peopleBelow } from '../learningPackages/people'
import { studiedMinutes } from '../learningRecords'
import { balanceOf, bookPoints, exchangedUnits, pointsOf } from '../points'
import { recordOf } from '../personalInfo'
import { creditRoutes } from './credits'

/** Something that a member has finished, with what it was worth. */
export interface Learned {
  id: string
  memberId: string
  at: number
  name: string
  businessType: number
  minutes: number
  hours: number
  credit: number
}

const day = 86_400_000
const days: Record<string, number | undefined> = { 1: 365, 2: 30, 3: 7, 4: 1, 5: 91 }
/** No period is all the time. */
const since = (range: unknown) => (days[String(range)] ? Date.now() - days[String(range)]! * day : 0)

export function makeLearned(state: PlatformState, now: number): Learned[] {
  const {
    members: { members },
    resources: { courses },
  } = state
  const learned = members.flatMap((member, person) =>
    courses.slice(0, 10 - person).map((course, index): Learned => ({
      id: `learned-${person}-${index}`,
      memberId: member.id,
      at: now - (index * index * 3 + person) * day - 3_600_000,
      name: course.name,
      businessType: course.subjectType ? 2 : 1,
      minutes: 24 + ((index * 17 + person * 11) % 50),
      hours: 1 + (index % 3),
      credit: 1 + ((index + person) % 4),
    })),
  )
  learned.forEach(({ memberId, name, at: time }, index) => {
    bookPoints(state, {
      memberId,
      points: 10 + (index % 10) * 5,
      kind: 'study',
      name,
      businessId: courses.find(course => course.name === name)?.id,
      time,
    })
  })
  return learned
}

/** Exams count by the time that they really took. */
const examsOf = ({ exam }: PlatformState, memberId: string, from: number) =>
  exam.attempts.filter(attempt => attempt.memberId === memberId && attempt.submitTime && attempt.submitTime >= from)

const fields = ['minutes', 'hours', 'credit', 'points'] as const
export function total(state: PlatformState, memberId: string, field: (typeof fields)[number], range: unknown) {
  if (field === 'points')
    return pointsOf(state, memberId)
      .filter(({ kind, time }) => kind === 'study' && time >= since(range))
      .reduce((sum, { points }) => sum + points, 0)
  if (field === 'minutes') return studiedMinutes(state, memberId, since(range))
  const exchanged = exchangedUnits(state, memberId, field === 'credit' ? 0 : 1, since(range))
  return state.centre.learned
    .filter(one => one.memberId === memberId && one.at >= since(range))
    .reduce((sum, one) => sum + one[field], exchanged)
}

/** Who works below the director, with an account or without. */
function teamOf({ state }: Pick<Platform, 'state'>, request: Request) {
  const own = memberOf(request)
  return state.centre.identities[own]?.supervisor ? peopleBelow(state, own) : refuse(403, 403, 'not a director')
}

export function learningRoutes(api: Router, platform: Platform) {
  const { state } = platform
  const at = (path: string) => `/api/v1/${path}`

  api.get(at(centreAPI.studySummary), (request, response) => {
    const member = memberOf(request)
    const { creditRange, courseHourRange, integralRange, studyTimeRange } = request.query
    response.json({
      credit: total(state, member, 'credit', creditRange),
      courseHour: total(state, member, 'hours', courseHourRange),
      integral: since(integralRange) ? total(state, member, 'points', integralRange) : balanceOf(state, member),
      studyTime: total(state, member, 'minutes', studyTimeRange),
    })
  })
  api.get(at(centreAPI.examTime), (request, response) => {
    const attempts = examsOf(state, memberOf(request), since(request.query.selectType))
    response.json({
      examTime: Math.round(
        attempts.reduce((sum, { startTime, submitTime }) => sum + submitTime! - startTime, 0) / 60_000,
      ),
    })
  })

  creditRoutes(api, state)

  api.get(at(centreAPI.humanCenter), (request, response) => {
    response.json(recordOf(platform, memberOf(request)))
  })
  api.get(at(centreAPI.director), (request, response) => {
    const team = teamOf(platform, request)
    const ranges = String(request.query.ranges ?? '').split(',')
    response.json({
      cardList: String(request.query.types ?? '')
        .split(',')
        .map((type, index) => ({
          type: Number(type),
          range: Number(ranges[index]),
          value: team.reduce((sum, { id }) => sum + total(state, id, fields[Number(type) - 1], ranges[index]), 0),
        })),
    })
  })
  api.get(at(centreAPI.teamRank), (request, response) => {
    const field = fields[Number(request.query.sort) - 1] ?? refuse(400, 400, 'sort by what?')
    const rows = teamOf(platform, request).map(({ id, name }) => ({
      memberId: id,
      fullName: name,
      value: total(state, id, field, request.query.range),
    }))
    response.json(
      pageOf(
        request,
        rows.sort((first, second) => second.value - first.value),
      ),
    )
  })
  /** A course that a member has begun anew isn't finished: the team's tasks say so, too. */
  function stands({ businessType, name, memberId }: Learned) {
    const course = businessType === 1 && state.resources.courses.find(one => one.name === name)
    return !course || courseFinish(state, findCourse(state, course.id), memberId) === 2
  }
  api.get(at(centreAPI.teamMember), (request, response) => {
    const rows = teamOf(platform, request).flatMap(({ id: memberId, name: memberName }): FinishRow[] => [
      ...state.centre.learned
        .filter(one => one.memberId === memberId && stands(one))
        .map(({ id, at: completeTime, businessType, name }) => ({ id, completeTime, memberName, businessType, name })),
      ...examsOf(state, memberId, 0).map(({ id, submitTime, examId }) => ({
        id,
        completeTime: submitTime!,
        memberName,
        businessType: 3,
        name: findExam(state, examId).name,
      })),
    ])
    response.json(
      pageOf(
        request,
        rows
          .sort((first, second) => second.completeTime - first.completeTime)
          .slice(0, Number(request.query.totalSize) || undefined),
      ),
    )
  })
}
