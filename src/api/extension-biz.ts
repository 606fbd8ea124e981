const root = 'api/v1/extension-biz'

/** Rankings, followed by the word of a period, and statistics of classes. */
export const extensionBizApi = {
  studyTime: `${root}/rank/study-time/`,
  credit: `${root}/rank/credit/`,
  courseHour: `${root}/rank/course-hour/`,
  integral: `${root}/rank/integral/`,
  finishedCourses: `${root}/rank/course/finish-count/`,
  readKnowledge: `${root}/rank/knowledge/browse/`,
  classJoin: `${root}/detail/class-join/page`,
  classGraduate: `${root}/detail/class-graduate/page`,
}
