import type { Module } from 'vuex'
import { getActivityBanners, getComeUp, getComplete, getExamList, getInProcessing, type ActivityBanner, type ActivityQuery, type ActivityRow, type ExamListQuery, type ExamRow } from '@/apis/activityCentre'
import { enterLottery } from '@/apis/lottery'
import type { Answer } from '@/commons/network/http'
import { tryJson } from '@/commons/network/json'
import type { RootState } from '@/commons/storeTypes'

/** `liveSwitch`: the live entrance of the home is open. */
export interface ActivityHomeState { liveSwitch: boolean }

declare module '@/commons/storeTypes' {
  interface Mutations { SET_LIVE_SWITCH: boolean }
  interface Getters { gettersResourceStudyConfig: unknown }
  interface Actions {
    homeGetLottery: (payload: { activityId: string }) => Promise<Answer>
    getExamDataListAction: (payload: ExamListQuery) => Promise<ExamRow[]>
    getActivityBannerAction: (config: unknown) => Promise<ActivityBanner[]>
    getInProcessingDataList: (payload: ActivityQuery) => Promise<ActivityRow[]>
    getComeUpDataList: (payload: ActivityQuery) => Promise<ActivityRow[]>
    getCompleteDataList: (payload: ActivityQuery) => Promise<ActivityRow[]>
  }
}

export const activityHome: Module<ActivityHomeState, RootState> = {
  state: () => ({ liveSwitch: false }),
  getters: { gettersResourceStudyConfig: (_state, _getters, { sys }) => tryJson<unknown>(sys.ruleConfigAll.RESOURCE_STUDY_CONFIG?.value, '') },
  mutations: { SET_LIVE_SWITCH(state, open: boolean) { state.liveSwitch = open } },
  actions: {
    homeGetLottery: (_, { activityId }: { activityId: string }) => enterLottery(activityId),
    getExamDataListAction: (_, query: ExamListQuery) => getExamList(query),
    getActivityBannerAction: (_, config: unknown) => getActivityBanners(config),
    getInProcessingDataList: (_, query: ActivityQuery) => getInProcessing(query),
    getComeUpDataList: (_, query: ActivityQuery) => getComeUp(query),
    getCompleteDataList: (_, query: ActivityQuery) => getComplete(query),
  },
}
