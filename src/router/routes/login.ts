/*
 * Opens login and password reset, both with `auth: false` from one shared object. `readLoginPath`
 * runs before the login page is loaded.
 */
import type { RouteRecordRaw } from 'vue-router'
import { readLoginPath } from './signOn'

const meta = { auth: false }

export const loginRoutes: RouteRecordRaw[] = [
  {
    path: '/login',
    name: 'login',
    meta,
    beforeEnter: readLoginPath,
    component: () => import('@/pages/login/Login.vue'),
  },
  { path: '/resetPass', name: 'resetPass', meta, component: () => import('@/pages/login/ResetPass.vue') },
]
