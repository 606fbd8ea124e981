import type { RouteRecordRaw } from 'vue-router'

/** Live classes of the newer kind: their introduction, their room, and why one isn't let in. */
export const newLiveRoutes: RouteRecordRaw[] = [
  { path: '/activity/live-introduce/:id', name: 'activity-live-introduce', component: () => import('@/pages/activity/live/newer/VhallLiveIntroduce.vue') },
  { path: '/activity/live-room/:id', name: 'activity-live-room', component: () => import('@/pages/activity/live/LivePage.vue'), props: { isNewer: true } },
  { path: '/activity/live-refused/:status?', name: 'activity-live-refused', component: () => import('@/pages/activity/live/newer/VhallLiveErrorPage.vue') },
]
