/*
 * Loads the home template and the rows of its sections, and keeps both in the store.
 * getHomeTemplate fetches the modules and commits their order, then asks for each section's rows
 * and commits every answer on its own. The table of shelves decides by module code where rows lie,
 * and the mutation that writes them and rowsOf that reads them both go through it. A counter
 * outside the store marks the newest load, and an overtaken one commits nothing more.
 */
import type { Commit, Module } from 'vuex'
import { getTemplate, getTemplateRows, type TemplateModule } from '@/apis/home'
import { onFirstScreen, sectionSizes } from './sectionSizes'

type Row = Record<string, any>

const emptyLists = () => ({
  /** The template's modules in display order. */
  homeSortDatas: [] as TemplateModule[],
  homeBigBannerDatas: [] as Row[],
  homeSmallBannerDatas: [] as Row[],
  homeNav: [] as Row[],
  homeTeacherBillBoradDatas: [] as Row[],
  homeGuessYouLikeDatas: [] as Row[],
  homeHotNewCourseAndSubject: [] as Row[],
  homeBranchShowlist: [] as Row[],
  homeKnowledgeEnjoylist: [] as Row[],
  homeKnowledgeContentlist: [] as Row[],
  homeKnowledgeCirclelist: [] as Row[],
  /** By module. */
  homeLayoutDatas: {} as Record<string, Row[]>,
  homeHotDatas: {} as Record<string, Row[]>,
  /** The rows of `homeHotDatas` in the order of the rankings: topic pages write a follow back by their place. */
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

/**
 * Picks the keys of the state whose value fits the given type. Because the fields of a Row are
 * any, homeSortDatas and itemArr fit Row[] as well, so list has to exclude them by name.
 */
type KeysOf<Value> = {
  [Key in keyof TemplateState]: TemplateState[Key] extends Value ? Key : never
}[keyof TemplateState]

/** Where the rows of a kind of section lie. */
interface Shelf {
  /**
   * Replaces the rows of one section and leaves those of others alone.
   */
  put: (state: TemplateState, id: string, rows: Row[]) => void
  of: (state: TemplateState, id: string) => Row[]
}

/** One list for all sections of the kind: each row knows its own. */
const list = (key: Exclude<KeysOf<Row[]>, 'homeSortDatas' | 'itemArr'>): Shelf => ({
  put(state, id, rows) {
    // Takes out the section's former rows before adding the new ones, so loading twice doesn't
    // double them. With a of "hot" and b of "newest" in the list, putting c for "hot" leaves b, c.
    // The rows are copied to carry their moduleId.
    state[key] = [
      ...state[key].filter(({ moduleId }) => moduleId !== id),
      ...rows.map(row => ({ ...row, moduleId: id })),
    ]
  },
  of: (state, id) => state[key].filter(({ moduleId }) => moduleId === id),
})
const byModule = (key: 'homeLayoutDatas' | 'homeHotDatas'): Shelf => ({
  put(state, id, rows) {
    // Stores the array itself, uncopied: itemArr refers to the same one.
    state[key][id] = rows
  },
  of: (state, id) => state[key][id] ?? [],
})

/** The kinds of section that a template may hold, by their code. */
const shelves = {
  'big-banner': list('homeBigBannerDatas'),
  'small-banner': list('homeSmallBannerDatas'),
  navigation: list('homeNav'),
  news: list('homeNewsList'),
  guess: list('homeGuessYouLikeDatas'),
  hot: list('homeHotNewCourseAndSubject'),
  newest: list('homeHotNewCourseAndSubject'),
  rank: byModule('homeHotDatas'),
  lecturer: list('homeTeacherBillBoradDatas'),
  'branch-show': list('homeBranchShowlist'),
  layout: byModule('homeLayoutDatas'),
  'knowledge-enjoy': list('homeKnowledgeEnjoylist'),
  'knowledge-content': list('homeKnowledgeContentlist'),
  'knowledge-circle': list('homeKnowledgeCirclelist'),
} satisfies Record<keyof typeof sectionSizes, Shelf>

export type SectionKind = keyof typeof shelves
/**
 * Undefined for a code that isn't in the table; getHomeTemplate uses this as its filter.
 */
const shelfOf = ({ moduleCode }: TemplateModule): Shelf | undefined => shelves[moduleCode as SectionKind]

export const rowsOf = (state: TemplateState, module: TemplateModule): Row[] =>
  shelfOf(module)?.of(state, module.id) ?? []

/** The place of a ranking among the rankings. */
export const rankingIndex = (state: TemplateState, { id }: TemplateModule) =>
  state.homeSortDatas.filter(({ moduleCode }) => moduleCode === 'rank').findIndex(ranking => ranking.id === id)

/**
 * Has to run whenever the order of modules or the rows of a ranking change. A ranking without rows
 * still gets an empty array, so that the places in itemArr match rankingIndex: if the second of
 * three rankings has no rows yet, the third stays at 2.
 */
function arrangeRankings(state: TemplateState) {
  state.itemArr = state.homeSortDatas
    .filter(({ moduleCode }) => moduleCode === 'rank')
    .map(({ id }) => state.homeHotDatas[id] ?? [])
}

declare module '@/commons/storeTypes' {
  interface Mutations {
    HOME_EMPTY_ALL_DATAS: void
    CLE_SET_NEWS_LIST: Row[]
    HOME_SUB_HOME_AJAX_COUNT_SET: null
    HOME_SET_SORT_DATAS: TemplateModule[]
    HOME_SET_MODULE_ROWS: { module: TemplateModule; rows?: Row[] }
  }
  interface Actions {
    /** Fails when nothing of the home could be loaded. `modules` were asked for already. */
    getHomeTemplate: (payload: {
      homeConfigId: string
      organization?: string
      modules?: Promise<TemplateModule[]>
    }) => Promise<{ isPartial: boolean }>
  }
}

export const templateMutations: Module<TemplateState, unknown>['mutations'] = {
  HOME_EMPTY_ALL_DATAS(state) {
    // Clears only what emptyLists names. The news, the ids taken from the template and the request
    // counts stay as they are.
    Object.assign(state, emptyLists())
  },
  CLE_SET_NEWS_LIST(state, news: Row[]) {
    state.homeNewsList = news
  },
  // Rows of an earlier load are left in place, so sections that return keep showing them until
  // their new rows arrive.
  HOME_SET_SORT_DATAS(state, modules: TemplateModule[]) {
    const first = (kind: SectionKind) => modules.find(({ moduleCode }) => moduleCode === kind)
    state.homeSortDatas = modules
    // With four modules both counts start at 4; after the first answer they are 4 and 3.
    state.homeAjaxCountSave = state.homeAjaxCount = modules.length
    state.homeNewId = first('news')?.id ?? ''
    state.homeNewType = String(first('news')?.type ?? '')
    state.homeTeacherModuleConfigId = first('lecturer')?.id ?? ''
    // Needs homeSortDatas to be set already, as it takes the order from there.
    arrangeRankings(state)
  },
  HOME_SET_MODULE_ROWS(state, { module, rows }: { module: TemplateModule; rows?: Row[] }) {
    // Missing rows mean that the request failed, and the section keeps what it had. An empty array
    // is an answer and does replace the old rows.
    if (rows) shelfOf(module)?.put(state, module.id, rows)
    if (module.moduleCode === 'rank') arrangeRankings(state)
    // Counts failed requests as well, or the pending count would never get back to 0.
    state.homeAjaxCount--
  },
  HOME_SUB_HOME_AJAX_COUNT_SET(state) {
    state.homeAjaxCountSave = state.homeAjaxCount = 0
  },
}

let latest = 0

export async function getHomeTemplate(
  { commit }: { commit: Commit },
  { modules: asked, ...params }: { homeConfigId: string; organization?: string; modules?: Promise<TemplateModule[]> },
) {
  // Taken before the first await, so a later call makes this load outdated from the moment it
  // starts.
  const load = ++latest
  // If the template itself can't be fetched, the error goes to the caller before anything is
  // committed.
  const modules = (await (asked ?? getTemplate(params))).filter(shelfOf)
  if (load !== latest) return { isPartial: false }
  commit('HOME_SET_SORT_DATAS', modules)
  const loadRows = async (module: TemplateModule) => {
    const rows = await getTemplateRows({
      moduleHomeConfigId: module.id,
      size: sectionSizes[module.moduleCode as SectionKind],
    }).catch(() => undefined)
    // Rows of an overtaken load are dropped, since the counts now belong to the newer one.
    if (load === latest) commit('HOME_SET_MODULE_ROWS', { module, rows })
    // Thrown only after the commit, so the failure is both counted down in the store and seen by
    // allSettled.
    if (!rows) throw new Error(module.name)
  }
  const first = modules.slice(0, onFirstScreen).map(loadRows)
  // Turns a failure into an answer, so that it ends the race below instead of rejecting it. It
  // also gives each rejection a handler while the later sections haven't been requested yet.
  const isAnswered = first.map(rows =>
    rows.catch(() => {
      /* counted below */
    }),
  )
  // Gives the first screen a head start: the other sections are requested once one of its sections
  // has answered or failed, or after one second at the latest.
  await Promise.race([...isAnswered, new Promise(resolve => setTimeout(resolve, 1000))])
  const answers = await Promise.allSettled([...first, ...modules.slice(onFirstScreen).map(loadRows)])
  const failed = answers.filter(({ status }) => status === 'rejected').length
  // Three failures out of three throw, one out of three gives isPartial true. A template without
  // modules has no failures and counts as complete.
  if (failed && failed === modules.length) throw new Error('no section could be loaded')
  return { isPartial: failed > 0 }
}
