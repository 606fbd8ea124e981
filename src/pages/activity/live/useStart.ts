import { computed, onBeforeUnmount } from 'vue'
import type { LiveDetail } from '@/apis/live/types'
import { useDeadline } from '@/composables/useDeadline'
import { useStillHere } from '@/composables/useStillHere'
import { isAhead } from './status'

const pause = 30_000
/** A lecturer may begin this much earlier. */
const lead = 30 * 60_000
type Live = Pick<LiveDetail, 'status' | 'startTime'>

/** From half an hour before its time on, the server of a live class is asked anew until the class runs. `take` gets each answer. */
export function useStart<Found extends Live>(
  live: () => Live | undefined,
  renew: () => Promise<Found | undefined>,
  take: (found: Found) => void,
) {
  const { hereNow } = useStillHere()
  let again: ReturnType<typeof setTimeout> | undefined

  async function look() {
    clearTimeout(again)
    const here = hereNow()
    const found = await renew()
    if (!here() || !isAhead(live())) return
    if (found) take(found)
    if (isAhead(live())) again = setTimeout(look, pause)
  }
  onBeforeUnmount(() => clearTimeout(again))

  const startTime = computed(() => (isAhead(live()) ? live()!.startTime || undefined : undefined))
  useDeadline(
    () => (startTime.value ? startTime.value - lead : undefined),
    () => {
      again = setTimeout(look, pause)
    },
  )
  return useDeadline(
    () => startTime.value,
    () => {
      void look()
    },
  )
}
