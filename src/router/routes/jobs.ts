import type { RouteRecordRaw } from 'vue-router'

const keepAlive = true

/** The member's position, and what lecturers teach online. */
export const jobRoutes: RouteRecordRaw[] = [
  {
    path: '/profile/jobs',
    name: 'profileJobs',
    meta: { keepAlive },
    component: () => import('@/components/TabView/index.vue'),
    children: [
      { path: 'job', name: 'profileJob', meta: { titleKey: 0, keepAlive }, component: () => import('@/pages/profile/jobs/MyJob.vue') },
      { path: 'progress', name: 'profileProgress', meta: { titleKey: 1, keepAlive }, component: () => import('@/pages/profile/jobs/JobProgress.vue') },
    ],
  },
  {
    path: '/profile/manual/:id',
    name: 'profileManual',
    meta: { title: '岗位说明书' },
    component: () => import('@/pages/profile/jobs/JobManual.vue'),
    beforeEnter: async (to, from) => (await import('@/pages/profile/jobs/manualEntrance')).checkManual(to, from),
  },
  { path: '/center/lecturer/online/:lecturerId', name: 'centerLecturerOnline', meta: { keepAlive }, component: () => import('@/pages/profile/lecturer/LecturerCourses.vue') },
]
