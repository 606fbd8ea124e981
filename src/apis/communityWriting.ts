import { communityWritingAPI } from '@/api/communityWriting'
import { http } from '@/commons/network/http'
import { payloadOf } from '@/commons/network/json'
import type { Page, PageRequest } from '@/commons/paging'
import { publishedOf } from './published'
import type { ColumnChoice, SharerAccount } from '@/store/modules/communityDraft'

export interface SharedText {
  /** 0 an article, 1 a video. */
  articleType: 0 | 1
  title: string
  introduction: string
  content: string
  coverPath: string
  /** The account that publishes it, and its column there. */
  shareId: string
  columnId?: string
  /** Everybody reads it whole, whatever its column costs. */
  isFree: boolean
  topicIds: string
  attachmentPath?: string
  attachmentName?: string
  attachmentSize?: number
}

export const fetchOwnAccounts = (params: PageRequest) =>
  http.get<Page<SharerAccount>>(communityWritingAPI.accounts, { params }).then(({ body }) => body)
export const fetchOwnColumns = (params: PageRequest & { shareId: string }) =>
  http.get<Page<ColumnChoice>>(communityWritingAPI.columns, { params }).then(({ body }) => body)
/** Sent again under the same key, a text is published once. `auditStatus` 0: others see it after a review. */
export const publishShared = (text: SharedText, sendKey: string) =>
  http
    .post<{ id: string; auditStatus: number }>(communityWritingAPI.publish, { ...text, sendKey })
    .then(({ body }) => publishedOf(body))
/** Settings of the community, as JSON text. */
export const shareAcountsHotApi = () =>
  http.get(communityWritingAPI.shareConfig).then(({ body }) => payloadOf<{ value?: string }>(body))
/** `rest`: how many videos can still be reviewed today; without it there is no limit. */
export const queryUsage = () => http.get<{ rest?: number }>(communityWritingAPI.reviewUsage).then(({ body }) => body)
