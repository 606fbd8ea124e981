import type { RouteRecordRaw } from 'vue-router'
import { page } from '../page'

/** Learning packages: studied by members, put together and sent by directors. */
export const packageRoutes: RouteRecordRaw[] = [
  page(
    '/director/learningPackage',
    'directorLearningPackageDetail',
    () => import('@/pages/director/packages/LearningPackageDetail.vue'),
    { isStudyPage: true },
  ),
  page(
    '/director/learningPackage/members',
    'directorLearningMemberList',
    () => import('@/pages/director/packages/LearningMemberList.vue'),
  ),

  page('/director/packages', 'directorLearningPackages', () => import('@/pages/director/packages/PackageList.vue'), {
    keepAlive: true,
  }),
  page(
    '/director/send-learning-package/:id?',
    'directorSendLearningPackage',
    () => import('@/pages/director/packages/SendLearningPackage.vue'),
    { recordInQuery: true },
  ),
  // Further screens of a package that is being written.
  page(
    '/director/package-draft/content',
    'directorLearningPackageContent',
    () => import('@/pages/director/packages/LearningPackageContent.vue'),
  ),
  page(
    '/director/package-draft/add-course',
    'directorLearningPackageAddCourse',
    () => import('@/pages/director/packages/LearningPackageAddCourse.vue'),
  ),
  page(
    '/director/package-draft/add-work',
    'directorLearningPackageAddWork',
    () => import('@/pages/director/packages/LearningPackageAddWork.vue'),
  ),
  page(
    '/director/package-draft/select-student',
    'directorLearningPackageSelectStudent',
    () => import('@/pages/director/packages/LearningPackageSelectStudent.vue'),
  ),
  page(
    '/director/package-draft/members',
    'directorLearningPackageMembers',
    () => import('@/pages/director/packages/LearningPackageSelectedMembers.vue'),
  ),
  page(
    '/director/package-draft/publish',
    'directorLearningPackagePublish',
    () => import('@/pages/director/packages/PublishLearningPackage.vue'),
  ),
]
