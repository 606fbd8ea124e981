import type { RouteRecordRaw } from 'vue-router'
import { page, textsFrom } from '../page'
import type { homeTabPages } from './homeTabPages'
import { noPage } from './errors'

const behind = (name: keyof typeof homeTabPages) => async () => (await import('./homeTabPages')).homeTabPages[name]()

/**
 * Tabs of the home's footer. A launch knows them, so they stand apart from the other routes of their features,
 * which nobody waits for on the way to the home.
 */
export const homeTabs: RouteRecordRaw[] = [
  page(
    '/home/center',
    'profile',
    textsFrom(() => import('@/locales/account'))(() => import('@/pages/home/centre/PersonalCentre.vue')),
  ),
  page('/home/exam', 'home-exam', behind('exam')),
  page('/home/research', 'home-research', behind('research')),
  page('/home/course', 'home-course', behind('course')),
  page('/home/subject', 'home-subject', behind('subject')),
  page('/home/recommend', 'home-recommend', behind('recommend')),
  page('/home/discovery', 'home-discovery', () => import('@/pages/home/HomeDiscovery.vue'), {
    auth: false,
    showsAddress: true,
  }),
  page('/home/gensee/:type', 'home-gensee', behind('gensee')),
  page('/home/classlist', 'home-classlist', behind('classes')),
  page('/home/knowledge', 'home-knowledge', behind('knowledge')),
  page('/home/match/index', 'home-match', behind('match')),
  page('/home/knowledge-operation', 'home-knowledge-operation', behind('community')),
  page('/home/integral-mall', 'home-integralMall', behind('mall')),
  page('/home/ask', 'home-ask', behind('ask')),
  noPage('/home/:page(.+)+', 'home-other'),
]
