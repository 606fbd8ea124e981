import { onScopeDispose } from 'vue'
import { useRouter, type RouteLocationRaw } from 'vue-router'
import { hereNow as hereOnPage, type StillHere } from '@/commons/screen/stillHere'

/**
 * For what a screen does when an answer comes. `hereNow()` is taken before the request and asked afterwards: it ends with the next navigation,
 * and with the part of the screen that asked.
 */
export function useStillHere() {
  const router = useRouter()
  let isOpen = true
  onScopeDispose(() => { isOpen = false })

  function hereNow(): StillHere {
    const here = hereOnPage()
    return () => isOpen && here()
  }

  /** Leaves a form after its save: back, or to `otherwise` where it was the first page. Whoever has gone on stays where they are. */
  function leaveForm(here: StillHere, otherwise: RouteLocationRaw = '/') {
    if (!here()) return
    if (history.state?.back) router.back()
    else void router.replace(otherwise)
  }

  return { hereNow, leaveForm }
}
