import { ref, shallowRef } from 'vue'
import type { ActivityQuery, ActivityRow } from '@/apis/activityCentre'
import { tellRefreshFailed } from '@/composables/usePagedList'
import { store } from '@/store'
import { lastEndedFirst, makeSource, nextSlice, pageSize, soonestFirst, type Source } from './timeline'

const orders = { getInProcessingDataList: undefined, getComeUpDataList: soonestFirst, getCompleteDataList: lastEndedFirst }
type Action = keyof typeof orders

/** A list that several sources feed in turn. A reload begins all of them anew; what the former load still brings is dropped. */
export function useActivityList(actions: Action[]) {
  const rows = shallowRef<ActivityRow[]>([])
  const loading = ref(false)
  const refreshing = ref(false)
  const finished = ref(false)
  const failed = ref(false)
  let sources: Source[] = []
  let latest = 0
  /** After a reload that failed the shown rows can't go on: they belong to the load before. */
  let isFresh = false

  function begin() {
    const currentTime = Date.now()
    sources = actions.map(action => makeSource(page => {
      const query: ActivityQuery = { page, pageSize, currentTime, clientType: 2, config: store.getters.gettersResourceStudyConfig }
      return store.dispatch(action, query)
    }, orders[action]))
  }

  async function load(isNew: boolean) {
    const request = ++latest
    if (isNew) {
      begin()
      isFresh = false
    }
    loading.value = true
    failed.value = finished.value = false
    try {
      const slice = await nextSlice(sources)
      if (request !== latest) return
      rows.value = isNew ? slice.rows : [...rows.value, ...slice.rows]
      finished.value = slice.isLast
      isFresh = true
    } catch {
      if (request !== latest) return
      failed.value = true
      if (isNew && rows.value.length) tellRefreshFailed()
    } finally {
      if (request === latest) loading.value = refreshing.value = false
    }
  }

  return {
    rows, loading, refreshing, finished, failed,
    reload: () => load(true),
    loadMore: () => load(!isFresh),
  }
}
