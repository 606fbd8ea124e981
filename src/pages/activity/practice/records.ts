import type { PracticeQuestion } from '@/apis/practice'
import { tryJson } from '@/commons/network/json'
import { tabStorage } from '@/commons/storage'
import type { ClockTime } from '@/commons/utils/time'
import { correctLetters, isAnswered, type SheetCounts } from './judging'

/** The kind of review that leaves the right answers out. */
export const onlyWrongKind = '3'

/** From the answering page to the result page. */
export interface PracticeResultRecord {
  questionsList: PracticeQuestion[]
  correctNum: number
  wrongNum: number
  totalNum: number
  memberId: string
  practiceId: string
  practiceName: string
  /** Key of the review record. */
  reViewKey: string
  totalTime: ClockTime
}

/** Back from the result page: the attempt as it can be looked through. */
export interface PracticeReviewRecord extends SheetCounts {
  memberId: string
  practiceId: string
  practiceName: string
  paper: { practiceQuestions: PracticeQuestion[] }
}

export interface PreparedResult extends PracticeResultRecord {
  unAnswerNum: number
}

export const resultKey = (practiceId: string, memberId: string) => `PracticeResult-${practiceId}-${memberId}`
export const reviewKey = (practiceId: string, memberId: string) => `PracticeResultViwe-${practiceId}-${memberId}`

const keep = (key: string, record: object) => tabStorage.set(key, JSON.stringify(record))
const read = <T>(key: string) => tryJson<T | undefined>(tabStorage.get(key), undefined)

export const keepResult = (record: PracticeResultRecord) => keep(resultKey(record.practiceId, record.memberId), record)
export const readReview = (practiceId: string, memberId: string) =>
  read<PracticeReviewRecord>(reviewKey(practiceId, memberId))

/** The result with its unanswered questions as wrong ones that can be reviewed; writes the review record. */
export function prepareResult(practiceId: string, memberId: string, unanswered: string): PreparedResult | undefined {
  const record = read<PracticeResultRecord>(resultKey(practiceId, memberId))
  if (!record) return
  const questionsList = record.questionsList.map((question): PracticeQuestion =>
    isAnswered(question)
      ? question
      : {
          ...question,
          isSelect: 1,
          isAnswer: 1,
          isConfirm: 1,
          isWrong: 1,
          isCorrect: 0,
          answer: '',
          correctItem: correctLetters(question),
          myAnswerItem: unanswered,
        },
  )
  const unAnswerNum = questionsList.filter(({ isAnswer }) => isAnswer).length
  const { correctNum, wrongNum, practiceName, reViewKey } = record
  const review: PracticeReviewRecord = {
    correctNum,
    wrongNum,
    unAnswerNum,
    memberId: record.memberId,
    practiceId: record.practiceId,
    paper: { practiceQuestions: questionsList },
    practiceName,
  }
  keep(reViewKey, review)
  return { ...record, questionsList, unAnswerNum, wrongNum: wrongNum + unAnswerNum }
}

export const extremum = (value?: number) => Math.min(100, Math.max(0, value || 0))

/** Share of the right answers in whole percent. */
export const cRate = ({ correctNum, totalNum }: Pick<PracticeResultRecord, 'correctNum' | 'totalNum'>) =>
  correctNum && totalNum ? extremum(Math.round((100 * correctNum) / totalNum)) : 0
