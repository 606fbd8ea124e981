import type { RouteRecordRaw } from 'vue-router'
import PreStart from '@/pages/start/PreStart.vue'

const meta = { auth: false }

/** Every start passes the first of them: a script of its own would hold up whatever comes next. */
export const startRoutes: RouteRecordRaw[] = [
  { path: '/prestart', name: 'prestart', meta, component: PreStart },
  { path: '/startAD', name: 'startAD', meta, component: () => import('@/pages/start/StartAD.vue') },
  { path: '/guide', name: 'guide', meta, component: () => import('@/pages/start/Guide.vue') },
  { path: '/wechatLogin', name: 'wechatLogin', meta, component: () => import('@/pages/start/BackgroundLogin.vue') },
]
