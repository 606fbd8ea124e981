import type { Module } from 'vuex'

/** What the search page opens with. */
export interface SearchState { searchHistoryShow: boolean, searchDatas: unknown[] }

declare module '@/store/types' {
  interface Actions {
    emptySearchDatas: (scope: 1) => void
    searchSetHistoryShow: (show: boolean) => void
  }
}

export const search: Module<SearchState, unknown> = {
  state: () => ({ searchHistoryShow: true, searchDatas: [] }),
  actions: {
    emptySearchDatas({ state }) { state.searchDatas = [] },
    searchSetHistoryShow({ state }, show: boolean) { state.searchHistoryShow = show },
  },
}
