import { newsAPI } from '@/api/news'
import { http } from '@/commons/network/http'
import { payloadOf } from '@/commons/network/json'
import type { Page, PageRequest } from '@/commons/paging'

export interface NewsItem { id: string, title: string, coverPath?: string, createTime: number, visitors?: number }
export interface NewsRecord { title: string, source?: string, author?: string, createTime: number, visitors?: number, summary?: string, content: string }
export interface NewsCategory { id: string, name: string }

export interface NewsQuery extends PageRequest { categoryId?: string, moduleConfigId?: string, typeFlag?: string }

export const getNewsCategories = () => http.get<NewsCategory[]>(newsAPI.categories).then(({ body }) => payloadOf(body)!)

export const getNewsRecord = (id: string) => http.get<NewsRecord>(`${newsAPI.detail}/${encodeURIComponent(id)}`).then(({ body }) => payloadOf(body)!)

export const getOrganizationNews = (params: NewsQuery & { organizationId?: string }) => http.get<Page<NewsItem>>(newsAPI.organization, { params }).then(({ body }) => payloadOf(body)!)

export const getBusinessNews = (params: NewsQuery & { homeConfigId: string }) => http.get<Page<NewsItem>>(newsAPI.business, { params }).then(({ body }) => payloadOf(body)!)
