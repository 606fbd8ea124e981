import type { Module } from 'vuex'
import type * as service from '@/apis/live'
import type { Answer } from '@/commons/network/http'
import { later } from '@/store/later'

export interface LiveEntrance {
  id: string
  vm?: unknown
  /** The caller's own code; it only says which kind is asked for first. */
  newliveType?: number | string
  branchId?: string
  /** Place of a recording in the list, from 1. */
  index?: number | string
  activityType?: number
  /** The page on show can't go on: going back must not lead to it. */
  replaces?: boolean
  /** The member opens it as its lecturer. */
  needMobilePublish?: boolean
}
/** `from`: the kind that has already said it doesn't know this live class. */
export interface NewLiveEntrance {
  id: string
  from?: 'old-gensee'
  branchId?: string
  replaces?: boolean
}

export interface GenseeState {
  /** The live class on show is to be broadcast from this phone. */ needMobilePublish: boolean
}
interface VhallState {
  liveData: Partial<service.NewLiveDetail>
}

export interface LiveActions {
  /** The only way into a live class: it opens its page or says why not. It moves nobody who stands in that page already. */
  goGenseeInspect: (entrance: LiveEntrance) => void
  joinGensee: typeof service.joinRoom
  /** How a room stands, for visitors. */
  liveRtcInfo: (query: { id: string }) => ReturnType<typeof service.fetchRoomStatus>
  getGenseeDetailDatas: typeof service.fetchLive
  getDemandDatas: typeof service.fetchReplays
  getStudentBusiness: typeof service.fetchBusinesses
  getExamInfo: typeof service.fetchExamStandings
  minGanCi: typeof service.checkWords
  submitSub: typeof service.book
  submitCancelSub: typeof service.cancelBooking
  saveCollect: typeof service.saveFavourite
  delCollect: (id: string) => Promise<Answer>
  establishGensee: typeof service.createLive
  editGensessById: typeof service.saveLive
  getGenseeJoinUrl: (query: { vm?: unknown; genseeId: string }) => ReturnType<typeof service.fetchJoinUrls>
  attendeeJoinUrl: (query: { genseeId: string }) => ReturnType<typeof service.fetchVisitorKey>
  /** Whether the member is the lecturer of a live class. */
  validateLecturer: (live: Pick<LiveEntrance, 'id' | 'vm' | 'newliveType'>) => Promise<boolean>
}
export interface NewLiveActions {
  goVhallInspect: (entrance: NewLiveEntrance) => void
}

declare module '@/commons/storeTypes' {
  interface Mutations {
    'vhall/SET_VHALL_LIVE_DATA': Partial<service.NewLiveDetail>
    SET_NEED_MOBILE_PUBLISH: boolean
  }
  interface Actions extends LiveActions, NewLiveActions {}
  interface RootState {
    gensee: GenseeState & { vhall: VhallState }
  }
}

const vhall: Module<VhallState, unknown> = {
  namespaced: true,
  state: () => ({ liveData: {} }),
  mutations: {
    SET_VHALL_LIVE_DATA(state, live: VhallState['liveData']) {
      state.liveData = live
    },
  },
}

export const gensee: Module<GenseeState, unknown> = {
  modules: { vhall },
  state: () => ({ needMobilePublish: false }),
  mutations: {
    SET_NEED_MOBILE_PUBLISH(state, needed: boolean) {
      state.needMobilePublish = needed
    },
  },
  actions: {
    ...later<LiveActions>(
      {
        goGenseeInspect: 'opens',
        joinGensee: 1,
        liveRtcInfo: 1,
        getGenseeDetailDatas: 1,
        getDemandDatas: 1,
        getStudentBusiness: 1,
        getExamInfo: 1,
        minGanCi: 1,
        submitSub: 1,
        submitCancelSub: 1,
        saveCollect: 1,
        delCollect: 1,
        establishGensee: 1,
        editGensessById: 1,
        getGenseeJoinUrl: 1,
        attendeeJoinUrl: 1,
        validateLecturer: 1,
      },
      async () => (await import('./actions')).liveActions,
    ),
    ...later<NewLiveActions>({ goVhallInspect: 'opens' }, async () => (await import('./newLives')).newLiveActions),
  },
}
