const plans = 'api/v1/human/study-plan/front/'

/** Addresses of what members study for a position, a duty or in a group. */
export const studyPlanAPI = { plan: `${plans}detail`, audit: `${plans}audit` }
