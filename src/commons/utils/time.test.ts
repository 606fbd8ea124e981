/*
 * Checks the texts and numbers that the time helpers give for fixed dates and durations. Time zone
 * and Chinese messages are set once for all tests, while fake timers are installed anew for each.
 * Cases that depend on now have to set the clock before the helper is called, so their table holds
 * functions, not finished texts.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { i18n } from '../texts/i18n'
import {
  countDownDateTime,
  dataTransformToChinese,
  date,
  dateFormat,
  dateMinute,
  dateMinuteTrend,
  dateTime,
  diffBeforeByDate,
  formatSecondsToHours,
  getDayName,
  getSomeMonthDayCount,
  minuteTransformHour,
  minuteTransformHourNotNumber,
  NSTimer,
  yearMonthDay,
} from './time'

beforeAll(() => {
  // The helpers read local date parts, so the expected texts hold only in this zone, whose offset
  // at() writes out too.
  process.env.TZ = 'Asia/Shanghai'
  // The entry "天" does more than supply a word: minuteTransformHourNotNumber compares it to decide
  // whether hours may be counted by ten thousand.
  i18n.mergeMessages('zh', {
    'jux.1074069': '昨天',
    'jux.1074070': '今天',
    'jux.105087': '年',
    'jux.105148': '月',
    'jux.105213': '日',
    'jux.105241': '小时',
    'jux.105080': '分钟',
    'jux.105134': '天',
    'jux.199418': '无效时间',
    'jux.1074071': '无限',
    'jux.203098': '天前',
    'jux.186635': '昨日',
    'jux.186634': '今日',
    'jux.213530981343301632': '明天',
    'jux.213531056207433728': '后天',
    'jux.213531142643650560': '天后',
  })
})
beforeEach(() => {
  // Date is faked along with the intervals, so the tests decide what now is.
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})

/**
 * Takes Shanghai time without an offset: "2024-03-01T08:00" is midnight in UTC.
 */
const at = (now: string) => vi.setSystemTime(new Date(`${now}+08:00`))

test('dates relative to now', () => {
  const cases: [now: string, text: (value: string) => string, value: string, expected: string][] = [
    ['2024-03-01T08:00', dataTransformToChinese, '2024-02-29 23:59:58', '昨天23:59:58'],
    ['2024-03-01T08:00', dataTransformToChinese, '2024-02-28 10:00', '02-28 10:00:00'],
    ['2023-03-01T08:00', dataTransformToChinese, '2023-02-28 10:00', '昨天10:00:00'],
    ['2024-03-10T08:00', dataTransformToChinese, '2024-05-01 10:00', '05-01 10:00:00'],
    ['2024-03-10T08:00', dataTransformToChinese, '2024-03-09 10:00', '昨天10:00:00'],
    ['2024-03-10T00:00', dataTransformToChinese, '2024-03-10 00:00', '今天00:00:00'],
    ['2024-01-01T08:00', dataTransformToChinese, '2023-12-31 10:00', '2023-12-31 10:00:00'],
    ['2024-03-10T20:00', dateMinuteTrend, '2024-03-09 08:05', '昨天08:05'],
    ['2024-03-10T00:30', dateMinuteTrend, '2024-03-10 00:10', '今天00:10'],
    ['2024-03-10T01:00', dateMinuteTrend, '2024-03-08 23:00', '3-8 23:00'],
    ['2024-03-10T08:00', dateMinuteTrend, '2024-02-10 08:00', '2-10 08:00'],
    ['2024-03-10T08:00', dateMinuteTrend, '2024-04-10 08:00', '4-10 08:00'],
    ['2024-03-10T08:00', dateMinuteTrend, '2024-03-11 07:00', '3-11 07:00'],
    ['2024-03-10T08:00', dateMinuteTrend, '2023-03-10 08:00', '2023-03-10 08:00'],
    ['2024-03-10T08:00', dateMinuteTrend, '', ''],
    ...(
      [
        ['07', '3天前'],
        ['08', '天前'],
        ['09', '昨日'],
        ['10', '今日'],
        ['11', '明天'],
        ['12', '后天'],
        ['13', '3天后'],
      ] as const
    ).map(([day, expected]): [string, typeof getDayName, string, string] => [
      '2024-03-10T23:59',
      getDayName,
      `2024-03-${day} 00:00`,
      expected,
    ]),
  ]
  for (const [now, text, value, expected] of cases) {
    at(now)
    // Now and value are compared along with the text only so that a failure shows which case it
    // was.
    expect([now, value, text(value)]).toEqual([now, value, expected])
  }
  // The clock still stands at the last case, 2024-03-10, so the 7th is three days back.
  expect(getDayName('2024-03-07', true)).toBe(-3)
})

test('dates, in local time', () => {
  const moment = Date.parse('2024-03-05T09:03:07+08:00')
  // These texts are made while the array is built, before at() runs; with a value given, none of
  // them needs now.
  const cases: [text: string | 0, expected: string | 0][] = [
    [date(Date.parse('2024-02-28T16:00:00Z')), '2024-02-29'],
    [dateTime('2024-03-05 09:03:07'), '2024-03-05 09:03:07'],
    [dateMinute(String(moment)), '2024-03-05 09:03'],
    [dateMinute(moment, true), '2024.03.05 09:03'],
    [dateMinute(0), ''],
    [dateMinute('soon'), ''],
    [yearMonthDay(moment), '2024年3月5日'],
    [dateFormat(moment, 'Y/m/d H:i'), '2024/03/05 09:03'],
  ]
  for (const [text, expected] of cases) expect(text).toBe(expected)
  // Months count from 1 here; February shows the leap year.
  expect([2023, 2024].map(year => getSomeMonthDayCount(year, 2))).toEqual([28, 29])
  at('2024-03-01T00:00')
  // Two days, one hour, two minutes and 59 seconds are left; the seconds are dropped.
  expect(diffBeforeByDate(Date.parse('2024-03-03T01:02:59+08:00'))).toEqual([2, 1, 2])
  expect(countDownDateTime('2024-03-03 01:02:03')).toBe('02天01:02:03')
  // A start that has passed gives the number 0, not a text.
  expect(countDownDateTime('2024-02-29 23:00')).toBe(0)
})

test('durations', () => {
  // 3000 s twice are 50 + 50 minutes, so 1 hour 40. 45,360,000 s are 12,600 hours, written as
  // 1.26万. Twice 30,000,000 s stay written out, since each value, not the sum, is held against
  // 36,000,000.
  const cases: [text: string, expected: string][] = [
    [minuteTransformHour(3000, 3000), '1小时40分钟'],
    [minuteTransformHour(3661), '1小时1分钟'],
    [minuteTransformHour(), '0小时0分钟'],
    [minuteTransformHour(60, -1), '无效时间'],
    [minuteTransformHour('soon', Infinity), '无效时间'],
    [minuteTransformHour(Infinity), '无限'],
    [minuteTransformHour(45_360_000), '1.26万时0分钟'],
    [minuteTransformHour(30_000_000, 30_000_000), '16666小时40分钟'],
    [minuteTransformHourNotNumber(120), '2分钟'],
    [formatSecondsToHours(187), '03:07'],
    [formatSecondsToHours(3787), '01:03:07'],
  ]
  for (const [text, expected] of cases) expect(text).toBe(expected)
})

test('one clock counts up at a time, and goes on after a stop', () => {
  const first = vi.fn()
  const second = vi.fn()
  const clock = NSTimer(first, { hour: 0, minute: 59, second: 58 })
  clock.start()
  // The second start replaces the first interval, so the next second brings one tick, not two.
  clock.start()
  vi.advanceTimersByTime(1000)
  // Reset stops the clock but keeps its count: the 5000 ms add nothing, and the next tick goes
  // from 00:59:59 to 01:00:00.
  clock.Reset()
  vi.advanceTimersByTime(5000)
  clock.start()
  vi.advanceTimersByTime(1000)
  expect(first.mock.lastCall).toEqual(['01<small>:</small>00<small>:</small>00', { hour: 1, minute: 0, second: 0 }])
  // The interval is shared by all clocks, so making this one stops the first, which stays at two
  // calls.
  NSTimer(second, { hour: 0, minute: 0, second: 0 }).start()
  vi.advanceTimersByTime(2000)
  expect([first.mock.calls.length, second.mock.calls.length]).toEqual([2, 2])
})
