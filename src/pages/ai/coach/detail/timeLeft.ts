import { diffBeforeByDate } from '@/commons/utils/time'

/** The largest whole unit of the time until an end: at least a minute, and nothing once it is past. */
export function timeLeft(endTime: number, now: number): { number: number; unit: string } | undefined {
  if (endTime <= now) return
  const [days, hours, minutes] = diffBeforeByDate(endTime)
  if (days) return { number: days, unit: 'jux.105134' }
  return hours ? { number: hours, unit: 'jux.105241' } : { number: Math.max(1, minutes), unit: 'jux.105080' }
}
