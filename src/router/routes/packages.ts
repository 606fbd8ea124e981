import type { RouteMeta, RouteRecordRaw } from 'vue-router'

const page = (path: string, name: string, component: () => Promise<unknown>, meta: RouteMeta = {}): RouteRecordRaw => ({ path: `/director/${path}`, name, meta, component: component as never })

/** Learning packages: studied by members, put together and sent by directors. */
export const packageRoutes: RouteRecordRaw[] = [
  page('learningPackage', 'directorLearningPackageDetail', () => import('@/pages/director/packages/LearningPackageDetail.vue')),
  page('learningPackage/members', 'directorLearningMemberList', () => import('@/pages/director/packages/LearningMemberList.vue')),

  page('packages', 'directorLearningPackages', () => import('@/pages/director/packages/PackageList.vue'), { keepAlive: true }),
  page('send-learning-package/:id?', 'directorSendLearningPackage', () => import('@/pages/director/packages/SendLearningPackage.vue'), { recordInQuery: true }),
  // The other screens of the draft.
  page('package-draft/content', 'directorLearningPackageContent', () => import('@/pages/director/packages/LearningPackageContent.vue')),
  page('package-draft/add-course', 'directorLearningPackageAddCourse', () => import('@/pages/director/packages/LearningPackageAddCourse.vue')),
  page('package-draft/add-work', 'directorLearningPackageAddWork', () => import('@/pages/director/packages/LearningPackageAddWork.vue')),
  page('package-draft/select-student', 'directorLearningPackageSelectStudent', () => import('@/pages/director/packages/LearningPackageSelectStudent.vue')),
  page('package-draft/members', 'directorLearningPackageMembers', () => import('@/pages/director/packages/LearningPackageSelectedMembers.vue')),
  page('package-draft/publish', 'directorLearningPackagePublish', () => import('@/pages/director/packages/PublishLearningPackage.vue')),
]
