import { ref } from 'vue'
import { rootVm } from '@/commons/root'
import { storage } from '@/commons/storage'

const longest = 12
const key = () => `${rootVm.global.currentUser?.id ?? ''}_SEARCH_HISTORY`

/** What the member looked for before, the latest first. */
export function useSearchHistory() {
  const kept = () => {
    const list = storage.json<unknown>(key())
    return Array.isArray(list) ? list.filter(word => typeof word === 'string') : []
  }
  const words = ref<string[]>(kept())
  const keep = (list: string[]) => {
    words.value = list
    storage.set(key(), JSON.stringify(list))
  }
  return {
    words,
    read() {
      words.value = kept()
    },
    /** Another tab may have added to it. */
    add: (word: string) => keep([word, ...kept().filter(known => known !== word)].slice(0, longest)),
    clear: () => keep([]),
  }
}
