import type { Module } from 'vuex'

/** `liveSwitch`: the live entrance of the home is open. */
export interface ActivityHomeState { liveSwitch: boolean }

declare module '@/store/types' {
  interface Mutations { SET_LIVE_SWITCH: boolean }
}

export const activityHome: Module<ActivityHomeState, unknown> = {
  state: () => ({ liveSwitch: false }),
  mutations: { SET_LIVE_SWITCH(state, open: boolean) { state.liveSwitch = open } },
}
