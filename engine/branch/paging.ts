import type { ListPage, PageRequest } from '../../src/commons/paging'

export type { ListPage }

/** What the paged list asks a widget for, with whatever filters the widget adds. */
export interface ListRequest extends PageRequest {
  [filter: string]: unknown
}

export type Source<Row> = (request: ListRequest) => Promise<ListPage<Row> | undefined>
interface Shelf<Row> {
  source: Source<Row>
  count: number
  finished: boolean
  failed?: boolean
  last?: Row
}
interface Rest<Row> {
  shelves: Shelf<Row>[]
  rows: Row[]
}

/** Sorts before (below 0) or after (above 0). */
type Order<Row> = (first: Row, second: Row) => number

/**
 * One list out of several sources, each of which is sorted and paged by its server. A page of every unfinished source is
 * fetched at a time; what doesn't fit on the screen's page is kept. Kept rows are shown only as far as no source can still
 * hold an earlier one, so that the whole list stays in order. What is kept travels with the answer and comes back with the
 * next request. A source that fails is left out, and the list says that it is partial.
 */
export async function getAllList<Row extends object>(
  sources: Source<Row>[],
  { rest, ...request }: ListRequest,
  order: Order<Row>,
): Promise<ListPage<Row>> {
  const { page, pageSize } = request
  const { shelves: before, rows } = (rest as Rest<Row> | undefined) ?? {
    rows: [],
    shelves: sources.map((source): Shelf<Row> => ({ source, count: 0, finished: false })),
  }

  function cut(all: Row[], shelves: Shelf<Row>[], cacheData: boolean): ListPage<Row> {
    const items = all.slice(0, pageSize)
    const left = all.slice(pageSize)
    const isPartial = shelves.some(({ failed }) => failed)
    const isAll = !left.length && shelves.every(({ finished }) => finished)
    if (isAll) return { items, recordCount: 0, isPartial }
    // The frame counts pages: it goes on as long as there are more rows than it has asked for.
    const total = shelves.reduce((sum, { count }) => sum + count, 0)
    return {
      items,
      recordCount: Math.max(total, page * pageSize + 1),
      cacheData,
      isPartial,
      rest: { shelves, rows: left } satisfies Rest<Row>,
    }
  }

  const unfinished = before.filter(({ finished }) => !finished)
  const next = rows[pageSize - 1]
  const isNext = unfinished.length
    ? next && unfinished.every(({ last }) => last && order(next, last) <= 0)
    : rows.length
  if (page > 1 && isNext) return cut(rows, before, true)

  const answers = await Promise.allSettled(unfinished.map(({ source }) => source(request)))
  if (answers.length && answers.every(({ status }) => status === 'rejected'))
    throw (answers[0] as PromiseRejectedResult).reason
  const fresh: Row[] = []
  const shelves = before.map(shelf => {
    const answer = answers[unfinished.indexOf(shelf)]
    if (!answer) return shelf
    const { items, recordCount = 0 } = answer.status === 'fulfilled' ? (answer.value ?? {}) : {}
    if (!items?.length) return { ...shelf, finished: true, failed: answer.status === 'rejected' }
    fresh.push(...items)
    return { ...shelf, count: recordCount, last: items[items.length - 1], finished: page * pageSize >= recordCount }
  })
  return cut([...fresh, ...rows].sort(order), shelves, false)
}
