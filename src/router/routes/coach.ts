/*
 * Ties the coach addresses to pages that are each fetched by a dynamic import when the route is
 * first entered. The home page is the only one that carries the `keepAlive` meta; the rest set no
 * meta at all. Pages about one item read it from the path.
 */
import type { RouteRecordRaw } from 'vue-router'

const keepAlive = true

/** The practice coach. */
export const coachRoutes: RouteRecordRaw[] = [
  {
    path: '/aigc/coach',
    name: 'coach',
    meta: { keepAlive },
    component: () => import('@/pages/ai/coach/CoachHome.vue'),
  },
  {
    path: '/aigc/coach/question-feedback',
    name: 'coach-question-feedback',
    component: () => import('@/pages/ai/coach/QuestionFeedback.vue'),
  },
  { path: '/aigc/coach/source', name: 'coach-file-view', component: () => import('@/pages/ai/coach/FileView.vue') },
  { path: '/aigc/coach/detail/:id', name: 'coach-detail', component: () => import('@/pages/ai/coach/CoachDetail.vue') },
  {
    path: '/aigc/coach/wrong/:id',
    name: 'coach-wrong-practise',
    component: () => import('@/pages/ai/coach/WrongPractise.vue'),
  },
  {
    path: '/aigc/coach/practise/:id/:type',
    name: 'coach-practise-question',
    // Both parts are required: `/aigc/coach/practise/7` without a type matches no record in this
    // list.
    component: () => import('@/pages/ai/coach/practise/PractiseQuestion.vue'),
  },
  {
    path: '/aigc/coach/course-practise/:id/:type',
    name: 'course-practise-question',
    component: () => import('@/pages/ai/coach/practise/CoursePractiseQuestion.vue'),
  },
]
