import type { Module } from 'vuex'

export interface SystemState {
  /** The store-distribution mode, in which screens hide purchase and contest entries. */
  iosStore: boolean
  lang: string
  identity: string
  /** An opened push message that still waits to be shown. */
  pushCacheMsg: unknown
}

declare module '@/store/types' {
  interface Mutations { 'system/PUSH_CACAHE_MSG': unknown }
}

export const system: Module<SystemState, unknown> = {
  namespaced: true,
  state: () => ({ iosStore: false, lang: '', identity: '', pushCacheMsg: '' }),
  mutations: {
    PUSH_CACAHE_MSG(state, message: unknown) { state.pushCacheMsg = message },
  },
}
