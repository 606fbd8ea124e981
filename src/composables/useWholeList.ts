import { ref, shallowRef } from 'vue'

/** A list that arrives in one answer. Reloading keeps the rows on screen; only the answer to the latest load counts. */
export function useWholeList<T>(fetch: () => Promise<T[]>) {
  const rows = shallowRef<T[]>([])
  const loading = ref(false)
  const status = ref('loading')
  let latest = 0

  async function load() {
    const request = ++latest
    loading.value = true
    status.value = 'loading'
    try {
      const answer = await fetch()
      if (request !== latest) return
      rows.value = (answer ?? []).filter(row => row !== null)
      status.value = 'notDatas'
    } catch {
      if (request === latest) status.value = 'loadError'
    } finally {
      if (request === latest) loading.value = false
    }
  }

  return { rows, loading, status, load }
}
