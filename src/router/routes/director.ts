import type { RouteRecordRaw } from 'vue-router'

const page = (path: string, name: string, component: () => Promise<unknown>, keepAlive = false, recordInQuery = false) => ({ path, name, meta: { keepAlive, recordInQuery }, component }) as RouteRecordRaw
const keepAlive = true

/** How a director follows the members below them. */
export const directorRoutes: RouteRecordRaw[] = [
  page('/director/team', 'directorTeamList', () => import('@/pages/director/team/TeamList.vue')),
  page('/director/tasks', 'directorTaskList', () => import('@/pages/director/team/TaskList.vue'), keepAlive),
  page('/director/tasks/members', 'directorTaskMembers', () => import('@/pages/director/team/TaskMembers.vue'), keepAlive),
  page('/director/tasks/member', 'directorPersonalTaskList', () => import('@/pages/director/team/PersonalTaskList.vue'), keepAlive),
  page('/director/task', 'directorPersonalTaskDetail', () => import('@/pages/director/team/PersonalTaskDetail.vue'), false, true),
  page('/director/reminder', 'directorStudyReminder', () => import('@/pages/director/team/StudyReminder.vue'), false, true),
  page('/director/finish-status', 'directorFinishStatus', () => import('@/pages/director/team/StudentFinishStatus.vue')),
  page('/director/learning-situation', 'directorLearningSituation', () => import('@/pages/director/team/LearningGeneralSituation.vue'), keepAlive),
  page('/center/lecturer/dashboard-detail/:title/:kind', 'indexInfo', () => import('@/pages/director/indicators/IndexInfo.vue'), false, true),
]
