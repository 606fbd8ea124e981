import type { RouteLocationNormalized } from 'vue-router'

/**
 * Whether an address stands in the history already: a step back, or a launch. A guard that answers `false` there keeps people for ever on the page
 * above it; only a way forward may be refused like that.
 */
export const isWayBack = ({ fullPath }: Pick<RouteLocationNormalized, 'fullPath'>) => history.state?.current === fullPath
