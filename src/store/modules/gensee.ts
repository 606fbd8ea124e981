import type { Module } from 'vuex'
import { isLecturerOf } from '@/apis/live'
import { rootVm } from '@/commons/root'

interface LiveEntrance {
  id: string
  vm?: unknown
  newliveType?: number | string
  branchId?: string
  /** The member opens it as its lecturer. */
  needMobilePublish?: boolean
}
export interface GenseeState { /** The live class on show is to be broadcast from this phone. */ needMobilePublish: boolean }
interface VhallState { liveData: Record<string, unknown> }

declare module '@/commons/storeTypes' {
  interface Mutations { 'vhall/SET_VHALL_LIVE_DATA': Record<string, unknown>, SET_NEED_MOBILE_PUBLISH: boolean }
  interface Actions {
    goGenseeInspect: (payload: LiveEntrance) => void
    /** Whether the member is the lecturer of a live class. */
    validateLecturer: (payload: Pick<LiveEntrance, 'id' | 'vm' | 'newliveType'>) => Promise<boolean>
  }
}

const vhall: Module<VhallState, unknown> = {
  namespaced: true,
  state: () => ({ liveData: {} }),
  mutations: { SET_VHALL_LIVE_DATA(state, live: Record<string, unknown>) { state.liveData = live } },
}

export const gensee: Module<GenseeState, unknown> = {
  modules: { vhall },
  state: () => ({ needMobilePublish: false }),
  mutations: { SET_NEED_MOBILE_PUBLISH(state, needed: boolean) { state.needMobilePublish = needed } },
  actions: {
    validateLecturer: (_, { id }: LiveEntrance) => isLecturerOf(id),
    async goGenseeInspect({ commit }, { id, newliveType, branchId, needMobilePublish = false }: LiveEntrance) {
      // At every opening: who broadcast the last class may be a listener in this one.
      commit('SET_NEED_MOBILE_PUBLISH', needMobilePublish)
      await rootVm.$router.push({ path: `/activity/gensee/${id}`, query: { newliveType, branchId } })
    },
  },
}
