// @vitest-environment node
import { expect, test } from 'vitest'
import { fillLevels, positionIn, ratingAt, upToStep } from './rating'

// Star 3 at 10 px: positionIn gives 22, so the raw value is 2.22, which rises to 3 in whole steps
// and to 2.5 in halves.
test.each([
  // star, x on a 50 px star, options, rating
  [3, 10, {}, 3],
  [3, 0, {}, 2],
  [3, 10, { increment: 0.5 }, 2.5],
  [3, 30, { increment: 0.5 }, 3],
  [5, 47, {}, 5],
  [5, 0, {}, 4],
  [5, 80, {}, 5],
  [2, 10, { increment: 0.5, rtl: true }, 2],
])('a touch of star %i at %i px with %j gives %f', (star, x, options, rating) => {
  expect(ratingAt(star, positionIn(50, x), options)).toBe(rating)
})

test('an average is drawn up to the step', () => {
  expect(fillLevels(upToStep(3.2, 1, 5), 5)).toEqual([100, 100, 100, 100, 0])
  // Halves lift 3.2 to 3.5, which leaves the fourth star half filled.
  expect(fillLevels(upToStep(3.2, 0.5, 5), 5)).toEqual([100, 100, 100, 50, 0])
  // Steps of 2 would reach 6, so the maximum caps it.
  expect(upToStep(4.9, 2, 5)).toBe(5)
})
