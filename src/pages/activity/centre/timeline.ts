import type { ActivityRow } from '@/apis/activityCentre'
import { dateFormat, getDayName } from '@/commons/utils/time'

export const pageSize = 50
const sliceSize = 20

type Order = (one: ActivityRow, other: ActivityRow) => number
export const soonestFirst: Order = (one, other) => one.startTime - other.startTime
export const lastEndedFirst: Order = (one, other) => other.endTime - one.endTime

/** Fetches pages and hands them out in slices; a row that moved to another page meanwhile is not shown twice. Without an order the server's holds. */
export function makeSource(fetchPage: (page: number) => Promise<ActivityRow[]>, order?: Order) {
  const cache: ActivityRow[] = []
  const seen = new Set<string>()
  let page = 1
  let isLast = false
  return {
    isDone: () => isLast && !cache.length,
    async next(count: number) {
      while (cache.length < count && !isLast) {
        const rows = await fetchPage(page)
        page++
        isLast = rows.length < pageSize
        for (const row of rows) {
          const key = `${row.dataType}/${row.id}`
          if (!seen.has(key)) cache.push(row)
          seen.add(key)
        }
        if (order) cache.sort(order)
      }
      return cache.splice(0, count)
    },
  }
}
export type Source = ReturnType<typeof makeSource>

/** The next rows of several sources, one after the other. What came before a failure is handed out; the next slice meets it again. */
export async function nextSlice(sources: Source[]): Promise<{ rows: ActivityRow[], isLast: boolean }> {
  const rows: ActivityRow[] = []
  try {
    for (const source of sources) if (rows.length < sliceSize) rows.push(...await source.next(sliceSize - rows.length))
  } catch (failure) {
    if (!rows.length) throw failure
  }
  return { rows, isLast: sources.every(source => source.isDone()) }
}

export interface Group { group: 'inProgress' | 'comeUp' | number, rows: ActivityRow[] }

/** What begins today or tomorrow stands under its time; everything later together. */
const groupOf = ({ dataGroup, startTime }: ActivityRow): Group['group'] => {
  if (dataGroup === 0) return 'inProgress'
  return getDayName(startTime, true) <= 1 ? startTime : 'comeUp'
}

export function groupRows(rows: ActivityRow[]): Group[] {
  const groups: Group[] = []
  for (const row of rows) {
    const group = groupOf(row)
    const found = groups.find(other => other.group === group)
    if (found) found.rows.push(row)
    else groups.push({ group, rows: [row] })
  }
  return groups
}

export const timeLabel = (time: number) => `${getDayName(time)} ${dateFormat(time, 'H:i')}`
