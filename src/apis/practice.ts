import { activityAPI } from '@/api/activity'
import { http } from '@/commons/network/http'
import { settledBy } from '@/commons/network/json'
import type { Page, PageRequest } from '@/commons/paging'

export interface PracticeOption {
  id: string
  /** The option's code, which answers carry. */
  name: string
  /** Rich text; of true or false a key into the labels. */
  value: string
  isRight: 0 | 1
  isChoose?: 0 | 1
}

export interface PracticeQuestion {
  /** Id of the question's copy in this paper. */
  id: string
  originalQuestionId: string
  /** 1 single choice, 2 multiple choice, 3 true or false. */
  type: number
  content: string
  order?: number
  practiceQuestionAttrCopys: PracticeOption[]
  parsing?: string
  /** `rightRate`: a million stands for 100 %. `errorOptional`: position of the option most often chosen wrongly. */
  answerAnalysis?: { answerTimes?: number; rightRate?: number; errorOptional?: string }
  isFavorite?: 0 | 1
  mediaType?: string
  mediaId?: string

  /** Names of the chosen options, joined by ","; absent while unanswered. */
  answer?: string | null
  isSelect?: 0 | 1
  isWrong?: 0 | 1
  isCorrect?: 0 | 1
  isConfirm?: 0 | 1
  isAnswer?: 0 | 1
  correctItem?: string
  myAnswerItem?: string
}

export interface PracticeAttempt {
  id: string
  practiceId: string
  memberId: string
  practiceName: string
  paper: { practiceQuestions: PracticeQuestion[]; questionNum: number }
}

export interface PracticeSubmission {
  practiceRecordId: string
  practiceId: string
  /** JSON text. */ answerRecords: string
  time: string | number
}
export interface PracticeAnswerRecord {
  originalQuestionId: string
  questionCopyId: string
  answer: string
  isRight: 0 | 1
  errorRule: 0 | 1
}

export interface PracticeCategory {
  id?: string
  name: string
  parentId?: string
  companyId?: string
  children?: PracticeCategory[]
}

export interface MockTest {
  id: string
  name: string
  ableTime: number
  disableTime: number
  practiceQuestionNum: number
}
export interface OwnPractice extends Omit<MockTest, 'practiceQuestionNum'> {
  /** 1 in progress, 2 ended. */ startStatus: number
  examCount: number
  /** Fraction of 1. */ rightRate: number
}
export interface WrongPractice {
  id: string
  name: string
  errorCount: number
}

export interface MockTestQuery extends PageRequest {
  mockId: string
  categoryId: string
  companyId: string
}
export interface OwnPracticeQuery extends PageRequest {
  statusType?: number
  isArchive?: boolean
}

const numbers = new Set([
  'type',
  'order',
  'isRight',
  'isFavorite',
  'answerTimes',
  'rightRate',
  'questionNum',
  'ableTime',
  'disableTime',
  'practiceQuestionNum',
  'startStatus',
  'examCount',
  'errorCount',
])
const settled = settledBy(numbers)
const get = <T>(address: string, params: object) => http.get<T>(address, { params }).then(({ body }) => settled(body))
const post = (address: string, submission: PracticeSubmission) => http.post(address, submission, { emulateJSON: true })

/** Answers name options by their codes, which may come as numbers. */
const withTextNames = (question: PracticeQuestion): PracticeQuestion => ({
  ...question,
  practiceQuestionAttrCopys: (question.practiceQuestionAttrCopys ?? []).map(option => ({
    ...option,
    name: String(option.name),
    value: String(option.value ?? ''),
  })),
})

export async function enterPractice(practiceId: string, from: string): Promise<PracticeAttempt> {
  const attempt = await get<PracticeAttempt>(activityAPI.practice.enter, { practiceId, from })
  return {
    ...attempt,
    paper: { ...attempt.paper, practiceQuestions: (attempt.paper?.practiceQuestions ?? []).map(withTextNames) },
  }
}
export const submitPractice = (submission: PracticeSubmission) => post(activityAPI.practice.submit, submission)
export const submitWrongQuestions = (submission: PracticeSubmission) =>
  post(activityAPI.practice.submitError, submission)

/** The categories come in one list, each naming its parent. Without a parent the tree begins with those whose own isn't among them. */
export function categoryTree(rows: PracticeCategory[], parentId = ''): PracticeCategory[] {
  const byId = new Map(rows.map(({ children: _children, ...row }) => [row.id, row as PracticeCategory]))
  for (const row of byId.values()) {
    const parent = byId.get(row.parentId)
    if (parent && parent !== row) (parent.children ??= []).push(row)
  }
  return [...byId.values()].filter(row => (parentId ? row.parentId === parentId : !byId.has(row.parentId)))
}
export const depthOf = (tree: PracticeCategory[] = []): number =>
  tree.length ? 1 + Math.max(...tree.map(({ children }) => depthOf(children))) : 0

export const getPracticeCategories = async (parentId: string, types: string) =>
  categoryTree(
    (await get<PracticeCategory[]>(activityAPI.practice.practicelassifyChild, { parentId, types })) || [],
    parentId,
  )
export const getMockTests = (query: MockTestQuery) => get<Page<MockTest>>(activityAPI.practice.mockTests, query)
export const getOwnPractices = (query: OwnPracticeQuery) => get<Page<OwnPractice>>(activityAPI.practice.own, query)
export const getWrongPractices = (query: PageRequest) => get<Page<WrongPractice>>(activityAPI.practice.wrong, query)
