import type { RouteRecordRaw } from 'vue-router'
import { addressProps } from '../addressProps'
import { page } from '../page'

/** What the page shows stands in the path. */
const named = { props: true }
/** What the page shows stands in the query. */
const asked = { props: addressProps }

/** Role-play with a sparring partner. */
export const sparringRoutes: RouteRecordRaw[] = [
  page(
    '/aigc/sparring-agent/agent-index',
    'agent-index',
    () => import('@/pages/ai/sparring/AgentIndex.vue'),
    { keepAlive: true },
    named,
  ),
  page(
    '/aigc/sparring-agent/project/:projectId',
    'agent-project',
    () => import('@/pages/ai/sparring/ProjectPage.vue'),
    {},
    named,
  ),
  page(
    '/aigc/sparring-agent/ability/:abilityId',
    'agent-ability',
    () => import('@/pages/ai/sparring/AbilityPage.vue'),
    {},
    named,
  ),
  page(
    '/aigc/sparring-agent/scene/:sceneId',
    'agent-scene',
    () => import('@/pages/ai/sparring/ScenePage.vue'),
    {},
    named,
  ),
  page(
    '/aigc/sparring-agent/practice',
    'agent-practice-dialog',
    () => import('@/pages/ai/sparring/dialogue/AgentPracticeDialog.vue'),
    {},
    asked,
  ),
  page(
    '/aigc/sparring-agent/review',
    'agent-practice-review',
    () => import('@/pages/ai/sparring/review/PracticeReview.vue'),
    {},
    asked,
  ),
  page(
    '/aigc/sparring-agent/report/practice',
    'agent-report-practice',
    () => import('@/pages/ai/sparring/report/PracticeReport.vue'),
    {},
    asked,
  ),
  page(
    '/aigc/sparring-agent/report/scene',
    'agent-report-scence',
    () => import('@/pages/ai/sparring/report/SceneReport.vue'),
    {},
    asked,
  ),
  page(
    '/aigc/sparring-agent/report/ability',
    'agent-report-ability',
    () => import('@/pages/ai/sparring/report/LevelReport.vue'),
    {},
    asked,
  ),
  page(
    '/aigc/sparring-agent/report/project',
    'agent-report-project',
    () => import('@/pages/ai/sparring/report/LevelReport.vue'),
    {},
    asked,
  ),
  page(
    '/aigc/sparring-agent/records',
    'agent-record-list',
    () => import('@/pages/ai/sparring/records/RecordList.vue'),
    { keepAlive: true },
  ),
  page(
    '/aigc/sparring-agent/ranking',
    'agent-ranking',
    () => import('@/pages/ai/sparring/records/RankingPage.vue'),
    {},
    asked,
  ),
]
