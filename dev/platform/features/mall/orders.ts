/*
 * Builds sample mall orders from a list of goods. Each field follows from the order's index
 * through remainders, so status, amount and way of delivery vary independently, yet come out the
 * same on each run; just the times depend on `now`.
 */
import type { OrderDetail } from '../../../../src/apis/mall'
import type { StoredGoods } from '../goods'

const hour = 3_600_000
const day = 24 * hour

/** 1 to be sent, 2 on its way, 3 to be rated, 4 done. */
const statuses = [2, 3, 1, 4, 3, 2, 1] as const

/** 25 orders: more than one page. */
export const makeOrders = (goods: StoredGoods[], now = Date.now()): OrderDetail[] =>
  Array.from({ length: 25 }, (_, index) => {
    // The first seven goods take turns, so the list needs at least seven: destructuring a missing
    // one throws. Index 7 gets goods[0], status 2, an amount of 2 and, as 7 % 4 is 3, a pick-up
    // point.
    const { id, name, integral: goodsIntegral, masterImgPath } = goods[index % 7]
    const status = statuses[index % statuses.length]
    const goodsCount = (index % 3) + 1
    const pickUp = index % 4 === 3
    return {
      id: String(61000 + index),
      mallGoods: { id, name, mallImage: { path: masterImgPath } },
      goodsIntegral,
      goodsCount,
      itemIntegral: goodsIntegral * goodsCount,
      mallOrder: { id: String(62000 + index), status, expressType: pickUp ? 2 : 1 },
      orderNumber: `OR2026${String(880012 + index * 37)}`,
      createTime: now - index * 2 * day - 5 * hour,
      notes: index % 5 === 0 ? '工作日送货，谢谢' : '',
      ...(pickUp
        ? { pickUpPoint: '上海总部一楼服务台' }
        : {
            recipient: '李娜',
            recipientNumber: '13800001201',
            recipientAddress: '上海市黄浦区南京东路 580 号奥瑞大厦 12 层市场部',
          }),
    }
  })
