import type { MatrixRow, Questionnaire, QuestionOption, RecordedAnswer, ResearchQuestion } from '@/apis/research'
import { $t, i18n } from '@/commons/texts/i18n'
import { dateMinute } from '@/commons/utils/time'

export type ResearchMode = 'detail' | 'answer' | 'tranDetail' | 'tranView'

interface Row extends MatrixRow {
  questionAttrs: (QuestionOption & { answer?: string })[]
  choose?: string
  score?: number
  showTab?: boolean
}

/** A question as the page keeps it. */
export interface PageQuestion extends Omit<ResearchQuestion, 'subs'> {
  subs?: Row[]
  /** An option's name, a list of them, or text. 0: nothing chosen yet in the evaluation of a class. */
  answer: string | string[] | 0
  remark: string
  isShowAre: boolean
  description?: string
  avgScorePercent?: string
  dimensionName?: string
  tabId?: number | string
  createTime?: string
  radioText?: string
}

/** What is sent for a question, or for a row of a matrix. */
export interface SentAnswer {
  questionId: string
  answer: string
  remark?: string
  score?: number
  type?: number
  parentId?: string
  researchRecordId?: string
}

/** Evaluations of a training class. */
export const isTran = (mode: string) => mode === 'tranDetail' || mode === 'tranView'

const isEmpty = (answer: PageQuestion['answer'] | undefined) => !answer || String(answer) === ''

const optionOf = (options: QuestionOption[] | undefined, answer: unknown) =>
  answer === '' || answer === 0
    ? undefined
    : options?.find(({ name }, position) => position === Number(answer) && name === String(answer))

/** The chosen option asks for a remark. */
export const getAttrTypeOf11 = (question: PageQuestion, answer: string) =>
  optionOf(question.questionAttrs, answer)?.type === 11

function blankAnswer({ type, questionAttrs = [] }: ResearchQuestion, mode: ResearchMode): PageQuestion['answer'] {
  if (mode === 'tranDetail' && type === 1) return 0
  if (type !== 2) return ''
  return mode === 'tranDetail' && questionAttrs.length ? [questionAttrs[0].name] : []
}

/** The recorded answer; nothing for a question that was left out. */
const given = (record?: RecordedAnswer) => String(record?.answer ?? '')

const average = (stored?: number) => (stored ? (stored / 100).toFixed(2) : '0')

/** What a record holds, if only gaps; nothing of a paper that is still to be answered, which may come with an empty list. */
export const recordsIn = ({ researchAnswerRecordMaps: maps = [] }: Questionnaire, mode: ResearchMode) =>
  mode === 'answer' || mode === 'tranView' || maps.some(({ researchAnswerRecords }) => researchAnswerRecords?.length)
    ? maps
    : undefined

/** The questions in the order of their dimensions, with the answers of a record. */
export function resetData(
  { type: questionnaireType, answerPaperRule, dimensions, researchAnswerRecordMaps }: Questionnaire,
  mode: ResearchMode,
): PageQuestion[] {
  const records = new Map<string, RecordedAnswer>(
    researchAnswerRecordMaps?.flatMap(({ researchAnswerRecords = [] }) =>
      researchAnswerRecords.map(record => [record.questionId, record] as const),
    ),
  )
  const labels = $t('activityStrings.res.researchChineseNum') as string[]
  let tabId = 0

  return (dimensions ?? []).flatMap((dimension, position) =>
    (dimension.questions ?? []).map((question, index): PageQuestion => {
      const record = records.get(question.id)
      const { name = '' } = dimension
      const heading =
        answerPaperRule === 2
          ? { dimensionName: name, tabId: tabId++ }
          : name && index === 0
            ? { tabId: `${labels[position] ?? position + 1}、${name}` }
            : {}
      return {
        ...question,
        ...heading,
        description: dimension.description,
        ...(questionnaireType > 2 && { avgScorePercent: average(dimension.avgScorePercent) }),
        answer: record
          ? question.type === 2
            ? given(record).split(',').filter(Boolean)
            : given(record)
          : researchAnswerRecordMaps
            ? ''
            : blankAnswer(question, mode),
        remark: record?.remark ?? '',
        isShowAre: Boolean(record?.remark) && question.type <= 2,
        createTime: dateMinute(record?.createTime),
        radioText: record && $t('activityStrings.res.researchTranRadioMap')[given(record)],
        subs: question.subs?.map(row => ({
          ...row,
          showTab: false,
          questionAttrs: (row.questionAttrs ?? []).map(option => ({
            ...option,
            answer: given(records.get(option.questionId ?? row.id)) || undefined,
          })),
        })),
      }
    }),
  )
}

/** What is sent for a question; a matrix sends each of its rows. */
export function builderParams(
  question: PageQuestion,
  questionnaireType: number,
  mode: ResearchMode,
  researchRecordId?: string,
): SentAnswer[] {
  const { id: questionId, type, remark, questionAttrs, subs = [] } = question
  if (type === 9)
    return subs.map(({ id, choose = '', score = 0 }) => ({
      questionId: id,
      answer: choose,
      score,
      parentId: questionId,
      type,
      researchRecordId,
    }))
  const answer = Array.isArray(question.answer) ? question.answer.join(',') : question.answer || ''
  const score = type === 1 ? optionOf(questionAttrs, answer)?.score : undefined
  if (questionnaireType === 3 && type === 1)
    return [{ questionId, answer, remark, ...(score !== undefined && { score }), researchRecordId }]
  if (mode === 'tranDetail') return [{ questionId, answer, remark, score: score ?? 0, researchRecordId }]
  return [{ questionId, answer, type, remark, researchRecordId }]
}

/** Unanswered questions among what would be sent; a matrix counts as one, answered by any of its rows. */
export function getSubNum(records: SentAnswer[]): number {
  const answered = new Map<string, boolean>()
  for (const { questionId, parentId, answer } of records)
    answered.set(parentId ?? questionId, Boolean(answered.get(parentId ?? questionId)) || answer !== '')
  return [...answered.values()].filter(has => !has).length
}

export const checkRequiredAnswer = (questions: PageQuestion[]) =>
  questions.findIndex(
    ({ required, type, subs, answer }) =>
      required && (type === 9 ? !subs?.some(({ choose }) => choose) : isEmpty(answer)),
  )

export const checkMinChoiceNum = (questions: PageQuestion[]) =>
  questions.findIndex(({ type, minChoice, required, answer }) => {
    if (type !== 2 || !minChoice) return false
    const chosen = answer ? answer.length : 0
    return chosen < minChoice && (required || chosen > 0)
  })

export function limitText({ minChoice, maxChoice }: Pick<PageQuestion, 'minChoice' | 'maxChoice'>): string {
  const limits = (
    [
      ['minTips', minChoice],
      ['maxTips', maxChoice],
    ] as const
  )
    .filter(([, limit]) => limit)
    .map(([key, limit]) => $t(`activityStrings.res.${key}`, { 0: limit! }))
  return limits.length ? `(${limits.join(i18n.locale === 'zh' ? ',' : ', ')})` : ''
}
