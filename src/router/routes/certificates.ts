import type { RouteRecordRaw } from 'vue-router'

export const certificateRoutes: RouteRecordRaw[] = [
  { path: '/profile/myCert', name: 'profile-myCert', component: () => import('@/pages/profile/certificates/MyCert.vue') },
]
