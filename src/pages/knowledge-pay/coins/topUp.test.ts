// @vitest-environment node
import { expect, test } from 'vitest'
import { checkedCost, coinsFor } from './topUp'

// '0.5' stays as typed because its floor is 0, and then buys nothing because it isn't whole. The
// last case needs the rounding: 3 * 0.1 alone is slightly more than 0.3.
test('an own amount is whole, positive and at most a million; anything else buys nothing', () => {
  const entries = ['12.7', '-4', '1000001', '0', '', 'abc', '0.5', '30']
  expect(entries.map(checkedCost)).toEqual(['12', '1', '1000000', '0', '', 'abc', '0.5', '30'])
  expect(entries.map(entry => coinsFor(checkedCost(entry), 5))).toEqual([60, 5, 5_000_000, 0, 0, 0, 0, 150])
  expect(coinsFor(3, 0.1)).toBe(0.3)
})
