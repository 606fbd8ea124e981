import type { RouteRecordRaw } from 'vue-router'

const page = (path: string, name: string, component: () => Promise<unknown>, keepAlive = false): RouteRecordRaw =>
  ({ path: `/center/student/${path}`, name, meta: { keepAlive }, component: component as never })

/** A learner's own work: points and credits, studies, activities and learning packages. */
export const studentCentreRoutes: RouteRecordRaw[] = [
  page('integral', 'centerIntegral', () => import('@/pages/studentCentre/points/StudentIntegral.vue')),
]
