import type { RouteRecordRaw } from 'vue-router'
import { stillToCome } from './stillToCome'

const tab = (path: string, name: string, load: () => Promise<unknown>): RouteRecordRaw => ({ path, name, component: load as never })

/**
 * Tabs of the home's footer. A launch knows them, so they stand apart from the other routes of their features,
 * which nobody waits for on the way to the home.
 */
export const homeTabs: RouteRecordRaw[] = [
  tab('center', 'profile', async () => (await Promise.all([import('@/pages/home/centre/PersonalCentre.vue'), import('@/locales/account')]))[0]),
  tab('exam', 'home-exam', () => import('@/pages/activity/list/ActivityExamList.vue')),
  tab('research', 'home-research', () => import('@/pages/activity/list/ActivityResearchResearchList.vue')),
  tab('course', 'home-course', () => import('@/pages/study/lists/StudyListIndex.vue')),
  tab('subject', 'home-subject', () => import('@/pages/study/lists/StudySubjectList.vue')),
  tab('recommend', 'home-recommend', () => import('@/pages/recommend/index.vue')),
  { ...tab('discovery', 'home-discovery', () => import('@/pages/home/HomeDiscovery.vue')), meta: { auth: false, showsAddress: true } },
  tab('gensee/:type', 'home-gensee', () => import('@/pages/activity/live/GenseeList.vue')),
  tab('classlist', 'home-classlist', () => import('@/pages/activity/classes/ActivityClassList.vue')),
  tab('knowledge', 'home-knowledge', () => import('@/pages/knowledge/KnowledgeIndexList.vue')),
  tab('match/index', 'home-match', () => import('@/pages/match/MatchIndex.vue')),
  tab('knowledge-operation', 'home-knowledge-operation', () => import('@/pages/knowledge-operation/KnowledgeOperationIndex.vue')),
  tab('integral-mall', 'home-integralMall', () => import('@/pages/integral-mall/MallHome.vue')),
  tab('ask', 'home-ask', () => import('@/pages/ask/AskIndex.vue')),
  stillToCome(':page(.+)+', 'home-other', '页面'),
]
