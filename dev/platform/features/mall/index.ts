/*
 * Joins the parts of the mall and handles a member's own orders. The seed gives the first member
 * past orders and books their cost, so the points history matches them. Orders are kept per member
 * in state.mall.orders; ordering.ts adds to them, and the routes here list them and move them from
 * one status to the next.
 */
import { mallApi } from '../../../../src/api/mall'
import type { MallNotice, Notice, OrderDetail, OrderLine } from '../../../../src/apis/mall'
import { memberOf, pageOf, refuse, type Feature, type Request } from '../../platform'
import { bookPoints } from '../points'
import { catalogueRoutes } from './catalogue'
import { makeMallNotices, makeNotices, noticeRoutes } from './notices'
import { orderingRoutes } from './ordering'
import { makeOrders } from './orders'

interface MallState {
  /** Orders by member. */
  orders: Record<string, (OrderDetail & { isNew?: boolean })[]>
  /** What organisations announce. */
  notices: Notice[]
  mallNotices: MallNotice[]
  /** Ids of the mall's notices that a member has opened. */
  read: Record<string, Set<string>>
}

declare module '../../platform' {
  interface PlatformState {
    mall: MallState
  }
}

const { myMall } = mallApi

/**
 * Tells the client which button to offer: status 2 gives 1 (confirm receipt), status 3 gives 2
 * (evaluate), any other 0. Works on a copy, so the flag isn't stored.
 */
const withAction = (order: OrderDetail): OrderDetail => ({
  ...order,
  sureflag: { 2: 1, 3: 2 }[order.mallOrder.status] ?? 0,
})
const lineOf = (order: OrderDetail): OrderLine => {
  const { id, mallGoods, goodsIntegral, goodsCount, itemIntegral, mallOrder, sureflag } = withAction(order)
  return { id, mallGoods, goodsIntegral, goodsCount, itemIntegral, mallOrder, sureflag }
}

export const mall: Feature<'mall'> = {
  key: 'mall',
  // Needs members, goods and points to be seeded already.
  seed(state) {
    const memberId = state.members.members[0].id
    const orders = makeOrders(state.goods.items)
    // Booked with the order's own time, not the time of seeding.
    for (const { id, itemIntegral, mallGoods, createTime } of orders)
      bookPoints(state, {
        memberId,
        points: -itemIntegral,
        kind: 'order',
        name: mallGoods.name,
        businessId: id,
        time: createTime,
      })
    return { orders: { [memberId]: orders }, notices: makeNotices(), mallNotices: makeMallNotices(), read: {} }
  },
  routes(api, platform) {
    const { state } = platform
    catalogueRoutes(api, platform)
    orderingRoutes(api, platform)
    noticeRoutes(api, platform)
    // A member without orders gets an empty list that isn't stored.
    const own = (request: Request) => state.mall.orders[memberOf(request)] ?? []
    // Looks for the id of the inner mallOrder, while orderDetails goes by the order's own id. For
    // a submitted order 64000 the inner one is 640001.
    const move = (request: Request, from: number) => {
      const order =
        own(request).find(({ mallOrder }) => mallOrder.id === String(request.body.orderId)) ??
        refuse(404, 404, 'no such order')
      // Also stops a repeated request, because the first one has already moved the status on.
      if (order.mallOrder.status !== from) refuse(422, 20211, 'order is in another state')
      order.mallOrder.status++
    }

    api.get(`/${myMall.myOrderList}`, (request, response) => {
      const { status = '', name = '' } = request.query
      // An empty status or name lets everything through; a name matches anywhere in the title of
      // the goods.
      const found = own(request).filter(
        ({ mallOrder, mallGoods }) =>
          (!status || mallOrder.status === Number(status)) && mallGoods.name.includes(String(name)),
      )
      response.json(pageOf(request, found.map(lineOf)))
    })
    api.get(`/${myMall.orderDetails}`, (request, response) => {
      response.json(
        withAction(own(request).find(({ id }) => id === request.query.id) ?? refuse(404, 404, 'no such order')),
      )
    })
    api.put(`/${myMall.sureOrder}`, (request, response) => {
      // From 2 to 3, which opens the order for evaluation.
      move(request, 2)
      response.json({ result: 1 })
    })
    api.put(`/${myMall.evaluationOrder}`, (request, response) => {
      // From 3 to 4, after which withAction offers no button.
      move(request, 3)
      response.json({ result: 1 })
    })
  },
}
