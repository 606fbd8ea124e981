import { callHandler } from '@/commons/bridge'
import { rootVm } from '@/commons/root'
import { storage, tabStorage } from '@/commons/storage'
import { isBrowser } from '@/commons/utils/env'
import { runningTime } from '@/commons/utils/runningTime'
import { store } from '@/store'
import { examBox, text } from './examBox'
import type { ExamPage } from './library/page'

declare global {
  interface Window {
    /** Called by the shell each time the app comes back. */
    getSwitchTimes?: () => void
  }
}

interface Host {
  isPaused: () => boolean
  onLimit: () => void
  onAway: () => void
}

/** The shell and the page both report one return. */
const sameReturnMs = 1000

/** Counts how often the examinee leaves the app. Without a limit nothing is counted. */
export function useSwitchLimit(page: ExamPage, examId: string, { isPaused, onLimit, onAway }: Host) {
  const owner = `${examId}-${rootVm.global.currentUser?.id}`
  const limitKey = `examAllowSwitchTimes${owner}`
  /** Papers don't tell what was counted before: a reload forgives nothing. */
  const countKey = `examSwitched${owner}`
  const awayKey = `exam.switch.times.isback${owner}`
  let allowed: number | undefined
  let switchedNum = 0
  let isAway = false
  let isLeavingPage = false
  let lastReturn = -Infinity

  function afterSwitchHandle() {
    const left = allowed! - switchedNum
    if (left >= 0)
      setTimeout(() => {
        void examBox({ message: text('examAllowSwitchTimes', left) })
      }, 100)
  }

  const keepCount = () => storage.set(countKey, JSON.stringify({ record: page.examData.examRecord.id, switchedNum }))
  function countedBefore() {
    const kept = storage.json<{ record: string; switchedNum: number }>(countKey)
    return kept?.record === page.examData.examRecord.id ? kept.switchedNum : 0
  }

  async function count() {
    tabStorage.remove(awayKey)
    if (store.state.exam.isIgnoreSwitch) return store.commit('SET_IS_IGNORE_SWITCH', false)
    if (allowed === undefined || isPaused()) return
    const {
      examRecord: { id: examRecordId },
    } = page.examData
    const isOverLimit = switchedNum >= allowed
    // Counts at once: a report that doesn't arrive goes with the next one.
    if (!isOverLimit) switchedNum++
    keepCount()
    const report = store.dispatch('setSwitchScreen', { examRecordId, examId, times: switchedNum }).then(
      ({ data }) => {
        switchedNum = Math.max(switchedNum, Number(data?.status) || 0)
        keepCount()
      },
      () => {},
    )
    if (isOverLimit) return onLimit()
    await report
    afterSwitchHandle()
  }

  function left() {
    if (isLeavingPage || isAway) return
    isAway = true
    if (allowed !== undefined && !store.state.exam.isIgnoreSwitch) tabStorage.set(awayKey, '1')
    onAway()
  }

  function getSwitchTimes() {
    if (!isAway && runningTime() - lastReturn < sameReturnMs) return
    isAway = false
    lastReturn = runningTime()
    void count()
  }

  const visibilitychangeEvent = () => (document.hidden ? left() : getSwitchTimes())
  /** A reload hides the page as well, but nobody left. */
  const unload = () => {
    isLeavingPage = true
    if (!isAway) tabStorage.remove(awayKey)
  }

  /** Takes the limit of a loaded paper; what was counted stays counted. */
  function allowSwitchTimesInit() {
    const { switchTimes } = page.examData.examRecord
    allowed = switchTimes ?? undefined
    switchedNum = Math.max(switchedNum, countedBefore())
    if (allowed !== undefined) storage.set(limitKey, String(allowed))
    // The app was ended while it was away.
    if (tabStorage.get(awayKey) === '1') void count()
  }

  function start() {
    document.addEventListener('pause', left)
    document.addEventListener('resume', getSwitchTimes)
    document.addEventListener('visibilitychange', visibilitychangeEvent)
    window.addEventListener('pagehide', unload)
    window.getSwitchTimes = getSwitchTimes
    if (!isBrowser) void callHandler('setOnTopresumeListener', [true, 'getSwitchTimes'])
  }

  function stop() {
    document.removeEventListener('pause', left)
    document.removeEventListener('resume', getSwitchTimes)
    document.removeEventListener('visibilitychange', visibilitychangeEvent)
    window.removeEventListener('pagehide', unload)
    if (window.getSwitchTimes === getSwitchTimes) delete window.getSwitchTimes
    if (!isBrowser) void callHandler('setOnTopresumeListener', [false, 'getSwitchTimes'])
  }

  function forget() {
    storage.remove(limitKey)
    storage.remove(countKey)
    tabStorage.remove(awayKey)
  }

  return { allowSwitchTimesInit, start, stop, forget }
}
