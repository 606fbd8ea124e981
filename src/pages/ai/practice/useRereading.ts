import { onActivated, onBeforeUnmount, onDeactivated } from 'vue'

const pause = 30_000

/** Reads again every 30 s while the AI service still writes. */
export function useRereading(isWriting: () => boolean, read: () => Promise<unknown>) {
  let timer: ReturnType<typeof setInterval> | undefined
  const stop = () => clearInterval(timer)
  const start = () => {
    stop()
    timer = setInterval(() => {
      if (isWriting()) void read()
    }, pause)
  }
  start()
  onActivated(start)
  onDeactivated(stop)
  onBeforeUnmount(stop)
}
