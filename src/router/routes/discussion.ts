/*
 * Leads to three lazily loaded discussion pages: publishing, the list and a single discussion,
 * whose id comes from the path. Only the list carries the `keepAlive` meta.
 */
import type { RouteRecordRaw } from 'vue-router'

const keepAlive = true

/** What is discussed on the homes of branches. */
export const discussionRoutes: RouteRecordRaw[] = [
  {
    path: '/discussion/publish',
    name: 'discussionPublish',
    component: () => import('@/pages/discussion/DiscussionPublish.vue'),
  },
  {
    path: '/discussion/list',
    name: 'discussionList',
    meta: { keepAlive },
    component: () => import('@/pages/discussion/DiscussionList.vue'),
  },
  {
    path: '/discussion/detail/:id',
    name: 'discussionDetail',
    component: () => import('@/pages/discussion/DiscussionDetail.vue'),
  },
]
