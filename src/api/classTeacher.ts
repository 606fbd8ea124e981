const train = 'api/v1/train/'
const teacher = `${train}class-teacher/front/`
const sign = `${train}sign/teacher/`

/** Addresses of what a teacher does for a class. Those that end in "/" are followed by an id. */
export const classTeacherAPI = {
  /** A class with its figures, for who runs it. */
  managed: `${teacher}class/`,
  enlists: `${teacher}enlists`,
  decideEnlist: `${teacher}enlists/decide`,

  signs: `${sign}list`,
  signCounts: `${sign}counts`,
  /** A round is added here, and changed or deleted under its id. */
  sign: `${sign}round/`,
  signStamp: `${sign}stamp`,
  leaves: `${sign}leaves`,
  decideLeave: `${sign}leaves/decide`,

  students: `${teacher}students`,
  groups: `${teacher}groups`,
  positions: `${teacher}positions`,
  /** Arrivals by organisation, and those of one. */
  arrivals: `${teacher}arrivals`,
  arrived: `${teacher}arrivals/members`,

  notices: `${teacher}notices`,
  notice: `${teacher}notices/`,

  /** Refuses a class that has ended. */
  running: `${teacher}running`,
  draws: `${teacher}draws`,
  draw: `${teacher}draws/`,
  publishDraw: `${teacher}draws/publish`,
  winners: `${teacher}draws/winners`,
  personalPrizes: `${teacher}draws/prizes`,

  vote: `${train}class-vote/teacher/`,

  profile: `${teacher}statistics/classes`,
  traineeStates: `${teacher}statistics/trainees`,
  traineeSummary: `${teacher}statistics/trainee-summary`,

  report: `${train}class-report/front/`,
}
