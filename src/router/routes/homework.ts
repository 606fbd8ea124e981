/*
 * Leads to the details, editing and score of homework. Details and editing share one meta object;
 * the score page has none.
 */
import type { RouteRecordRaw } from 'vue-router'

/** Whose work it is. */
const meta = { recordInQuery: true }

export const homeworkRoutes: RouteRecordRaw[] = [
  {
    path: '/workDetails/:id/:taskId',
    name: 'workDetails',
    meta: { ...meta, isStudyPage: true },
    // The spread copies `meta`, so `isStudyPage` doesn't leak into `workEdit`.
    component: () => import('@/pages/homework/WorkDetails.vue'),
  },
  { path: '/workEdit/:taskId', name: 'workEdit', meta, component: () => import('@/pages/homework/WorkEdit.vue') },
  { path: '/workScore/:id', name: 'workScore', component: () => import('@/pages/homework/WorkScore.vue') },
]
