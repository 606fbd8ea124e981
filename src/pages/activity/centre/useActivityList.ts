/*
 * Feeds a paged list from several store actions, one after the other, in slices smaller than the
 * pages asked of the server. The unshown rows and page positions travel as `rest` from one load to
 * the next; a load without `rest` starts again with fresh sources.
 */
import type { ActivityQuery, ActivityRow } from '@/apis/activityCentre'
import { usePagedList } from '@/composables/usePagedList'
import { heardNow } from '@/commons/utils/serverClock'
import { store } from '@/store'
import {
  keyOf,
  lastEndedFirst,
  makeSource,
  nextSlice,
  pageSize,
  sliceSize,
  soonestFirst,
  type Source,
} from './timeline'

/**
 * `undefined` keeps the order in which the server sends the rows.
 */
const orders = {
  getInProcessingDataList: undefined,
  getComeUpDataList: soonestFirst,
  getCompleteDataList: lastEndedFirst,
}
type Action = keyof typeof orders

/** A list that several sources feed in turn. */
export function useActivityList(actions: Action[]) {
  async function begin() {
    // Read once for each start, so that all pages of all sources are asked for with the same time.
    const currentTime = await heardNow()
    return actions.map(action =>
      makeSource(page => {
        const query: ActivityQuery = {
          page,
          pageSize,
          currentTime,
          clientType: 2,
          config: store.getters.gettersResourceStudyConfig,
        }
        return store.dispatch(action, query)
      }, orders[action]),
    )
  }

  return usePagedList<ActivityRow>(
    async ({ page, rest }) => {
      // With more to come after page 2, the count below is 2 * 20 + 1 = 41.
      const { rows, sources, isLast } = await nextSlice((rest as Source[] | undefined) ?? (await begin()))
      // Nobody knows how many there are: one more than shown, as long as more may come.
      return { items: rows, recordCount: isLast ? 0 : page * sliceSize + 1, rest: sources }
    },
    sliceSize,
    false,
    keyOf,
  )
}
