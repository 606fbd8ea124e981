import { runningTime } from '@/commons/utils/runningTime'

/** What a countdown tells: the time is up, or it was up for so many questions while the client lay in the background. */
export type TimeUp = (...told: ['auto'] | ['commitAuto', number]) => void

/**
 * Counts the seconds of a question. One step is pending at most, and all of it, the last 400 ms too, ends with `stop`.
 * `show` gets each second that is left.
 */
export function createCountdown(seconds: () => number, show: (left: number) => void, timeUp: TimeUp) {
  let left = seconds()
  let pending: ReturnType<typeof setTimeout> | undefined
  /** Something is to come: seconds, or the word that they are over. */
  let isRunning = false
  let leftAt: number | undefined

  const wait = (run: () => void, ms: number) => {
    clearTimeout(pending)
    pending = setTimeout(run, ms)
  }
  function end() {
    isRunning = false
    timeUp('auto')
  }
  function step(next: number) {
    left = next
    isRunning = true
    show(left)
    // The countdown goes on with the return.
    if (leftAt !== undefined) return
    if (left <= 0) wait(end, 400)
    else wait(() => step(left - 1), 1000)
  }
  function stop() {
    clearTimeout(pending)
    isRunning = false
  }

  return {
    start() {
      // A question that came meanwhile is only missed from now on.
      if (leftAt !== undefined) leftAt = runningTime()
      step(seconds())
    },
    stop,
    /** A second call, of another event for the same, changes nothing. */
    pause() {
      if (leftAt !== undefined) return
      leftAt = runningTime()
      clearTimeout(pending)
    },
    resume() {
      if (leftAt === undefined) return
      const away = Math.floor((runningTime() - leftAt) / 1000)
      leftAt = undefined
      if (!isRunning) return
      const time = seconds()
      const missed = Math.trunc((away - (time - left)) / time)
      if (missed > 0) {
        stop()
        timeUp('commitAuto', missed)
      } else if (left > 0) step(left)
      else end()
    },
  }
}
