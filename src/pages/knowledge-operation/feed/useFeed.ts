/*
 * Picks the request for one tab by its index, hands it to the shared list and copies the rows into
 * the store when they change. In tab 0, page 1 asks for the recommendation flag first, and the
 * answer decides whether the personal order may stand. Later pages go by the order as it is then.
 */
import { ref, watch } from 'vue'
import {
  daGuanRecommendedListApi,
  getDaGuanRecommendFlag,
  getFollowedContents,
  getHotContents,
  getRecommend,
  getSubscriptionContentList,
  recommendPersonalApi,
} from '@/apis/knowledge-operation'
import type { PageRequest } from '@/commons/paging'
import { store } from '@/store'
import { useContentList } from '../content/useContentList'

/** By its code: 1 the newest, 2 the most read, 3 what is recommended to this member alone. */
export const personalOrder = 3

/** The contents of a tab of the community. */
export function useFeed(tab: number) {
  const { knowledgeOperation: state } = store.state
  const orderType = ref(1)

  /** The ids come anew with every page: when all are known, that was all. */
  async function daGuanRecommendedList({ page }: PageRequest) {
    const found = (await recommendPersonalApi({ businessType: '11' })) ?? []
    // Page 1 knows no ids, so a restart may bring the same items again; on later pages ids already
    // in the rows are dropped.
    const known = new Set(page === 1 ? [] : rows.list.value.map(({ id }) => id))
    const ids = found.map(({ itemid }) => String(itemid)).filter(id => !known.has(id))
    return ids.length ? daGuanRecommendedListApi({ ids: ids.join() }) : []
  }
  async function recommended(page: PageRequest) {
    if (page.page === 1) {
      store.commit('knowledgeOperation/SET_DAGUAN_FLAG', 0)
      const flag = await getDaGuanRecommendFlag().then(
        ({ result }) => Number(result),
        () => 0,
      )
      store.commit('knowledgeOperation/SET_DAGUAN_FLAG', flag)
      // Has to happen before the request is chosen below, so that a flag of 0, or one that
      // couldn't be fetched, yields the newest contents in the same call.
      if (!flag && orderType.value === personalOrder) orderType.value = 1
    }
    return orderType.value === personalOrder
      ? daGuanRecommendedList(page)
      : getRecommend({ ...page, orderType: orderType.value })
  }

  const rows = useContentList([recommended, getFollowedContents, getHotContents, getSubscriptionContentList][tab])
  watch(rows.list, list => {
    store.commit(`knowledgeOperation/${tab === 2 ? 'SET_HOT_DATA_LIST' : 'SET_RECOMMEND_LIST'}`, list)
  })
  return {
    rows,
    state,
    orderType,
    choose(order: number) {
      if (order === orderType.value) return
      // Set before the restart, because `recommended` reads the order when it is called.
      orderType.value = order
      void rows.restart()
    },
  }
}
