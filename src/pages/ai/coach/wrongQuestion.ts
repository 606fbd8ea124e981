import type { CoachQuestion, WrongEntry } from '@/apis/coach'
import { openQuestion } from './question/answers'

export interface WrongQuestion extends CoachQuestion {
  /** Id of the entry in the book of mistakes. */ wrongId: string
}

export const wrongQuestion = ({
  id,
  parsing: result,
  questionCopy: { originalQuestionId, attrs = [], ...question },
}: WrongEntry) =>
  openQuestion<WrongQuestion>({ ...question, attrs, questionId: originalQuestionId, wrongId: id, result })
