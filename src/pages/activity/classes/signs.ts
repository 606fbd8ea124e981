import type { ClassSign } from '@/apis/train'

/** May be signed now. */
export const canSign = (
  { startTime, endTime, signStatus }: Pick<ClassSign, 'startTime' | 'endTime' | 'signStatus'>,
  now: number,
) => !signStatus && startTime <= now && now <= endTime

/** Over first, then what runs, then what comes; each by its start, then its end. Every sign-in has its place. */
export function setSignDataOrder<T extends Pick<ClassSign, 'startTime' | 'endTime'>>(signs: T[], now: number): T[] {
  const group = ({ startTime, endTime }: T) => (endTime < now ? 0 : startTime <= now ? 1 : 2)
  return [...signs].sort(
    (one, other) => group(one) - group(other) || one.startTime - other.startTime || one.endTime - other.endTime,
  )
}

/** Key of what is said about a sign-in; nothing while nobody knows whether the trainee was there. */
export function signStateKey({ signStatus, startTime, endTime }: ClassSign, now: number) {
  if (signStatus) return String(signStatus)
  if (startTime > now) return 'early'
  return signStatus === undefined ? '' : endTime < now ? 'absent' : '0'
}
