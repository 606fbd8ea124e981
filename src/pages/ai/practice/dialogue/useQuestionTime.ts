import { computed, ref } from 'vue'
import { serverNow } from '@/commons/utils/serverClock'
import { useDeadline } from '@/composables/useDeadline'

/** The time for one question. It stands still while an answer is on its way. */
export function useQuestionTime(limit: () => number, timeOut: () => void) {
  const moment = ref<number>()
  let held: number | undefined
  const { left } = useDeadline(() => moment.value, timeOut)

  function clearRemainTime() { moment.value = held = undefined }

  return {
    /** Seconds; 0 while no clock runs. */
    remainTime: computed(() => Math.ceil((left.value ?? 0) / 1000)),
    startLimitTime() {
      clearRemainTime()
      if (limit() > 0) moment.value = serverNow() + limit() * 1000
    },
    clearRemainTime,
    hold(on: boolean) {
      if (on && moment.value !== undefined) {
        held = moment.value - serverNow()
        moment.value = undefined
      } else if (!on && held !== undefined) {
        moment.value = serverNow() + Math.max(0, held)
        held = undefined
      }
    },
  }
}
