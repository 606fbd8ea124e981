import type { RouteRecordRaw } from 'vue-router'

export const newsRouter = (): RouteRecordRaw[] => [
  { path: '/news/:id/:typeFlag/:moduleUniqeId', name: 'news', meta: { title: '新闻资讯', keepAlive: true, auth: false }, component: () => import('@/pages/news/NewsList.vue') },
  { path: '/business-news/:id', name: 'business-news', meta: { title: '新闻资讯', keepAlive: true }, component: () => import('@/pages/news/BusinessNews.vue') },
]

export const errorRoutes: RouteRecordRaw[] = [
  { path: '/errorPage', name: 'errorPage', meta: { auth: false }, component: () => import('@/pages/error/TheError.vue') },
  { path: '/maintenance', name: 'maintenance', meta: { auth: false }, component: () => import('@/pages/error/Maintenance.vue') },
]
