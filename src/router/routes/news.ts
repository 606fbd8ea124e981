/*
 * Builds the news routes afresh at each call, as the export is a function and not a list. Two of
 * the three open to guests through auth: false, while /business-news leaves auth unset.
 */
import type { RouteRecordRaw } from 'vue-router'

export const newsRouter = (): RouteRecordRaw[] => [
  {
    path: '/news/:id/:typeFlag/:moduleUniqeId',
    name: 'news',
    meta: { title: '新闻资讯', keepAlive: true, auth: false },
    component: () => import('@/pages/news/NewsList.vue'),
  },
  {
    path: '/business-news/:id',
    name: 'business-news',
    meta: { title: '新闻资讯', keepAlive: true },
    component: () => import('@/pages/news/BusinessNews.vue'),
  },
  {
    path: '/preview/news/:id',
    name: 'previewNews',
    meta: { title: '新闻列表', keepAlive: true, auth: false },
    component: () => import('@/pages/news/PreviewNews.vue'),
  },
]
