import { $t } from '@/commons/texts/i18n'

/** A column of the recommend tab. `num` is its `type`, as the tab strip reads it. */
export interface Column {
  name: string
  type: number
  num: number
  recomType?: number
  fixed?: boolean
}

export const following = 1
export const home = 2
export const hot = 3

/** What the server calls the scene of each column. */
export const modeCodes: Record<number, string> = {
  [following]: 'follow',
  [home]: 'home',
  [hot]: 'hot',
  4: 'course',
  5: 'subject',
  6: 'live',
  7: 'exam',
  8: 'class',
  9: 'activity',
  10: 'research',
  11: 'match',
  12: 'knowledge',
  13: 'question',
  14: 'article',
}
const fixed = [following, home, hot]

/** Columns of one kind of resource recommend what bears this code. */
const recomTypes: Record<number, number> = { 4: 1, 5: 2, 6: 3, 7: 4, 8: 5, 9: 6, 10: 7, 11: 8, 12: 9, 13: 10, 14: 12 }

const columnOf = (type: number): Column => ({
  name: $t(`recommendStrings.columns.${modeCodes[type]}`),
  type,
  num: type,
  ...(fixed.includes(type) ? { fixed: true } : { recomType: recomTypes[type] }),
})

export const allColumns = () => Object.keys(modeCodes).map(Number).map(columnOf)
export const firstColumns = () => fixed.map(columnOf)

/** Stored columns in today's language; what this client doesn't know is left out. */
export const renewed = (columns: Column[]) =>
  columns.filter(column => modeCodes[Number(column?.type)]).map(({ type }) => columnOf(Number(type)))
