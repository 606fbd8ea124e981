import type { RouteLocationRaw, Router } from 'vue-router'

/** Review and report lead to each other: who comes from there goes back. */
export function turnTo(router: Router, target: RouteLocationRaw) {
  if (history.state?.back === router.resolve(target).fullPath) router.back()
  else void router.push(target)
}
