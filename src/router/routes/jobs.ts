/*
 * Gathers the pages on a member's position, the study plans, a lecturer's courses and a server
 * page. The position pages are tabs under a common parent, which redirects to the first of them.
 * Three study plan addresses share one component and are told apart by a `kind` prop.
 */
import type { RouteRecordRaw } from 'vue-router'
import { kept } from '../keptRoute'

const keepAlive = true

/**
 * The object form of `props` passes just `kind`. Params such as `:id` aren't turned into props, so
 * the page has to read them from the route.
 */
const studyPlan = (path: string, name: string, kind: string): RouteRecordRaw => ({
  path,
  name,
  props: { kind },
  component: () => import('@/pages/profile/plans/StudyPlan.vue'),
})

/** The member's position, what is studied for it, and what lecturers teach online. */
export const jobRoutes: RouteRecordRaw[] = [
  {
    path: '/profile/jobs',
    name: 'profileJobs',
    meta: { keepAlive },
    redirect: { name: 'profileJob' },
    // Opening `/profile/jobs` lands on `profileJob`, shown inside this tab view. The children's
    // `titleKey` values 0 and 1 follow their order here.
    component: () => import('@/components/TabView/index.vue'),
    children: [
      {
        path: '/profile/jobs/job',
        name: 'profileJob',
        meta: { titleKey: 0, keepAlive },
        component: () => import('@/pages/profile/jobs/MyJob.vue'),
      },
      {
        path: '/profile/jobs/progress',
        name: 'profileProgress',
        meta: { titleKey: 1, keepAlive },
        component: () => import('@/pages/profile/jobs/JobProgress.vue'),
      },
    ],
  },
  {
    path: '/profile/manual/:id',
    name: 'profileManual',
    meta: { title: '岗位说明书' },
    component: () => import('@/pages/profile/jobs/JobManual.vue'),
    // The check is loaded on the first entry and its result decides the navigation. The router
    // doesn't run `beforeEnter` again when only params change, as from `/profile/manual/1` to
    // `/profile/manual/2`.
    beforeEnter: async (to, from) => (await import('@/pages/profile/jobs/manualEntrance')).checkManual(to, from),
  },
  kept(
    '/center/lecturer/online/:lecturerId',
    'centerLecturerOnline',
    'CenterLecturerOnline',
    () => import('@/pages/profile/lecturer/LecturerCourses.vue'),
  ),
  studyPlan('/branch-post-learning-detail/:id/:parentId?', 'branch-post-learning-detail', 'position'),
  studyPlan('/profile/talent/duty-study', 'talent-duty-study', 'duty'),
  studyPlan('/profile/talent/group-study-detail/:id/:name', 'talent-group-study-detail', 'group'),
  {
    path: '/branch-post-learning-audit/:parentId/:positionId',
    name: 'branch-post-learning-audit',
    component: () => import('@/pages/profile/plans/PlanAudit.vue'),
  },
  { path: '/paasrend/:id', name: 'paasrend', component: () => import('@/pages/home/branch/ServerPage.vue') },
]
