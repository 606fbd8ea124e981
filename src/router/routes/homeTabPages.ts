/** The pages behind the tabs of the home's footer. They are named apart from their routes, which a launch knows: their files make long lists. */
export const homeTabPages = {
  exam: () => import('@/pages/activity/list/ActivityExamList.vue'),
  research: () => import('@/pages/activity/list/ActivityResearchResearchList.vue'),
  course: () => import('@/pages/study/lists/StudyListIndex.vue'),
  subject: () => import('@/pages/study/lists/StudySubjectList.vue'),
  recommend: () => import('@/pages/recommend/index.vue'),
  gensee: () => import('@/pages/activity/live/GenseeList.vue'),
  classes: () => import('@/pages/activity/classes/ActivityClassList.vue'),
  knowledge: () => import('@/pages/knowledge/KnowledgeIndexList.vue'),
  match: () => import('@/pages/match/MatchIndex.vue'),
  community: () => import('@/pages/knowledge-operation/KnowledgeOperationIndex.vue'),
  mall: () => import('@/pages/integral-mall/MallHome.vue'),
  ask: () => import('@/pages/ask/AskIndex.vue'),
}
