import type { RouteRecordRaw } from 'vue-router'
import { openOutsideLink } from '@/pages/system/outsideLink'

const showsAddress = true

const outsideLink = (path: string): RouteRecordRaw => ({
  path,
  meta: { auth: false, showsAddress },
  beforeEnter: openOutsideLink,
  component: { render: () => null },
})

/** Routes that show a foreign address are known from the start: a launch already asks whether it may lead to one. */
export const systemRoutes: RouteRecordRaw[] = [
  outsideLink('/jumpOut/:address(.*)'),
  outsideLink('/home/jumpOut/:address(.*)'),
  {
    path: '/jumpOutPage',
    name: 'jumpOutPage',
    meta: { auth: false, showsAddress },
    component: () => import('@/pages/system/OutsidePage.vue'),
  },
  {
    path: '/study/CourseUrl',
    name: 'CourseUrl',
    meta: { showsAddress, recordInQuery: true },
    component: () => import('@/pages/study/courseware/CourseUrl.vue'),
  },
]
