import { parseIntervals } from '@/commons/study/studyBar'
import type { VideoOptions } from '@/components/playerParts/options'

/** What may lie between two reports of a player at double speed. */
const step = 3

/** Holds a player back from what wasn't watched yet, whichever bar was dragged, the system's own included. */
export function createSeekLock(options: () => VideoOptions, seek: (seconds: number) => void) {
  let furthest = 0
  const isLocked = () => options().skipStatus === 1 && ![2, 4].includes(Number(options().finishStatus))
  return {
    isLocked,
    /** `seconds`: where the learner left off. */
    start(seconds: number) {
      const watched = parseIntervals(options().completedLocation ?? '[]').map(([, end]) => Number(end) || 0)
      furthest = Math.max(furthest, seconds, ...watched)
    },
    /** False when the position was put back. */
    follow(seconds: number): boolean {
      if (isLocked() && seconds > furthest + step) {
        seek(furthest)
        return false
      }
      furthest = Math.max(furthest, seconds)
      return true
    },
  }
}
