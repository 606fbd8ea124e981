import { computed, onScopeDispose, reactive, ref } from 'vue'
import { runningTime } from '@/commons/utils/runningTime'
import { checkServerTime } from '@/commons/utils/serverClock'

/**
 * Seconds left until another code may be asked for, on a clock that nobody sets: a phone that slept has waited, too.
 * `target` is what the code goes to. Another number or account has no wait of its own yet.
 */
export function useCountdown(target = () => '') {
  const ends = reactive(new Map<string, number>())
  const now = ref(runningTime())
  const seconds = computed(() => Math.max(0, Math.ceil(((ends.get(target()) ?? 0) - now.value) / 1000)))
  let timer: ReturnType<typeof setInterval> | undefined

  function tick() {
    now.value = runningTime()
    if (Math.max(...ends.values()) <= now.value) clearInterval(timer)
  }

  function start(length = 120, sentTo = target()) {
    clearInterval(timer)
    // Only a page that knows the server's time learns how long it has slept.
    void checkServerTime(Infinity)
    ends.set(sentTo, runningTime() + length * 1000)
    timer = setInterval(tick, 1000)
    tick()
  }

  onScopeDispose(() => clearInterval(timer))
  return { seconds, start }
}
