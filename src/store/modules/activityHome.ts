/*
 * Holds the switch for the live entrance and fetches lottery entries, exams, banners and activity
 * lists for screens. The lists never enter the state: each action hands its result to whoever
 * dispatched it, and a failure rejects that same promise.
 */
import type { Module } from 'vuex'
import type { ActivityBanner, ActivityQuery, ActivityRow, ExamListQuery, ExamRow } from '@/apis/activityCentre'
import { enterLottery } from '@/apis/lottery'
import type { Answer } from '@/commons/network/http'
import { tryJson } from '@/commons/network/json'
import type { RootState } from '@/commons/storeTypes'

/** `liveSwitch`: the live entrance of the home is open. */
export interface ActivityHomeState {
  liveSwitch: boolean
}

declare module '@/commons/storeTypes' {
  interface Mutations {
    SET_LIVE_SWITCH: boolean
  }
  interface Getters {
    gettersResourceStudyConfig: unknown
  }
  interface Actions {
    homeGetLottery: (payload: { activityId: string }) => Promise<Answer>
    getExamDataListAction: (payload: ExamListQuery) => Promise<ExamRow[]>
    getActivityBannerAction: (config: unknown) => Promise<ActivityBanner[]>
    getInProcessingDataList: (payload: ActivityQuery) => Promise<ActivityRow[]>
    getComeUpDataList: (payload: ActivityQuery) => Promise<ActivityRow[]>
    getCompleteDataList: (payload: ActivityQuery) => Promise<ActivityRow[]>
  }
}

/**
 * The script loads with the first call, and the module system reuses it afterwards. If it can't
 * load, the action fails just as a failed request would.
 */
const service = () => import('@/apis/activityCentre')

export const activityHome: Module<ActivityHomeState, RootState> = {
  // A function, not an object: `forgetMember` calls it for fresh values when the member changes.
  // With a plain object it would merge nothing, and the former member's switch would stay.
  state: () => ({ liveSwitch: false }),
  getters: {
    // Vuex caches the parsed value until the rules change; the optional chaining covers rules
    // without this entry.
    gettersResourceStudyConfig: (_state, _getters, { sys }) =>
      tryJson<unknown>(sys.ruleConfigAll.RESOURCE_STUDY_CONFIG?.value, ''),
  },
  mutations: {
    // Committed by `getCompanyRules`, which passes true when `switchOpen` is 1 or '1'.
    SET_LIVE_SWITCH(state, open: boolean) {
      state.liveSwitch = open
    },
  },
  actions: {
    homeGetLottery: (_, { activityId }: { activityId: string }) => enterLottery(activityId),
    getExamDataListAction: async (_, query: ExamListQuery) => (await service()).getExamList(query),
    getActivityBannerAction: async (_, config: unknown) => (await service()).getActivityBanners(config),
    getInProcessingDataList: async (_, query: ActivityQuery) => (await service()).getInProcessing(query),
    getComeUpDataList: async (_, query: ActivityQuery) => (await service()).getComeUp(query),
    getCompleteDataList: async (_, query: ActivityQuery) => (await service()).getComplete(query),
  },
}
