import { askOwnAPI } from '@/api/askOwn'
import { http } from '@/commons/network/http'
import type { Page, PageRequest } from '@/commons/paging'

/** Points that an expert has earned. `memberFullName`: thanks to whom. */
export interface IntegralRecord {
  id: string
  memberFullName?: string
  createTime?: number
  score?: number
}

/** `expertBusinessType`: 1 rewards, 2 everything else. An empty `range` is all the time. */
export const getIntegralList = async (
  params: PageRequest & { memberId: string; fullName: string; range: string; expertBusinessType: 1 | 2 },
) => (await http.get<Page<IntegralRecord>>(askOwnAPI.expertIntegral, { params })).body
