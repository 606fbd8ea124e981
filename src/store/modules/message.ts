/*
 * Keeps the to-dos to rate a class and marks one as done by its place in the list; the unread
 * counts are fetched and returned, not stored.
 */
import type { Module } from 'vuex'
import { getUnreadCounts, type UnreadCounts } from '@/apis/message'

interface SatisfiedResearch { finishStatus?: number }
export interface MessageState { /** To-dos to rate a class. */ messageSatisfiedResearchs: SatisfiedResearch[] }

declare module '@/commons/storeTypes' {
  interface Mutations { FINISH_SATISFIED_RESEARCH: number }
  interface Actions { messageAllMessageNumber: () => Promise<UnreadCounts> }
}

export const message: Module<MessageState, unknown> = {
  state: () => ({ messageSatisfiedResearchs: [] }),
  mutations: {
    FINISH_SATISFIED_RESEARCH({ messageSatisfiedResearchs }, index: number) {
      const entry = messageSatisfiedResearchs[index]
      // An index outside the list finds no entry and changes nothing.
      if (entry) entry.finishStatus = 1
    },
  },
  actions: { messageAllMessageNumber: () => getUnreadCounts() },
}
