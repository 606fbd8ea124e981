/*
 * Checks once a second how long ago the last touch was, and calls back when the limit from the
 * stored rule is passed. The caller begins with start; a pointerdown anywhere in the document, or
 * reset, moves the moment that is measured from. Deactivation halts the check, and activation
 * resumes a halted one with a full wait.
 */
import { runningTime } from '@/commons/utils/runningTime'
import { onActivated, onDeactivated, onScopeDispose } from 'vue'
import { localforageKeys } from '@/commons/localforageKeys'
import { tryJson } from '@/commons/network/json'
import { tabStorage } from '@/commons/storage'

interface AntiIdleRule {
  appEnableAuti?: string | number
  appAudio?: string | number
  appPauseTime?: string | number
}

/** Asks after some minutes without a touch whether the learner is still there. Without a rule, or without its minutes, it never does. */
export function useIdleTimer(type: 'video' | 'audio', timeout: () => void) {
  const rule =
    tryJson<AntiIdleRule | null>(tabStorage.get(localforageKeys.rule.ANTI_BRUSH_COURSE_MECHANISM) ?? undefined, null) ??
    {}
  // 3 minutes give 180000 ms; missing minutes give NaN, which fails the comparison below.
  const limit = Number(rule.appPauseTime) * 60_000
  const isWanted =
    limit > 0 && String(rule.appEnableAuti) === '1' && (type !== 'audio' || String(rule.appAudio) === '1')
  let startTime = 0
  let interval: number | undefined

  function stop() {
    clearInterval(interval)
    interval = undefined
  }
  const reset = () => {
    startTime = runningTime()
  }

  function start() {
    if (!isWanted || interval) return
    reset()
    interval = window.setInterval(() => {
      if (runningTime() - startTime <= limit) return
      // Stopped first, so the callback comes once per start and may itself call start, which does
      // nothing while an interval is set.
      stop()
      timeout()
    }, 1000)
  }

  let wasRunning = false
  onDeactivated(() => {
    // Has to be read before stop clears it.
    wasRunning = interval !== undefined
    stop()
  })
  onActivated(() => {
    if (wasRunning) start()
  })
  if (isWanted) document.addEventListener('pointerdown', reset, { capture: true, passive: true })
  onScopeDispose(() => {
    stop()
    document.removeEventListener('pointerdown', reset, { capture: true })
  })

  return { start, reset, stop }
}
