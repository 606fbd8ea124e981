/*
 * Turns the payloads of dashboard statistics into options for a chart with two y axes, in the
 * manner of ECharts. Each exported chart function reads its rows, takes the x axis from them and
 * builds its series from small shared parts. Names of series and legend entries both pass through
 * `term`, because a legend finds its series by the same name. Nothing is kept between calls, and
 * the payload isn't changed.
 */
import type { SelectionMap, WidgetItem, WidgetSettings } from '@/apis/dashboard'
import { escaped, rateText, rowsOf, selectedCodes, term, twoDecimals } from './values'

interface LegendEntry {
  name: string
  icon?: 'line' | 'square'
}

/** What the two-axis chart draws. `yAxis`, `y2`, `grid` and `legend` are laid over its own. */
export interface AxisChart {
  xData?: string[]
  xAxisName?: string
  boundaryGap?: boolean
  /** Shows every label of the x axis. */
  xAxisGapless?: boolean
  xRotate?: number
  grid?: object
  legend?: { data: (LegendEntry | string)[] } & Record<string, unknown>
  yAxis?: object
  y2?: object
  yFormatter?: string
  formatter?: string | ((items: TooltipItem[]) => string)
  series: object | object[]
}

interface TooltipItem {
  name: string
  seriesName?: string
  value?: unknown
}

const grey = '#7A8FAC'
/**
 * `more` is spread last, so a chart can add its data or axis and also override the look given
 * here.
 */
const line = (name: string, color: string, more: object = {}) => ({
  name: term(name),
  type: 'line',
  symbol: 'circle',
  smooth: true,
  lineStyle: { width: 1, color },
  itemStyle: { color },
  ...more,
})
const bar = (name: string, color: string, borderRadius: number | number[], more: object = {}) => ({
  name: term(name),
  type: 'bar',
  itemStyle: { color, borderRadius },
  ...more,
})
const legend = (name: string, icon: 'line' | 'square'): LegendEntry => ({ name: term(name), icon })
/**
 * A gradient from top to bottom: x stays 0 while y runs from 0 to 1. Spread it into the `more` of
 * a line.
 */
const area = (from: string, to: string) => ({
  areaStyle: {
    color: {
      type: 'linear',
      x: 0,
      y: 0,
      x2: 0,
      y2: 1,
      colorStops: [
        { offset: 0, color: from },
        { offset: 1, color: to },
      ],
    },
  },
})
const timesOf = (rows: { time: string }[]) => rows.map(({ time }) => time)

/** 1: how many live classes; 2: how long they took; 3: both. */
export function liveChart(payload: any, type: number | undefined): AxisChart {
  // Type 3 brings two lists whose rows hold `total`. Other types bring one list, whose `genseeNum`
  // is a count or a duration depending on the type, so it is renamed to `total` and serves as
  // both. The x axis comes from the counts, so with type 3 both lists need the same times in the
  // same order.
  const [counts, durations] =
    type === 3
      ? [payload.genseeNum, payload.genseeTime].map(rowsOf)
      : Array(2).fill(rowsOf(payload).map(({ time, genseeNum }) => ({ time, total: genseeNum })))
  // A part that isn't shown keeps its series with empty data, so the line stays at index 0 and the
  // bars at index 1. Durations come in seconds: 90 with type 2 becomes '1.50' minutes. Without a
  // type both series are empty.
  const [showsCount, showsTime] = [type === 1 || type === 3, type === 2 || type === 3]
  return {
    xData: timesOf(counts),
    grid: { top: '33%', right: '10%' },
    boundaryGap: true,
    yAxis: { name: term('场数'), nameTextStyle: { color: grey }, minInterval: 1 },
    y2: { name: term('总时长 (分)'), nameTextStyle: { color: grey }, splitLine: { show: false } },
    legend: {
      data: [...(showsCount ? [legend('场数', 'line')] : []), ...(showsTime ? [legend('总时长', 'square')] : [])],
    },
    series: [
      line('场数', '#0CD1E4', {
        data: showsCount ? counts.map(({ time, total }: any) => ({ value: total, name: time })) : [],
      }),
      bar('总时长', '#46D9FF', 2, {
        barWidth: 10,
        yAxisIndex: 1,
        data: showsTime
          ? durations.map(({ time, total }: any) => ({ value: twoDecimals((total ?? 0) / 60), name: time }))
          : [],
      }),
    ],
  }
}

export function trainingChart(payload: any): AxisChart {
  const rows = rowsOf(payload?.data)
  return {
    xData: timesOf(rows),
    xAxisName: '',
    boundaryGap: true,
    legend: { data: [legend('培训人次', 'square')] },
    series: [
      bar('培训人次', '#0A80E2', [2, 2, 0, 0], {
        stack: 'one',
        barWidth: 10,
        data: rows.map(({ time, trainPersonTimes }) => ({ value: trainPersonTimes, name: time })),
      }),
    ],
  }
}

/**
 * Pass rates come in hundredths of a percent: 8750 is drawn as '87.50', and a full 10,000 as a
 * plain '100'. The second axis adds the percent sign to its labels, so the data must not contain
 * one.
 */
export function examChart(payload: any): AxisChart {
  const rows = rowsOf(payload)
  return {
    xData: timesOf(rows),
    boundaryGap: true,
    legend: {
      data: [legend('考试人次', 'square'), legend('通过率', 'line')],
      right: '5%',
      top: '6%',
      itemWidth: 10,
      itemHeight: 10,
      textStyle: { color: '#fff' },
    },
    yAxis: { axisLine: { show: false } },
    y2: { splitLine: { show: false }, axisLabel: { formatter: '{value}%', color: grey, fontSize: 10 } },
    series: [
      bar('考试人次', '#0A80E2', 2, { barWidth: 10, data: rows.map(({ examMember }) => examMember) }),
      line('通过率', '#24895B', {
        yAxisIndex: 1,
        data: rows.map(({ examPassRate }) => (Number(examPassRate) === 10_000 ? '100' : rateText(examPassRate))),
      }),
    ],
  }
}

export function learnersChart(payload: any): AxisChart {
  const rows = rowsOf(payload)
  // `name` repeats the time of the row, but a point gets its place on the axis from its position,
  // so the data must keep the order of `xData`.
  const points = (field: string) => rows.map(row => ({ value: row[field], name: row.time }))
  return {
    xData: timesOf(rows),
    xAxisName: '',
    boundaryGap: false,
    legend: { data: [legend('学习人数', 'line'), legend('学习人次', 'line')] },
    series: [
      line('学习人数', '#0CD1E4', {
        ...area('rgba(12,209,228,1)', 'rgba(12,209,228,.2)'),
        data: points('studyMember'),
      }),
      line('学习人次', '#34CE98', { ...area('#66E3A1', 'rgba(51,205,152,.1)'), data: points('personTimes') }),
    ],
  }
}

/**
 * Takes the unit first and gives the formatter that the chart calls with the items under the
 * pointer. The result is used as HTML, so names and values are escaped and the line breaks are
 * not.
 */
const tooltip =
  (unit = '') =>
  (items: TooltipItem[]) => {
    // Without items the heading is just the unit. A leading zero is dropped by taking the second
    // character, which suits two-digit months: '05' with 月 gives '5月', while '10' stays whole.
    const category = items[0]?.name ?? ''
    return (
      escaped(category.startsWith('0') ? category.charAt(1) : category) +
      unit +
      items.map(({ seriesName, value }) => `</br>${escaped(seriesName)}: ${escaped(value)}`).join('')
    )
  }

/**
 * The position in this list plus one is the code by which settings choose a series, so the order
 * must not change.
 */
const loginSeries = [
  ['人数', '#44B0F8', 'totalMemberNum'],
  ['人次', '#F88D32', 'totalVisitors'],
  ['PC登录人次', '#05FFFF', 'pcVisitors'],
  ['APP登录人次', '#638EFF', 'appVisitors'],
  ['H5登录人次', '#F1B27F', 'h5Visitors'],
]
/**
 * Used when a widget has no selection of its own: the legend then shows 人数 alone.
 */
const onlyMembers: SelectionMap = {
  'statIndex-1': 1,
  'statIndex-2': '',
  'statIndex-3': '',
  'statIndex-4': '',
  'statIndex-5': '',
}

export function loginTrendChart(payload: any, settings?: WidgetSettings): AxisChart {
  const rows = rowsOf(payload.total)
  // Codes without a series are dropped here, since the legend below reads `loginSeries[code -
  // 1][0]` and would throw on them. Code 6, for instance, looks at index 5, which is empty. The
  // legend follows the order of the selection, while the series stay in the order of the table;
  // one that isn't chosen keeps its name and colour but gets no data.
  const codes = selectedCodes(settings?.statIndex ?? onlyMembers).filter(code => loginSeries[code - 1])
  return {
    xData: rows.map(({ date }) => date),
    xAxisName: '',
    boundaryGap: false,
    yFormatter: '{value}',
    formatter: tooltip(),
    legend: { data: codes.map(code => legend(loginSeries[code - 1][0], 'line')) },
    series: loginSeries.map(([name, color, field], index) =>
      line(name, color, codes.includes(index + 1) ? { data: rows.map(row => row[field]) } : {}),
    ),
  }
}

/**
 * The order is tied to the fields `part1MemberNum` to `part4MemberNum` and to the looks of the
 * bars below. `membersByLogins` relies on it too.
 */
export const loginNumbers = ['1次', '2-3次', '4-10次', '10次以上']

export function loginFrequencyChart(payload: any): AxisChart {
  const rows = rowsOf(payload.total)
  // One look for each entry of `loginNumbers`, from the bottom of the stack to its top. Only the
  // outer ends are rounded: the first bar has round lower corners, the last one round upper
  // corners.
  const looks: [color: string, borderRadius: number | number[], more?: object][] = [
    ['#46D9FF', [0, 0, 2, 2], { barMaxWidth: '10' }],
    ['#D3F6FF', 0],
    ['#0A80E2', 0],
    ['#3CFF9C', [2, 2, 0, 0]],
  ]
  return {
    xData: rows.map(({ date }) => date),
    xAxisName: '',
    boundaryGap: true,
    yFormatter: '{value}',
    formatter: tooltip(term('月')),
    legend: { data: loginNumbers.map(term) },
    series: looks.map(([color, borderRadius, more], index) =>
      bar(loginNumbers[index], color, borderRadius, {
        ...more,
        stack: 'one',
        data: rows.map(row => row[`part${index + 1}MemberNum`]),
      }),
    ),
  }
}

/**
 * Code 4 has no entry. `allWays` still contains it, and `loginWayChart` passes over it.
 */
const ways: Record<number, [name: string, field: string] | undefined> = {
  1: ['账号', 'accountVisitors'],
  2: ['手机', 'mobileVisitors'],
  3: ['邮箱', 'emailVisitors'],
  5: ['手机扫码', 'qrcodeVisitors'],
  6: ['人脸识别', 'faceVisitors'],
  7: ['其他', 'otherVisitors'],
}
const allWays: SelectionMap = Object.fromEntries([1, 2, 3, 4, 5, 6, 7].map(code => [`loginType-${code}`, code]))

export function loginWayChart(payload: any, setting?: WidgetItem['setting']): AxisChart {
  // Gives pairs of name and field, from which labels and bars are both built, so they can't get
  // out of step. With all ways chosen, six bars remain of seven codes. Figures may come as text:
  // '12' becomes 12, and a missing one becomes 0.
  const chosen = selectedCodes(setting?.loginType ?? allWays).flatMap(code => (ways[code] ? [ways[code]] : []))
  return {
    xData: chosen.map(([name]) => term(name)),
    xAxisGapless: true,
    grid: { top: '10%' },
    boundaryGap: true,
    formatter: '{b}: {c}',
    yFormatter: '{value}',
    series: {
      type: 'bar',
      barWidth: '13',
      itemStyle: { color: '#9BF396', borderRadius: 2 },
      label: { show: true, position: 'top', color: '#fff', fontSize: 10 },
      data: chosen.map(([, field]) => Number(payload[field] ?? 0)),
    },
  }
}
