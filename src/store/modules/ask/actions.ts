/*
 * Ties the names of the ask actions to service calls, reshaping a payload where the service wants
 * other arguments. Nearly all hand the service's promise straight back, so answers and failures
 * reach the dispatcher; only `getTopicSquareType` writes to the state.
 */
import * as service from '@/apis/ask-bar'
import type { Implemented } from '@/store/later'
import type { AskActions, AskState } from '.'

/**
 * The mapped type demands an implementation for every name in `AskActions` and checks its payload
 * and result, so a new signature there won't compile until it is added here.
 */
export const askActions: Implemented<AskActions, AskState> = {
  topicSquareAttention: (_, topic) => service.follow(topic),
  topicSquareCancelAttention: (_, followId) => service.unfollow(followId),
  allDynamic: (_, request) => service.fetchDynamics(request),
  relateToMe: (_, request) => service.fetchMyDynamics(request),
  activeExpert: (_, request) => service.fetchActiveExperts(request),
  followExpert: (_, request) => service.fetchFollowedExperts(request),
  getExpertArticles: (_, request) => service.fetchExpertAnswers(request),
  getExpertActive: (_, request) => service.fetchExpertArticles(request),
  // The service expects the field names of a topic follow, hence the renaming: { id: '7', type: 3
  // } is sent as { businessId: '7', businessType: 3 }.
  attentionExpertMessage: (_, { id, type }) => service.follow({ businessId: id, businessType: type }),
  deleteActiveExpertMessage: (_, followId) => service.unfollow(followId),
  isExpertFn: () => service.fetchMyExpert(),
  getQuestionDetailsUrl: (_, { id }) => service.fetchQuestion(id),
  getQuestionReplyUrl: (_, query) => service.fetchReplies(query),
  getReplyDatas: (_, { id }) => service.fetchReply(id),
  getDiscussDatasUrl: (_, query) => service.fetchComments(query),
  askSendDiscussDatasUrl: (_, comment) => service.sendComment(comment),
  setPraise: (_, praise) => service.praise(praise),
  deletePraise: (_, { id }) => service.takePraiseBack(id),
  // Any type other than 'add' removes the follow. Adding needs `businessId` and `businessType`,
  // removing needs `id`, the id of the follow itself.
  async addOrDeleteFollow(_, request) {
    if (request.type === 'add')
      return service.follow({ businessId: request.businessId, businessType: request.businessType })
    await service.unfollow(request.id)
    // Gives the caller an object on this path too, as there is no new follow to describe.
    return {}
  },
  deleteSomeOneMessageQuestion: (_, { id }) => service.removeQuestion(id),
  deleteSomeOneMessageDiscuss: (_, { id }) => service.removeReply(id),
  askCloseSomeOneMessageDatas: (_, { id }) => service.setStatus(id, 1),
  askActionSomeOneMessageDatas: (_, { id }) => service.setStatus(id, 0),
  addBoutiqueQuesetionSelfOrReply: (_, record) => service.setEssence(record, 1),
  deleteBoutiqueQuesetionSelfOrReply: (_, record) => service.setEssence(record, 0),
  // Only 'top' sends 1; every other type sends 0.
  topReply: (_, { id, type }) => service.setTop(id, type === 'top' ? 1 : 0),
  postReport: (_, report) => service.sendReport(report),
  // The caller learns when the call has ended or failed, but not what it answered.
  async getJFPower(_, { id }) {
    await service.sendRead(id)
  },
  async getTopicSquareType({ state }, query) {
    // Empty entries and those without a name are dropped: [{ name: 'A' }, null, { name: '' }]
    // leaves just A. The list is replaced after the answer, so a failed request keeps the former
    // one.
    state.topicSquareTypes = (await service.fetchTopicTypes(query)).items.filter(type => type?.name)
  },
  getTopicSquareList: (_, query) => service.fetchTopics(query),
  getMyAttentionTopic: (_, query) => service.fetchFollowedTopics(query),
  getTopicTrend: (_, query) => service.fetchTopicTrend(query),
  getTopicWaitReply: (_, query) => service.fetchTopicWaitReply(query),
  getIdentityNeedCheck: () => service.fetchIdentityCheck(),
  postPswCheck: (_, query) => service.checkPassword(query),
  postSubscribeSubmit: (_, query) => service.subscribe(query),
  getSubscribeSummary: (_, query) => service.fetchNotice(query),
  componentsShareTempUrl: (_, organizationId) => service.fetchShareTemplates(organizationId),
  setShareCount: (_, share) => service.countShare(share),
}
