// @vitest-environment node
import { expect, test } from 'vitest'
import { scoreText, toHundredths, typedScore } from './score'

// Decimals are cut, not rounded: 9.95 leaves 9.9. Text that is no number, such as "8..", empties
// the field, while "8." stays so that a decimal can follow.
test.each([
  ['12', 10, '10'],
  ['8.57', 10, '8.5'],
  ['8..', 10, ''],
  ['0.', 10, '0.'],
  ['0', 10, '0'],
  ['abc', 10, ''],
  ['', 10, ''],
  ['08', 10, '8'],
  ['8.', 10, '8.'],
  ['.5', 10, '5'],
  ['-3', 10, '3'],
  ['100', 100, '100'],
  ['100.5', 100, '100'],
  ['9.95', 10, '9.9'],
  ['250', undefined, '250'],
])('typing %s on a scale of %s leaves %s', (text, highest, left) => expect(typedScore(text, highest)).toBe(left))

test('scores travel as hundredths', () => {
  expect(['8.5', '9.9', '0', '0.'].map(toHundredths)).toEqual([850, 990, 0, 0])
  // A missing score falls back to 0 and reads "0".
  expect([850, 800, 1000, 0, undefined].map(scoreText as (score?: number) => string)).toEqual([
    '8.5',
    '8',
    '10',
    '0',
    '0',
  ])
})
