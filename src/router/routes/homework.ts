import type { RouteRecordRaw } from 'vue-router'

export const homeworkRoutes: RouteRecordRaw[] = [
  { path: '/workDetails/:id/:taskId', name: 'workDetails', component: () => import('@/pages/home/homework/WorkDetails.vue') },
  { path: '/workEdit/:taskId', name: 'workEdit', component: () => import('@/pages/home/homework/WorkEdit.vue') },
  { path: '/workScore/:id', name: 'workScore', component: () => import('@/pages/home/homework/WorkScore.vue') },
]
