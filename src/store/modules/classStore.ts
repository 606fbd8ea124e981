/*
 * Lets a scanned or tapped class be acted on through three actions: one opens the page of the
 * class, the other two send a sign-in or an arrival. Those two report through the caller's
 * callback instead of a result, and both go through `answerTo`.
 */
import type { Module } from 'vuex'
import { reportToClass, signInToClass, type ClassSignIn } from '@/apis/train'
import { $t } from '@/commons/texts/i18n'
import { rootVm } from '@/commons/root'
import { toastError } from '@/commons/screen/toast'

/**
 * `answer` is there only when `failed` is false.
 */
type Callback<Answer> = (failed: boolean, answer?: Answer) => void

declare module '@/commons/storeTypes' {
  interface Actions {
    before_goto_class: (payload: { key: { id: string }, vm?: unknown, branchId?: string }) => void
    qrSign: (payload: ClassSignIn & { vm?: unknown, cb: Callback<{ id?: string }> }) => void
    qrReport: (payload: { classId: string, vm?: unknown, cb: Callback<number> }) => void
  }
}

/**
 * A failed request ends in a toast and `cb(true)`, not in a rejection, so callers must look at the
 * callback.
 */
async function answerTo<Answer>(cb: Callback<Answer>, request: Promise<Answer>) {
  let answer: Answer
  try {
    answer = await request
  } catch (failure) {
    toastError(failure, 2000, $t('errorCodeStrings')[3])
    return cb(true)
  }
  cb(false, answer)
}

export const class_store: Module<object, unknown> = {
  actions: {
    async before_goto_class(_, { key: { id }, branchId }: { key: { id: string }, branchId?: string }) {
      await rootVm.$router.push({ path: `/classdetails/${id}`, query: { branchId } })
    },
    qrSign: (_, { signId, classId, timeStamp, cb }: ClassSignIn & { cb: Callback<{ id?: string }> }) => answerTo(cb, signInToClass({ signId, classId, timeStamp })),
    qrReport: (_, { classId, cb }: { classId: string, cb: Callback<number> }) => answerTo(cb, reportToClass(classId)),
  },
}
