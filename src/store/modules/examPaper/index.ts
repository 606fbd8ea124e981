/*
 * Registers the exam store's actions and, with them, the mutations that keep answers on the
 * device. Answering first writes the whole paper and then logs the single change; `submit_answers`
 * later sends what the log holds. Signing up and cancelling share one path with loader, toast and
 * handler, while the remaining actions hand their request to the exam API and return its result.
 * Importing the module is enough to register it.
 */
import {
  cancelSignUp,
  checkAttemptsLeft,
  checkAudience,
  checkRepeat,
  getExamBasic,
  getPersonalExamRecords,
  reportSwitch,
  saveMarks,
  signUpForExam,
  submitMarks,
  type ExamBasic,
  type ExamRecord,
  type QuestionType,
  type SignUpForm,
} from '@/apis/exam'
import { errorCodeOf, type Answer } from '@/commons/network/http'
import { orArrived } from '@/commons/network/orArrived'
import type { Page } from '@/commons/paging'
import { rootVm } from '@/commons/root'
import { behindLoader } from '@/commons/screen/behindLoader'
import { toast } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { store } from '@/store'
import { register } from '../../registry'
import { answerText, mutations, noBlanks, withoutGaps } from './keptAnswers'
import type { PaperQuestion } from './paper'
import { sendAnswers, sendMarks, type AnswerSubmission, type MarkingSubmission } from './sending'

/**
 * The handlers below take `any`, so the compiler doesn't compare them with these declarations. A
 * payload that changes has to be changed in both places.
 */
declare module '@/commons/storeTypes' {
  interface Actions {
    save_answers: (payload: {
      id: string
      index: number
      data: PaperQuestion[]
      type: QuestionType
      type8?: string
      subsIndex?: number
    }) => void
    save_submit_answers: (payload: MarkingSubmission) => void
    submit_answers: (payload: AnswerSubmission | MarkingSubmission) => void
    exam_sigUp: (payload: { id: string; vm?: unknown; form?: SignUpForm; handler?: () => void }) => void
    cancel_exam_sigUp: (payload: { id: string; examId: string; vm?: unknown; handler?: () => void }) => void
    setSwitchScreen: (payload: {
      examRecordId: string
      examId: string
      times: number
    }) => Promise<Answer<{ status: number }>>
    /** Status 0: no attempt is left. */
    checkOverExamTime: (examId: string) => Promise<{ status: number }>
    /** Status 0: passed, and not to be repeated. */
    checkRepeatExam: (examId: string) => Promise<{ status: number }>
    getExamBasicAction: (payload: { id: string; branchId?: string }) => Promise<Answer<ExamBasic>>
    /** The member's submitted attempts, the latest first. */
    getExamRecordsHistory: (examId: string) => Promise<Page<ExamRecord>>
    getExamAudience: (examId: string) => Promise<{ result: boolean }>
  }
}

/** Signed up already, or no sign-up to cancel: an earlier try has arrived, only its answer hasn't. */
const doneAlready = ['34004', '34006']

/** Whether the member has signed up, also while that waits for its review. */
const isSignedUp = async (examId: string) => {
  // A sign-up with status 3 counts as none; any other status counts as signed up.
  const { signUp } = (await getExamBasic(examId)).body
  return Boolean(signUp) && signUp!.status !== 3
}

/** Runs a request behind the full-screen loader and tells that it is done. */
async function change(request: () => Promise<unknown>, done: string, handler?: () => void) {
  // The request is passed as a function so that it starts inside the loader's callback. The
  // callback returns true itself because the request's own result may be empty, and only a truthy
  // value leads on to the toast and the handler.
  const isDone = await behindLoader(async () => {
    await request().catch(failure => {
      // These codes mean that the wanted state is reached already, so they end like a success. Any
      // other failure is thrown on to the loader, and the handler doesn't run.
      if (!doneAlready.includes(errorCodeOf(failure))) throw failure
    })
    return true
  }, $t('componentsStrings.loadError'))
  if (!isDone) return
  toast($t(done))
  handler?.()
}

const actions: Record<string, (context: unknown, payload: any) => unknown> = {
  save_answers(
    _,
    {
      id,
      index,
      data,
      type,
      type8,
      subsIndex,
    }: { id: string; index: number; data: PaperQuestion[]; type: QuestionType; type8?: string; subsIndex?: number },
  ) {
    // The paper's copy comes from the lists in the store, not from `data`, so the page must have
    // put its answer there before. It is written even when no question is found below.
    store.commit('SAVE_ANSWERS', { id, index })
    // A part of a composite question is logged under its own id: type 6 with index 2 and
    // `subsIndex` 1 takes `data[2].subs[1]`. Without `subsIndex` the composite question itself is
    // taken.
    const question = type === 6 && subsIndex !== undefined ? data[index]?.subs?.[subsIndex] : data[index]
    if (!question) return
    const { answer, answerImageList = [], markpaper } = question.answerRecord
    // `type8` replaces the record's answer only in a question of type 8, and an empty text counts
    // as given. Otherwise the list is joined without gaps, then unseen characters go, and last a
    // text of nothing but blank markers becomes empty: ["A", "", "B"] is logged as "A,B".
    store.commit('INCREMENT_SQVE_ANSWERS', {
      id: question.id,
      sid: id,
      answerImageList,
      markpaper,
      type: question.type,
      answer: noBlanks(answerText(question.type === 8 && type8 !== undefined ? type8 : withoutGaps(answer))),
    })
  },
  save_submit_answers: (_, payload: MarkingSubmission) => sendMarks(payload, saveMarks),
  // `isMark` is 1 for a marker and undefined for an examinee, which also lets the compiler tell
  // the two payloads apart.
  submit_answers: (_, payload: AnswerSubmission | MarkingSubmission) =>
    payload.isMark ? sendMarks(payload, submitMarks) : sendAnswers(payload),
  // `form` is spread last, so its fields win over the exam id and the current user's organization.
  // The text of the toast is chosen before the request starts.
  exam_sigUp: (_, { id, form, handler }) =>
    change(
      () =>
        orArrived(
          signUpForExam({ examId: id, organizationId: rootVm.global.currentUser?.organization?.id, ...form }),
          () => isSignedUp(id),
        ),
      `activityStrings.exam.${store.state.exam.isApplicantNeedAudit ? 'basicSigupSeccessNeedAudit' : 'basicSigupSeccess'}`,
      handler,
    ),
  // Two ids are needed: `id` goes to the cancelling request, `examId` to the check. The check is
  // turned round here, since a cancellation has arrived when no sign-up is left.
  cancel_exam_sigUp: (_, { id, examId, handler }) =>
    change(
      () => orArrived(cancelSignUp(id), async () => !(await isSignedUp(examId))),
      'activityStrings.exam.storeExamCancelSigupSucc',
      handler,
    ),
  setSwitchScreen: (_, report) => reportSwitch(report),
  checkOverExamTime: (_, id) => checkAttemptsLeft(id),
  checkRepeatExam: (_, id) => checkRepeat(id),
  getExamBasicAction: (_, { id, branchId }) => getExamBasic(id, branchId),
  // The API gives a plain list, which is wrapped as one page whose count is its own length.
  getExamRecordsHistory: async (_, id) => {
    const items = await getPersonalExamRecords(id)
    return { recordCount: items.length, items }
  },
  getExamAudience: (_, id) => checkAudience(id),
}

/** It comes with the first exam page: other screens do without it. */
register('examPaper', { mutations, actions })
