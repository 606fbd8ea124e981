import type { Module } from 'vuex'
import { exec } from '@/commons/plugin/exec'

/** What the search page opens with. */
export interface SearchState { searchHistoryShow: boolean, searchDatas: unknown[] }

interface VoiceOrder { params: 'startWakeup' | 'stopWakeup', resolve: (result?: unknown) => void }

declare module '@/commons/storeTypes' {
  interface Actions {
    emptySearchDatas: (scope: 1) => void
    searchSetHistoryShow: (show: boolean) => void
    voiceAsBusiness: (payload: VoiceOrder) => void
  }
}

export const search: Module<SearchState, unknown> = {
  state: () => ({ searchHistoryShow: true, searchDatas: [] }),
  actions: {
    emptySearchDatas({ state }) { state.searchDatas = [] },
    searchSetHistoryShow({ state }, show: boolean) { state.searchHistoryShow = show },
    voiceAsBusiness: (_, { params, resolve }: VoiceOrder) => exec('VoicePlugin', params, [], resolve),
  },
}
