import { onActivated, reactive, watch } from 'vue'
import type { ListPage, ListRequest } from '@/commons/paging'
import { usePagedList } from '@/composables/usePagedList'
import { store } from '@/store'
import type { AskListName } from '@/store/modules/ask'
import { soundRows } from '@packages/utils/rows'

/**
 * A paged list of the Q&A that the store knows by name: what happens to a row on its own page shows here without a request.
 * After a row has gone, the next page would begin one row too late: the rows on show are brought up to date then.
 */
export function useAskList<T extends { id: string }>(
  name: AskListName,
  fetchPage: (request: ListRequest) => Promise<ListPage<T> | undefined>,
  rowsPerPage?: number,
  covers?: boolean,
) {
  const rows = usePagedList<T>(
    async request => {
      const answer = await fetchPage(request)
      return answer && { ...answer, items: soundRows(answer.items).map(row => reactive(row) as T) }
    },
    rowsPerPage,
    covers,
  )

  const hold = () => store.commit('HOLD_ASK_LIST', { name, list: rows.list })
  hold()
  onActivated(hold)

  watch(rows.list, (list, former) => {
    const hasLostRows = list.length < former.length && list.every(row => former.includes(row))
    // A list that begins anew is empty while it loads.
    if (hasLostRows && (list.length || !rows.loading.value)) void rows.renew()
  })
  return rows
}
