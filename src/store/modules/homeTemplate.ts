import type { Commit, Module } from 'vuex'
import { getTemplate, getTemplateRows, type TemplateModule } from '@/apis/home'

type Row = Record<string, any>

const emptyLists = () => ({
  /** The template's modules in display order. */
  homeSortDatas: [] as TemplateModule[],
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

/** Where the rows of each kind of section go. */
const fill: Record<string, (state: TemplateState, rows: Row[], module: TemplateModule) => void> = {
  guess: (state, rows) => { state.homeGuessYouLikeDatas = rows },
  'hot-new': (state, rows) => { state.homeHotNewCourseAndSubject = rows },
  layout: (state, rows, { id }) => { state.homeLayoutDatas[id] = rows },
}

declare module '@/commons/storeTypes' {
  interface Mutations {
    HOME_EMPTY_ALL_DATAS: void
    CLE_SET_NEWS_LIST: Row[]
    HOME_SUB_HOME_AJAX_COUNT_SET: null
    HOME_SET_SORT_DATAS: TemplateModule[]
    HOME_SET_MODULE_ROWS: { module: TemplateModule, rows?: Row[] }
  }
  interface Actions {
    /** Fails when nothing of the home could be loaded. */
    getHomeTemplate: (payload: { homeConfigId: string, organization?: string }) => Promise<{ isPartial: boolean }>
  }
}

export const templateMutations: Module<TemplateState, unknown>['mutations'] = {
  HOME_EMPTY_ALL_DATAS(state) { Object.assign(state, emptyLists()) },
  CLE_SET_NEWS_LIST(state, news: Row[]) { state.homeNewsList = news },
  HOME_SET_SORT_DATAS(state, modules: TemplateModule[]) {
    state.homeSortDatas = modules
    state.homeAjaxCountSave = state.homeAjaxCount = modules.length
  },
  HOME_SET_MODULE_ROWS(state, { module, rows }: { module: TemplateModule, rows?: Row[] }) {
    if (rows) fill[module.moduleCode](state, rows, module)
    state.homeAjaxCount--
  },
  HOME_SUB_HOME_AJAX_COUNT_SET(state) { state.homeAjaxCountSave = state.homeAjaxCount = 0 },
}

let latest = 0

export async function getHomeTemplate({ commit }: { commit: Commit }, params: { homeConfigId: string, organization?: string }) {
  const load = ++latest
  const modules = (await getTemplate(params)).filter(({ moduleCode }) => moduleCode in fill)
  if (load !== latest) return { isPartial: false }
  commit('HOME_SET_SORT_DATAS', modules)
  const answers = await Promise.allSettled(modules.map(async module => {
    const rows = await getTemplateRows({ moduleHomeConfigId: module.id, size: 6 }).catch(() => undefined)
    if (load === latest) commit('HOME_SET_MODULE_ROWS', { module, rows })
    if (!rows) throw new Error(module.name)
  }))
  const failed = answers.filter(({ status }) => status === 'rejected').length
  if (failed && failed === modules.length) throw new Error('no section could be loaded')
  return { isPartial: failed > 0 }
}
