import { computed, onActivated, onDeactivated, onScopeDispose, ref, watch } from 'vue'
import { checkServerTime, clockZero, serverNow } from '@/commons/utils/serverClock'

/** The time while the view is on show, or `always`; `wait` says in how many ms it is wanted again. */
export function useTicks(wait: (now: number) => number | undefined, clock = serverNow, always = false) {
  const now = ref(clock())
  const isShown = ref(true)
  let timer: ReturnType<typeof setTimeout> | undefined

  function tick() {
    clearTimeout(timer)
    if (!isShown.value) return
    now.value = clock()
    const ms = wait(now.value)
    if (ms !== undefined) timer = setTimeout(tick, ms)
  }
  const show = (shown: boolean) => () => {
    isShown.value = shown
    tick()
  }
  if (!always) {
    onActivated(show(true))
    onDeactivated(show(false))
  }
  onScopeDispose(show(false))
  watch(clockZero, tick, { flush: 'sync' })
  tick()
  void checkServerTime(Infinity)
  return { now, isShown, tick }
}

/** The server's time, for a list whose rows all count: `item.endTime - now`. */
export const useServerNow = (step = 1000) => useTicks(now => step - (now % step)).now

/**
 * Counts down to a moment of the server. `left` is in ms; undefined without a moment.
 * At 0 the server's time is asked first, unless it was heard a moment ago; then `isOver` is set and `onEnd` runs.
 * Without an answer the time that passed on the page decides. When the server later says that time is left, or the
 * moment moves, it counts on and `isOver` is taken back: do nothing in `onEnd` that the server hasn't the last word on.
 */
export function useDeadline(moment: () => number | undefined, onEnd?: () => void) {
  const { now, isShown, tick } = useTicks(now => {
    const left = (moment() ?? 0) - now
    return left > 0 ? left % 1000 || 1000 : undefined
  })
  const left = computed(() => {
    const end = moment()
    return end === undefined ? undefined : Math.max(0, end - now.value)
  })
  const isOver = ref(false)

  watch(moment, tick, { flush: 'sync' })
  watch(
    [isShown, () => left.value === 0],
    async () => {
      if (left.value !== 0) return void (isOver.value = false)
      if (isOver.value || !isShown.value) return
      await checkServerTime()
      tick()
      if (left.value !== 0 || isOver.value || !isShown.value) return
      isOver.value = true
      onEnd?.()
    },
    { immediate: true },
  )

  return { left, isOver }
}
