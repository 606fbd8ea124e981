import { askAPI } from '@/api/ask'
import { http } from '@/commons/network/http'
import type { Page, PageRequest } from '@/commons/paging'
import type { Expert } from './recommend'

export type { Expert }

export const getExperts = (params: PageRequest & { topicId?: string }) =>
  http.get<Page<Expert>>(askAPI.experts, { params }).then(({ body }) => body)
export const getExpertTopics = () => http.get<{ id: string, name: string }[]>(askAPI.expertTopics).then(({ body }) => body)
