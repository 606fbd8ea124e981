/*
 * Prepares questions for answering and judges them. `openQuestion` brings the options into order
 * and makes the question reactive; once it is submitted, `settle` writes the verdict and both
 * answer texts onto that same object. Verdict and texts read the answer through `keysOf`, so a
 * list and a comma-separated string count alike.
 */
import { reactive } from 'vue'
import type { CoachAnswer, CoachOption, CoachQuestion } from '@/apis/coach'
import { $t } from '@/commons/texts/i18n'
import { letterOf } from '@/components/questionMedia/answerText'

export const essay = 5

export const isKnown = ({ type }: Pick<CoachQuestion, 'type'>) => [1, 2, 3, essay].includes(type)

/**
 * The filter matters for an unanswered question: `''.split(',')` gives one empty key, and as a
 * number that would be 0 and match an option named 0.
 */
const keysOf = (answer: CoachAnswer = '') =>
  (Array.isArray(answer) ? answer : answer.split(',')).filter(key => key !== '')
const isKey =
  (key: string) =>
  ({ name }: CoachOption) =>
    Number(name) === Number(key)

/** The server hands choices out in any order. Of the other kinds the first option says what is right. */
export const sortAttr = (type: number, attrs: CoachOption[] = []) =>
  type === 1 || type === 2 ? [...attrs].sort((one, other) => Number(one.name) - Number(other.name)) : attrs

/**
 * The copy is shallow, and `sortAttr` copies before it sorts, so the order of the options passed
 * in stays as it was.
 */
export const openQuestion = <T extends CoachQuestion>(question: T): T =>
  reactive({ ...question, attrs: sortAttr(question.type, question.attrs) }) as T

/** The answer as it is sent. */
export const answerText = (answer: CoachAnswer = '') => (Array.isArray(answer) ? answer.join(',') : answer)

/** 2: only the AI can tell. */
export function calcIsCorrect({ type, attrs, answer }: CoachQuestion): 0 | 1 | 2 {
  if (type === essay) return 2
  const keys = keysOf(answer)
  const correct = type === 3 ? attrs.slice(0, 1) : attrs.filter(option => option.type === 0)
  // Equal counts and every correct option found: with 1 and 3 correct, "3,1" gives 1, while "1"
  // and "1,2,3" give 0.
  if (type === 2)
    return keys.length === correct.length && correct.every(({ name }) => keys.some(key => isKey(key)({ name }))) ? 1 : 0
  return keys.length && correct.some(isKey(keys[0])) ? 1 : 0
}

const judgement = (key: string | undefined): string => $t(Number(key) === 0 ? 'jux.105111' : 'jux.203019')
/**
 * Letters come from the position and not from the name, so the options must be sorted before.
 */
const letters = (attrs: CoachOption[], isNamed: (option: CoachOption) => boolean) =>
  attrs.flatMap((option, position) => (isNamed(option) ? letterOf(position) : []))

export function getStandardAnswer({ type, attrs }: CoachQuestion): string {
  if (type === essay) return attrs[0]?.value ?? ''
  if (type === 3) return judgement(attrs[0]?.name)
  const correct = letters(attrs, option => option.type === 0)
  return type === 1 ? (correct[0] ?? '') : correct.join(',')
}

/** In the order of the options, however they were tapped. */
export function getMyAnswer({ type, attrs, answer }: CoachQuestion): string {
  if (type === essay) return answerText(answer)
  const keys = keysOf(answer)
  return type === 3
    ? keys.length
      ? judgement(keys[0])
      : ''
    : letters(attrs, option => keys.some(key => isKey(key)(option))).join(',')
}

/** What the panel below a submitted question shows. */
export const settle = (question: CoachQuestion, more: Partial<CoachQuestion> = {}) => {
  // Merged first, because the verdict and the texts below are worked out from the new options.
  Object.assign(question, more)
  Object.assign(question, {
    isSubmit: true,
    isRight: more.isRight ?? calcIsCorrect(question),
    standardAnswer: getStandardAnswer(question),
    myAnswer: getMyAnswer(question),
  })
}
