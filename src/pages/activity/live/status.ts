import '@/locales/lives'
import type { LiveDetail } from '@/apis/live/types'
import { clockNow } from '@/commons/utils/serverClock'
import { $t } from '@/commons/texts/i18n'

/** The fourth state is that of a recording in lists, and of an open room before its class in what visitors see. */
export function statusText({ status, startTime }: Pick<LiveDetail, 'status' | 'startTime'>): string {
  if (status === 4 && startTime > clockNow()) return $t('activityStrings.gensee.soon')
  return $t('activityStrings.gensee.status')[status] ?? ''
}
export const statusClass = (status?: number) => ({ 0: 'look', 1: 'look', 2: 'in', 3: 'end', 4: 'end-look' } as Record<number, string>)[status ?? -1] ?? ''

/** "1h30min"; nothing for 0. */
export function durationText(estimateDuration: number | string = 0): string {
  const minutes = Math.floor(Number(estimateDuration)) || 0
  const hours = Math.floor(minutes / 60)
  return `${hours ? `${hours}h` : ''}${minutes % 60 ? `${minutes % 60}min` : ''}`
}
