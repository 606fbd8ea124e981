import type { NavigationGuard, RouteLocationNormalized } from 'vue-router'

/** The page from which the home was entered. */
export const arrival: { from?: Pick<RouteLocationNormalized, 'name' | 'fullPath'> } = {}

export const noteArrival: NavigationGuard = (_to, from) => { arrival.from = from }
