import { AskItemType, fetchMyExpert, type Tag } from '@/apis/ask-bar'
import * as service from '@/apis/askOwn'
import type { PageRequest } from '@/commons/paging'
import { register } from '../registry'

const actions = {
  /** The member's own record as an expert; its body is empty for all others. */
  getProfileExpertDetail: () => fetchMyExpert(),
  setProfileExpertDetail: (_: unknown, introduction: Parameters<typeof service.saveExpertIntroduction>[0]) =>
    service.saveExpertIntroduction(introduction),
  getProfileExpertContentNumber: () => service.fetchContentNumber(),

  getFollowAllDatas: () => service.fetchFollowCounts(),
  /** `result`: how many topics the member manages. */
  topicmanager: () => service.fetchManagedTopicCount(),
  getFollowContentDatas: (_: unknown, request: PageRequest) => service.fetchFollowedContents(request),
  getFollowMyQuestionDatas: (_: unknown, request: { start: number; pageSize: number }) =>
    service.fetchOwnEntries(request),
  getFollowMyArticleDatas: (_: unknown, { page, pageSize }: PageRequest) =>
    service.fetchOwnEntries({ start: (page - 1) * pageSize, pageSize, type: AskItemType.article }),

  getMySubscribe: (_: unknown, request: PageRequest) => service.fetchSubscriptions(request),
  getMyRewardIntegral: () => service.fetchRewardTotals(),
  getReceivedAndGivenList: (_: unknown, request: Parameters<typeof service.fetchRewards>[0]) =>
    service.fetchRewards(request),

  getQuestionDetail: (_: unknown, { id }: { id: string }) => service.fetchAuditedQuestion(id),
  getDiscussDetail: (_: unknown, { id }: { id: string }) => service.fetchAuditedDiscuss(id),
  getReport: (_: unknown, { id }: { id: string }) => service.fetchReported(id),
  putVerifyBtn: (_: unknown, verdict: service.Verdict) => service.sendVerdict(verdict),
}

type Named = typeof actions
type Called = {
  [Name in keyof Named]: Named[Name] extends (context: unknown, payload: infer Payload) => infer Answer
    ? unknown extends Payload
      ? () => Answer
      : (payload: Payload) => Answer
    : never
}

export interface AskOwnState {
  /** Chosen status of what a manager looks through, by its label. */ manageStatus: string
  /** Topics for which an expert is about to apply. */ selectTags: Pick<Tag, 'id' | 'name'>[]
}

declare module '@/commons/storeTypes' {
  interface RootState {
    askOwn: AskOwnState
  }
  interface Actions extends Called {}
}

/** Comes with the members' own pages of the Q&A. */
register('askOwn', { state: (): AskOwnState => ({ manageStatus: '', selectTags: [] }), actions })
