// @vitest-environment node
import { expect, test } from 'vitest'
import '@/locales/recommend'
import { countDown } from './countDown'

const minute = 60_000
const hour = 60 * minute
// Remaining times are rounded down: 50 hours are 2 days, and a minute less than 24 hours is 23
// hours. Half a minute still reads as 1.
test.each([
  ['a sign-up with two days and a bit', 50 * hour, { cateid: '5' }, 2, '天后报名结束'],
  ['a live class before its start', 0.5 * minute, { cateid: '3', status: 1 }, 1, '分钟后直播开始'],
  ['a running live class', 0, { cateid: '3', status: 2 }, 1, '分钟后直播结束'],
  ['a day to the minute', 24 * hour, { cateid: '7' }, 1, '天后调研结束'],
  ['a minute less', 24 * hour - minute, { cateid: '7' }, 23, '小时后调研结束'],
  ['a kind without a word of its own', 2 * hour, { cateid: '1' }, 2, '小时'],
  ['an ended research', -1, { cateid: '7' }, undefined, '已结束'],
  ['an ended sign-up', -1, { cateid: '11' }, undefined, '报名已结束'],
])('%s', (_name, remaining, row, number, text) => {
  // The moment is well above 0 because an end of 0 would count as no end at all. An ended row must
  // have no `number`, so the key is added only where one is expected.
  expect(countDown(5_000_000 + remaining, row, 5_000_000)).toEqual({ ...(number !== undefined && { number }), text })
})

test('something without an end says nothing', () => {
  expect(countDown(undefined, { cateid: '3' }, 0)).toEqual({ text: '' })
})
