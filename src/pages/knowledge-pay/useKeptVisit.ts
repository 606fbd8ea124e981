import { useVisit } from '@/composables/useVisit'
import { store } from '@/store'

/** A list that is as it was left when one comes back from what it opened; its route alone doesn't keep it. */
export function useKeptVisit(name: string) {
  store.commit('ADD_KEEP_ROUTE', name)
  return useVisit()
}
