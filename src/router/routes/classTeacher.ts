/*
 * Routes for running classes: lists, sign-ins, trainees, notices, draws, votes, reports and
 * statistics. Several addresses share a view and differ in the fixed props they give it, which
 * tell the view what it is opened for. Fixed props take the place of the address's parameters:
 * under '/profile/list/:id' the view gets `isTeach` as a prop, but has to read the id from the
 * route. The trainees' pages are nested, so they show inside their parent's view.
 */
import type { RouteRecordRaw } from 'vue-router'
import { page } from '../page'

/**
 * Set on the trainees' page and on its three children. keepFlaggedViews reads the outermost
 * matched record only, so for '/profile/trainees/5/group' it is the parent's flag and component
 * name that reach the store.
 */
const keepAlive = true
/**
 * Used for notices, draws and trainee figures, whose paths have no parameter, but also for
 * '/profile/vote/edit/:id/:type', which has two.
 */
const recordInQuery = true
/**
 * Serves two addresses: '/classListNew' opens it plain, '/class/votes' with `forVotes` set.
 */
const classList = () => import('@/pages/activity/classTeacher/ClassListNew.vue')
/**
 * One view for both rates: `kind` is 'join' under '/class/statistics/join' and 'graduation' under
 * '/class/statistics/graduation'. Another kind would need a route of its own here.
 */
const rates = () => import('@/pages/activity/classTeacher/statistics/ClassRates.vue')

/** Training classes as their teachers and lecturers run them. */
export const classTeacherRoutes: RouteRecordRaw[] = [
  page('/classListNew', 'classListNew', classList),
  page(
    '/classDetailsNew/:classId',
    'classDetailsNew',
    () => import('@/pages/activity/classTeacher/ClassDetailsNew.vue'),
  ),
  page(
    '/profile/train/sign/:classId',
    'profile-train-sign',
    () => import('@/pages/activity/classTeacher/signs/ProfileSigns.vue'),
  ),
  {
    ...page(
      '/profile/trainees/:classId',
      'profile-trainees',
      () => import('@/pages/activity/classTeacher/trainees/ProfileTrainees.vue'),
      { keepAlive },
    ),
    children: [
      page(
        '/profile/trainees/:classId/phonebook',
        'profile-trainees-phonebook-new',
        () => import('@/pages/activity/classTeacher/trainees/ProfilePhonebook.vue'),
        { keepAlive },
      ),
      page(
        '/profile/trainees/:classId/group',
        'profile-trainees-group-new',
        () => import('@/pages/activity/classTeacher/trainees/ProfileGroups.vue'),
        { keepAlive },
      ),
      page(
        '/profile/trainees/:classId/report',
        'profile-trainees-report-new',
        () => import('@/pages/activity/classTeacher/trainees/ProfileReport.vue'),
        { keepAlive },
      ),
    ],
  } as RouteRecordRaw,
  page(
    '/profile/trainee',
    'profile-trainees-detail',
    () => import('@/pages/activity/classTeacher/trainees/ProfileTraineesDetail.vue'),
  ),

  page('/class/notices', 'noticeList', () => import('@/pages/activity/classTeacher/notices/NoticeList.vue'), {
    recordInQuery,
  }),
  page(
    '/class/notice/details',
    'noticeDetails',
    () => import('@/pages/activity/classTeacher/notices/NoticeDetials.vue'),
    { title: 'teacherStrings.notices.details', recordInQuery },
  ),
  page('/class/notice/edit', 'noticeEdit', () => import('@/pages/activity/classTeacher/notices/NoticeEdit.vue'), {
    recordInQuery,
  }),
  page('/class/draws', 'drawList', () => import('@/pages/activity/classTeacher/draws/DrawList.vue'), { recordInQuery }),
  page('/class/draw/edit', 'drawEdit', () => import('@/pages/activity/classTeacher/draws/DrawEdit.vue'), {
    recordInQuery,
  }),
  page('/class/draw/winners', 'drawDetails', () => import('@/pages/activity/classTeacher/draws/DrawWinners.vue'), {
    title: 'teacherStrings.draws.winnersTitle',
    recordInQuery,
  }),
  page(
    '/class/draw/prizes',
    'drawPersonalDetails',
    () => import('@/pages/activity/classTeacher/draws/DrawPersonal.vue'),
    { recordInQuery },
  ),

  page('/class/votes', 'voteList', classList, {}, { props: { forVotes: true } }),
  page(
    '/profile/list/:id',
    'profileVotes',
    () => import('@/pages/activity/classLife/ClassVotes.vue'),
    {},
    { props: { isTeach: true } },
  ),
  page('/profile/vote/edit/:id/:type', 'voteEdit', () => import('@/pages/activity/classTeacher/votes/VoteEdit.vue'), {
    recordInQuery,
  }),
  page(
    '/profile/vote/:id',
    'voteDetailTeach',
    () => import('@/pages/activity/classLife/VoteDetail.vue'),
    {},
    { props: { isTeach: true } },
  ),

  page('/class/report/:id', 'classReport', () => import('@/pages/activity/classTeacher/report/ClassReport.vue')),
  page('/class/reportAdd/:id', 'classReportAdd', () => import('@/pages/activity/classTeacher/report/ReportAdd.vue')),

  page(
    '/class/statistics/classes',
    'classStatistics',
    () => import('@/pages/activity/classTeacher/statistics/ClassFigures.vue'),
  ),
  page(
    '/class/statistics/trainees',
    'traineeStatistics',
    () => import('@/pages/activity/classTeacher/statistics/TraineeFigures.vue'),
    { recordInQuery },
  ),
  page('/class/statistics/join', 'joinStatistics', rates, {}, { props: { kind: 'join' } }),
  page('/class/statistics/graduation', 'graduationStatistics', rates, {}, { props: { kind: 'graduation' } }),
]
