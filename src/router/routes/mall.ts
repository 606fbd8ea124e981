/*
 * Lists the routes of the points mall, from its home page through notices, categories and goods to
 * the order and its result. Each import stands in a function, so it runs when that function is
 * called and not while this list's source is being read.
 */
import type { RouteRecordRaw } from 'vue-router'
import { page } from '../page'

/**
 * Lets the meta objects use the shorthand; the detail, order and result screens leave the flag
 * unset.
 */
const keepAlive = true

/**
 * Params without a question mark are required: /integral-mall/list/3 alone doesn't match the
 * category route, which wants a name after the id.
 */
export const mallRoutes: RouteRecordRaw[] = [
  page('/integral-mall/index', 'integral-mall-index', () => import('@/pages/integral-mall/MallHome.vue'), {
    title: '积分商城',
    keepAlive,
  }),
  page('/integral-mall/noticeList', 'integral-mall-noticeList', () => import('@/pages/integral-mall/NoticeList.vue'), {
    title: '',
    keepAlive,
  }),
  page(
    '/integral-mall/noticeDetails/:id',
    'integral-mall-noticeDetails',
    () => import('@/pages/integral-mall/NoticeDetail.vue'),
    { title: '公告详情' },
  ),
  page('/integral-mall/list/:id/:name', 'integral-mall-list', () => import('@/pages/integral-mall/MallCategory.vue'), {
    title: '自定义分类',
    keepAlive,
  }),
  page('/integral-mall/detail/:id', 'integral-mall-detail', () => import('@/pages/integral-mall/GoodsDetail.vue'), {
    title: '商品详情',
  }),
  page('/integral-mall/order/:id', 'integral-mall-order', () => import('@/pages/integral-mall/OrderConfirm.vue'), {
    title: '确认订单',
  }),
  page(
    '/integral-mall/orderResult',
    'integral-mall-orderResult',
    () => import('@/pages/integral-mall/OrderResult.vue'),
    { title: '兑换成功' },
  ),
]
