import type { NavigationGuardWithThis, RouteRecordRaw } from 'vue-router'

const keepAlive = true

const enterKnowledge: NavigationGuardWithThis<undefined> = async (to, from) => (await import('@/pages/knowledge/detail/entry')).enterKnowledge(to, from)

/** What the company knows. The hot list stands with the other lists of the home (`homeDetails.ts`). */
export const knowledgeRoutes: RouteRecordRaw[] = [
  { path: '/knowledge/detail/:id/:auditStatus?', name: 'knowledge-detail-index', meta: { keepAlive, content: 'pdf' }, beforeEnter: enterKnowledge, component: () => import('@/pages/knowledge/detail/KnowledgeDetail.vue') },
  { path: '/knowledge/package', name: 'knowledge-url', component: () => import('@/pages/knowledge/KnowledgeH5.vue') },
]
