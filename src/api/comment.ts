const comment = 'api/v1/system/comment'

/** Addresses of comments on courses, subjects, goods and other business. Those that end in "/" are followed by an id. */
export const commentAPI = {
  comment,
  list: `${comment}/front/page`,
  /** Posts in the discussion of a home. */
  posts: `${comment}/home-front`,
  detail: `${comment}/front/`,
  delete: `${comment}/`,
  reply: `${comment}-reply`,
  replies: `${comment}-reply/front/page`,
  deleteReply: `${comment}-reply/`,
  praise: `${comment}-praise`,
  sensitiveWords: 'api/v1/system/sensitive-words/check',
  accuse: `${comment}-accuse`,
}
