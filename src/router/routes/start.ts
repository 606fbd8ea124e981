import type { RouteRecordRaw } from 'vue-router'

export const startRoutes: RouteRecordRaw[] = [
  { path: '/prestart', name: 'prestart', meta: { auth: false }, component: () => import('@/pages/start/PreStart.vue') },
]
