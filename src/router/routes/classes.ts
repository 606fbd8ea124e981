/*
 * Routes to a class's details, sign-up, calendar, progress, tasks and book, and to the list of
 * classes. The details stay in the view cache by their flag alone, while the list goes through
 * `kept` and so forgets its state after a visit. The name 'classDetails' must stay as it is:
 * preview.ts looks it up to decide whether guests may see a class.
 */
import type { RouteRecordRaw } from 'vue-router'
import { kept } from '../keptRoute'
import { page } from '../page'

/** A training class as its trainees see it. */
export const classRoutes: RouteRecordRaw[] = [
  page(
    '/classdetails/:id',
    'classDetails',
    () => import('@/pages/activity/classes/ClassDetails.vue'),
    { keepAlive: true },
    {
      // The check is imported on the first entry, and its answer decides whether the page opens.
      // If that import fails, the navigation fails with it.
      beforeEnter: async (to, from) => (await import('@/pages/activity/classes/entrance')).checkEntrance(to, from),
    },
  ),
  page('/class/signup/:id', 'signup', () => import('@/pages/activity/classes/SignUp.vue')),
  page('/class/calendar/:id', 'classCalendar', () => import('@/pages/activity/classes/ClassCalendar.vue')),
  page('/class/info/:id', 'classInfo', () => import('@/pages/activity/classes/ClassInfo.vue')),
  page('/class/sign/:id', 'classSign', () => import('@/pages/activity/classes/ClassSigns.vue')),
  page('/class/progress/:id', 'classProgress', () => import('@/pages/activity/classes/ClassProgress.vue')),
  page('/class/todo/:id', 'classTodoList', () => import('@/pages/activity/classes/ClassTodos.vue')),
  page('/class/mi/:id', 'classMentions', () => import('@/pages/activity/classes/ClassMentions.vue')),
  page('/class/classBook/:id', 'classBook', () => import('@/pages/activity/classes/ClassBook.vue')),
  kept(
    '/activity/classes/list',
    'activity-classes-list',
    'ActivityClassList',
    () => import('@/pages/activity/classes/ActivityClassList.vue'),
  ),
]
