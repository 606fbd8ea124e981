/*
 * Checks what a card says about money and stars. The first table feeds `priceOf` with labels and
 * amounts; the rest goes through `cardOf`, where the record, the widget's settings, the layout
 * style and whether the company sells anything decide together.
 */
import { expect, test } from 'vitest'
import { priceOf } from '../../components/price-tag/price'
import { cardOf } from './display'
import type { DisplayRecord } from './resolution'

test.each([
  [
    { label: 1, coin: 10, discountCoin: 8 },
    { amount: 8, struck: 10 },
  ],
  [{ label: 1, coin: 10, discountCoin: 10 }, { amount: 10 }],
  [
    { label: 1, coin: 10, discountCoin: 0 },
    { textKey: 'jux.204705', struck: 10 },
  ],
  [{ label: 2, coin: 0, discountCoin: 0 }, { textKey: 'jux.204705' }],
  [{ label: 1, coin: 0, discountCoin: 0 }, {}],
  [{ label: 0, coin: 10, discountCoin: 8 }, { textKey: 'jux.204707' }],
])('the price of %o', (record, price) => {
  // `toEqual` passes over undefined fields, so the free record matches although its result carries
  // an undefined `struck`.
  expect(priceOf(record)).toEqual(price)
})

const course = { dataType: 9, label: 1, coin: 5 }
const research = { dataType: 4 }
const competition = { dataType: 13 }
const all = { showPaymentInfo: true, showMarking: true }

// Columns: case, record, settings, style, whether paying is open, then whether price and stars are
// expected.
test.each([
  ['a paid course shows its price and no stars', course, all, 1, true, [true, false]],
  ['a questionnaire beside it shows stars', research, all, 1, true, [false, true]],
  ['nothing is priced while the company sells nothing', course, all, 3, false, [false, true]],
  ['the paid list shows prices whatever the widget says', course, { showMarking: true }, 3, true, [true, true]],
  ['elsewhere the widget decides', course, { showMarking: true }, 2, true, [false, true]],
  ['a competition has no stars', competition, { showMarking: true }, 3, true, [false, false]],
])('%s', (_case, record, settings, style, payIsOpen, [priced, stars]) => {
  const card = cardOf(record as DisplayRecord, settings, style, payIsOpen, key => key)
  // Counts as priced only with both a price and a badge.
  expect([card.price !== undefined && card.badge !== undefined, card.stars]).toEqual([priced, stars])
})

// Stands apart from the table because a record without a label has a price but no badge, which the
// check above would take for unpriced.
test('a course that costs something shows its price in the paid list, also where the server sends no label', () => {
  expect(cardOf({ dataType: 9, coin: 10, discountCoin: 8 } as DisplayRecord, {}, 3, true, key => key)).toMatchObject({
    badge: undefined,
    price: { amount: 8, struck: 10 },
  })
})
