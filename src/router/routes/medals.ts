/*
 * Lists the medal screens as plain route records with components that load on demand; only the
 * ranking asks to be kept alive.
 */
import type { RouteRecordRaw } from 'vue-router'

const keepAlive = true

export const medalRoutes: RouteRecordRaw[] = [
  { path: '/medal-wall/index', name: 'medalWall', component: () => import('@/pages/medal/MedalWall.vue') },
  { path: '/medal-wall/records', name: 'medalRecords', component: () => import('@/pages/medal/MedalRecords.vue') },
  {
    path: '/medal-wall/ranking',
    name: 'medalRanking',
    meta: { keepAlive },
    component: () => import('@/pages/medal/MedalRanking.vue'),
  },
  {
    path: '/medal-wall/member/:memberId',
    name: 'memberMedals',
    // The member's id is required: /medal-wall/member without one doesn't match this record.
    component: () => import('@/pages/medal/MemberMedals.vue'),
  },
]
