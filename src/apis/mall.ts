import { mallApi } from '@/api/mall'
import { sysAPI } from '@/api/system'
import { http } from '@/commons/network/http'
import { payloadOf, settledBy } from '@/commons/network/json'
import type { Page, PageRequest } from '@/commons/paging'
import { listOf } from '@packages/service/request'

const { imall, myMall, notice, orderApi } = mallApi

export interface Address {
  id: string
  recipient: string
  recipientNumber: string
  recipientAddress: string
  postcode?: string
  /** 1: the member's default address. */
  isDefault?: 0 | 1
}

/** One line of a points-mall order, as lists and details show it. */
export interface OrderLine {
  id: string
  mallGoods: { id: string; name: string; mallImage?: { path?: string } }
  goodsIntegral: number
  goodsCount: number
  itemIntegral: number
  mallOrder: { id: string; status: number; expressType: number }
  /** 1: receipt can be confirmed, 2: the order can be evaluated. */
  sureflag?: number
}

export interface OrderDetail extends OrderLine {
  orderNumber: string
  createTime: number
  notes?: string
  recipient?: string
  recipientNumber?: string
  recipientAddress?: string
  pickUpPoint?: string
}

export interface Notice {
  id: string
  title: string
  publishTime?: number
  organization?: { name: string }
  isRead?: number | boolean
  announcementDetail?: { readStatus?: boolean | number }
  content?: string
}

/** What the mall itself announces. */
export interface MallNotice {
  id: string
  title: string
  publishTime?: number
  isRead?: 0 | 1
  publisher?: string
  summary?: string
  content?: string
}

export interface Goods {
  id: string
  name: string
  masterImgPath?: string
  integral: number
  saleCount: number
  inventory?: number
  categoryId?: string
}
export interface GoodsDetail extends Goods {
  images?: { path: string }[]
  description?: string
  /** How many one person may have. */ limit?: number
}
export interface GoodsCategory {
  id: string
  name: string
}
export interface MallBanner {
  id: string
  path?: string
  /** Goods that it leads to. */ goodsId?: string
  linkAddress?: string
}

export interface GoodsQuery {
  name?: string
  categoryId?: string
  integralStart?: string
  integralEnd?: string
  /** By release time. */
  order?: 'asc' | 'desc'
}

/** A place where goods are fetched; one of a company in a single town has no `area`. */
export interface PickupStation {
  id: string
  area?: string
  pickUpPoint: string
}

export interface OrderData {
  addressId?: string
  recipient?: string
  recipientAddress?: string
  recipientNumber?: string
  postCode?: string
  payType: 1
  /** 1 delivery, 2 pick-up. */
  expressType: 1 | 2
  pickUpId: string
  notes: string
  /** JSON text. */
  orderItems: string
}

export interface CreatedOrder {
  id: string
  orderNumber: string
  goodsName: string
  goodsCount: number
  itemIntegral: number
  expressType: number
  area?: string
  pickUpPoint?: string
  recipient?: string
  recipientNumber?: string
  recipientAddress?: string
  notes?: string
}

/** Short ids come as numbers, and figures and flags may come as text. */
const figures = new Set([
  'isDefault',
  'sureflag',
  'isRead',
  'integral',
  'saleCount',
  'inventory',
  'limit',
  'goodsIntegral',
  'goodsCount',
  'itemIntegral',
  'expressType',
])
const settled = settledBy(figures)

/** Homes ask the same addresses, where answers may come in a `data`. */
const read = async <T>(address: string, params?: object) =>
  settled(payloadOf<T>((await http.get<T>(address, { params })).body)!)

/** Bare, or as the rows of a page. */
const readList = async <T>(address: string) => listOf<T>(await read(address))

export const fetchBanners = () => readList<MallBanner>(imall.banner)
export const fetchCategories = () => readList<GoodsCategory>(imall.category)
export const fetchRecommended = () => readList<Goods>(imall.recommendList)
export const fetchMostExchanged = () => readList<Goods>(imall.exchangeList)
/** By "new", "hot" and the categories' ids. */
export const fetchGoodsByKind = () => read<Record<string, Goods[] | undefined>>(imall.aggregateList)
export const fetchGoods = (params: PageRequest & GoodsQuery) => read<Page<Goods>>(imall.goodList, params)
export const fetchGoodsDetail = (id: string) => read<GoodsDetail>(`${imall.goodDetail}/${encodeURIComponent(id)}`)

export const fetchLatestNotices = () => readList<MallNotice>(imall.notice)
export const fetchMallNotices = (params: PageRequest) => read<Page<MallNotice>>(notice.noticeList, params)
export const fetchMallNotice = (id: string) => read<MallNotice>(`${notice.noticeDetails}/${encodeURIComponent(id)}`)

export const fetchStations = () => readList<PickupStation>(orderApi.pickupStationList)
export const fetchBalance = () => read<{ integral: number }>(orderApi.integralInfo)
export const validateOrder = (orderItems: string) => http.post(imall.validateOrder, { orderItems })
/** Sent again under the same key, an order is placed once. */
export const submitOrder = async (order: OrderData, sendKey: string) =>
  settled((await http.post<CreatedOrder>(orderApi.submitOrder, { ...order, sendKey })).body)

export const fetchOrders = async (params: PageRequest & { status: string | number; name: string }) =>
  settled((await http.get<Page<OrderLine>>(myMall.myOrderList, { params })).body)
export const confirmReceipt = (orderId: string) => http.put(myMall.sureOrder, { orderId })
export async function fetchOrder(id: string) {
  const answer = await http.get<OrderDetail>(myMall.orderDetails, { params: { id } })
  settled(answer.body)
  return answer
}
export const completeOrder = (orderId: string) => http.put(myMall.evaluationOrder, { orderId })

export const fetchAddresses = () => readList<Address>(orderApi.addressList)
export const saveAddress = (address: Omit<Address, 'id'> & { id?: string }) =>
  (address.id ? http.put : http.post)(orderApi.setAddress, address)
export const removeAddress = (id: string) => http.delete(orderApi.delAddress + encodeURIComponent(id))
export const makeAddressDefault = (id: string) => http.put(orderApi.setDefaultAddress + encodeURIComponent(id))

export const fetchNotices = (type?: string) =>
  http.get<Notice[]>(notice.businessNotices, type ? { params: { type } } : {})
export const markNoticeRead = (id: string) =>
  http.put(`${sysAPI().insertReadStatus}/${encodeURIComponent(id)}`, { from: 1 })
