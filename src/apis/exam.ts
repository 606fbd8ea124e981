import { activityAPI } from '@/api/activity'
import { http, type Answer } from '@/commons/network/http'
import { settledBody, settledBy, tryJson } from '@/commons/network/json'
import type { Page } from '@/commons/paging'
import { learnServerTime } from '@/commons/utils/serverClock'

/** An uploaded picture. */
export interface ExamPhoto {
  id: string
  path: string
}

export interface ExamRecord {
  id: string
  /** 1 answering, 3 submitted, 5 markers are called for, 6 marked */
  status: number
  startTime: number
  /** When the time to answer is over. */
  endTime: number
  submitTime?: number
  /** Hundredths of a point; null until it is marked. */
  score?: number | null
  isFinished?: boolean
  /** An administrator gave the attempt back. */
  isReset?: boolean
}

/** An exam as its detail page shows it. Times in ms, scores in hundredths of a point. */
export interface ExamBasic {
  id: string
  name: string
  coverIdPath?: string
  examNotes?: string
  /** 1 open, 2 over, 3 closed */
  status: number
  currentTime?: number
  startTime: number
  endTime: number
  /** Minutes. */
  duration?: number
  unifiedSubmitTime?: number
  switchTimes?: number
  totalScore?: number
  passScore?: number
  questionNum?: number
  /** 1: on a PC only. */
  clientType: number
  topic?: { topicId: string }[]
  isSetAccessSecret: boolean
  isSetPersonalCode: boolean
  /** Without it the other fields of the sign-up tell. */
  needSignUp?: boolean
  needFillOutInfo: boolean
  applicantNeedAudit: boolean
  /** Status 1 waits for its audit, 2 accepted, 3 refused. */
  signUp?: { id: string; status?: number }
  /** -1: examinees never see their paper again. */
  paperViewRule: number
  showAnswerRule: number
  /** 0: as often as they like. */
  allowExamTimes: number
  examedTimes: number
  examRecord?: ExamRecord & { topScoreRecordId?: string }
  faceMode?: number
  faceLimitTimes?: number
  faceFailedRule?: number
}

export interface ExamCode {
  examId: string
  accessSecret: string
  personalCode: string
  needCheckPersonalCode: 0 | 1
}

export interface QuestionOption {
  id: string
  name: number | string
  value: string
  /** 0: right. Only there when the examinee may know. */
  type?: number
  order?: number
}

export interface ServerAnswer {
  id: string
  answer?: string
  answerImageList?: ExamPhoto[]
  isCheck?: boolean
  isRight?: number | null
  score?: number | null
  markpaper?: number | string
  aiParsingText?: string
  answerRecordExtendId?: string
}

/** 1 single choice, 2 multiple choice, 3 true or false, 4 fill-in, 5 essay, 6 composite, 8 sorting */
export type QuestionType = 1 | 2 | 3 | 4 | 5 | 6 | 8

export interface ServerQuestion {
  id: string
  type: QuestionType
  /** Hundredths of a point. */
  score: number
  content: string
  parsing?: string
  order?: number
  keyIndex?: number
  questionAttrCopys?: QuestionOption[]
  /** The right order of a sorting question's options. */
  rightSort?: string
  answerRecord?: ServerAnswer
  subs?: ServerQuestion[]
}

export interface FaceStatistics {
  count?: number
  status?: number
  nextCount?: number | null
  needCollect?: boolean
  overLimit?: boolean
}

export interface ExamPaperData {
  id: string
  name: string
  examNotes?: string
  duration: number
  examDetail?: { unifiedSubmitTime?: number }
  examRecord: Pick<ExamRecord, 'id' | 'endTime' | 'score'> &
    Partial<ExamRecord> & {
      /** Server time when the paper was given out. */
      currentTime: number
      switchTimes?: number
      /** The examinee's own order of the questions, as JSON text. */
      orderContent?: string
      examFaceStatistics?: FaceStatistics
    }
  paper: { id: string; questions: ServerQuestion[] }
  showAnswerRule: number
  /** 1 one question per page, 2 the whole paper */
  paperShowRule: number
  /** 1: as it was written */
  paperSortRule: number
  errorAnalysisOpen?: boolean
  faceMode?: number
  faceLimitTimes?: number
  faceFailedRule?: number
  /** Marks that a marker kept for later: JSON text of a list. */
  markPaperRecord?: { answerRecords?: string }
}

export interface OrderEntry {
  questionId: string
  order: number
  attrOrder?: { attrId: string; order: number }[]
  subsOrder?: OrderEntry[]
}

export interface SavedAnswer {
  questionId: string
  answer?: string
  answerImageList?: ExamPhoto[]
  questionCopy: { type: QuestionType }
}

export interface SentAnswer {
  questionId: string
  answer: string
  answerImageList?: ExamPhoto[]
}

export interface PaperSubmission {
  examId: string
  examRecordId: string
  submitType: 'Auto' | 'Hand'
  /** 1 automatic save, 2 by hand, 3 time over, 4 the invigilator, 5 left the app too often */
  submitDetailType: number
  noAnswerCount: number
  answeredCount: number
  answerRecords: SentAnswer[]
}

/** Status 3: accepted, but questions were changed meanwhile; `content` lists their ids as JSON text. */
export interface SubmissionAnswer {
  status: number
  content?: string
}

/** A mark in hundredths of a point. */
export interface MarkEntry {
  questionId: string
  questionCopy: { type: number }
  score: string | number
}
export interface MarkSubmission {
  examId: string
  examRecordId: string
  answerRecords: string
  score: number
}
/** 1: accepted, 0: somebody else has marked the paper. */
export interface MarkAnswer {
  msg?: number
  status?: number
}

export interface SignUpForm {
  name: string
  phoneNumber: string
  reason: string
}
export interface NetState {
  examId: string
  examRecordId: string
  eventTime: number
  type: string
  clientType: string
}
export interface Topic {
  id: string
  name: string
}

const form = { emulateJSON: true }

/** What is reckoned with or compared; switches among them, since the text "0" would count as on. */
const numbers = new Set([
  'status',
  'startTime',
  'endTime',
  'submitTime',
  'currentTime',
  'unifiedSubmitTime',
  'duration',
  'switchTimes',
  'score',
  'totalScore',
  'passScore',
  'questionNum',
  'clientType',
  'isSetAccessSecret',
  'isSetPersonalCode',
  'needSignUp',
  'needFillOutInfo',
  'applicantNeedAudit',
  'isFinished',
  'isReset',
  'paperViewRule',
  'showAnswerRule',
  'allowExamTimes',
  'examedTimes',
  'faceMode',
  'faceLimitTimes',
  'faceFailedRule',
  'type',
  'order',
  'keyIndex',
  'isRight',
  'isCheck',
  'paperShowRule',
  'paperSortRule',
  'errorAnalysisOpen',
  'count',
  'nextCount',
  'needCollect',
  'overLimit',
  'result',
  'companySupport',
])
/** Ids are compared, also with those in the page's address. */
const settled = settledBody(numbers)

/** Exams and papers tell the server's time. */
async function withTime<T>(request: Promise<Answer<T>>, timeOf: (body: T) => number | undefined): Promise<Answer<T>> {
  const asked = performance.now()
  const answer = settled(await request)
  learnServerTime(Number(timeOf(answer.body)), performance.now() - asked)
  return answer
}

export async function getExamBasic(id: string, branchId?: string, timeout?: number) {
  const answer = await withTime(
    http.get<ExamBasic>(`${activityAPI.examBasic}/${encodeURIComponent(id)}`, { params: { branchId }, timeout }),
    exam => exam?.currentTime,
  )
  // Nobody has signed up: the record is there, but empty.
  if (answer.body?.signUp && !answer.body.signUp.id) delete answer.body.signUp
  return answer
}
/** Type 1: accepted. */
export const checkExamCode = (data: ExamCode) =>
  http.post<{ type: number }>(activityAPI.checkCode, data, form).then(({ body }) => body)
export const signUpForExam = (data: { examId: string; organizationId?: string } & Partial<SignUpForm>) =>
  http.post<{ id: string }>(activityAPI.exam_signUp, data, form)
export const cancelSignUp = (id: string) => http.put(`${activityAPI.cancelSign}/${encodeURIComponent(id)}`)
export const getTopics = (ids: string[]) =>
  http.post<Topic[]>(activityAPI.topics, { ids: ids.join() }, form).then(({ body }) => body)
export const checkAudience = (examId: string) =>
  http.get<{ result: boolean }>(activityAPI.examAudience, { params: { examId } }).then(({ body }) => body)

/** The member's own submitted attempts, the latest first. */
export const getPersonalExamRecords = (examId: string) =>
  http
    .get<ExamRecord[] | Partial<Page<ExamRecord>>>(activityAPI.personalRecords, { params: { examId } })
    .then(answer => {
      const { body } = settled(answer)
      return Array.isArray(body) ? body : (body?.items ?? [])
    })

/** Status 0: not allowed. */
export const checkAttemptsLeft = (examId: string) =>
  http.get<{ status: number }>(activityAPI.checkOverExamTime, { params: { examId } }).then(({ body }) => body)
export const checkRepeat = (examId: string) =>
  http.get<{ status: number }>(activityAPI.checkRepeatExam, { params: { examId } }).then(({ body }) => body)

export const openPaper = (data: { examId: string; branchId?: string; imageType?: number | string; image?: string }) =>
  withTime(http.post<ExamPaperData>(activityAPI.answerPaper, data, form), paper => paper?.examRecord?.currentTime).then(
    ({ body }) => body,
  )
export const getFinishedPaper = (examId: string, examRecordId?: string) =>
  http
    .get<ExamPaperData>(activityAPI.finishedPaper, { params: { examId, examRecordId }, meantNulls: ['score'] })
    .then(answer => settled(answer).body)

/** An order of questions is a list, its JSON text, or the exam record that holds it. */
export function readOrder(value: unknown): OrderEntry[] | undefined {
  const list = typeof value === 'string' ? tryJson<unknown>(value, undefined) : value
  if (Array.isArray(list)) return settledBy(numbers)(list) as OrderEntry[]
  const { orderContent } = (list ?? {}) as { orderContent?: unknown }
  return orderContent === undefined ? undefined : readOrder(orderContent)
}
export const examPaperOrder = (data: { examId: string; paperInstanceId: string }) =>
  http.post(activityAPI.examPaperOrder, data, form).then(({ body }) => readOrder(body))
export const getAnswers = (examRecordId: string) =>
  http.get<SavedAnswer[]>(activityAPI.answerRecord, { params: { examRecordId } }).then(answer => settled(answer).body)
export const submitPaper = ({ answerRecords, ...data }: PaperSubmission) =>
  http.post<SubmissionAnswer>(
    activityAPI.submitPape,
    { ...data, answerRecords: JSON.stringify(answerRecords) },
    { ...form, timeout: data.submitType === 'Auto' ? 20_000 : undefined },
  )
export const reportSwitch = (data: { examRecordId: string; examId: string; times: number }) =>
  http.post<{ status: number }>(activityAPI.switchScreen, data, form)
export const netstatApi = (data: NetState) =>
  http.post<{ status: number }>(activityAPI.netstat, data, form).then(({ body }) => body)

interface FaceCollect {
  examId: string
  examRecordId: string
  imageType: 1
  currentCount: number
  image: string
}
export const faceCollectAPI = (data: FaceCollect) =>
  http
    .post<{ companySupport?: boolean; result: number; examFaceStatistics?: FaceStatistics }>(
      activityAPI.face.collect,
      data,
      form,
    )
    .then(answer => settled(answer).body)
/** Only for callers from outside. */
export const pauseExamAPI = (data: object) => http.post(activityAPI.face.pauseExam, data).then(({ body }) => body)

export const getMarkPaper = (examRecordId: string) =>
  http
    .get<ExamPaperData>(`${activityAPI.exam_mark_paper}?examRecordId=${encodeURIComponent(examRecordId)}`)
    .then(answer => settled(answer).body)
export const saveMarks = (data: MarkSubmission) => http.post<MarkAnswer>(activityAPI.mark_paper_record, data, form)
export const submitMarks = (data: MarkSubmission) => http.post<MarkAnswer>(activityAPI.submitMark, data, form)
export const releaseMarkPaper = (examRecordId: string) => http.post(activityAPI.removeMark, { examRecordId }, form)
