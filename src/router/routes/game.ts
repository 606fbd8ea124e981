/*
 * Builds the quiz game's pages through `page`, each with a fixed title in its meta. The two duel
 * pages pass `undefined` for the name, so links to them go by path.
 */
import type { RouteRecordRaw } from 'vue-router'
import { page } from '../page'

/**
 * The order of params differs between pages: `gameRank` puts the type before the optional game id,
 * while `gameFinish` puts the game id first. Paths written by hand must follow each pattern.
 */
export const gameRoutes: RouteRecordRaw[] = [
  page('/game', 'game', () => import('@/pages/game/GameIndex.vue'), { title: '答题游戏' }),
  page('/gameList/:type', 'gameList', () => import('@/pages/game/GameList.vue'), { title: '游戏列表' }),
  page('/gameSectionList/:gameId', 'gameSectionList', () => import('@/pages/game/GameSectionList.vue'), {
    title: '关卡列表',
  }),
  page('/gameQuestion/:gameId/:order/:type', 'gameQuestion', () => import('@/pages/game/GameAnswer.vue'), {
    title: '答题',
  }),
  page('/gameFinish/:gameId/:type/:status', 'gameFinish', () => import('@/pages/game/GameFinish.vue'), {
    title: '答题完成',
  }),
  page('/gameReview/:gameId', 'gameReview', () => import('@/pages/game/GameReview.vue'), { title: '本关回顾' }),
  page('/gameRank/:type/:gameId?', 'gameRank', () => import('@/pages/game/GameRank.vue'), { title: '排行榜' }),
  page('/game/goPk/:id', undefined, () => import('@/pages/game/GameGoPk.vue'), { title: '答题对战' }),
  page('/game/waitingGame/:type/:gameId/:id/:role/:from', undefined, () => import('@/pages/game/GameWaiting.vue'), {
    title: '答题挑战',
  }),
]
