// @vitest-environment node
import { expect, test } from 'vitest'
import { minuteText, shortSpanText, spanText } from './dates'

/**
 * Times without a zone are read as local and written as local, so the expected texts don't depend
 * on the machine's zone.
 */
const [start, end] = ['2026-12-24T09:00', '2026-12-24T10:30'].map(time => new Date(time).getTime())
test.each([
  [start, end, '2026-12-24 09:00 ~ 2026-12-24 10:30', '2026-12-24 09:00 ~ 10:30'],
  [start, undefined, '2026-12-24 09:00', '2026-12-24 09:00'],
  ['broken', end, '2026-12-24 10:30', '2026-12-24 10:30'],
  [undefined, 0, '', ''],
])('from %s to %s', (from, to, full, short) => {
  // An unreadable time and 0 both become empty text, which the spans leave out together with the
  // "~".
  const texts = [minuteText(from), minuteText(to)] as const
  expect([spanText(...texts), shortSpanText(...texts)]).toEqual([full, short])
})
