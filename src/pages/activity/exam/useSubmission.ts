import type { SubmissionAnswer } from '@/apis/exam'
import { errorCodeOf, type Answer } from '@/commons/network/http'
import { rootVm } from '@/commons/root'
import { toast, toastError } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { store } from '@/store'
import { forgetAnswers, forgetQuestions } from '@/store/modules/examPaper'
import { photoUploads } from './components/photoUploads'
import { examBox, text } from './examBox'
import { questionsOf, type ExamPage } from './library/page'
import { recount } from './library/paper'

/** Why a paper is handed in. The server keeps these numbers, but knows a failed face check as "by hand". */
export const cause = { hand: 2, timeOver: 3, invigilator: 4, switchLimit: 5, face: 6 } as const
export type Cause = typeof cause[keyof typeof cause]

const alreadySubmitted = '30149'

interface Host {
  examId: string
  /** The server has the paper: clock, channel and listeners end. */
  onAccepted: () => void
  /** Loads the paper again after questions were changed. */
  reload: () => Promise<void>
  /** One page back, as long as this page is on show. */
  goBack: () => void
}

type Outcome = { failed: boolean, answer: Answer<SubmissionAnswer> }

/** Saves and hands in the paper of a page. Answers stay on the device until the server has them. */
export function useSubmission(page: ExamPage, host: Host) {
  let isAccepted = false
  let running: Promise<boolean> | undefined
  let isSaving = false
  let isAsking = false
  let isLate = false

  const dispatch = (submitType: 'Auto' | 'Hand', submitDetailType: number, more: object = {}) => new Promise<Outcome | undefined>(resolve => {
    const { answerNum, unAnswerNum } = page.userOptData
    void store.dispatch('submit_answers', {
      examRecordId: page.examData.examRecord.id, examId: page.examData.id || host.examId, submitType, submitDetailType,
      noAnswerCount: Number(unAnswerNum), answeredCount: answerNum, moduleData: page.typedata, ...more,
      handel: (failed, answer) => resolve({ failed, answer }),
    }).then(() => resolve(undefined))
  })

  /** The server has the paper, from here or from elsewhere. */
  function end() {
    isAccepted = true
    page.isLocked = true
    store.commit('SET_EXAM_STATUS', 2)
    host.onAccepted()
  }

  function endElsewhere(answer: Answer) {
    toastError(answer)
    forgetAnswers(page.examData.examRecord.id)
    end()
    host.goBack()
  }

  /** Questions that the server has changed since the paper was given out, when they can still be answered. */
  function updatedQuestions({ content }: SubmissionAnswer) {
    const ids = JSON.parse(content || '[]') as string[]
    const isOver = page.duration === 0
    const named = questionsOf(page).filter(({ id, subs }) => ids.includes(id) || subs?.some(sub => ids.includes(sub.id)))
    return isOver ? [] : named
  }

  async function examRecovery(answer: SubmissionAnswer) {
    const named = updatedQuestions(answer)
    if (!named.length) return false
    const ids = JSON.parse(answer.content!) as string[]
    forgetQuestions(page.examData.examRecord.id, named.flatMap(({ id, subs = [] }) => [id, ...subs.filter(sub => ids.includes(id) || ids.includes(sub.id)).map(sub => sub.id)]))
    await examBox({ title: text('notes'), message: `您好！试题${named.map(({ keyIndex }) => keyIndex).join('，')}有更新，请重新作答` })
    store.commit('SET_EXAM_STATUS', 1)
    await host.reload()
    return true
  }

  async function tellResult(reason: Cause) {
    const wasEnded = store.state.exam.examIsEnd
    store.commit('SET_EXAM_ISEND', false)
    end()
    const done = { [cause.hand]: text('subES') + (page.examData.isSubjective ? text('papersToYou') : ''), [cause.timeOver]: text('isTimeExam'), [cause.invigilator]: text('adminSubimt'), [cause.switchLimit]: text('fullSwich'), [cause.face]: text('thisTimeExamSubmit') }
    if (wasEnded) toast(text('isTimeExam'))
    else await examBox({ message: done[reason] })
    host.goBack()
  }

  async function post(reason: Cause): Promise<boolean> {
    rootVm.loaded = true
    const outcome = await dispatch('Hand', reason === cause.face ? cause.hand : reason)
    rootVm.loaded = false
    const { failed, answer } = outcome!
    if (failed) {
      if (errorCodeOf(answer) === alreadySubmitted) {
        endElsewhere(answer)
        return true
      }
      if (page.duration === 0) {
        page.isLocked = true
        store.commit('SET_EXAM_ISEND', true)
      } else toast(($t('errorCodeStrings') as Record<string, string>)[errorCodeOf(answer)] ?? text('submitFailed'), 'bottom', 4000)
      return false
    }
    if (Number(answer.body.status) === 3 && reason === cause.hand && await examRecovery(answer.body)) return false
    forgetAnswers(page.examData.examRecord.id)
    void tellResult(reason)
    return true
  }

  /** One submission at a time, none after the paper is in. True when the server has it. */
  async function send(reason: Cause): Promise<boolean> {
    while (running) if (await running) return true
    if (isAccepted) return true
    running = post(reason)
    try { return await running } finally { running = undefined }
  }

  /** Without an answer the paper is not in: says so, and tries again as often as the examinee wants. */
  async function submitLate() {
    if (isLate) return false
    isLate = true
    let isIn = await send(cause.timeOver)
    while (!isIn && await examBox({ message: text('notSubmitted'), confirm: text('again'), cancel: text('later') })) isIn = await send(cause.timeOver)
    isLate = false
    return isIn
  }

  async function submitByHand() {
    if (running || isAccepted || isAsking) return
    if (page.duration === 0) return void submitLate()
    if (photoUploads.size) {
      rootVm.loaded = true
      await Promise.all(photoUploads)
      rootVm.loaded = false
    }
    recount(page)
    const { unAnswerNum, checkNum } = page.userOptData
    const open = [...Number(unAnswerNum) > 0 ? [text('sub1', unAnswerNum)] : [], ...checkNum > 0 ? [text('sub2', checkNum)] : []]
    const message = open.length ? text('yhas') + [...open, text('areys')].join(',') : text('submitExamTips')
    isAsking = true
    const agreed = await examBox({ message, cancel: text('cancel'), confirm: text('submit') })
    isAsking = false
    if (agreed) await send(cause.hand)
  }

  /** Sends what the server doesn't have yet. Silent, unless questions were changed or the exam has ended. */
  async function autoSubData({ isHideToast = true } = {}) {
    if (isSaving || running || isAccepted || !page.isLoaded || page.isExamDetail) return
    isSaving = true
    const outcome = await dispatch('Auto', 1, { isHideToast })
    isSaving = false
    if (!outcome || isAccepted || running) return
    const { failed, answer } = outcome
    if (failed) {
      if (errorCodeOf(answer) === alreadySubmitted) endElsewhere(answer)
    } else if (Number(answer.body.status) === 3) await examRecovery(answer.body)
  }

  return { send, submitLate, submitByHand, autoSubData, isAccepted: () => isAccepted }
}
