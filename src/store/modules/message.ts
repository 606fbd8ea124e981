import type { Module } from 'vuex'
import { getUnreadCounts, type UnreadCounts } from '@/apis/message'

export interface MessageState {}

declare module '@/store/types' {
  interface Actions { messageAllMessageNumber: () => Promise<UnreadCounts> }
}

export const message: Module<MessageState, unknown> = {
  actions: { messageAllMessageNumber: () => getUnreadCounts() },
}
