/*
 * Reads goods and their kinds, by list or by ids. The lists pass through `forGuests` inside each
 * call, so the address follows the page's state at that moment. Both look-ups by ids share one
 * address and differ in whether the ids travel in the body or in the query.
 */
import { widgetAPI } from './api'
import { getRequestClient } from '../utils/paas-functions'
import { forGuests, listOf, readList, readPage } from './request'

export interface MallGoods {
  id: string
  name: string
  masterImgPath?: string
  integral?: number
  saleCount?: number
}
export interface GoodsKind {
  id: string
  name?: string
  categoryName?: string
}

export const getProductsType = (params: { organizationId?: string }) =>
  readList<GoodsKind>(forGuests(widgetAPI.goodsKinds, widgetAPI.goodsKindsGuest), params)
export const getStuProductsApi = (params: object) =>
  readPage<MallGoods>(forGuests(widgetAPI.poolGoods, widgetAPI.poolGoodsGuest), params)
/** For the layout editor, whose lists are too long for an address. */
export const getAdminProductInfoById = async (ids: string[]) =>
  listOf<MallGoods>(await getRequestClient().post<unknown>(widgetAPI.goodsByIds, { ids: ids.join(',') }))
/**
 * The array is joined here: `['3', '8']` is sent as "3,8".
 */
export const getProductInfoById = (ids: string[]) => readList<MallGoods>(widgetAPI.goodsByIds, { ids: ids.join(',') })
