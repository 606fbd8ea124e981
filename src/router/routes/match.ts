/*
 * Puts the competition screens under /match and a member's own and judging screens under
 * /profile/match. Two views are reachable from both branches under different route names, so a
 * change to either view shows in two places. The index goes through kept, which also takes a
 * component name, and the rest through page.
 */
import type { RouteRecordRaw } from 'vue-router'
import { kept } from '../keptRoute'
import { page } from '../page'

const keepAlive = true

/**
 * Opened by match-my-join-work with an id in the path and by profile-myworks without one, so the
 * view can't count on that param.
 */
const myWorks = () => import('@/pages/match/MyWorks.vue')
/**
 * Serves match-my-join and profile-matchlist. The names have to differ, because vue-router drops
 * the earlier record when a later one repeats its name.
 */
const myJoin = () => import('@/pages/match/MyJoin.vue')

/** Competitions, their works and the jury. */
export const matchRoutes: RouteRecordRaw[] = [
  kept('/match/index', 'match-index', 'MatchIndex', () => import('@/pages/match/MatchIndex.vue')),
  page('/match/detail/:id', 'match-detail', () => import('@/pages/match/MatchDetail.vue'), { keepAlive }),
  page('/match/prizeList/:id', 'match-prizeList', () => import('@/pages/match/MatchPrizeList.vue')),
  page('/match/awardWorks/:id', 'match-awardWorks', () => import('@/pages/match/MatchAwardWorks.vue'), { keepAlive }),
  page('/match/worksList/:id', 'match-worksList', () => import('@/pages/match/MatchWorksList.vue'), { keepAlive }),
  page('/match/worksDetail/:id', 'match-worksDetail', () => import('@/pages/match/WorksDetail.vue'), {
    keepAlive,
    playsFor: 'work',
  }),
  page('/match/reply/:id', 'match-reply', () => import('@/pages/match/MatchReply.vue')),
  page('/match/my-join', 'match-my-join', myJoin, { keepAlive }),
  page('/match/my-join-work/:id', 'match-my-join-work', myWorks, { keepAlive }),
  page('/match/match-my/:type', 'match-my', () => import('@/pages/match/MyLiked.vue'), { keepAlive }),

  page('/profile/match', 'profile-match', () => import('@/pages/match/judging/ProfileMyMatch.vue')),
  page('/profile/match/works', 'profile-myworks', myWorks, { keepAlive }),
  page('/profile/match/work/:id', 'profile-editworks', () => import('@/pages/match/EditWorks.vue')),
  page('/profile/match/competitions', 'profile-matchlist', myJoin, { keepAlive }),
  page('/profile/match/judges', 'profile-myjudges', () => import('@/pages/match/judging/MyJudges.vue'), { keepAlive }),
  page('/profile/match/score-table/:id', 'profile-scoretab', () => import('@/pages/match/judging/ScoreTab.vue')),
  page(
    '/profile/match/score/:businessId/:type?',
    'profile-scorenum',
    () => import('@/pages/match/judging/ScoreNum.vue'),
  ),
]
