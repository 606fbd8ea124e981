import { dialoguePracticeAPI as address, reportStatus } from '@/api/dialoguePractice'
import { http } from '@/commons/network/http'
import type { StreamMessage, StreamOptions } from '@/commons/network/stream'
import type { ListRequest } from '@/commons/paging'
import { newId, readAi as read, readAiPage, streamAi, writeAi as write } from './aiAnswers'

export interface Courseware {
  fileId: string
  name: string
}

export interface PracticeTask {
  id: string
  name: string
  cover?: string
  /** 1: a test, without help; 2: practice; 3: practice with questions that follow from the answers. */
  taskType?: number
  /** A free talk with a partner. */
  openChat?: number
  /** Seconds for each question. */
  limitTime?: number
  endTime?: number
}

export interface TaskDetail extends PracticeTask {
  description?: string
  /** Analyses may be read. */
  needAnswer?: number
  /** A sentence leads from each answer to the next question. */
  enableLink?: number
  /** The AI asks on when the fixed questions are used up. */
  enableNext?: number
  /** Background: 1 with a path is the company's own picture, else one of three. */
  fileType?: number
  filePath?: string
  /** The digital human's clips: waiting and speaking. */
  digitalWaitUrl?: string
  digitalSpeakUrl?: string
  status?: number
  questionCount?: number
  passScore?: number
  courseware?: Courseware[]
}

export const getRecommendTask = () => read<PracticeTask[]>(address.recommended)
export const getTasks = ({ rest: _rest, ...params }: ListRequest & { taskType?: number; openChat?: number }) =>
  readAiPage<PracticeTask>(address.tasks, params)
export const getTaskDetail = (id: string) =>
  read<Partial<TaskDetail> | undefined>(address.task + encodeURIComponent(id)).then((task): TaskDetail => ({
    name: '',
    ...task,
    id,
  }))

export interface RankedLearner {
  head?: string
  name?: string
  organization?: string
  time?: number
  score: number
}
export interface Ranking extends RankedLearner {
  rank: number
  tops?: RankedLearner[]
}
export const getRank = (id: string) => read<Ranking>(address.rank + encodeURIComponent(id))

export interface PracticeRecord {
  id: string
  name: string
  time: number
  score: number
  isPass?: number
  code?: number
}
export const getPracticeRecords = ({ page, pageSize, taskId }: ListRequest & { taskId?: string }) =>
  readAiPage<PracticeRecord>(address.records, { page, pageSize, ...(taskId && { taskId }) })

/** Opens a practice of the task. */
export const getTaskRecordId = (fields: { taskId: string; roleId?: string }) =>
  write<{ id: string; questionSeq?: string }>(address.records, fields)
/** The practice is over: its report is written from what was answered. */
export const endPractice = (recordId: string) =>
  http.post(address.end + encodeURIComponent(recordId), {}, { keepalive: true })

export interface PracticeQuestion {
  id: string
  content: string
  fileId: string
  answer?: string
}
export const getQuestion = (params: { taskId: string; index: string; needAnswer?: number }) =>
  read<PracticeQuestion>(address.question, params)
export const getQuestionProbeNext = (params: { id: string; seq: string }) =>
  read<{ questionSeq?: string; code?: number }>(address.followUps, params)

export interface SubmittedAnswer {
  recordId: string
  taskId: string
  questionId: string
  answer: string
  duration: number
  useTime: number
  roleId?: string
}
/** The answer's id. One that is sent again is the same answer. */
export const submitQuestion = (fields: SubmittedAnswer) => write(address.answer, fields).then(newId)
export const getLinkLanguage = (answerId: string) =>
  read<{ content?: string; fileId?: string }>(address.link + encodeURIComponent(answerId))

export interface Analysis {
  analysis?: string
  suggestion?: string
}
export const getAnalyzeBatch = (ids: string) =>
  read<(Analysis & { id: string; code: number | string })[]>(address.analyses, { ids })
export const getQuestionAnalyze = (answerId: string) => read<Analysis>(address.analysis + encodeURIComponent(answerId))
export const resetQuestionAnalyze = (answerId: string) => write(address.analysis + encodeURIComponent(answerId))

/** An answered question in the result; `answer` is missing where nothing was said. */
export interface ResultEntry {
  id: string
  question: string
  answer?: string
  answerId?: string
  duration?: number
  fileId?: string
  filePath?: string
}
type SentEntry = Omit<ResultEntry, 'question' | 'answer'> & { question?: unknown; answer?: unknown }

/** Question and answer come as texts, or as records that hold them. Without an id of its own an answer has that of its entry. */
function resultEntry({ question, answer, ...entry }: SentEntry): ResultEntry {
  const said = (words: unknown) =>
    (typeof words === 'object' ? (words as { content?: string } | undefined) : { content: String(words) })?.content
  const text = answer === undefined ? undefined : said(answer)
  return {
    ...entry,
    question: question === undefined ? '' : (said(question) ?? ''),
    answer: text,
    answerId: entry.answerId ?? (text ? entry.id : undefined),
  }
}
export interface PracticeResult extends PracticeRecord, Analysis {
  task: { id: string; name: string; taskType?: number; openChat?: number; digital?: number; status?: number }
  /** JSON: points of 100 for each ability. */
  ruleScore?: string
  answers?: ResultEntry[]
}
export const getPracticeResult = (recordId: string) =>
  read<Omit<PracticeResult, 'answers'> & { answers?: (SentEntry | undefined)[] }>(
    address.result + encodeURIComponent(recordId),
  ).then((result): PracticeResult => ({
    ...result,
    id: recordId,
    task: result.task ?? { id: '', name: '' },
    code: result.code ?? (result.ruleScore ? reportStatus.ready : undefined),
    answers: result.answers?.flatMap(entry => (entry ? resultEntry(entry) : [])),
  }))

export interface ReviewEntry {
  question: { id: string; content: string; /** ms */ duration?: number; filePath?: string; fileId?: string }
  id?: string
  answer?: string
  /** Seconds. */
  duration?: number
  filePath?: string
  fileId?: string
  /** The sentence that led to the next question. */
  humanAnswer?: string
  roleId?: string
  evaluate?: Evaluation
}
export const getReview = (recordId: string) =>
  read<ReviewEntry[] | undefined>(address.review + encodeURIComponent(recordId)).then(entries => entries || [])

export interface Evaluation {
  score?: number
  content?: string
  fileId?: string
  /** Seconds. */ duration?: number
}

/** A piece of a streamed text; the last one says what else belongs to it. */
export interface TextPiece extends Evaluation {
  delta?: string
  finished?: boolean
  id?: string
  /** The partner has nothing more to say. */ isEnd?: boolean
}
export type TextMessage = StreamMessage<TextPiece>
type Stream = Pick<StreamOptions<TextPiece>, 'onMessage' | 'onErrorOrClose'> & { params: object }

const stream =
  (url: string) =>
  ({ params, ...callbacks }: Stream) =>
    streamAi<TextPiece>(url, { body: params, ...callbacks })
/** What the partner says next. */
export const generateUtterance = stream(address.utterance)
/** What the coach says of an answer. */
export const generateEvaluate = stream(address.evaluation)
/** How one could answer. */
export const generateAnswer = stream(address.reference)
