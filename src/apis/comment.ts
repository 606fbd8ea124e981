/*
 * Reads, writes, praises, reports and deletes comments and replies, one HTTP request per function
 * and with no state kept in between. The three reads pass their body through `settled` first.
 * `postReply` and `praise` hand on the bare body with its `id`, while the deletions, the word
 * check and the report resolve to the whole answer of `http`.
 */
import { commentAPI } from '@/api/comment'
import { http } from '@/commons/network/http'
import type { Page, PageRequest } from '@/commons/paging'
import { settled } from '@packages/utils/settled'

export interface Reply {
  id: string
  memberId: string
  memberName?: string
  headPhoto?: string
  /** Whom it answers. */
  toMemberId?: string
  toMemberName?: string
  content: string
  createTime: number
  praiseCount: number
  /** Set once the member has praised it. */
  praiseId?: string
}
/**
 * A comment is a reply with a count of its own replies, so what takes a `Reply` takes a `Comment`
 * too.
 */
export interface Comment extends Reply {
  replyCount: number
}

/** What comments are written on. `classId`: the class, where the business belongs to one. */
export interface CommentedBusiness {
  businessId: string
  businessType: number
  title?: string
  classId?: string
  ext?: string
}

/** 1 a comment, 2 a reply. */
export type CommentKind = 1 | 2

export interface Praise extends CommentedBusiness {
  toMemberId: string
  objectId: string
  objectType: CommentKind
}
export interface WrittenReply extends CommentedBusiness {
  currentUser?: unknown
  content: string
  parentId?: string
  commentId: string
  level: 1 | 2
  toMemberId: string
  toMemberName?: string
  /** Sent again under the same key, a text is one reply. */ sendKey?: string
}
export interface CommentReport {
  businessId?: string
  businessType?: string | number
  type: number
  accuseNote: string
  objectId?: string
  objectType?: string | number
}

export const getComments = (params: PageRequest & Pick<CommentedBusiness, 'businessId' | 'businessType' | 'ext'>) =>
  http.get<Page<Comment>>(commentAPI.list, { params }).then(({ body }) => settled(body))
/**
 * The id is appended without a slash, so the address has to end where the id begins. Encoding
 * keeps an id one path segment: `a/b` travels as `a%2Fb`.
 */
export const getComment = (id: string) =>
  http.get<Comment>(commentAPI.detail + encodeURIComponent(id)).then(({ body }) => settled(body))
export const getReplies = (params: PageRequest & { commentId: string }) =>
  http.get<Page<Reply>>(commentAPI.replies, { params }).then(({ body }) => settled(body))
/** The author travels with the login, whatever the record says. */
export const postReply = ({ currentUser: _author, ...reply }: WrittenReply) =>
  http.post<{ id: string }>(commentAPI.reply, reply).then(({ body }) => body)
export const praise = (body: Praise) => http.post<{ id: string }>(commentAPI.praise, body).then(answer => answer.body)
/**
 * Here the slash is added, because `praise` posts to the same address without an id.
 */
export const takePraiseBack = (id: string) => http.delete(`${commentAPI.praise}/${encodeURIComponent(id)}`)
/**
 * Nothing here reads the answer; the caller has to look at it before going on with the text.
 */
export const checkWords = (text: string) => http.post(commentAPI.sensitiveWords, { text })
export const deleteComment = (id: string) => http.delete(commentAPI.delete + encodeURIComponent(id))
export const deleteReply = (id: string) => http.delete(commentAPI.deleteReply + encodeURIComponent(id))
export const reportComment = (report: CommentReport) => http.post(commentAPI.accuse, report)
