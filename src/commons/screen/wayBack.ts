import type { RouteLocationNormalized } from 'vue-router'

type Target = Pick<RouteLocationNormalized, 'fullPath'>
let steppedTo: string | undefined

/** Takes the state of each step through the history. An address that was set, by a link or by hand, comes without one. */
export const noteStep = (state: { current?: string } | null) => {
  steppedTo = state?.current
}

/** The address has its place in the history already: it was set there, launched with, or stepped back to. */
export const hasPlace = ({ fullPath }: Target) => history.state?.current === fullPath

/** A step back. A guard that answers `false` to one keeps people for ever on the page above it; only a way forward may be refused like that. */
export const isWayBack = (to: Target) => hasPlace(to) && steppedTo === to.fullPath

/** There is a page on which a refusal leaves people: neither at the launch nor after a step back. */
export const staysBefore = (to: Target, from: Pick<RouteLocationNormalized, 'matched' | 'path'>) =>
  from.matched.length > 0 && from.path !== '/prestart' && !isWayBack(to)
