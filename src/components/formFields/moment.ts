import { dateFormat, getSomeMonthDayCount } from '@/commons/utils/time'

/** How a form holds a time: "2026/03/05 09:30". */
export const momentText = (time: number) => dateFormat(time, 'Y/m/d H:i')
/** In ms; undefined while nothing is chosen. */
export const momentOf = (text: string) => (text ? new Date(text).getTime() : undefined)
/** Times are chosen by the minute: what nobody has changed stays as it was. */
export const chosenTime = (text: string, before?: number) =>
  before && momentText(before) === text ? before : momentOf(text)!
export const shownMoment = (text: string) => text.replace(/\//g, '.')

const numbers = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => from + index)

/** Year, month, day, hour and minute to choose from; a shorter month has fewer days. */
export function momentColumns([year, month]: number[], units: string[], thisYear: number) {
  const ranges = [
    [Math.min(year, thisYear - 1), Math.max(year, thisYear + 10)],
    [1, 12],
    [1, getSomeMonthDayCount(year, month)],
    [0, 23],
    [0, 59],
  ]
  return ranges.map(([from, to], column) =>
    numbers(from, to).map(value => ({
      value,
      text: `${column ? String(value).padStart(2, '0') : value}${units[column]}`,
    })),
  )
}
export const momentParts = (time: number) => {
  const at = new Date(time)
  return [at.getFullYear(), at.getMonth() + 1, at.getDate(), at.getHours(), at.getMinutes()]
}
export function partsText([year, month, day, hour, minute]: number[]) {
  return momentText(new Date(year, month - 1, Math.min(day, getSomeMonthDayCount(year, month)), hour, minute).getTime())
}
