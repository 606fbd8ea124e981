import type { RouteRecordRaw } from 'vue-router'
import { openOutsideLink } from '@/pages/system/outsideLink'

const outsideLink = (path: string): RouteRecordRaw =>
  ({ path: `${path}/:address(.*)`, meta: { auth: false }, beforeEnter: openOutsideLink, component: { render: () => null } })

export const systemRoutes: RouteRecordRaw[] = [
  outsideLink('/jumpOut'),
  outsideLink('/home/jumpOut'),
  { path: '/jumpOutPage', name: 'jumpOutPage', meta: { auth: false }, component: () => import('@/pages/system/OutsidePage.vue') },
]
