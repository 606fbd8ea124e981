import '@/locales/study'
import type { PriceInfo } from '@/apis/course-study/types'
import { tryJson } from '@/commons/network/json'
import { rootVm } from '@/commons/root'
import { loadDialog } from '@/commons/screen/confirmBox'
import { storage } from '@/commons/storage'
import { $t } from '@/commons/texts/i18n'

export type { PriceInfo }

const key = 'CURRENCY_RULE_CONFIG'
const money = '元'
const goods = ['学币', '会员卡', '课程', '专题', '班级']

/** Unit of a price: money, or the platform's own currency as the company calls it. */
export function currencyName(inMoney: boolean): string {
  if (inMoney) return money
  const rule = storage.json<{ currencyName?: string }>(key)
  return rule?.currencyName || tryJson<{ currencyName?: string }>(rootVm.$store.state.sys.ruleConfigAll[key]?.value, {}).currencyName || ''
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
  const toPay = { message: `${goods[goodsType] ?? ''}需支付`, price: priceOf(discountCoin), pay: '立即购买', giveUp: '暂不支付' }
  switch (tipStatus) {
    case 2: return { message: '需开通会员才可观看', pay: '开通会员', giveUp: '暂不开通' }
    case 3: return { message: '你的会员已过期，需开通会员', pay: '开通会员', giveUp: '暂不开通' }
    case 4: return { ...toPay, unit: currencyName(false) }
    case 5: return { ...toPay, unit: money }
    case 6: return { message: '会员权益即将生效，请耐心等待', pay: '立即购买', giveUp: '暂不支付' }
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
export function feeLines({ payType, coin = 0, discountCoin = 0, tipStatus = 0, cardName, notShowDiscount, isFree }: FeeInfoProps): FeeLines {
  const unit = currencyName(payType === 2 || tipStatus === 5)
  if (payType === 3 || [2, 3].includes(tipStatus)) return { main: '会员免费', card: cardName }
  if (isFree) return { main: '免费', former: discountCoin === coin ? undefined : priceOf(coin) + unit }
  if (!coin) return {}
  if (discountCoin === coin) return { main: priceOf(coin), unit }
  return { main: priceOf(discountCoin), unit, former: notShowDiscount ? undefined : priceOf(coin) }
}

/** Nothing can be paid on a phone. */
export async function tellPayment() {
  const { showDialog } = await loadDialog()
  await showDialog({ title: $t('studyStrings.fee.pay'), message: $t('studyStrings.fee.payText') }).catch(() => {})
}
