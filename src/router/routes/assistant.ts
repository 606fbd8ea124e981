/*
 * Route to a source file's view, loaded when first visited.
 */
import type { RouteRecordRaw } from 'vue-router'

export const assistantRoutes: RouteRecordRaw[] = [
  { path: '/aigc/source', name: 'aigc-source', component: () => import('@/pages/ai/assistant/source/FileView.vue') },
]
