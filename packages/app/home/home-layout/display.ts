/*
 * Works out what a card shows from a joined record, the settings of its module and its style.
 * cardOf takes title and cover from the kind's entry, then derives price, badge, stars and the two
 * blocks from a few flags that build on one another. Whether pay is open comes in as an argument,
 * while the currency name is read from storage on each call.
 */
import { priceOf, type Price } from '../../components/price-tag/price'
import { storage } from '../../../utils/storage'
import type { DisplayRecord } from './resolution'
import { kinds } from './kinds'

export interface CardSettings {
  showType?: boolean
  showPaymentInfo?: boolean
  showMarking?: boolean
  showStudyTimes?: boolean
  [setting: string]: any
}

/** What one card shows of its record. */
export interface Card {
  record: DisplayRecord
  titleKey: string
  cover: string
  badge?: { textKey: string; colour: string }
  price?: Price
  currencyName: string
  stars: boolean
  /** The row of stars and views is there, be it empty. */
  statistics: boolean
  /** The block under the name is there. */
  information: boolean
}

/** Grounds on which white text reads well. */
const badges: Record<number, Card['badge']> = {
  0: { textKey: 'jux.204706', colour: '#b3560b' },
  1: { textKey: 'jux.213212190776365056', colour: '#cf2f20' },
  2: { textKey: 'jux.204705', colour: '#0a66d0' },
}

const stored = (key: string) => storage.json<Record<string, unknown>>(key) ?? {}

/** The company sells content. */
export const payConfigIsOpen = () => Number(stored('KNOWLEDGE_OPERATION_PAY_CONFIG').paySwitch) === 1

/**
 * payType may be a number or text, hence Number. Any value but 2 takes the stored currency name,
 * or '' where none is stored.
 */
const currencyNameOf = ({ payType }: DisplayRecord, translate: (key: string) => string) =>
  Number(payType) === 2
    ? translate('jux.215034792150962176')
    : String(stored('CURRENCY_RULE_CONFIG').currencyName ?? '')

export function cardOf(
  record: DisplayRecord,
  settings: CardSettings,
  style: number,
  payIsOpen: boolean,
  translate: (key: string) => string,
): Card {
  const { showPaymentInfo, showMarking, showStudyTimes } = settings
  // The record's kind must be in the table; resolveRows drops rows of other kinds beforehand.
  const kind = kinds[record.dataType]!
  const isPriced = badges[record.label as number] !== undefined
  const isPayList = style === 3
  // Style 4 shows no pay at all; style 3 shows it without showPaymentInfo, but still needs
  // payIsOpen.
  const showsPay = payIsOpen && style !== 4 && (isPayList || Boolean(showPaymentInfo))
  // Outside style 3, stars give way to payment: with showPaymentInfo on and label 0, 1 or 2 there
  // are none.
  const mayHaveStars = Boolean(showMarking) && (isPayList || !showPaymentInfo || !isPriced)
  // Kind 13 gets no stars, but statistics goes by mayHaveStars, so its row stays.
  const stars = mayHaveStars && record.dataType !== 13
  return {
    record,
    titleKey: kind.titleKey,
    cover: kind.cover,
    badge: showsPay ? badges[record.label as number] : undefined,
    price: showsPay && (isPriced || (isPayList && record.coin)) ? priceOf(record) : undefined,
    currencyName: currencyNameOf(record, translate),
    stars,
    statistics: !isPayList || mayHaveStars || Boolean(showStudyTimes),
    information: showsPay || stars || Boolean(showStudyTimes),
  }
}
