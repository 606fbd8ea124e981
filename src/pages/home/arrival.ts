import type { NavigationGuard, RouteLocationNormalized } from 'vue-router'
import { isHome } from './footerTabs'

/** The page from which the home was entered. */
export const arrival: { from?: Pick<RouteLocationNormalized, 'name' | 'fullPath'> } = {}

/** A home that hands over to another one passes on where the user came from. */
export const noteArrival: NavigationGuard = (to, from) => {
  if (!isHome(to.name) || !isHome(from.name)) arrival.from = from
}
