/*
 * Turns study records from the server into rows that the list can show, and sort rules into
 * choices and request fields. The value of a choice, such as "1-desc", carries both rule and
 * direction; orderOf splits it again, so both must keep to that form. A fetched page goes through
 * prepare, which asks for progress and section counts by id and hands them with each record to
 * normalised. Sample rows are made up without any request.
 */
import { isGuest } from '../../common/guestBrowseGuard'
import type { Choice } from '../activity/activities'
import type { ListPage } from '../paging'
import { sectionCountApi, studyProgressApi, type StudyRecord } from '../requests'

export interface StudyRow extends StudyRecord {
  finishStatus?: number | string
  section?: number
  currencyName?: string
}

const inMoney = 2
const ruleNames: Record<string, string | undefined> = { 0: 'jux.107389', 1: 'jux.107390', 2: 'jux.107658' }

export interface SortOption {
  id: string
  label: string
  value: string
}

/** Orders to choose from: those of the first three rules that this list knows, each in both directions. */
export const getSortRuleOptions = (
  rules: (string | number)[] = [],
  translate: (key: string, params?: Record<string, string>) => string,
): SortOption[] =>
  rules
    .slice(0, 3)
    .map(String)
    .flatMap(id => {
      // The rules are cut to three before this lookup, so an id without a name uses up a place: 3,
      // 0, 1, 2 offers only 0 and 1.
      const name = ruleNames[id]
      return name
        ? [
            { id, value: `${id}-asc`, label: translate('jux.214177318367793152', { 1: translate(name) }) },
            { id, value: `${id}-desc`, label: translate('jux.214177960855474176', { 1: translate(name) }) },
          ]
        : []
    })
export const asChoices = (options: SortOption[]): Choice[] =>
  options.map(({ value, label }) => ({ id: value, name: label }))

/** Field and direction as requests carry them: 1 ascending, 2 descending. */
export interface SortOrder {
  order?: 1 | 2
  orderBy?: string
}
export function orderOf(value = ''): SortOrder {
  // An empty value gives no sort fields at all; any direction but "desc" counts as ascending.
  const [orderBy, direction] = value.split('-')
  return value ? { orderBy, order: direction === 'desc' ? 2 : 1 } : {}
}

/** The server counts prices in hundredths. A new row each time: the server's own may be shown again. */
export const normalised = (
  row: StudyRecord,
  currency = '',
  finishStatus?: number | string,
  section?: number,
): StudyRow => ({
  ...row,
  finishStatus,
  section,
  avgScore: row.avgScore || 0,
  credit: row.credit ?? '-',
  courseHour: row.courseHour ?? '-',
  coin: (row.coin || 0) / 100,
  discountCoin: (row.discountCoin || 0) / 100,
  currencyName: row.payType === inMoney ? '元' : currency,
})

/** Adds how far the member is; a list without it is better than none. */
export async function prepare(page: ListPage<StudyRecord>, currency?: string): Promise<ListPage<StudyRow>> {
  const rows = page.items?.filter(Boolean) ?? []
  if (!rows.length) return { ...page, items: [] }
  const ids = rows.map(({ id }) => id).join(',')
  // Both requests count together: if one rejects, progress and sections are both undefined, and
  // the rows appear without either. Guests skip the progress request.
  const [progress, sections] = await Promise.all([isGuest() ? [] : studyProgressApi(ids), sectionCountApi(ids)]).catch(
    (): [] => [],
  )
  // Ids become strings on both sides, as a Map doesn't match 7 with "7". Without progress the Map
  // is empty.
  const finishOf = new Map(progress?.map(({ courseId, finishStatus }) => [String(courseId), finishStatus]))
  return {
    ...page,
    items: rows.map(row => normalised(row, currency, finishOf.get(String(row.id)), sections?.[row.id])),
  }
}

const kinds: Record<string, string> = { 1: 'jux.113561', 2: 'jux.113625' }
/**
 * A whole number from 0 to limit - 1, and 0 for a limit of 0, so the discount price of a sample
 * never exceeds its price.
 */
const upTo = (limit: number) => Math.floor(Math.random() * limit)

/** What the layout designer shows. */
export function sampleRows(
  count: number,
  range: (string | number)[],
  translate: (key: string) => string,
  currencyName?: string,
): ListPage<StudyRow> {
  const items = Array.from({ length: count }, (_, index): StudyRow => {
    // The kinds take turns: [1, 2] and three rows give 1, 2, 1. With an empty range the index is
    // NaN and the kind falls back to 1.
    const resourceType = String(range[index % range.length] ?? 1)
    const coin = upTo(1000)
    return {
      id: (Date.now() + index).toString(36),
      name: translate(kinds[resourceType]),
      resourceType,
      section: 10,
      visits: 66,
      courseHour: 10,
      finishStatus: '4',
      credit: 6,
      avgScore: upTo(100),
      label: Math.random() < 0.7 ? upTo(3) : undefined,
      coin,
      discountCoin: upTo(coin),
      currencyName,
    }
  })
  return { items, recordCount: count }
}
