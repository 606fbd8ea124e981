import type { Module } from 'vuex'
import { enterLottery } from '@/apis/lottery'
import type { Answer } from '@/commons/network/http'

/** `liveSwitch`: the live entrance of the home is open. */
export interface ActivityHomeState { liveSwitch: boolean }

declare module '@/commons/storeTypes' {
  interface Mutations { SET_LIVE_SWITCH: boolean }
  interface Actions { homeGetLottery: (payload: { activityId: string }) => Promise<Answer> }
}

export const activityHome: Module<ActivityHomeState, unknown> = {
  state: () => ({ liveSwitch: false }),
  mutations: { SET_LIVE_SWITCH(state, open: boolean) { state.liveSwitch = open } },
  actions: { homeGetLottery: (_, { activityId }: { activityId: string }) => enterLottery(activityId) },
}
