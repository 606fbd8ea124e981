import type { QuestionLine } from '../channel'

/** A shell's flags come as numbers, texts or booleans. */
export const isOn = (flag: unknown) => ['1', 'true'].includes(String(flag))

/** Moments come in seconds. */
export const moment = (seconds: unknown) => Number(seconds) * 1000 || undefined

interface AndroidQuestion {
  strQuestionId?: string
  strQuestionOwnerName?: string
  strQuestionContent?: string
  dwQuestionTime?: string | number
  /** Empty or "0" until somebody answers. */
  dwAnswerTime?: string | number
  strAnswerOwnerName?: string
  strAnswerContent?: string
  isCanceled?: unknown
}
interface IosQuestion {
  questionId?: string
  isCanceled?: unknown
  isQuestion?: unknown
  time?: string | number
  ownerName?: string
  resName?: string
  qContent?: string
  rContent?: string
}
export type QuestionData = AndroidQuestion & { question?: IosQuestion & { sendSuc?: string } }

/** A question, or an answer to one. */
export interface QuestionNews {
  questionId: string
  isQuestion: boolean
  isCanceled: boolean
  line: QuestionLine
}

/** The two shells name the same things apart; the platform's live server speaks as the iOS shell does. */
export function questionNews(data: QuestionData, isIos: boolean, ownName: string): QuestionNews {
  const { question: ios = {} } = data
  const read = isIos
    ? {
        id: ios.questionId,
        isQuestion: isOn(ios.isQuestion),
        isCanceled: ios.isCanceled,
        asker: ios.ownerName,
        question: ios.qContent,
        time: ios.time,
        answerTime: ios.time,
        answerer: ios.resName,
        answer: ios.rContent,
      }
    : {
        id: data.strQuestionId,
        isQuestion: !Number(data.dwAnswerTime),
        isCanceled: data.isCanceled,
        asker: data.strQuestionOwnerName,
        question: data.strQuestionContent,
        time: data.dwQuestionTime,
        answerTime: data.dwAnswerTime,
        answerer: data.strAnswerOwnerName,
        answer: data.strAnswerContent,
      }
  const { isQuestion, asker = '', question = '' } = read
  const questionId = String(read.id ?? '')
  const own = { asker, question, isOwn: asker === ownName, time: moment(read.time) }
  return {
    questionId,
    isQuestion,
    isCanceled: isOn(read.isCanceled),
    line: isQuestion
      ? { ...own, id: questionId }
      : {
          ...own,
          id: `${questionId}/${read.answerTime}/${read.answerer}`,
          answer: read.answer ?? '',
          answerer: read.answerer,
          answerTime: moment(read.answerTime),
        },
  }
}

/** What the list becomes. Recalling a question hides its answers, too; an answer speaks of the question alone. One that isn't there adds nothing when it is recalled. */
export function readQuestion(
  lines: QuestionLine[],
  { questionId, isQuestion, isCanceled, line }: QuestionNews,
  put: (line: QuestionLine) => void,
) {
  const known = lines.filter(({ id }) => id === questionId || id.startsWith(`${questionId}/`))
  for (const one of isQuestion ? known : known.slice(0, 1)) one.isCanceled = isCanceled
  if (!isCanceled) put(line)
}
