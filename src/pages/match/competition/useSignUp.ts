/*
 * Signs the member up for a competition or cancels that, and keeps the shared `competition` ref in
 * step. Both actions pass through `run`, which lets one through at a time. After the store has
 * answered, `note` writes the new status into the ref without loading again; after a failure the
 * competition is reloaded, and its state decides whether an error is shown.
 */
import { ref, type ShallowRef } from 'vue'
import type { CompetitionDetail } from '@/apis/microclass'
import { confirmBox } from '@/commons/screen/confirmBox'
import { toast, toastError } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { useStillHere } from '@/composables/useStillHere'
import { store } from '@/store'

const waiting = 0
const approved = 1
export const cancelled = 3

/** The member's own place in a competition. */
export function useSignUp(competition: ShallowRef<CompetitionDetail | undefined>, reload: () => Promise<unknown>) {
  const isBusy = ref(false)
  const { hereNow } = useStillHere()

  // Puts a new object into the ref, as a shallow ref doesn't notice changes inside the old one. An
  // earlier review note is dropped with the old status.
  function note(reviewStatus: number, fewer = 0) {
    const { competitionRegist, scjoinMemberCount = 0, ...rest } = competition.value!
    competition.value = {
      ...rest,
      scjoinMemberCount: scjoinMemberCount - fewer,
      competitionRegist: { ...competitionRegist, reviewNote: undefined, reviewStatus },
    }
  }

  // Waiting (0) and approved (1) count as in; no registration counts as cancelled (3), so as out.
  const isIn = () => (competition.value?.competitionRegist?.reviewStatus ?? cancelled) < 2

  async function run(act: () => Promise<void>, wanted: boolean, fallback: string) {
    if (isBusy.value) return
    const here = hereNow()
    isBusy.value = true
    try {
      await act()
    } catch (failure) {
      // The change may have arrived all the same, or been done on another phone.
      await reload()
      // A cancel that failed here but reads 3 after the reload is what was wanted, so no error
      // appears.
      if (here() && isIn() !== wanted) toastError(failure, 2000, $t(`matchStrings.${fallback}`))
    } finally {
      isBusy.value = false
    }
  }

  async function sendCancel() {
    const here = hereNow()
    // Read before `note` overwrites it: only an approved member lowers the count, say from 12 to
    // 11.
    const wasApproved = competition.value!.competitionRegist?.reviewStatus === approved
    await store.dispatch('getCancelMatchSignup', { competitionId: competition.value!.id })
    note(cancelled, Number(wasApproved))
    if (here()) toast($t('matchStrings.registration')[3])
  }

  return {
    isBusy,
    signUp: () =>
      run(
        async () => {
          await store.dispatch('postMatchSignup', { competitionId: competition.value!.id })
          note(waiting)
        },
        true,
        'signupError',
      ),
    async cancel() {
      if (
        !(await confirmBox({
          message: $t('matchStrings.cancelAsk'),
          confirmText: $t('matchStrings.cancelSignup'),
          cancelText: $t('componentsStrings.back'),
        }))
      )
        return
      await run(sendCancel, false, 'cancelSignupError')
    },
  }
}
