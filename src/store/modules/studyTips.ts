import type { Module } from 'vuex'
import { storage } from '@/commons/storage'

export interface StudyTipsState {
  /** Study tips that were shown: once for a section (member, course and resource id), or the time of the last daily one (member id). */
  tipsMessage: Record<string, number>
}

declare module '@/commons/storeTypes' {
  interface Mutations {
    'studyTips/SET_TIPS_MESSAGE': Record<string, number>
  }
}

const storageKey = 'studyTips'

/** "Once" and "once a day" outlive a restart. */
export const studyTips: Module<StudyTipsState, unknown> = {
  namespaced: true,
  state: () => ({ tipsMessage: storage.json(storageKey) ?? {} }),
  mutations: {
    SET_TIPS_MESSAGE(state, shown: Record<string, number>) {
      Object.assign(state.tipsMessage, shown)
      storage.set(storageKey, JSON.stringify(state.tipsMessage))
    },
  },
}
