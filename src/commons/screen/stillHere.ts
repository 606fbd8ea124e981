import type { Router } from 'vue-router'

/** Whether the person is still where they were when this was taken. */
export type StillHere = () => boolean

/** The navigation that was asked for last. One that is refused gives its place back. */
let latest: object = {}
let openings = 0

/** For a late step: taken before the first request, asked before a push, a step back, a question, a loader or a write that others see. */
export function hereNow(): StillHere {
  const own = latest
  return () => own === latest
}

/** The same for what a tap opens: a later tap ends it as well. */
export function openingNow(): StillHere {
  const here = hereNow()
  const own = ++openings
  return () => own === openings && here()
}

/** Stands before all other guards. */
export function followVisits(router: Router) {
  let arrived = latest
  const refused = (to: object) => { if (latest === to) latest = arrived }
  router.beforeEach(to => { latest = to })
  router.afterEach((to, _from, failure) => {
    if (failure) refused(to)
    else arrived = latest = to
  })
  router.onError((_error, to) => refused(to))
}
