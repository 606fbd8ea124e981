import { clockNow } from '@packages/utils/clock'
import { hostFilters } from '../common/host'

const two = (value: number) => String(value).padStart(2, '0')
const dayLength = 86_400_000

/** Nobody knows a figure that the server didn't tell. */
export const figureText = (value?: number | string) => (value === undefined ? '-' : hostFilters().getThousand(value))

/** A share: of its total, or, without one, of 100. */
export function ratioOrPercent(value: number | undefined, total?: number, fallback = 0): number {
  if (value === undefined) return fallback
  return value === 0 ? 0 : value / (total || 100)
}

/** A percentage as text, without its sign. */
export const percentText = (part: number, whole: number, decimals = 0): string | number =>
  whole === 0 ? 0 : ((part / whole) * 100).toFixed(decimals)

/** Whole days between now and a time, in either direction. */
export const daysFromNow = (time: number) => Math.floor(Math.abs(time - clockNow()) / dayLength)

/** Pattern letters: Y, m, d, H, i, s. Without a time, now. */
export function dateFormat(time?: number | string | null, pattern = 'Y-m-d'): string {
  const date = time ? new Date(Number(time) || time) : new Date(clockNow())
  const parts: Record<string, string> = {
    Y: String(date.getFullYear()),
    m: two(date.getMonth() + 1),
    d: two(date.getDate()),
    H: two(date.getHours()),
    i: two(date.getMinutes()),
    s: two(date.getSeconds()),
  }
  return pattern.replace(/[YmdHis]/g, letter => parts[letter])
}

/** Pattern parts: YYYY, MM, DD, hh, mm, ss, each once. */
export function formatDateTime(value?: Date | number | string | null, pattern = 'YYYY-MM-DD hh:mm:ss'): string {
  if (!value) return '-'
  const date = value instanceof Date ? value : new Date(Number(value) || value)
  const parts = {
    YYYY: String(date.getFullYear()),
    MM: two(date.getMonth() + 1),
    DD: two(date.getDate()),
    hh: two(date.getHours()),
    mm: two(date.getMinutes()),
    ss: two(date.getSeconds()),
  }
  return Object.entries(parts).reduce((text, [part, figure]) => text.replace(part, figure), pattern)
}

/** When a colleague finished something: the shorter, the nearer. */
export function formatTime(time?: number): string {
  if (!time) return ''
  const [date, now] = [new Date(time), new Date(clockNow())]
  if (date.toDateString() === now.toDateString()) return formatDateTime(date, 'hh:mm')
  return formatDateTime(date, date.getFullYear() === now.getFullYear() ? 'MM.DD hh:mm' : 'YYYY.MM.DD hh:mm')
}
