import type { Module } from 'vuex'

type Row = Record<string, any>

const emptyLists = () => ({
  /** The template's modules in display order. */
  homeSortDatas: [] as { moduleCode: string, regionCode: string }[],
  homeBigBannerDatas: [] as Row[],
  homeSmallBannerDatas: [] as Row[],
  homeNav: [] as { code: string, name: string, i18nKey?: string }[],
  homeTeacherBillBoradDatas: [] as Row[],
  homeGuessYouLikeDatas: [] as Row[],
  homeHotNewCourseAndSubject: [] as Row[],
  homeBranchShowlist: [] as Row[],
  homeKnowledgeEnjoylist: [] as Row[],
  homeKnowledgeContentlist: [] as Row[],
  homeKnowledgeCirclelist: [] as Row[],
  homeLayoutDatas: {} as Record<string, Row>,
  homeHotDatas: {} as Record<string, Row>,
  itemArr: [] as Row[][],
})

/** What the template home has loaded; a part of the home module. */
export const emptyTemplate = () => ({
  ...emptyLists(),
  homeNewsList: [] as Row[],
  homeTeacherModuleConfigId: '',
  homeNewId: '',
  homeNewType: '',
  /** Requests of the current load: started, and still pending. */
  homeAjaxCountSave: 0,
  homeAjaxCount: 0,
})

export type TemplateState = ReturnType<typeof emptyTemplate>

declare module '@/store/types' {
  interface Mutations {
    HOME_EMPTY_ALL_DATAS: void
    CLE_SET_NEWS_LIST: Row[]
    HOME_SUB_HOME_AJAX_COUNT_SET: null
  }
}

export const templateMutations: Module<TemplateState, unknown>['mutations'] = {
  HOME_EMPTY_ALL_DATAS(state) { Object.assign(state, emptyLists()) },
  CLE_SET_NEWS_LIST(state, news: Row[]) { state.homeNewsList = news },
  HOME_SUB_HOME_AJAX_COUNT_SET(state) { state.homeAjaxCountSave = state.homeAjaxCount = 0 },
}
