/*
 * Maps intention codes to a text key and to the kind of waiting message shown meanwhile. The table
 * holds keys, not translated texts, and a code it lacks gives undefined, so lookups need a
 * fallback.
 */
import { $t } from '@/commons/texts/i18n'
import type { LoadingType } from './conversation'

/** What a question may want. */
export const intentions: Record<string, { label: string; loadingType: LoadingType } | undefined> = {
  QA: { label: 'jux.548010091257925632', loadingType: 'think' },
  SEARCH: { label: 'jux.548010361819893760', loadingType: 'searchSource' },
  TODO_TASK: { label: 'jux.548010647040954368', loadingType: 'search' },
  STUDY_TASK: { label: 'jux.548010715890454528', loadingType: 'search' },
  PPT: { label: 'jux.558062937038786560', loadingType: 'create' },
  TEACHING_PLAN: { label: 'jux.572340975062618112', loadingType: 'create' },
  COURSE_SUMMARY: { label: 'jux.631703231986274304', loadingType: 'course' },
  COURSEWARE_SUMMARY: { label: 'jux.631703357773451264', loadingType: 'courseware' },
}

/**
 * Translates at each call. "QA" gives the text of its key, while a code without an entry comes
 * back unchanged.
 */
export const labelOf = (intention: string) => (intentions[intention] ? $t(intentions[intention].label) : intention)

/** Nothing is sent for these: they are told to be carried out on a computer. */
export const isOnComputersOnly = (intention?: string) => intention === 'PPT' || intention === 'TEACHING_PLAN'
