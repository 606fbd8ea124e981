import { askWritingAPI } from '@/api/askWriting'
import type { Tag } from '@/apis/ask-bar'
import { http } from '@/commons/network/http'
import type { Page, PageRequest } from '@/commons/paging'
import { publishedOf } from './published'

/** Pictures and videos are written down by their stored path, never by an address that opens them for one member. */
export interface WrittenItem {
  /** 1 question, 2 article, 3 share. */
  type: number
  title: string
  /** Rich text, and the same as plain text. */
  content: string
  contentTxt: string
  /** The cover. */
  img?: string
  /** Ids of the chosen tags, joined by ",". */
  topicIds: string
  videoId?: string
  videoPath?: string
  videoCoverPath?: string
  videoSize?: number
  shareObjectId?: string
  shareType?: number
  shareTitle?: string
}
export interface WrittenAnswer {
  questionId: string
  content: string
  contentText: string
}
export type { Published } from './published'
export interface NewTag {
  name: string
  typeName: string
  rootOrganizationId?: string
}

type Written = Parameters<typeof publishedOf>[0]
const change = <T extends object>(address: string, id: string, body: T) =>
  http.put<Written>(`${address}/${encodeURIComponent(id)}`, body).then(answer => publishedOf(answer.body))

/** The server answers a text that comes again under its key with what became of the first one. */
export const publishItem = (item: WrittenItem, sendKey: string) =>
  http.post<Written>(askWritingAPI.items, { ...item, sendKey }).then(({ body }) => publishedOf(body))
export const changeItem = (id: string, item: Partial<WrittenItem>) => change(askWritingAPI.items, id, item)
export const publishAnswer = (answer: WrittenAnswer, sendKey: string) =>
  http.post<Written>(askWritingAPI.answers, { ...answer, sendKey }).then(({ body }) => publishedOf(body))
export const changeAnswer = (id: string, answer: Omit<WrittenAnswer, 'questionId'>) =>
  change(askWritingAPI.answers, id, answer)

export const fetchPopularTags = () =>
  http.get<Tag[]>(askWritingAPI.popularTags).then(({ body }) => (body ?? []).filter(Boolean))
export const searchTags = (params: PageRequest & { name?: string }) =>
  http.get<Page<Tag>>(askWritingAPI.tags, { params }).then(({ body }) => body)
export const addTag = (tag: NewTag) =>
  http.post<Tag>(askWritingAPI.tags, tag).then(({ body }): Tag => ({ ...body, name: body.name ?? tag.name }))
