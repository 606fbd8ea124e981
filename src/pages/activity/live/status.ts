/*
 * Turns a live class's status number and its estimated minutes into display text, with an empty
 * string where there is nothing to show.
 */
import '@/locales/lives'
import type { LiveDetail } from '@/apis/live/types'
import { $t } from '@/commons/texts/i18n'

export const statusText = (status: number): string => $t('activityStrings.gensee.status')[status] ?? ''
export const isAhead = (live?: Pick<LiveDetail, 'status'>) => live !== undefined && [0, 1, 5].includes(live.status)

/** "1h30min"; nothing for 0. */
export function durationText(estimateDuration: number | string = 0): string {
  // Unreadable text gives NaN and counts as 0; "90.7" becomes 90, hence "1h30min".
  const minutes = Math.floor(Number(estimateDuration)) || 0
  const hours = Math.floor(minutes / 60)
  return `${hours ? `${hours}h` : ''}${minutes % 60 ? `${minutes % 60}min` : ''}`
}
