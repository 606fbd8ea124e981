import { computed, ref, watch } from 'vue'
import { runningTime } from '@/commons/utils/runningTime'
import { useTicks } from './useDeadline'

/**
 * Counts seconds down, also behind other apps and while the phone sleeps. While it is held it stands still. In a kept view that
 * isn't on show its end waits, unless `always`.
 */
export function useHeldClock(onEnd = () => {}, isHeld = () => false, always = false) {
  const endsAt = ref<number>()
  /** Ms left while it is held. */
  const rest = ref<number>()

  const { now, isShown, tick } = useTicks(
    now => {
      const ms = (endsAt.value ?? 0) - now
      return ms > 0 ? Math.ceil(ms % 1000) || 1000 : undefined
    },
    runningTime,
    always,
  )
  const left = computed(
    () => rest.value ?? (endsAt.value === undefined ? undefined : Math.max(0, endsAt.value - now.value)),
  )

  function clear() {
    endsAt.value = rest.value = undefined
  }
  function run(ms: number) {
    clear()
    if (isHeld()) rest.value = ms
    else endsAt.value = runningTime() + ms
    tick()
  }

  watch(
    isHeld,
    held => {
      if (!held && rest.value !== undefined) run(rest.value)
      else if (held && endsAt.value !== undefined) run(Math.max(0, endsAt.value - runningTime()))
    },
    { flush: 'sync' },
  )
  watch([isShown, () => endsAt.value !== undefined && left.value === 0], ([shown, over]) => {
    if (!shown || !over) return
    clear()
    onEnd()
  })

  return {
    /** Seconds; 0 while nothing is counted. */
    remainTime: computed(() => Math.ceil((left.value ?? 0) / 1000)),
    clear,
    start(seconds = 0) {
      clear()
      if (seconds > 0) run(seconds * 1000)
    },
  }
}
