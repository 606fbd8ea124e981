const two = (part: number) => String(part).padStart(2, '0')

/** "2026-12-24", or nothing without a time. */
export function dateText(time?: number | string): string {
  const date = new Date(Number(time) || time || NaN)
  return Number.isNaN(date.getTime()) ? '' : `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`
}

/** The day and the time of day, to the minute. */
export function minuteText(time?: number | string): string {
  const date = new Date(Number(time) || time || NaN)
  return Number.isNaN(date.getTime()) ? '' : `${dateText(time)} ${two(date.getHours())}:${two(date.getMinutes())}`
}

/** From one moment to another, as they are written; one that isn't known takes its sign along. */
export const spanText = (from: string, to: string): string => [from, to].filter(Boolean).join(' ~ ')

/** A span that mostly lies within one day, which is said once. */
export const shortSpanText = (from: string, to: string): string =>
  spanText(from, from.slice(0, 10) === to.slice(0, 10) ? to.slice(11) : to)
