const ask = 'api/v1/ask-bar/'

/** Addresses of the Q&A community. Those that end in "/" are followed by an id. */
export const askAPI = {
  /** With "/" and the id of a follow, to end it. */
  attention: `${ask}attention`,
  experts: `${ask}expert/list`,
  /** Topics in which there are experts. */
  expertTopics: `${ask}expert/topics`,
  activeExperts: `${ask}expert/active`,
  followedExperts: `${ask}expert/followed`,
  myExpert: `${ask}expert/mine`,
  /** One expert: "/" and the id follow. A visit is counted with the person's id in the query. */
  expert: {
    details: `${ask}expert/details`,
    attentionApi: `${ask}expert/visit`,
    answers: `${ask}expert/answers`,
    articles: `${ask}expert/articles`,
  },

  /** What everybody writes, and what concerns the member. */
  dynamics: `${ask}dynamic/all`,
  myDynamics: `${ask}dynamic/mine`,
  /** A question, an article or a share. "/status" and "/essence" follow the id. */
  question: `${ask}question/`,
  replies: `${ask}question/replies`,
  /** An answer, or a comment on one. "/essence" and "/top" follow the id. */
  discuss: `${ask}discuss/`,
  comments: `${ask}discuss/comments`,
  praise: `${ask}praise`,
  report: `${ask}accuse`,
  readPoints: `${ask}integral/read`,

  topicTypes: `${ask}topic/types`,
  topics: `${ask}topic/list`,
  followedTopics: `${ask}topic/followed`,
  topic: `${ask}topic/detail/`,
  topicTrend: `${ask}topic/trend`,
  topicWaitReply: `${ask}topic/wait-reply`,

  identityCheck: 'api/v1/integral/identity-check',
  passwordCheck: 'api/v1/integral/password-check',
  subscription: `${ask}expert/subscription`,
  subscriptionNotice: `${ask}expert/subscription-notice`,

  shareTemplates: 'api/v1/system/share-template',
  shareCount: 'api/v1/system/share-count',
}

export const indexApi = () => ({
  /** Page for readers without the client; "/" and the entry's id and type follow. */
  shareOutSideUrl: '/#/askDetail',
  /** Exchanges the login for an address that signs the member on to the outside learning site. */
  getTokenUrl: `${ask}outside-site/sign-on`,
})
