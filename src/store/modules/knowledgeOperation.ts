import type { Module } from 'vuex'

declare module '@/commons/storeTypes' {
  interface Actions { 'knowledgeOperation/getArticleDetailData': (payload: { id: string, vm?: unknown }) => Promise<void> }
}

export const knowledgeOperation: Module<object, unknown> = {
  namespaced: true,
  /** There is no article screen to load for yet: callers go straight on to its address. */
  actions: { getArticleDetailData: async () => {} },
}
