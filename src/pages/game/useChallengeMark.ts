import { onBeforeUnmount, watchEffect } from 'vue'
import { storage } from '@/commons/storage'

const mark = 'pkInitiator'

/** While an own challenge is on show or being played the client offers none that it finds on the clipboard: that is this one. */
export function useChallengeMark(id: () => string | undefined) {
  watchEffect(() => {
    if (id()) storage.set(mark, id()!)
  })
  onBeforeUnmount(() => {
    if (id()) storage.remove(mark)
  })
}
