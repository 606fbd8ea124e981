import type { RouteRecordRaw } from 'vue-router'
import { page, textsFrom } from '../page'

const withTexts = textsFrom(() => import('@/locales/register'))

/** Ways to an account and into the client other than the login form. */
export const accountEntryRoutes: RouteRecordRaw[] = [
  page(
    '/register',
    'register',
    withTexts(() => import('@/pages/register/Register.vue')),
    { auth: false },
  ),
  page(
    '/getpass',
    'getpass',
    withTexts(() => import('@/pages/recovery/GetPass.vue')),
    { auth: false },
  ),
  page(
    '/qrLogin',
    'qrLogin',
    withTexts(() => import('@/pages/pcLogin/PcLogin.vue')),
    { auth: true },
  ),
]
