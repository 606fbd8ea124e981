import type { Section } from '@/apis/course-study/types'
import { tryJson } from '../network/json'
import { runningTime } from '../utils/runningTime'

/** First and last watched second. */
export type Interval = [start: number, end: number]
/** 1 at the index of each watched second. */
export type LearnedSeconds = (1 | undefined)[]

/** The watched intervals of a section as JSON text. Where the server keeps none, its study time counts from the start. */
export function learnedText({
  completedLocation,
  studyTotalTime = 0,
  totalTime = 0,
}: Pick<Section, 'completedLocation' | 'studyTotalTime' | 'totalTime'>): string {
  return completedLocation && completedLocation !== '[]'
    ? completedLocation
    : `[[0, ${Math.min(studyTotalTime, totalTime)}]]`
}

export const parseIntervals = (text: string) => tryJson<Interval[]>(text, [])

export function learnedIntervals(seconds: LearnedSeconds): Interval[] {
  const intervals: Interval[] = []
  for (let second = 0; second < seconds.length; second++) {
    if (!seconds[second]) continue
    const last = intervals[intervals.length - 1]
    if (last?.[1] === second - 1) last[1] = second
    else intervals.push([second, second])
  }
  return intervals
}

export function resetCanvasArray(totalTime: number, intervals: Interval[]): LearnedSeconds {
  const seconds: LearnedSeconds = new Array(Math.floor(totalTime) + 1).fill(undefined)
  for (const [start, end] of intervals)
    for (let second = Math.max(0, Math.floor(start)); second <= Math.min(end, totalTime); second++) seconds[second] = 1
  return seconds
}

/** Seconds between two drawings of the bar: the longer the medium, the less there is to see. */
export function redrawSeconds(totalTime: number) {
  if (totalTime <= 60) return 1
  if (totalTime <= 600) return 2
  return totalTime <= 1200 ? 4 : 5
}

/**
 * Tells at each time update what was played since the last one, as its first and last second: also the seconds in between,
 * unless one has jumped.
 */
export function createPlayed() {
  let last = { second: -1, at: 0 }
  return (position: number, rate = 1): Interval => {
    const second = Math.floor(position)
    const now = runningTime()
    const reach = ((now - last.at) / 1000) * rate + 1
    const first = second > last.second && last.second >= 0 && second - last.second <= reach ? last.second + 1 : second
    last = { second, at: now }
    return [first, second]
  }
}
