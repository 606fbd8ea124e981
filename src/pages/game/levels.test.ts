// @vitest-environment node
import { expect, test } from 'vitest'
import type { GameLevel } from '@/apis/game'
import { levelClasses, levelNumber, levelPoints, pointClasses, withOrder } from './levelMap'
import { findLevel, readLevels } from './levels'

// The thresholds are given unsorted, since reading sorts them downwards. For 150 the order is 300,
// 100, 0: the first one not above it is 100, and its neighbour before is next. For 20 none is
// reached, so the lowest, 50, comes next.
test.each([
  ['a threshold in between', [0, '100', 300], 150, '100', 300],
  ['exactly at the top one', [300, 0, '100'], 300, 300, undefined],
  ['below the lowest', [50, 100, 300], 20, undefined, 50],
  ['texts count as numbers', ['9', '100', '20'], 25, '20', '100'],
])('the levels around an experience: %s', (_name, thresholds, experience, current, next) => {
  const found = findLevel(readLevels(JSON.stringify(thresholds.map(exp => ({ exp })))), experience)
  expect([found.current?.exp, found.next?.exp]).toEqual([current, next])
})

// Unreadable text falls back to an empty list, an object is no array, and a null entry is filtered
// out.
test.each([undefined, '', '{broken', '{"exp":1}', '[null]'])('a rule that says nothing gives no levels: %s', value => {
  expect(findLevel(readLevels(value), 50)).toEqual({ current: undefined, next: undefined })
})

test('how a level shows on the map', () => {
  const level = (order: number, more = {}) => ({ id: '1', order, ...more })
  expect([0, 9, 99].map(order => [levelNumber(level(order), true), levelNumber(level(order), false)])).toEqual([
    ['01', '1'],
    ['10', '10'],
    ['100', '100'],
  ])
  // The level without an order takes that of its place, 0, and so shows as 1.
  expect(withOrder([{ id: 'a' } as GameLevel, level(1)]).map(one => levelNumber(one, false))).toEqual(['1', '2'])
  expect([
    levelPoints(level(1, { isPassed: true, integral: 5 })),
    levelPoints(level(1, { integral: 5 })),
    levelPoints(level(1)),
  ]).toEqual([0, 5, 0])
  expect(pointClasses(level(1, { integral: 1_000_000 }))).toEqual({ font16: true, font12: true })
  // The first level is open without being passed; only being the current one marks it.
  expect(
    [level(0), level(0, { cur: true }), level(3), level(3, { isPassed: true })].map(one => levelClasses(one).notPassed),
  ).toEqual([false, true, true, false])
  expect(levelClasses(level(1000))).toMatchObject({ 'three-num': true, 'four-num': true })
})
