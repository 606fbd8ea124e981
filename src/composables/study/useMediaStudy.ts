import { runningTime } from '@/commons/utils/runningTime'
import { onBeforeUnmount } from 'vue'
import type { CommitAnswer, Section } from '@/apis/course-study/types'
import { rootBus } from '@/commons/bus'
import { loadDialog } from '@/commons/screen/confirmBox'
import { hereNow } from '@/commons/screen/stillHere'
import { newestPlace } from '@/commons/study/ledger'
import { keepPlaceOfDownload } from '@/commons/study/offlinePlace'
import { overflowTip, stopsStudyBar } from '@/commons/study/overflowTips'
import {
  createPlayed,
  learnedIntervals,
  learnedText,
  parseIntervals,
  redrawSeconds,
  resetCanvasArray,
} from '@/commons/study/studyBar'
import { createStudyLog } from '@/commons/study/studyLog'
import { $t } from '@/commons/texts/i18n'
import { useIsActive } from '@/composables/useIsActive'
import { tipsMap } from '@/mapper/study'
import { store } from '@/store'

export interface StudiedMedium {
  pause: () => void
  continuePlay: () => void
  currentTime: () => number
  duration: () => number
  playbackRate: () => number
  /** Hands over the seconds that were studied since the last call. */
  takeStudyTime: () => number
}

interface Study {
  section: Section
  medium: () => StudiedMedium | undefined
  /** Whether study of this medium is reported at all. */
  reports: () => boolean
  /** Registers the learner where that is still to be done. */
  register?: () => Promise<unknown>
  /** Something lies over the medium that must be closed first, such as a quiz. */
  isCovered?: () => boolean
  /** After a notice the medium plays on by itself, as long as its page is on show. */
  goesOn?: () => boolean
  /** The study bar was drawn anew. */
  drawn?: (completedLocation: [number, number][]) => void
  /** Holds back what may not be reported yet. */
  amend?: (
    intervals: [number, number][],
    location: number,
  ) => { lessonLocationTime: number; newCompletedLocation: [number, number][] }
}

/** A notice that only its button closes, or a navigation: then this answers false. */
async function tell(message: string, button: string) {
  const here = hereNow()
  const { showDialog } = await loadDialog()
  await showDialog({
    title: $t(tipsMap.title),
    message: $t(message),
    confirmButtonText: $t(button),
    closeOnClickOverlay: false,
    closeOnPopstate: false,
  }).catch(() => {})
  return here()
}

/** What the panels of sound and video share: the study log, the learned seconds with their bar, and the notices about both. */
export function useMediaStudy({
  section,
  medium,
  reports,
  register,
  isCovered = () => false,
  goesOn = () => false,
  drawn,
  amend,
}: Study) {
  const { study, persistence } = store.state
  const intervals = () => learnedIntervals(study.canvasArray)
  const totalTime = () => Math.floor(medium()?.duration() || section.totalTime || 0)
  const log = createStudyLog(section, () => {
    const location = Math.floor(medium()?.currentTime() ?? 0)
    const { lessonLocationTime, newCompletedLocation } = amend?.(intervals(), location) ?? {
      lessonLocationTime: location,
      newCompletedLocation: intervals(),
    }
    return {
      studyTime: medium()?.takeStudyTime() ?? 0,
      lessonLocation: lessonLocationTime,
      resourceTotalTime: totalTime(),
      completedLocation: JSON.stringify(newCompletedLocation),
    }
  })
  const countsIntervals = () => persistence.courseRule.processRule?.ruleSwitch === 1

  let started: Promise<void> | undefined
  let isOver = false
  /** A notice is open: what is played meanwhile isn't reported. */
  let isWaiting = false
  let isEnded = false
  const isActive = useIsActive()
  let overflow: number | undefined
  /** As the server has them. */
  let accepted = parseIntervals(learnedText(section))
  let drawnAt = runningTime()
  const played = createPlayed()
  let hasPlayed = false

  store.commit('SET_CANVAS_ARRAY', resetCanvasArray(section.totalTime ?? 0, accepted))

  async function open(): Promise<void> {
    try {
      await register?.()
      if (isOver) return
      await log.start()
      // Study without a network has been reported by now.
      for (const interval of parseIntervals(learnedText(section))) store.commit('MARK_LEARNED', interval)
    } catch (failure) {
      if (isOver) return
      console.warn('study log:', failure)
      // Going on would be study that nobody counts.
      medium()?.pause()
      const isHere = await tell('jux.112947', 'jux.105045')
      if (isOver) return
      await open()
      if (isHere) medium()?.continuePlay()
    }
  }

  /** To be called when the medium can play. */
  const start = () => {
    if (reports()) started ??= open()
    return started
  }

  async function tellOverflow(answer: CommitAnswer) {
    const kind = Number(answer.courseTimeOverflowType)
    if (!(kind >= 1 && kind <= 4) || isCovered()) return
    overflow = kind
    const tip = overflowTip({ courseId: section.courseId, resourceId: section.resourceId, ...answer })
    if (!tip) return
    medium()?.pause()
    await tell(tipsMap[`errorTips${tip}`], tipsMap.gotIt)
    if (isActive.value && goesOn() && !isOver && !isEnded) medium()?.continuePlay()
  }

  async function refuse(failure: unknown) {
    console.warn('study log:', failure)
    if (isOver || isCovered()) return
    isWaiting = true
    medium()?.pause()
    await tell(tipsMap.commit, tipsMap.iknow)
    isWaiting = false
    if (isOver) return
    rootBus.emit('reInitCanvasArray', accepted)
    store.commit('SET_CANVAS_ARRAY', resetCanvasArray(totalTime(), accepted))
  }

  /** Reports what was studied. It is read at once and waits for its log, so nothing reaches another section's. */
  async function report(send: () => Promise<CommitAnswer | undefined>) {
    if (!started || (isWaiting && !isOver)) return
    const learned = intervals()
    try {
      const answer = await send()
      accepted = learned
      if (answer) await tellOverflow(answer)
    } catch (failure) {
      await refuse(failure)
    }
  }
  const commit = () => report(log.commit)

  /**
   * Marks what was played since the last time update as learned: the seconds in between, too, unless the learner has jumped.
   * Gives the first and the last of them.
   */
  function follow(): [first: number, last: number] {
    const [first, second] = played(medium()?.currentTime() ?? 0, medium()?.playbackRate())
    hasPlayed = true
    isEnded = false
    if (!countsIntervals()) return [first, second]
    store.commit('MARK_LEARNED', [first, second])
    if (!stopsStudyBar(overflow) && runningTime() - drawnAt >= redrawSeconds(totalTime()) * 1000) {
      drawnAt = runningTime()
      const completedLocation = intervals()
      rootBus.emit('drawStudyBar', { completedLocation, totalTime: totalTime() })
      drawn?.(completedLocation)
    }
    return [first, second]
  }

  /** The medium has played to its end: settles when the server has its last seconds, or has failed. */
  async function end() {
    isEnded = true
    const total = totalTime()
    if (countsIntervals() && hasPlayed) store.commit('MARK_LEARNED', [total, total])
    await commit()
  }

  /** The learner hasn't touched anything for a while. */
  async function askIfThere() {
    medium()?.pause()
    const chosen = Math.floor(Math.random() * 4) as 0 | 1 | 2 | 3
    const isHere = await tell(tipsMap[`hangcoursemsg${chosen}`], tipsMap[`hangcoursemsgbtn${chosen ? 1 : 0}`])
    if (isHere && !isOver) medium()?.continuePlay()
  }

  onBeforeUnmount(() => {
    isOver = true
    if (!started) return
    void report(log.close)
    // Also before the server has heard of it.
    section.lessonLocation = newestPlace(section)
    keepPlaceOfDownload(section, {
      lessonLocation: section.lessonLocation,
      resourceTotalTime: totalTime(),
      completedLocation: JSON.stringify(intervals()),
    })
  })

  return { start, commit, follow, end, askIfThere }
}
