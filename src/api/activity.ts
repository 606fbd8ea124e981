import { practice } from './practice'
import { res, tran } from './research'

const exam = 'api/v1/exam/'

/** Addresses of the exam service. */
export const activityAPI = {
  practice,
  res,
  tran,

  /** With "/" and an exam's id: the exam as the asking member finds it. */
  examBasic: `${exam}exam/front/basic`,
  checkCode: `${exam}exam/front/check-access-secret`,
  exam_signUp: `${exam}sign-up/front/apply`,
  /** With "/" and the id of the sign-up. */
  cancelSign: `${exam}sign-up/front/cancel`,
  topics: `${exam}topic/front/find-by-ids`,
  /** The member's own attempts at an exam. */
  personalRecords: `${exam}exam-record/front/personal`,
  examAudience: `${exam}exam/front/audience`,

  checkOverExamTime: `${exam}exam/front/check-times`,
  checkRepeatExam: `${exam}exam/front/check-repeat`,
  /** Opens the paper for answering: begins an attempt or goes on with it. */
  answerPaper: `${exam}exam-paper/front/answer`,
  /** A finished paper. */
  finishedPaper: `${exam}exam-paper/front/finished`,
  examPaperOrder: `${exam}exam-paper/front/order`,
  answerRecord: `${exam}exam-record/front/answers`,
  submitPape: `${exam}exam-record/front/submit`,
  switchScreen: `${exam}exam-record/front/switch-screen`,
  /** The invigilator's channel. */
  examSocket: `${exam}ws/exam`,
  netstat: `${exam}exam-record/front/net-state`,
  face: { collect: `${exam}exam-face/front/collect`, pauseExam: `${exam}exam-face/front/pause` },

  exam_mark_paper: `${exam}mark-paper/front/paper`,
  /** Keeps marks for later. */
  mark_paper_record: `${exam}mark-paper/front/save`,
  submitMark: `${exam}mark-paper/front/submit`,
  /** Lets another marker have the paper. */
  removeMark: `${exam}mark-paper/front/release`,
}
