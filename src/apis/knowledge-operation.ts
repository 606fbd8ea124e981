import { knowledgeOperationAPI as api } from '@/api/knowledgeOperation'
import { http } from '@/commons/network/http'
import { payloadOf, withNumbers } from '@/commons/network/json'
import type { Page, PageRequest } from '@/commons/paging'
import { basePointNetRequest } from '@/commons/session/usagePoints'
import { settled } from '@packages/utils/settled'

/** Kind of an account: 0 of a person, 1 of a team, 2 of an organisation. */
export type EnjoyType = 0 | 1 | 2
export interface SharedTopic {
  id?: string
  topicId?: string
  name?: string
}

/** An article, a film or a file that an account of the community has published. */
export interface ContentRecord {
  id: string
  title?: string
  introduction?: string
  coverPath?: string
  createTime?: number
  shareName?: string
  /** The account. */
  shareId?: string
  headPortrait?: string
  enjoyType?: EnjoyType
  topics?: SharedTopic[]
  isAttention?: boolean | number
  /** Flags come as numbers or as texts. */
  isPraise?: number | string
  praise?: number
  isCollect?: number | string
  readNum?: number
  discuss?: number
  discussId?: string
  /** Who wrote it. */
  memberId?: string
  /** 0: it belongs to a paid column that the reader hasn't subscribed to. */
  isSubscribed?: number | string
  columnId?: string
  /** In hundredths of a coin, for a year. */
  subscriptionPrice?: number
  /** 0: the reader hasn't rewarded it yet. */
  isReward?: number | string
  reward?: number
  content?: string
  partContent?: string
  attachmentPath?: string
  partAttachmentPath?: string
  attachmentId?: string
  attachmentName?: string
}

export interface ColumnRecord {
  id: string
  title?: string
  introduce?: string
  coverPath?: string
  subscriptionPrice?: number
  subscribeNum?: number
  contentNum?: number
  read?: number
  headPortraitPath?: string
  comeEnjoyId?: string
  comeEnjoyType?: EnjoyType
  comeEnjoyName?: string
  /** 0: paid, and not subscribed to. */
  isSubscribed?: number
}

/** What an account has reached. */
export interface BusinessTrend {
  attentionNum?: number
  readNum?: number
  collectNum?: number
  praiseNum?: number
  subscribeNum?: number
}
export interface SharerAccount {
  id: string
  name?: string
  desc?: string
  headPortraitPath?: string
  enjoyType?: EnjoyType
  attentionNum?: number
  contentNum?: number
  columnNum?: number
  isAttention?: boolean
  lstRelationTopic?: SharedTopic[]
  businessTrend?: BusinessTrend
}
export interface CommunityTopic {
  id: string
  name?: string
  coverPath?: string
  questionCount?: number
  hotCount?: number
  isAttention?: boolean
}
export interface Circle {
  id: string
  name?: string
  desc?: string
  coverPath?: string
  popluarNum?: number
  contentNum?: number
}

export interface Discuss {
  id: string
  memberId: string
  memberName?: string
  headPortraitPath?: string
  toMemberName?: string
  content?: string
  createTime: number
  isSelf?: boolean | number
  isPraise?: number | string
  praise?: number
  replies?: Discuss[]
}

export interface Rewarder {
  id: string
  memberName?: string
  headPortraitPath?: string
  amount?: number
  createTime?: number
}
export interface RewardConfig {
  shareSwitch?: string
  currencyReward1?: number
  currencyReward2?: number
  currencyReward3?: number
  currencyRewardCustom?: number | string
  currencyRewardText?: string
  /** On the page of an expert. */ rewardText?: string
}
export interface CurrencyNameConfig {
  currencyName?: string
}

const counts = new Set(['praise', 'reward', 'read', 'subscriptionPrice', 'comeEnjoyType'])
const read = <T>(address: string, params?: object) =>
  http.get<T>(address, { params }).then(({ body }) => withNumbers(settled(body), counts))
const send = <T = unknown>(address: string, body: object) => http.post<T>(address, body).then(({ body }) => body)
const at = (address: string, id: string) => address + encodeURIComponent(id)

export const getRecommend = (query: PageRequest & { orderType: number }) => read<ContentRecord[]>(api.recommend, query)
export const getHotContents = (query: PageRequest) => read<ContentRecord[]>(api.hot, query)
export const getFollowedContents = (query: PageRequest) => read<ContentRecord[]>(api.followed, query)
export const getSubscriptionContentList = (query: PageRequest) => read<ContentRecord[]>(api.subscribed, query)
export const getContents = (
  query: PageRequest & { shareId?: string; columnId?: string; topicId?: string; circleId?: string },
) => read<ContentRecord[]>(api.contents, query)
export const getContentDetail = (id: string) => read<ContentRecord>(at(api.content, id))
/** Counts one read. */
export const shareContentBrowseCountApi = (body: { businessId: string }) => send(api.read, body)
export const getDaGuanRecommendFlag = () => read<{ result: boolean }>(api.personalSwitch)
/** Business type "11": contents of the community. */
export const recommendPersonalApi = (query: { businessType: '11' }) =>
  read<unknown>(api.personal, query).then(payloadOf<{ itemid: string }[]>)
export const daGuanRecommendedListApi = (query: { ids: string }) => read<ContentRecord[]>(api.byIds, query)

const isCommunity = { business_type: 'knowledge-operation', scene_type: 'knowledge-operation' }
export const viewBuryPoint = ({ id }: { id: string }) =>
  basePointNetRequest({ ...isCommunity, action_type: 'view', itemid: id })
const rewardApiBuryPoint = ({ rewardAccountId }: { rewardAccountId: string }) =>
  basePointNetRequest({ ...isCommunity, action_type: 'gift', itemid: rewardAccountId })
const praiseAndUninterestedApiBuryPoint = ({ buryPointPraised, businessId }: Action) =>
  basePointNetRequest({ ...isCommunity, action_type: buryPointPraised ? 'like' : 'unlike', itemid: businessId })
const attentionAndCollectApiBuryPoint = ({ attentionFlag, businessId }: Follow) => {
  if (attentionFlag) basePointNetRequest({ ...isCommunity, action_type: 'follow', itemid: businessId })
}

/** What praises and reports are about. */
export enum ActionBusiness {
  content,
  comment,
}
export enum FollowBusiness {
  content = 0,
  sharer = 2,
  topic = 3,
}

interface Action {
  businessId: string
  /** 0 praises, or takes it back; 1: not interested. */ actionType: 0 | 1
  businessType: ActionBusiness
  /** The praise is given. */ buryPointPraised: boolean
}
export async function submitAction(action: Action) {
  await send(api.action, action)
  praiseAndUninterestedApiBuryPoint(action)
}
export interface Follow {
  businessId: string
  businessType: FollowBusiness
  /** The new state. */ attentionFlag: boolean
}
export async function submitFollow(follow: Follow) {
  await send(api.follow, follow)
  attentionAndCollectApiBuryPoint(follow)
}
export const submitAccuse = (report: {
  businessId: string
  accuseType: number
  accuseNote: string
  businessType: ActionBusiness
}) => send(api.report, report)

export const getFollowCounts = () => read<{ sharers: number; topics: number }>(api.followCounts)
export const getFollows = <T extends SharerAccount | CommunityTopic>(
  query: PageRequest & { businessType: FollowBusiness },
) => read<Page<T>>(api.follows, query)
/** Whether the reader follows an account may stand nowhere but among those they follow. */
export async function getSharer(id: string): Promise<SharerAccount | undefined> {
  const sharer = await read<Partial<SharerAccount> | undefined>(at(api.sharer, id))
  if (!sharer) return
  const isAttention =
    sharer.isAttention ??
    (await getFollows<SharerAccount>({ businessType: FollowBusiness.sharer, page: 1, pageSize: 200 }).then(
      ({ items }) => items.some(one => one?.id === id),
      () => undefined,
    ))
  return { ...sharer, id, isAttention }
}
export const getRecommendedSharers = () => read<SharerAccount[]>(api.recommendedSharers)
export const getCommunityTopic = (id: string) => read<CommunityTopic>(at(api.topic, id))
export const getCircle = (id: string) => read<Circle>(at(api.circle, id))

/** 0: running subscriptions, 1: those that have ended. */
export const getSubscribeColumnsApi = (state: 0 | 1) => read<ColumnRecord[]>(api.subscribedColumns, { state })
export const getColumnRecommend = () => read<ColumnRecord[]>(api.hotColumns)
export const getColumns = (query: { shareId: string }) => read<ColumnRecord[]>(api.columns, query)
/** Whether the reader has subscribed may stand nowhere but in the list of their columns. */
export async function getColumn(id: string) {
  const column = await read<ColumnRecord | undefined>(at(api.column, id))
  if (!column || column.isSubscribed !== undefined) return column
  const own = await getSubscribeColumnsApi(0)
  return { ...column, isSubscribed: Number(own.some(one => String(one?.id) === id)) }
}
/** For a year, paid with coins. */
export const submitSubscribed = (columnId: string) => send(api.subscription, { columnId })

export const getRewardList = (businessId: string, page: PageRequest = { page: 1, pageSize: 16 }) =>
  read<Page<Rewarder>>(api.rewards, { businessId, ...page })
export const fetchRewardConfig = () => read<RewardConfig>(api.rewardConfig)
export const fetchCurrencyName = () => read<CurrencyNameConfig>(api.currency)
/** `amount` in whole coins. The same under the same key is paid once. */
export async function submitReward({
  rewardAccountId,
  ...reward
}: {
  businessId: string
  amount: number
  rewardAccountId: string
  sendKey: string
}) {
  await send(api.reward, reward)
  rewardApiBuryPoint({ rewardAccountId })
}

export const getDiscussList = (query: PageRequest & { discussId: string }) => read<Page<Discuss>>(api.discuss, query)
export interface NewDiscuss {
  questionId: string
  discussId: string
  /** 1 on a content, 2 an answer to a comment. */ discussType: 1 | 2
  content: string
  toMemberId: string
}
/** Sent again under the same key, it is stored once. */
export const submitDiscuss = (discuss: NewDiscuss & { sendKey: string }) => send(api.discuss, discuss)
export const deleteDiscuss = (id: string) => http.delete(`${api.discuss}/${encodeURIComponent(id)}`)
/** 0: comments show at once. */
export const replyCommentStatusApi = () => read<{ status: number }>(api.discussStatus)

/** Cards of members, and goods of the paid-knowledge service. */
export const getVipCardInfo = () => read(api.vipCard)
/** Only for callers from outside. */
export const checkPayOwer = (params: object) => read(api.ownership, params)
/** Only for callers from outside. */
export const getNewestCard = (params: object) => read(api.newestCard, params)
/** Only for callers from outside. */
export const submitGoodsOrder = (order: object) =>
  http.post(api.goodsOrder, order, { emulateJSON: true }).then(({ body }) => body)
/** Only for callers from outside. */
export const payGoodsOrder = (payment: object) =>
  http.post(api.goodsPayment, payment, { emulateJSON: true }).then(({ body }) => body)
