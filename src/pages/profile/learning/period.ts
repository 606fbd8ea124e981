import { $t } from '@/commons/texts/i18n'
import { companyDay } from '@/commons/utils/companyTime'
import { date, getSomeMonthDayCount } from '@/commons/utils/time'
import type { RangeBound } from '@/store/modules/profile/learnPeriod'

const dayMs = 86_400_000

/** The bound that a moment is; with `isMonthEnd` it is named by the last day of its month. */
export function transformTime(timeString: number, isMonthEnd = false): RangeBound {
  const englishTest = date(timeString)
  const [year, month] = englishTest.split('-')
  return {
    chinaTest: `${year}${$t('profileStrings.myLearnTime.year')}${month}${$t('profileStrings.myLearnTime.month')}`,
    englishTest: isMonthEnd ? `${year}-${month}-${getSomeMonthDayCount(Number(year), Number(month))}` : englishTest,
    timeString,
  }
}

/** Up to `now`: since the first of January, or with `range` "2" since the first of this month. */
export function thisYear(now: number, range?: string): [RangeBound, RangeBound] {
  const at = new Date(now)
  return [
    transformTime(new Date(at.getFullYear(), range === '2' ? at.getMonth() : 0, 1).getTime()),
    { ...transformTime(now), englishTest: companyDay(now) },
  ]
}

export const previousYears = (year: number): [RangeBound, RangeBound] => [
  transformTime(new Date(2000, 0, 1).getTime()),
  transformTime(new Date(year, 0, 1).getTime() - 1),
]

/** Months are counted from 1. */
export const monthStart = (year: number, month: number) => transformTime(new Date(year, month - 1, 1).getTime())
export const monthEnd = (year: number, month: number) =>
  transformTime(new Date(year, month - 1, getSomeMonthDayCount(year, month)).getTime() + dayMs - 1, true)

/** The last second of a moment's day. */
export const endOfDay = (moment: number) => new Date(moment).setHours(23, 59, 59, 0)
