import { dataFromSaas, getRequestClient } from '../utils/paas-functions'

/** Some back-end services put their answer into a member `data`. */
export const dataOf = <T>(answer: T | { data?: T }): T => (answer as { data?: T } | null)?.data || answer as T

export const readWhole = <T>(url: string, params?: object): Promise<T> => getRequestClient().get<T>(url, params && { params })

export const read = async <T>(url: string, params?: object): Promise<T> => dataOf(await readWhole<T>(url, params))

export type Row = Record<string, any>

/** A look-up of records by their ids, which are joined by ",". */
export const findByIds = <T = Row>(url: string) => async ({ ids }: { ids: string }): Promise<T[]> =>
  dataOf(await getRequestClient().post<T[]>(url, { ids }, { encode: true }))

/** The same for services that take the ids in their address. */
export const findInQuery = <T = Row>(url: string) => (ids: string) => read<T[]>(`${url}?ids=${ids}`)

/** Pages that are open to guests ask at an address of their own. */
export const forGuests = (path: string, guestPath: string) => dataFromSaas()?.ifEnablePage?.() ? guestPath : path
