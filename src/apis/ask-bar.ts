import { askAPI } from '@/api/ask'
import { http } from '@/commons/network/http'
import type { Expert } from './recommend'

export type { Expert }

export const getExperts = (params: { topicId?: string, page: number, pageSize: number }) =>
  http.get<{ items: Expert[], recordCount: number }>(askAPI.experts, { params }).then(({ body }) => body)
export const getExpertTopics = () => http.get<{ id: string, name: string }[]>(askAPI.expertTopics).then(({ body }) => body)
