import { onScopeDispose } from 'vue'
import { useRouter } from 'vue-router'
import { courseBus } from '@/commons/bus'
import { innerPath } from '@/commons/session/innerPath'
import { isBrowser } from '@/commons/utils/env'
import { store } from '@/store'
import { variantOf } from './variants'

/** The shell closes its window: to the course it belongs to, or for good. */
interface StopPip extends Event {
  toDetailFlag?: boolean
  routerPath?: string
}

const fromWindow = (path: string) =>
  path.includes('appFrom') ? path : `${path}${path.includes('?') ? '&' : '?'}appFrom=pip`

/** A shell lets a video play on in a floating window while the learner is elsewhere; the course page stays behind it. */
export function useFloatingWindow() {
  if (isBrowser) return
  const router = useRouter()
  const setWindow = (open: boolean) => store.commit('SET_VIDEO_PIP_STATE', open)

  const stopListening = courseBus.on('toParentEvent', ({ type }) => {
    if (type === 'startPip' || type === 'exitPip') setWindow(type === 'startPip')
  })

  function onStopPip(event: StopPip) {
    setWindow(false)
    if (variantOf(router.currentRoute.value)) return
    const path = event.toDetailFlag ? innerPath(event.routerPath) : undefined
    if (path) void router.push(fromWindow(path))
    else store.commit('DEL_KEEP_ROUTE', 'StudyCourse')
  }
  document.addEventListener('stopPip', onStopPip)

  onScopeDispose(() => {
    stopListening()
    document.removeEventListener('stopPip', onStopPip)
  })
}
