import type { RouteRecordRaw } from 'vue-router'
import { store } from '@/store'

const page = (path: string, name: string, load: () => Promise<unknown>): RouteRecordRaw => ({ path: `/knowledge-pay/${path}`, name, component: load as never })

/** A list is as it was left when one comes back from what it opened. */
const kept = (view: string, route: RouteRecordRaw): RouteRecordRaw => Object.assign(route, { beforeEnter: () => { store.commit('ADD_KEEP_ROUTE', view) } })

/** The knowledge map, and what is paid for. */
export const knowledgePayRoutes: RouteRecordRaw[] = [
  { path: '/knowledge-map', name: 'knowledge-map', component: () => import('@/pages/knowledge-map/KnowledgeMap.vue'), meta: { title: '知识图谱', keepAlive: true } },
  kept('StudyOrder', page('study-order', 'study-order', () => import('@/pages/knowledge-pay/orders/StudyOrder.vue'))),
  page('study-order-detail/:id', 'study-order-detail', () => import('@/pages/knowledge-pay/orders/StudyOrderDetail.vue')),
  page('apply-for-refund/:id', 'apply-for-refund', () => import('@/pages/knowledge-pay/orders/ApplyForRefund.vue')),
  page('my-coin', 'my-coin', () => import('@/pages/knowledge-pay/coins/MyCoin.vue')),
  kept('CoinList', page('coin-list', 'coin-list', () => import('@/pages/knowledge-pay/coins/CoinList.vue'))),
  page('coin-detail', 'coin-detail', () => import('@/pages/knowledge-pay/coins/CoinDetail.vue')),
]
