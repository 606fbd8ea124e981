import type { Module } from 'vuex'
import { getUnreadCounts, type UnreadCounts } from '@/apis/message'

declare module '@/commons/storeTypes' {
  interface Actions { messageAllMessageNumber: () => Promise<UnreadCounts> }
}

export const message: Module<object, unknown> = {
  actions: { messageAllMessageNumber: () => getUnreadCounts() },
}
