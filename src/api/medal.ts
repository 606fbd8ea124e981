const service = 'api/v1/operation-center/'
const records = `${service}medal-record/`
const summary = `${service}medal-summary/`

/** Addresses of the medal service. */
export const medalAPI = {
  wall: `${service}medal-manage/find-medal-wall`,
  summary: `${summary}find-summary-info`,
  growthRanking: `${summary}find-growth-ranking`,
  worn: `${records}find-worn`,
  wear: `${records}update-wear`,
  obtained: `${records}find-obtained-medals`,
  ofPerson: `${records}find-person-medal-paging`,
  growth: `${records}find-person-growth-paging`,
  ofMember: `${records}find-members-medal-paging`,
  /** With the ids of the records that the member has seen. */
  popped: `${records}update-pop/`,
}
