/*
 * Registers a set of loaders through neededOffline as soon as the module is evaluated, then lists
 * the routes for downloads and learning records. The download list and the offline page appear in
 * both parts, so their loaders are declared first and shared. A further screen that has to open
 * without a network needs its loader in that loop as well as a route.
 */
import type { RouteRecordRaw } from 'vue-router'
import { neededOffline } from '@/commons/downloadManager/offlineScreens'

const keepAlive = true

/**
 * The loop and the route use this same function, so what is registered is what the route opens.
 */
const myDownload = () => import('@/pages/profile/downloads/MyDownload.vue')
/**
 * Its route needs a key in the path and, unlike the others here, sets isStudyPage and no
 * keepAlive.
 */
const offlinePage = () => import('@/pages/profile/downloads/OfflinePage.vue')

/** The way to what lies on the phone, and all that plays it. */
for (const load of [
  () => import('@/pages/home/centre/PersonalCentre.vue'),
  () => import('@engine/center/widgets'),
  () => import('@/locales/account'),
  myDownload,
  offlinePage,
  () => import('@/components/CNativeVideo/index.vue'),
  () => import('@/commons/plugin/players'),
])
  neededOffline(load)

/** What a member has on the phone, and the records of their learning. */
export const profileLearningRoutes: RouteRecordRaw[] = [
  { path: '/profile/myDownload', name: 'profile-myDownload', meta: { keepAlive }, component: myDownload },
  { path: '/profile/offline/:key', name: 'profile-offline', meta: { isStudyPage: true }, component: offlinePage },
  {
    path: '/profile/learnTime',
    name: 'profile-learnTime',
    meta: { keepAlive },
    // The time records aren't among the loaders registered above.
    component: () => import('@/pages/profile/learning/LearnTime.vue'),
  },
  {
    path: '/profile/learnTimeDetail',
    name: 'profile-learnTimeDetail',
    meta: { keepAlive },
    component: () => import('@/pages/profile/learning/LearnTimeDetail.vue'),
  },
  {
    path: '/profile/examTime',
    name: 'profile-examTime',
    meta: { keepAlive },
    component: () => import('@/pages/profile/learning/ExamTime.vue'),
  },
]
