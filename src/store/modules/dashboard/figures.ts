import type { SelectionMap, WidgetSettings } from '@/apis/dashboard'
import { i18n } from '@/commons/texts/i18n'
import { loginNumbers } from './axisCharts'
import { labelOf, oneKeyEntries, percentText, rateText, rowsOf, selectedCodes, term, type OneKeyEntry } from './values'

export interface Figure {
  name: string
  value: number | string
  key: string
}

/**
 * Only an undefined field, or a missing payload, shows as an empty text. A 0 goes through `shown`
 * like other values, so "nothing yet" and "zero" stay distinct.
 */
const figure = (
  payload: any,
  name: string,
  key: string,
  shown: (value: any) => number | string = value => value,
): Figure => ({ name: term(name), value: payload?.[key] === undefined ? '' : shown(payload[key]), key })

export const liveFigures = (payload: any) => [
  figure(payload, '场数', 'genseeNum'),
  figure(payload, '直播参与人次', 'genseePersonTimes'),
  figure(payload, '每场平均时长', 'averageTime', seconds => Math.trunc(seconds / 60)),
]
export const examFigures = (payload: any) => [
  figure(payload, '考试人次', 'examMember'),
  figure(payload, '通过率', 'examPassRate', percentText),
]
export const trainingFigures = (payload: any) => [figure(payload, '培训人次', 'trainPersonTimes')]
export const courseFigures = (payload: any) => [
  figure(payload, '学习人数', 'studyMember'),
  figure(payload, '学习人次', 'personTimes'),
]

const noStudy = { averageStudyTime: '', personTimes: '', studyMember: '', studyTime: '' }
/**
 * The totals are given twice, under `total` and at the top level, where they win over fields of
 * the same name. Without totals both places hold empty texts.
 */
export const courseStudy = (payload: any) => {
  const total = payload.total ?? noStudy
  return { ...payload, total, ...total }
}

/**
 * `total` is spread last, so its monthly figures replace the zeros, which remain only where it
 * lacks them.
 */
export const loginOverview = ({ region, dayMemberNum, total }: any) => ({
  region: rowsOf(region),
  monthMemberNum: 0,
  monthVisitors: 0,
  dayMemberNum,
  ...total,
})

const mainTerminals: SelectionMap = { 'terminal-1': 1, 'terminal-2': 2, 'terminal-3': 3 }
/**
 * The settings travel along as `e`, with the first three terminals as the default. Fields of
 * `payload.total` win over equal names beside it.
 */
export const loginTimes = (payload: any, settings: WidgetSettings = { terminal: mainTerminals }) => ({
  datas: { ...payload, ...payload.total },
  e: settings,
})

export const activeRate = (payload: any) => ({
  ...payload,
  activeRate: payload.activeRate === undefined ? undefined : percentText(payload.activeRate),
})

const terminals: Record<number, [name: string, field: string] | undefined> = {
  1: ['PC', 'pcVisitors'],
  2: ['APP', 'appVisitors'],
  3: ['H5', 'h5Visitors'],
  4: ['IOS', 'appIosVisitors'],
  5: ['安卓', 'appAndroidVisitors'],
}
/**
 * One entry per chosen terminal, in the order of the selection. A code without a terminal gives
 * none, while a known terminal without a figure gives 0.
 */
export const loginTerminals = (payload: any, settings?: WidgetSettings): OneKeyEntry[] =>
  selectedCodes(settings?.terminal ?? mainTerminals).flatMap(code => {
    const terminal = terminals[code]
    return terminal ? [{ [term(terminal[0])]: payload[terminal[1]] ?? 0 }] : []
  })

export const membersByLogins = (payload: any): OneKeyEntry[] =>
  loginNumbers.map((name, index) => ({ [term(name)]: payload[`part${index + 1}MemberNum`] ?? 0 }))

/**
 * Each entry is an object whose single key is its label, so the label has to be found before its
 * value can be read. New objects are made and the payload stays as it was.
 */
const relabelled = (payload: OneKeyEntry[], shown: (value: number | string) => string) =>
  oneKeyEntries(payload).map(entry => ({ [labelOf(entry)]: shown(entry[labelOf(entry)]) }))
export const completionByCourse = (payload: OneKeyEntry[]) => relabelled(payload, percentText)
/** 1: rates, otherwise counts. */
export const courseByMonth = (payload: OneKeyEntry[], type?: number) =>
  relabelled(payload, type === 1 ? percentText : String)

/** Labels stand between the first two "-" of a field's name; what comes first belongs to the end. */
export function learningContents(payload: Record<string, number> = {}): OneKeyEntry[] {
  // 'a-x' gives the label 'x', and a name without a hyphen is its own label. Fields x, y, z come
  // out as y, z, x; an empty payload gives an empty list.
  const [first, ...others] = Object.entries(payload).map(([name, value]) => ({ [name.split('-')[1] ?? name]: value }))
  return first ? [...others, first] : []
}

export const courseQuality = (payload: any[]) =>
  payload.filter(Boolean).map(course => ({ ...course, studyCompleteRate: rateText(course.studyCompleteRate) }))

export interface RankRow {
  name: string
  total: number
}
/**
 * Keeps the order of the payload and doesn't sort. Empty rows go before the cut, so they don't use
 * up any of the 20 places. `||` is meant to pass over an empty name and a total of 0 as well as
 * missing ones.
 */
export const ranking = (payload: any[]): RankRow[] =>
  payload
    .filter(Boolean)
    .slice(0, 20)
    .map(row => ({
      ...row,
      name: row.name || row.memberName || row.orgName || '',
      total: Number(row.total) || Number(row.totalVisitors) || Number(row.totalMemberNum) || 0,
    }))

/** Whole numbers only: a sum with fractions would lose the last digit now and then. */
const cut = (total: number, unit: number) => (Math.floor(total / (unit / 100)) / 100).toFixed(2)

/** Large totals are shown in 万 or 亿, which stand in an element of their own. Who doesn't read Chinese gets the number itself. */
export function largeTotal(payload: any) {
  const total = Number(payload?.total)
  // Written as a negation so that a missing or unreadable total, which is NaN, also leaves the
  // payload untouched.
  if (!(total > 9_999_999)) return payload
  if (i18n.locale !== 'zh') return { ...payload, total: total.toLocaleString('en-US') }
  return {
    ...payload,
    total: total < 100_000_000 ? `${cut(total, 10_000)}<span>万+</span>` : `${cut(total, 100_000_000)}<span>亿+</span>`,
  }
}
