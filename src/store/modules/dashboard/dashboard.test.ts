/*
 * Runs the dashboard's actions through the real store and replaces only `http.get`, so addresses,
 * builders, mutations and the count of pending statistics are tested together. A test fills
 * `answers`, dispatches, and then reads the state or the addresses in `asked`. Before each test
 * the board is cleared and both are emptied.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { http, makeAnswer } from '@/commons/network/http'
import { store } from '@/store'
import type { AxisChart } from './axisCharts'
import { largeTotal } from './figures'
import '.'

/**
 * Can be taken once because mutations write into this same object. `dashBoardTemplateDatas` must
 * be read through it each time, as clearing the board replaces that one.
 */
const { dashboard } = store.state
let asked: string[]
/** Answers by the end of an address; a function answers when it is called. */
let answers: Record<string, unknown>

beforeEach(() => {
  asked = []
  answers = {}
  store.commit('CLEAR_BOARD_DATAS')
  vi.spyOn(http, 'get').mockImplementation(async url => {
    const path = String(url).split('dashboard-statistics/').pop()!
    asked.push(path)
    // The first entry whose key occurs anywhere in the path wins, so keys must tell addresses
    // apart: 'exams' doesn't occur in 'exam-trend'. Where no key fits, the answer has an undefined
    // payload.
    const payload = Object.entries(answers).find(([end]) => path.includes(end))?.[1]
    if (payload instanceof Error) throw payload
    // A promise has to bring the whole body including `payload`; other values are wrapped here.
    return makeAnswer(200, payload instanceof Promise ? await payload : { payload }) as never
  })
})

const series = (chart: AxisChart) => chart.series as { name: string; data?: unknown[] }[]

test('times and rates become the units that charts show', async () => {
  answers = {
    'exam-trend': [
      { time: '05', examMember: 3, examPassRate: 10_000 },
      null,
      { time: '06', examMember: 4, examPassRate: 8750 },
    ],
    exams: { examMember: 7, examPassRate: 10_000 },
    'live-trend': [{ time: '05', genseeNum: 90 }],
    lives: { genseeNum: 2, genseePersonTimes: 5, averageTime: 119 },
  }
  // The action writes `data` into this very object, which is how a widget gets its own chart
  // beside the one in the store.
  const item = { name: 'ExamCase' }
  await store.dispatch('examCase', { id: '7', item })
  expect(series((item as { data?: AxisChart }).data!)[1].data).toEqual(['100', '87.50'])
  // With type 2 the field `genseeNum` holds seconds, so 90 turns into 1.50 minutes and the series
  // of counts stays empty.
  await store.dispatch('genseeCase', { id: '7', type: 2 })
  expect(series(dashboard.dashBoardTemplateDatas.genseeCase).map(({ data }) => data)).toEqual([
    [],
    [{ value: '1.50', name: '05' }],
  ])
  // 119 seconds are cut to 1 minute, not rounded to 2.
  await Promise.all([store.dispatch('exam', '7'), store.dispatch('gensee', '7')])
  expect([dashboard.dashBoardTemplateDatas.exam[1].value, dashboard.dashBoardTemplateDatas.gensee[2].value]).toEqual([
    '100.00%',
    1,
  ])
})

test('selections decide what is shown, and in which order', async () => {
  answers = {
    'login-trend': { total: [{ date: '05', totalMemberNum: 2, totalVisitors: 9 }] },
    'login-way': { accountVisitors: '12' },
    'login-terminal': { pcVisitors: 4 },
    'learning-contents': { 'a-x': 1, 'b-y': 2, 'c-z': 3 },
  }
  // Without a selection `extraParam` is undefined, which lets the chart fall back on its default.
  const legendOf = async (statIndex?: Record<string, number | string>) => {
    await store.dispatch('loginTrend', { id: '7', extraParam: statIndex && { statIndex } })
    return dashboard.dashBoardTemplateDatas.loginTrend.legend.data.map(({ name }: { name: string }) => name)
  }
  // The two calls run one after the other, because the second `await` begins when the first has
  // ended. Side by side they would overwrite each other's chart in the store.
  expect([await legendOf(), await legendOf({ 'statIndex-1': 2, 'statIndex-2': 1, 'statIndex-3': '' })]).toEqual([
    ['人数'],
    ['人次', '人数'],
  ])
  await store.dispatch('loginWay', { id: '7' })
  expect(dashboard.dashBoardTemplateDatas.loginWay).toMatchObject({
    xData: ['账号', '手机', '邮箱', '手机扫码', '人脸识别', '其他'],
    series: { data: [12, 0, 0, 0, 0, 0] },
  })
  await store.dispatch('loginTerminal', { id: '7' })
  expect(dashboard.dashBoardTemplateDatas.loginTerminal).toEqual([{ PC: 4 }, { APP: 0 }, { H5: 0 }])
  // The field that comes first, 'a-x', moves to the end, and the labels are what follows the
  // hyphen.
  expect(await store.dispatch('dashColumnLearnFn', { id: '7' })).toEqual([{ y: 2 }, { z: 3 }, { x: 1 }])
})

test('rankings keep 20 rows with a name and a figure each; their address depends on key and variant', async () => {
  answers = {
    rank: [
      { memberName: '李娜', total: 0, totalVisitors: 7 },
      { orgName: '市场部' },
      ...Array.from({ length: 23 }, () => ({ name: 'x', total: 1 })),
    ],
  }
  // A `total` of 0 gives way to `totalVisitors`, hence 7. The second row has no figure at all and
  // gets 0. Of the 25 rows 20 stay.
  const rows = await store.dispatch('dashRank', { id: '7', key: 'orgLoginRank', type: 0 })
  expect([rows.length, rows[0].name, rows[0].total, rows[1].total]).toEqual([20, '李娜', 7, 0])
  await store.dispatch('dashRank', { id: '7', key: 'orgStudyRank', type: 0 })
  await store.dispatch('dashRank', { id: '7', key: 'orgStudyRank' })
  // Cuts off the first two parts of each address and leaves id and variant: the variant stands
  // before the id for `orgLoginRank`, after it for `orgStudyRank`, and is absent where no type was
  // given.
  expect(asked.map(path => path.split('/').slice(2).join('/'))).toEqual(['0/7', '7/0', '7'])
})

// The cases lie on both sides of each limit. Rounding would turn 99,999,999 into 10000.00万, a
// figure that belongs to the next unit.
test.each([
  [9_999_999, 9_999_999],
  [10_000_000, '1000.00<span>万+</span>'],
  [10_240_900, '1024.09<span>万+</span>'],
  [12_345_678, '1234.56<span>万+</span>'],
  [99_999_999, '9999.99<span>万+</span>'],
  [100_000_000, '1.00<span>亿+</span>'],
  [123_456_789, '1.23<span>亿+</span>'],
])('a total of %i is cut, never rounded', (total, shown) => {
  expect(largeTotal({ total }).total).toBe(shown)
})

test('a failed statistic is counted off and keeps what was there; what comes late for a board that was left changes nothing', async () => {
  answers = { courses: { studyMember: 3, personTimes: 5 } }
  // Two requests are announced: the one that succeeds and the one that fails each take one off,
  // which leaves 0.
  store.commit('SET_DASH_COUNT', 2)
  await store.dispatch('course', '7')
  answers = { courses: new Error('500') }
  await expect(store.dispatch('course', '7')).rejects.toThrow('500')
  expect([dashboard.dashCount, dashboard.dashBoardTemplateDatas.course[0].value]).toEqual([0, 3])

  // Holds the answer back until the board has been cleared and a new count of 4 set. The late 99
  // must then neither be stored nor lower the count of the new board.
  let arrive!: (answer: object) => void
  answers = {
    courses: new Promise(resolve => {
      arrive = resolve
    }),
  }
  store.commit('SET_DASH_COUNT', 1)
  const late = store.dispatch('course', '7')
  store.commit('CLEAR_BOARD_DATAS')
  store.commit('SET_DASH_COUNT', 4)
  arrive({ payload: { studyMember: 99 } })
  await late
  expect([dashboard.dashCount, dashboard.dashBoardTemplateDatas]).toEqual([4, {}])
})

test('names in a tooltip stay text', async () => {
  // No rows are needed, since the formatter works on the items handed to it.
  answers = { 'login-frequency': { total: [] } }
  await store.dispatch('loginFrequency', { id: '7' })
  const { formatter } = dashboard.dashBoardTemplateDatas.loginFrequency
  expect([
    formatter([{ name: '05', seriesName: '1次', value: 3 }]),
    formatter([{ name: '<img onerror=x>', seriesName: '<b>', value: 1 }]),
  ]).toEqual(['5月</br>1次: 3', '&lt;img onerror=x&gt;月</br>&lt;b&gt;: 1'])
})
