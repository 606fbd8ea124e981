import { knowledgePayAPI as address } from '@/api/knowledge-pay'
import { http } from '@/commons/network/http'
import { withNumbers } from '@/commons/network/json'
import type { Page } from '@/commons/paging'

/** 0 coins, 1 member card, 2 course, 3 subject, 4 training class. */
export type GoodsType = number

/** 1 to be paid, 2 paid, 3 being paid, 4 being delivered, 5 expired, 6 closed, 7 refunded. */
export type OrderStatus = number

/** 1 waits for the decision, 2 approved, 3 refused. */
export interface Refund {
  status: number
  reason: string
  content?: string
  pictures?: string[]
  createTime: number
}

/** An order, or what the organisation has assigned. Amounts are hundredths: of money with `unitType` 2, else of a coin. */
export interface OrderRecord {
  id: string
  createTime: number | string
  status: OrderStatus
  pcUrl?: string
  goodsId: string
  goodsName: string
  goodsType: GoodsType
  unitType: number
  amount?: number
}

export interface OrderDetail extends OrderRecord {
  orderNo: string
  payTime?: number
  /** Until then it can be paid. */
  expireTime?: number
  refund?: Refund
}

/** A movement of the coin account, in hundredths of a coin. */
export interface CoinRecord {
  id?: string
  tradeType: number
  /** 1 income, 2 expense. */
  type: number
  tradeAmount: number
  txt?: string
  detail?: string
  createMemberFullName?: string
  createMemberName?: string
  createTime: number
}

const numbers = new Set([
  'status',
  'goodsType',
  'unitType',
  'amount',
  'tradeType',
  'type',
  'tradeAmount',
  'createTime',
  'payTime',
  'expireTime',
])
const asPaid = <T>(body: T) => withNumbers(body, numbers)

type Paged = { params: { page: number; pageSize: number } }

/** The member's login at the payment site. */
export const getCloudToken = async () =>
  (await http.get<{ token: string }>(address.cloudToken, { params: { _: Date.now() } })).body
/** Makes an order, which the payment site takes by its number; under the same key the same one. */
export const getPreOrderNo = async (
  order: { goodsId: string; goodsType: GoodsType; goodsNum: number },
  sendKey: string,
) => (await http.post<{ orderNo: string }>(address.preOrder, { ...order, sendKey })).body

export const getStudentOrderList = async (options: Paged) =>
  asPaid((await http.get<Page<OrderRecord>>(address.ownOrders, options)).body)
export const getDistributionList = async (options: Paged) =>
  asPaid((await http.get<Page<OrderRecord>>(address.assigned, options)).body)
export const getOrder = async (id: string) =>
  asPaid((await http.get<OrderDetail>(address.order + encodeURIComponent(id))).body)
export const applyForRefund = async (id: string, application: Pick<Refund, 'reason' | 'content' | 'pictures'>) =>
  (await http.post<Refund>(address.refund + encodeURIComponent(id), application)).body

export const getAccountTotalAmount = async (options: { params: { accountType: number; type: number } }) =>
  (await http.get<{ totalAmount: number }>(address.balance, options)).body
export const getCoinRecords = async (options: Paged) =>
  asPaid((await http.get<Page<CoinRecord>>(address.coinRecords, options)).body)
/** Redeems the code of a coin card. */
export const exchangeCoin = (accessSecret: string) =>
  http.post(address.exchangeCoin, { accessSecret }, { emulateJSON: true })
