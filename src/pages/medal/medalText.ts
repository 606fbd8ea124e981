/*
 * Builds the texts of a medal: its name, its condition and the description on its card. The code
 * of the condition leads through `medalConditionType` to a key, which the caller's translator
 * turns into text. The special medal has no row there, so the functions for card and condition
 * handle it before they turn to `getDescText`.
 */
import type { Medal } from '@/apis/medal'

export type TextType = 'nameText' | 'conditionText' | 'cardDesc' | 'levelDesc'

interface Translator {
  $t: (key: string, params?: Record<string, string | number>) => string
}

const special = 13
const texts = (conditionText: string, cardDesc: string): Partial<Record<TextType, string>> => ({
  conditionText,
  cardDesc,
})

/** Keys of what a medal is given for, by the code of its condition. */
export const medalConditionType: Record<string, Partial<Record<TextType, string>> | undefined> = {
  1: texts('jux.310575754503131136', 'jux.310575789382963200'),
  2: texts('jux.310575963157172224', 'jux.310575855569080320'),
  3: texts('jux.310576008568901632', 'jux.310576043692003328'),
  4: texts('jux.101939', 'jux.310576113036431360'),
  5: texts('jux.310576159169581056', 'jux.310576194712113152'),
  6: texts('jux.310576240702656512', 'jux.310576274684907520'),
  7: texts('jux.310576312890822656', 'jux.310576346864685056'),
  8: texts('jux.310576391831818240', 'jux.310576432080359424'),
  9: texts('jux.310576469250281472', 'jux.310576502003601408'),
  10: texts('jux.310576538938642432', 'jux.310576584228737024'),
  11: texts('jux.310576624397586432', 'jux.310576670069362688'),
  12: texts('jux.310576712146620416', 'jux.310576752906866688'),
}

/**
 * The code may come as text, so "13" has to count as 13.
 */
export const isSpecial = ({ condition }: Medal) => Number(condition) === special

/** How a medal is won; empty for a condition that this client doesn't know yet. */
export function getDescText({
  vm,
  condition,
  type,
  params,
}: {
  vm: Translator
  condition?: number | string
  type: TextType
  params?: (string | number)[]
}): string {
  // A missing condition looks up the empty key and finds nothing. The table holds no `nameText` or
  // `levelDesc`, so these types give an empty text as well.
  const key = medalConditionType[condition ?? '']?.[type]
  // Turns the list into an object keyed by position: [5, "场"] becomes { 0: 5, 1: "场" }, so the
  // texts must name their gaps 0 and 1.
  return key ? vm.$t(key, params && Object.fromEntries(Object.entries(params))) : ''
}

/**
 * The quantity goes first and the unit second, as the gaps 0 and 1 expect; a missing one is passed
 * as an empty text.
 */
export const getCardDesc = ({ vm, item }: { vm: Translator; item: Medal }): string =>
  isSpecial(item)
    ? vm.$t('jux.310566398705405952')
    : getDescText({
        vm,
        condition: item.condition,
        type: 'cardDesc',
        params: [item.levelQuantity ?? '', item.upperLimitUnit ?? ''],
      })

/** Only for callers from outside. */
export const getCardDescEntry = ({ item }: { item: Medal }) => medalConditionType[item.condition ?? '']?.cardDesc
/**
 * An empty `name` also gives way to `medalName`, which `??` wouldn't do.
 */
export const getNameText = ({ item }: { item: Medal }) => item.name || item.medalName || ''
export const getConditionText = ({ vm, item }: { vm: Translator; item: Medal }): string =>
  isSpecial(item) ? '' : getDescText({ vm, condition: item.condition, type: 'conditionText' })
