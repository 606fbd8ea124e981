// @vitest-environment node
import { expect, test } from 'vitest'
import { readScores } from './scores'

test('scores that can’t be read draw nothing', () => {
  // `map` also passes an index and the array; `readScores` takes one parameter and ignores them.
  expect(['{"表达":"80","B-2-B":60,"x":null,"y":"?"}', '[1,2]', 'null', 'broken', undefined].map(readScores)).toEqual([
    { 表达: 80, 'B-2-B': 60 },
    {},
    {},
    {},
    {},
  ])
})
