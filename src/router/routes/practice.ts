import type { RouteRecordRaw } from 'vue-router'

const page = (path: string, name: string, component: () => Promise<unknown>, more: object = {}) => ({ path, name, props: true, component, ...more }) as RouteRecordRaw

const voice = () => import('@/pages/ai/practice/dialogue/VoicePractice.vue')

/** The spoken dialogue practice. */
export const practiceRoutes: RouteRecordRaw[] = [
  page('/aigc/ai-practice', 'ai-practice', () => import('@/pages/ai/practice/PracticeIndex.vue')),
  page('/aigc/practice/list', 'ai-practice-list', () => import('@/pages/ai/practice/PracticeList.vue'), { meta: { keepAlive: true } }),
  page('/aigc/task/detail/:taskId', 'ai-practice-task', () => import('@/pages/ai/practice/TaskDetail.vue')),
  page('/aigc/practice/rank/:id', 'ai-practice-rank', () => import('@/pages/ai/practice/RankCard.vue')),
  page('/aigc/practice/voice/:taskId', 'ai-practice-voice', voice),
  page('/aigc/practice/digital/:taskId', 'ai-practice-digital', voice, { props: ({ params }: { params: object }) => ({ ...params, digital: true }) }),
]
