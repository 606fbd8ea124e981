/*
 * Pages through one of the map's row lists, which live in the store. Each load asks for more and
 * then returns what the store's list has gained.
 */
import { usePagedList } from '@/composables/usePagedList'
import { store } from '@/store'
import type { KnowledgeMapState } from '@/store/modules/knowledgeMap'
import type { ActiveContent } from '../useMap'

type Lists = Pick<KnowledgeMapState, 'contentTypeList' | 'tagsTypeList' | 'subordinateTypeList'>

/** The rows that a node's tap has brought, and further pages of them. */
export function useNodeRows<Name extends keyof Lists>(
  content: ActiveContent,
  name: Name,
  idOf: (row: Lists[Name][number]) => string,
  next?: 'contentListPage' | 'subordinateListPage',
) {
  const rows = usePagedList<Lists[Name][number]>(
    async pageParams => {
      const map = store.state.knowledgeMap
      const before = pageParams.page === 1 ? 0 : map[name].length
      // With 7 rows held, a second page that brings them to 12 returns the last 5. This relies on
      // `next` appending to the list.
      if (!before) await content.load()
      else if (next) await store.dispatch(next, { pageParams })
      return { items: map[name].slice(before), recordCount: map.recordCount }
    },
    7,
    false,
    idOf,
  )
  void rows.refresh()
  return rows
}
