const community = 'api/v1/knowledge-operation/'

/** Addresses of the sharer community. Those that end in "/" are followed by an id. */
export const knowledgeOperationAPI = {
  /** Contents: the feed's lists, and those of one account, column, topic or circle. */
  recommend: `${community}question/recommend`,
  hot: `${community}question/hot`,
  followed: `${community}question/followed`,
  subscribed: `${community}question/subscribed`,
  byIds: `${community}question/find-by-ids`,
  contents: `${community}question/list`,
  content: `${community}question/detail/`,
  read: `${community}read`,
  /** What is recommended to this member alone: whether the company has that, and the ids. */
  personalSwitch: `${community}recommend/personal-switch`,
  personal: `${community}recommend/personal`,

  /** Praise, or "not interested". */
  action: `${community}action`,
  follow: `${community}attention`,
  report: `${community}accuse`,
  /** How many accounts and topics the member follows; the lists of both. */
  followCounts: `${community}attention/count`,
  follows: `${community}attention/list`,

  sharer: `${community}come-enjoy/detail/`,
  recommendedSharers: `${community}come-enjoy/recommend`,
  topic: `${community}topic/detail/`,
  circle: `${community}knowledge-circle/detail/`,

  columns: `${community}special-column/list`,
  column: `${community}special-column/detail/`,
  subscribedColumns: `${community}special-column/subscribed`,
  hotColumns: `${community}special-column/hot`,
  subscription: `${community}special-column/subscription`,

  reward: `${community}reward`,
  rewards: `${community}reward/list`,
  rewardConfig: `${community}reward/config`,
  currency: `${community}currency/config`,

  /** With "/" and an id, to delete one. */
  discuss: `${community}discuss`,
  discussStatus: `${community}discuss/audit-status`,

  vipCard: `${community}vip/front`,
  ownership: `${community}goods/ownership-judgement`,
  newestCard: `${community}vip/business-items/business-ids`,
  goodsOrder: `${community}goods-order/submit-order`,
  goodsPayment: `${community}goods-order/payment`,
}
