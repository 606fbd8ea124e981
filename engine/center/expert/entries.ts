import { settled } from '@packages/utils/settled'
import { engineHostBinding, hostHttp } from '../../common/host'
import { readJson } from '../../common/stored'
import { forbiddenApi, ruleConfigKeyApi } from '../../common/systemApi'
import { centreAPI } from '../api'
import type { Page, PageRequest } from '../../../src/commons/paging'

export interface TopicTag {
  id: string
  name: string
  /** 1: a topic with a page of its own. */ group?: number
}

/** A question or a discussion of the member's own. */
export interface Entry {
  id: string
  /** 1 question, 2 discussion. */
  subjectType: number
  /** 0 waits, 1 passed, 2 refused. */
  auditStatus: number
  /** Audit state of the status line; 4 has none. */
  businessStatus?: number
  /** 1: closed, it can be opened again. */
  status?: number
  isManager?: boolean
  createMember?: { id: string; fullName?: string }
  title?: string
  question?: { id?: string; title?: string; createMember?: { fullName?: string } }
  content?: string
  contentText?: string
  rewardCount?: number
  praiseNum?: number
  /** The member's own praise. */
  praiseId?: string
  discussNum?: number
  replyNum?: number
  createTime?: number
  topics?: TopicTag[]
}

export interface EntryFlags {
  isReward: boolean
  isShare: boolean
  isForbidden: boolean
  isShowHistory: boolean
}
export type ListedEntry = Entry & EntryFlags & { index: number }

export const auditTexts: Record<number, string | undefined> = {
  0: 'jux.common.property.state.11',
  1: 'jux.common.property.operation.68',
  2: 'jux.course.examine.and.approve.04',
}

/** Passed entries may be changed only by those who made or manage them. */
export const mayChange = ({ auditStatus, isManager, createMember }: Entry) =>
  auditStatus !== 1 || Boolean(isManager || createMember)

const isOn = (value: unknown) => Number(value) === 1
const none: Record<string, never> = {}

/** Switches of the company. One that can't be read is off. */
export async function entryFlags(): Promise<EntryFlags> {
  const rule = (key: string) =>
    ruleConfigKeyApi({ key }).then(
      answer => readJson<Record<string, unknown>>(answer?.value),
      () => none,
    )
  const [reward, share, forbidden] = await Promise.all([
    rule('REWARD_RULE_CONFIG'),
    rule('SHARE_CONFIG'),
    forbiddenApi().then(
      answer => readJson<{ open: unknown; modules: unknown[]; showHistory: unknown }>(answer?.value),
      () => none,
    ),
  ])
  return {
    isReward: isOn(reward.askSwitch),
    isShare: isOn(share.switchOpen),
    isForbidden: forbidden.open === 1 && Array.isArray(forbidden.modules) && forbidden.modules.map(Number).includes(7),
    isShowHistory: forbidden.showHistory === 1,
  }
}

const escaped = (text: string) =>
  text
    .replace(/&(?!#?\w+;)/g, '&amp;')
    .replace(/"/g, '&quot;')
    .replace(/</g, '&lt;')
    .replace(/>/g, '&gt;')

/** Reduces pictures to their source and makes it loadable. What comes out still has to pass the sanitiser. */
export function testHtml(html: string, backendUrl: string): string {
  const address = (source: string) => {
    if (source.includes('//upload')) return /^https?:/.test(source) ? source : `http:${source}`
    return source.includes('http') || source.startsWith('data:')
      ? source
      : `${backendUrl.replace(/\/$/, '')}/${source.replace(/^\//, '')}`
  }
  return html.replace(/<img\b(?:"[^"]*"|'[^']*'|[^'">])*>/gi, tag => {
    const source = /\ssrc\s*=\s*(?:"([^"]*)"|'([^']*)')/i.exec(tag)
    return source ? `<img alt="" src="${escaped(address(source[1] ?? source[2]))}">` : ''
  })
}

const address = (path: string) => engineHostBinding.apiRoot + path
const read = async <T>(path: string, params: object): Promise<T> =>
  settled((await hostHttp().get(address(path), { params })).body)
const one = (id: string) => `${address(centreAPI.entries)}/${encodeURIComponent(id)}`

export const entriesApi = (params: PageRequest & { subjectType?: number }) =>
  read<Page<Entry>>(centreAPI.entries, params)
/** How praises name what they are for, by the kind of the entry. */
const praiseCodes: Record<number, number | undefined> = { 1: 4, 2: 1 }
export const entryRequests = {
  praise: async ({ id, subjectType }: Entry) => ({
    praiseId: (await hostHttp().post(address(centreAPI.praise), { objectId: id, objectType: praiseCodes[subjectType] }))
      .body.id as string,
  }),
  takePraiseBack: async (praiseId: string) => {
    await hostHttp().delete(`${address(centreAPI.praise)}/${encodeURIComponent(praiseId)}`)
  },
  setStatus: ({ id }: Entry, status: 0 | 1) => hostHttp().put(`${one(id)}/status`, { status }),
  remove: ({ id }: Entry) => hostHttp().delete(one(id)),
}

export interface TopicRow {
  id: string
  topicId?: string
  name?: string
  watchedCount?: number
  expertCount?: number
  articleCount?: number
  topic?: {
    name?: string
    attachmentIdPath?: string
    watchedCount?: number
    expertCount?: number
    articleCount?: number
  }
}
export interface MemberRow {
  id: string
  fullName?: string
  member?: { id: string; fullName?: string; headPortraitPath?: string }
  discussNum?: number
  articleCount?: number
  attentionDays?: number
  subscriptionDays?: number
  /** Of a person who is an expert, too. */ expertId?: string
}

/** Part of a name, and a period; without them everybody. */
interface PeopleQuery {
  fullName?: string
  timeType?: string
}

export const followedTopicsApi = (params: { start: number; pageSize: number }) =>
  read<Page<TopicRow>>(centreAPI.followedTopics, params)
export const managedTopicsApi = (params: PageRequest & { statusStr: string }) =>
  read<Page<TopicRow>>(centreAPI.managedTopics, params)
export const subscriptionsApi = (params: PageRequest & PeopleQuery) =>
  read<Page<MemberRow>>(centreAPI.subscriptions, params)
export const followersApi = (params: { start: number; pageSize: number; businessId: string } & PeopleQuery) =>
  read<Page<MemberRow>>(centreAPI.followers, params)
