import type { Exam } from './exams'
import type { BankQuestion } from './questions'

export interface GivenAnswer {
  /** Option ids joined by ",", blanks by "@answer@", or text. */
  answer: string
  answerImageList: { id: string; path: string }[]
}

export interface OrderEntry {
  questionId: string
  order: number
  attrOrder: { attrId: string; order: number }[]
  subsOrder: OrderEntry[]
}

/** One try of one member at one exam. */
export interface Attempt {
  id: string
  examId: string
  memberId: string
  startTime: number
  endTime: number
  submitTime?: number
  /** 1 automatic, 2 by hand, 3 time over, 4 invigilator, 5 left the app too often */
  submitDetailType?: number
  answers: Record<string, GivenAnswer>
  /** Points given by markers, in hundredths. */
  marks: Record<string, number>
  /** Marks kept by a marker who hasn't finished. */
  keptMarks?: string
  marker?: string
  isMarked: boolean
  switched: number
  /** Questions that were changed while it runs, until the examinee has heard of it. */
  updated: string[]
  order?: OrderEntry[]
  /** `told`: what the next paper says of them besides. */
  faces: { count: number; failed: number; isReviewing: boolean; photos: string[]; told?: object }
}

export const newAttempt = (
  id: string,
  { id: examId, duration }: Exam,
  memberId: string,
  startTime: number,
): Attempt => ({
  id,
  examId,
  memberId,
  startTime,
  endTime: startTime + duration * 60_000,
  answers: {},
  marks: {},
  isMarked: false,
  switched: 0,
  updated: [],
  faces: { count: 0, failed: 0, isReviewing: false, photos: [] },
})

export const leaves = (questions: BankQuestion[]): BankQuestion[] =>
  questions.flatMap(question => (question.subs.length ? question.subs : [question]))
export const isAnswered = (given?: GivenAnswer) =>
  Boolean(given && (given.answer.replaceAll('@answer@', '').trim() || given.answerImageList.length))

const sorted = (ids: string[]) => [...ids].sort().join()

/** What the answer is worth as far as a machine can tell; null: somebody has to read it. */
function judge({ type, score, options, answer: right }: BankQuestion, given?: GivenAnswer): number | null {
  if (!isAnswered(given)) return 0
  const { answer } = given!
  const rightIds = options.filter(({ isRight }) => isRight).map(({ id }) => id)
  switch (type) {
    case 1:
    case 2:
      return sorted(answer.split(',')) === sorted(rightIds) ? score : 0
    case 3:
      return answer === right ? score : 0
    case 4:
      return answer
        .split('@answer@')
        .map(text => text.trim())
        .join('@answer@') === right
        ? score
        : null
    case 8:
      return answer === options.map(({ id }) => id).join() ? score : 0
    default:
      return null
  }
}

export const scoreOf = (attempt: Attempt, question: BankQuestion): number | null =>
  attempt.marks[question.id] ?? judge(question, attempt.answers[question.id])

/** Points of an attempt; nothing while an answer is still to be read. */
export function totalOf(exam: Exam, attempt: Attempt): number | null {
  const scores = leaves(exam.questions).map(question => scoreOf(attempt, question))
  return scores.includes(null) ? null : scores.reduce<number>((sum, score) => sum + score!, 0)
}

export function submit(exam: Exam, attempt: Attempt, submitDetailType: number, now: number) {
  Object.assign(attempt, { submitTime: now, submitDetailType, isMarked: totalOf(exam, attempt) !== null })
}

/** Order of the questions: one for each attempt, however often it is asked for. */
export function shuffle(exam: Exam, attempt: Attempt): OrderEntry[] {
  let state = [...attempt.id].reduce((sum, letter) => (Math.imul(sum, 31) + letter.charCodeAt(0)) >>> 0, 11)
  const mixed = <T>(items: T[]): T[] =>
    items
      .map(item => {
        state = (Math.imul(state, 1664525) + 1013904223) >>> 0
        return { item, at: state >>> 8 }
      })
      .sort((one, other) => one.at - other.at)
      .map(({ item }) => item)
  const orderOf = (questions: BankQuestion[]): OrderEntry[] =>
    mixed(questions).map((question, index) => ({
      questionId: question.id,
      order: index + 1,
      attrOrder: mixed(question.options).map(({ id }, order) => ({ attrId: id, order })),
      subsOrder: question.subs.length ? orderOf(question.subs) : [],
    }))
  return (attempt.order ??= orderOf(exam.questions))
}
