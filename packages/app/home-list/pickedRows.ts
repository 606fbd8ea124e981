import type { Page } from '../../../src/commons/paging'
import { getCustomResourcePage, getResourceInCustom, getStudentResourceInCustom } from '../../service/system'

/** 1: the layout editor, 2: a learner. */
type Terminal = 1 | 2

/** Goods that an editor picked. */
export const initData = (params: object, terminal: Terminal) =>
  (terminal === 1 ? getResourceInCustom : getCustomResourcePage)(params)
/** Competitions and works that an editor picked. */
export const getCustomData = (params: object, terminal: Terminal) =>
  (terminal === 1 ? getResourceInCustom : getStudentResourceInCustom)(params)

/** The resources behind a page of picks, in the order of the editor; what has been withdrawn is left out. */
export async function pickedPage<T extends { id: string }>(
  picks: Page<{ dataId: string; sort?: number }>,
  find: (ids: string[]) => Promise<T[]>,
): Promise<Page<T>> {
  const rows = picks.items ?? []
  if (!rows.length) return { items: [], recordCount: 0 }
  const found = (await find(rows.map(({ dataId }) => dataId))) ?? []
  const placed = rows.map((row, index) => ({ row, place: row.sort ?? index })).sort((a, b) => a.place - b.place)
  return {
    items: placed.flatMap(({ row }) => found.find(({ id }) => String(id) === String(row.dataId)) ?? []),
    recordCount: picks.recordCount ?? 0,
  }
}
