/*
 * Builds the radar chart of a report from scored practices. radarOption reads the scores of each
 * record, lays them on common axes and adds the shared radarConfig, whose formatter,
 * indicatorName, later splits the axis names that radarOption has put together.
 */
import type { Scored } from '@/apis/sparring'
import type { ChartOption } from '@/composables/charts/useChart'
import { $t } from '@/commons/texts/i18n'
import { readFields } from '../scene'

const wrapAfter = 7

/** "label" or "label:80": a long label takes two lines, a score stands below. Only a last part that is a number is a score. */
export function indicatorName(name = ''): string {
  // "Tone:80" gives "Tone" and "80". Without a match the whole name is the text and the score
  // stays undefined.
  const [, text = name, score] = /^(.*)[-:](\d+(?:\.\d+)?)$/s.exec(name) ?? []
  // Spreading splits by code points, so a surrogate pair is not cut in two. Ten letters become
  // lines of 7 and 3.
  const letters = [...text]
  const label =
    letters.length > wrapAfter ? `${letters.slice(0, wrapAfter).join('')}\n${letters.slice(wrapAfter).join('')}` : text
  const lines = label
    .split('\n')
    .map(line => `{a|${line}}`)
    .join('\n')
  return score === undefined ? lines : `${lines}\n{b|${score}${$t('jux.585686590597238784', { count: score })}}`
}

/** What all radars of the reports share. */
export const radarConfig = {
  splitArea: { show: true, areaStyle: { color: '#FAFAFB', opacity: 0.8 } },
  splitNumber: 4,
  radius: '65%',
  center: ['50%', '56%'],
  axisLine: { lineStyle: { color: '#EAECEC' } },
  splitLine: { lineStyle: { color: '#EAECEC' } },
  axisNameGap: 6,
  axisName: {
    color: '#0A1625',
    fontSize: 12,
    formatter: indicatorName,
    rich: { a: { fontSize: 12, lineHeight: 14 }, b: { fontSize: 12, align: 'center', lineHeight: 14 } },
  },
}

/**
 * A sixth practice and later ones get no colours here and are left to the chart's own.
 */
const colours = ['#1EA4FC', '#36C982', '#F5841B', '#9C44FF', '#4164FB']

/**
 * Unreadable scores come back as an empty object, which radarOption then drops.
 */
const scoresOf = ({ ruleScore }: Scored) => readFields<Record<string, number>>(ruleScore)

/** One area for each practice. Nothing where there is no axis to draw. */
export function radarOption(chartList: Scored[], showIndicatorScore: boolean): ChartOption | undefined {
  const kept = chartList
    .filter(({ ruleScore }) => ruleScore)
    .map(record => ({ name: record.name ?? '', scores: scoresOf(record) }))
    .filter(({ scores }) => Object.keys(scores).length)
  if (!kept.length) return
  // The first kept practice sets the axes. If it has Tone and Pace, another with only Tone 70
  // becomes [70, 0], and an axis found only in later ones isn't drawn.
  const axes = Object.keys(kept[0].scores)
  const data = kept.map(({ name, scores }, index) => ({
    name,
    value: axes.map(axis => Number(scores[axis]) || 0),
    ...(colours[index]
      ? {
          itemStyle: { color: colours[index], borderColor: '#fff', borderWidth: 1, borderType: 'solid' },
          lineStyle: { width: 1, color: colours[index] },
          areaStyle: { color: colours[index], opacity: 0.2 },
        }
      : {}),
  }))
  const describe = ({ name, value }: { name: string; value: number[] }) =>
    [name, ...axes.map((axis, index) => `${axis}: ${value[index]}`)].join('\n')
  // Scores beside the axis names are those of the first kept practice.
  return {
    radar: {
      ...radarConfig,
      radius: showIndicatorScore ? '55%' : '60%',
      indicator: axes.map(axis => ({ name: showIndicatorScore ? `${axis}:${kept[0].scores[axis]}` : axis, max: 100 })),
    },
    // Names come from the server: drawn, not put into the page.
    tooltip: { confine: true, renderMode: 'richText', trigger: 'item', formatter: describe },
    legend: { type: 'scroll', top: 0, left: 15, itemWidth: 5, itemHeight: 10, data: data.map(({ name }) => name) },
    series: [
      {
        type: 'radar',
        symbol: 'none',
        lineStyle: { width: 1 },
        areaStyle: { opacity: 0.2 },
        itemStyle: { borderColor: '#fff', borderWidth: 1 },
        data,
      },
    ],
  }
}
