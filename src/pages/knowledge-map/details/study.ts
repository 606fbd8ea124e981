/*
 * Turns a text and a state of study into short strings for display.
 */
import type { StudySituation } from '@/apis/knowledgeMap'
import { $t } from '@/commons/texts/i18n'

/**
 * The dots come on top of `most` characters.
 */
export const shortened = (text = '', most: number) => (text.length > most ? `${text.slice(0, most)}...` : text)

/** How much of the tasks is done. */
export const completion = ({ finishNum = 0, totalNum }: StudySituation) =>
  totalNum ? `${finishNum}/${totalNum}` : $t('knowledgeMapStrings.unplanned')
