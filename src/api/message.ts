const messages = 'api/v1/message-cloud/'

/** Addresses of the message service. */
export const messageApi = {
  unread: `${messages}message/unread-count`,
  notices: `${messages}message`,
  noticeCount: `${messages}message/notice-count`,
  mentions: `${messages}message-at-me`,
  mentionCount: `${messages}message-at-me/count`,
  /** Followed by the message's id; who asks has read it. */
  detail: `${messages}message/detail/`,

  satisfiedResearchs: `${messages}todo/satisfaction`,
  markPapers: `${messages}todo/papers`,
  auditWorks: `${messages}todo/works`,
  reports: `${messages}todo/reports`,
  /** Whether a paper still waits for its marks. */
  markPaper: 'api/v1/exam/exam/front/validate-mark-paper',
}
