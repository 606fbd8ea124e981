/*
 * Talks to the server about what a member has written, follows, subscribes to and is rewarded for,
 * and about what they judge as a manager. Lists and counts go through `read`, which hands on the
 * body alone with its codes as numbers. The two lists of entries then pass `entriesOf`, so that
 * flat rows take the shape of the community's lists. Audited entries, reports and writes resolve
 * to the whole HTTP answer instead, so their callers have to take `body` themselves.
 */
import { askOwnAPI } from '@/api/askOwn'
import { http } from '@/commons/network/http'
import type { Page, PageRequest } from '@/commons/paging'
import { rootVm } from '@/commons/root'
import { AskItemType, type AskEntry, type AskMember } from './ask-bar'
import { entriesOf, entryOf, withCodes, type FlatEntry } from './askRows'

/** `type`: 1 questions, 2 articles, 3 shares, 4 answers; without it all but the answers. */
export interface OwnEntriesRequest {
  type?: number
  start: number
  pageSize: number
}

export interface SubscribedExpert {
  id: string
  member?: AskMember
  introduce?: string
  questionCount?: number
  recentlyPublishTime?: number
  /** 2: frozen. */
  activeStatus?: number
}

export type RewardDirection = 'received' | 'given'
export interface RewardRecord {
  /** Who gave. */
  member?: AskMember
  /** Who received. */
  rewardMember?: AskMember
  title?: string
  /** 1: something written in the community. */
  businessType?: number
  businessId?: string
  createTime?: number
  integral?: number
}

/** What is to be judged. `type`: 1 to 3 an item, 4 an answer; 6 a reported item, 7 a reported answer, 8 a reported comment. */
export interface ManagedRow {
  id: string
  type: number
  /** 0 waits, 1 passed, 2 refused. */ auditStatus: number
  title?: string
  text?: string
  createTime?: number
  createMember?: AskMember
  /** How often it was reported. */ accuseCount?: number
}
export interface AuditedEntry extends AskEntry {
  auditStatus?: number
  auditNote?: string
}
export interface Accuse {
  id: string
  type?: number
  accuseNote?: string
  createTime?: number
  createMember?: AskMember
}
/** `question`: what was reported, or that under which it stands; `text`: its words. */
export interface ReportedEntry {
  id: string
  auditStatus?: number
  auditNote?: string
  question?: { id: string; type?: number; title?: string }
  text?: string
  createMember?: AskMember
  accuses?: Accuse[]
}
/** `auditStatus`: 1 passed, 2 refused. `informMsg`: what the author is told. */
export interface Verdict {
  id: string
  auditNote: string
  auditStatus: number
  informMsg?: string
}

interface TopicOfExpert {
  id: string
  topic?: { id: string; name: string }
}
export interface GoodTopics {
  manageTopic?: TopicOfExpert[]
  applyedTopic?: TopicOfExpert[]
}

/**
 * Converts just the fields that `withCodes` knows by name, so that a `type` of "4" can be compared
 * with `===`; other fields stay as they were sent.
 */
const read = async <T>(address: string, params?: object) => withCodes((await http.get<T>(address, { params })).body)
/**
 * Puts nothing between the two, so the address must bring its own slash. The encoding keeps an id
 * with a slash or question mark inside one path segment.
 */
const one = (address: string, id: string) => address + encodeURIComponent(id)

/**
 * The request tells what the rows may leave out: `type` outranks a row's own kind, and the current
 * user stands in where a row has no author. Type 3 sets `noFollow` but not `noPraise`; no type
 * sets both. `entryOf` drops either flag again for a row that has a follow id or a `praiseNum`.
 */
export const fetchOwnEntries = async (params: OwnEntriesRequest) =>
  entriesOf(await read<Page<AskEntry | FlatEntry>>(askOwnAPI.entries, params), {
    type: params.type,
    author: rootVm.global.currentUser,
    isOwn: true,
    noPraise: !params.type,
    noFollow: params.type !== AskItemType.question && params.type !== AskItemType.article,
  })
export const fetchFollowCounts = () =>
  read<{ contentCount?: number; topicCount?: number; expertCount?: number }>(askOwnAPI.followCounts)
/**
 * The list is mixed, so no `type` is passed and each row's own fields decide its kind.
 */
export const fetchFollowedContents = async (params: PageRequest) =>
  entriesOf(await read<Page<AskEntry | FlatEntry>>(askOwnAPI.followedContents, params), {
    noFollow: true,
    noPraise: true,
  })
export const fetchManagedTopicCount = () => read<{ result?: number }>(askOwnAPI.managedTopicCount)
export const fetchContentNumber = () => read<{ myContentCount?: number }>(askOwnAPI.contentCount)
export const fetchSubscriptions = (params: PageRequest) => read<Page<SubscribedExpert>>(askOwnAPI.subscriptions, params)
export const fetchRewardTotals = () => read<{ received?: number; given?: number }>(askOwnAPI.rewardTotals)
export const fetchRewards = (params: PageRequest & { type: RewardDirection }) =>
  read<Page<RewardRecord>>(askOwnAPI.rewards, params)

export const fetchManaged = (params: PageRequest & { auditStatus?: number }) =>
  read<Page<ManagedRow>>(askOwnAPI.managed, params)
/** The entry may come in parts, or all in one. */
async function fetchAudited(address: string, type?: number) {
  const answer = await http.get<AuditedEntry | FlatEntry | undefined>(address)
  const row = withCodes(answer.body)
  // `entryOf` builds a flat row anew, without a note and without a status at the top, so both are
  // put back here. An empty body stays empty.
  return {
    ...answer,
    body: row && {
      ...entryOf(row, { type }),
      auditStatus: row.auditStatus,
      auditNote: (row as AuditedEntry).auditNote,
    },
  }
}
export const fetchAuditedQuestion = (id: string) => fetchAudited(one(askOwnAPI.auditQuestion, id))
/**
 * The kind is passed because a flat answer may not name it; without it the row could be taken for
 * a question.
 */
export const fetchAuditedDiscuss = (id: string) => fetchAudited(one(askOwnAPI.auditDiscuss, id), AskItemType.discussion)
/**
 * The body skips `withCodes`, so its codes keep the form in which they came.
 */
export const fetchReported = (id: string) => http.get<ReportedEntry>(one(askOwnAPI.auditReport, id))
/**
 * The id goes into the address and only the rest into the body.
 */
export const sendVerdict = ({ id, ...verdict }: Verdict) =>
  http.put<{ result: number }>(one(askOwnAPI.verdict, id), verdict)

export const saveExpertIntroduction = (introduction: { introduce: string; introduceContent: string }) =>
  http.put<{ result?: number }>(askOwnAPI.introduction, introduction)
export const fetchGoodTopics = () => read<GoodTopics>(askOwnAPI.goodTopics)
/**
 * The ids travel as one text: ['a', 'b'] is sent as "a,b".
 */
export const applyForTopics = (topicIds: string[]) => http.post(askOwnAPI.goodTopics, { topicIds: topicIds.join(',') })
