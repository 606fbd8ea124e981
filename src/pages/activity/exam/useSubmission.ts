import type { SubmissionAnswer } from '@/apis/exam'
import { errorCodeOf, type Answer } from '@/commons/network/http'
import { tryJson } from '@/commons/network/json'
import { showLoader } from '@/commons/screen/behindLoader'
import { toast, toastError } from '@/commons/screen/toast'
import { $t, listed } from '@/commons/texts/i18n'
import { store } from '@/store'
import { forgetAnswers, forgetQuestions } from '@/store/modules/examPaper/keptAnswers'
import { photoUploads } from './components/photoUploads'
import { answerBox, examBox, text } from './examBox'
import { questionsOf, type ExamPage } from './library/page'
import { recount } from './library/paper'

/** Why a paper is handed in. The server keeps these numbers, but knows a failed face check as "by hand". */
export const cause = { hand: 2, timeOver: 3, invigilator: 4, switchLimit: 5, face: 6 } as const
export type Cause = (typeof cause)[keyof typeof cause]

const alreadySubmitted = '30149'

interface Host {
  examId: string
  /** The server has the paper: clock, channel and listeners end. */
  onAccepted: () => void
  /** Loads the paper again after questions were changed. */
  reload: () => Promise<void>
  /** One page back, as long as this page is on show. */
  goBack: () => void
  isGone: () => boolean
  /** Takes from the server when the time is over. Without an answer the page's own reckoning stays. */
  askEnd: () => Promise<void>
}

type Outcome = { failed: boolean; answer: Answer<SubmissionAnswer> }

/** Saves and hands in the paper of a page. Answers stay on the device until the server has them. */
export function useSubmission(page: ExamPage, host: Host) {
  let isAccepted = false
  let running: Promise<boolean> | undefined
  let isAsking = false
  let isLate = false
  /** The box that offers another try is open. */
  let isLateAsked = false

  const dispatch = (submitType: 'Auto' | 'Hand', submitDetailType: number, more: object = {}) =>
    new Promise<Outcome | undefined>(resolve => {
      const { answerNum, unAnswerNum } = page.userOptData
      void store
        .dispatch('submit_answers', {
          examRecordId: page.examData.examRecord.id,
          examId: page.examData.id || host.examId,
          submitType,
          submitDetailType,
          noAnswerCount: Number(unAnswerNum),
          answeredCount: answerNum,
          ...more,
          handel: (failed, answer) => resolve({ failed, answer }),
        })
        .then(() => resolve(undefined))
    })

  /** The server has the paper, from here or from elsewhere. */
  function end() {
    isAccepted = true
    page.isLocked = true
    store.commit('SET_EXAM_STATUS', 2)
    host.onAccepted()
  }

  function endElsewhere(answer: Answer) {
    forgetAnswers(page.examData.examRecord.id)
    if (host.isGone()) return
    toastError(answer)
    end()
    host.goBack()
  }

  const idsIn = ({ content }: SubmissionAnswer) =>
    (Array.isArray(content) ? content : tryJson<unknown[]>(content, [])).map(String)

  /** Questions that the server has changed since the paper was given out, when they can still be answered. */
  function updatedQuestions(answer: SubmissionAnswer) {
    const ids = idsIn(answer)
    const isOver = page.duration === 0
    const named = questionsOf(page).filter(
      ({ id, subs }) => ids.includes(id) || subs?.some(sub => ids.includes(sub.id)),
    )
    return isOver ? [] : named
  }

  /** Asks for them anew. The paper may be handed in meanwhile: then they stay as they are. */
  async function examRecovery(answer: SubmissionAnswer, named = updatedQuestions(answer)) {
    if (!named.length) return
    const ids = idsIn(answer)
    forgetQuestions(
      page.examData.examRecord.id,
      named.flatMap(({ id, subs = [] }) => [
        id,
        ...subs.filter(sub => ids.includes(id) || ids.includes(sub.id)).map(sub => sub.id),
      ]),
    )
    if (host.isGone()) return
    await examBox({
      title: text('notes'),
      message: text('questionsChanged', listed(named.map(({ keyIndex }) => keyIndex))),
    })
    if (host.isGone() || isAccepted || page.duration === 0) return
    store.commit('SET_EXAM_STATUS', 1)
    await host.reload()
  }

  const hasEssay = () => questionsOf(page).some(({ type, subs = [] }) => type === 5 || subs.some(sub => sub.type === 5))

  async function tellResult(reason: Cause) {
    if (host.isGone()) return toast(text('thisTimeExamSubmit'))
    const wasEnded = store.state.exam.examIsEnd
    store.commit('SET_EXAM_ISEND', false)
    end()
    const done = {
      [cause.hand]: text('subES') + (hasEssay() ? text('papersToYou') : ''),
      [cause.timeOver]: text('isTimeExam'),
      [cause.invigilator]: text('adminSubimt'),
      [cause.switchLimit]: text('fullSwich'),
      [cause.face]: text('thisTimeExamSubmit'),
    }
    if (wasEnded) toast(text('isTimeExam'))
    else await examBox({ message: done[reason] })
    host.goBack()
  }

  async function post(reason: Cause): Promise<boolean> {
    const hideLoader = showLoader()
    if (reason === cause.timeOver) await host.askEnd()
    const isEarly = reason === cause.timeOver && (page.duration !== 0 || host.isGone())
    // What the examinee sees goes in when they say so; otherwise another phone may know newer answers.
    const outcome = isEarly
      ? undefined
      : await dispatch(
          'Hand',
          reason === cause.face ? cause.hand : reason,
          reason === cause.hand ? { moduleData: page.typedata } : {},
        )
    hideLoader()
    if (!outcome) return false
    const { failed, answer } = outcome
    if (failed) {
      if (errorCodeOf(answer) === alreadySubmitted) {
        endElsewhere(answer)
        return true
      }
      if (page.duration === 0) {
        page.isLocked = true
        store.commit('SET_EXAM_ISEND', true)
      } else
        toast(
          ($t('errorCodeStrings') as Record<string, string>)[errorCodeOf(answer)] ??
            text(answer.status === 401 ? 'signedOut' : 'submitFailed'),
          'bottom',
          4000,
        )
      return false
    }
    const updated = Number(answer.body.status) === 3 && reason === cause.hand ? updatedQuestions(answer.body) : []
    if (updated.length) {
      void examRecovery(answer.body, updated)
      return false
    }
    forgetAnswers(page.examData.examRecord.id)
    void tellResult(reason)
    return true
  }

  /** One submission at a time, none after the paper is in. True when the server has it. */
  async function send(reason: Cause): Promise<boolean> {
    while (running) if (await running) return true
    if (isAccepted) return true
    running = post(reason)
    try {
      return await running
    } finally {
      running = undefined
    }
  }

  /**
   * The time is over. Without an answer the paper is not in: says so, and tries again as often as the examinee wants,
   * and when it is called again because the network is back. Ends as well when the server has given more time.
   */
  async function submitLate() {
    if (isLateAsked) answerBox(true)
    if (isLate) return
    isLate = true
    while (!(await send(cause.timeOver)) && page.duration === 0 && !host.isGone()) {
      isLateAsked = true
      const isAgain = await examBox({ message: text('notSubmitted'), confirm: text('again'), cancel: text('later') })
      isLateAsked = false
      if (!isAgain) break
    }
    isLate = false
  }

  /** The time wasn't over after all: the paper can be answered again. */
  function goOn() {
    if (isAccepted) return
    page.isLocked = false
    store.commit('SET_EXAM_ISEND', false)
    if (isLateAsked) answerBox(false)
  }

  async function submitByHand() {
    if (running || isAccepted || isAsking) return
    if (page.duration === 0) return void submitLate()
    if (photoUploads.size) {
      const hideLoader = showLoader()
      await Promise.all(photoUploads)
      hideLoader()
    }
    recount(page)
    const { unAnswerNum, checkNum } = page.userOptData
    const open = [
      ...(Number(unAnswerNum) > 0 ? [text('sub1', unAnswerNum)] : []),
      ...(checkNum > 0 ? [text('sub2', checkNum)] : []),
    ]
    const message = open.length ? text('yhas') + [...open, text('areys')].join(',') : text('submitExamTips')
    isAsking = true
    const agreed = await examBox({ message, cancel: text('cancel'), confirm: text('submit') })
    isAsking = false
    if (agreed) await send(cause.hand)
  }

  /** Sends what the server doesn't have yet. Silent, unless questions were changed or the exam has ended. */
  async function autoSubData({ isHideToast = true } = {}) {
    if (running || isAccepted || !page.isLoaded || page.isExamDetail) return
    const outcome = await dispatch('Auto', 1, { isHideToast })
    if (!outcome || isAccepted || running) return
    const { failed, answer } = outcome
    if (failed) {
      if (errorCodeOf(answer) === alreadySubmitted) endElsewhere(answer)
    } else if (Number(answer.body.status) === 3) await examRecovery(answer.body)
  }

  return { send, submitLate, goOn, submitByHand, autoSubData, isAccepted: () => isAccepted }
}
