import { clockNow } from '@/commons/utils/serverClock'

/** Eight digits as a date: 20250301 is "2025-03-01". */
export const filterTime = (day?: number | string | null): string => {
  const digits = String(day ?? '')
  return digits && [digits.slice(0, 4), digits.slice(4, 6), digits.slice(6, 8)].join('-')
}

/** Days from one date to another, both counted; equal dates are none. */
export function getInterval(from: string | number | Date, to: string | number | Date): number {
  const difference = new Date(to).getTime() - new Date(from).getTime()
  return difference ? Math.trunc(difference / 86_400_000) + 1 : 0
}

export const lastYear = () => new Date(clockNow()).getFullYear() - 1
