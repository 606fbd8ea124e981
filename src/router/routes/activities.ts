import type { RouteMeta, RouteRecordRaw } from 'vue-router'

const page = (path: string, name: string, load: () => Promise<unknown>, meta: RouteMeta = {}): RouteRecordRaw => ({ path, name, meta, component: load as never })

/** Questionnaires, practice and the lists of activities. */
export const activityRoutes: RouteRecordRaw[] = [
  page('/activity/research/:id/:businessId/:type?', 'activity-research', () => import('@/pages/activity/research/Investigation.vue')),
]
