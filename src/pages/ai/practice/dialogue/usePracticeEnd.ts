import { onBeforeUnmount, ref, type Ref } from 'vue'
import type { DialogOptions } from 'vant'
import { useRouter } from 'vue-router'
import { callHandler } from '@/commons/bridge'
import { errorCodeOf } from '@/commons/network/http'
import { toast } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { useAskAgain } from '@/composables/useAskAgain'
import { useAskedLeave } from '@/composables/useAskedLeave'
import { usePracticeReport } from '@/composables/practiceEnds'
import { analysisAddress, detailAddress } from '../kinds'

interface Options {
  taskId: string
  recordId: Ref<string>
  /** Something was said: there will be a report. */
  hasAnswers: () => boolean
  /** An answer that is on its way still counts. */
  settled: () => Promise<unknown>
  question: () => DialogOptions
  openBox?: Parameters<typeof useAskedLeave>[0]['openBox']
}

/** How a practice is left. */
export function usePracticeEnd({ taskId, recordId, hasAnswers, settled, question, openBox }: Options) {
  /** Nothing is lost by leaving. */
  const ableToBack = ref(true)
  const { askAgain, takeBack } = useAskAgain()
  const { leaveFreely } = useAskedLeave({ mustAsk: () => !ableToBack.value, question, closeFirst: takeBack, openBox })
  const router = useRouter()

  const { submitEnd, takenOver } = usePracticeReport({
    kind: 'practice',
    recordId: () => recordId.value,
    hasAnswers,
    settled,
  })

  /** Leads back to the task, from where most have come. */
  function toDetail() {
    leaveFreely()
    if (String(history.state?.back).startsWith(detailAddress(taskId))) router.back()
    else void router.replace(detailAddress(taskId))
  }

  /** The server may say why a practice can't begin. */
  async function tellRefusal(failure: unknown) {
    const text = ($t('errorCodeStrings') as Record<string, string>)[errorCodeOf(failure)]
    if (text && (await askAgain(text, { title: $t('jux.105046') }))) toDetail()
  }

  /** Leads on to what came of the practice. */
  async function toResult() {
    if (!(await submitEnd())) return toast($t('talkStrings.endFailed'), 'middle')
    leaveFreely()
    await router.replace(analysisAddress(recordId.value))
  }

  onBeforeUnmount(() => {
    void callHandler('deletePcms')
  })
  return {
    askAgain,
    takeBack,
    ableToBack,
    submitEnd,
    tellRefusal,
    toDetail,
    toResult,
    async occupationExit() {
      takenOver()
      ableToBack.value = true
      if (await askAgain('jux.527641854808821760')) toDetail()
    },
  }
}
