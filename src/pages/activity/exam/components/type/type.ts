import { inject, type InjectionKey } from 'vue'
import { $t } from '@/commons/texts/i18n'
import { store } from '@/store'
import type { PaperQuestion } from '@/store/modules/examPaper/paper'

/** What a question needs of the page around it. */
export interface PaperHost {
  examName: string
  examRecordId: string
  errorAnalysisOpen: boolean
  isLocked: boolean
  /** Number of the question on show; 0: the whole paper is. */
  shownNumber: number
  typedata: Record<string, PaperQuestion[]>
  /** Changes with the company's watermarks. */
  marks: number
  /** Something was answered, flagged or marked. */
  onSaved: (question: PaperQuestion) => void
}

export const paperHost: InjectionKey<PaperHost> = Symbol('paper')
export const usePaper = () => inject(paperHost)!

/** Keeps the answer of a question, or of one of its sub-questions, on the device. */
export function saveData(host: PaperHost, question: PaperQuestion, sub?: PaperQuestion) {
  const data = host.typedata[`type${question.type}`]
  const { type, answer } = { type: question.type, answer: (sub ?? question).answerRecord.answer }
  void store.dispatch('save_answers', {
    id: host.examRecordId,
    data,
    type,
    index: data.findIndex(({ id }) => id === question.id),
    ...(sub
      ? { subsIndex: question.subs!.findIndex(({ id }) => id === sub.id) }
      : type === 8 && { type8: String(answer) }),
  })
  host.onSaved(question)
}

/** Whether a mark in points fits a question's score in hundredths. Nothing is no mark, and fine. */
export const markVerify = (mark: string | number, score: number) =>
  mark === '' || (/^\d+(\.\d{1,2})?$/.test(String(mark)) && Number(mark) * 100 <= score + 1e-6)

export const typeLabel = (type: number): string => $t(`questionTypes.${type}`)
