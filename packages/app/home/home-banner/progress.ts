/**
 * Turns counts of required courses into a percentage, a text and a status from 1 to 3.
 */
export interface PostDetail {
  position?: string
  requireCompleteCount?: number
  requireTotalCount?: number
}

/** Key of each study status: not started, under way, done. */
export const studyStatusMap: Record<number, string> = { 1: 'jux.113417', 2: 'jux.114257', 3: 'jux.113464' }

/**
 * Rounding down keeps 199 of 200 at 99 %; without a total the share is 0 instead of a division by
 * zero.
 */
export function getProgress({ position, requireCompleteCount: done = 0, requireTotalCount: total = 0 }: PostDetail) {
  return {
    percentage: total ? Math.min(100, Math.floor((100 * done) / total)) : 0,
    percentText: position ? `${Math.round(done)}/${Math.round(total)}` : '-',
    studyStatus: !done ? 1 : done < total ? 2 : 3,
  }
}
