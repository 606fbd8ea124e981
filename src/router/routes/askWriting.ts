/*
 * Addresses of the views for writing questions, messages and articles, for picking tags and for
 * adding topics and photos, along with the outside site. Each view is loaded when first visited.
 */
import type { RouteRecordRaw } from 'vue-router'

/** Writing in the Q&A and for the sharer community, and the way to the outside learning site. */
export const askWritingRoutes: RouteRecordRaw[] = [
  {
    path: '/writeArticl/:handleFlag/:typeFlag',
    name: 'writeArticl',
    component: () => import('@/pages/ask/writing/AskPutQuestion.vue'),
  },
  {
    path: '/askWriteArticl/:id',
    name: 'AskWriteArticl',
    // The same view as for 'writeArticl', reached with an id instead of the two flags, so a change
    // to it affects both addresses.
    component: () => import('@/pages/ask/writing/AskPutQuestion.vue'),
  },
  {
    path: '/sendMessage/:id/:type/:origin?',
    name: 'sendMessage',
    component: () => import('@/pages/ask/writing/SendMessage.vue'),
  },
  { path: '/tabelManage', name: 'tabelManage', component: () => import('@/pages/ask/writing/TagPicker.vue') },
  { path: '/askAddTags', name: 'AskAddTags', component: () => import('@/pages/ask/writing/AddTopic.vue') },
  {
    path: '/add-article',
    name: 'add-article',
    component: () => import('@/pages/knowledge-operation/writing/AddArticle.vue'),
  },
  {
    path: '/photo-page',
    name: 'photo-page',
    component: () => import('@/pages/knowledge-operation/writing/PhotoPage.vue'),
  },
  {
    path: '/outsideSite',
    name: 'outsideSite',
    meta: { auth: false },
    // `auth: false` marks the page as open without a login.
    component: () => import('@/pages/ask/OutsideSite.vue'),
  },
]
