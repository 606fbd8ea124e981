/*
 * Keeps the study logs through which clients report study time. Starting a section checks the
 * member's right to study and opens a log; each commit then finds that log, adds its seconds to
 * the member's progress and ends in `answer`, which settles the section and moves the log's clock
 * on. The media route takes positions and intervals from the client, while the document route can
 * time reading by itself. The counters renewals, overflow and lostAnswers each change how a coming
 * commit is answered.
 */
import { randomInt } from 'node:crypto'
import { studyAPI } from '../../../../src/api/study'
import type { CommitAnswer } from '../../../../src/apis/course-study/types'
import {
  memberOf,
  needSealed,
  refuse,
  type PlatformState,
  type Request,
  type Response,
  type Router,
} from '../../platform'
import { findSection } from './content'
import { dueFace } from './faceRoutes'
import { mustPay } from './fees'
import { isInOrder, joinIntervals, progressOf, settle } from './progress'
import { sendAllIds } from './sendIds'
import type { Progress, StudyLogRecord } from './state'
import { tokenOf } from './token'

const { log } = studyAPI

/** Refusals of study. */
export const codes = {
  notRegistered: 40910,
  unpaid: 40911,
  outOfOrder: 40912,
  overtaken: 40920,
  noLog: 40921,
  tooMuch: 40922,
  unchecked: 40923,
}

/** Clocks and transfers take their time. */
const grace = 3

const makeLogId = () => `7460000000${Date.now() % 1_000_000}${randomInt(100, 999)}`

function openLog(
  { courseStudy: { logs } }: PlatformState,
  record: Pick<StudyLogRecord, 'memberId' | 'courseId' | 'sectionId' | 'token'>,
) {
  // Fields are copied by name because a renewal passes a whole old record, whose id, times and
  // closed state must not carry over into the new log.
  const { memberId, courseId, sectionId, token } = record
  const opened: StudyLogRecord = {
    memberId,
    courseId,
    sectionId,
    token,
    id: makeLogId(),
    openedAt: Date.now(),
    lastAt: Date.now(),
    state: 'open',
  }
  logs.set(opened.id, opened)
  return opened
}

function ownLog({ courseStudy: { logs } }: PlatformState, request: Request) {
  needSealed(request)
  const found = logs.get(String(request.body.logId))
  // An unknown log, another member's and a closed one get the same refusal. An overtaken log has
  // its own code, so the client can tell that study moved elsewhere.
  if (found?.memberId !== memberOf(request) || found.state === 'closed')
    return refuse(422, codes.noLog, 'no open study log of this member')
  if (found.state === 'overtaken') return refuse(422, codes.overtaken, 'study goes on at another client')
  return found
}

/**
 * Counts seconds since the last commit, or since `createTime`: no more than have passed. What began then and was counted
 * already counts no second time, since a client repeats itself when an answer was lost.
 */
function count(progress: Progress, seconds: number, lastAt: number, createTime?: number) {
  // A missing createTime arrives as NaN, which is falsy, so the time of the last commit is used.
  const from = createTime || lastAt
  // Written as a negation so that NaN is refused along with negative numbers. With 10 seconds
  // passed, up to 13 are accepted.
  if (!(seconds >= 0) || seconds > (Date.now() - from) / 1000 + grace)
    refuse(422, codes.tooMuch, 'more study than time has passed')
  // Adds up what was counted from about the same start. If 20 seconds from a createTime were
  // counted and the client sends 30 with that createTime again, known is 20 and 10 are added; a
  // plain repeat adds 0.
  const known = !createTime
    ? 0
    : progress.counted
        .filter(entry => Math.abs(entry.from - from) < grace * 1000)
        .reduce((sum, entry) => sum + entry.seconds, 0)
  const added = Math.max(0, seconds - known)
  progress.counted.push({ from, seconds: added })
  progress.studyTotalTime += added
}

export function logRoutes(api: Router, state: PlatformState) {
  const study = () => state.courseStudy

  const answer = (request: Request, response: Response, record: StudyLogRecord, flush = false) => {
    const { section } = findSection(state, record.sectionId)
    const progress = progressOf(state, record.memberId, record.sectionId)
    // Settling comes after the caller has changed the progress, so the finish status reflects this
    // commit.
    settle(section, progress)
    // The next commit without a createTime is measured from here.
    record.lastAt = Date.now()
    if (flush) record.state = 'closed'
    // A commit that closes its log doesn't use up a renewal. Otherwise one is taken, the old log
    // is closed and the client gets the id of a new one.
    const renewed = !flush && study().renewals > 0 && study().renewals--
    if (renewed) record.state = 'closed'
    const overflow = study().overflow.shift()
    const body: CommitAnswer = {
      studyTempLogId: renewed ? openLog(state, record).id : undefined,
      ...(overflow && { courseTimeOverflowType: overflow, courseId: record.courseId, resourceId: section.resourceId }),
    }
    // The connection is cut after everything has been counted, so the client sees a failure and
    // may repeat a commit that the server already knows.
    if (study().lostAnswers > 0) {
      study().lostAnswers--
      return void request.socket.destroy()
    }
    response.json(sendAllIds(body))
  }

  // Checked in turn: registration, payment (not for trial sections), then the order of sections.
  // The log is opened after all three, so a refused start leaves none behind.
  api.post(`/${log.start}`, (request, response) => {
    const memberId = memberOf(request)
    const { course, section } = findSection(state, request.body.sectionId)
    if (!study().registrations.has(`${memberId}/${course.id}`))
      refuse(422, codes.notRegistered, 'not registered for the course')
    if (!section.isTrialWatch && mustPay(state, course, memberId))
      refuse(422, codes.unpaid, 'the course must be paid for')
    if (!isInOrder(state, course, section, memberId)) refuse(422, codes.outOfOrder, 'other sections come first')
    const { id } = openLog(state, { memberId, courseId: course.id, sectionId: section.id, token: tokenOf(request) })
    response.json(sendAllIds({ id }))
  })

  api.post(`/${log.media}`, (request, response) => {
    const record = ownLog(state, request)
    const { studyTime, lessonLocation, resourceTotalTime, completedLocation, createTime } = request.body
    const { section } = findSection(state, record.sectionId)
    const progress = progressOf(state, record.memberId, record.sectionId)
    const faceAt = dueFace(state, record.memberId, section.id)?.gatherHour ?? Infinity
    // Runs before anything is counted, so a refused commit leaves the progress as it was. With a
    // check due at 20, an interval ending at 20 is refused and one ending at 19 passes; with none
    // due, faceAt is Infinity.
    if (
      Number(lessonLocation) >= faceAt ||
      (JSON.parse(completedLocation ?? '[]') as number[][]).some(([, end]) => end >= faceAt)
    )
      refuse(422, codes.unchecked, 'studied past a face check')
    count(progress, Number(studyTime), record.lastAt, Number(createTime))
    // A document's own position is a page.
    if (section.sectionType !== 1) progress.lessonLocation = Math.floor(Number(lessonLocation) || 0)
    const total = section.totalTime ?? Number(resourceTotalTime)
    // A client that sends no intervals is taken to have studied from the start without gaps, for
    // as long as its total time. This needs `count` to have run first. With 50 seconds on a medium
    // of 40, the interval is 0 to 40.
    const studied = completedLocation ? JSON.parse(completedLocation) : [[0, Math.min(progress.studyTotalTime, total)]]
    progress.intervals = joinIntervals([...progress.intervals, ...studied], total)
    answer(request, response, record)
  })

  api.post(`/${log.document}`, (request, response) => {
    const record = ownLog(state, request)
    const { studyTime = 0, createTime, flush } = request.body
    const progress = progressOf(state, record.memberId, record.sectionId)
    // Reading is timed here; what comes with a time of its own was read offline.
    const seconds = Number(studyTime) || (Date.now() - record.lastAt) / 1000
    count(progress, seconds, record.lastAt, Number(createTime))
    answer(request, response, record, Boolean(flush))
  })
}
