/*
 * Gives each practice screen its props from the address, by way of addressProps. Voice and digital
 * practice share one loader for the dialogue and another for the review, and the digital routes
 * add a flag by which the view can tell them apart. A change to either shared view therefore
 * touches both kinds, while open practice has views of its own.
 */
import type { RouteLocationNormalized, RouteRecordRaw } from 'vue-router'
import { addressProps } from '../addressProps'
import { page } from '../page'

/** What the page shows stands in its address. */
const asked = { props: addressProps }
/**
 * The flag follows the spread, so it wins over a value of the same name from the address. For
 * /aigc/practice/digital/7 the view gets what addressProps draws from the route, plus digital:
 * true.
 */
const digital = { props: (route: RouteLocationNormalized) => ({ ...addressProps(route), digital: true }) }

/**
 * Behind ai-practice-voice and ai-practice-digital; of these two routes only the latter sets the
 * flag itself.
 */
const voice = () => import('@/pages/ai/practice/dialogue/VoicePractice.vue')
/**
 * Paired in the same way, but its paths carry :id where those of the dialogue carry :taskId.
 */
const voiceReview = () => import('@/pages/ai/practice/review/VoiceReview.vue')

/** The spoken dialogue practice. */
export const practiceRoutes: RouteRecordRaw[] = [
  page('/aigc/ai-practice', 'ai-practice', () => import('@/pages/ai/practice/PracticeIndex.vue'), {}, asked),
  page(
    '/aigc/practice/list',
    'ai-practice-list',
    () => import('@/pages/ai/practice/PracticeList.vue'),
    { keepAlive: true },
    asked,
  ),
  page('/aigc/task/detail/:taskId', 'ai-practice-task', () => import('@/pages/ai/practice/TaskDetail.vue'), {}, asked),
  page('/aigc/practice/rank/:id', 'ai-practice-rank', () => import('@/pages/ai/practice/RankCard.vue'), {}, asked),
  page('/aigc/practice/voice/:taskId', 'ai-practice-voice', voice, {}, asked),
  page('/aigc/practice/digital/:taskId', 'ai-practice-digital', voice, {}, digital),
  page(
    '/aigc/practice/open/:taskId',
    'ai-practice-open',
    () => import('@/pages/ai/practice/talk/OpenPractice.vue'),
    {},
    asked,
  ),
  page('/aigc/practice/review/voice/:id', 'ai-practice-voice-review', voiceReview, {}, asked),
  page('/aigc/practice/review/digital/:id', 'ai-practice-digital-review', voiceReview, {}, digital),
  page(
    '/aigc/practice/review/open/:id',
    'ai-practice-open-review',
    () => import('@/pages/ai/practice/talk/OpenReview.vue'),
    {},
    asked,
  ),
  page(
    '/aigc/analyze/:recordId',
    'ai-practice-analysis',
    () => import('@/pages/ai/practice/result/AnalyzePage.vue'),
    {},
    asked,
  ),
  page(
    '/aigc/question/analyze/:id',
    'ai-practice-question',
    () => import('@/pages/ai/practice/result/QuestionAnalyze.vue'),
    {},
    asked,
  ),
  page(
    '/aigc/courseware/:id',
    'aigc-agent-courseware-view',
    () => import('@/pages/ai/practice/courseware/CoursewareView.vue'),
    {},
    asked,
  ),
]
