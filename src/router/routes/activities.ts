/*
 * Maps addresses to the activity centre, the lists of exams and research, questionnaires and
 * practice. Pages built with `kept` stay as they were left while something they led to is open;
 * those built with `page` carry no such flag here. Both practice writing pages share one guard,
 * whose check is imported when somebody enters. Vue-router runs such a guard on entering a route,
 * not when just the parameters change, so going from one id to another on the same page doesn't
 * repeat the check.
 */
import type { NavigationGuardWithThis, RouteRecordRaw } from 'vue-router'
import { kept } from '../keptRoute'
import { page } from '../page'

/** Who may not practise doesn't get in. */
const checkPractice: NavigationGuardWithThis<undefined> = async (to, from) =>
  (await import('@/pages/activity/practice/entrance')).checkEntrance(to, from)

/**
 * These loaders are handed on without being called. Writing `examList()` in the table would fetch
 * the page as soon as the table is built.
 */
const examList = () => import('@/pages/activity/list/ActivityExamList.vue')
const researchList = () => import('@/pages/activity/list/ActivityResearchResearchList.vue')

/** Questionnaires, practice and the lists of activities. */
export const activityRoutes: RouteRecordRaw[] = [
  kept(
    '/activity/centre',
    'activity-centre',
    'ActivityCentre',
    () => import('@/pages/activity/centre/ActivityCentre.vue'),
  ),
  kept('/activity/exam-list', 'activity-exam-list', 'ActivityExamList', examList),
  page('/activity/research-list', 'activity-research-list', researchList),
  page(
    '/activity/research/:id/:businessId/:type?',
    'activity-research',
    () => import('@/pages/activity/research/Investigation.vue'),
  ),

  page('/exam/practice/index', 'exam-practice-index', () => import('@/pages/activity/practice/MockTestList.vue')),
  { path: '/question-bank/index', redirect: { name: 'exam-practice-index' } },
  page('/exam/practice/own', 'exam-practice-own', () => import('@/pages/activity/practice/PracticeIndex.vue')),
  page('/exam/practice/wrong', 'exam-practice-wrong', () => import('@/pages/activity/practice/PracticeWrong.vue')),
  page(
    '/exam/practice/write/:from/:id/:type',
    'exam-practice-write',
    () => import('@/pages/activity/practice/PracticeWrite.vue'),
    {},
    { beforeEnter: checkPractice },
  ),
  page(
    '/exam/practice/write-pc/:from/:id/:type',
    'exam-practice-write-pc',
    () => import('@/pages/activity/practice/PracticeWritePc.vue'),
    {},
    { beforeEnter: checkPractice },
  ),
  page(
    '/exam/practice/dashboard/:from/:qId/:uId',
    'exam-practice-dashboard',
    () => import('@/pages/activity/practice/PracticeDashboard.vue'),
  ),
  page(
    '/exam/practice/dashboard-pc/:from/:qId/:uId',
    'exam-practice-dashboard-pc',
    () => import('@/pages/activity/practice/PracticeDashboardPc.vue'),
  ),
]
