import type { CommitAnswer, Section } from '@/apis/course-study/types'
import { rootBus } from '../bus'
import { errorCodeOf } from '../network/http'
import { rootVm } from '../root'
import { prepareOffcs, removeOffcs, type OffcsRow } from '../utils/dbUtils/offcs'
import { isRefusal, sendCommit, takenOver, type MediaPosition } from './commits'
import { carryOffline } from './offlineCarry'
import { writeOfflineProgress } from './offlineProgress'
import { listenToShell } from './shellEvents'
import { findUnsent, forgetUnsent, keepUnsent, noteSent, noteUnsent } from './unsentStudy'

export interface Studied extends MediaPosition {
  /** Seconds on the clock that were studied since the last reading. */
  studyTime: number
}

export interface StudyLog {
  /** Reports what was studied offline, then opens a log. Rejects when that fails: study would go on uncounted. */
  start: () => Promise<void>
  /**
   * Reports what was studied. Nothing is lost when the network fails: it goes with the next report, also after a restart.
   * Rejects when the server refuses what was studied, with its error code.
   */
  commit: () => Promise<CommitAnswer | undefined>
  /** The last report; the log is over. */
  close: () => Promise<CommitAnswer | undefined>
}

const documentInterval = 60_000
/** The player's first pieces go first. */
const preparation = 3000

/** A section that opens again waits for the last report of its former log. */
const ending = new Map<string, Promise<unknown>>()

/**
 * The study log of one section, for as long as it is open. A medium is reported by its player: `read` hands over what was
 * studied since the last call. A document counts by the clock while it is in front.
 */
export function createStudyLog(section: Pick<Section, 'id' | 'resourceId' | 'courseId' | 'isCloud'>, read?: () => Studied): StudyLog {
  const userId = String(rootVm.global.currentUser?.id ?? '')
  const { authorization } = rootVm.$store.state.login
  const key = `${authorization}/${section.id}`
  let logId = ''
  /** Seconds that no answer has confirmed, and since when they were studied. */
  let pending = 0
  let since = Date.now()
  let lastReading = since
  /** A report got no answer: the server may have counted it. */
  let isDoubtful = false
  /** What lies in the offline records for this log, and what lay there before. */
  let kept: OffcsRow | undefined
  let earlier: OffcsRow | undefined
  let position: MediaPosition | undefined
  /** The last position that the server has, as text: a page that closes asks twice. */
  let reported: string | undefined
  let timer: number | undefined
  let stopShell = () => {}
  let isOver = false
  let queue: Promise<unknown> = Promise.resolve()

  const remember = (id: string) => {
    const { $store } = rootVm
    // Another page may have opened a newer log of this section.
    if (!logId || $store.state.study.logIds[section.id] === logId) $store.commit('SET_STUDY_LOG_ID', { key: section.id, val: id })
    logId = id
  }

  const quietly = (work: Promise<unknown>) => work.catch(error => console.warn('study log:', errorCodeOf(error) || error))

  async function open() {
    try {
      await carryOffline(section.id)
      earlier = undefined
    } catch {
      earlier = await findUnsent(section.id, userId)
    }
    logId = await rootVm.$store.dispatch('startProgress', section.id)
    reported = undefined
    lastReading = Date.now()
    if (pending >= 1) isDoubtful = true
    else since = lastReading
    setTimeout(() => { void quietly(prepareOffcs()) }, preparation)
    if (read) rootBus.emit('studyStarted', { sectionId: section.id, logId })
  }

  /** What has to outlive this page, its watched parts included. */
  const unconfirmed = (): OffcsRow | undefined => {
    if (!userId || pending < 1) return
    const studyTime = Math.floor(pending) + Number(earlier?.studyTime ?? 0)
    if (position?.completedLocation) writeOfflineProgress(section, { completedLocation: position.completedLocation, studyTime }, userId)
    return {
      id: section.id, courseId: section.courseId, resourceId: section.resourceId, userId,
      lessonLocation: position?.lessonLocation, resourceTotalTime: position?.resourceTotalTime,
      studyTime,
      createTime: Number(earlier?.createTime ?? since),
    }
  }

  const keep = async () => {
    const row = unconfirmed()
    if (!row) return
    kept = row
    await quietly(keepUnsent(row))
  }

  /** What was read while the server answered stays for the next report. */
  const counted = async (seconds: number) => {
    pending = position ? pending - seconds : 0
    since = Date.now()
    isDoubtful = false
    const row = kept
    kept = undefined
    if (earlier) return void await quietly(keepUnsent(earlier))
    forgetUnsent(section.id)
    if (row) await quietly(removeOffcs(row))
  }

  const take = () => {
    if (!read) {
      const now = Date.now()
      if (logId) pending += (now - lastReading) / 1000
      lastReading = now
      return
    }
    const { studyTime, ...place } = read()
    pending += studyTime
    position = place
  }

  async function report(flush: boolean): Promise<CommitAnswer | undefined> {
    if (!logId) return
    const sent = logId
    const studyTime = position ? Math.floor(pending) : 0
    const place = JSON.stringify(position)
    if (position && !studyTime && place === reported) return
    try {
      const answer = await sendCommit({ logId: sent, studyTime, position, flush: flush && !position || undefined, isCloud: section.isCloud, createTime: isDoubtful && position ? since : undefined })
      reported = place
      await counted(studyTime)
      if (position) rootBus.emit('studyReported', { sectionId: section.id, lessonLocation: position.lessonLocation, studyTime, isLast: isOver })
      if (logId !== sent) return answer
      if (flush && !position) remember('')
      else if (answer.studyTempLogId && answer.studyTempLogId !== sent) remember(answer.studyTempLogId)
      return answer
    } catch (failure) {
      const isOvertaken = errorCodeOf(failure) === takenOver
      if (isRefusal(failure)) {
        await counted(studyTime)
        if (isOvertaken) {
          remember('')
          return void rootBus.emit('antiBrushingCourse')
        }
        throw failure
      }
      isDoubtful = true
      await keep()
      // A document's log counts by the server's clock: after a break it must not go on.
      if (flush && !position) logId = ''
    }
  }

  /** One report at a time; the seconds are read at once, also where the report must wait. */
  const commit = (flush = false) => {
    take()
    const next = queue.then(() => report(flush))
    queue = next.catch(() => {})
    return next
  }

  const resume = () => {
    if (read || isOver) return
    queue = quietly(queue.then(async () => {
      if (logId || isOver) return
      // What the break left behind is carried from the offline records.
      if (kept) [pending, kept, isDoubtful] = [0, undefined, false]
      await open()
    }))
  }

  const leave = () => {
    const last = commit(true)
    const row = unconfirmed()
    if (row) (navigator.onLine ? noteSent : noteUnsent)(row)
    void quietly(last)
  }
  /** A native page hides the web view: what the shell says counts then. */
  const isInShell = () => !read && rootVm.$store.state.study.useNativeOpenFlag
  const onVisibility = () => {
    if (isInShell()) return
    if (document.visibilityState === 'hidden') leave()
    else resume()
  }

  const listen = () => {
    document.addEventListener('visibilitychange', onVisibility)
    addEventListener('pagehide', leave)
    if (read) return
    timer = window.setInterval(() => { if (isInShell() || document.visibilityState === 'visible') void quietly(commit()) }, documentInterval)
    stopShell = listenToShell({ pause: leave, resume, report: () => { void quietly(commit()) } })
  }
  const stop = () => {
    document.removeEventListener('visibilitychange', onVisibility)
    removeEventListener('pagehide', leave)
    clearInterval(timer)
    stopShell()
  }

  return {
    async start() {
      await ending.get(key)
      await open()
      if (isOver) return
      stop()
      listen()
    },
    commit: () => commit(),
    close() {
      isOver = true
      stop()
      // The session has ended: nothing that is still asked for it gets an answer.
      if (rootVm.$store.state.login.authorization !== authorization) {
        take()
        const row = unconfirmed()
        if (row) noteUnsent(row)
        return Promise.resolve(undefined)
      }
      const last = commit(true)
      const settled = last.catch(() => {})
      ending.set(key, settled)
      void settled.then(() => { if (ending.get(key) === settled) ending.delete(key) })
      return last
    },
  }
}
