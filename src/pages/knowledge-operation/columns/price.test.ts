/*
 * Checks how prices and counts are written out for the reader.
 */
import { expect, test } from 'vitest'
import '@/locales/community'
import '@/store/features'
import { store } from '@/store'
import { wholeCount, yearlyPrice } from './price'

test('prices stand in whole coins a year, counts in whole ten thousands', () => {
  store.commit('knowledgeOperation/SET_CURRENCY_NAME_CONFIG', { currencyName: '学币' })
  expect([123_456, 990, 0].map(yearlyPrice)).toEqual(['1,234.56学币/年', '9.9学币/年', '免费'])
  // 25,800 / 10,000 is 2.58, which is cut to 2, not rounded to 3.
  expect([9999, 10_000, 25_800].map(wholeCount)).toEqual(['9999', '1万', '2万'])
})
