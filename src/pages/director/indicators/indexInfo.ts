import type { IndicatorRow } from '@/apis/director'
import { $t, i18n } from '@/commons/texts/i18n'

/** Kinds of teaching, as the panels name them. */
const types: Record<number, string | undefined> = {
  1: 'jux.train.110401',
  2: 'jux.common.property.resourcetype.06',
  3: 'jux.authorization.type.05',
  4: 'jux.common.property.resourcetype.06',
}
export const typeLabel = ({ businessType = 0 }: IndicatorRow) =>
  types[businessType] ? ($t(types[businessType]!) as string) : ''

/** Length of lessons, from minutes: hours as soon as there is one. */
export function teachingTimeText(minutes = 0): string | number {
  if (!(minutes > 0)) return 0
  const unit = $t('jux.common.property.110404')
  if (minutes < 60) return `+${minutes}${unit}`
  const rest = Math.floor(minutes % 60)
  return `+${Math.floor(minutes / 60)}${$t('jux.common.property.unit.02')}${rest ? `${i18n.locale === 'zh' ? '' : ' '}${rest}${unit}` : ''}`
}

/** Satisfaction in percent with two decimals; it is sent in hundredths of a percent. */
export const satisfactionText = ({ satisfaction = 0 }: IndicatorRow) => (satisfaction / 100).toFixed(2)
