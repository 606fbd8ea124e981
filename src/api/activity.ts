const exam = 'api/v1/exam/'

/** Addresses of the exam service. */
export const activityAPI = {
  /** With "/" and an exam's id: what a member must give before it opens. */
  examEntry: `${exam}exam/front/entry`,
  /** The member's own attempts at an exam. */
  personalRecords: `${exam}exam-record/front/personal`,
  checkCode: `${exam}exam/front/check-access-secret`,
}
