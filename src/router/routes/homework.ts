import type { RouteRecordRaw } from 'vue-router'

export const homeworkRoutes: RouteRecordRaw[] = [
  { path: '/workDetails/:id/:taskId', name: 'workDetails', component: () => import('@/pages/homework/WorkDetails.vue') },
  { path: '/workEdit/:taskId', name: 'workEdit', component: () => import('@/pages/homework/WorkEdit.vue') },
  { path: '/workScore/:id', name: 'workScore', component: () => import('@/pages/homework/WorkScore.vue') },
]
