import { ref } from 'vue'
import { rootVm } from '@/commons/root'
import { storage } from '@/commons/storage'

const longest = 12
const key = () => `${rootVm.global.currentUser?.id ?? ''}_SEARCH_HISTORY`

/** What the member looked for before, the latest first. */
export function useSearchHistory() {
  const words = ref<string[]>([])
  const keep = (list: string[]) => {
    words.value = list
    storage.set(key(), JSON.stringify(list))
  }
  return {
    words,
    read() {
      const kept = storage.json<unknown>(key())
      words.value = Array.isArray(kept) ? kept.filter(word => typeof word === 'string') : []
    },
    add: (word: string) => keep([word, ...words.value.filter(known => known !== word)].slice(0, longest)),
    clear: () => keep([]),
  }
}
