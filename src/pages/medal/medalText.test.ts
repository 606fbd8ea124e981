// @vitest-environment node
import { expect, test } from 'vitest'
import { getCardDesc, getConditionText, getNameText } from './medalText'

/**
 * Returns the key with its parameters, so that the expected texts show both.
 */
const vm = { $t: (key: string, params?: object) => `${key}${params ? JSON.stringify(params) : ''}` }

test('a medal says what it is for; the special one and unknown conditions have no condition', () => {
  const texts = (item: object) => [getNameText({ item }), getCardDesc({ vm, item }), getConditionText({ vm, item })]
  // The code "4" is found as text too, and the empty `name` gives way to `medalName`.
  expect(texts({ condition: '4', name: '', medalName: '考场常客', levelQuantity: 5, upperLimitUnit: '场' })).toEqual([
    '考场常客',
    'jux.310576113036431360{"0":5,"1":"场"}',
    'jux.101939',
  ])
  expect(texts({ condition: 13, name: '年度学习之星', levelQuantity: 1 })).toEqual([
    '年度学习之星',
    'jux.310566398705405952',
    '',
  ])
  // 14 isn't in the table, and no name is given: three empty texts.
  expect(texts({ condition: 14 })).toEqual(['', '', ''])
})
