// @vitest-environment node
import { expect, test } from 'vitest'
import { contentTypeOf, queryTypeOf, templateTypeOf } from './communityQuery'

// Text and number are distinct sources: `'1'` with order 0 gives 1, 1 and undefined, while `1`
// gives 4, 1 and 1, because only `contentTypeOf` accepts both.
test.each([
  ['1', 0, 1, 1, undefined],
  ['1', '1', 2, 2, undefined],
  ['1', 2, undefined, undefined, undefined],
  ['2', 0, 4, undefined, undefined],
  ['3', 0, 4, 4, undefined],
  ['3', 1, 4, 4, undefined],
  [undefined, 0, 4, undefined, undefined],
  [1, 0, 4, 1, 1],
  [3, 1, 4, 4, 3],
  [3, 2, 4, 4, 4],
  [3, 0, 4, 4, undefined],
])('source %o in order %o', (company, order, ...types) => {
  expect([queryTypeOf(company, order), contentTypeOf(company, order), templateTypeOf(company, order)]).toEqual(types)
})
