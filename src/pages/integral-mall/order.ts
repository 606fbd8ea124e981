import { fetchGoodsDetail, type GoodsDetail, type PickupStation } from '@/apis/mall'
import { tryJson } from '@/commons/network/json'
import { tabStorage } from '@/commons/storage'
import { store } from '@/store'
import type { OrderInfo } from '@/store/modules/integralMall'

/** Goods that are being ordered: kept for the launch, and gone with the login. */
const goodsKey = 'cache_goods_detail'
export const orderKey = 'cache_order_data'

const most = 9999
/** A whole number of pieces, as typed. */
export const validateNumInput = (text: unknown) => /^[1-9]\d*$/.test(String(text).trim()) && Number(text) <= most

/** The next quantity in a direction. What was typed above the stock only goes down. */
export function stepped(count: number, direction: 1 | -1, stock = most) {
  if (direction < 0) return Math.max(1, count - 1)
  return count < Math.min(most, stock) ? count + 1 : count
}

/** A station without an area can be chosen in each of them. */
const isIn =
  (area = '') =>
  (station: PickupStation) =>
    !station.area || station.area === area
export const areasOf = (stations: PickupStation[]) => [...new Set(stations.flatMap(({ area }) => area || []))]
export const pointsIn = (stations: PickupStation[], area?: string) => [
  ...new Set(stations.filter(isIn(area)).map(({ pickUpPoint }) => pickUpPoint)),
]
/** One name may stand for a place in each of two cities. */
export const findStation = (stations: PickupStation[], area?: string, point?: string) =>
  stations.filter(isIn(area)).find(({ pickUpPoint }) => pickUpPoint === point)

export const editOrder = (change: OrderInfo) =>
  store.dispatch('editMutation', {
    mutation: 'SET_ORDER_INFO',
    value: { ...store.state.integralMall.orderInfo, ...change },
  })

/** Quantity and notes belong to these goods; how and where to deliver is kept from the order before. */
export const beginOrder = (goodsId: string) => editOrder({ goodsId, goodsNum: 1, goodsNotes: '' })

export function handOver(goods: GoodsDetail) {
  tabStorage.set(goodsKey, JSON.stringify(goods))
  return beginOrder(goods.id)
}

/** The goods that an address names, which needn't be those that were looked at last. */
export function goodsToOrder(id: string): GoodsDetail | Promise<GoodsDetail> {
  const kept = tryJson<GoodsDetail | undefined>(tabStorage.get(goodsKey), undefined)
  return kept && String(kept.id) === id ? kept : fetchGoodsDetail(id)
}

export const forgetGoods = () => tabStorage.remove(goodsKey)
