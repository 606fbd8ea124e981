const front = 'api/v1/exam/activity-centre/front/'

/** Lists of activities of every kind. */
export const activityListAPI = {
  exams: 'api/v1/exam/exam/front/list',
  banners: `${front}banners`,
  inProcessing: `${front}in-progress`,
  comeUp: `${front}coming-up`,
  complete: `${front}completed`,
  mine: `${front}mine`,
}
