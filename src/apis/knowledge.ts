/*
 * Wraps the server calls for published knowledge items, with their ratings, downloads, favourites
 * and categories, and for community lists and recommendation cards. Some functions resolve with
 * the whole `Answer`, others with the bare body or a reshaped object, so a caller has to know
 * which one it holds. Item and rating answers go through one shared number conversion, categories
 * through `withTextIds`, and community data through mappers that rename server fields. No results
 * are kept between calls; a `sendKey`, for instance, is the caller's to hold and repeat.
 */
import { knowledgeApi, knowledgeCollected, knowledgeCommunityApi, knowledgePlaylist } from '@/api/knowledge'
import { http, type Answer } from '@/commons/network/http'
import { payloadOf, settledBy, withTextIds } from '@/commons/network/json'
import type { Page, PageRequest } from '@/commons/paging'
import { settings } from '@/commons/settings'
import { settled } from '@packages/utils/settled'
import { publishedOf } from './published'

/** A file or page that the company publishes. */
export interface KnowledgeRecord {
  id: string
  name: string
  /** 0 video, 1 sound, 2 Word, 3 PDF, 4 spreadsheet, 5 slides, 6 book, 7 text, 8 other file, 9 web package, 10 picture, 11 for computers only. */
  type?: number
  /** Extension of the file. */
  fileType?: string
  /** The stored file. */
  resourceId?: string
  description?: string
  cover?: string
  uploadMemberId?: string
  uploadMember?: { fullName?: string }
  collectionMemberCount?: number
  downloadMemberCount?: number
  browseCount?: number
  /** Price of a download, in points. */
  integral?: number
  /** Rating out of 10. */
  avgScore?: number
}

export interface KnowledgeCategory {
  id: string
  parentId?: string
  name: string
}
export interface KnowledgeQuery extends PageRequest {
  name?: string
  categoryId?: string
  type?: string
  /** 0 newest, 1 hottest, 2 best rated. */ orderBy?: string
  homeConfigId?: string
}
export interface NewKnowledgeItem {
  name: string
  categoryId?: string
  description?: string
  topicIds: string
  integral: number
  homeConfigId?: string
  resource: { path: string; filename: string; size?: number }
}

/**
 * Adds the slash itself, so `address` must come without one at its end. Encoding keeps the id a
 * single path segment: "a/b" becomes "a%2Fb".
 */
const at = (address: string, id: string) => `${address}/${encodeURIComponent(id)}`
const read = <T>(address: string, params?: object) => http.get<T>(address, { params }).then(({ body }) => body)

/**
 * Names of the fields that `settledBy` is told to treat as numbers. `score` and `avg` belong to
 * the rating answers, the others to `KnowledgeRecord`.
 */
const numbers = new Set([
  'type',
  'integral',
  'avgScore',
  'browseCount',
  'downloadMemberCount',
  'collectionMemberCount',
  'score',
  'avg',
])
const asKnowledge = settledBy(numbers)
/**
 * For callers that need the whole answer. What `asKnowledge` returns is dropped here, so they see
 * its work only as far as it changes the body object itself.
 */
const knowledgeIn = <T>(answer: Answer<T>) => {
  asKnowledge(answer.body)
  return answer
}
export const getKnowledge = ({
  id,
  homeConfigId,
}: {
  id: string
  homeConfigId?: string
}): Promise<Answer<KnowledgeRecord>> =>
  http.get<KnowledgeRecord>(at(knowledgeApi.knowledgeDetailInfo, id), { params: { homeConfigId } }).then(knowledgeIn)
export const getKnowledgeList = (params: KnowledgeQuery) =>
  read<Page<KnowledgeRecord>>(knowledgeApi.knowledgeFrontList, params).then(asKnowledge)
/** `sendKey`: the same item sent again isn't there twice. */
export const addKnowledge = (item: NewKnowledgeItem, sendKey: string) =>
  http
    .post<{ id: string; auditStatus: number }>(knowledgeApi.knowledgeAdd, { ...item, sendKey })
    .then(({ body }) => publishedOf(body))

/** From 0 to 10; no body as long as the member hasn't rated the item. */
export const getScore = (id: string): Promise<Answer<{ score: number } | null>> =>
  http
    .get<{ score: number } | null>(knowledgeApi.scoreUrl, { params: { businessId: id, businessType: 0 } })
    .then(knowledgeIn)
export const setScore = (rating: { id: string; score: number }): Promise<Answer<{ avg: number } | null>> =>
  http.post<{ avg: number } | null>(knowledgeApi.knowledgeScoreUrl, rating).then(knowledgeIn)

/**
 * Resolves with the whole answer, so the flag is read from `body.success`; the answer object
 * itself is truthy either way.
 */
export const hasDownloaded = (id: string): Promise<Answer<{ success: boolean }>> =>
  http.get(knowledgeApi.judegKnowledgeDownload, { params: { id } })
/** Takes the points, the first time. */
export const countDownload = (id: string) => http.post(knowledgeApi.knowledgeDownloadUrl, { id })
/** Id of the member's favourite record; empty when the item is none. */
export const getFavouriteId = (businessId: string) =>
  read<{ id?: string } | null>(knowledgeApi.systemCollectUrl, { businessId }).then(found => String(found?.id ?? ''))
export const countFavourite = (change: { id: string; updateType: 0 | 1 }) => http.post(knowledgeCollected, change)

/**
 * Joins address and id directly, unlike `at`, so `knowledgePlaylist` has to bring its own
 * separator at the end.
 */
export const getPlaylist = (
  id: string,
  params: { businessId: string },
): Promise<Answer<{ path: string; size: number }>> => http.get(knowledgePlaylist + encodeURIComponent(id), { params })
/** The PDF that was made of a document; no `url` as long as there is none. */
export const getSafeDocument = (id: string) =>
  read<{ configId: string; url?: string }>(at(knowledgeApi.askfile(settings().global.backendUrl), id))

export const getFirstCategories = () => read<KnowledgeCategory[]>(knowledgeApi.knowledgefirst).then(withTextIds)
export const getCategoriesBelow = (params: { parentId: string }) =>
  read<KnowledgeCategory[]>(knowledgeApi.knowledgechildren, params).then(withTextIds)
/** All categories that an upload may go to, as one flat list. */
export const getKnowledgeCatalogue = () => read<KnowledgeCategory[]>(knowledgeApi.knowledgeCategory).then(withTextIds)

/**
 * With `any`, the compiler doesn't check the names destructured below; a misspelt one, or a
 * "corrected" `popluarNum`, just yields undefined.
 */
type Fields = Record<string, any>

/**
 * Keeps the other fields of the page and replaces `items`, which is why `items` stands after the
 * spread. Missing items become an empty list, and empty entries are dropped before `entryOf`,
 * whose destructuring would throw on null.
 */
async function readCircles<T>(address: string, params: object, entryOf: (item: Fields) => T) {
  const { body } = await http.get<Partial<Page<Fields>>>(address, { params, useErrorCapture: true })
  return {
    ...body,
    items: settled(body.items ?? [])
      .filter(Boolean)
      .map(entryOf),
  }
}

/**
 * `attention` goes through `Number` first because the text "0" is truthy: "0" gives 0, then false,
 * while "1" gives true and null false. The other defaults apply only to missing fields, so a null
 * count stays null.
 */
export const getAllKnowledgeCommunityList = (params: object) =>
  readCircles(
    knowledgeCommunityApi.squarePages,
    params,
    ({ id, name = '', attention, read = 0, popluarNum = 0, coverPath = '', joinStatus }) => ({
      id,
      name,
      isAttention: Boolean(Number(attention ?? 0)),
      view: read,
      popularity: popluarNum,
      coverPath,
      joinStatus,
    }),
  )
/**
 * Sets no defaults, so missing counts stay undefined. The read count is called `read` here, but
 * `view` in `getAllKnowledgeCommunityList`.
 */
export const getAttentionCommunityList = (params: object) =>
  readCircles(
    knowledgeCommunityApi.myAttention,
    params,
    ({ id, coverPath, desc, contentNum, popluarNum: popularity, name, read }) => ({
      id,
      coverPath,
      desc,
      contentNum,
      popularity,
      name,
      read,
    }),
  )

/** One recommendation as a card; an empty one when there is nothing to recommend. */
const card =
  <T extends object>(address: string, cardOf: (data: Fields) => T) =>
  async (params?: object): Promise<Partial<T>> => {
    const data = settled(payloadOf<Fields>((await http.get(address, { params })).body))
    // Tests the data before mapping, since `cardOf` would turn even an empty object into one with
    // a `renderType`, and callers couldn't tell it from a real card.
    return data && Object.keys(data).length ? cardOf(data) : {}
  }

/**
 * `isAttention` is derived from whether an `attentionId` exists: "83" gives 1, a missing or null
 * one gives 0. The literal `renderType` tells the three kinds of card apart.
 */
export const getRecommendAccountInfo = card(
  knowledgeCommunityApi.recommendedAccount,
  ({ id, headPortraitPath: avatar, name, desc, attentionId, enjoyType, contentNum, attentionNum }) => ({
    id,
    avatar,
    renderType: 'sharer' as const,
    name,
    desc,
    isAttention: attentionId ? 1 : 0,
    enjoyType,
    contentNum,
    attentionNum,
  }),
)
export const getRecommendColumnInfo = card(
  knowledgeCommunityApi.recommendedColumn,
  ({
    title,
    introduce,
    headPortraitPath: avatar,
    id,
    comeEnjoyName: createrName,
    comeEnjoyId: createrId,
    subscribeNum,
    contentNum,
  }) => ({
    renderType: 'column' as const,
    title,
    introduce,
    avatar,
    id,
    createrName,
    createrId,
    subscribeNum,
    contentNum,
  }),
)
/**
 * `isAttention` is the server's `attention` value as it came, neither the boolean of the community
 * list nor the 1 or 0 of the account card.
 */
export const getRecommendCommunity = card(
  knowledgeCommunityApi.recommendedCircle,
  ({ id, name, coverPath, attention: isAttention, joinStatus, popluarNum: popularity, contentNum }) => ({
    id,
    name,
    coverPath,
    isAttention,
    joinStatus,
    popularity,
    contentNum,
    renderType: 'community' as const,
  }),
)
