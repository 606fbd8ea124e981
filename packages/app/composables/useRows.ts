import { computed, reactive, watch } from 'vue'
import { useSaasData } from '../../utils/useSaasData'

interface Shelf<T> { rows: T[], status: 'loading' | 'ready' | 'loadError', request: number }

interface Source<T> {
  /** What is on show: a module, a tab, a period. Rows of one key never appear under another. */
  key?: () => string
  fetch: (key: string) => Promise<T[]>
  /** Loads again whenever this changes: hand over the layout item, which a refreshed page brings anew. */
  renewed?: () => unknown
}

/**
 * The rows of a widget. They load at once, again with a new layout item and with another member;
 * a late answer changes nothing, and former rows stay on show while newer ones are on their way.
 */
export function useRows<T extends object>({ key = () => '', fetch, renewed }: Source<T>) {
  const saasData = useSaasData()
  const shelves = reactive({}) as Record<string, Shelf<T>>
  const shelf = computed(() => shelves[key()] as Shelf<T> | undefined)

  function shelfOf(name: string) {
    shelves[name] ??= { rows: [], status: 'loading', request: 0 }
    return shelves[name]
  }

  async function load() {
    const name = key()
    const own = shelfOf(name)
    const request = ++own.request
    own.status = 'loading'
    try {
      const rows = await fetch(name)
      if (request === own.request) Object.assign(own, { rows, status: 'ready' })
    } catch {
      if (request === own.request) own.status = 'loadError'
    }
  }

  /** Shows rows that nobody asked a server for. */
  function show(rows: T[]) {
    const own = shelfOf(key())
    Object.assign(own, { rows, status: 'ready', request: own.request + 1 })
  }

  watch(() => saasData().currentUser?.id, () => {
    for (const name of Object.keys(shelves)) {
      shelves[name].request++
      delete shelves[name]
    }
    void load()
  })
  watch([key, () => renewed?.()], () => { void load() }, { immediate: true })

  return {
    load,
    show,
    rows: computed(() => shelf.value?.rows ?? []),
    /** What stands in place of missing rows. */
    status: computed(() => shelf.value?.status === 'ready' ? 'notDatas' : shelf.value?.status ?? 'loading'),
  }
}
