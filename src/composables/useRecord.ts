import { ref, shallowRef, watch } from 'vue'
import { statusOfFailure } from './useLoad'

/** The record that an id names. With a new id the former record goes at once, and its late answer changes nothing. */
export function useRecord<T>(id: () => string, fetch: (id: string) => Promise<T>) {
  const record = shallowRef<T>()
  /** For `StatusComponents`, while there is no record. */
  const status = ref('loadingDetail')
  let latest = 0

  async function load() {
    const request = ++latest
    status.value = 'loadingDetail'
    try {
      const answer = await fetch(id())
      if (request !== latest) return
      record.value = answer
      status.value = answer ? '' : 'notDatas'
    } catch (failure) {
      if (request === latest) status.value = statusOfFailure(failure)
    }
  }
  watch(
    id,
    () => {
      record.value = undefined
      void load()
    },
    { immediate: true },
  )

  return { record, status, load }
}
