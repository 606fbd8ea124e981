/*
 * Tests the calendar of a class: its range of days, the whole weeks around it and the day it opens
 * with. Days are `YYYY-MM-DD` strings throughout.
 */
import { expect, test } from 'vitest'
import { classRange, completeWeek, getDefaultTime, weeksOf } from './weeks'

// Weeks run from Sunday to Saturday, so a Saturday and the Sunday after it need two. In the last
// row the end lies before the start, and the week of the start is shown.
test.each([
  ['2024-05-08', '2024-05-21', '2024-05-05', '2024-05-25'],
  ['2024-05-05', '2024-05-11', '2024-05-05', '2024-05-11'],
  ['2024-03-09', '2024-03-10', '2024-03-03', '2024-03-16'],
  ['2024-12-31', '2024-12-01', '2024-12-29', '2025-01-04'],
])('%s to %s shows whole weeks', (first, last, from, until) => expect(completeWeek(first, last)).toEqual([from, until]))

test('the strip marks the days with activities', () => {
  const weeks = weeksOf('2024-05-08', '2024-05-21', ['2024-05-08', '2024-05-21'])
  expect(weeks.map(week => week.length)).toEqual([7, 7, 7])
  expect(
    weeks
      .flat()
      .filter(({ on }) => on)
      .map(({ name }) => name),
  ).toEqual(['2024-05-08', '2024-05-21'])
})

test('a class without an end lasts until its last activity', () => {
  const at = (day: string) => new Date(`${day}T09:00:00+08:00`).getTime()
  expect(
    classRange(
      { startTime: at('2024-05-01') },
      [{ startTime: at('2024-05-03'), endTime: at('2024-05-20') }],
      '2024-05-04',
    ),
  ).toEqual(['2024-05-01', '2024-05-20'])
  // With neither an end nor activities, the class lasts just its first day.
  expect(classRange({ startTime: at('2024-05-01') }, [], '2024-05-04')).toEqual(['2024-05-01', '2024-05-01'])
})

// A day within the class is shown even without activities. Before the class it is the earliest day
// with activities, after it the latest, though the days are given unsorted.
test.each([
  ['2024-05-10', '2024-05-10'],
  ['2024-04-01', '2024-05-08'],
  ['2024-06-30', '2024-05-21'],
])('on %s the calendar opens with %s', (today, shown) =>
  expect(getDefaultTime(['2024-05-01', '2024-05-31'], ['2024-05-21', '2024-05-08'], today)).toBe(shown),
)
