/*
 * Builds the option objects for the boards' charts out of their figures. `axisOption` is the base
 * for charts with a category axis, and `labelledOption` runs through it and then adjusts the
 * result; the scatter and rose builders stand alone. They share the palette, and the axes the grey
 * labels. Nothing is drawn or kept here: a call returns a new object, though label widths and the
 * rose's radius hang on the window's width at that moment.
 */
import type { ChartOption } from '@/composables/charts/useChart'
import type { AxisChart } from '@/store/modules/dashboard/axisCharts'
import { escaped, labelOf, oneKeyEntries, type OneKeyEntry } from '@/store/modules/dashboard/values'
import { $t } from '@/commons/texts/i18n'

export const palette = [
  '#0A80E2',
  '#46D9FF',
  '#3CFF9C',
  '#F88D32',
  '#638EFF',
  '#F1B27F',
  '#34CE98',
  '#D3F6FF',
  '#FF8FA3',
  '#C9A3FF',
]
const grey = '#7A8FAC'
const labels = { color: grey, fontSize: 10 }

interface Coloured {
  name?: string
  itemStyle?: { color?: string }
}

/** A line in the legend has no colour of its own accord. */
function withLineColours(legend: AxisChart['legend'], series: Coloured[]) {
  const colourOf = (name: string) => series.find(one => one.name === name)?.itemStyle?.color
  return (
    legend && {
      ...legend,
      data: legend.data.map(entry =>
        typeof entry === 'object' && entry.icon === 'line'
          ? { ...entry, itemStyle: { borderColor: colourOf(entry.name), borderWidth: 2 } }
          : entry,
      ),
    }
  )
}

/** What the chart says is laid over the defaults, whole fields at a time. */
export function axisOption({
  xData,
  xAxisName,
  boundaryGap,
  xAxisGapless,
  xRotate,
  grid,
  legend,
  yAxis,
  y2,
  yFormatter,
  formatter,
  series,
}: AxisChart): ChartOption {
  // `yAxis` comes last and replaces whole fields: an axisLabel of its own drops the grey, the font
  // size and `yFormatter`. The second axis below starts from this result, so it is a copy of the
  // first where `y2` says nothing.
  const first = {
    type: 'value',
    splitLine: { lineStyle: { color: '#333' } },
    axisTick: { show: false },
    axisLabel: { ...labels, formatter: yFormatter },
    axisLine: { show: false },
    ...yAxis,
  }
  return {
    color: palette,
    grid: { top: '20%', left: '10%', right: '7%', bottom: 28, ...grid },
    legend: {
      type: 'scroll',
      pageIconColor: '#fff',
      pageIconInactiveColor: '#555',
      pageTextStyle: { color: '#fff' },
      right: '5%',
      top: '3%',
      itemWidth: 10,
      itemHeight: 10,
      textStyle: { color: '#fff' },
      ...withLineColours(legend, [series].flat()),
    },
    tooltip: { trigger: 'axis', axisPointer: { type: 'shadow' }, confine: true, formatter },
    xAxis: {
      type: 'category',
      name: xAxisName,
      nameLocation: 'end',
      nameTextStyle: { color: grey, padding: [26, 0, 0, -8] },
      data: xData,
      boundaryGap,
      axisTick: { show: false },
      axisLabel: { ...labels, interval: xAxisGapless ? 0 : 'auto', rotate: xRotate },
    },
    yAxis: [first, { ...first, ...y2 }],
    series,
  }
}

/** Figures by their labels, as a line or as columns. */
export function labelledOption(
  figures: OneKeyEntry[] | OneKeyEntry | undefined,
  type: 'line' | 'bar',
  isPercentage: boolean,
): ChartOption {
  const entries = oneKeyEntries(figures)
  // The label of an entry is also the key of its figure. parseFloat reads '87.5%' as 87.5, and
  // what is no number becomes 0, so the line has no gaps.
  const values = entries.map(entry => parseFloat(String(entry[labelOf(entry)])) || 0)
  // Columns get 42 px below instead of 28, since up to eight of them show all their names, broken
  // at an equal share of 66% of the window: 360 px and 6 columns give 39.6 px each.
  const option = axisOption({
    xData: entries.map(labelOf),
    boundaryGap: type === 'bar',
    grid: { top: '8%', bottom: type === 'bar' ? 42 : 28 },
    yFormatter: isPercentage ? '{value}%' : '{value}',
    formatter: isPercentage ? '{b}: {c}%' : '{b}: {c}',
    series:
      type === 'line'
        ? { type, data: values, symbol: 'circle', smooth: true, lineStyle: { width: 2 }, areaStyle: { opacity: 0.15 } }
        : { type, data: values, barMaxWidth: 14, itemStyle: { borderRadius: [2, 2, 0, 0] } },
  })
  // A few columns keep all their names, in several lines.
  if (type === 'bar' && entries.length <= 8)
    Object.assign((option.xAxis as { axisLabel: object }).axisLabel, {
      interval: 0,
      width: (window.innerWidth * 0.66) / entries.length,
      overflow: 'break',
    })
  return option
}

export interface CourseQuality {
  name: string
  clickNum?: number
  studyCompleteRate: string
}

export function matrixOption(courses: CourseQuality[]): ChartOption {
  const axis = {
    type: 'value',
    splitLine: { lineStyle: { color: '#333' } },
    axisTick: { show: false },
    axisLine: { lineStyle: { color: '#555' } },
  }
  return {
    color: palette,
    grid: { top: '6%', left: '12%', right: '7%', bottom: 32 },
    tooltip: {
      confine: true,
      // The result is taken as HTML, so the name, which comes with the data, is escaped before it
      // goes in.
      formatter: ({ data: { name, value } }: { data: { name: string; value: [number, number] } }) =>
        `${escaped(name)}</br>${$t('boardStrings.clicks')}: ${value[0]}</br>${$t('boardStrings.completion')}: ${value[1]}%`,
    },
    xAxis: { ...axis, axisLabel: labels, minInterval: 1, splitNumber: 4 },
    yAxis: { ...axis, axisLabel: { ...labels, formatter: '{value}%' }, min: 0, max: 100 },
    series: {
      type: 'scatter',
      symbolSize: 12,
      itemStyle: { opacity: 0.85 },
      data: courses.map(({ name, clickNum = 0, studyCompleteRate }) => ({
        name,
        value: [clickNum, Number(studyCompleteRate)],
      })),
    },
  }
}

/** A long name would run into its figure. Latin letters take half the room. */
function shortened(name: string, room: number) {
  let width = 0
  // `width` grows as the search runs, which stops at the first letter that no longer fits; the
  // letter before it gives way to the ellipsis. With room 7, '需求挖掘' counts 2, 4, 6, 8, so `end` is
  // 3 and '需求…' remains. Spreading the name keeps surrogate pairs whole.
  const end = [...name].findIndex(letter => (width += letter.charCodeAt(0) > 255 ? 2 : 1) > room)
  return end < 0 ? name : `${[...name].slice(0, end - 1).join('')}…`
}

/** A rose: the radius of a slice tells its figure, which its legend names, too. */
export function roseOption(entries: OneKeyEntry[], isNarrow = false, hasStars = false): ChartOption {
  // With stars the names follow from the position alone: '0-1' up to '4-5', then '5'. The entries
  // have to come in ascending order.
  const slices = entries.map((entry, index) => ({
    name: hasStars ? `${index < 5 ? `${index}-${index + 1}` : 5}${$t('boardStrings.stars')}` : labelOf(entry),
    value: entry[labelOf(entry)],
  }))
  // Split 3 to 2 between name and figure: 48 and 32 px when narrow, else 66 and 44.
  const width = isNarrow ? 80 : 110
  return {
    color: palette,
    // The wide shadow costs an old phone too much to be drawn in each frame.
    animation: false,
    tooltip: { trigger: 'item', formatter: '{b} : {c} ({d}%)', confine: true },
    legend: {
      type: 'scroll',
      orient: 'vertical',
      right: isNarrow ? 10 : 5,
      top: 'middle',
      height: slices.length > 7 ? 150 : undefined,
      align: 'right',
      itemWidth: 10,
      itemHeight: 10,
      data: slices.map(({ name }) => ({ name, icon: 'rect' })),
      pageIconColor: '#fff',
      pageIconInactiveColor: '#555',
      pageTextStyle: { color: '#fff' },
      // The legend passes only the name, so the figure is looked up; of two slices with one name
      // both would show the first's.
      formatter(name: string) {
        const value = slices.find(slice => slice.name === name)?.value
        // Braces and bars are markup in the library's rich text, so they are taken out of the
        // shown name, after the lookup by the full one. A figure such as '0.00' is shown as plain
        // 0.
        return `{name|${shortened(name.replace(/[{}|]/g, ' '), isNarrow ? 7 : 9)}}  {value|${Number(value) === 0 ? '0' : value}}`
      },
      textStyle: {
        color: '#fff',
        fontSize: 14,
        rich: { name: { width: (width * 3) / 5, align: 'left' }, value: { width: (width * 2) / 5, align: 'left' } },
      },
    },
    series: {
      // 30 and 60 px; a narrow phone has room for less beside the legend.
      type: 'pie',
      roseType: 'radius',
      radius: window.innerWidth < 350 ? [24, 46] : [30, 60],
      center: ['28%', '50%'],
      label: { show: false },
      labelLine: { show: false },
      itemStyle: { shadowBlur: 800, shadowColor: 'rgba(0, 0, 0, 0.5)', borderWidth: 1, borderColor: '#262A35' },
      data: slices,
    },
  }
}
