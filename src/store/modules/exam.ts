import type { Module } from 'vuex'

export interface ExamState { examPwdPopupVisible: boolean }

declare module '@/store/types' {
  interface Mutations { SET_EXAMPWD_POPUP_VISIBLE: boolean }
}

export const exam: Module<ExamState, unknown> = {
  state: () => ({ examPwdPopupVisible: false }),
  mutations: {
    SET_EXAMPWD_POPUP_VISIBLE(state, visible: boolean) { state.examPwdPopupVisible = visible },
  },
}
