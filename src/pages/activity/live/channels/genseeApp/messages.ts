import type { ChatLine, QuestionLine } from '../../channel'

/** A shell's flags come as numbers, texts or booleans. */
export const isOn = (flag: unknown) => ['1', 'true'].includes(String(flag))

/** Moments come in seconds. */
const moment = (seconds: unknown) => Number(seconds) * 1000 || undefined

interface AndroidChat { userInfo?: { id?: string | number, name?: string }, chatMsg?: string, sendTime?: string | number }
interface IosChat { senderUserID?: string | number, senderName?: string, content?: string, sendTime?: string | number, sendSuc?: string }

/** The two shells name the same things apart. */
export function chatLine(data: AndroidChat & IosChat, isIos: boolean): ChatLine & { senderId: string } {
  const [sender, text, id] = isIos ? [data.senderName, data.content, data.senderUserID] : [data.userInfo?.name, data.chatMsg, data.userInfo?.id]
  return { kind: 'message', text: text ?? '', sender, senderId: String(id ?? ''), time: moment(data.sendTime) }
}

interface AndroidQuestion {
  strQuestionId?: string, strQuestionOwnerName?: string, strQuestionContent?: string, dwQuestionTime?: string | number
  /** Empty or "0" until somebody answers. */
  dwAnswerTime?: string | number, strAnswerOwnerName?: string, strAnswerContent?: string, isCanceled?: unknown
}
interface IosQuestion { questionId?: string, isCanceled?: unknown, isQuestion?: unknown, time?: string | number, ownerName?: string, resName?: string, qContent?: string, rContent?: string }
export type QuestionData = AndroidQuestion & { question?: IosQuestion & { sendSuc?: string } }

/** A question, or an answer to one. */
export interface QuestionNews { questionId: string, isQuestion: boolean, isCanceled: boolean, line: QuestionLine }

export function questionNews(data: QuestionData, isIos: boolean, ownName: string): QuestionNews {
  const { question: ios = {} } = data
  const read = isIos
    ? { id: ios.questionId, isQuestion: isOn(ios.isQuestion), isCanceled: ios.isCanceled, asker: ios.ownerName, question: ios.qContent, time: ios.time, answerTime: ios.time, answerer: ios.resName, answer: ios.rContent }
    : { id: data.strQuestionId, isQuestion: !Number(data.dwAnswerTime), isCanceled: data.isCanceled, asker: data.strQuestionOwnerName, question: data.strQuestionContent, time: data.dwQuestionTime, answerTime: data.dwAnswerTime, answerer: data.strAnswerOwnerName, answer: data.strAnswerContent }
  const { isQuestion, asker = '', question = '' } = read
  const questionId = String(read.id ?? '')
  const own = { asker, question, isOwn: asker === ownName, time: moment(read.time) }
  return {
    questionId, isQuestion, isCanceled: isOn(read.isCanceled),
    line: isQuestion ? { ...own, id: questionId } : { ...own, id: `${questionId}/${read.answerTime}/${read.answerer}`, answer: read.answer ?? '', answerer: read.answerer, answerTime: moment(read.answerTime) },
  }
}

/** What the list becomes. Recalling a question hides its answers, too; one that isn't there adds nothing. */
export function readQuestion(lines: QuestionLine[], { questionId, isCanceled, line }: QuestionNews, put: (line: QuestionLine) => void) {
  for (const known of lines) if (known.id === questionId || known.id.startsWith(`${questionId}/`)) known.isCanceled = isCanceled
  if (!isCanceled) put(line)
}
