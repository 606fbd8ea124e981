/*
 * Registers the store module that loads and keeps the statistics of an open board. Two tables say
 * where each statistic comes from, how its payload is built and what its action resolves with;
 * `action` turns an entry into a Vuex action. Most of these go through `keep`, which stores the
 * result and counts the request off. A caller sets `dashCount` before it dispatches, and
 * `CLEAR_BOARD_DATAS` marks the board as left, so that answers still under way are ignored.
 */
import '@/locales/boards'
import type { ActionContext } from 'vuex'
import type { StatisticName } from '@/api/dashboard'
import * as service from '@/apis/dashboard'
import type { Board, BoardFeedback, WidgetItem, WidgetSettings } from '@/apis/dashboard'
import { soundRows } from '@packages/utils/rows'
import { register } from '../../registry'
import * as charts from './axisCharts'
import * as figures from './figures'

export interface DashboardState {
  dashListDatas: Board[]
  dashTemplateDatas: WidgetItem[]
  /** The board that the widgets belong to. */
  dashBoardId: string
  /** What was built for each statistic. Every board has an object of its own, by which late answers see that theirs was left. */
  dashBoardTemplateDatas: Record<string, any>
  /** Statistics that are still on their way. */
  dashCount: number
}

export interface StatisticRequest {
  /** The board's. */
  id: string
  /** Variant of the statistic. */
  type?: number
  /** Which ranking. */
  key?: StatisticName
  /** Gets what was built as its `data`. */
  item?: WidgetItem
  extraParam?: WidgetSettings
  setting?: WidgetItem['setting']
}

interface ShareFigures {
  id: string
  download: unknown
  collection?: unknown
  shareShare?: unknown
}

type Context = ActionContext<DashboardState, unknown>
/**
 * Runs once the answer is there, and `payload` may be undefined. If it throws, the statistic
 * counts as failed, just like a failed request.
 */
type Build = (payload: any, request: StatisticRequest) => unknown

interface Statistic {
  path: StatisticName
  /** Name of the figures in `dashBoardTemplateDatas`, where that isn't the path's. */
  key?: string
  build: Build
  /** What the action resolves with: nothing, when absent. */
  result?: (built: { payload: any; value: any; answer: any }) => unknown
  /** Follows the board's id in the address. */
  variant?: (request: StatisticRequest) => number
}

const asItCame: Build = payload => payload
const giveValue: Statistic['result'] = ({ value }) => value
const givePayload: Statistic['result'] = ({ payload }) => payload
/**
 * Statistics that use this expect the caller to give a `type`, as it becomes part of the request.
 */
const byType = ({ type }: StatisticRequest) => type!

/** Statistics of one widget. */
const ofWidget = {
  genseeCase: { path: 'genseeCase', build: (payload, { type }) => charts.liveChart(payload, type), variant: byType },
  trainCase: { path: 'trainCase', build: charts.trainingChart },
  examCase: { path: 'examCase', build: charts.examChart },
  courseJoinCase: { path: 'courseJoinCase', build: charts.learnersChart },
  courseStudyData: {
    path: 'courseStudyData',
    build: figures.courseStudy,
    // The variant comes from the widget's settings here, not from the request's own `type`, and is
    // 1 when they name none.
    variant: ({ extraParam }) => extraParam?.type ?? 1,
  },
  loginTime: {
    path: 'loginTime',
    build: (payload, { extraParam }) => figures.loginTimes(payload, extraParam),
    result: givePayload,
  },
  loginTrend: {
    path: 'loginTrend',
    build: (payload, { extraParam }) => charts.loginTrendChart(payload, extraParam),
    // Gives the raw rows, not the chart, which the caller finds in the store or in `item.data`.
    result: ({ payload }) => ({ data: payload.total, type: 'month' }),
  },
  loginTerminal: {
    path: 'loginTerminal',
    build: (payload, { extraParam }) => figures.loginTerminals(payload, extraParam),
    // The whole answer, not just its payload.
    result: ({ answer }) => answer,
  },
  loginNumber: { path: 'loginNumber', build: figures.membersByLogins, result: givePayload },
  loginFrequency: {
    path: 'loginFrequency',
    build: charts.loginFrequencyChart,
    result: ({ payload }) => ({ data: payload.total, type: payload.type }),
  },
  loginWay: {
    path: 'loginWay',
    build: (payload, { setting }) => charts.loginWayChart(payload, setting),
    result: givePayload,
  },
  dashCourseTimeFn: { path: 'dashCourseTime', build: asItCame, result: givePayload },
  dashCourseSatisfactionFn: { path: 'dashCourseSatisfaction', build: asItCame, result: givePayload },
  dashColumnCourseFn: { path: 'dashColumnCourse', build: figures.completionByCourse, result: giveValue },
  dashColumnLearnFn: { path: 'dashColumnLearn', build: figures.learningContents, result: giveValue },
  dashLineCourseFn: {
    path: 'dashLineCourse',
    build: (payload, { type }) => figures.courseByMonth(payload, type),
    result: giveValue,
    variant: byType,
  },
  dashLineLearnFn: { path: 'dashLineLearn', build: asItCame, result: givePayload, variant: byType },
} satisfies Record<string, Statistic>

/** Statistics of the whole board. */
const ofBoard = {
  gensee: { path: 'gensee', build: figures.liveFigures },
  exam: { path: 'exam', build: figures.examFigures },
  train: { path: 'train', build: figures.trainingFigures },
  course: { path: 'course', build: figures.courseFigures },
  loginCase: { path: 'loginCase', build: figures.loginOverview, result: giveValue },
  loginRate: { path: 'loginRate', build: figures.activeRate, result: giveValue },
  dashMatrixFn: { path: 'dashMatrix', key: 'dashCourseQuality', build: figures.courseQuality, result: giveValue },
  dashTextCoursseFn: { path: 'dashTextCoursse', build: figures.largeTotal, result: giveValue },
  dashTextLearnFn: { path: 'dashTextLearn', build: figures.largeTotal, result: giveValue },
  dashHotFn: { path: 'dashHot', build: asItCame, result: givePayload },
} satisfies Record<string, Statistic>

/**
 * Derived from the table, so a new entry there also declares its action. `dashRank` is added by
 * hand because its action is written out below.
 */
export type WidgetStatistic = keyof typeof ofWidget | 'dashRank'
export type BoardStatistic = keyof typeof ofBoard | 'shareDownloadFn'

declare module '@/commons/storeTypes' {
  interface RootState {
    dashboard: DashboardState
  }
  interface Mutations {
    SET_DASH_LIST_DATAS: Board[]
    SET_DASH_TEMPLATE_DATAS: { id: string; items: WidgetItem[] }
    SET_DASH_BOARD_TEMPLATE_DATAS: { key: string; value: unknown }
    SET_DASH_COUNT: number
    SUB_DASH_COUNT: void
    CLEAR_BOARD_DATAS: void
  }
  interface Actions
    extends
      Record<WidgetStatistic, (request: StatisticRequest) => any>,
      Record<BoardStatistic, (boardId: string) => any> {
    dashList: (memberId: string) => Board[]
    dashTemplate: (boardId: string) => void
    dashReport: (feedback: BoardFeedback) => void
    shareCollectionFn: (figures: ShareFigures) => ShareFigures
    shareShareFn: (figures: ShareFigures) => ShareFigures
  }
}

/** Keeps what `load` brings, unless the board was left meanwhile. */
async function keep({ state, commit }: Context, key: string, item: WidgetItem | undefined, load: () => Promise<any>) {
  // Remembers the object of the board that is open now. Clearing puts a new one in its place, so
  // comparing the two after the wait tells whether the board was left, even if the same board was
  // opened again.
  const values = state.dashBoardTemplateDatas
  const isOpen = () => values === state.dashBoardTemplateDatas
  try {
    // Covers both loading and building. If either fails, nothing is stored, earlier values stay,
    // and the error goes on to the caller after the count was lowered.
    const value = await load()
    if (isOpen()) {
      if (item) item.data = value
      // Comes before the count is lowered in `finally`, so whoever waits for a `dashCount` of 0
      // finds the value already there.
      commit('SET_DASH_BOARD_TEMPLATE_DATAS', { key, value })
    }
    // Returned even when the board was left: the caller still gets its value, only the store is
    // spared.
    return value
  } finally {
    if (isOpen()) commit('SUB_DASH_COUNT')
  }
}

const action =
  ({ path, key = path, build, result, variant }: Statistic) =>
  async (context: Context, request: StatisticRequest) => {
    // Kept outside the callback because `result` may want the answer itself, while `keep` passes
    // on only what was built.
    let answer: any
    const value = await keep(context, key, request.item, async () => {
      // Without a `variant` the argument is left out altogether, so the address ends with the id.
      answer = await service.fetchStatistic(path, request.id, ...(variant ? [variant(request)] : []))
      return build(answer?.payload, request)
    })
    return result?.({ value, answer, payload: answer?.payload })
  }

/**
 * Keeps the names of the table, which become the names of the actions.
 */
const mapped = <Name extends string, From, To>(table: Record<Name, From>, change: (entry: From) => To) =>
  Object.fromEntries(Object.entries<From>(table).map(([name, entry]) => [name, change(entry)])) as Record<Name, To>

register('dashboard', {
  state: (): DashboardState => ({
    dashListDatas: [],
    dashTemplateDatas: [],
    dashBoardId: '',
    dashBoardTemplateDatas: {},
    dashCount: 0,
  }),
  mutations: {
    SET_DASH_LIST_DATAS(state: DashboardState, boards: Board[]) {
      state.dashListDatas = boards
    },
    SET_DASH_TEMPLATE_DATAS(state: DashboardState, { id, items }: { id: string; items: WidgetItem[] }) {
      // Leaves `dashBoardTemplateDatas` alone, so this doesn't mark the former board as left. That
      // takes `CLEAR_BOARD_DATAS`, committed before the requests of the next board begin.
      Object.assign(state, { dashBoardId: id, dashTemplateDatas: items })
    },
    SET_DASH_BOARD_TEMPLATE_DATAS(state: DashboardState, { key, value }: { key: string; value: unknown }) {
      // Has to write into the existing object. A copy with the new key would make the other
      // statistics of the same board believe it was left, and their answers would be dropped.
      state.dashBoardTemplateDatas[key] = value
    },
    SET_DASH_COUNT(state: DashboardState, count: number) {
      // The actions below only lower the count, so it must be set to the number of statistics
      // before they are dispatched.
      state.dashCount = count
    },
    SUB_DASH_COUNT(state: DashboardState) {
      state.dashCount--
    },
    CLEAR_BOARD_DATAS(state: DashboardState) {
      // The list of boards stays. The new object for the values is the sign that `keep` and
      // `dashTemplate` look for, so it must not be emptied in place instead.
      Object.assign(state, { dashBoardId: '', dashTemplateDatas: [], dashBoardTemplateDatas: {}, dashCount: 0 })
    },
  },
  actions: {
    ...mapped<string, Statistic, ReturnType<typeof action>>(ofWidget, action),
    ...mapped(ofBoard as Record<string, Statistic>, statistic => {
      // Board statistics are dispatched with the bare id, which is wrapped into a request here.
      // Their builders therefore see no type, item or settings.
      const run = action(statistic)
      return (context: Context, id: string) => run(context, { id })
    }),
    dashRank: (context: Context, { id, key, type, item }: StatisticRequest) =>
      keep(context, key!, item, async () => {
        // A type of 0 is a real variant, and only a missing one leaves the id alone. For board 7
        // and type 0 the path ends in 0/7 with `orgLoginRank` and in 7/0 with other rankings.
        const path = !type && type !== 0 ? [id] : key === 'orgLoginRank' ? [type, id] : [id, type]
        return figures.ranking((await service.fetchStatistic(key!, ...path)).payload)
      }),
    // Three requests in a row that count as one statistic: each step adds its figures to those
    // already known, and the sum of them is stored as `dashShare`. If one step fails, none of the
    // figures are stored.
    shareDownloadFn: (context: Context, id: string) =>
      keep(context, 'dashShare', undefined, async () => {
        const download = (await service.fetchStatistic('shareDownload', id)).payload
        return context.dispatch('shareShareFn', await context.dispatch('shareCollectionFn', { id, download }))
      }),
    // Can be dispatched by itself; it then returns the figures without storing them or lowering
    // the count.
    shareCollectionFn: async (_context: Context, known: ShareFigures) => ({
      ...known,
      collection: (await service.fetchStatistic('shareCollection', known.id)).payload,
    }),
    shareShareFn: async (_context: Context, known: ShareFigures) => ({
      ...known,
      shareShare: (await service.fetchStatistic('shareShare', known.id)).payload,
    }),

    async dashList({ commit }: Context, memberId: string) {
      // The same cleaned list is stored and returned, so caller and store agree.
      const boards = soundRows(await service.dashList(memberId))
      commit('SET_DASH_LIST_DATAS', boards)
      return boards
    },
    async dashTemplate({ state, commit }: Context, id: string) {
      // The same check as in `keep`, which isn't used here because widgets are no statistic and
      // must not lower `dashCount`. Entries without a name are left out before they are stored.
      const values = state.dashBoardTemplateDatas
      const items = await service.fetchWidgets(id)
      // Another board was opened meanwhile.
      if (values === state.dashBoardTemplateDatas)
        commit('SET_DASH_TEMPLATE_DATAS', { id, items: soundRows(items).filter(({ name }) => name) })
    },
    dashReport: (_context: Context, feedback: BoardFeedback) => service.sendFeedback(feedback),
  },
})
