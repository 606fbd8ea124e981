const community = 'api/v1/knowledge-operation/'

/** Addresses for publishing in the sharer community. */
export const communityWritingAPI = {
  /** Accounts under whose name the member may publish, and the columns of one. */
  accounts: `${community}come-enjoy/mine`,
  columns: `${community}column/mine`,
  publish: `${community}question/publish`,
  shareConfig: `${community}config/share-accounts-hot`,
  /** What the review of contents has left for the day. */
  reviewUsage: 'api/v1/system/risk-review/usage',
}
