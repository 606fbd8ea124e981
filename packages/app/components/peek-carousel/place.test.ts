// @vitest-environment node
import { expect, test } from 'vitest'
import { place } from './place'

/**
 * Writes each item as `offset/layer`, in the order of the items and not of their places.
 */
const read = (count: number, active: number, former: number) =>
  place(count, active, former)
    .map(({ offset, layer }) => `${offset}/${layer}`)
    .join(' ')

// Layer 1 is the showing item. With three or more, layer 0 goes to its left neighbour after a
// forward step (`-100/0`) and to its right one after a backward step (`100/0`).
test.each([
  ['one item', 1, 0, -1, '0/1'],
  ['two: to the second is backward', 2, 1, 0, '100/0 0/1'],
  ['two: back to the first is forward', 2, 0, 1, '0/1 100/-1'],
  ['the first showing is forward', 3, 0, -1, '0/1 100/-1 -100/0'],
  ['five, one step on', 5, 2, 1, '200/-1 -100/0 0/1 100/-1 300/-1'],
  ['five, over the end', 5, 0, 4, '0/1 100/-1 200/-1 300/-1 -100/0'],
  ['five, back over the start', 5, 4, 0, '100/0 -200/-1 -300/-1 -100/-1 0/1'],
])('%s', (_case, count, active, former, places) => {
  expect(read(count, active, former)).toBe(places)
})
