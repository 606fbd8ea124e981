import { numberWithUnit } from '@/commons/filters'
import { i18n, $t } from '@/commons/texts/i18n'
import { coinName } from '@/composables/coinName'

/** "1,234.56学币/年" */
export const yearlyPrice = (price = 0) =>
  Number(price) === 0
    ? $t('community.free')
    : `${(Number(price) / 100).toLocaleString(i18n.locale)}${coinName()}${$t('community.perYear')}`

/** A count in short: from ten thousand on only the whole ten thousands. */
export const wholeCount = (count: number | string = 0) =>
  i18n.locale !== 'zh'
    ? numberWithUnit(count)
    : Number(count) < 10_000
      ? String(count)
      : `${Math.floor(Number(count) / 10_000)}万`
