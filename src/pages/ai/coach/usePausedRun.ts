import { onActivated, onDeactivated } from 'vue'
import { useRouter, type RouteLocationRaw } from 'vue-router'
import { store } from '@/store'

/** A run is as it was left when one comes back from what it has opened. `name`: that of the view. */
export function usePausedRun(name: string) {
  const router = useRouter()
  onActivated(() => store.commit('DEL_KEEP_ROUTE', name))
  onDeactivated(() => store.commit('SET_AUDIO_PLAY_QUE_ID', 'pause'))
  return {
    open(target: RouteLocationRaw) {
      store.commit('ADD_KEEP_ROUTE', name)
      void router.push(target)
    },
  }
}
