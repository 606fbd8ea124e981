import type { RouteMeta, RouteRecordRaw } from 'vue-router'

const keepAlive = true
const page = (path: string, title: string, component: () => Promise<unknown>, meta: RouteMeta = {}): RouteRecordRaw =>
  ({ path: `/integral-mall/${path}`, name: `integral-mall-${path.split('/')[0]}`, meta: { title, ...meta }, component: component as never })

export const mallRoutes: RouteRecordRaw[] = [
  page('index', '积分商城', () => import('@/pages/integral-mall/MallHome.vue'), { keepAlive }),
  page('noticeList', '', () => import('@/pages/integral-mall/NoticeList.vue'), { keepAlive }),
  page('noticeDetails/:id', '公告详情', () => import('@/pages/integral-mall/NoticeDetail.vue')),
  page('list/:id/:name', '自定义分类', () => import('@/pages/integral-mall/MallCategory.vue'), { keepAlive }),
  page('detail/:id', '商品详情', () => import('@/pages/integral-mall/GoodsDetail.vue')),
  page('order/:id', '确认订单', () => import('@/pages/integral-mall/OrderConfirm.vue')),
  page('orderResult', '兑换成功', () => import('@/pages/integral-mall/OrderResult.vue')),
]
