import { $t } from '@/commons/texts/i18n'

type Code = string | number

/** Tables are made anew at each call, so that computed values follow the language. */
const texts = (keys: Record<Code, string>): Record<Code, string> =>
  Object.fromEntries(Object.entries(keys).map(([code, key]) => [code, $t(key)]))

/** Activities by business code; `ui` names their icon. */
export const businessType = (): Record<Code, { name: string; ui: string } | undefined> => ({
  0: { name: $t('jux.1067696'), ui: 'mianshou' },
  1: { name: $t('jux.105054'), ui: 'kaoshi' },
  2: { name: $t('jux.105199'), ui: 'pinggu' },
  3: { name: $t('jux.105051'), ui: 'diaoyan' },
  4: { name: $t('jux.105059'), ui: 'zhibo' },
  5: { name: $t('jux.202417'), ui: 'zuoye' },
  6: { name: $t('jux.105089'), ui: 'qita' },
  7: { name: $t('jux.1067697'), ui: 'kaohekaoshi' },
  8: { name: $t('jux.203056'), ui: '在线课程' },
  10: { name: $t('jux.105059'), ui: 'zhibo' },
})

const shareKeys = {
  1: 'jux.105055',
  2: 'jux.105075',
  3: 'jux.105100',
  4: 'jux.105059',
  5: 'jux.105138',
  6: 'jux.105051',
  8: 'jux.105090',
  9: 'jux.105086',
  10: 'jux.105086',
  11: 'jux.105079',
  14: 'jux.105081',
}

/** What stands before the title of a shared link, by its type. */
export const shareType = (): Record<Code, string | undefined> =>
  Object.fromEntries(Object.entries({ 7: 'APP', ...texts(shareKeys) }).map(([code, label]) => [code, `【${label}】`]))

/** Status tags of activities. Only for callers from outside. */
export const actStatusMap = (): Record<Code, { text: string; bg: string } | undefined> => ({
  1: { text: $t('jux.1074170'), bg: 'tips-2' },
  2: { text: $t('jux.105157'), bg: 'tips-4' },
  3: { text: $t('jux.105153'), bg: 'tips-4' },
  4: { text: $t('jux.105162'), bg: 'tips-2' },
  5: { text: $t('jux.105229'), bg: 'tips-4' },
  6: { text: $t('jux.105161'), bg: 'tips-2' },
  7: { text: $t('jux.105247'), bg: 'tips-3' },
  8: { text: $t('jux.105144'), bg: 'tips-3' },
})

/** Labels of the numbers 1 to 20. */
export const researchChineseNum = (): string[] =>
  [
    105271, 105272, 105273, 105274, 105275, 105276, 203007, 203008, 203009, 203010, 203030, 203031, 203032, 203033,
    203034, 203035, 203036, 203037, 203038, 203039,
  ].map(number => $t(`jux.${number}`))

/** Filter of activity lists; the first entry means all kinds. */
export const filterType = (): { id?: number; name: string }[] => [
  { name: $t('jux.105209') },
  { id: 8, name: $t('jux.105055') },
  { id: 1, name: $t('jux.105054') },
  { id: 7, name: $t('jux.1067697') },
  { id: 2, name: $t('jux.105199') },
  { id: 3, name: $t('jux.105051') },
  { id: 4, name: $t('jux.105059') },
  { id: 5, name: $t('jux.202417') },
  { id: 9, name: $t('jux.104343') },
]

/** Exam questions by type. Only for callers from outside. */
export const q_type = (): Record<Code, string> => $t('questionTypes')

/** Path segment of the ranking services by period. */
export const dataRangeMap = (): Record<Code, string> => ({
  0: 'total',
  1: 'year',
  2: 'month',
  3: 'week',
  4: 'day',
  5: 'quarter',
})
