/*
 * Holds the addresses of expert pages, of a member's own questions, rewards and audits, and of the
 * expert centre. A loader either imports a page file directly or picks one named component out of
 * an `entryLists` module that holds several. Some records have no name, so links to them must use
 * the path. Ids, ranges and types travel as path params, and these are strings when a page reads
 * them.
 */
import type { RouteRecordRaw } from 'vue-router'

const keepAlive = true

/** Experts of the Q&A, and members' own pages there. */
export const expertRoutes: RouteRecordRaw[] = [
  {
    path: '/expertDetails/:id',
    name: 'expertDetails',
    meta: { keepAlive },
    // The `:id` is part of the address, so changing from one expert to another stays on this same
    // record with other params.
    component: () => import('@/pages/expert/ExpertDetails.vue'),
  },
  {
    path: '/subscribeSummary',
    name: 'subscribeSummary',
    component: () => import('@/pages/expert/SubscribeSummary.vue'),
  },

  {
    path: '/profile/myAsk',
    name: 'profile-ask',
    meta: { keepAlive },
    component: () => import('@/pages/profile/ask/ProfileMyAsk.vue'),
  },
  {
    path: '/profile/myAskContent',
    meta: { keepAlive },
    // The router takes a module's default export by itself; `then` is needed here because the page
    // is a named export. The record has no name and is reached by its path.
    component: () => import('@/pages/profile/ask/entryLists').then(({ MyAskContent }) => MyAskContent),
  },
  {
    path: '/profile/myAskQuestion',
    meta: { keepAlive },
    // Comes from the same module as the list above. A module is loaded once, so opening a second
    // of these lists fetches nothing new.
    component: () => import('@/pages/profile/ask/entryLists').then(({ MyAskQuestion }) => MyAskQuestion),
  },
  {
    path: '/profile/myAskArticle',
    meta: { keepAlive },
    component: () => import('@/pages/profile/ask/entryLists').then(({ MyAskArticle }) => MyAskArticle),
  },
  {
    path: '/profile/myAskAnswer',
    meta: { keepAlive },
    component: () => import('@/pages/profile/ask/entryLists').then(({ MyAskAnswer }) => MyAskAnswer),
  },
  {
    path: '/profile/myAskExpert',
    name: 'profile-myAskExpert',
    meta: { keepAlive },
    component: () => import('@/pages/profile/ask/MyAskExpert.vue'),
  },
  {
    path: '/profile/mySubscribe',
    meta: { keepAlive },
    component: () => import('@/pages/profile/ask/ProfileMySubscribe.vue'),
  },
  {
    path: '/profile/reward',
    name: 'profile-reward',
    meta: { keepAlive },
    component: () => import('@/pages/profile/ask/ProfileMyReward.vue'),
  },
  {
    path: '/profile/receivedAndGivenReward',
    meta: { keepAlive },
    component: () => import('@/pages/profile/ask/ReceivedAndGivenReward.vue'),
  },
  {
    path: '/profile/myManagement',
    meta: { keepAlive },
    component: () => import('@/pages/profile/audit/MyManagement.vue'),
  },
  {
    path: '/profile/reportAudit/:id/:type/:auditStatus',
    name: 'reportAudit',
    // All three parts must be in the address, in this order. Unlike the neighbouring profile
    // pages, it sets no `keepAlive`.
    component: () => import('@/pages/profile/audit/ReportAudit.vue'),
  },

  {
    path: '/expert/mine',
    name: 'profile-expert',
    meta: { keepAlive },
    component: () => import('@/pages/expert/MyExpert.vue'),
  },
  { path: '/topics/choose', name: 'myExpertTags', component: () => import('@/pages/expert/topics/MyExpertTags.vue') },
  {
    path: '/topics/apply',
    name: 'myExpertTopics',
    component: () => import('@/pages/expert/topics/MyExpertTopics.vue'),
  },

  {
    path: '/expert/contents',
    name: 'MyExpertList',
    meta: { keepAlive },
    component: () => import('@/pages/expert/centre/MyExpertList.vue'),
  },
  {
    path: '/expert/topics/:type',
    name: 'expertTopics',
    meta: { keepAlive },
    component: () => import('@/pages/expert/centre/ExpertTopics.vue'),
  },
  {
    path: '/expert/follow/:id/:range/:type',
    name: 'expertFollow',
    meta: { keepAlive },
    component: () => import('@/pages/expert/centre/ExpertFollow.vue'),
  },
  {
    path: '/expert/my-contents/:id/:range',
    name: 'MyContent',
    meta: { keepAlive },
    // This `entryLists` is the one of the expert centre, a different module from the one in
    // `profile/ask`. Move a component between them and its loader here must follow.
    component: () => import('@/pages/expert/centre/entryLists').then(({ MyContent }) => MyContent),
  },
  {
    path: '/expert/discussions/:id/:range',
    name: 'ExpertDiscuss',
    meta: { keepAlive },
    component: () => import('@/pages/expert/centre/entryLists').then(({ ExpertDiscuss }) => ExpertDiscuss),
  },
  {
    path: '/expert/waiting/:id/:range',
    name: 'WaitDiscuss',
    meta: { keepAlive },
    // The export name in `then` must match the module exactly; otherwise the loader resolves to
    // undefined and the page can't open.
    component: () => import('@/pages/expert/centre/entryLists').then(({ WaitDiscuss }) => WaitDiscuss),
  },
  {
    path: '/expert/integral/:id/:range/:type',
    name: 'ExpertIntegral',
    meta: { keepAlive },
    // `/expert/integral/5/month/2` gives `id` "5", `range` "month" and `type` "2".
    component: () => import('@/pages/expert/centre/ExpertIntegral.vue'),
  },
  {
    path: '/expert/qualification',
    name: 'Intelligence',
    component: () => import('@/pages/expert/centre/ExpertQualification.vue'),
  },
]
