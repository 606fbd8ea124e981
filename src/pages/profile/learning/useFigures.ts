import { shallowRef } from 'vue'

/** Figures of the period on show: only the latest question counts, and until it is answered there are none. */
export function useFigures<T>(ask: () => Promise<T>) {
  const figures = shallowRef<T>()
  let latest = 0
  async function load() {
    const request = ++latest
    figures.value = undefined
    const answer = await ask().catch(() => undefined)
    if (request === latest) figures.value = answer
  }
  return { figures, load }
}
