/*
 * Checks the bounds of periods by writing each one as a local date and time next to its
 * `englishTest`, so that both have to agree.
 */
import { expect, test } from 'vitest'
import { dateTime } from '@/commons/utils/time'
import { monthEnd, monthStart, previousYears, thisYear } from './period'

/**
 * Months of a Date count from 0, so 2 is March. The end of the running periods must be this very
 * moment, whereas earlier years end a millisecond before 2026 and February 2024 has its leap day.
 */
const now = new Date(2026, 2, 15, 10, 30).getTime()
const said = (bounds: { timeString: number | ''; englishTest: string }[]) =>
  bounds.map(({ timeString, englishTest }) => [dateTime(timeString), englishTest])

test.each([
  [
    'this month',
    thisYear(now, '2'),
    [
      ['2026-03-01 00:00:00', '2026-03-01'],
      ['2026-03-15 10:30:00', '2026-03-15'],
    ],
  ],
  [
    'this year',
    thisYear(now, '1'),
    [
      ['2026-01-01 00:00:00', '2026-01-01'],
      ['2026-03-15 10:30:00', '2026-03-15'],
    ],
  ],
  [
    'earlier years',
    previousYears(2026),
    [
      ['2000-01-01 00:00:00', '2000-01-01'],
      ['2025-12-31 23:59:59', '2025-12-31'],
    ],
  ],
  [
    'one month',
    [monthStart(2024, 2), monthEnd(2024, 2)],
    [
      ['2024-02-01 00:00:00', '2024-02-01'],
      ['2024-02-29 23:59:59', '2024-02-29'],
    ],
  ],
])('%s', (_, bounds, expected) => {
  expect(said(bounds)).toEqual(expected)
})
