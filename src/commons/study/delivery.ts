import { studyAPI } from '@/api/study'
import type { CommitAnswer, SectionProgress } from '@/apis/course-study/types'
import { soundRows } from '@packages/utils/rows'
import { rootBus } from '../bus'
import { errorCodeOf, http, type Answer } from '../network/http'
import { rootVm } from '../root'
import { askServerTime, clockZero, isExact } from '../utils/serverClock'
import { accessWay } from './accessWay'
import { correct, settle } from './beginnings'
import { isRefusal, logIsGone, sendCommit, takenOver } from './commits'
import { finish, hearPlaces, isOwn, remove, waiting, write, type Batch, type StudiedSection } from './ledger'
import { addRest } from './tails'

/** The way of a section's study to the server: the study log that takes it now. */
export interface Line {
  section: StudiedSection
  logId: string
  /** Opens a log; gives its id. */
  open: () => Promise<string>
  /** The batch that the server times itself: it began with the log's last answer. */
  timed?: string
  /** The batch with which the log ends. */
  last?: string
  /** Nothing more is studied through it. */
  isOver?: boolean
  /** The server's clock for this log has begun anew, `took` ms ago at most; `isTimed`: until then it has counted by it. */
  answered?: (took: number, isTimed?: boolean) => void
  renewed?: (logId: string) => void
  /** What the learner has yet to be told. */
  refusal?: unknown
}

/** Sections that are studied now, and the work on each, by login: requests of a former login are never answered. */
const lines = new Map<string, Line>()
const working = new Map<string, Promise<unknown>>()
const keyOf = (sectionId: string) => `${rootVm.$store.state.login.authorization}/${sectionId}`
/** Sections whose study waits for the next visit: it goes on at another client, or the server opens no log. */
const resting = new Set<string>()

export const isIdle = (sectionId: string) => !working.has(keyOf(sectionId))

/** One thing at a time for each section. */
export function inTurn<T>(sectionId: string, work: () => Promise<T>): Promise<T> {
  const key = keyOf(sectionId)
  const next = (working.get(key) ?? Promise.resolve()).then(work)
  const settled = next
    .then(
      () => {},
      () => {},
    )
    .then(() => {
      if (working.get(key) === settled) working.delete(key)
    })
  working.set(key, settled)
  return next
}

export const follow = (line: Line) => {
  lines.set(keyOf(line.section.id), line)
}
export const unfollow = (line: Line) => {
  if (lines.get(keyOf(line.section.id)) === line) lines.delete(keyOf(line.section.id))
}

/** For study whose section isn't open any more. Its course may be another than the one on show. */
export const makeLine = (section: StudiedSection): Line => ({
  section,
  logId: '',
  isOver: true,
  open: async () =>
    (
      await http.post<{ id: string }>(studyAPI.log.start, {
        sectionId: section.id,
        courseId: section.courseId,
        accessWay: accessWay(),
      })
    ).body.id,
})

export async function openLog(line: Line) {
  const asked = performance.now()
  line.logId = await line.open()
  resting.delete(line.section.id)
  line.answered?.(performance.now() - asked)
}

async function send(batch: Batch, line: Line, isTimed: boolean): Promise<CommitAnswer> {
  const { logId } = line
  // A document's log is closed with its last piece of study, one that only carries with each.
  const flush = !batch.position && (line.last === batch.id || !line.answered)
  const asked = performance.now()
  line.timed = undefined
  const answer = await sendCommit(batch, logId, isTimed, flush || undefined)
  if (flush) line.logId = ''
  else if (answer.studyTempLogId) line.logId = answer.studyTempLogId
  if (line.logId !== logId) line.renewed?.(line.logId)
  line.answered?.(performance.now() - asked, isTimed)
  return answer
}

/** A server that tells no time at all has to take the phone's. */
function keepWaiting(failure: unknown) {
  const { status = 404 } = failure as Partial<Answer>
  if (clockZero.value === undefined && (status === 0 || status >= 500)) throw failure
}

const mayArrive = (failure: unknown) => !(failure as Partial<Answer>).status && navigator.onLine

/**
 * Sends a batch until the server has answered to it. A log that refuses may be gone, or may have counted the batch already
 * when its answer got lost: a new log and the beginning of the batch settle both. If that one refuses, too, it may be gone
 * as well, or the beginning is wrong.
 */
async function deliver(found: Batch, line: Line, isLastTry = false): Promise<CommitAnswer> {
  const isNew = !line.logId
  if (isNew) await openLog(line)
  if (!found.isSettled && found.seconds && !isExact()) await askServerTime().catch(keepWaiting)
  let batch = settle(found)
  const isTimed = line.timed === batch.id && isExact() && !batch.isMoved
  try {
    if (isTimed) batch = write({ ...batch, sentAt: Date.now() })
    return await send(batch, line, isTimed)
  } catch (failure) {
    // What got no answer may yet arrive. It is repeated when it no longer can, and through another log.
    if (isTimed && mayArrive(failure)) line.logId = ''
    else if (isTimed) batch = write({ ...batch, sentAt: undefined })
    if (!isRefusal(failure) || errorCodeOf(failure) === takenOver || isLastTry) throw failure
    line.logId = ''
    if (isNew) {
      await askServerTime().catch(keepWaiting)
      batch = correct(batch)
    }
    return deliver(batch, line, isNew)
  }
}

/** A page that is gone may have left study that it was still measuring. */
function finished(batch: Batch): Batch {
  if (!batch.isOpen) return batch
  addRest(batch, batch.seconds % 1)
  return finish(batch)
}

/** Another phone may have gone on with a section since. False without an answer. */
async function askPlace({ courseId }: StudiedSection): Promise<boolean> {
  try {
    const { body } = await http.get<{ sections?: SectionProgress[] }>(
      studyAPI.course.progress + encodeURIComponent(courseId),
    )
    hearPlaces(soundRows(body?.sections))
    return true
  } catch (failure) {
    return isRefusal(failure)
  }
}

/** Reports what waits of a section, the oldest first. What gets no answer stays, and all that is newer with it. */
async function report(line: Line): Promise<CommitAnswer | undefined> {
  let answer: CommitAnswer | undefined
  const { ready, isMoreToCome } = waiting(line.section.id)
  if (isMoreToCome) retryLater()
  if (ready.some(batch => batch.position && !isOwn(batch)) && !(await askPlace(line.section))) {
    retryLater()
    return
  }
  for (const [index, found] of ready.entries()) {
    const batch = finished(found)
    // A place alone counts only while it is the last one.
    if (!batch.seconds && (!batch.position || index < ready.length - 1)) {
      remove(batch)
      continue
    }
    try {
      answer = await deliver(batch, line)
      remove(batch)
      wait = firstWait
      const {
        section: { id: sectionId },
        position,
        seconds: studyTime,
      } = batch
      if (position && isOwn(batch))
        rootBus.emit('studyReported', { sectionId, lessonLocation: position.lessonLocation, studyTime })
    } catch (failure) {
      const isTakenOver = errorCodeOf(failure) === takenOver
      if (!isRefusal(failure) || errorCodeOf(failure) === logIsGone) {
        retryLater()
        return answer
      }
      if (line.logId && !isTakenOver) {
        remove(batch)
        if (isOwn(batch)) line.refusal = failure
        else console.warn('study log:', errorCodeOf(failure))
        continue
      }
      resting.add(line.section.id)
      if (isTakenOver) rootBus.emit('antiBrushingCourse')
      else line.refusal = failure
      return answer
    }
  }
  if (line.isOver) rootBus.emit('studyEnded', { sectionId: line.section.id })
  return answer
}

/** What the last reports have made of the progress. */
let renewal: Promise<unknown> | undefined

/** What was studied may have finished its section, which a report's answer doesn't tell: an open course asks. */
export async function renewProgress({ courseId }: Pick<StudiedSection, 'courseId'>) {
  if (String(rootVm.$store.state.study.courseInfo.id) !== String(courseId)) return
  renewal = rootVm.$store.dispatch('updateCourseProgress').catch(() => {
    /* The catalog shows the former state. */
  })
  await renewal
}

/** Settles when all reports that are on their way have been answered, or have failed. */
export const allReported = () => Promise.all(working.values())

/** Reports what waits of an open section; the catalog then shows how it stands, also where an earlier report has said it all. Rejects with the server's refusal. */
export async function reportNow(line: Line) {
  const answer = await inTurn(line.section.id, async () => {
    if (resting.has(line.section.id)) return
    const answer = await report(line)
    const { refusal } = line
    line.refusal = undefined
    if (refusal) throw refusal
    return answer
  })
  if (answer) await renewProgress(line.section)
  else await renewal
  return answer
}

/** Reports what earlier visits have left, through logs of its own. */
export const carry = (section: StudiedSection) => report(makeLine(section))

/** Reports everything that waits. */
export async function carryAll() {
  const sections = new Map(waiting().ready.map(({ section }) => [section.id, section]))
  if (waiting().isMoreToCome) retryLater()
  for (const [id, section] of sections) {
    if (resting.has(id)) continue
    if (await inTurn(id, () => report(lines.get(keyOf(id)) ?? makeLine(section)))) await renewProgress(section)
  }
}

const firstWait = 5000
const longestWait = 60_000
let wait = firstWait
let timer: number | undefined

export function retryLater() {
  if (timer) return
  timer = window.setTimeout(() => {
    timer = undefined
    void carryAll()
  }, wait)
  wait = Math.min(wait * 2, longestWait)
}
addEventListener('online', () => {
  void carryAll()
})

/** With a new start everything is tried again. */
export const wake = () => resting.clear()
