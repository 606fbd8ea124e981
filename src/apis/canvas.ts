import { canvasAPI } from '@/api/canvas'
import { http } from '@/commons/network/http'
import type { HomeConfigRecord } from './home'
import { settled } from '@packages/utils/settled'

export interface CanvasPageRecord {
  id: string
  /** 2: a page for the app. */
  client?: number
  /** JSON text. */
  extraParam?: string
  /** JSON text of a cube layout. */
  layout?: string
}

/** The pages of a personal centre. */
export interface CentreConfig {
  id: string
  pageRelation?: { canvasPageConfigId: string }[]
}

export interface PageTemplate {
  layout?: unknown
}

const read = <T>(url: string, params?: object) => http.get<T>(url, { params }).then(({ body }) => settled(body))
const own = (address: string, id: string) => `${address}/${encodeURIComponent(id)}`

export const getBusinessHome = (id: string) => read<HomeConfigRecord>(own(canvasAPI.homebusinessConUrl, id))
/** Configurations below a home; the first is its English one. */
export const getHomesBelow = (id: string) =>
  read<HomeConfigRecord[]>(canvasAPI.enHomeConfigFun + encodeURIComponent(id))
export const validateBranchHome = ({ id, ...params }: { id: string; isLogin: boolean; pass: true; previewFront?: 1 }) =>
  read<{ result?: boolean }>(own(canvasAPI.validateBranchHome, id), params)

export const getPageConfigApi = (id: string) => read<CentreConfig>(own(canvasAPI.pageConfig, id))
export const getPageCenterConfigApi = (rootOrganizationId: string) =>
  read<CentreConfig>(own(canvasAPI.pageCenterConfig, rootOrganizationId))
export const getCanvasBatch = (params: { ids: string }) => read<CanvasPageRecord[]>(canvasAPI.batch, params)
export const getCanvasPage = (id: string) => read<CanvasPageRecord>(own(canvasAPI.page, id))
export const getDefaultHome = (id: string, params?: object) =>
  read<CanvasPageRecord>(own(canvasAPI.defaultHome, id), params)
/** A layout keeps its settings in the form that the editor gave them. */
export const getTemplateListApi = (params: { businessType: number; client: number }) =>
  http.get<PageTemplate[]>(canvasAPI.templates, { params }).then(({ body }) => body)
export const getRuleConfig = (key: string) => read<{ value?: string }>(canvasAPI.ruleConfig + key)
