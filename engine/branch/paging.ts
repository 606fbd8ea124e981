import type { Page, PageRequest } from '../../src/commons/paging'

/** What the paged list asks a widget for, with whatever filters the widget adds. */
export interface ListRequest extends PageRequest { [filter: string]: unknown }

export interface ListPage<Row> extends Partial<Page<Row>> {
  /** The rows came from the phone; the next load asks for the same page again. */
  cacheData?: boolean
}

export type Source<Row> = (request: ListRequest) => Promise<ListPage<Row> | undefined>
interface Shelf<Row> { source: Source<Row>, count: number, finished: boolean, last?: Row }

/** Sorts before (below 0) or after (above 0). */
type Order<Row> = (first: Row, second: Row) => number

/**
 * One list out of several sources, each of which is sorted and paged by its server. A page of every unfinished source is
 * fetched at a time; what doesn't fit on the screen's page is kept. Kept rows are shown only as far as no source can still
 * hold an earlier one, so that the whole list stays in order.
 */
export function mergedPaging<Row extends object>() {
  let run = { shelves: [] as Shelf<Row>[], rows: [] as Row[] }

  return async function getAllList(sources: Source<Row>[], request: ListRequest, order: Order<Row>): Promise<ListPage<Row>> {
    const { page, pageSize } = request
    // A load that a newer one has overtaken goes on with rows of its own.
    if (page === 1) run = { rows: [], shelves: sources.map(source => ({ source, count: 0, finished: false })) }
    const own = run
    const { shelves } = own
    const unfinished = shelves.filter(({ finished }) => !finished)

    function cut(isFromCache: boolean): ListPage<Row> {
      const items = own.rows.slice(0, pageSize)
      own.rows = own.rows.slice(pageSize)
      const isAll = !own.rows.length && shelves.every(({ finished }) => finished)
      if (isAll) return { items, recordCount: 0 }
      // The frame counts pages: it goes on as long as there are more rows than it has asked for.
      const total = shelves.reduce((sum, { count }) => sum + count, 0)
      return { items, recordCount: Math.max(total, page * pageSize + 1), cacheData: isFromCache }
    }

    const next = own.rows[pageSize - 1]
    const isNext = unfinished.length ? next && unfinished.every(({ last }) => last && order(next, last) <= 0) : own.rows.length
    if (page > 1 && isNext) return cut(true)

    const answers = await Promise.allSettled(unfinished.map(({ source }) => source(request)))
    if (answers.length && answers.every(({ status }) => status === 'rejected')) throw (answers[0] as PromiseRejectedResult).reason
    const fresh = answers.flatMap((answer, index) => {
      const shelf = unfinished[index]
      const { items, recordCount = 0 } = answer.status === 'fulfilled' ? answer.value ?? {} : {}
      if (!items?.length) {
        shelf.finished = true
        return []
      }
      Object.assign(shelf, { count: recordCount, last: items[items.length - 1], finished: page * pageSize >= recordCount })
      return items
    })
    own.rows = [...fresh, ...own.rows].sort(order)
    return cut(false)
  }
}
