import { ref } from 'vue'
import { isOutage } from '@/commons/network/http'
import { failureText } from '@/commons/screen/toast'
import { gameDialog } from '@/components/dialog'
import { useRecord } from './useRecord'
import { useStillHere } from './useStillHere'

/** The record of a page that the server may refuse. Then one is told so on the page one came from; who came by a link has none and reads it here. */
export function useRefusableRecord<T>(fetch: () => Promise<T>, id: () => string = () => '') {
  const { hereNow, leaveForm } = useStillHere()
  const refusal = ref('')

  const { record, status, load } = useRecord(id, async () => {
    const here = hereNow()
    refusal.value = ''
    try {
      return await fetch()
    } catch (failure) {
      if (isOutage(failure) || !here()) throw failure
      const message = failureText(failure)
      if (history.state?.back) {
        void gameDialog({ message, cancel: false })
        leaveForm(here)
      } else refusal.value = message
      throw failure
    }
  })

  return { record, status, refusal, load }
}
