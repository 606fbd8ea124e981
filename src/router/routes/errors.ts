import type { RouteRecordRaw } from 'vue-router'

export const errorRoutes: RouteRecordRaw[] = [
  { path: '/errorPage', name: 'errorPage', meta: { auth: false }, component: () => import('@/pages/error/TheError.vue') },
  { path: '/maintenance', name: 'maintenance', meta: { auth: false }, component: () => import('@/pages/error/Maintenance.vue') },
]
