// @vitest-environment node
import { expect, test } from 'vitest'
import { getProgress } from './progress'

// 29 of 50 guards the order of the arithmetic: 29 / 50 * 100 falls just below 58 in floating point
// and would be floored to 57.
test.each([
  [8, 10, 80, 2],
  [10, 10, 100, 3],
  [0, 0, 0, 1],
  [29, 50, 58, 2],
  [12, 10, 100, 3],
  [undefined, undefined, 0, 1],
])('%s of %s is %s %%', (requireCompleteCount, requireTotalCount, percentage, studyStatus) => {
  expect(getProgress({ position: '店长', requireCompleteCount, requireTotalCount })).toMatchObject({
    percentage,
    studyStatus,
  })
})
