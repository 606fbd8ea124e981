/*
 * Routes to what a class shares: rankings, album, discussions, files, medals, debates, clock-ins
 * and votes. Most addresses carry the id of what they show; the pages for a photo, clock-ins and
 * group files have no parameter and are flagged with `recordInQuery` instead. The views for votes
 * also serve the teachers' routes in classTeacher.ts, which pass them `isTeach`, so a change to
 * them concerns both sides.
 */
import type { RouteRecordRaw } from 'vue-router'
import { page } from '../page'

/**
 * Shorthand for the meta of pages whose path names no record, such as '/class/photo'.
 */
const recordInQuery = true

/** What the trainees of a class do together. */
export const classLifeRoutes: RouteRecordRaw[] = [
  page(
    '/class/rankinglist/:id/:rankingRule/:listType/:listDataIndex',
    'rankinglist',
    () => import('@/pages/activity/classLife/ClassRanking.vue'),
  ),
  page('/class/classAlbum/:id', 'classAlbum', () => import('@/pages/activity/classLife/ClassAlbum.vue')),
  page('/class/photo', 'classPhoto', () => import('@/pages/activity/classLife/ClassPhoto.vue'), { recordInQuery }),
  page('/class/discuss/:id', 'classDiscuss', () => import('@/pages/activity/classLife/ClassDiscuss.vue')),
  page('/class/thinking/:id', 'classThinking', () => import('@/pages/activity/classLife/ClassThinking.vue')),
  page('/class/file/:id', 'classFile', () => import('@/pages/activity/classLife/ClassFiles.vue')),
  page('/class/medal/:id/:memberId?', 'classMedal', () => import('@/pages/activity/classLife/ClassMedals.vue')),
  page('/class/debate/:classId/:id', 'classDebate', () => import('@/pages/activity/classLife/ClassDebate.vue')),
  page('/class/groupDiscuss/:classId/:id', 'groupDiscuss', () => import('@/pages/activity/classLife/GroupDiscuss.vue')),
  page('/class/clock', 'clock', () => import('@/pages/activity/classLife/GroupClockIns.vue'), { recordInQuery }),
  page('/class/groupFiles', 'groupFiles', () => import('@/pages/activity/classLife/GroupFiles.vue'), { recordInQuery }),
  page('/class/list/:id', 'classVotes', () => import('@/pages/activity/classLife/ClassVotes.vue')),
  page('/class/vote/:id', 'voteDetail', () => import('@/pages/activity/classLife/VoteDetail.vue')),
]
