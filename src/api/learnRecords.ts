/** Records of study and of exams, by period. */
export const learnRecordsAPI = {
  learnTime: 'api/v1/course-study/study-record/summary',
  learnRecords: 'api/v1/course-study/study-record/mine',
  examTime: 'api/v1/exam/exam-record/time-summary',
  examRecords: 'api/v1/exam/exam-record/time-list',
}
