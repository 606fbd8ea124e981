import type { RouteLocationRaw } from 'vue-router'
import '@/locales/exam'
import { checkExamCode, getExamBasic, type ExamBasic, type ExamCode, type ExamRecord } from '@/apis/exam'
import { homeReady } from '@/commons/instanceManager/homeReady'
import { errorCodeOf, isOutage, type Answer } from '@/commons/network/http'
import { rootVm } from '@/commons/root'
import { showLoader } from '@/commons/screen/behindLoader'
import { loadDialog } from '@/commons/screen/confirmBox'
import { hereNow, openingNow } from '@/commons/screen/stillHere'
import { failureText, toast, toastError } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { serverNow } from '@/commons/utils/serverClock'
import { dateMinute } from '@/commons/utils/time'
import { isContinue, type ExamEntrance } from './exam'

/** What a member may do with an exam now. Other screens know the numbers. */
export const examState = {
  start: 0,
  signUp: 1,
  waiting: 2,
  accepted: 3,
  early: 4,
  again: 10,
  closed: 12,
  over: 13,
  running: 14,
  finished: 26,
} as const

export interface StateInfo {
  message: string
  cancelButtonText?: string
  confirmButtonText?: string
  isRepeatShowCancel?: boolean
  isRepeatShowConfirm?: boolean
}

const isPassed = ({ examRecord, passScore }: ExamBasic) =>
  passScore !== undefined && examRecord?.score != null && examRecord.score >= passScore

/** The state of an exam at a time of the server, with what the page says and offers. */
export function handelExam(exam: ExamBasic, now = exam.currentTime ?? serverNow()): { code: number; info: StateInfo } {
  const { examRecord, signUp, startTime, endTime } = exam
  const text = (key: string, params?: Record<string, string | number>) =>
    $t(`activityStrings.exam.state.${key}`, params) as string
  const answer = (code: number, message = '', buttons: Omit<StateInfo, 'message'> = {}) => ({
    code,
    info: { message, ...buttons },
  })
  const details = $t('activityStrings.exam.vinfo') as string

  if (examRecord && !examRecord.isFinished && !examRecord.isReset)
    return answer(examState.running, text('running'), { confirmButtonText: text('continue') })
  if (exam.status === 3) return answer(examState.closed, text('closed'), examRecord && { cancelButtonText: details })
  const isOver = exam.status === 2 || now > endTime
  const isUsedUp = exam.allowExamTimes > 0 && exam.examedTimes >= exam.allowExamTimes
  if (examRecord?.isFinished && (isOver || isUsedUp))
    return answer(
      examState.finished,
      text(examRecord.status < 6 ? 'submitted' : isPassed(exam) ? 'passed' : 'finished'),
      { confirmButtonText: details },
    )
  if (isOver) return answer(examState.over, text('over'))
  const needsSignUp = exam.needSignUp ?? Boolean(signUp ?? (exam.needFillOutInfo || exam.applicantNeedAudit))
  // A sign-up that tells no state lets in: whether it is accepted is the server's to say.
  const signUpStatus = signUp && (signUp.status ?? 2)
  if (needsSignUp && signUpStatus !== 2) {
    if (signUpStatus === 1)
      return answer(examState.waiting, text('waiting'), { cancelButtonText: text('cancelSignUp') })
    return answer(examState.signUp, text(signUp ? 'refused' : 'signUpFirst'), { confirmButtonText: text('signUp') })
  }
  if (now < startTime) {
    const message = text('early', { time: dateMinute(startTime) })
    return needsSignUp
      ? answer(examState.accepted, message, { cancelButtonText: text('cancelSignUp') })
      : answer(examState.early, message)
  }
  if (examRecord?.isFinished)
    return answer(examState.again, text(isPassed(exam) ? 'passedAgain' : 'again'), {
      cancelButtonText: details,
      confirmButtonText: text('retake'),
    })
  return answer(examState.start)
}

type Judged = Pick<ExamBasic, 'status' | 'allowExamTimes' | 'examedTimes'> & {
  examRecord: Pick<ExamRecord, 'id' | 'status' | 'submitTime'>
}

/**
 * What may be seen of an attempt. Code 1: the exam is over, 2: the paper waits for its marks, 0: marked,
 * with 1 when the member may try again and 0 when not. While markers are being called for, nothing is shown.
 */
export function afterRender(
  { status, allowExamTimes, examedTimes, examRecord: { id, status: recordStatus, submitTime } }: Judged,
  callback: (recordId: string, code: 0 | 1 | 2, mayRetry?: 0 | 1) => void,
) {
  if (recordStatus === 5) return toast($t('activityStrings.exam.state.marking'))
  if (status === 2) return callback(id, 1)
  if (recordStatus < 4 && submitTime) return callback(id, 2)
  const isUsedUp = allowExamTimes !== 0 && examedTimes >= allowExamTimes
  callback(id, 0, recordStatus > 4 && isUsedUp ? 0 : 1)
}

export const mayStart = (code: number) => code <= 0 || code === 5
/** A further attempt, which begins without the old answers. */
export const isReExam = (code: number) => code === examState.again
/** The finished paper may be looked at. */
export const canShowViewDetailButton = ({ examRecord, paperViewRule }: ExamBasic) =>
  Boolean(examRecord?.isFinished) && paperViewRule !== -1

export const answeringLink = ({ id, examRecord }: ExamBasic, query: Record<string, any> = {}): RouteLocationRaw => ({
  name: 'activity-exam',
  params: { type: 'answer-paper', id, isFirst: String(!examRecord?.isFinished && !examRecord?.isReset) },
  query,
})

/** Says why an exam can't be opened. */
export async function explainRefusal(failure: unknown) {
  const code = errorCodeOf(failure)
  if (isOutage(failure)) return toast($t('componentsStrings.loadError'))
  // The one reason that stays silent.
  if (code === '90901') return
  const reason = { 30120: 'notMeant', 30126: 'closed' }[code]
  const message = reason ? $t(`activityStrings.exam.state.${reason}`) : failureText(failure)
  void (await loadDialog()).showDialog({ message, confirmButtonText: $t('activityStrings.exam.yesBtn') })
}

/** Asks the server about the codes of an exam. Whoever called goes on without its answer: the pop-up empties its fields at once. */
export function checkCode({ data, callback }: { data: ExamCode; callback: (accepted: true) => void }) {
  const { $store: store } = rootVm
  store.commit('MASK')
  checkExamCode(data)
    .then(({ type }) => {
      if (Number(type) === 1) callback(true)
      else toast($t('activityStrings.exam.storeExamChckCodeError')[type] ?? $t('errorCodeStrings')[3])
    }, toastError)
    .finally(() => store.commit('UNMASK'))
}

let entered: { id: string; answer: Answer<ExamBasic> } | undefined

/** Loads an exam before its page is entered. False when it may not be; the reason is told, after a launch on the home. */
export async function checkEntry(id: string, branchId?: string, isLaunch = false): Promise<boolean> {
  const here = hereNow()
  const hideLoader = showLoader()
  try {
    entered = { id, answer: await getExamBasic(id, branchId) }
    return true
  } catch (failure) {
    // No refusal, only a bad moment: the page itself offers another try where there is nothing to go back to.
    if (isLaunch && isOutage(failure)) return true
    if (here()) void (isLaunch ? homeReady() : Promise.resolve()).then(() => explainRefusal(failure))
    return false
  } finally {
    hideLoader()
  }
}

/** What the entry check has loaded already, once. */
export function takeEntered(id: string): Answer<ExamBasic> | undefined {
  const answer = entered?.id === id ? entered.answer : undefined
  entered = undefined
  return answer
}

/**
 * Opens an exam from anywhere. When it can be answered at once and asks for codes, they are asked here
 * and the answering page follows; everything else is the detail page's matter.
 */
export async function enterExam({ handler, ...entrance }: ExamEntrance) {
  await openExam(entrance)
  // The list from which it was opened loads again.
  handler?.()
}

async function openExam({ id, homeConfigId, branchId = homeConfigId, toBasic }: ExamEntrance) {
  const here = openingNow()
  const query = branchId ? { branchId } : {}
  const detail = { path: `/activity/basic/exam/${id}`, query }
  // A guest goes to the page itself, which asks for the login.
  if (!toBasic && rootVm.$store.state.login.isLogin) {
    try {
      const { body: exam } = await getExamBasic(id, branchId)
      if (!here()) return
      const { code } = handelExam(exam)
      const waiting = { id, status: code, res: exam, link: answeringLink(exam, query) }
      const asks = exam.isSetAccessSecret || (isContinue(waiting) && exam.isSetPersonalCode)
      if (exam.clientType !== 1 && asks && (mayStart(code) || isContinue(waiting)))
        return void rootVm.$store.dispatch('beforeShowExam', waiting)
    } catch (failure) {
      if (!here()) return
      if (!isOutage(failure)) return explainRefusal(failure)
      throw failure
    }
  }
  if (here()) await rootVm.$router.push(detail)
}
