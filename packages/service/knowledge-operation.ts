/*
 * Fetches accounts, circles and shared contents as plain arrays and reports a read of one content.
 * All three lists end in `listOf`, so a bare list, a page and an empty answer are handled alike.
 * The shared contents are asked from the client directly, since `readList` takes only parameters
 * and could not pass the cache setting along.
 */
import { getRequestClient } from '../utils/paas-functions'
import { widgetAPI } from './api'
import { listOf, readList } from './request'

/** Kind of an account: 0 of a person, 1 of a team, 2 of an organisation. */
export interface EnjoyAccount {
  id: string
  name: string
  desc?: string
  contentNum?: number
  attentionNum?: number
  enjoyType?: number
  headPortraitPath?: string
  imagePath?: string
}
export interface CircleCard {
  id: string
  name: string
  coverPath?: string
  imagePath?: string
  popluarNum?: number
  contentNum?: number
}
export interface SharedContentCard {
  id: string
  title?: string
  dataName?: string
  coverPath?: string
  imagePath?: string
  headPortrait?: string
  enjoyType?: number
  shareName?: string
  readNum?: number
  discuss?: number
}

/**
 * Only the rows come back: a `recordCount` in the answer is dropped.
 */
export const homeEnjoyNumPage = (params: object) => readList<EnjoyAccount>(widgetAPI.enjoyAccounts, params)
export const homeKnowledgeCircle = (params: object) => readList<CircleCard>(widgetAPI.circles, params)
/** May be three minutes old. */
export const getFindQuestionList = async (params: object) =>
  listOf<SharedContentCard>(
    await getRequestClient().get<unknown>(widgetAPI.sharedContents, {
      params,
      cacheConfig: { isStorage: 'juxStore', isCache: true, isExpires: 180 },
    }),
  )
/** Counts one read. */
export const shareContentBrowseCountApi = (body: { businessId: string }) =>
  getRequestClient().post(widgetAPI.read, body)
