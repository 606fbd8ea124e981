/*
 * Routes for reading questions, discussions, files and topics. Most views are flagged for the view
 * cache directly, while the topic search goes through `kept`, so it begins anew whenever it is
 * opened.
 */
import type { RouteRecordRaw } from 'vue-router'
import { kept } from '../keptRoute'

const keepAlive = true

/** Reading the Q&A. */
export const askRoutes: RouteRecordRaw[] = [
  { path: '/ask', name: 'ask', meta: { keepAlive }, component: () => import('@/pages/ask/AskIndex.vue') },
  {
    path: '/qDetails/:id/:type?',
    name: 'qDetails',
    meta: { keepAlive },
    component: () => import('@/pages/ask/QuestionDetails.vue'),
  },
  {
    path: '/dDetails/:id/:type?',
    name: 'dDetails',
    props: true,
    // With `props: true` the view receives `id` and `type` from the address as its props.
    component: () => import('@/pages/ask/DiscussDetails.vue'),
  },
  { path: '/askFile/:id/:type', name: 'AskFiler', props: true, component: () => import('@/pages/ask/AskFiler.vue') },
  {
    path: '/topicSquare/:pushType?',
    name: 'topicSquare',
    meta: { keepAlive },
    component: () => import('@/pages/ask/AskTopicSquare.vue'),
  },
  kept('/tagSearch', 'tagSearch', 'TopicSearch', () => import('@/pages/ask/TopicSearch.vue')),
  {
    path: '/topicDetails/:id',
    name: 'topicDetails',
    meta: { keepAlive, leadsBack: true },
    component: () => import('@/pages/ask/TopicDetails.vue'),
  },
]
