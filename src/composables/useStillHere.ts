import { onScopeDispose } from 'vue'
import { useRouter, type RouteLocationRaw } from 'vue-router'
import { hereNow as hereOnPage, openingNow as openingOnPage, type StillHere } from '@/commons/screen/stillHere'

/**
 * For what a screen does when an answer comes. `hereNow()` is taken before the request and asked afterwards: it ends with the next navigation,
 * and with the part of the screen that asked.
 */
export function useStillHere() {
  const router = useRouter()
  let isOpen = true
  onScopeDispose(() => {
    isOpen = false
  })

  const whileOpen =
    (here: StillHere): StillHere =>
    () =>
      isOpen && here()
  const hereNow = () => whileOpen(hereOnPage())
  /** For what a tap opens: a later tap ends it as well. */
  const openingNow = () => whileOpen(openingOnPage())

  /** Leaves a form after its save: back, or to `otherwise` where it was the first page. Whoever has gone on stays where they are. */
  function leaveForm(here: StillHere, otherwise: RouteLocationRaw = '/') {
    if (!here()) return
    if (history.state?.back) router.back()
    else void router.replace(otherwise)
  }

  return { hereNow, openingNow, leaveForm }
}
