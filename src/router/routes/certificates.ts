import type { RouteRecordRaw } from 'vue-router'

/** What a learner has earned: certificates, and the year looked back on. */
export const certificateRoutes: RouteRecordRaw[] = [
  {
    path: '/profile/myCert',
    name: 'profile-myCert',
    component: () => import('@/pages/profile/certificates/MyCert.vue'),
  },
  {
    path: '/profile/myStudyBill',
    name: 'profile-myStudyBill',
    component: () => import('@/pages/profile/bill/StudyBill.vue'),
  },
]
