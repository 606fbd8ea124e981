/*
 * Prepares what is shown of goods and prices: the address of a cover, the name and rate of the
 * coins, and the text of an amount. `priceText` takes its unit from `currencySettings` unless the
 * caller passes one, so the settings are read anew at such a call.
 */
import '@/locales/knowledgePay'
import type { GoodsType } from '@/apis/knowledge-pay'
import { getModuleCoverUrl } from '@/commons/files/covers'
import { tryJson } from '@/commons/network/json'
import { joinUrl } from '@/commons/network/url'
import { getLocalBackendUrl } from '@/commons/settings'
import { storage } from '@/commons/storage'
import { $t } from '@/commons/texts/i18n'
import { store } from '@/store'

const folder = 'engine/images/pc-knowledge-payment'
const covers: Record<GoodsType, string> = {
  0: 'coin.png',
  1: 'vip-card.png',
  2: 'default_course.jpg',
  3: 'default_spceial.jpg',
  4: 'default_train.jpg',
}
/** Member cards may have one of the platform's own covers. */
const cardCovers: Record<string, string | undefined> = {
  default_1: 'vip-card-yellow.png',
  default_2: 'vip-crown.png',
  default_3: 'vip-icon.png',
}

export function getDefaultCover(goodsType: GoodsType = 2, cover = ''): string {
  // The names of card covers hold for type 1 alone; with another type the same text goes to
  // `getModuleCoverUrl` like any other cover.
  const ownCover = goodsType === 1 && cardCovers[cover]
  if (ownCover) return joinUrl(getLocalBackendUrl(), `${folder}/card-default/${ownCover}`)
  return cover
    ? getModuleCoverUrl(cover, 'knowledge-pay')
    : joinUrl(getLocalBackendUrl(), `${folder}/default/${covers[goodsType] ?? covers[2]}`)
}

const key = 'CURRENCY_RULE_CONFIG'

/** What the company calls its coins, and how many one unit of money buys. */
export function currencySettings(): { currencyName: string; exchangeRate: number } {
  // Spread last, the stored rule wins field by field over the one in the store; a field that it
  // lacks is still taken from there.
  const rule = { ...tryJson<object>(store.state.sys.ruleConfigAll[key]?.value, {}), ...storage.json<object>(key) } as {
    currencyName?: string
    exchangeRate?: number | string
  }
  return {
    currencyName: rule.currencyName || $t('knowledgePayStrings.currency'),
    exchangeRate: Number(rule.exchangeRate) > 0 ? Number(rule.exchangeRate) : 10,
  }
}

export interface Price {
  unitType?: number
  amount?: number
}

/** Amounts travel in hundredths; `unitType` 2 is money. One that isn't known is "-". */
export const priceText = (
  { unitType, amount = NaN }: Price,
  decimals?: number,
  unit = currencySettings().currencyName,
) => {
  // The default NaN ends here too, so a missing amount gives "-" while 0 is shown as a price.
  if (!Number.isFinite(amount)) return '-'
  // An amount of 1250 gives "12.5" without `decimals` and "12.50" with 2.
  const number = decimals === undefined ? String(amount / 100) : (amount / 100).toFixed(decimals)
  return unitType === 2 ? `￥${number}` : `${number} ${unit}`
}
