/*
 * Reads what a home shows: banners, news, branches, placed resources and comments, along with some
 * sign-on and login checks. The chosen reader fixes the shape of the result: `readList` gives bare
 * rows, `readPage` adds `recordCount`, `read` unwraps `data`, and `readWhole` leaves the answer as
 * it came. Swapping one for another changes what callers receive even if the address stays the
 * same.
 */
import { dataFromSaas } from '../utils/paas-functions'
import { widgetAPI } from './api'
import { read, readList, readPage, readWhole, type Row } from './request'

/** A resource that an editor placed into a module of a home. */
export interface ConfiguredRow {
  id: string
  dataId: string
  /** As it was when the editor picked it. */
  dataName?: string
  /** Kind of the resource. */
  dataType: number
  moduleConfigId?: string
  sort?: number
  appSort?: number
  imagePath?: string
  appImagePath?: string
}

export const getBranchBannerList = (params: object) => readList<Row>(widgetAPI.banners, params)
/** For the layout editor. */
export const getBannerList = (params: object) => readPage<any>(widgetAPI.bannerPages, params)
export const getPositionBasicInfo = () =>
  read<{ name?: string; requireCompleteCount?: number; requireTotalCount?: number }>(widgetAPI.position)
export const getHarvard = (params: { url: string }) => read<{ targetUrl?: string }>(widgetAPI.courseSiteSignOn, params)
export const getAPPBanner = () => read<{ url?: string }>(widgetAPI.bookVendor)
/**
 * Uses `readWhole` because `result` stands beside `data`; `read` would return the content of
 * `data` and lose it.
 */
export const verifyLoginState = async (params: { token: string }) =>
  (await readWhole<{ result: unknown }>(widgetAPI.validateToken, params)).result

/** Home kind 1 is a business's home, 2 an organisation's. */
export const homeNews = (params: object, kind: 1 | 2) =>
  readList<Row>({ 1: widgetAPI.businessNews, 2: widgetAPI.news }[kind], params)
/** For the layout editor. */
export const homeConfigNews = (params: object, kind: 1 | 2) =>
  readList<Row>({ 1: widgetAPI.businessNewsConfigured, 2: widgetAPI.newsConfigured }[kind], params)
export const getCaList = () => readList<{ id: string; name: string }>(widgetAPI.newsCategories)
/**
 * No row type is given, so the rows are `unknown` and a caller has to narrow them before use.
 */
export const getCaNewsList = (params: object) => readPage(widgetAPI.newsPages, params)
export const getBusinessCaNewsList = (params: object) => readPage(widgetAPI.businessNewsPages, params)

export const homeBranchShow = (params: object) => readList<Row>(widgetAPI.branchShow, params)
/**
 * The id is appended without a separator, so the configured address must already end with one. The
 * answer stays whole to keep `result`.
 */
export const homeBranchShowValidate = (id: string) => readWhole<{ result: boolean }>(widgetAPI.validateBranch + id)

/**
 * Returns the rows alone; the paged variants below also tell `recordCount`, which falls back to
 * the number of rows received when the service sends none.
 */
export const getBranchResourceInCustom = (params: { moduleHomeConfigId: string; clientType: string; size: number }) =>
  readList<ConfiguredRow>(widgetAPI.homeContent, params)
/** For the layout editor. */
export const getResourceInCustom = (params: object) => readPage<ConfiguredRow>(widgetAPI.customPages, params)
export const getStudentResourceInCustom = (params: object) => readPage<ConfiguredRow>(widgetAPI.homeContentPage, params)
export const getCustomResourcePage = (params: object) => readPage<ConfiguredRow>(widgetAPI.homeContentPageV2, params)

export const getShareListHome = (params: object) => readList<Row>(widgetAPI.sharedLibrary, params)
/** For the layout editor. */
export const getShareList = (params: object) => readList<Row>(widgetAPI.sharedLibraryConfigured, params)
export const homeCfgBranchsShow = (params: object) => readList<Row>(widgetAPI.branchShowConfigured, params)
export const getDiscussionList = (params: object) => readPage(widgetAPI.comments, params)
/**
 * `value` is read from the answer itself, not from a `data` member.
 */
export const getForbidden = () => readWhole<{ value?: string }>(widgetAPI.forbidden)
/**
 * Works in two steps: the service's answer is unwrapped, then the host turns it into an address.
 * The host's function is looked up before the request goes out, so without host data the promise
 * rejects and nothing is asked.
 */
export const getAudioPathCloud = async (params: { id: string }) =>
  dataFromSaas()!.getCloudFilePreUrl(await read<unknown>(widgetAPI.audioPreview, params))
