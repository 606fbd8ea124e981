// @vitest-environment node
import { expect, test } from 'vitest'
import { lengthOf, stateOf } from '@/components/HomeGenseeList/live'
import { feeText, hoursTaught, satisfactionText } from './lecturerFigures'

// A missing figure turns into NaN, which is as falsy as 0, so both take the same way out. Whole
// fees carry no decimals: 1000 hundredths read as 10.
test('figures of a lecturer: nothing reads as nothing, not as a zero', () => {
  expect([125, 0, undefined].map(hoursTaught)).toEqual(['12.5', '', ''])
  expect([8750, 0, undefined].map(satisfactionText)).toEqual(['87.50', '', ''])
  expect([1000, 0, undefined].map(feeText)).toEqual(['￥10', '￥0.00', '￥0.00'])
})

// Status 3 becomes 4 only with a course number above 0, and status 2 stays 2 even with courses.
// Lengths are in minutes: 75 gives 1h15min.
test('live classes: an ended one with a course is a replay; a length leaves out what is nothing', () => {
  expect(
    [{ status: 3, courseNumber: 2 }, { status: 3, courseNumber: 0 }, { status: 3 }, { status: 2, courseNumber: 2 }].map(
      stateOf,
    ),
  ).toEqual([4, 3, 3, 2])
  expect([0, 60, 75, 15].map(lengthOf)).toEqual(['', '1h', '1h15min', '15min'])
})
