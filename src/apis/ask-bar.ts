import { askAPI } from '@/api/ask'
import { askOwnAPI } from '@/api/askOwn'
import { http } from '@/commons/network/http'
import { payloadOf } from '@/commons/network/json'
import { uncountedPage, type Page, type PageRequest } from '@/commons/paging'
import { rootVm } from '@/commons/root'
import { plainText } from '@/commons/texts/plainText'
import { entriesOf, expertsOf, withCodes, type ExpertRow, type FlatEntry, type KnownOfList } from './askRows'
import { publishedOf } from './published'
import type { Expert } from './recommend'

export type { Expert }

export const AskItemType = { question: 1, article: 2, share: 3, discussion: 4 } as const
export const PraiseObjectType = { reply: 1, comment: 2, article: 3, question: 4, share: 5 } as const
export const FollowBusinessType = { expert: 1, topic: 2, question: 3, article: 4, share: 5 } as const

export interface AskMember {
  id?: string
  fullName?: string
  headPortraitPath?: string
}
export interface Tag {
  id: string
  name: string
  /** 1: a topic with a page of its own. */ group?: number
}
interface Video {
  videoId?: string
  videoPath?: string
  videoCoverPath?: string
}
/** The member's own follow or praise; without an id there is none. */
export interface Own {
  id?: string | null
  createMemberId?: string
}

/** A question, an article or a share. */
export interface AskQuestion extends Video {
  id: string
  type: number
  title?: string
  content?: string
  contentTxt?: string
  contentText?: string
  img?: string
  auditStatus?: number
  /** 1: closed. */
  status?: number
  essenceStatus?: number
  topStatus?: number
  isCreator?: boolean
  praiseNum?: number
  discussNum?: number
  /** What a share shows: 1 course, 3 knowledge, 4 class, 5 questionnaire, 7 exam, 8 subject, 9 and 10 live. */
  shareType?: number
  shareObjectId?: string
  shareTitle?: string
  createMember?: AskMember
  createTime?: number
}

/** The whole of one, as its page shows it. */
export interface AskDetail extends AskQuestion {
  questionTopics?: { topic: Tag }[]
  attachments?: { attachmentId: string; attachType: number; title?: string }[]
  attention?: Own
  praise?: Own
  expert?: { id: string; subscriptionIntegral?: number; isSubscribed?: boolean }
  /** The member manages one of its topics. */
  isManager?: boolean
}

/** An answer to a question, or a comment on one. */
export interface AskReply extends Video {
  id: string
  content?: string
  contentText?: string
  img?: string
  createMember?: AskMember
  createTime?: number
  auditStatus?: number
  essenceStatus?: number
  topStatus?: number
  praise?: Own
  praiseNum?: number
  replyNum?: number
  isCreator?: boolean
  /** Whom a comment answers. */
  toMember?: AskMember
  /** The question that it belongs to. */
  question?: Pick<AskQuestion, 'id' | 'type' | 'title'>
}

/** What lists hold. `id` is the list entry's own: the thing itself is `businessId`. */
export interface AskEntry {
  id: string
  businessId: string
  businessType: number
  questionId?: string
  question?: AskQuestion
  /** The answer, where the entry is one. */
  discuss?: AskReply & { discussId?: string }
  attention?: Own
  praise?: Own
  topics?: Tag[]
  createMember?: AskMember
  createTime?: number
  isManager?: boolean
  /** Nobody knows whether the member follows it, or has praised it. */
  noFollow?: boolean
  noPraise?: boolean
}

export interface Topic {
  id: string
  name: string
  attachmentIdPath?: string
  attention?: Own
  isAttention?: boolean
  watchedCount?: number
  expertCount?: number
  questionCount?: number
  articleCount?: number
}

/** An expert's own page. */
export interface ExpertDetails {
  id: string
  member?: AskMember | null
  introduce?: string
  /** Price of a subscription, in points. */
  subscriptionIntegral?: number
  isSubscribed?: boolean
  attention?: Own | null
  careNum?: number
}
/** `id`: the expert as a person. */
export interface ExpertListRequest {
  id: string
  start: number
  pageSize: number
}

export interface OffsetRequest {
  start: number
  size?: number
  pageSize?: number
  type?: string
}
export interface Report {
  businessId?: string
  businessType?: string | number
  type: number
  accuseNote: string
}
export interface Notice {
  content?: string
  attachId?: string
  attachName?: string
}
export interface ShareTemplate {
  code: string
  content: string
}

const read = async <T>(address: string, params?: object) => withCodes((await http.get<T>(address, { params })).body)
/** An answer may say that nothing was done. */
function done<T>(answer: T): T {
  const result = typeof answer === 'object' ? (answer as { result?: unknown } | null)?.result : answer
  if (result === false || String(result) === '0' || result === 'false') throw new Error('the server has refused')
  return answer
}
const send = async <T = { result?: number }>(address: string, body: object) =>
  withCodes((await http.post<T>(address, body)).body)
const remove = async (address: string) => done((await http.delete<{ result?: number }>(address)).body)
const one = (address: string, id: string, part = '') => address + encodeURIComponent(id) + part

const readExperts = async (address: string, params: object, page: PageRequest) =>
  expertsOf(await read<Page<ExpertRow> | ExpertRow[]>(address, params), page)
const pageFrom = ({ start, size = 10, pageSize = size }: OffsetRequest): PageRequest => ({
  page: start / pageSize + 1,
  pageSize,
})
export const getExperts = (params: PageRequest & { topicId?: string }) => readExperts(askAPI.experts, params, params)
export const getExpertTopics = () => read<{ id: string; name: string }[]>(askAPI.expertTopics)
export const fetchActiveExperts = (params: OffsetRequest) => readExperts(askAPI.activeExperts, params, pageFrom(params))

/** Begins a follow that is known by its expert alone. */
const ofExpert = 'expert '
/** Whoever is listed there is followed; by which record needs no saying. */
export async function fetchFollowedExperts(params: OffsetRequest & { topicId?: string }): Promise<Page<Expert>> {
  const { items, ...page } = await readExperts(askAPI.followedExperts, params, pageFrom(params))
  return { ...page, items: items.map(expert => ({ ...expert, followId: expert.followId ?? ofExpert + expert.id })) }
}
/** The record that ends a follow; none when it has been ended elsewhere. */
export const followRecord = async (followId: string) =>
  followId.startsWith(ofExpert) ? (await fetchExpert(followId.slice(ofExpert.length)))?.attention?.id : followId

/** The member's own record as an expert, if there is one. */
export interface OwnExpert extends ExpertDetails {
  auditStatus: number
  /** 1: active, 2: frozen. */ activeStatus: number
  discussNum?: number
  questionCount?: number
  /** What the expert says about themselves. */ contentRich?: string
  introduceContent?: string
}
/** Nothing for whoever is no expert. The record needn't repeat whose it is: the person's id serves in place of the expert's own. */
export async function fetchMyExpert() {
  const answer = await http.get<OwnExpert | null>(askAPI.myExpert)
  const { body: expert } = answer
  const { id = '', fullName, headPortraitPath } = rootVm.global.currentUser ?? {}
  if (expert)
    Object.assign(withCodes(expert), {
      id: expert.id ?? id,
      member: { id, fullName, headPortraitPath, ...expert.member },
      introduce: expert.introduce ?? plainText(expert.contentRich || expert.introduceContent),
    })
  return answer
}

/** Something of an expert in the lists of their centre. `type`: 1 a discussion that they began, else a reply. */
export interface CentreEntry {
  id: string
  type: number
  title?: string
  question?: { id?: string; type?: number; title?: string }
  contentTxt?: string
  contentText?: string
  img?: string
  videoPath?: string
  videoCoverPath?: string
  auditStatus?: number
  essenceStatus?: number
  createTime?: number
  createMember?: AskMember & { isExpert?: boolean; expertId?: string }
  toMember?: AskMember
}
/** An empty `timeType` is all the time. */
export interface CentreListRequest {
  timeType: string
  expertId: string
  start: number
  pageSize: number
}
export interface Qualification {
  content?: string
  attachId?: string
  attachName?: string
  attachType?: number
  name?: string
}
export const expertMyContent = (params: CentreListRequest) => read<Page<CentreEntry>>(askOwnAPI.expertContents, params)
export const expertMyDiscuss = (params: CentreListRequest) =>
  read<Page<CentreEntry>>(askOwnAPI.expertDiscussions, params)
export const expertWaitDiscuss = (params: CentreListRequest) =>
  read<Page<CentreEntry>>(askOwnAPI.waitingDiscussions, params)
export const expertQualifications = (params: object) => read<Qualification | null>(askOwnAPI.qualifications, params)

const expertVisit = 6
export const fetchExpert = (id: string) => read<ExpertDetails | undefined>(one(`${askAPI.expert.details}/`, id))
/** Whether the member has subscribed to an expert: the list of subscriptions tells. */
export const hasSubscribed = async (expertId: string) =>
  (await read<Page<{ id: string } | null>>(askOwnAPI.subscriptions, { page: 1, pageSize: 200 })).items.some(
    one => String(one?.id) === String(expertId),
  )
/** Tells the record of an expert whether the member has subscribed, unless it came with that. */
export function findSubscription(expert?: { id: string; isSubscribed?: boolean }) {
  if (expert?.id && expert.isSubscribed === undefined)
    hasSubscribed(expert.id).then(
      isSubscribed => {
        expert.isSubscribed = isSubscribed
      },
      () => {
        /* whoever pays twice is refused */
      },
    )
}
export const countExpertVisit = (memberId: string) =>
  http.post(askAPI.expert.attentionApi, {}, { params: { businessId: memberId, businessType: expertVisit } })
const readEntries = async (address: string, params: object, known?: KnownOfList) =>
  entriesOf(await read<Page<AskEntry | FlatEntry>>(address, params), known)
/** Whose list it is tells whose texts they are. */
const ofExpertAs = ({ id }: ExpertListRequest, type: number): KnownOfList => ({
  type,
  noFollow: true,
  isOwn: String(id) === String(rootVm.global.currentUser?.id),
})
export const fetchExpertAnswers = (params: ExpertListRequest) =>
  readEntries(askAPI.expert.answers, params, ofExpertAs(params, AskItemType.discussion))
export const fetchExpertArticles = (params: ExpertListRequest) =>
  readEntries(askAPI.expert.articles, params, ofExpertAs(params, AskItemType.article))

export const fetchDynamics = (params: OffsetRequest) => read<Page<AskEntry>>(askAPI.dynamics, params)
/** The count isn't that of the member's own: a full page has another one behind it. */
export const fetchMyDynamics = async (params: OffsetRequest) =>
  uncountedPage((await read<Page<AskEntry>>(askAPI.myDynamics, params))?.items ?? [], pageFrom(params))

export const fetchQuestion = (id: string) => read<AskDetail | undefined>(one(askAPI.question, id))
export const fetchReplies = (params: PageRequest & { id: string }) => read<Page<AskReply>>(askAPI.replies, params)
export const fetchReply = (id: string) => read<AskReply>(one(askAPI.discuss, id))
export const fetchComments = (params: { discussId: string; start: number; pageSize: number }) =>
  read<Page<AskReply>>(askAPI.comments, params)
export const sendComment = (comment: { contentText: string; discussId: string; sendKey: string }) =>
  send<{ id: string; auditStatus: number }>(askAPI.comments, comment).then(publishedOf)

export const praise = (body: { objectId: string; objectType: number }) =>
  send<{ id: string; praiseNum?: number }>(askAPI.praise, body)
export const takePraiseBack = (id: string) => remove(one(`${askAPI.praise}/`, id))
export const follow = async (body: { businessId: string; businessType: number }) =>
  (await http.post<{ id: string }>(askAPI.attention, body, { emulateJSON: true })).body
export const unfollow = (id: string) => remove(one(`${askAPI.attention}/`, id))

export const removeQuestion = (id: string) => remove(one(askAPI.question, id))
export const removeReply = (id: string) => remove(one(askAPI.discuss, id))
export const setStatus = (id: string, status: 0 | 1) => send(one(askAPI.question, id, '/status'), { status }).then(done)
export const setEssence = ({ id, type }: { id: string; type: 'self' | 'reply' }, essenceStatus: 0 | 1) =>
  send(one(type === 'self' ? askAPI.question : askAPI.discuss, id, '/essence'), { essenceStatus })
export const setTop = (id: string, topStatus: 0 | 1) => send(one(askAPI.discuss, id, '/top'), { topStatus })
export const sendReport = (report: Report) => send(askAPI.report, report)
export const sendRead = (id: string) => send(askAPI.readPoints, { id })

export const fetchTopicTypes = (params: PageRequest & { status: number }) =>
  read<Page<{ id: string; name: string }>>(askAPI.topicTypes, params)
export const fetchTopics = (params: { id?: string; name?: string; start: number; pageSize: number }) =>
  read<Page<Topic>>(askAPI.topics, params)
export const fetchFollowedTopics = (params: PageRequest & { id?: string; timeOrder: 'desc' }) =>
  read<Page<Topic>>(askAPI.followedTopics, params)
export const fetchTopic = (id: string) => read<Topic>(one(askAPI.topic, id))
export const fetchTopicTrend = (params: { topicId: string; start: number; pageSize: number }) =>
  read<Page<AskEntry>>(askAPI.topicTrend, params)
export const fetchTopicWaitReply = (params: { topicId: string; start: number; pageSize: number }) =>
  read<Page<AskEntry>>(askAPI.topicWaitReply, params)

/** Whether the member may pay without the password: the answer is the flag itself, or holds it. */
export async function fetchIdentityCheck() {
  const answer = payloadOf<{ checked?: unknown } | boolean | number | string>(
    (await http.get(askAPI.identityCheck)).body,
  )
  const flag = typeof answer === 'object' ? answer.checked : answer
  return flag === true || flag === 'true' || Number(flag) === 1
}
export const checkPassword = (body: { accessSecret: string; type: 1 }) =>
  send<{ status: boolean }>(askAPI.passwordCheck, body)
export const subscribe = (body: { expertId: string; clientVersion: 'app' }) => send(askAPI.subscription, body)
export const fetchNotice = (params: { type: 2; rootOrgId?: string }) => read<Notice>(askAPI.subscriptionNotice, params)

export const fetchShareTemplates = (organizationId?: string) =>
  read<ShareTemplate[]>(askAPI.shareTemplates, { organizationId })
/** `shareType`: 0 QQ, 1 Weibo, 3 moments, 4 a friend. */
export const countShare = (share: { businessId: string; businessType: number; shareType: number }) =>
  send(askAPI.shareCount, share)
