/*
 * Takes orders for goods: offers pickup stations and the points balance, checks an order in
 * advance and submits it. Validation and submission share check, and submission repeats it because
 * stock may have changed in between. A submitted order charges points, lowers the stock and lands
 * at the front of the member's list in state.mall.orders, where the routes in index.ts find it.
 */
import { mallApi } from '../../../../src/api/mall'
import type { CreatedOrder, OrderData, PickupStation } from '../../../../src/apis/mall'
import { memberOf, refuse, type Platform, type PlatformState, type Router } from '../../platform'
import { findGoods } from '../goods'
import { balanceOf, bookPoints, paidOnce } from '../points'

const { imall, orderApi } = mallApi

const stations: PickupStation[] = [
  { id: '9101', area: '上海', pickUpPoint: '总部一楼服务台' },
  { id: '9102', area: '上海', pickUpPoint: '总部行政前台' },
  { id: '9201', area: '苏州', pickUpPoint: '物流园北门' },
  { id: '9202', area: '苏州', pickUpPoint: '物流园行政前台' },
]

interface Item {
  goodsId: string
  goodsCount: number
}
/**
 * The items arrive as JSON text and the first one counts: goodsId 7 and goodsCount "2" become "7"
 * and 2. Broken JSON or an empty list throws here; a count that isn't a number becomes NaN and is
 * refused by check.
 */
const itemOf = (text: unknown): Item => {
  const [item] = JSON.parse(String(text)) as Item[]
  return { goodsId: String(item.goodsId), goodsCount: Number(item.goodsCount) }
}

/** Refuses what can't be ordered. */
function check(state: PlatformState, memberId: string, { goodsId, goodsCount }: Item) {
  const goods = findGoods(state, goodsId)
  // Must come before the comparisons below: they are false for NaN, which would slip through.
  if (!Number.isInteger(goodsCount) || goodsCount < 1) refuse(422, 30401, 'no such quantity')
  if ((goods.inventory ?? 0) < goodsCount) refuse(422, 30402, 'too few in stock')
  // Adds up earlier orders that carry isNew, the mark that submitOrder sets.
  const earlier = (state.mall.orders[memberId] ?? [])
    .filter(({ mallGoods, isNew }) => isNew && mallGoods.id === goodsId)
    .reduce((sum, order) => sum + order.goodsCount, 0)
  // With a limit of 2 and 1 ordered before, 1 more passes and 2 are refused. A limit of 0 or none
  // means no limit.
  if (goods.limit && earlier + goodsCount > goods.limit) refuse(422, 30403, 'more than one person may have')
  return goods
}

function deliveryOf(order: OrderData) {
  // Type 2 is pickup, and whatever else is sent counts as delivery to an address.
  if (Number(order.expressType) === 2) {
    // Area and name come from the station list, so the request decides nothing but the id.
    const { area, pickUpPoint } =
      stations.find(({ id }) => id === order.pickUpId) ?? refuse(422, 30404, 'no such station')
    return { expressType: 2, area, pickUpPoint }
  }
  const { recipient, recipientNumber, recipientAddress } = order
  if (!recipient || !recipientNumber || !recipientAddress) refuse(422, 20213, 'incomplete address')
  return { expressType: 1, recipient, recipientNumber, recipientAddress }
}

export function orderingRoutes(api: Router, { state }: Platform) {
  api.get(`/${orderApi.pickupStationList}`, (request, response) => {
    memberOf(request)
    response.json({ items: stations.map(({ id, pickUpPoint }) => ({ id, pickUpPoint })), recordCount: stations.length })
  })
  api.get(`/${orderApi.integralInfo}`, (request, response) => {
    response.json({ integral: balanceOf(state, memberOf(request)) })
  })
  api.post(`/${imall.validateOrder}`, (request, response) => {
    check(state, memberOf(request), itemOf(request.body.orderItems))
    response.json({ result: 1 })
  })
  api.post(`/${orderApi.submitOrder}`, (request, response) => {
    response.json(
      paidOnce(state, request, () => {
        const memberId = memberOf(request)
        const item = itemOf(request.body.orderItems)
        const goods = check(state, memberId, item)
        // Refuses a bad address before anything is booked. The type is split off because the
        // stored order keeps it inside mallOrder.
        const { expressType, ...delivery } = deliveryOf(request.body as OrderData)
        const own = (state.mall.orders[memberId] ??= [])
        // Counted before the order is added: with two orders present the id is 64002 and the order
        // number OR2026990002.
        const id = String(64_000 + own.length)
        const itemIntegral = goods.integral * item.goodsCount
        // Comes before the changes to stock and sales, so if it throws they stay as they were.
        bookPoints(state, { memberId, points: -itemIntegral, kind: 'order', name: goods.name, businessId: id })
        goods.inventory = (goods.inventory ?? 0) - item.goodsCount
        goods.saleCount += item.goodsCount
        const order = {
          id,
          orderNumber: `OR2026${990_000 + own.length}`,
          createTime: Date.now(),
          notes: String(request.body.notes ?? ''),
          goodsCount: item.goodsCount,
          itemIntegral,
          ...delivery,
        }
        // Newest first. Name, picture and price are copied, so the order keeps them if the goods
        // change. Status 1 comes before the 2 that confirming receipt requires.
        own.unshift({
          ...order,
          isNew: true,
          mallGoods: { id: goods.id, name: goods.name, mallImage: { path: goods.masterImgPath } },
          goodsIntegral: goods.integral,
          mallOrder: { id: `${id}1`, status: 1, expressType },
        })
        return { ...order, expressType, goodsName: goods.name } satisfies CreatedOrder & { createTime: number }
      }),
    )
  })
}
