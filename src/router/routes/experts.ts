import type { RouteRecordRaw } from 'vue-router'

/** Experts of the Q&A. */
export const expertRoutes: RouteRecordRaw[] = [
  { path: '/expertDetails/:id', name: 'expertDetails', meta: { keepAlive: true }, component: () => import('@/pages/expert/ExpertDetails.vue') },
  { path: '/subscribeSummary', name: 'subscribeSummary', component: () => import('@/pages/expert/SubscribeSummary.vue') },
]
