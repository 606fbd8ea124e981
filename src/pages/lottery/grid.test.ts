// @vitest-environment node
import { expect, test } from 'vitest'
import { cellsOf, slots, stepsTo } from './grid'

// Both loops run over 1 to 8, so each pair of start and drawn slot is tried.
test('from wherever it is, the light stops on the drawn slot after at least a whole round', () => {
  for (let from = 1; from <= slots; from++) {
    for (let order = 1; order <= slots; order++) {
      let lit = from
      const steps = stepsTo(from, order)
      // The same step as the light's own: 8 wraps to 1. From 3 to 1, `stepsTo` gives 8 + 6 = 14
      // steps.
      for (let step = 0; step < steps; step++) lit = (lit % slots) + 1
      expect([lit, steps >= slots]).toEqual([order, true])
    }
  }
})

test('prizes stand by their slots, and a missing one leaves its cell blank', () => {
  const cells = cellsOf([
    { order: 8, name: 'last' },
    { order: 1, name: 'first' },
  ])
  expect(cells.map(({ prize }) => prize?.name)).toEqual(['first', ...Array(6).fill(undefined), 'last'])
  // Order 0 moves the count to 0 to 7, so 7 fills the last cell here.
  expect(
    cellsOf([
      { order: 7, name: 'last' },
      { order: 0, name: 'first' },
    ]).map(({ prize }) => prize?.name),
  ).toEqual(cells.map(({ prize }) => prize?.name))
  // Place 4, the middle, belongs to no slot.
  expect(new Set(cells.map(({ place }) => place))).toEqual(new Set([0, 1, 2, 3, 5, 6, 7, 8]))
})
