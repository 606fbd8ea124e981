import { mallApi } from '@/api/mall'
import { http } from '@/commons/network/http'
import type { Page, PageRequest } from '@/commons/paging'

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
  mallGoods: { id: string, name: string, mallImage?: { path?: string } }
  goodsIntegral: number
  goodsCount: number
  itemIntegral: number
  mallOrder: { id: string, status: number, expressType: number }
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
}

export interface Goods { id: string, name: string, masterImgPath?: string, integral: number, saleCount: number, inventory?: number }

export const fetchGoods = async (params: PageRequest & { name: string }) =>
  (await http.get<Page<Goods>>(imall.goodList, { params })).body
export const fetchOrders = async (params: PageRequest & { status: string | number, name: string }) =>
  (await http.get<Page<OrderLine>>(myMall.myOrderList, { params })).body
export const confirmReceipt = (orderId: string) => http.put(myMall.sureOrder, { orderId })
export const fetchOrder = (id: string) => http.get<OrderDetail>(myMall.orderDetails, { params: { id } })
export const completeOrder = (orderId: string) => http.put(myMall.evaluationOrder, { orderId })

export const fetchAddresses = async () => (await http.get<Address[]>(orderApi.addressList)).body
export const saveAddress = (address: Omit<Address, 'id'> & { id?: string }) =>
  (address.id ? http.put : http.post)(orderApi.setAddress, address)
export const removeAddress = (id: string) => http.delete(orderApi.delAddress + encodeURIComponent(id))
export const makeAddressDefault = (id: string) => http.put(orderApi.setDefaultAddress + encodeURIComponent(id))

export const fetchNotices = () => http.get<Notice[]>(notice.businessNotices)
