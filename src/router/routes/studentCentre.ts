import type { RouteRecordRaw } from 'vue-router'
import { page } from '../page'

/** A learner's own work: points and credits, studies, activities and learning packages. */
export const studentCentreRoutes: RouteRecordRaw[] = [
  page('/center/student/integral', 'centerIntegral', () => import('@/pages/studentCentre/points/StudentIntegral.vue'), {
    keepAlive: false,
  }),
  page(
    '/center/student/course/:type',
    'centerCourse',
    () => import('@/pages/studentCentre/credits/CreditRecords.vue'),
    { keepAlive: false },
  ),
  page('/center/student/study', 'centerStudy', () => import('@/pages/studentCentre/studies/MyStudies.vue'), {
    keepAlive: true,
  }),
  page(
    '/center/student/activity',
    'centerActivity',
    () => import('@/pages/studentCentre/activities/MyActivities.vue'),
    { keepAlive: true },
  ),
  page(
    '/center/student/learning-package',
    'centerLearningPackage',
    () => import('@/pages/studentCentre/packages/LearningPackage.vue'),
    { keepAlive: true },
  ),
  // The to-dos are those of everybody.
  { path: '/center/student/agency', name: 'centerAgency', redirect: '/task/todo' },
]
