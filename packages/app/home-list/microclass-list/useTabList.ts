/*
 * Supplies the rows of one tab page by page, from one of two sources. `getList` either asks the
 * branch's pool or fetches the editor's picks and has `pickedPage` turn them into full rows.
 * `reload` sends whatever list is bound to `list` back to page 1, and does nothing before one is
 * bound.
 */
import { ref, watch } from 'vue'
import type { Page, PageRequest } from '../../../../src/commons/paging'
import type { LayoutItem } from '@engine/common/layout'
import { getCustomData, pickedPage } from '../pickedRows'
import type { TabRecord } from './tabs'

interface Props {
  compData: LayoutItem
  branchId?: string
  tab: TabRecord
  preview?: boolean
  edited?: object
}
interface Source<T> {
  pool: (params: object) => Promise<Page<T>>
  byIds: (ids: string[]) => Promise<T[]>
  more?: () => object
}

/** Rows of a tab: those of the branch, or those that the editor picked for it. */
export function useTabList<T extends { id: string }>(props: Props, { pool, byIds, more }: Source<T>) {
  const list = ref<{ onLoad: (page: number) => Promise<void> }>()

  async function getList({ page, pageSize }: PageRequest): Promise<Page<T>> {
    const { dataSource, fromTemplate, id: moduleHomeConfigId } = props.tab
    // What `more` returns is read anew for each page and, spread last, wins over the three fields
    // before it.
    const asked = { page, pageSize, clientType: 2, ...more?.() }
    if (dataSource === '1') return pool({ ...asked, homeConfigId: props.branchId })
    if (fromTemplate || !moduleHomeConfigId) return { items: [], recordCount: 0 }
    return pickedPage(await getCustomData({ ...asked, size: 200, moduleHomeConfigId }, props.preview ? 1 : 2), byIds)
  }
  const reload = () => list.value?.onLoad(1)
  // Not a deep watch: a change further inside the layout item goes unnoticed. Nor does it start
  // the first load.
  watch(
    () => [props.compData, props.tab.dataSource, props.edited],
    () => {
      void reload()
    },
  )
  return { list, getList, reload }
}
