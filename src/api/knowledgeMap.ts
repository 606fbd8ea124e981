/** Addresses of the knowledge map. */
export const knowledgeMapAPI = {
  summary: 'api/v1/course-study/knowledge-map/summary',
  ownContents: 'api/v1/course-study/knowledge-map/own-contents',
  /** What belongs to a lecturer, course, subject, post, position or group, or may interest the member. */
  related: 'api/v1/course-study/knowledge-map/related',
  groups: 'api/v1/course-study/knowledge-map/groups',
  subordinates: 'api/v1/course-study/knowledge-map/subordinates',
  situation: 'api/v1/course-study/knowledge-map/study-situation',
}
