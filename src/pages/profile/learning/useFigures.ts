import { onActivated, shallowRef } from 'vue'
import type { PagedList } from '@/composables/usePagedList'

/** Figures above a list, of the same period: only the latest question counts. None stand for another period; without an answer they stay. */
export function useFigures<T, Row>(rows: PagedList<Row>, ask: () => Promise<T>) {
  const figures = shallowRef<T>()
  let latest = 0
  async function renew() {
    const request = ++latest
    const answer = await ask().catch(() => figures.value)
    if (request === latest) figures.value = answer
  }
  // Whoever comes back may have studied since.
  onActivated(() => {
    if (figures.value) void renew()
  })
  const withFigures = (load: () => Promise<void>) => async () => {
    void renew()
    await load()
  }
  /** Loads the figures of another period. */
  function restart() {
    figures.value = undefined
    void renew()
    void rows.restart()
  }
  return { figures, restart, rows: { ...rows, pull: withFigures(rows.pull), retry: withFigures(rows.retry) } }
}
