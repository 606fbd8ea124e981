import type { Page } from '../../src/commons/paging'
import { dataFromSaas, getRequestClient } from '../utils/paas-functions'

/** Some back-end services put their answer into a member `data`. */
export const dataOf = <T>(answer: T | { data?: T }): T =>
  (typeof answer === 'object' && answer && 'data' in answer ? answer.data : answer) as T

export const readWhole = <T>(url: string, params?: object): Promise<T> =>
  getRequestClient().get<T>(url, params && { params })

export const read = async <T>(url: string, params?: object): Promise<T> => dataOf(await readWhole<T>(url, params))

export type Row = Record<string, any>

/** Rows come as a list, or as the rows of a page; a service without any may send nothing at all. */
export function listOf<T>(answer: unknown): T[] {
  const found = dataOf<unknown>(answer)
  const rows = Array.isArray(found) ? found : (found as { items?: unknown } | null | undefined)?.items
  return Array.isArray(rows) ? (rows as T[]) : []
}
/** A page of rows. */
export function toPage<T>(answer: unknown): Page<T> {
  const items = listOf<T>(answer)
  return { items, recordCount: (dataOf(answer) as Partial<Page<T>> | undefined)?.recordCount ?? items.length }
}
export const readPage = async <T>(url: string, params?: object): Promise<Page<T>> =>
  toPage<T>(await readWhole<unknown>(url, params))
export const readList = async <T>(url: string, params?: object): Promise<T[]> =>
  listOf<T>(await readWhole<unknown>(url, params))

/** A look-up of records by their ids, which are joined by ",". */
export const findByIds =
  <T = Row>(url: string) =>
  async ({ ids }: { ids: string }): Promise<T[]> =>
    listOf<T>(await getRequestClient().post<unknown>(url, { ids }, { encode: true }))

/** A look-up of records at services that take the ids in their address. */
export const findInQuery =
  <T = Row>(url: string) =>
  (ids: string) =>
    readList<T>(`${url}?ids=${ids}`)

/** Pages that are open to guests ask at an address of their own. */
export const forGuests = (path: string, guestPath: string) => (dataFromSaas()?.ifEnablePage?.() ? guestPath : path)
