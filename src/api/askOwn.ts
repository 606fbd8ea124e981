const ask = 'api/v1/ask-bar/'

/** Addresses of a member's own pages in the Q&A community. Those that end in "/" are followed by an id. */
export const askOwnAPI = {
  /** What the member has written; `type` narrows it down. */
  entries: `${ask}mine/entries`,
  contentCount: `${ask}mine/content-count`,
  followCounts: `${ask}mine/follow-counts`,
  followedContents: `${ask}mine/followed-contents`,
  managedTopicCount: `${ask}mine/managed-topic-count`,
  subscriptions: `${ask}mine/subscriptions`,
  rewardTotals: `${ask}mine/reward-integral`,
  rewards: `${ask}mine/rewards`,

  /** What stands under the topics that the member manages, and what was reported there. */
  managed: `${ask}audit/list`,
  auditQuestion: `${ask}audit/question/`,
  auditDiscuss: `${ask}audit/discuss/`,
  auditReport: `${ask}audit/accuse/`,
  verdict: `${ask}audit/verdict/`,

  /** Topics that an expert knows well, and those applied for. */
  goodTopics: `${ask}expert/good-topics`,
  expertContents: `${ask}expert/my-contents`,
  expertDiscussions: `${ask}expert/my-discussions`,
  waitingDiscussions: `${ask}expert/waiting-discussions`,
  /** Points that an expert has earned. */
  expertIntegral: 'api/v1/bigdata/system/expert/integral/list',
  /** What an expert says about themselves. */
  introduction: `${ask}expert/introduction`,
  qualifications: `${ask}expert/qualifications`,
}
