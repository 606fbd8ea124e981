// @vitest-environment node
import { expect, test } from 'vitest'
import { rankingTabs } from './rankings'

// 4 selects both values, so 4 with 2 keeps the first and third tabs. 1 and NaN match no tab.
test.each([
  [4, 4, '1234'],
  [2, 3, '2'],
  [3, 4, '34'],
  [4, 2, '13'],
  [1, 4, ''],
  [NaN, NaN, ''],
])('a class with lists %d of %d has the rankings "%s"', (listType, listDataIndex, expected) => {
  expect(
    rankingTabs(listType, listDataIndex, [...'1234'])
      .map(({ name }) => name)
      .join(''),
  ).toBe(expected)
})
