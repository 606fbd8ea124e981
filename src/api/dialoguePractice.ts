const practice = 'api/v1/aigc/practice/'

/** Addresses of the spoken dialogue practice. */
export const dialoguePracticeAPI = {
  recommended: `${practice}task/recommended`,
  tasks: `${practice}task/page`,
  /** Followed by the task's id. */
  task: `${practice}task/detail/`,
  rank: `${practice}rank/`,

  /** Opens a practice; also their list. */
  records: `${practice}record`,
  /** Followed by the record's id. */
  end: `${practice}record/end/`,
  result: `${practice}record/result/`,
  review: `${practice}record/review/`,

  question: `${practice}question`,
  followUps: `${practice}question/next`,
  answer: `${practice}answer`,
  link: `${practice}answer/link/`,
  analyses: `${practice}analysis/batch`,
  /** Followed by the answer's id: to read it, or to have it written anew. */
  analysis: `${practice}analysis/`,

  /** They answer with streams. */
  utterance: `${practice}chat/utterance`,
  evaluation: `${practice}chat/evaluation`,
  reference: `${practice}chat/reference`,
}

/** How far the AI service is with a text. */
export const GENERATION_STATUS = { GENNING: 1, SUCCESS: 2, FAIL: 3, NOT_EXIST: 4 } as const

/** How far the report of a practice is. */
export const reportStatus = { none: 1, writing: 2, ready: 3, failed: 4 } as const

/** A task whose time is over. */
export const taskEnded = 6
