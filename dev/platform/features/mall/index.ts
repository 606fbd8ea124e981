import { mallApi } from '../../../../src/api/mall'
import type { Goods, Notice, OrderDetail, OrderLine } from '../../../../src/apis/mall'
import { memberOf, pageOf, refuse, type Feature, type Request } from '../../platform'
import { goodsPicture } from './pictures'
import { makeGoods, makeNotices, makeOrders } from './goods'

interface MallState { goods: Goods[], orders: Record<string, OrderDetail[]>, notices: Notice[] }

declare module '../../platform' {
  interface PlatformState { mall: MallState }
}

const { imall, myMall, notice } = mallApi

const withAction = (order: OrderDetail): OrderDetail => ({ ...order, sureflag: { 2: 1, 3: 2 }[order.mallOrder.status] ?? 0 })
const lineOf = (order: OrderDetail): OrderLine => {
  const { id, mallGoods, goodsIntegral, goodsCount, itemIntegral, mallOrder, sureflag } = withAction(order)
  return { id, mallGoods, goodsIntegral, goodsCount, itemIntegral, mallOrder, sureflag }
}

export const mall: Feature<'mall'> = {
  key: 'mall',
  seed: ({ members }) => ({ goods: makeGoods(), orders: { [members.members[0].id]: makeOrders() }, notices: makeNotices() }),
  routes(api, { state }) {
    const own = (request: Request) => state.mall.orders[memberOf(request)] ?? []
    const move = (request: Request, from: number) => {
      const order = own(request).find(({ mallOrder }) => mallOrder.id === String(request.body.orderId)) ?? refuse(404, 404, 'no such order')
      if (order.mallOrder.status !== from) refuse(422, 20211, 'order is in another state')
      order.mallOrder.status++
    }

    api.get('/files/goods/:index.svg', (request, response) => { response.type('svg').send(goodsPicture(Number(request.params.index))) })
    api.get(`/${imall.goodList}`, (request, response) => {
      memberOf(request)
      response.json(pageOf(request, state.mall.goods.filter(({ name }) => name.includes(String(request.query.name ?? '')))))
    })
    api.get(`/${myMall.myOrderList}`, (request, response) => {
      const { status = '', name = '' } = request.query
      const found = own(request).filter(({ mallOrder, mallGoods }) => (!status || mallOrder.status === Number(status)) && mallGoods.name.includes(String(name)))
      response.json(pageOf(request, found.map(lineOf)))
    })
    api.get(`/${myMall.orderDetails}`, (request, response) => {
      response.json(withAction(own(request).find(({ id }) => id === request.query.id) ?? refuse(404, 404, 'no such order')))
    })
    api.put(`/${myMall.sureOrder}`, (request, response) => { move(request, 2); response.json({ result: 1 }) })
    api.put(`/${myMall.evaluationOrder}`, (request, response) => { move(request, 3); response.json({ result: 1 }) })
    api.get(`/${notice.businessNotices}`, (request, response) => { memberOf(request); response.json(state.mall.notices) })
  },
}
