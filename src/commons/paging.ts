/** What a list asks for, counted from page 1. */
export interface PageRequest {
  page: number
  pageSize: number
}

/** What a service answers: the rows of the page, and how many there are in all. */
export interface Page<T = Record<string, any>> {
  items: T[]
  recordCount: number
}

/** What lists take. Those that several services feed say more. */
export interface ListPage<T> extends Partial<Page<T>> {
  /** The rows came from the phone: the next load asks for the same page again. */
  cacheData?: boolean
  /** One of the services didn't answer: its rows are missing. */
  isPartial?: boolean
  /** Whatever the next page needs to know; it comes back as `ListRequest.rest`. */
  rest?: unknown
}

export interface ListRequest extends PageRequest {
  rest?: any
}

/** The page of a service that answers rows alone: behind a full page there may be another one. */
export const uncountedPage = <T>(items: T[], { page, pageSize }: PageRequest): Page<T> => ({
  items,
  recordCount: (page - 1) * pageSize + items.length + (items.length < pageSize ? 0 : 1),
})
