import type { ClassActivity, ClassRecord } from '@/apis/train'
import { companyDay } from '@/commons/utils/companyTime'

/** `name`: the day as "YYYY-MM-DD"; `on`: the class has activities. */
export interface DayCell {
  name: string
  on: boolean
}

const dayMs = 86_400_000
/** Days are counted apart from any time zone: none of them is an hour short. */
const countOf = (day: string) => Date.parse(`${day}T00:00:00Z`) / dayMs
const nameOf = (count: number) => new Date(count * dayMs).toISOString().slice(0, 10)
/** 0: Sunday. The first of all days was a Thursday. */
const weekday = (count: number) => (((count + 4) % 7) + 7) % 7

/** Widened to whole weeks, Sunday to Saturday. */
export function completeWeek(first: string, last: string): [first: string, last: string] {
  const [start, end] = [countOf(first), Math.max(countOf(first), countOf(last))]
  return [nameOf(start - weekday(start)), nameOf(end + 6 - weekday(end))]
}

export function weeksOf(first: string, last: string, activeDays: string[]): DayCell[][] {
  const active = new Set(activeDays)
  const [start, end] = completeWeek(first, last).map(countOf)
  return Array.from({ length: (end - start + 1) / 7 }, (_, week) =>
    Array.from({ length: 7 }, (_, day) => {
      const name = nameOf(start + week * 7 + day)
      return { name, on: active.has(name) }
    }),
  )
}

/** The days of a class; one without an end lasts until its last activity. */
export function classRange(
  { startTime, endTime }: Pick<ClassRecord, 'startTime' | 'endTime'>,
  activities: Pick<ClassActivity, 'startTime' | 'endTime'>[],
  today: string,
): [first: string, last: string] {
  const last =
    endTime ?? Math.max(startTime, ...activities.map(activity => activity.endTime ?? activity.startTime ?? 0))
  const first = companyDay(startTime) || today
  return [first, companyDay(last) || first]
}

/** Today inside the class; else the next day with activities, else the last one with any, else the nearest end of the class. */
export function getDefaultTime([first, last]: [string, string], activeDays: string[], today: string): string {
  if (today >= first && today <= last) return today
  const days = [...activeDays].sort()
  return days.find(day => day > today) ?? days[days.length - 1] ?? (today < first ? first : last)
}
