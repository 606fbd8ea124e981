/*
 * Keeps a countdown either as a deadline in server time or, while held, as the milliseconds left.
 * Holding turns the first into the second and letting go turns it back.
 */
import { computed, ref, watch } from 'vue'
import { serverNow } from '@/commons/utils/serverClock'
import { useDeadline } from '@/composables/useDeadline'

/** Counts seconds down, also behind other apps. While it is held it stands still. */
export function useHeldClock(isHeld: () => boolean, onEnd: () => void) {
  // At most one of endsAt and rest is set; with neither, no countdown is going.
  const endsAt = ref<number>()
  /** Ms left while it is held. */
  const rest = ref<number>()

  function run(ms: number) {
    rest.value = undefined
    endsAt.value = serverNow() + ms
  }
  function clear() { endsAt.value = rest.value = undefined }
  // Cleared before onEnd, so that onEnd may start the clock again.
  const { left } = useDeadline(() => endsAt.value, () => {
    clear()
    onEnd()
  })

  // Runs synchronously, so the rest is measured at the very moment of holding.
  watch(isHeld, held => {
    if (!held && rest.value !== undefined) run(rest.value)
    else if (held && endsAt.value !== undefined) {
      rest.value = Math.max(0, endsAt.value - serverNow())
      endsAt.value = undefined
    }
  }, { flush: 'sync' })

  return {
    remainTime: computed(() => Math.ceil((rest.value ?? left.value ?? 0) / 1000)),
    clear,
    start(seconds = 0) {
      clear()
      // Zero, negative or NaN seconds leave the clock cleared.
      if (!(seconds > 0)) return
      if (isHeld()) rest.value = seconds * 1000
      else run(seconds * 1000)
    },
  }
}
