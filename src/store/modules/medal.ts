/*
 * Holds the medal the member wears at present. The module is namespaced, so commits need the
 * medal/ prefix; null stands for no medal.
 */
import type { Module } from 'vuex'
import type { Medal } from '@/apis/medal'

export interface MedalState {
  currWearMedal: Medal | null
}

declare module '@/commons/storeTypes' {
  interface Mutations {
    'medal/SET_CURR_WEAR_MEDAL': Medal | null
  }
}

export const medal: Module<MedalState, unknown> = {
  namespaced: true,
  state: () => ({ currWearMedal: null }),
  mutations: {
    SET_CURR_WEAR_MEDAL(state, worn: Medal | null) {
      state.currWearMedal = worn
    },
  },
}
