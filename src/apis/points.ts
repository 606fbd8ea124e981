import { centreAPI } from '@engine/center/api'
import { pointsAPI } from '@/api/points'
import { http } from '@/commons/network/http'
import type { Page, PageRequest } from '@/commons/paging'

/** One way to earn points, as a sentence around its two figures. */
export interface EarningRule {
  ruleKey: string
  descFirst?: string
  descSecond?: string
  descThird?: string
  /** How often. */ ruleNum?: number
  /** Points. */ ruleScore?: number
}
export interface EarningAspect {
  aspectType: string
  aspectDesc: string
  ruleList?: EarningRule[]
}
export interface PointLevel {
  /** The fewest points of the level. */ gradeScore?: number
  gradeName: string
  cover?: string
}

/** What points are exchanged for: 0 credits, 1 course hours. */
export type ExchangeKind = 0 | 1
/** Rule of one kind of exchange; they come in the order of the kinds. `status` 1: open. */
export interface ExchangeRule {
  status?: number
  /** Points for one unit. */ integral?: number
}

export interface PointRecord {
  id?: string
  ruleName: string
  /** Negative: spent. */ score?: number
  createTime: number
  typeStr?: string
  /** The balance after it. */ availableScore?: number
}

export interface CreditRecord {
  id?: string
  name: string
  score?: number
  createTime: number
  /** A text, or the code of a business. */ type?: string | number
}

const read = async <T>(address: string, params?: object) => (await http.get<T>(address, { params })).body

export const fetchAspects = () => read<EarningAspect[] | undefined>(pointsAPI.aspects)
export const fetchLevels = () => read<PointLevel[] | undefined>(pointsAPI.levels)
export const fetchExchangeRules = (type: ExchangeKind) =>
  read<ExchangeRule[] | undefined>(pointsAPI.exchangeRules, { type })
export const fetchAllowance = (type: ExchangeKind) => read<{ available?: number }>(pointsAPI.allowance, { type })
/** Sent again under the same key, an exchange is made once. */
export const exchangePoints = (exchange: { type: ExchangeKind; num: number; sendKey: string }) =>
  http.post(pointsAPI.exchange, exchange)
/** The whole answer. Entries without an id are told apart by their moment and the balance after them. */
export async function fetchPointRecords(params: { pageNum: number; pageSize: number }) {
  const answer = await http.get<Page<PointRecord>>(pointsAPI.records, { params })
  for (const entry of answer.body?.items ?? []) if (entry) entry.id ??= `${entry.createTime}/${entry.availableScore}`
  return answer
}
export const fetchCreditRecords = (params: PageRequest & { type: ExchangeKind }) =>
  read<Page<CreditRecord>>(pointsAPI.credits, params)
/** All that was ever got. */
export const fetchStudyTotals = () => read<{ credit?: number; courseHour?: number }>(`api/v1/${centreAPI.studySummary}`)
