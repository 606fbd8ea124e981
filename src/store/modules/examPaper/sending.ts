/** Answers and marks on their way to the server. */
import {
  saveMarks,
  submitPaper,
  type MarkAnswer,
  type MarkEntry,
  type SentAnswer,
  type SubmissionAnswer,
} from '@/apis/exam'
import type { Answer } from '@/commons/network/http'
import { tryJson } from '@/commons/network/json'
import { toast } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { store } from '@/store'
import { answerText, forgetAnswers, noBlanks, unsentAnswers, withoutGaps, type AnswerIncrement } from './keptAnswers'
import type { QuestionLists } from './paper'

type Handel<Body> = (failed: boolean, answer: Answer<Body>, total?: number) => void

export interface AnswerSubmission {
  examRecordId: string
  examId: string
  isMark?: undefined
  submitType: 'Auto' | 'Hand'
  submitDetailType: number
  noAnswerCount: number
  answeredCount: number
  /** The paper as the examinee hands it in. Without it only what is unsent goes: another phone may have answered since. */
  moduleData?: Partial<QuestionLists>
  vm?: unknown
  /** Saves also when nothing is unsent. */
  count?: unknown
  isHideToast?: boolean
  isFirstAuto?: string
  handel?: Handel<SubmissionAnswer>
}

export interface MarkingSubmission {
  examRecordId: string
  examId: string
  isMark: 1
  /** Marks that were kept earlier: JSON text of a list. */
  markPaperRecord?: { answerRecords?: string }
  submitType?: 'Auto' | 'Hand'
  count?: unknown
  isHideToast?: boolean
  isFirstAuto?: string
  handel: Handel<MarkAnswer>
}

/** All that the paper on the screen holds, and what was emptied since the last save. */
function allAnswers(lists: Partial<QuestionLists>, unsent: AnswerIncrement[]): SentAnswer[] {
  const answers = new Map<string, SentAnswer>()
  for (const question of Object.values(lists).flat()) {
    for (const { id, type, answerRecord } of question.subs?.length ? question.subs : [question]) {
      const answer = noBlanks(answerText(withoutGaps(answerRecord.answer)))
      const { answerImageList } = answerRecord
      if (type !== 6 && (answer || answerImageList?.length))
        answers.set(id, { questionId: id, answer, answerImageList })
    }
  }
  for (const { questionId, answer, answerImageList } of unsent)
    answers.set(questionId, { questionId, answer, answerImageList })
  return [...answers.values()]
}

/** A request has failed by then; after a change of login it never tells. */
const longestSave = 31_000
const saves = new Map<string, Promise<unknown>>()
const waitingSaves = new Set<string>()

/** One save at a time for each exam record, whichever page sends it: an older one never lands last. */
export async function sendAnswers(submission: AnswerSubmission) {
  const { examRecordId: sid, submitType } = submission
  const former = saves.get(sid)
  if (submitType === 'Auto' && former) {
    // The one that waits already takes along what is answered until it goes.
    if (waitingSaves.has(sid)) return
    waitingSaves.add(sid)
  }
  const own = (former ?? Promise.resolve()).then(() => {
    if (submitType === 'Auto') waitingSaves.delete(sid)
    return Promise.race([send(submission), new Promise(resolve => setTimeout(resolve, longestSave))])
  })
  const turn = own.catch(() => {})
  saves.set(sid, turn)
  await own
  if (saves.get(sid) === turn) saves.delete(sid)
}

async function send({
  examRecordId,
  examId,
  submitType,
  submitDetailType,
  noAnswerCount,
  answeredCount,
  moduleData,
  count,
  isHideToast,
  handel,
}: AnswerSubmission) {
  const unsent = unsentAnswers(examRecordId)
  if (submitType === 'Auto' && !unsent.length && !count) return
  const answerRecords = allAnswers(moduleData ?? {}, unsent)
  let answer: Answer<SubmissionAnswer>
  try {
    answer = await submitPaper({
      examId,
      examRecordId,
      submitType,
      submitDetailType,
      noAnswerCount,
      answeredCount,
      answerRecords,
    })
  } catch (failure) {
    return handel?.(true, failure as Answer<SubmissionAnswer>)
  }
  if (!answer.ok || ![1, 2, 3].includes(Number(answer.body?.status))) return handel?.(true, answer)
  store.commit('INCREMENT_SQVE_ANSWERS', { accepted: unsent })
  if (submitType === 'Hand' && Number(answer.body.status) !== 3) forgetAnswers(examRecordId)
  if (submitType === 'Auto' && !count && !isHideToast) toast($t('activityStrings.exam.aSaved'))
  handel?.(false, answer)
}

/** New marks over those kept earlier. */
function collectMarks({ examRecordId, markPaperRecord }: MarkingSubmission) {
  const unsent = unsentAnswers(examRecordId).filter(({ markpaper }) => markpaper !== undefined)
  const marks: MarkEntry[] = unsent.map(({ questionId, type, markpaper }) => ({
    questionId,
    questionCopy: { type: type! },
    score: markpaper!,
  }))
  const earlier = tryJson<MarkEntry[]>(markPaperRecord?.answerRecords, [])
  const all = [...marks, ...earlier.filter(({ questionId }) => !marks.some(mark => mark.questionId === questionId))]
  return { unsent, isNew: marks.length > 0, all, total: all.reduce((sum, { score }) => sum + Number(score), 0) }
}

export async function sendMarks(payload: MarkingSubmission, send: typeof saveMarks) {
  const { examRecordId, examId, submitType, count, isHideToast, handel } = payload
  const { unsent, isNew, all, total } = collectMarks(payload)
  if (!isNew && submitType === 'Auto' && !count) return
  let answer: Answer<MarkAnswer>
  try {
    answer = await send({ examRecordId, examId, answerRecords: JSON.stringify(all), score: total })
  } catch (failure) {
    return handel(true, failure as Answer<MarkAnswer>)
  }
  const { msg, status } = answer.body || {}
  // Marks that are kept for later may be taken without a word.
  const isAccepted =
    Number(msg) === 1 ||
    [1, 3].includes(Number(status)) ||
    (send === saveMarks && answer.ok && msg === undefined && status === undefined)
  if (isAccepted) store.commit('INCREMENT_SQVE_ANSWERS', { accepted: unsent })
  if (isAccepted && submitType === 'Auto' && !count && !isHideToast) toast($t('activityStrings.exam.aSaved'))
  handel(!isAccepted, answer, total)
}
