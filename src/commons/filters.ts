import { rootPath } from './files/pictures'
import { coinTradeType, coinType } from './texts/coinTypes'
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
  time ? dateFormat(time, pattern.replace(/YYYY|MM|DD|HH|hh|mm|ss/g, part => letters[part])) : ''

/** "06-09" */
export const monthDay = (time?: TimeValue): string => time ? dateFormat(time, 'm-d') : ''

/** "12,345"; a missing number is 0. */
export const getThousand = (value?: number | string | null): string => (Number(value) || 0).toLocaleString('en-US')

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
export const typeToText = (code: string | number, table: keyof typeof tables) => tables[table][code]
