/*
 * Covers the knowledge list, its detail page, the steps of adding knowledge and the ranking. Only
 * the detail page has an entry guard, whose code is loaded when it is needed.
 */
import type { NavigationGuardWithThis, RouteRecordRaw } from 'vue-router'

const keepAlive = true

/**
 * Fetches the real guard on demand and returns its answer, so the route list doesn't pull in that
 * code. The type is spelled out because the function stands outside the record, where its
 * arguments wouldn't be inferred.
 */
const enterKnowledge: NavigationGuardWithThis<undefined> = async (to, from) =>
  (await import('@/pages/knowledge/detail/entry')).enterKnowledge(to, from)

/** What the company knows, and who has learned most. The hot list stands with the other lists of the home (`homeDetails.ts`). */
export const knowledgeRoutes: RouteRecordRaw[] = [
  {
    path: '/knowledge',
    name: 'knowledge-list',
    meta: { keepAlive },
    // The footer tab `/home/knowledge` loads this same component.
    component: () => import('@/pages/knowledge/KnowledgeIndexList.vue'),
  },
  {
    path: '/knowledge/detail/:id/:auditStatus?',
    name: 'knowledge-detail-index',
    meta: { keepAlive, content: 'pdf', isStudyPage: true },
    beforeEnter: enterKnowledge,
    // The audit status is optional: `/knowledge/detail/8` and `/knowledge/detail/8/1` both match
    // and both pass `enterKnowledge` first.
    component: () => import('@/pages/knowledge/detail/KnowledgeDetail.vue'),
  },
  { path: '/knowledge/package', name: 'knowledge-url', component: () => import('@/pages/knowledge/KnowledgeH5.vue') },
  {
    path: '/add-knowledge',
    name: 'add-knowledge',
    component: () => import('@/pages/knowledge/upload/AddKnowledge.vue'),
  },
  {
    path: '/add-knowledge/category',
    name: 'add-knowledge-category',
    component: () => import('@/pages/knowledge/upload/SelectCategory.vue'),
  },
  {
    path: '/add-knowledge/description',
    name: 'add-knowledge-description',
    component: () => import('@/pages/knowledge/upload/Description.vue'),
  },
  {
    path: '/add-knowledge/tag',
    name: 'add-knowledge-tag',
    component: () => import('@/pages/knowledge/upload/AddTag.vue'),
  },
  {
    path: '/rank/:homeConfigId?',
    meta: { title: '排行榜', keepAlive },
    // Has no name, so links use the path, as `/rank` or `/rank/5`.
    component: () => import('@/pages/rank/RankPage.vue'),
  },
]
