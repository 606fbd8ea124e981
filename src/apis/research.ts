import { activityAPI } from '@/api/activity'
import { http, type Answer } from '@/commons/network/http'
import { settledBy } from '@/commons/network/json'
import type { Page, PageRequest } from '@/commons/paging'

/** `name`: the option's position as text. */
export interface QuestionOption {
  name: string
  /** Rich text. */
  value: string
  /** 11: asks for a remark. */
  type?: number
  score?: number
  /** How many members chose it, once results may be seen. */
  selectPercent?: number
  /** Row of a matrix that the option belongs to. */
  questionId?: string
}

export interface MatrixRow {
  id: string
  content: string
  questionAttrs: QuestionOption[]
}

/** 1 single choice, 2 multiple choice, 5 text, 9 matrix. */
export type ResearchQuestionType = 1 | 2 | 5 | 9

export interface ResearchQuestion {
  id: string
  type: ResearchQuestionType
  content: string
  required?: boolean
  minChoice?: number
  maxChoice?: number
  questionAttrs?: QuestionOption[]
  subs?: MatrixRow[]
}

export interface ResearchDimension {
  name?: string
  description?: string
  /** In hundredths. */ avgScorePercent?: number
  questions: ResearchQuestion[]
}
export interface RecordedAnswer {
  questionId: string
  answer?: string
  remark?: string
  createTime?: number
}

export interface Questionnaire {
  id: string
  name: string
  description?: string
  /** 1 survey, 2 evaluation, 3 scored assessment, 4 scored evaluation. */
  type: number
  /** 2: every question bears its own number and dimension. */
  answerPaperRule?: number
  startTime: number
  endTime: number
  permitViewCount?: boolean
  dimensions: ResearchDimension[]
  /** Answers, once the record has some. */
  researchAnswerRecordMaps?: { researchAnswerRecords?: RecordedAnswer[] }[]
}

/** `researchRecordId`: the member has answered; it can be opened when `permitViewCount` is set. */
export interface ResearchAccess {
  researchRecordId?: string
  permitViewCount?: boolean
}

export interface ClassLecturer {
  id: string
  lecturerName: string
}
export interface ResearchRecord {
  id: string
  /** The lecturer. */ businessId: string
}

/** `lecturers` and `researchRecords`: the questionnaire is answered once for each lecturer. */
export interface EvaluationAccess extends ResearchAccess {
  lecturers?: ClassLecturer[]
  researchRecords?: ResearchRecord[]
}

export interface ResearchRow {
  id: string
  name: string
  startTime: number
  endTime: number
  joinNumber?: number
  coverPath?: string
  finished?: boolean
}
export interface ResearchQuery extends PageRequest {
  status?: number
  /** Assessments of a training class. */ classId?: string
}

const numbers = new Set([
  'type',
  'answerPaperRule',
  'startTime',
  'endTime',
  'createTime',
  'permitViewCount',
  'required',
  'minChoice',
  'maxChoice',
  'score',
  'selectPercent',
  'avgScorePercent',
  'joinNumber',
  'finished',
])
const settled = settledBy(numbers)

const textNames = (options?: QuestionOption[]) =>
  options?.forEach(option => {
    option.name = String(option.name)
  })

/** A questionnaire or an answered record, by its address with the query. Answers name options by text. */
export async function getQuestionnaire(address: string): Promise<Answer<{ researchQuestionary: Questionnaire }>> {
  const answer = await http.get<{ researchQuestionary: Questionnaire }>(address)
  for (const { questionAttrs, subs } of settled(answer.body).researchQuestionary?.dimensions?.flatMap(
    ({ questions }) => questions ?? [],
  ) ?? []) {
    textNames(questionAttrs)
    subs?.forEach(row => textNames(row.questionAttrs))
  }
  return answer
}

export const getResearchAccess = (researchQuestionaryId: string, branchId = '') =>
  http
    .get<ResearchAccess>(activityAPI.res.access, { params: { researchQuestionaryId, branchId } })
    .then(({ body }) => settled(body))

export const getEvaluationAccess = (researchQuestionaryId: string, businessId: string, type = '') =>
  http
    .get<EvaluationAccess>(activityAPI.tran.access, { params: { researchQuestionaryId, businessId, type } })
    .then(({ body }) => settled(body))

export const getResearchList = (params: ResearchQuery) =>
  http.get<Page<ResearchRow>>(activityAPI.res.list, { params }).then(({ body }) => settled(body))
