import type { PracticeAnswerRecord, PracticeQuestion } from '@/apis/practice'

/** What an option view hands on; `type` 1 marks the names of several options. */
export interface Selection {
  val: string
  index: number
  type?: 1
}

export interface SheetCounts {
  correctNum: number
  wrongNum: number
  unAnswerNum: number
}

/** Options by their positions: "A C". */
export const lettersOf = (positions: number[]) =>
  positions.map(position => String.fromCharCode(65 + position)).join(' ')

const positionsOf = ({ practiceQuestionAttrCopys }: PracticeQuestion, mark: 'isRight' | 'isChoose') =>
  practiceQuestionAttrCopys.flatMap((option, position) => (option[mark] ? [position] : []))

export const correctLetters = (question: PracticeQuestion) => lettersOf(positionsOf(question, 'isRight'))

/** Right are exactly the right options: one too few or too many is wrong. */
export function judge(question: PracticeQuestion, { val, type }: Selection) {
  const names = type === 1 ? val.split(',') : [val]
  question.practiceQuestionAttrCopys = question.practiceQuestionAttrCopys.map(option => ({
    ...option,
    isChoose: names.includes(option.name) ? 1 : 0,
  }))
  const options = question.practiceQuestionAttrCopys
  const isWrong = options.some(({ isRight, isChoose }) => Boolean(isRight) !== Boolean(isChoose)) ? 1 : 0
  Object.assign(question, {
    answer: val,
    isWrong,
    isCorrect: options.some(({ isRight, isChoose }) => isRight && isChoose) ? 1 : 0,
    correctItem: correctLetters(question),
    myAnswerItem: lettersOf(positionsOf(question, 'isChoose')),
    isSelect: 1,
    isFavorite: question.isFavorite ?? 0,
    isAnswer: 0,
    isConfirm: 0,
  } satisfies Partial<PracticeQuestion>)
  return Boolean(isWrong)
}

export const isAnswered = ({ answer }: PracticeQuestion) => answer !== undefined && answer !== null && answer !== ''

export function countAnswers(questions: PracticeQuestion[]): SheetCounts {
  const answered = questions.filter(isAnswered)
  const wrongNum = answered.filter(({ isWrong }) => isWrong).length
  return { correctNum: answered.length - wrongNum, wrongNum, unAnswerNum: questions.length - answered.length }
}

/** Answered questions, and collected ones: those go to the wrong-question book as well. */
export const answerRecords = (questions: PracticeQuestion[]): PracticeAnswerRecord[] =>
  questions
    .filter(question => isAnswered(question) || question.isFavorite)
    .map(question => ({
      originalQuestionId: question.originalQuestionId,
      questionCopyId: question.id,
      answer: question.answer ?? '',
      isRight: isAnswered(question) && !question.isWrong ? 1 : 0,
      errorRule: question.isFavorite ? 1 : 0,
    }))

/** The questions in their order; one whose options are missing can still be passed over. */
export const orderQuestionAttrItem = (questions: PracticeQuestion[]) =>
  questions
    .map(question => ({ ...question, practiceQuestionAttrCopys: question.practiceQuestionAttrCopys ?? [] }))
    .sort((first, second) => (first.order ?? 0) - (second.order ?? 0))
