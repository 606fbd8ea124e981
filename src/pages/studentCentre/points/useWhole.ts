import { shallowRef } from 'vue'
import { useLoad } from '@/composables/useLoad'
import { soundRows } from '@packages/utils/rows'

/** A list that comes in one piece, with what is said while there is none. */
export function useWhole<T>(fetch: () => Promise<T[] | null | undefined>) {
  const rows = shallowRef<T[]>([])
  const { status, load } = useLoad(async () => {
    rows.value = soundRows(await fetch())
  }, 'loading')
  return {
    rows,
    status,
    load() {
      rows.value = []
      return load()
    },
  }
}
