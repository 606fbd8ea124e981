/*
 * Sends a judge's score through the function that the caller hands in, one at a time, and then
 * leaves for the list of judgings. Success and the code for ended judging both go through `leave`;
 * other failures show an error and stay on the form, so that the score can be sent again.
 */
import { ref } from 'vue'
import { useRoute } from 'vue-router'
import { errorCodeOf, isOutage } from '@/commons/network/http'
import { toast, toastError } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { useStillHere } from '@/composables/useStillHere'

const judgingIsOver = '80019'

/** Sends a score and leaves; also when judging has ended meanwhile. `leaving` runs before. */
export function useScoring(leaving = () => {}) {
  const { judgesOnce } = useRoute().params as { judgesOnce?: unknown }
  const { hereNow, leaveForm } = useStillHere()
  const sending = ref(false)

  async function score(send: () => Promise<unknown>) {
    if (sending.value) return
    const here = hereNow()
    const leave = (text: string) => {
      toast($t(`matchStrings.${text}`))
      // The toast shows in either case, but someone who has already gone elsewhere isn't moved.
      if (!here()) return
      leaving()
      leaveForm(here, { name: 'profile-myjudges' })
    }
    sending.value = true
    try {
      // Only a plain `false` counts as a failure; an answer of `undefined` is a success.
      if ((await send()) === false) toast($t('matchStrings.scoreFailed'))
      else leave(judgesOnce === true ? 'scoceSuccess' : 'changeScoreSuccess')
    } catch (failure) {
      if (errorCodeOf(failure) === judgingIsOver) leave('overTime')
      else toastError(failure, 2000, $t(`matchStrings.${isOutage(failure) ? 'scoreUnsure' : 'scoreFailed'}`))
    } finally {
      sending.value = false
    }
  }
  return { sending, score }
}
