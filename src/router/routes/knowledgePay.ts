import type { RouteRecordRaw } from 'vue-router'

/** The knowledge map, and what is paid for. */
export const knowledgePayRoutes: RouteRecordRaw[] = [
  { path: '/knowledge-map', name: 'knowledge-map', component: () => import('@/pages/knowledge-map/KnowledgeMap.vue'), meta: { title: '知识图谱', keepAlive: true } },
]
