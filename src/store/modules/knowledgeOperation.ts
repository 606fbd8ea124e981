import type { Module } from 'vuex'
import { communityDraftMutations, emptyCommunityDraft, type CommunityDraft } from './communityDraft'

export type KnowledgeOperationState = CommunityDraft

declare module '@/commons/storeTypes' {
  interface RootState { knowledgeOperation: KnowledgeOperationState }
  interface Actions { 'knowledgeOperation/getArticleDetailData': (payload: { id: string, vm?: unknown }) => Promise<void> }
}

/** The sharer community: what is read there, and what the member is writing. */
export const knowledgeOperation: Module<KnowledgeOperationState, unknown> = {
  namespaced: true,
  state: emptyCommunityDraft,
  mutations: communityDraftMutations,
  /** There is no article screen to load for yet: callers go straight on to its address. */
  actions: { getArticleDetailData: async () => {} },
}
