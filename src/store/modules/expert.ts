import type { Module } from 'vuex'

export interface ExpertState {
  /** The member's own record as an expert; empty until it is known. */ expertInfo: { id?: string }
}

declare module '@/commons/storeTypes' {
  interface Mutations {
    'expert/SET_EXPERT': ExpertState['expertInfo']
  }
}

export const expert: Module<ExpertState, unknown> = {
  namespaced: true,
  state: () => ({ expertInfo: {} }),
  mutations: {
    SET_EXPERT(state, info: ExpertState['expertInfo']) {
      state.expertInfo = info
    },
  },
}
