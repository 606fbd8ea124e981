/*
 * Checks how pickup stations are narrowed down by area and then found by the name of their point.
 */
import { expect, test, vi } from 'vitest'
import { areasOf, findStation, pointsIn } from './order'

// `order.ts` imports the store as it loads; the functions tested here don't use it, so an empty
// one will do.
vi.mock('@/store', () => ({ store: {} }))

test('stations are found with and without areas', () => {
  const bare = [
    { id: '1', pickUpPoint: '总部' },
    { id: '2', pickUpPoint: '北门' },
  ]
  expect([areasOf(bare), pointsIn(bare, ''), findStation(bare, '', '北门')?.id]).toEqual([[], ['总部', '北门'], '2'])
  // One name stands for a desk in each city.
  const inCities = [
    { id: '1', area: '上海', pickUpPoint: '前台' },
    { id: '2', area: '苏州', pickUpPoint: '前台' },
    { id: '3', pickUpPoint: '班车' },
  ]
  // The station without an area shows up under 苏州 too.
  expect([areasOf(inCities), pointsIn(inCities, '苏州'), findStation(inCities, '苏州', '前台')?.id]).toEqual([
    ['上海', '苏州'],
    ['前台', '班车'],
    '2',
  ])
})
