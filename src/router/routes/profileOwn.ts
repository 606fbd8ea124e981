import type { RouteRecordRaw } from 'vue-router'

const keepAlive = true

/** What a member has kept, and a lecturer's own pages. */
export const profileOwnRoutes: RouteRecordRaw[] = [
  {
    path: '/profile/myCollection/:id?',
    name: 'myCollection',
    meta: { keepAlive },
    component: () => import('@/pages/profile/own/MyCollection.vue'),
  },
  {
    path: '/profile/myLecturer',
    name: 'profile-lecturer',
    meta: { keepAlive },
    component: () => import('@/pages/profile/own/MyLecturer.vue'),
  },
  {
    path: '/profile/lecturerEdit/:type/:id',
    name: 'profile-lecturerEdit',
    component: () => import('@/pages/profile/own/MyLecturerEdit.vue'),
  },
  // A course tells by this name that the learner came from their tasks.
  {
    path: '/profile/myTasks',
    name: 'profile-mytasks',
    meta: { keepAlive },
    component: () => import('@/pages/tasks/StudyTasks.vue'),
  },
]
