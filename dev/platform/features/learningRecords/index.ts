/*
 * Answers how long a member has studied and sat in exams, as totals and as lists. Study comes from
 * two sources that studyOf joins: records seeded once into state.learningRecords, and times that
 * counted builds from the study logs at each call without storing them. Exams are read straight
 * from the submitted attempts. Study is filtered by calendar days in Shanghai, exams by moments in
 * milliseconds.
 */
import { learnRecordsAPI } from '../../../../src/api/learnRecords'
import type { ExamTimeRecord, StudyRecord } from '../../../../src/apis/learnRecords'
import { memberOf, pageOf, type Feature, type PlatformState, type Request } from '../../platform'
import { findSection } from '../courseStudy/content'
import { findExam } from '../exam'

/**
 * One stretch of study: at is its start in milliseconds, while its length is in seconds.
 */
interface FormerStudy {
  id: string
  memberId: string
  courseId: string
  at: number
  seconds: number
  clientType: number
}

declare module '../../platform' {
  /** Study of the time before the stand-in started. */
  interface PlatformState {
    learningRecords: FormerStudy[]
  }
}

const day = 86_400_000
/** Days are those of the company, which is in Shanghai. */
const ahead = 8 * 3_600_000
/**
 * The month counts from 1. Date.UTC reads the clock time as UTC, and taking off eight hours makes
 * it Shanghai's: 19:05 there is 11:05 UTC. Minutes beyond 59 roll over into hours.
 */
const companyTime = (year: number, month: number, date: number, minutes = 0) =>
  Date.UTC(year, month - 1, date, 0, minutes) - ahead
/** Pieces of study of one course that follow so closely are one time of study. */
const together = 10 * 60_000

/** Lina studies since years; in one month of last year nearly every day. */
function seed({ members: { members }, resources, centre }: PlatformState): FormerStudy[] {
  const now = Date.now()
  const courses = resources.courses.filter(({ subjectType }) => !subjectType)
  const lina = members.find(({ account }) => account === 'lina')!.id
  const lastYear = new Date(now).getFullYear() - 1
  // The 1st to the 25th of October, in the evening, each day a minute later than the day before:
  // 19:05, 19:06 and on to 19:29.
  const busyMonth = Array.from({ length: 25 }, (_, index) => companyTime(lastYear, 10, 1 + index, 19 * 60 + 5 + index))
  const longAgo = [companyTime(lastYear - 2, 5, 8, 570), companyTime(lastYear - 1, 11, 20, 1200)]
  // Lengths vary without chance, between 420 and 2219 seconds: index 20 gives 1940 % 1800 = 140,
  // so 560 seconds. Every third record has clientType 0.
  const older = [...longAgo, ...busyMonth].map((at, index): FormerStudy => ({
    id: `study-${index}`,
    memberId: lina,
    courseId: courses[index % courses.length].id,
    at,
    seconds: 420 + ((index * 97) % 1800),
    clientType: index % 3 ? 1 : 0,
  }))
  // What the centre counts as learned has taken its time.
  const learned = centre.learned.flatMap(({ id, memberId, name, at, minutes }, index): FormerStudy[] => {
    // The course is found by its name, and entries that match no course are left out. Since at
    // tells when the learning ended, the start lies the given minutes earlier.
    const course = courses.find(one => one.name === name)
    return course
      ? [
          {
            id,
            memberId,
            courseId: course.id,
            at: at - minutes * 60_000,
            seconds: minutes * 60,
            clientType: index % 4 ? 1 : 0,
          },
        ]
      : []
  })
  // Drops what began within the last hour or would lie in the future.
  return [...older, ...learned].filter(({ at }) => at < now - day / 24)
}

/** What the study logs have counted, as times of study. */
function counted(state: PlatformState, memberId: string): FormerStudy[] {
  // Keys are the member's id, a slash and the section's id. The slash belongs to the comparison,
  // otherwise member 12 would also get the logs of member 123.
  const pieces = [...state.courseStudy.progress]
    .filter(([key]) => key.startsWith(`${memberId}/`))
    .flatMap(([key, { counted }]) =>
      counted
        .filter(({ seconds }) => seconds > 0)
        .map(piece => ({ ...piece, courseId: findSection(state, key.slice(memberId.length + 1)).course.id })),
    )
    .sort((first, second) => first.from - second.from)
  // Pieces must be in order of time here, as each is compared only with the latest time of the
  // same course.
  const times: FormerStudy[] = []
  for (const { courseId, from, seconds } of pieces) {
    const last = times.filter(time => time.courseId === courseId).pop()
    // A time from 10:00 with 300 seconds ends at 10:05, so a piece at 10:12 follows after 7
    // minutes and is joined to it. The seconds add up, but the pause isn't counted as study.
    if (last && from - (last.at + last.seconds * 1000) < together) last.seconds += seconds
    else times.push({ id: `log-${courseId}-${from}`, memberId, courseId, at: from, seconds, clientType: 1 })
  }
  return times
}

const studyOf = (state: PlatformState, memberId: string) =>
  [...state.learningRecords.filter(record => record.memberId === memberId), ...counted(state, memberId)].sort(
    (first, second) => second.at - first.at,
  )

/** Whole minutes that a member has studied since a moment. */
export const studiedMinutes = (state: PlatformState, memberId: string, since: number) =>
  Math.round(
    studyOf(state, memberId)
      .filter(({ at }) => at >= since)
      .reduce((sum, { seconds }) => sum + seconds, 0) / 60,
  )

/** Both days belong to the period. */
function ofDates({ query: { startTime, endTime } }: Request) {
  // Turns a date such as 2024-10-03 into the moment that day begins in Shanghai.
  const at = (text: unknown) => {
    const [year, month, date] = String(text).split('-').map(Number)
    return companyTime(year, month, date)
  }
  // The end is the start of the following day and itself excluded, so the same date twice covers
  // 24 hours. A missing date leaves its side open.
  return (moment: number) => (!startTime || moment >= at(startTime)) && (!endTime || moment < at(endTime) + day)
}

/**
 * Attempts that aren't handed in yet are left out, which is what lets secondsOf rely on
 * submitTime. The start of the attempt decides whether it falls into the period.
 */
const examsOf = (state: PlatformState, request: Request) => {
  const { startTime, endTime } = request.query
  return state.exam.attempts.filter(
    ({ memberId, submitTime, startTime: at }) =>
      memberId === memberOf(request) && submitTime && at >= Number(startTime || 0) && at <= Number(endTime || Infinity),
  )
}
const secondsOf = ({ startTime, submitTime }: { startTime: number; submitTime?: number }) =>
  Math.round((submitTime! - startTime) / 1000)

/** How long members have studied and sat in exams: from the study logs and the exams themselves. */
export const learningRecords: Feature<'learningRecords'> = {
  key: 'learningRecords',
  seed,
  routes(api, { state }) {
    const studied = (request: Request) => studyOf(state, memberOf(request)).filter(({ at }) => ofDates(request)(at))

    api.get(`/${learnRecordsAPI.learnTime}`, (request, response) => {
      const records = studied(request)
      // The place in the array is the clientType: first the seconds for 0, then those for 1.
      response.json({
        studyTime: [0, 1].map(client =>
          Math.round(
            records.filter(({ clientType }) => clientType === client).reduce((sum, { seconds }) => sum + seconds, 0),
          ),
        ),
      })
    })
    api.get(`/${learnRecordsAPI.learnRecords}`, (request, response) => {
      const rows = studied(request).map(({ id, courseId, at, seconds, clientType }): StudyRecord => ({
        id,
        courseId,
        courseName:
          [...state.resources.courses, ...state.courses, ...state.catalogue.courses].find(
            course => course.id === courseId,
          )?.name ?? '',
        studyTime: Math.round(seconds),
        createTime: at,
        clientType,
      }))
      response.json(pageOf(request, rows))
    })
    api.get(`/${learnRecordsAPI.examTime}`, (request, response) => {
      const attempts = examsOf(state, request)
      // Without attempts the count is null and not 0, while the time is still 0.
      response.json({
        examRecordCount: attempts.length || null,
        examTime: attempts.reduce((sum, attempt) => sum + secondsOf(attempt), 0),
      })
    })
    api.get(`/${learnRecordsAPI.examRecords}`, (request, response) => {
      const rows = examsOf(state, request)
        .sort((first, second) => second.startTime - first.startTime)
        .map((attempt): ExamTimeRecord => ({
          id: attempt.id,
          examId: attempt.examId,
          examName: findExam(state, attempt.examId).name,
          examTime: secondsOf(attempt),
          startTime: attempt.startTime,
        }))
      response.json(pageOf(request, rows))
    })
  },
}
