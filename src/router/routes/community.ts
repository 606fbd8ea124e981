/*
 * Lists the community's addresses in two shapes: plain records, and records built by `kept` from a
 * path, a route name, a second name in capitals and a loader. The share address shows no page of
 * its own but redirects to the article route by name, so renaming `artical-detail` would break it.
 */
import type { RouteRecordRaw } from 'vue-router'
import { kept } from '../keptRoute'

/** The sharer community. */
export const communityRoutes: RouteRecordRaw[] = [
  {
    path: '/knowledge-operation',
    name: 'knowledge-operation',
    meta: { keepAlive: true },
    // The footer tab `/home/knowledge-operation` loads this same component, so a change to the
    // page shows at both addresses.
    component: () => import('@/pages/knowledge-operation/KnowledgeOperationIndex.vue'),
  },
  kept(
    '/artical-detail/:id',
    'artical-detail',
    'ArticalDetail',
    () => import('@/pages/knowledge-operation/content/ArticlePage.vue'),
  ),
  kept(
    '/sharer-detail',
    'sharer-detail',
    'SharerDetail',
    () => import('@/pages/knowledge-operation/people/SharerPage.vue'),
  ),
  kept(
    '/topic-detail-page',
    'topic-detail-page',
    'TopicDetailPage',
    () => import('@/pages/knowledge-operation/content/TopicPage.vue'),
  ),
  kept(
    '/special-columns-detail',
    'special-columns-detail',
    'SpecialColumnsDetail',
    () => import('@/pages/knowledge-operation/columns/ColumnPage.vue'),
  ),
  kept(
    '/my-followers',
    'my-followers',
    'MyFollowers',
    () => import('@/pages/knowledge-operation/people/MyFollowers.vue'),
  ),
  kept(
    '/knowledge-community-square',
    'knowledge-community-square',
    'CircleSquare',
    () => import('@/pages/knowledge-operation/CircleSquare.vue'),
  ),
  kept(
    '/knowledge-community-home/:id',
    'knowledge-community-home',
    'KnowledgeCommunityHome',
    () => import('@/pages/knowledge-operation/content/CirclePage.vue'),
  ),
  {
    path: '/sharer-info',
    name: 'sharer-info',
    component: () => import('@/pages/knowledge-operation/people/SharerInfoPage.vue'),
  },
  {
    path: '/hots-special-columns',
    name: 'hots-special-columns',
    component: () => import('@/pages/knowledge-operation/columns/HotSpecialColumns.vue'),
  },
  {
    path: '/subscribed-special-columns',
    name: 'subscribed-special-columns',
    component: () => import('@/pages/knowledge-operation/columns/SubscribedSpecialColumns.vue'),
  },
  {
    path: '/reward-detail',
    name: 'reward-detail',
    component: () => import('@/pages/knowledge-operation/rewards/RewardPage.vue'),
  },
  {
    path: '/reward-details/:id',
    name: 'RewardDetails',
    // This one needs an id in the path, while `/reward-detail` has none. The addresses differ by
    // one letter, so take care which name a link uses.
    component: () => import('@/pages/knowledge-operation/rewards/RewardDetails.vue'),
  },
  /** What shared links name. */
  {
    path: '/knowledge-operation-share',
    name: 'knowledge-operation-share',
    // `/knowledge-operation-share?id=42` ends at `/artical-detail/42`. The empty `query` matters:
    // the router carries the old query over a redirect unless the target gives its own.
    redirect: ({ query }) => ({ name: 'artical-detail', params: { id: String(query.id) }, query: {} }),
  },
]
