import '@/locales/classes'
import { $t } from '@/commons/texts/i18n'

/** What an activity is called, or a section; a kind that the client doesn't know has no label. */
export const activityKindName = (kind: number): string => $t('trainStrings.stateKey.businessType')[kind]?.name ?? ''
export const sectionKindName = (kind: number): string => $t('trainStrings.stateKey.activitySectionsBType')[kind] ?? ''
