/**
 * Builds the request paths for boards of figures and for the statistics on them. `dashboardAPI`
 * covers members and whole boards, while `statisticAPI` maps a statistic's name to its path under
 * one shared prefix. No path here ends in a slash, so the caller adds "/" before an id: for board
 * 7, `gensee` gives api/v1/bigdata/dashboard-statistics/lives/7.
 */
const statistics = 'api/v1/bigdata/dashboard-statistics'

/** Addresses of the boards of figures. */
export const dashboardAPI = {
  /** With "/" and a member's id. */
  ofMember: 'api/v1/bigdata/data-dashboard-info/member',
  /** With "/" and a board's id: what the board shows. */
  widgets: 'api/v1/bigdata/data-dashboard-info/widgets',
  feedback: 'api/v1/bigdata/data-dashboard-feedback',
}

/** One address for each statistic; a board's id follows, and the variant where there are several. */
export const statisticAPI = {
  genseeCase: `${statistics}/live-trend`,
  trainCase: `${statistics}/class-trend`,
  examCase: `${statistics}/exam-trend`,
  courseJoinCase: `${statistics}/course-trend`,
  gensee: `${statistics}/lives`,
  exam: `${statistics}/exams`,
  train: `${statistics}/classes`,
  course: `${statistics}/courses`,
  courseStudyData: `${statistics}/course-study`,
  loginCase: `${statistics}/login-overview`,
  loginTime: `${statistics}/login-time`,
  loginTrend: `${statistics}/login-trend`,
  loginTerminal: `${statistics}/login-terminal`,
  loginNumber: `${statistics}/login-number`,
  loginFrequency: `${statistics}/login-frequency`,
  loginWay: `${statistics}/login-way`,
  loginRate: `${statistics}/login-rate`,
  dashCourseTime: `${statistics}/course-time`,
  dashCourseSatisfaction: `${statistics}/course-satisfaction`,
  dashMatrix: `${statistics}/course-quality`,
  shareDownload: `${statistics}/downloads`,
  shareCollection: `${statistics}/collections`,
  shareShare: `${statistics}/shares`,
  dashColumnCourse: `${statistics}/course-completion`,
  dashColumnLearn: `${statistics}/learning-contents`,
  dashLineCourse: `${statistics}/course-by-month`,
  dashLineLearn: `${statistics}/learning-by-month`,
  dashTextCoursse: `${statistics}/course-total`,
  dashTextLearn: `${statistics}/learning-total`,
  dashHot: `${statistics}/hot-words`,
  // Rankings.
  orgLoginRank: `${statistics}/rank/organization-login`,
  orgResourceRank: `${statistics}/rank/organization-resource`,
  orgStudyRank: `${statistics}/rank/organization-study`,
  personLoginRank: `${statistics}/rank/person-login`,
}
/**
 * Union of the table's keys, derived from the object so that adding or removing an entry changes
 * the type with it: `loginRate` compiles, `loginrate` does not. It is gone at run time, so a name
 * that arrives as plain data has to be checked against the table first; an unknown key yields
 * undefined.
 */
export type StatisticName = keyof typeof statisticAPI
