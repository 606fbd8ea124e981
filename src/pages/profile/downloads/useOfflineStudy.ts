/*
 * Follows the playback of a downloaded film or sound and saves it in two ways: the place reached
 * is kept on the phone, and for a course without `noTimeFlag` a study log runs as well. `follow`
 * marks played seconds in `learned`, and `position` turns those marks into intervals for both ways
 * of saving. Nothing is kept or logged before `start` has run; after that a timer, each pause and
 * the unmount save.
 */
import { onBeforeUnmount } from 'vue'
import { rootBus } from '@/commons/bus'
import { rootVm } from '@/commons/root'
import { dl } from '@/commons/settings'
import { countsParts } from '@/commons/study/ledger'
import { keepOfflinePlace } from '@/commons/study/offlinePlace'
import { createPlayed, learnedIntervals, parseIntervals, resetCanvasArray } from '@/commons/study/studyBar'
import { createStudyLog } from '@/commons/study/studyLog'
import { updateOffksInfo } from '@/commons/utils/dbUtils/offks'
import type { PlaybackRecord } from '@/store/modules/download'
import type { OpenedItem } from './openedItem'

interface Medium {
  currentTime: () => number
  duration: () => number
  playbackRate?: () => number
  takeStudyTime: () => number
}

/** A killed app has forgotten no more than this. */
const keepEvery = 10_000

const logFailure = (failure: unknown) => {
  console.info('offline study:', failure)
}

/**
 * Study of a film or sound without a network. A section is reported like any other study: it waits in the ledger until the
 * server can be reached. Of a knowledge file only the phone knows.
 */
export function useOfflineStudy(item: OpenedItem, record: PlaybackRecord, medium: Medium) {
  const isCourse = item.type === dl.dlcourse
  // A duration of NaN or 0, as before the medium has loaded, gives way to the recorded length, and
  // without that to 0.
  const known = () => Math.floor(medium.duration() || record.resourceTotalTime || 0)
  const learned = resetCanvasArray(record.resourceTotalTime ?? 0, parseIntervals(record.completedLocation ?? '[]'))
  const played = createPlayed()
  const position = () => ({
    lessonLocation: Math.floor(medium.currentTime()),
    resourceTotalTime: known(),
    completedLocation: JSON.stringify(learnedIntervals(learned)),
  })
  const log =
    isCourse && !item.noTimeFlag
      ? createStudyLog(item.section, () => ({ studyTime: medium.takeStudyTime(), ...position() }), true)
      : undefined

  let hasStarted = false
  let kept = ''
  let studyTime = record.totalTime ?? 0

  function keep() {
    if (!hasStarted || item.noTimeFlag) return
    const now = position()
    // An unchanged place ends the call before any study time is taken.
    if (kept === JSON.stringify(now)) return
    kept = JSON.stringify(now)
    // For a course the log is what calls `takeStudyTime`. Returning here keeps that time from
    // being split between two takers.
    if (isCourse) return keepOfflinePlace(item.section, now)
    studyTime += medium.takeStudyTime()
    updateOffksInfo({ id: item.id, ...now, studyTime: Math.floor(studyTime) }, String(rootVm.global.currentUser?.id))
  }
  const timer = setInterval(keep, keepEvery)
  document.addEventListener('pause', keep)

  const draw = () => {
    if (countsParts())
      rootBus.emit('drawStudyBar', { completedLocation: learnedIntervals(learned), totalTime: known() })
  }

  onBeforeUnmount(() => {
    clearInterval(timer)
    document.removeEventListener('pause', keep)
    keep()
    if (hasStarted) log?.close().catch(logFailure)
  })

  return {
    /** Begins the study, when the medium can play. */
    start() {
      draw()
      if (hasStarted) return
      hasStarted = true
      log?.start().catch(logFailure)
    },
    follow() {
      const [first, last] = played(medium.currentTime(), medium.playbackRate?.())
      // Both ends are included: 12 and 14 mark the seconds 12, 13 and 14. If `first` lies beyond
      // `last`, nothing is marked.
      for (let second = first; second <= last; second++) learned[second] = 1
      if (last % 5 === 0) draw()
    },
    pause() {
      keep()
      if (hasStarted) log?.commit().catch(logFailure)
    },
  }
}
