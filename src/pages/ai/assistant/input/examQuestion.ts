import type { AnsweredQuestion, QuestionInfo } from '@/apis/assistant'
import { $t, labelled } from '@/commons/texts/i18n'
import { xssFilter } from '@/commons/texts/richText'
import type { Conversation } from '../conversation'

const names: Record<number, string | undefined> = {
  1: 'jux.203022',
  2: 'jux.203023',
  3: 'jux.203024',
  4: 'jux.203025',
  5: 'jux.203026',
  6: 'jux.203027',
  8: 'jux.203028',
  10: 'jux.203029',
}
export const getType = (type: number) => (names[type] ? $t(names[type]) : '')

/** Blanks and other answers that count as right, for people. */
export const formatAnswer = (text?: string) =>
  xssFilter((text ?? '').replace(/@answer@/g, ' | ').replace(/@or\//g, '/'))

/** What rich text says. */
export function plainText(html: string): string {
  const page = new DOMParser().parseFromString(html, 'text/html')
  return (page.body.textContent ?? '').trim()
}

/** Nothing for no answer; unknown for one that is still to be marked. */
export const gained = (record: AnsweredQuestion['answerRecordInfo']) =>
  record?.score ?? (record?.answer ? undefined : 0)

/** A question as the service takes it. Scores stay in hundredths until they are sent. */
export function infoOf(
  { questionCopyId, type, score, questionAttrCopys, answerRecordInfo }: AnsweredQuestion,
  index: number,
): QuestionInfo {
  const answer = answerRecordInfo?.answer
  const option = type === 1 ? questionAttrCopys.find(({ name }) => name === answer) : undefined
  return {
    questionId: questionCopyId,
    subType: type,
    totalScore: score,
    memberScore: gained(answerRecordInfo),
    memberAnswer: option ? `${option.name}.${option.value}` : formatAnswer(answer),
    questionNo: index + 1,
  }
}

/** The next message is about this question. */
export function selectQuestion(conversation: Conversation, question: AnsweredQuestion, index: number) {
  conversation.chip = `${getType(question.type)}${$t('jux.240359550191013888')}${index + 1}${$t('jux.371521849420550144')}`
  conversation.questionInfo = infoOf(question, index)
}

/** Asks at once for what went wrong in a question. */
export const analysisOf = (question: AnsweredQuestion, index: number): QuestionInfo => ({
  ...infoOf(question, index),
  question: `${$t('jux.240359550191013888')}${index + 1}${$t('jux.382039360591237120')}${$t('jux.371511505650323456')}`,
})

export const copiedText = ({ content, questionAttrCopys, rightAnswer }: AnsweredQuestion) =>
  `${plainText(content)}\n\n${questionAttrCopys.map(({ name, value }) => `${name}.${plainText(value)}`).join('\n')}\n\n ${labelled($t('jux.371512616276856832'), plainText(formatAnswer(rightAnswer)))}`
