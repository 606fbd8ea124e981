import type { Module } from 'vuex'
import { rootVm } from '@/commons/root'

interface LiveEntrance { id: string, vm?: unknown, newliveType?: number | string, branchId?: string }
interface VhallState { liveData: Record<string, unknown> }

declare module '@/commons/storeTypes' {
  interface Mutations { 'vhall/SET_VHALL_LIVE_DATA': Record<string, unknown> }
  interface Actions { goGenseeInspect: (payload: LiveEntrance) => void }
}

const vhall: Module<VhallState, unknown> = {
  namespaced: true,
  state: () => ({ liveData: {} }),
  mutations: { SET_VHALL_LIVE_DATA(state, live: Record<string, unknown>) { state.liveData = live } },
}

export const gensee: Module<object, unknown> = {
  modules: { vhall },
  actions: {
    async goGenseeInspect(_, { id, newliveType, branchId }: LiveEntrance) {
      await rootVm.$router.push({ path: `/activity/gensee/${id}`, query: { newliveType, branchId } })
    },
  },
}
