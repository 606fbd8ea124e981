import type { RouteLocationNormalized, RouteRecordRaw } from 'vue-router'
import { store } from '@/store'
import { loginFor } from '../guard'

/** Visitors say that they are visitors; any other guest logs in first, and comes back. */
const needsVisitor = (to: RouteLocationNormalized, from: RouteLocationNormalized) =>
  store.state.login.isLogin || to.query.shareFrom === 'outside' ? undefined : loginFor(to, from)

const room = () => import('@/pages/activity/live/LivePage.vue')

/** Live rooms and the assistant: links lead here, so they open without the routes of all features. */
export const linkedRoutes: RouteRecordRaw[] = [
  { path: '/activity/genseeQN/:id', name: 'activity-genseeQN', component: room, beforeEnter: needsVisitor },
  { path: '/activity/gensee/:id', name: 'activity-gensee', component: room },
  { path: '/activity/live-room/:id', name: 'activity-live-room', component: room, props: { isNewer: true } },
  {
    path: '/activity/live-introduce/:id',
    name: 'activity-live-introduce',
    component: () => import('@/pages/activity/live/newer/VhallLiveIntroduce.vue'),
  },
  { path: '/aigc', name: 'aigc', component: () => import('@/pages/ai/assistant/ChatMain.vue') },
]
