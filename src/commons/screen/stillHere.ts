import type { Router } from 'vue-router'

/** Whether the person is still where they were when this was taken. */
export type StillHere = () => boolean

/** Where and when a person did something. */
interface Moment {
  place: object
  order: number
}

/** The navigation that was asked for last. One that is refused gives its place back. */
let latest: object = {}
let moments = 0
let lastOpening = 0
let followed: Moment | undefined

const moment = (): Moment => followed ?? { place: latest, order: ++moments }

/** For a late step: taken before the first request, asked before a push, a step back, a question, a loader or a write that others see. */
export function hereNow(): StillHere {
  const { place } = moment()
  return () => place === latest
}

/** Like `hereNow`, for what a tap opens: a later tap ends it as well. */
export function openingNow(): StillHere {
  const { place, order } = moment()
  lastOpening = Math.max(lastOpening, order)
  return () => order === lastOpening && place === latest
}

/** The page stays, but for somebody else: whatever was begun on it acts no more. */
export const endVisit = () => {
  latest = {}
}

/** For work whose script has to come first: what is run later still counts from this moment on. */
export function fromThisMoment() {
  const own = moment()
  return <T>(run: () => T): T => {
    const outer = followed
    followed = own
    try {
      return run()
    } finally {
      followed = outer
    }
  }
}

/** Stands before all other guards. */
export function followVisits(router: Router) {
  let arrived = latest
  const refused = (to: object) => {
    if (latest === to) latest = arrived
  }
  router.beforeEach(to => {
    latest = to
  })
  router.afterEach((to, _from, failure) => {
    if (failure) refused(to)
    else arrived = latest = to
  })
  router.onError((_error, to) => refused(to))
}
