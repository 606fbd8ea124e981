/*
 * Routes to the list of boards, flagged to stay in the view cache, and to a single board by its
 * id.
 */
import type { RouteRecordRaw } from 'vue-router'

const keepAlive = true

/** Boards of figures. */
export const dashboardRouter: RouteRecordRaw[] = [
  {
    path: '/dashList',
    name: 'dashList',
    meta: { title: '', keepAlive },
    component: () => import('@/pages/boards/BoardList.vue'),
  },
  {
    path: '/dashIndex/:id',
    name: 'dashIndex',
    meta: { title: '' },
    component: () => import('@/pages/boards/BoardPage.vue'),
  },
]
