import type { CommitAnswer } from '@/apis/course-study/types'
import { rootBus } from '../bus'
import { errorCodeOf } from '../network/http'
import { rootVm } from '../root'
import { runningTime } from '../utils/runningTime'
import { checkServerTime } from '../utils/serverClock'
import { isRefusal, type MediaPosition } from './commits'
import {
  carry,
  follow,
  inTurn,
  isIdle,
  makeLine,
  openLog,
  renewProgress,
  reportNow,
  retryLater,
  unfollow,
  type Line,
} from './delivery'
import { begin, finish, keepHeardPlace, remove, write, type Batch, type StudiedSection } from './ledger'
import { listenToShell } from './shellEvents'
import { addRest, takeRest } from './tails'

export interface Studied extends MediaPosition {
  /** Seconds on the clock that were studied since the last reading. */
  studyTime: number
}

export interface StudyLog {
  /**
   * Reports what earlier visits have left, then opens a log. What is studied meanwhile counts. A document tries until it
   * succeeds; for a medium this rejects when it fails. Both reject when the server refuses.
   */
  start: () => Promise<void>
  /**
   * Reports what was studied. It is written down first, and stays so until the server has answered, also across a restart.
   * Rejects when the server refuses it.
   */
  commit: () => Promise<CommitAnswer | undefined>
  /** The last report; the log is over. */
  close: () => Promise<CommitAnswer | undefined>
}

const documentInterval = 60_000
const nextTry = 5000
/** What is measured is written down this often: a page may die at any time. */
const writing = 500
/** So long after an answer the server's clock and ours still agree on where a piece of study begins. */
const promptly = 1500
/** So long a log waits for what reads the offline records; they are taken at a later start then. */
const patience = 3000
const later = () =>
  new Promise<undefined>(resolve => {
    setTimeout(resolve, patience)
  })
/** Shorter ones are told apart by their beginning alone. */
const shortest = 5

const quietly = (work: Promise<unknown>) => work.catch(error => console.warn('study log:', errorCodeOf(error) || error))

/**
 * The study log of one section, for as long as it is open. A medium is reported by its player: `read` hands over what was
 * studied since the last call. A document counts by the clock while it is in front. `isAlone`: its course isn't open.
 */
export function createStudyLog(section: StudiedSection, read?: () => Studied, isAlone = false): StudyLog {
  const { authorization } = rootVm.$store.state.login
  /** What is being studied; nothing while a document is in the background. */
  let open: Batch | undefined
  let begunAt = 0
  let lastReading = 0
  /** The last position that was written down for the server, as text: a page that closes asks twice. */
  let noted: string | undefined
  let timers: number[] = []
  let stopShell = () => {}
  let isOver = false

  const beginBatch = (seconds = 0) => {
    open = { ...begin(section, open?.userId), seconds }
    begunAt = runningTime()
    // What the phone sleeps isn't read.
    lastReading = performance.now()
    if (seconds) keep()
  }

  const measure = () => {
    if (!open) return
    if (read) {
      const { studyTime, ...position } = read()
      open.seconds += studyTime
      open.position = position
    } else {
      const now = performance.now()
      open.seconds += (now - lastReading) / 1000
      lastReading = now
    }
  }
  const keep = () => {
    measure()
    if (open && open.seconds > 0) open = write({ ...open, writtenAt: Date.now() })
  }

  const line: Line = {
    section: { ...section },
    logId: '',
    open: async () => {
      if (isOver || isAlone) return makeLine(section).open()
      const logId = await rootVm.$store.dispatch('startProgress', section.id)
      if (read) rootBus.emit('studyStarted', { sectionId: section.id, logId })
      return logId
    },
    answered(took, isTimed) {
      if (!open) return
      measure()
      // From here on the server times a document anew, and so do we; of a medium nothing has been watched yet.
      if (read ? open.seconds < 1 : isTimed) {
        remove(open)
        beginBatch(read && open.seconds)
      }
      line.timed = took + runningTime() - begunAt < promptly ? open.id : undefined
    },
    renewed(logId) {
      rootVm.$store.commit('SET_STUDY_LOG_ID', { key: section.id, val: logId })
    },
  }

  /** Ends the batch that is being studied and begins the next one with what is left of a second. */
  function cut(isClosing = false): Batch | undefined {
    measure()
    if (!open) return
    const whole = Math.floor(open.seconds)
    const place = open.position && JSON.stringify(open.position)
    if (!whole && (!place || place === noted)) return
    noted = place
    const rest = open.seconds - whole
    const batch = finish(open)
    const isTimed = line.timed === batch.id && whole >= shortest && !isClosing && isIdle(section.id)
    line.timed = isTimed ? batch.id : undefined
    beginBatch(rest)
    return batch
  }

  /** What is left of a second waits for the next batch, whoever begins it. */
  function rest() {
    if (!open) return
    if (open.seconds > 0) addRest(open, open.seconds)
    remove(open)
    open = undefined
  }

  const commit = () => {
    cut()
    return reportNow(line)
  }

  /** The page goes to the background, or for good: then nobody may hear the answer, and the next page repeats the report. */
  const leave = (isClosing: boolean) => {
    const last = cut(isClosing)
    if (!read) line.last = last?.id
    if (!read || isClosing) rest()
    if (read && isClosing) beginBatch()
    void quietly(reportNow(line))
  }

  async function connect() {
    while (!isOver) {
      try {
        await inTurn(section.id, async () => {
          if (!isOver && !line.logId) await openLog(line)
        })
        return
      } catch (failure) {
        if (read || isRefusal(failure)) throw failure
        await new Promise(resolve => setTimeout(resolve, nextTry))
      }
    }
  }

  const resume = () => {
    if (read || isOver || open) return
    beginBatch()
    void quietly(connect())
  }

  /** A native page hides the web view: what the shell says counts then. */
  const isInShell = () => !read && rootVm.$store.state.study.useNativeOpenFlag
  const onVisibility = () => {
    if (isInShell()) return
    if (document.visibilityState === 'hidden') leave(false)
    else resume()
  }
  const onPageHide = () => leave(true)

  const stop = () => {
    document.removeEventListener('visibilitychange', onVisibility)
    removeEventListener('pagehide', onPageHide)
    timers.forEach(clearInterval)
    stopShell()
  }
  const listen = () => {
    stop()
    document.addEventListener('visibilitychange', onVisibility)
    addEventListener('pagehide', onPageHide)
    timers = [window.setInterval(keep, writing)]
    if (read) return
    timers.push(
      window.setInterval(() => {
        if (isInShell() || document.visibilityState === 'visible') void quietly(commit())
      }, documentInterval),
    )
    stopShell = listenToShell({
      pause: () => leave(false),
      resume,
      report: () => {
        void quietly(commit())
      },
    })
  }

  beginBatch()
  if (read) keepHeardPlace(open!)
  void checkServerTime(Infinity)

  return {
    async start() {
      if (isOver) return
      listen()
      follow(line)
      const carried = await inTurn(section.id, async () => {
        // Nobody's video waits for the offline database.
        await quietly(
          Promise.race([import('./offlineCarry'), later()]).then(offline => offline?.adoptOffline(section.id)),
        )
        const answer = await carry(section)
        if (open) {
          open.seconds += takeRest(open)
          keep()
        }
        return answer
      })
      // Other sections may have been left in a hurry, too.
      retryLater()
      await Promise.all([connect(), carried && renewProgress(section)])
    },
    commit,
    async close() {
      const last = cut()
      isOver = true
      stop()
      rest()
      line.last = last?.id
      line.isOver = true
      unfollow(line)
      // The session has ended: nothing that is still asked for it gets an answer.
      if (rootVm.$store.state.login.authorization !== authorization) return
      return reportNow(line)
    },
  }
}
