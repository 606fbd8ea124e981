import type { RouteRecordRaw } from 'vue-router'

const page = (path: string, name: string, component: () => Promise<unknown>, title?: string): RouteRecordRaw => ({ path, name, meta: title ? { title } : {}, component: component as never })

export const lotteryRoutes: RouteRecordRaw[] = [
  page('/lottery/:type/:id', 'lottery', () => import('@/pages/lottery/Lottery.vue')),
  page('/lottery-record', 'lotteryRecode', () => import('@/pages/lottery/LotteryRecord.vue'), '抽奖记录'),
  page('/exchange/:id', 'lotteryExchange', () => import('@/pages/lottery/ExchangePrize.vue'), '立即兑换'),
  page('/exchange-detail/:id', 'exchangeDetail', () => import('@/pages/lottery/ExchangeDetail.vue'), '兑换详情'),
  page('/lottery-notice/:id', 'lotteryNotice', () => import('@/pages/lottery/LotteryNotice.vue'), '活动须知'),
]
