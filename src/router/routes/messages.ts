/*
 * Builds most of its entries as plain records around one common meta object, while the agency page
 * goes through kept with a component name.
 */
import type { RouteRecordRaw } from 'vue-router'
import { kept } from '../keptRoute'

/**
 * One object serves five records, so changing it in place would reach all five.
 */
const meta = { keepAlive: true }

/** What waits for the member: messages, to-dos and study tasks. */
export const messageRoutes: RouteRecordRaw[] = [
  { path: '/message', name: 'message', meta, component: () => import('@/pages/messages/HomeMessage.vue') },
  {
    path: '/message/details/:id?',
    name: 'message-details',
    props: true,
    // The path's params arrive as props; /message/details matches too and then brings no id.
    component: () => import('@/pages/messages/MessageDetails.vue'),
  },
  { path: '/notice', name: 'message-notice', meta, component: () => import('@/pages/messages/HomeNotice.vue') },
  { path: '/my', name: 'message-my', meta, component: () => import('@/pages/messages/HomeMy.vue') },
  kept('/agency', 'agency', 'HomeAgency', () => import('@/pages/messages/Agency.vue')),
  { path: '/task/todo', name: 'task-todo', meta, component: () => import('@/pages/tasks/TaskStudy.vue') },
  { path: '/task/study', name: 'task-study', meta, component: () => import('@/pages/tasks/StudyTasks.vue') },
]
