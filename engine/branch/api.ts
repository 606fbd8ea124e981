/** Addresses of the branch lists, below the API root. */
export const branchListAPI = {
  /** By the key of the source; both kinds of training classes come from one. */
  activities: {
    1: 'exam/resource-pool/exam',
    2: 'training/resource-pool/class-info',
    3: 'training/resource-pool/class-info',
    4: 'live/resource-pool/live',
    5: 'exam/resource-pool/research',
    6: 'training/resource-pool/external-activity',
  },
  researchStates: 'exam/research-activity/front/join-status',

  study: 'course-study/resource-pool/study',
  studyProgress: 'course-study/resource-pool/study/progress',
  sectionCounts: 'course-study/resource-pool/study/section-count',
  companies: 'system/branch-home/companies',

  knowledge: 'knowledge/resource-pool/knowledge',
}
