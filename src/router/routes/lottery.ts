/*
 * Builds the pages for draws, prizes and notices through `page`; all but the draw itself set a
 * fixed title. Some names differ from their paths, such as `lotteryRecode` for `/lottery-record`,
 * so links by name must copy them exactly.
 */
import type { RouteRecordRaw } from 'vue-router'
import { page } from '../page'

export const lotteryRoutes: RouteRecordRaw[] = [
  page('/lottery/:type/:id', 'lottery', () => import('@/pages/lottery/Lottery.vue')),
  page('/lottery-record', 'lotteryRecode', () => import('@/pages/lottery/LotteryRecord.vue'), { title: '抽奖记录' }),
  page('/exchange/:id', 'lotteryExchange', () => import('@/pages/lottery/ExchangePrize.vue'), { title: '立即兑换' }),
  page('/exchange-detail/:id', 'exchangeDetail', () => import('@/pages/lottery/ExchangeDetail.vue'), {
    title: '兑换详情',
  }),
  page('/lottery-notice/:id', 'lotteryNotice', () => import('@/pages/lottery/LotteryNotice.vue'), {
    title: '活动须知',
  }),
]
