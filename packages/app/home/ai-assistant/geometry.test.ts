// @vitest-environment node
import { expect, test } from 'vitest'
import { next, previous, stripGeometry } from './geometry'

const strip = (more: object) => stripGeometry({ style: '1', density: '10x24', w: 24, width: 480, count: 10, ...more })

test('slides fill the strip by style', () => {
  expect(strip({})).toMatchObject({ visible: 5, slideWidth: (480 - 96) / 5 })
  expect(strip({ style: '2' })).toMatchObject({ visible: 1, slideWidth: 480, slideHeight: 80 })
  expect(strip({ style: '3' })).toMatchObject({ visible: 2, slideWidth: 228 })
  // 2 / 24 of five columns is 0.42, which rounds to 0 and is lifted to one slide.
  expect(strip({ w: 2 }).visible).toBe(1)
  expect(strip({ w: 375, density: undefined }).visible).toBe(5)
})

test('a move goes one screen on and wraps at the end', () => {
  // Ten slides of 76.8 and nine gaps of 24 make 984, so the strip ends at 480 - 984 = -504,
  // exactly one step of 480 + 24 away.
  const ten = strip({})
  expect([next(0, ten), next(-504, ten), previous(0, ten), previous(-504, ten)]).toEqual([-504, 0, -504, 0])
  const few = strip({ count: 3 })
  expect([next(0, few), previous(0, few)].map(Math.abs)).toEqual([0, 0])
})
