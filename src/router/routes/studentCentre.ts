import type { RouteRecordRaw } from 'vue-router'

const page = (path: string, name: string, component: () => Promise<unknown>, keepAlive = false): RouteRecordRaw =>
  ({ path: `/center/student/${path}`, name, meta: { keepAlive }, component: component as never })

/** A learner's own work: points and credits, studies, activities and learning packages. */
export const studentCentreRoutes: RouteRecordRaw[] = [
  page('integral', 'centerIntegral', () => import('@/pages/studentCentre/points/StudentIntegral.vue')),
  page('course/:type', 'centerCourse', () => import('@/pages/studentCentre/credits/CreditRecords.vue')),
  page('study', 'centerStudy', () => import('@/pages/studentCentre/studies/MyStudies.vue'), true),
  page('activity', 'centerActivity', () => import('@/pages/studentCentre/activities/MyActivities.vue'), true),
  page('learning-package', 'centerLearningPackage', () => import('@/pages/studentCentre/packages/LearningPackage.vue'), true),
  // The to-dos are those of everybody.
  { path: '/center/student/agency', name: 'centerAgency', redirect: '/task/todo' },
]
