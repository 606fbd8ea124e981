/*
 * Builds the director's pages through `page`, handing each call one of three ready meta objects.
 * All three come from one base, so both flags are always spelled out for a route. No route here
 * sets both flags to true.
 */
import type { RouteRecordRaw } from 'vue-router'
import { page } from '../page'

/**
 * The base for the two objects below. Several routes share each object, so an edit here reaches
 * all of them.
 */
const plain = { keepAlive: false, recordInQuery: false }
/**
 * The spread has to come first: the later key wins, which gives `keepAlive: true, recordInQuery:
 * false`.
 */
const keepAlive = { ...plain, keepAlive: true }
/**
 * The mirror case: `keepAlive: false, recordInQuery: true`.
 */
const recordInQuery = { ...plain, recordInQuery: true }

/** How a director follows the members below them. */
export const directorRoutes: RouteRecordRaw[] = [
  page('/director/team', 'directorTeamList', () => import('@/pages/director/team/TeamList.vue'), plain),
  page('/director/tasks', 'directorTaskList', () => import('@/pages/director/team/TaskList.vue'), keepAlive),
  page(
    '/director/tasks/members',
    'directorTaskMembers',
    () => import('@/pages/director/team/TaskMembers.vue'),
    keepAlive,
  ),
  page(
    '/director/tasks/member',
    'directorPersonalTaskList',
    () => import('@/pages/director/team/PersonalTaskList.vue'),
    keepAlive,
  ),
  page(
    '/director/task',
    'directorPersonalTaskDetail',
    () => import('@/pages/director/team/PersonalTaskDetail.vue'),
    recordInQuery,
  ),
  page(
    '/director/reminder',
    'directorStudyReminder',
    () => import('@/pages/director/team/StudyReminder.vue'),
    recordInQuery,
  ),
  page(
    '/director/finish-status',
    'directorFinishStatus',
    () => import('@/pages/director/team/StudentFinishStatus.vue'),
    plain,
  ),
  page(
    '/director/learning-situation',
    'directorLearningSituation',
    () => import('@/pages/director/team/LearningGeneralSituation.vue'),
    keepAlive,
  ),
  page(
    '/center/lecturer/dashboard-detail/:title/:kind',
    'indexInfo',
    () => import('@/pages/director/indicators/IndexInfo.vue'),
    recordInQuery,
  ),
]
