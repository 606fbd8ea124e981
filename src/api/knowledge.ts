const root = 'api/v1/'
const knowledge = `${root}course-study/knowledge`
const community = `${root}knowledge-operation/`

/** Addresses of the knowledge base. An item's own record is `knowledgeDetailInfo`, "/" and its id. */
export const knowledgeApi = {
  knowledgeFrontList: `${knowledge}/front-list`,
  knowledgeDetailInfo: knowledge,
  knowledgeTagIds: `${root}course-study/businessTopic`,
  knowledgeTags: `${root}system/topic/ids`,
  knowledgeResource: `${root}human/file/find-by-ids`,
  knowledgeFront: `${knowledge}/front`,
  knowledgeAdd: knowledge,
  askfileUrl: `${root}human/file/down-encode`,
  knowledgeCategory: `${root}course-study/knowledge-category/chooser`,
  knowledgefirst: `${root}course-study/knowledge-category/front/first`,
  knowledgechildren: `${root}course-study/knowledge-category/front/children`,
  systemCollectUrl: `${root}system/collect`,
  knowledgeDownloadUrl: `${knowledge}/down`,
  knowledgeScoreUrl: `${knowledge}/score`,
  scoreUrl: `${root}course-study/score`,
  judegKnowledgeDownload: `${knowledge}/is-member-downloaded`,
  /** Protected documents, on the company's own host. */
  askfile: (backendUrl: string) => `${backendUrl}/${root}course-study/file/safe`,
  shareKnowledgeDetailUrl: '/#/knowledgeDetail?',
}

/** Followed by a video's file id: its playlist and size. */
export const knowledgePlaylist = `${root}course-study/file/playlist/`
/** Favourites are kept elsewhere; the item counts them. */
export const knowledgeCollected = `${knowledge}/collect`

/** Circles, and what the sharer community recommends. */
export const knowledgeCommunityApi = {
  squarePages: `${community}knowledge-circle/square-pages`,
  myAttention: `${community}knowledge-circle/my-attention`,
  recommendedAccount: `${community}come-enjoy/recommend/random`,
  recommendedColumn: `${community}special-column/column-recommend/random`,
  recommendedCircle: `${community}knowledge-circle/recommend-one`,
}
