import { rootPath } from './files/pictures'
import { coinTradeType, coinType, english } from './texts/coinTypes'
import { i18n } from './texts/i18n'
import { getFilePreviewUrl } from './commonMethods'
import { dateFormat, type TimeValue } from './utils/time'

export { getCoverUrl } from './files/defaultCovers'
export { imgRedirectToCDN, rootPath } from './files/pictures'

/** Address of a picture that is named by its file id or by its path. */
export const getImageIdPath = (reference?: string | null): string =>
  reference && /^[\w-]+$/.test(reference) ? getFilePreviewUrl(reference) : rootPath(reference)

const letters: Record<string, string> = { YYYY: 'Y', MM: 'm', DD: 'd', HH: 'H', hh: 'H', mm: 'i', ss: 's' }

/** "2024-03-05", or by a pattern such as "YYYY.MM.DD hh:mm". */
export const toDate = (time: TimeValue, pattern = 'YYYY-MM-DD'): string =>
  time
    ? dateFormat(
        time,
        pattern.replace(/YYYY|MM|DD|HH|hh|mm|ss/g, part => letters[part]),
      )
    : ''

/** "06-09" */
export const monthDay = (time?: TimeValue): string => (time ? dateFormat(time, 'm-d') : '')

/**
 * A count with the mark of its unit, which may stand smaller: above ten thousand 12345 is 1.23 and "万". A missing number is 0.
 * Who doesn't read Chinese gets the number itself.
 */
export function thousandParts(value?: number | string | null): { figure: string; unit: string } {
  const number = Number(value) || 0
  if (i18n.locale !== 'zh') return { figure: number.toLocaleString('en-US'), unit: '' }
  // Cut in this order, as on the platform's other screens: both show the same last digit.
  return number > 10_000
    ? { figure: String(Math.floor((number / 10_000) * 100) / 100), unit: '万' }
    : { figure: String(number), unit: '' }
}
export const getThousand = (value?: number | string | null): string => {
  const { figure, unit } = thousandParts(value)
  return figure + unit
}

/** Day and minute as the chosen language writes them. */
export const processedI18nTime = (time?: number | null): string =>
  time ? new Intl.DateTimeFormat(i18n.locale, { dateStyle: 'medium', timeStyle: 'short' }).format(time) : ''

/** An average of 0 to 100 as a score of 0 to 10. */
export const formatScore = (average?: number | string | null): string => ((Number(average) || 0) / 10).toFixed(1)

/** Large counts in short: "1.2万", "12k". */
export function numberWithUnit(count?: number | string | null): string {
  const number = Number(count) || 0
  const [size, unit] = i18n.locale === 'zh' ? [10_000, '万'] : [1000, 'k']
  return number < size ? String(number) : `${Math.floor(number / (size / 10)) / 10}${unit}`
}

const tables = { coinTradeType, coinType }
export const typeToText = (code: string | number, table: keyof typeof tables) =>
  (i18n.locale === 'en' ? english : tables)[table][code]
