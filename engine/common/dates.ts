import { clockNow } from '@packages/utils/clock'

const dayLength = 86_400_000
const two = (value: number) => String(value).padStart(2, '0')

/**
 * A date as people tell it: today and yesterday by name, this year without the year.
 * Style 1 writes out the units and leaves "today" to the time alone.
 */
export function dateMinuteTrend(
  value: number | string | null | undefined,
  style?: number,
  [today, yesterday] = ['今日', '昨日'],
): string {
  if (value === '' || value === null || value === undefined) return ''
  const date = /^\d+$/.test(String(value)) ? new Date(Number(value)) : new Date(String(value).replace(/-/g, '/'))
  const now = new Date(clockNow())
  const [year, month, day] = [date.getFullYear(), date.getMonth() + 1, date.getDate()]
  const time = `${two(date.getHours())}:${two(date.getMinutes())}`
  const sameYear = year === now.getFullYear()
  const isNear = Math.abs(now.getTime() - date.getTime()) < 2 * dayLength
  const dayGap = isNear ? now.getDate() - day : undefined

  if (style === 1) {
    if (!sameYear) return `${year}年${month}月${day}日 ${time}`
    return dayGap === 0 ? time : `${month}月${day}日 ${time}`
  }
  if (dayGap === 0) return `${today} ${time}`
  if (dayGap === 1) return `${yesterday} ${time}`
  return sameYear ? `${month}-${day} ${time}` : `${year}-${two(month)}-${two(day)} ${time}`
}
