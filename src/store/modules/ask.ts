import type { Module } from 'vuex'
import { askAPI } from '@/api/ask'
import { http } from '@/commons/network/http'

declare module '@/commons/storeTypes' {
  interface Actions {
    /** Follows a topic (`businessType` 2). The answer's id ends the follow. */
    topicSquareAttention: (payload: { businessId: string, businessType: number }) => Promise<{ id: string }>
    /** `result` is 1 when the follow was removed. */
    topicSquareCancelAttention: (followId: string) => Promise<{ result: number }>
  }
}

/** Questions, topics and their followers. */
export const ask: Module<object, unknown> = {
  actions: {
    topicSquareAttention: async (_, payload: { businessId: string, businessType: number }) => (await http.post<{ id: string }>(askAPI.attention, payload, { emulateJSON: true })).body,
    topicSquareCancelAttention: async (_, followId: string) => (await http.delete<{ result: number }>(`${askAPI.attention}/${encodeURIComponent(followId)}`)).body,
  },
}
