import { lotteryAPI } from '@/api/lottery'
import { http } from '@/commons/network/http'
import type { Page, PageRequest } from '@/commons/paging'
import { settled, withNumbers } from '@packages/utils/settled'

export interface Prize {
  /** Slot of the prize on the grid, one of eight, counted from 1 or 0. */
  order: number
  name: string
  imgPath?: string
}

export interface LotteryInfo {
  id: string
  name: string
  /** 0 or missing is the grid draw. */
  showType?: number
  /** Points that a draw costs. */
  integral?: number
  startTime?: number
  endTime?: number
  prizeList?: Prize[]
}

/** 0 points, 1 goods. */
type PrizeType = 0 | 1

export interface DrawResult {
  /** The member's record of it. */
  id: string
  isPrize: 0 | 1
  prizeType?: PrizeType
  integral?: number
  lotteryPrize?: { order: number }
  lotteryPrizeId?: string
  lotteryPrizeName?: string
}

export interface Winner {
  id: string
  memberName?: string
  lotteryPrizeName?: string
}

/** 0 to be claimed, 1 under review, 2 claimed. Draws that won nothing have none. */
export type ExchangeStatus = 0 | 1 | 2

export interface OwnDraw {
  id: string
  lotteryPrizeName?: string
  /** 0 mall, 1 banner, 2 drawn by hand. */
  source: number
  lotteryTime?: number
  exchangeStatus?: ExchangeStatus
}

export interface ExchangeRecord extends OwnDraw {
  prizeType?: PrizeType
  name?: string
  phone?: string
  address?: string
  /** Set once the prize was claimed. */
  exchangeTime?: number
  expressNumber?: string
}

export interface Consignee {
  name: string
  phone: string
  address: string
}

/** Which kind of prize, where from, and its slot. */
const codes = new Set(['prizeType', 'source', 'showType', 'order'])
const shaped = <T>(body: T) => withNumbers(settled(body), codes)
const read = async <T>(address: string, params?: object) => shaped((await http.get<T>(address, { params })).body)

export const enterLottery = (activityId: string) => http.post(lotteryAPI.enter, { activityId }, { emulateJSON: true })
export const fetchLottery = (params: { moduleType: string; id: string }) => read<LotteryInfo>(lotteryAPI.info, params)
export const fetchWinners = (params: { activityId: string }) => read<Winner[] | undefined>(lotteryAPI.records, params)
/** The server chooses the prize, takes the points and keeps the record. Under the same key it tells the same draw again. */
export const draw = async (activityId: string, sendKey: string) =>
  shaped((await http.post<DrawResult>(lotteryAPI.draw, { activityId, sendKey })).body)
export const fetchOwnDraws = (params: PageRequest & { exchangeStatus: ExchangeStatus | '' }) =>
  read<Page<OwnDraw>>(lotteryAPI.ownRecords, params)
export const fetchExchange = (id: string) => read<ExchangeRecord>(`${lotteryAPI.exchange}/${encodeURIComponent(id)}`)
/** The record needn't name its state. */
export const isClaimed = ({ exchangeStatus, exchangeTime }: ExchangeRecord) => Boolean(exchangeStatus || exchangeTime)
export const claim = (id: string, consignee?: Consignee) =>
  http.put(`${lotteryAPI.exchange}/${encodeURIComponent(id)}`, consignee ?? {})
export const fetchLotteryNotice = (id: string) =>
  read<{ description?: string }>(`${lotteryAPI.notice}/${encodeURIComponent(id)}`)
