/*
 * Switches the member's like or vote on a work, one request at a time, and writes the new mark and
 * count into the shared `work` ref once the request is through.
 */
import { ref, type ShallowRef } from 'vue'
import { fetchWork, operate, type Operation, type WorkDetail } from '@/apis/microclass'
import { orArrived } from '@/commons/network/orArrived'
import { toastError } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'

const fields = [
  ['isPraised', 'praiseTotal'],
  ['isVoted', 'voteTotal'],
] as const

/** Likes a work or votes for it, or takes that back. */
export function useOperations(work: ShallowRef<WorkDetail | undefined>) {
  const busy = ref(false)

  async function toggle(operationType: Operation) {
    if (busy.value || !work.value) return
    const { id: worksId } = work.value
    // The operation is an index into `fields`: 0 for likes, 1 for votes.
    const [mark, count] = fields[operationType]
    const isOperated = !work.value[mark]
    busy.value = true
    try {
      // The second function loads the work anew and gives its total only if the mark already
      // stands as wanted.
      const answer = await orArrived(operate({ worksId, operationType, isOperated }), async () => {
        const now = await fetchWork(worksId)
        return Boolean(now[mark]) === isOperated && { total: now[count] }
      })
      // Another work may be on show by now. Without a total from the answer, the count moves by
      // one, never below 0.
      if (work.value?.id === worksId)
        work.value = {
          ...work.value,
          [mark]: isOperated,
          [count]: answer?.total ?? Math.max(0, (work.value[count] ?? 0) + (isOperated ? 1 : -1)),
        }
    } catch (failure) {
      toastError(failure, 2000, $t('matchStrings.operateFailed'))
    } finally {
      busy.value = false
    }
  }
  return { busy, toggle }
}
