import type { Module } from 'vuex'
import type * as service from '@/apis/search'
import type { BotAnswer, BotConfig, BotRequest } from '@/apis/search'
import { exec } from '@/commons/plugin/exec'

export interface SearchState {
  /** The text search opens with what was looked for before. */
  searchHistoryShow: boolean
  /** Token of the speech service. */
  getAccessTokenData: string
  /** Category of each skill of the dialogue bot; "built" marks small talk. */
  botCategoryData: Record<string, string>
  unitConfigData: Partial<BotConfig>
}

/** What the shell has understood; `code` is "1" as long as the user goes on speaking, then "0". */
export interface HeardSpeech {
  data: { code: string; content: string }
}

interface VoiceOrder {
  params: 'startWakeup' | 'stopWakeup' | 'startAsr' | 'stopAsr'
  resolve?: (result: HeardSpeech) => void
  /** The host can't do it. */
  reject?: () => void
}

declare module '@/commons/storeTypes' {
  interface Mutations {
    SEARCH_ACCESS_TOKEN: string
    /** An empty text clears them. */
    SEARCH_BOT_CATEGORy: Record<string, string> | ''
  }
  interface Actions {
    emptySearchDatas: (scope: 1) => void
    searchSetHistoryShow: (show: boolean) => void
    voiceAsBusiness: (payload: VoiceOrder) => void
    getBotCategory: (payload: object) => Promise<void>
    unitConfig: (payload: object) => Promise<BotConfig>
    unitService: (question: BotRequest) => Promise<BotAnswer>
  }
}

const load = (): Promise<typeof service> => import('@/apis/search')

export const search: Module<SearchState, unknown> = {
  state: () => ({ searchHistoryShow: true, getAccessTokenData: '', botCategoryData: {}, unitConfigData: {} }),
  mutations: {
    SEARCH_ACCESS_TOKEN(state, token: string) {
      state.getAccessTokenData = token
    },
    SEARCH_BOT_CATEGORy(state, categories: Record<string, string> | '') {
      state.botCategoryData = categories || {}
    },
  },
  actions: {
    emptySearchDatas({ commit }) {
      commit('HOME_SET_SEARCH_HITS', { courses: [], knowledge: [], opened: -1 })
    },
    searchSetHistoryShow({ state }, show: boolean) {
      state.searchHistoryShow = show
    },
    voiceAsBusiness(_, { params, resolve, reject }: VoiceOrder) {
      if (!window.nativeShell) reject?.()
      exec('VoicePlugin', params, [], resolve, reject)
    },
    async getBotCategory({ commit }) {
      commit('SEARCH_BOT_CATEGORy', await (await load()).getBotCategories())
    },
    async unitConfig({ state }) {
      return (state.unitConfigData = await (await load()).getBotConfig())
    },
    unitService: async (_, question: BotRequest) => (await load()).askBot(question),
  },
}
