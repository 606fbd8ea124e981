import type { RouteLocationNormalized } from 'vue-router'

/** The page from which the home was entered. */
export const arrival: { from?: Pick<RouteLocationNormalized, 'name' | 'fullPath'> } = {}
