/*
 * Loads two lists side by side: the running columns go into the store together with their status,
 * the ended ones into a ref of this caller. A counter ties each answer to its `load`, so a slow
 * earlier answer can't replace a newer one.
 */
import { computed, ref, shallowRef } from 'vue'
import { getSubscribeColumnsApi, type ColumnRecord } from '@/apis/knowledge-operation'
import { store } from '@/store'

/** The member's own columns: those that run, and those that have ended. */
export function useSubscribedColumns() {
  const { knowledgeOperation: state } = store.state
  const overdueColumns = shallowRef<ColumnRecord[]>([])
  const loads = ref(0)

  async function load() {
    const mine = ++loads.value
    const setStatus = (status: string) => store.commit('knowledgeOperation/SET_SUBSCRIBED_COLUMN_LOADING', status)
    setStatus('loading')
    // Not awaited: `load` settles without it, and a failure leaves the status and the earlier list
    // alone.
    getSubscribeColumnsApi(1).then(
      columns => {
        if (mine === loads.value) overdueColumns.value = columns ?? []
      },
      () => {
        /* they are only a reminder */
      },
    )
    try {
      const columns = (await getSubscribeColumnsApi(0)) ?? []
      if (mine !== loads.value) return
      store.commit('knowledgeOperation/SET_SUBSCRIBEDCOLUMNS', columns)
      setStatus(columns.length ? '' : 'notDatas-subscribed-column')
    } catch {
      if (mine === loads.value) setStatus('loadError')
    }
  }
  return {
    columns: computed(() => state.subscribedColumns),
    overdueColumns,
    status: computed(() => state.subscribedColumnLoading),
    load,
  }
}
