/*
 * Turns the time left until an end into the largest fitting unit, rounded down, and adds words
 * chosen by `cateid` and, for "3", by `status`. Kinds without such words show the bare unit.
 */
import { $t } from '@/commons/texts/i18n'

const hour = 3_600_000
const signUps = ['5', '6', '8', '11']

function suffixOf(cateid: string, status?: number) {
  if (cateid === '3') return status === 1 ? 'liveStarts' : 'liveEnds'
  if (signUps.includes(cateid)) return 'signUpEnds'
  return cateid === '7' ? 'researchEnds' : undefined
}

/** How long something is still open: a number with its unit, and what happens then. */
export function countDown(
  endTime: number | undefined,
  { cateid, status }: { cateid: string; status?: number },
  now: number,
): { number?: number; text: string } {
  const text = (key: string): string => $t(`recommendStrings.countDown.${key}`)
  if (!endTime) return { text: '' }
  const remaining = endTime - now
  // Exactly 0 is not over yet and goes on to read as 1 minute.
  if (remaining < 0) return { text: text(signUps.includes(cateid) ? 'signUpEnded' : 'ended') }
  const hours = Math.floor(remaining / hour)
  // 50 hours give 2 days and 90 minutes give 1 hour; the rest is dropped.
  const [number, unit] =
    hours > 23
      ? [Math.floor(hours / 24), 'days']
      : hours > 0
        ? [hours, 'hours']
        : [Math.floor(remaining / 60_000) % 60 || 1, 'minutes']
  const suffix = suffixOf(cateid, status)
  return { number, text: text(unit) + (suffix ? text(suffix) : '') }
}
