const sparring = 'api/v1/aigc/sparring/'

/** Addresses of the role-play with a sparring partner. */
export const sparringAPI = {
  projects: `${sparring}project/page`,
  /** Followed by the id. */
  project: `${sparring}project/detail/`,
  ability: `${sparring}ability/detail/`,
  scene: `${sparring}scene/detail/`,

  /** Opens a practice. */
  record: `${sparring}record/open`,
  /** Followed by the record's id. */
  submit: `${sparring}record/submit/`,
  review: `${sparring}record/review/`,
  answer: `${sparring}answer`,
  /** They answer with streams. */
  utterance: `${sparring}chat/utterance`,
  evaluation: `${sparring}chat/evaluation`,
  coach: `${sparring}chat/coach`,
  /** Followed by the record's id: what one may ask the coach. */
  questions: `${sparring}coach/questions/`,

  /** Followed by the level and the id: to read a report, or to have it written anew. */
  report: `${sparring}report/`,
  projectRecords: `${sparring}record/of-project`,
  sceneRecords: `${sparring}record/of-scene`,
  /** Followed by the level and the id. */
  rank: `${sparring}rank/`,
}

/** How far a report is. */
export const REPORT_STATUS = { NOT_GENERATED: 1, GENERATING: 2, GENERATED_SUCCESS: 3, GENERATED_FAILED: 4 } as const

/** An older report is shown while a newer one is written. */
export const REPORT_LOADING = { LOADING: 1 } as const
