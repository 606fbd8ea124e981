const train = 'api/v1/train/'
const info = `${train}class-info/front/`
const student = `${train}class-student/front/`
const activity = `${train}class-activity/front/`
const sign = `${train}sign/front/`

/** Addresses of the training-class service, as trainees use it. Those that end in "/" are followed by an id. */
export const trainAPI = {
  /** A class. */
  record: `${info}detail/`,
  validate: `${info}validate`,
  list: `${info}list`,
  price: `${info}price`,
  payment: `${info}payment`,
  teachers: `${info}teachers`,
  topics: `${info}topics`,
  notices: `${info}notices`,
  readNotices: `${info}notices/read`,
  hints: `${info}hints`,
  mentions: `${info}mentions`,
  report: `${info}report`,

  /** What somebody is in a class. */
  membership: `${student}membership`,
  signUp: `${student}sign-up`,
  addressBook: `${student}address-book`,
  stages: `${student}stages`,
  stageAssessment: `${student}stage-assessment`,
  assessment: `${student}assessment`,

  stageActivities: `${activity}stage`,
  /** Whether an activity may be done today. */
  check: `${activity}check`,
  activities: `${activity}list`,
  days: `${activity}days`,
  today: `${activity}today`,
  forecast: `${activity}forecast`,
  unfinished: `${activity}unfinished`,
  tasks: `${activity}tasks`,
  sectionTasks: `${activity}section-tasks`,

  signIn: `${sign}member-sign`,
  signs: `${sign}member-signs`,
  signCounts: `${sign}member-sign-counts`,
  leave: `${sign}leave`,

  medalCount: `${train}class-medal/front/count`,
}
