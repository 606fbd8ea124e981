/*
 * Sets up the knowledge map and the pages for orders, refunds and coins. Two lists, orders and
 * coins, also get a guard that commits their view name to the store on entry. The map sets
 * `keepAlive` in its meta instead.
 */
import type { RouteRecordRaw } from 'vue-router'
import { store } from '@/store'
import { page } from '../page'

/** A list is as it was left when one comes back from what it opened. */
const kept = (view: string) => ({
  // Runs before the router loads the page, so the name is in the store by the time the page is
  // created. It returns nothing, which lets the navigation go on. The callers' empty `{}` fills
  // the place of the meta, so that this object lands in the one after it.
  beforeEnter: () => {
    store.commit('ADD_KEEP_ROUTE', view)
  },
})

/** The knowledge map, and what is paid for. */
export const knowledgePayRoutes: RouteRecordRaw[] = [
  {
    path: '/knowledge-map',
    name: 'knowledge-map',
    component: () => import('@/pages/knowledge-map/KnowledgeMap.vue'),
    meta: { title: '知识图谱', keepAlive: true },
  },
  page(
    '/knowledge-pay/study-order',
    'study-order',
    () => import('@/pages/knowledge-pay/orders/StudyOrder.vue'),
    {},
    kept('StudyOrder'),
  ),
  page(
    '/knowledge-pay/study-order-detail/:id',
    'study-order-detail',
    () => import('@/pages/knowledge-pay/orders/StudyOrderDetail.vue'),
  ),
  page(
    '/knowledge-pay/apply-for-refund/:id',
    'apply-for-refund',
    () => import('@/pages/knowledge-pay/orders/ApplyForRefund.vue'),
  ),
  page('/knowledge-pay/my-coin', 'my-coin', () => import('@/pages/knowledge-pay/coins/MyCoin.vue')),
  page(
    '/knowledge-pay/coin-list',
    'coin-list',
    () => import('@/pages/knowledge-pay/coins/CoinList.vue'),
    {},
    kept('CoinList'),
  ),
  page('/knowledge-pay/coin-detail', 'coin-detail', () => import('@/pages/knowledge-pay/coins/CoinDetail.vue')),
]
