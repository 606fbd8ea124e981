import { i18n } from '@/commons/texts/i18n'
import { zh } from './zh'

/** Shipped texts. Chinese is always there: it stands in for what another language lacks. */
export async function loadShippedTexts(locale: string) {
  i18n.mergeMessages('zh', zh)
  if (locale === 'en') i18n.mergeMessages('en', (await import('./en')).en)
}
