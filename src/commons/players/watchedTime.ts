import { runningTime } from '../utils/runningTime'

/** Longer gaps between two updates are pauses or stalls. */
const longestGap = 1000

/**
 * Counts by the clock what is watched or heard; every player has one. `period`: seconds of watching after which study is
 * reported, `first`: those before the first report.
 */
export function createWatchedTime(period = 60, first = period) {
  let last = 0
  let watched = 0
  let due = first * 1000
  let untaken = 0
  let most = longestGap
  function count(now: number) {
    const gap = last ? now - last : 0
    last = now
    if (gap <= 0 || gap >= most) return
    watched += gap
    untaken += gap
  }
  return {
    /** To be called at each time update. True when a report is due. */
    update(now = runningTime(), mostGap = longestGap): boolean {
      most = mostGap
      count(now)
      if (watched < due) return false
      due += period * 1000
      return true
    },
    /** The player rests; what it played since the last update counts, too. At the end of the medium the period begins anew; what was watched still waits to be taken. */
    pause(atEnd = false, now = runningTime()) {
      count(now)
      last = 0
      if (!atEnd) return
      watched = 0
      due = period * 1000
    },
    /** Hands over the seconds that nobody has taken yet. */
    take(): number {
      const seconds = untaken / 1000
      untaken = 0
      return seconds
    },
  }
}
export type WatchedTime = ReturnType<typeof createWatchedTime>
