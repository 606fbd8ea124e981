/*
 * Fetches news categories, a single news record and two kinds of paged news lists. Each function
 * sends one GET and passes the body through the same two steps, settling it first and then taking
 * out the payload. Failures reach the caller as a rejected promise.
 */
import { newsAPI } from '@/api/news'
import { http } from '@/commons/network/http'
import { payloadOf } from '@/commons/network/json'
import type { Page, PageRequest } from '@/commons/paging'
import { settled } from '@packages/utils/settled'

export interface NewsItem {
  id: string
  title: string
  coverPath?: string
  createTime: number
  visitors?: number
}
export interface NewsRecord {
  title: string
  source?: string
  author?: string
  createTime: number
  visitors?: number
  summary?: string
  content: string
}
export interface NewsCategory {
  id: string
  name: string
}

export interface NewsQuery extends PageRequest {
  categoryId?: string
  moduleConfigId?: string
  typeFlag?: string
}

/**
 * The "!" works on types alone: an empty answer isn't replaced by an empty list.
 */
export const getNewsCategories = () =>
  http.get(newsAPI.categories).then(({ body }) => payloadOf<NewsCategory[]>(settled(body))!)

/**
 * The id is encoded to stay one segment of the path: "a/b" becomes "a%2Fb".
 */
export const getNewsRecord = (id: string) =>
  http.get(`${newsAPI.detail}/${encodeURIComponent(id)}`).then(({ body }) => payloadOf<NewsRecord>(settled(body))!)

export const getOrganizationNews = (params: NewsQuery & { organizationId?: string }) =>
  http.get(newsAPI.organization, { params }).then(({ body }) => payloadOf<Page<NewsItem>>(settled(body))!)

export const getBusinessNews = (params: NewsQuery & { homeConfigId: string }) =>
  http.get(newsAPI.business, { params }).then(({ body }) => payloadOf<Page<NewsItem>>(settled(body))!)
