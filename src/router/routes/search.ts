/*
 * Declares the one search route, kept alive, with a required type in its path.
 */
import type { RouteRecordRaw } from 'vue-router'

export const searchRoutes: RouteRecordRaw[] = [
  {
    path: '/fullSearch/:type',
    name: 'fullSearch',
    meta: { keepAlive: true },
    component: () => import('@/pages/search/FullSearch.vue'),
  },
]
