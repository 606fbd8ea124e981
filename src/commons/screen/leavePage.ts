import type { RouteLocationRaw } from 'vue-router'
import { rootVm } from '../root'

/** One step back; from a page that was the first one, to `otherwise`. */
export function leavePage(otherwise: RouteLocationRaw = '/') {
  if (history.state?.back) rootVm.$router.back()
  else void rootVm.$router.replace(otherwise)
}
