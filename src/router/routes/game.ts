import type { RouteRecordRaw } from 'vue-router'

const page = (path: string, name: string | undefined, title: string, component: () => Promise<unknown>): RouteRecordRaw => ({ path, name, meta: { title }, component: component as never })

export const gameRoutes: RouteRecordRaw[] = [
  page('/game', 'game', '答题游戏', () => import('@/pages/game/GameIndex.vue')),
  page('/gameList/:type', 'gameList', '游戏列表', () => import('@/pages/game/GameList.vue')),
  page('/gameSectionList/:gameId', 'gameSectionList', '关卡列表', () => import('@/pages/game/GameSectionList.vue')),
  page('/gameQuestion/:gameId/:order/:type', 'gameQuestion', '答题', () => import('@/pages/game/GameAnswer.vue')),
  page('/gameFinish/:gameId/:type/:status', 'gameFinish', '答题完成', () => import('@/pages/game/GameFinish.vue')),
  page('/gameReview/:gameId', 'gameReview', '本关回顾', () => import('@/pages/game/GameReview.vue')),
  page('/gameRank/:type/:gameId?', 'gameRank', '排行榜', () => import('@/pages/game/GameRank.vue')),
  page('/game/goPk/:id', undefined, '答题对战', () => import('@/pages/game/GameGoPk.vue')),
  page('/game/waitingGame/:type/:gameId/:id/:role/:from', undefined, '答题挑战', () => import('@/pages/game/GameWaiting.vue')),
]
