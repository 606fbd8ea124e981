import type { RouteRecordRaw } from 'vue-router'

const page = (path: string, name: string, component: () => Promise<unknown>): RouteRecordRaw => ({ path: `/director/${path}`, name, component: component as never })

/** Learning packages: studied by members, put together and sent by directors. */
export const packageRoutes: RouteRecordRaw[] = [
  page('learningPackage', 'directorLearningPackageDetail', () => import('@/pages/director/packages/LearningPackageDetail.vue')),
  page('learningPackage/members', 'directorLearningMemberList', () => import('@/pages/director/packages/LearningMemberList.vue')),
]
