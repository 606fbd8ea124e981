/*
 * Nests the home, the business home, branch lists and the footer's tabs under one shell, which
 * stays mounted while its children change. The root address redirects to `/home` and keeps its
 * query. The longer lists and the scanner stand outside the shell.
 */
import type { RouteRecordRaw } from 'vue-router'
import { homeTabs } from './homeTabs'

/** The shell stands around the homes and around every tab of its footer. */
export const homeRoutes: RouteRecordRaw[] = [
  {
    path: '/home/more/:type/:id',
    name: 'home-more-type',
    meta: { auth: false, keepAlive: true },
    component: () => import('@/pages/home/more/MoreListPage.vue'),
  },
  {
    path: '/branch-list/:branchId/:pageId',
    name: 'branch-list',
    meta: { auth: false, keepAlive: true },
    component: () => import('@/pages/home/branch/BranchListPage.vue'),
  },
  { path: '/qrScan', name: 'qrScan', meta: { auth: false }, component: () => import('@/pages/home/QrScan.vue') },
  { path: '/', redirect: ({ query }) => ({ path: '/home', query }) },
  {
    path: '/home',
    name: 'home',
    component: () => import('@/pages/home/HomeShell.vue'),
    children: [
      { path: '', name: 'home-index', component: () => import('@/pages/home/index/HomeIndex.vue') },
      {
        path: '/business-home',
        name: 'business-home',
        // A leading slash makes a child's path absolute, so `/business-home` still shows inside
        // the shell.
        component: () => import('@/pages/home/branch/BusinessHome.vue'),
      },
      {
        path: '/home/branch-list/:branchId/:pageId?',
        name: 'home-branch-list',
        meta: { auth: false },
        // The same page as `branch-list` above, but within the shell and with an optional
        // `pageId`.
        component: () => import('@/pages/home/branch/BranchListPage.vue'),
      },
      ...homeTabs,
    ],
  },
]
