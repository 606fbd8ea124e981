const coach = 'api/v1/aigc/coach/'
const guide = 'api/v1/aigc/course-guide/practice/'

/** Addresses of the practice coach. */
export const coachAPI = {
  projects: `${coach}projects`,
  ownProjects: `${coach}own-projects`,
  recommended: `${coach}recommended-projects`,
  project: `${coach}project`,
  /** Points of a project with the member's mastery of them. */
  mastery: `${coach}mastery`,
  /** Followed by the id of a step or of a point. */
  guidance: `${coach}guidance/`,
  record: `${coach}record`,
  questions: `${coach}record/questions`,
  answer: `${coach}record/answer`,
  /** How far the marking of an essay has come. */
  marking: `${coach}record/marking`,
  close: `${coach}record/close`,
  /** All wrong answers of a project, to be read. */
  wrongBook: `${coach}wrong/book`,
  /** The next one to practise: the server keeps the place. */
  wrongNext: `${coach}wrong/next`,
  wrongAnswer: `${coach}wrong/answer`,
  wrongResult: `${coach}wrong/result`,
  report: `${coach}report`,
  ranking: `${coach}ranking`,
  feedback: `${coach}feedback`,
  guideQuestions: `${guide}questions`,
  guideReset: `${guide}reset`,
}
