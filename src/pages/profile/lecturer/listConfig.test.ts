// @vitest-environment node
import { expect, test } from 'vitest'
import { readListConfig } from './listConfig'

// An order of "2" has to become undefined, and a page size of 0 becomes 10. The text `null` is
// valid JSON but holds no settings, so it counts as missing.
test.each([
  ['{"order":"2","orderField":"3","lAppOLineCount":"5"}', { order: undefined, orderField: 3, pageSize: 5 }],
  ['{"order":"1","lAppOLineCount":0}', { order: 1, orderField: 0, pageSize: 10 }],
  ['{"order":', { order: 0, orderField: 0, pageSize: 10 }],
  ['null', { order: 0, orderField: 0, pageSize: 10 }],
  [undefined, { order: 0, orderField: 0, pageSize: 10 }],
])('the settings %s give a list that can be asked for', (text, expected) => {
  // Compares just these three fields, as the result also carries the raw settings.
  expect(readListConfig(text)).toMatchObject(expected)
})
