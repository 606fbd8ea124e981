const knowledge = 'api/v1/knowledge/'

/** Addresses of the knowledge service. Those that end in "/" are followed by an id. */
export const knowledgeAPI = {
  detail: `${knowledge}front/detail/`,
  score: `${knowledge}front/score/`,
  shareKnowledgeDetailUrl: '/#/knowledgeDetail?',
}
