/** The engine's widgets, by the codes under which layouts hold them. Codes of a server's own are added here. */
export const branchCodes = {
  AppActivityListPage: 'ActivityListPage',
  AppStudyListPage: 'StudyListPage',
  AppKnowledgeListPage: 'KnowledgeListPage',
  AppRecommendGrid: 'RecommendGrid',
  AppSampleList: 'SampleList',
}

export const centreCodes = {
  AppApplication: 'AppApplication',
}
