// @vitest-environment node
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { dateMinuteTrend } from './dates'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})

// Each row holds the present, the value, the plain text and the text in style 1. In the third, 26
// hours lie between the two, which is within the two days that count as near, but the days of the
// month are 9 and 7: a gap of 2, so no name is used.
test.each([
  ['2026-06-09 20:00', '2026-06-09 17:05', '今日 17:05', '17:05'],
  ['2026-06-09 20:00', '2026-06-08 08:00', '昨日 08:00', '6月8日 08:00'],
  ['2026-06-09 01:00', '2026-06-07 23:00', '6-7 23:00', '6月7日 23:00'],
  ['2026-03-01 00:30', '2026-02-28 23:00', '2-28 23:00', '2月28日 23:00'],
  ['2026-06-09 20:00', '2023-05-06 10:20:00', '2023-05-06 10:20', '2023年5月6日 10:20'],
  // What is still to come is neither yesterday nor, a month ahead, today.
  ['2026-06-09 20:00', '2026-06-10 09:00', '6-10 09:00', '6月10日 09:00'],
  ['2026-06-09 20:00', '2026-07-09 09:00', '7-9 09:00', '7月9日 09:00'],
])('seen at %s, %s is told as "%s", or "%s" with units', (now, value, text, withUnits) => {
  // Slashes replace the dashes just as `dateMinuteTrend` does it, so both times are parsed alike.
  vi.setSystemTime(new Date(now.replace(/-/g, '/')))
  expect(dateMinuteTrend(value)).toBe(text)
  // The same moment goes in as milliseconds in text, which covers the branch for digits along with
  // style 1.
  expect(dateMinuteTrend(String(new Date(value.replace(/-/g, '/')).getTime()), 1)).toBe(withUnits)
})

test('no time gives no text', () => {
  expect(dateMinuteTrend('')).toBe('')
})
