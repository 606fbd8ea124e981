import type { RouteRecordRaw } from 'vue-router'
import { addressProps } from '../addressProps'

const root = '/aigc/sparring-agent'
const page = (path: string, name: string, component: () => Promise<unknown>, more: object = {}) => ({ path: `${root}/${path}`, name, props: true, component, ...more }) as RouteRecordRaw
/** What the page shows stands in the query. */
const asked = { props: addressProps }

/** Role-play with a sparring partner. */
export const sparringRoutes: RouteRecordRaw[] = [
  page('agent-index', 'agent-index', () => import('@/pages/ai/sparring/AgentIndex.vue'), { meta: { keepAlive: true } }),
  page('project/:projectId', 'agent-project', () => import('@/pages/ai/sparring/ProjectPage.vue')),
  page('ability/:abilityId', 'agent-ability', () => import('@/pages/ai/sparring/AbilityPage.vue')),
  page('scene/:sceneId', 'agent-scene', () => import('@/pages/ai/sparring/ScenePage.vue')),
  page('practice', 'agent-practice-dialog', () => import('@/pages/ai/sparring/dialogue/AgentPracticeDialog.vue'), asked),
  page('review', 'agent-practice-review', () => import('@/pages/ai/sparring/review/PracticeReview.vue'), asked),
  page('report/practice', 'agent-report-practice', () => import('@/pages/ai/sparring/report/PracticeReport.vue'), asked),
  page('report/scene', 'agent-report-scence', () => import('@/pages/ai/sparring/report/SceneReport.vue'), asked),
  page('report/ability', 'agent-report-ability', () => import('@/pages/ai/sparring/report/LevelReport.vue'), asked),
  page('report/project', 'agent-report-project', () => import('@/pages/ai/sparring/report/LevelReport.vue'), asked),
  page('records', 'agent-record-list', () => import('@/pages/ai/sparring/records/RecordList.vue'), { meta: { keepAlive: true }, props: false }),
  page('ranking', 'agent-ranking', () => import('@/pages/ai/sparring/records/RankingPage.vue'), asked),
]
