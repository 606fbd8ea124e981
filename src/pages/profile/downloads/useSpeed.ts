/*
 * Measures a transfer by comparing its progress once a second with the value remembered in `last`.
 * A change of `childId` starts the measuring afresh.
 */
import { onScopeDispose, ref, watch } from 'vue'
import { byte2Cover } from '@/commons/commonMethods'
import type { DownloadTask } from '@/commons/downloadManager/task'

/** How fast a running transfer is, as a text. */
export function useSpeed(running: () => DownloadTask | undefined) {
  const speed = ref('')
  let timer: ReturnType<typeof setInterval> | undefined
  let last = 0

  function measure() {
    const progress = running()?.progress ?? last
    // From 500 to 2500 the difference is 2000; a progress that falls back shows as 0.
    speed.value = `${byte2Cover(Math.max(0, progress - last))}/s`
    last = progress
  }
  watch(
    () => running()?.childId,
    id => {
      clearInterval(timer)
      speed.value = ''
      last = running()?.progress ?? 0
      if (id) timer = setInterval(measure, 1000)
    },
    { immediate: true },
  )
  onScopeDispose(() => clearInterval(timer))
  return speed
}
