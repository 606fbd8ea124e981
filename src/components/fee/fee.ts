import '@/locales/study'
import type { PriceInfo } from '@/apis/course-study/types'
import { tryJson } from '@/commons/network/json'
import { loadDialog } from '@/commons/screen/confirmBox'
import { storage } from '@/commons/storage'
import { $t } from '@/commons/texts/i18n'
import { store } from '@/store'

export type { PriceInfo }

const key = 'CURRENCY_RULE_CONFIG'
const text = (name: string, params?: Record<string, string>) => $t(`studyStrings.fee.${name}`, params)

/** Unit of a price: money, or the platform's own currency as the company calls it. */
export function currencyName(inMoney: boolean): string {
  if (inMoney) return text('money')
  const rule = storage.json<{ currencyName?: string }>(key)
  return (
    rule?.currencyName ||
    tryJson<{ currencyName?: string }>(store.state.sys.ruleConfigAll[key]?.value, {}).currencyName ||
    ''
  )
}

/** Prices travel in hundredths. */
export const priceOf = (coin = 0) => String(coin / 100)

export interface FeeTexts {
  message: string
  /** What is to be paid, which stands after the message. */
  price?: string
  unit?: string
  pay: string
  giveUp: string
}

/** What the fee dialog says; nothing where nothing is to be paid. */
export function feeTexts({ tipStatus, goodsType = 0, discountCoin }: Partial<PriceInfo>): FeeTexts | undefined {
  const toPay = {
    message: text('toPay', { goods: $t('studyStrings.fee.goods')[goodsType] ?? '' }),
    price: priceOf(discountCoin),
    pay: text('buy'),
    giveUp: text('notNow'),
  }
  switch (tipStatus) {
    case 2:
      return { message: text('membersOnly'), pay: text('join'), giveUp: text('notJoin') }
    case 3:
      return { message: text('expired'), pay: text('join'), giveUp: text('notJoin') }
    case 4:
      return { ...toPay, unit: currencyName(false) }
    case 5:
      return { ...toPay, unit: text('money') }
    case 6:
      return { message: text('soon'), pay: text('buy'), giveUp: text('notNow') }
  }
}

export interface FeeLines {
  main?: string
  unit?: string
  /** Under the main text. */
  card?: string
  /** The price before the discount. */
  former?: string
}

export interface FeeInfoProps {
  /** 2: priced in money, 3: for members only. */
  payType?: number
  coin?: number
  discountCoin?: number
  tipStatus?: number
  cardName?: string
  notShowDiscount?: boolean
  isFree?: boolean
}

/** What a price block shows. */
export function feeLines({
  payType,
  coin = 0,
  discountCoin = 0,
  tipStatus = 0,
  cardName,
  notShowDiscount,
  isFree,
}: FeeInfoProps): FeeLines {
  const unit = currencyName(payType === 2 || tipStatus === 5)
  if (payType === 3 || [2, 3].includes(tipStatus)) return { main: text('freeForMembers'), card: cardName }
  if (isFree) return { main: text('free'), former: discountCoin === coin ? undefined : priceOf(coin) + unit }
  if (!coin) return {}
  if (discountCoin === coin) return { main: priceOf(coin), unit }
  return { main: priceOf(discountCoin), unit, former: notShowDiscount ? undefined : priceOf(coin) }
}

/** Nothing can be paid on a phone. */
export async function tellPayment() {
  const { showDialog } = await loadDialog()
  await showDialog({ title: $t('studyStrings.fee.pay'), message: $t('studyStrings.fee.payText') }).catch(() => {})
}
