import { $t, i18n } from '../texts/i18n'
import { clockNow, serverNow } from './serverClock'

/** Milliseconds, or a date text with "-" between its parts. */
export type TimeValue = number | string | null | undefined

const minuteMs = 60_000
const dayMs = 1440 * minuteMs

/** Web views differ in what they read: only "/" between date parts is safe everywhere. */
function read(value: TimeValue): Date | undefined {
  if (!value) return
  const time =
    typeof value === 'number' || /^\d+$/.test(value)
      ? Number(value)
      : value.includes('T')
        ? value
        : value.replace(/-/g, '/')
  const date = new Date(time)
  return Number.isNaN(date.getTime()) ? undefined : date
}

const two = (number: number) => String(number).padStart(2, '0')
const dateOf = (date: Date, separator = '-') =>
  [String(date.getFullYear()).padStart(4, '0'), two(date.getMonth() + 1), two(date.getDate())].join(separator)
const minuteOf = (date: Date) => `${two(date.getHours())}:${two(date.getMinutes())}`
const clock = (seconds: number) =>
  [seconds / 3600, (seconds % 3600) / 60, seconds % 60].map(part => two(Math.floor(part))).join(':')

/** "2024-03-05" */
export const date = (value: TimeValue): string => {
  const at = read(value)
  return at ? dateOf(at) : ''
}

/** "2024-03-05 09:30:00" */
export const dateTime = (value: TimeValue): string => {
  const at = read(value)
  return at ? `${dateOf(at)} ${minuteOf(at)}:${two(at.getSeconds())}` : ''
}

/** "2024-03-05 09:30", or "2024.03.05 09:30" */
export const dateMinute = (value: TimeValue, dotted = false): string => {
  const at = read(value)
  return at ? `${dateOf(at, dotted ? '.' : '-')} ${minuteOf(at)}` : ''
}

/** A time by a pattern of the letters Y, m, d, H, i and s; now when there is no time. */
export function dateFormat(value: TimeValue, pattern = 'Y-m-d'): string {
  const at = value ? read(value) : new Date(clockNow())
  if (!at) return ''
  const parts: Record<string, string> = {
    Y: String(at.getFullYear()),
    m: two(at.getMonth() + 1),
    d: two(at.getDate()),
    H: two(at.getHours()),
    i: two(at.getMinutes()),
    s: two(at.getSeconds()),
  }
  return pattern.replace(/[YmdHis]/g, letter => parts[letter])
}

/** "今天09:30", "昨天09:30", "3-5 09:30", and the full date of another year. */
export function dateMinuteTrend(value: TimeValue): string {
  const at = read(value)
  if (!at) return ''
  const now = new Date(clockNow())
  const elapsed = Math.trunc((now.getTime() - at.getTime()) / dayMs)
  const dayGap = now.getDate() - at.getDate()
  if (Math.abs(elapsed) < 2 && dayGap === 0) return $t('jux.1074070') + minuteOf(at)
  if (elapsed >= 0 && elapsed < 2 && dayGap === 1) return $t('jux.1074069') + minuteOf(at)
  const day = at.getFullYear() === now.getFullYear() ? `${at.getMonth() + 1}-${at.getDate()}` : dateOf(at)
  return `${day} ${minuteOf(at)}`
}

export const getSomeMonthDayCount = (year: number, month: number): number => new Date(year, month, 0).getDate()

/** Times of discussions: today and yesterday by name, this year without the year. Only for callers from outside. */
export function dataTransformToChinese(value: TimeValue): string {
  const at = read(value)
  if (!at) return ''
  const now = new Date(clockNow())
  const full = dateTime(value)
  const timeOfDay = full.slice(11)
  if (at.getFullYear() !== now.getFullYear()) return full
  const months = now.getMonth() - at.getMonth()
  const days = now.getDate() - at.getDate()
  const acrossMonths =
    months === 1 && now.getDate() === 1 && at.getDate() === getSomeMonthDayCount(at.getFullYear(), at.getMonth() + 1)
  if (acrossMonths || (months === 0 && days === 1)) return $t('jux.1074069') + timeOfDay
  return months === 0 && days === 0 ? $t('jux.1074070') + timeOfDay : full.slice(5)
}

export function yearMonthDay(value: TimeValue): string {
  const at = read(value)
  return at
    ? `${at.getFullYear()}${$t('jux.105087')}${at.getMonth() + 1}${$t('jux.105148')}${at.getDate()}${$t('jux.105213')}`
    : ''
}

/** Days from today to a date: as their name, or as the number itself. */
export function getDayName(value: number | string | Date, offset: true): number
export function getDayName(value: number | string | Date, offset?: false): string
export function getDayName(value: number | string | Date, offset = false): number | string {
  const at = value instanceof Date ? value : read(value)
  if (!at) return ''
  // Two midnights lie an hour more or less apart when the clocks change.
  const days = Math.round((new Date(at).setHours(0, 0, 0, 0) - new Date(clockNow()).setHours(0, 0, 0, 0)) / dayMs)
  if (offset) return days
  if (days < -2) return `${-days}${$t('jux.203098')}`
  if (days > 2) return `${days}${$t('jux.213531142643650560')}`
  return $t(['jux.203098', 'jux.186635', 'jux.186634', 'jux.213530981343301632', 'jux.213531056207433728'][days + 2])
}

const tenThousandHours = 36_000_000

function hoursAndMinutes(seconds: unknown[], byTenThousand: boolean) {
  const numbers = seconds.map(value => (value === null || value === '' ? NaN : Number(value)))
  const unusable = numbers.find(value => !(value >= 0 && value < Infinity))
  if (unusable !== undefined) return { text: $t(unusable === Infinity ? 'jux.1074071' : 'jux.199418') as string }
  const large = byTenThousand && i18n.locale === 'zh' && numbers.some(value => value >= tenThousandHours)
  const minutes = numbers.reduce((sum, value) => sum + Math.floor(value / 60), 0)
  const hours = Math.floor(minutes / 60)
  const hourText = large ? `${Math.floor(hours / 100) / 100}万时` : `${hours}${$t('jux.105241')}`
  return { hours, hourText, minuteText: `${minutes % 60}${$t('jux.105080')}` }
}

/** The sum of study times as hours and minutes. Only for callers from outside. */
export function minuteTransformHour(...seconds: unknown[]): string {
  const { text, hourText, minuteText } = hoursAndMinutes(seconds, true)
  return text ?? `${hourText}${minuteText}`
}

/** The sum of study times, without hours when there are none. */
export function minuteTransformHourNotNumber(...seconds: unknown[]): string {
  const { text, hours, hourText, minuteText } = hoursAndMinutes(seconds, $t('jux.105134') === '天')
  return text ?? `${hours ? hourText : ''}${minuteText}`
}

const secondText = (seconds: number) => `${Math.floor(seconds % 60)}${$t('timeStrings.second')}`

export const toMinutes = (seconds: number): string =>
  `${Math.floor(seconds / 60)}${$t('jux.105080')}${i18n.locale === 'zh' ? '' : ' '}${secondText(seconds)}`

export const secondToHoursWithSecond = (seconds: number): string =>
  `${Math.floor(seconds / 3600)}${$t('jux.105241')}${toMinutes(seconds % 3600)}`

/** Position in a recording: "03:07", with hours when there are any. */
export const formatSecondsToHours = (seconds: number): string => clock(Number(seconds) || 0).replace(/^00:/, '')

/** Whole days, hours and minutes until a time. */
export function diffBeforeByDate(time: number): [days: number, hours: number, minutes: number] {
  const minutes = Math.floor(Math.max(0, time - serverNow()) / minuteMs)
  return [Math.floor(minutes / 1440), Math.floor(minutes / 60) % 24, minutes % 60]
}

/** "02天03:04:05", or "02 d 03:04:05", until a start, 0 once it is reached. Only for callers from outside. */
export function countDownDateTime(start: TimeValue): string | 0 {
  const seconds = Math.floor(((read(start)?.getTime() ?? 0) - serverNow()) / 1000)
  return seconds > 0
    ? `${two(Math.floor(seconds / 86400))}${i18n.locale === 'zh' ? '天' : ' d '}${clock(seconds % 86400)}`
    : 0
}

export interface ClockTime {
  hour: number
  minute: number
  second: number
}

let ticking: ReturnType<typeof setInterval> | undefined
const stop = () => clearInterval(ticking)

/** A clock that counts up. One ticks at a time. */
export function NSTimer(onTick: (text: string, time: ClockTime) => void, { hour, minute, second }: ClockTime) {
  stop()
  let total = (hour * 60 + minute) * 60 + second
  const tick = () => {
    total += 1
    const time = { hour: Math.floor(total / 3600), minute: Math.floor(total / 60) % 60, second: total % 60 }
    onTick([time.hour, time.minute, time.second].map(two).join('<small>:</small>'), time)
  }
  return {
    start() {
      stop()
      ticking = setInterval(tick, 1000)
    },
    stop,
    Reset: stop,
  }
}

/** Seconds of a duration "hour:minute:second". */
export const getTimeMM = (duration: string): number =>
  duration.split(':').reduce((total, part) => total * 60 + (Number(part) || 0), 0)
