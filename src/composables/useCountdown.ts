import { onScopeDispose, ref } from 'vue'

/** Seconds left until another code may be asked for, by the wall clock: a phone that slept has waited too. */
export function useCountdown() {
  const seconds = ref(0)
  let end = 0
  let timer: ReturnType<typeof setInterval> | undefined

  function tick() {
    seconds.value = Math.max(0, Math.ceil((end - Date.now()) / 1000))
    if (!seconds.value) clearInterval(timer)
  }

  function start(length = 120) {
    clearInterval(timer)
    end = Date.now() + length * 1000
    timer = setInterval(tick, 1000)
    tick()
  }

  onScopeDispose(() => clearInterval(timer))
  return { seconds, start }
}
