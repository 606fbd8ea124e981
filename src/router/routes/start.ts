import type { RouteRecordRaw } from 'vue-router'

const meta = { auth: false }

export const startRoutes: RouteRecordRaw[] = [
  { path: '/prestart', name: 'prestart', meta, component: () => import('@/pages/start/PreStart.vue') },
  { path: '/startAD', name: 'startAD', meta, component: () => import('@/pages/start/StartAD.vue') },
  { path: '/guide', name: 'guide', meta, component: () => import('@/pages/start/Guide.vue') },
  { path: '/wechatLogin', name: 'wechatLogin', meta, component: () => import('@/pages/start/BackgroundLogin.vue') },
]
