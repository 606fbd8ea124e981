import type { RouteLocationNormalized, RouteMeta, RouteRecordRaw } from 'vue-router'
import { store } from '@/store'

const page = (path: string, name: string, load: () => Promise<unknown>, meta: RouteMeta = {}): RouteRecordRaw => ({ path, name, meta, component: load as never })

/** Visitors say that they are visitors; any other guest logs in first, and comes back. */
const needsVisitor = ({ query, fullPath }: RouteLocationNormalized) => (store.state.login.isLogin || query.shareFrom === 'outside' ? undefined : { path: '/login', query: { redirect: fullPath } })

const room = () => import('@/pages/activity/live/LivePage.vue')

/** Rooms of the older kinds. Links lead here: they open without the routes of all features. */
export const liveRoomRoutes: RouteRecordRaw[] = [
  { ...page('/activity/genseeQN/:id', 'activity-genseeQN', room), beforeEnter: needsVisitor } as RouteRecordRaw,
  page('/activity/gensee/:id', 'activity-gensee', room),
]

/** What surrounds live classes of the older kinds, and what their lecturers do. */
export const liveRoutes: RouteRecordRaw[] = [
  page('/activity/gensee-share/:saasId?', 'activity-gensee-share', () => import('@/pages/activity/live/GenseeShare.vue')),
  /** Older links lead here. */
  { path: '/home-transfer/:id', name: 'home-transfer', redirect: ({ params: { id }, query }) => ({ path: `/activity/genseeQN/${String(id)}`, query }) },

  page('/class/lives', 'liveList', () => import('@/pages/activity/live/teaching/LiveList.vue')),
  {
    ...page('/activity/live-form/:type/:id?', 'createGensee', () => import('@/pages/activity/live/teaching/CreateGensee.vue')),
    beforeEnter: async to => (await import('@/pages/activity/live/teaching/editing')).checkEditing(to),
  } as RouteRecordRaw,
]
