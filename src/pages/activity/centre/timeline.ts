import type { ActivityRow } from '@/apis/activityCentre'
import { dateFormat, getDayName } from '@/commons/utils/time'
import { soundRows } from '@packages/utils/rows'

export const pageSize = 50
export const sliceSize = 20

/** Kinds count their ids apart. */
export const keyOf = ({ dataType, id }: ActivityRow) => `${dataType}/${id}`

type Order = (one: ActivityRow, other: ActivityRow) => number
export const soonestFirst: Order = (one, other) => one.startTime - other.startTime
export const lastEndedFirst: Order = (one, other) => other.endTime - one.endTime

type FetchPage = (page: number) => Promise<ActivityRow[]>

/** What has come from a service and isn't shown yet. Reading it leaves it as it is, so that the same slice may be asked for twice. */
export interface Source {
  fetchPage: FetchPage
  order?: Order
  waiting: ActivityRow[]
  seen: string[]
  page: number
  isLast: boolean
}

/** Rows by their time. Without an order the server's holds. */
export const makeSource = (fetchPage: FetchPage, order?: Order): Source => ({
  fetchPage,
  order,
  waiting: [],
  seen: [],
  page: 1,
  isLast: false,
})

const isDone = ({ isLast, waiting }: Source) => isLast && !waiting.length

/** Takes rows from a source; one that moved to another page meanwhile is not shown twice. */
async function take(source: Source, count: number): Promise<{ rows: ActivityRow[]; source: Source }> {
  const waiting = [...source.waiting]
  const seen = new Set(source.seen)
  let { page, isLast } = source
  while (waiting.length < count && !isLast) {
    const rows = await source.fetchPage(page)
    page++
    isLast = rows.length < pageSize
    for (const row of soundRows(rows)) {
      const key = keyOf(row)
      if (!seen.has(key)) waiting.push(row)
      seen.add(key)
    }
    if (source.order) waiting.sort(source.order)
  }
  return { rows: waiting.splice(0, count), source: { ...source, waiting, seen: [...seen], page, isLast } }
}

/** The next rows of several sources, one after the other. What came before a failure is handed out; the next slice meets it again. */
export async function nextSlice(
  sources: Source[],
): Promise<{ rows: ActivityRow[]; sources: Source[]; isLast: boolean }> {
  const rows: ActivityRow[] = []
  const left = [...sources]
  try {
    for (const [index, source] of sources.entries()) {
      if (rows.length >= sliceSize) break
      const taken = await take(source, sliceSize - rows.length)
      rows.push(...taken.rows)
      left[index] = taken.source
    }
  } catch (failure) {
    if (!rows.length) throw failure
  }
  return { rows, sources: left, isLast: left.every(isDone) }
}

export interface Group {
  group: 'inProgress' | 'comeUp' | number
  rows: ActivityRow[]
}

/** What begins today or tomorrow stands under its time; everything later together. */
const groupOf = ({ dataGroup, startTime }: ActivityRow): Group['group'] => {
  if (dataGroup === 0) return 'inProgress'
  return startTime && getDayName(startTime, true) <= 1 ? startTime : 'comeUp'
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
