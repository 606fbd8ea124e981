import { computed, reactive } from 'vue'
import type { DisplayRecord } from './resolution'

interface Shelf { records: DisplayRecord[], status: 'loading' | 'ready' | 'loadError', request: number }

/** Records by the module or tab that holds them, so that a late answer never shows under another tab. */
export function useRows(shown: () => string, fetchRecords: (key: string) => Promise<DisplayRecord[]>) {
  const shelves = reactive<Record<string, Shelf>>({})
  const shelf = computed(() => shelves[shown()] as Shelf | undefined)

  async function load() {
    const key = shown()
    shelves[key] ??= { records: [], status: 'loading', request: 0 }
    const own = shelves[key]
    const request = ++own.request
    own.status = 'loading'
    try {
      const records = await fetchRecords(key)
      if (request === own.request) Object.assign(own, { records, status: 'ready' })
    } catch {
      if (request === own.request) own.status = 'loadError'
    }
  }

  return {
    load,
    records: computed(() => shelf.value?.records ?? []),
    /** What stands in place of missing records. */
    status: computed(() => shelf.value?.status === 'ready' ? 'notDatas' : shelf.value?.status ?? 'notDatas'),
  }
}
