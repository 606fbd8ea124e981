import type { RouteRecordRaw } from 'vue-router'
import type { homeTabPages } from './homeTabPages'
import { noPage } from './errors'

const tab = (path: string, name: string, load: () => Promise<unknown>): RouteRecordRaw => ({ path, name, component: load as never })
const page = (name: keyof typeof homeTabPages) => async () => (await import('./homeTabPages')).homeTabPages[name]()

/**
 * Tabs of the home's footer. A launch knows them, so they stand apart from the other routes of their features,
 * which nobody waits for on the way to the home.
 */
export const homeTabs: RouteRecordRaw[] = [
  tab('center', 'profile', async () => (await Promise.all([import('@/pages/home/centre/PersonalCentre.vue'), import('@/locales/account')]))[0]),
  tab('exam', 'home-exam', page('exam')),
  tab('research', 'home-research', page('research')),
  tab('course', 'home-course', page('course')),
  tab('subject', 'home-subject', page('subject')),
  tab('recommend', 'home-recommend', page('recommend')),
  { ...tab('discovery', 'home-discovery', () => import('@/pages/home/HomeDiscovery.vue')), meta: { auth: false, showsAddress: true } },
  tab('gensee/:type', 'home-gensee', page('gensee')),
  tab('classlist', 'home-classlist', page('classes')),
  tab('knowledge', 'home-knowledge', page('knowledge')),
  tab('match/index', 'home-match', page('match')),
  tab('knowledge-operation', 'home-knowledge-operation', page('community')),
  tab('integral-mall', 'home-integralMall', page('mall')),
  tab('ask', 'home-ask', page('ask')),
  noPage(':page(.+)+', 'home-other'),
]
