import { runningTime } from '@/commons/utils/runningTime'

let lastTap = -Infinity

/** A second tap within a second opens nothing, in whichever catalog it falls. */
export function isRepeatedTap() {
  const now = runningTime()
  const isRepeated = now - lastTap <= 1000
  lastTap = now
  return isRepeated
}
