/*
 * Holds the share, refusal, list and editing pages around live classes, plus a redirect for an
 * older address.
 */
import type { RouteRecordRaw } from 'vue-router'
import { page } from '../page'

/** What surrounds live classes of the older kinds, and what their lecturers do. */
export const liveRoutes: RouteRecordRaw[] = [
  page(
    '/activity/gensee-share/:saasId?',
    'activity-gensee-share',
    () => import('@/pages/activity/live/GenseeShare.vue'),
  ),
  /** Older links lead here. */
  {
    path: '/home-transfer/:id',
    name: 'home-transfer',
    // `/home-transfer/9?a=1` becomes `/activity/genseeQN/9?a=1`. The guard of that route in
    // `linked.ts` then applies.
    redirect: ({ params: { id }, query }) => ({ path: `/activity/genseeQN/${String(id)}`, query }),
  },

  page(
    '/activity/live-refused/:status?',
    'activity-live-refused',
    () => import('@/pages/activity/live/newer/VhallLiveErrorPage.vue'),
  ),

  page('/class/lives', 'liveList', () => import('@/pages/activity/live/teaching/LiveList.vue')),
  page(
    '/activity/live-form/:type/:id?',
    'createGensee',
    () => import('@/pages/activity/live/teaching/CreateGensee.vue'),
    {},
    {
      // Both creating and editing pass this check, since the id is optional in the path.
      beforeEnter: async (to, from) => (await import('@/pages/activity/live/teaching/editing')).checkEditing(to, from),
    },
  ),
]
