/*
 * Checks how the currency's name is found and how prices in hundredths become the texts of the fee
 * dialog and the price block. Both depend on the rule config in local storage and the store, which
 * is reset before each test.
 */
import { beforeEach, expect, test } from 'vitest'
import { store } from '@/store'
import { currencyName, feeLines, feeTexts } from './fee'

beforeEach(() => {
  localStorage.clear()
  store.commit('SET_RULE_CONFIG_ALL', { CURRENCY_RULE_CONFIG: { value: '{"currencyName":"学分币"}' } })
})

test('the currency is called as the company calls it; money is always 元', () => {
  expect(currencyName(false)).toBe('学分币')
  // The stored rule wins over the one in the store, and money ignores both.
  localStorage.setItem('CURRENCY_RULE_CONFIG', '{"currencyName":"金豆"}')
  expect([currencyName(false), currencyName(true)]).toEqual(['金豆', '元'])
  localStorage.clear()
  store.commit('SET_RULE_CONFIG_ALL', {})
  expect(currencyName(false)).toBe('')
})

test('the dialog names goods, price and unit', () => {
  // 1250 hundredths read as 12.5; goodsType is an index into the translated list of goods, and
  // tipStatus 4 asks for the platform's currency.
  expect(feeTexts({ tipStatus: 4, goodsType: 2, discountCoin: 1250 })).toMatchObject({
    message: '课程需支付',
    price: '12.5',
    unit: '学分币',
    pay: '立即购买',
  })
  expect(feeTexts({ tipStatus: 5, goodsType: 3, discountCoin: 990 })).toMatchObject({
    message: '专题需支付',
    price: '9.9',
    unit: '元',
  })
  // A status without a case of its own yields no texts, hence no dialog.
  expect(feeTexts({ tipStatus: 1 })).toBeUndefined()
})

// In the free row discountCoin defaults to 0, which differs from 1000, so the former price is
// shown with its unit; equal prices would leave it out.
test.each([
  ['members only', { payType: 3, cardName: '金卡' }, { main: '会员免费', card: '金卡' }],
  ['free now', { isFree: true, coin: 1000 }, { main: '免费', former: '10学分币' }],
  ['discounted', { coin: 1000, discountCoin: 800 }, { main: '8', unit: '学分币', former: '10' }],
  [
    'discounted without the former price',
    { coin: 1000, discountCoin: 800, notShowDiscount: true },
    { main: '8', unit: '学分币' },
  ],
  ['in money', { coin: 1000, discountCoin: 1000, payType: 2 }, { main: '10', unit: '元' }],
  ['nothing', {}, {}],
])('a price block that is %s', (_, props, lines) => {
  // The JSON round trip drops undefined lines, so the expected objects name only what is shown.
  expect(JSON.parse(JSON.stringify(feeLines(props)))).toEqual(lines)
})
