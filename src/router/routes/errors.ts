import type { RouteRecordRaw } from 'vue-router'
import { $t } from '@/commons/texts/i18n'

const errorPage = () => import('@/pages/error/TheError.vue')

export const errorRoutes: RouteRecordRaw[] = [
  { path: '/errorPage', name: 'errorPage', meta: { auth: false }, component: errorPage },
  {
    path: '/maintenance',
    name: 'maintenance',
    meta: { auth: false },
    component: () => import('@/pages/error/Maintenance.vue'),
  },
]

/** For addresses that nobody has: layouts, footers and links of the server may name them. */
export const noPage = (path: string, name: string): RouteRecordRaw => ({
  path,
  name,
  meta: { auth: false },
  props: () => ({ errorTips: $t('componentsStrings.noPage') }),
  component: errorPage,
})
