import type { GatherPoint } from '@/apis/course-study/types'

export const isDue = ({ status }: GatherPoint) => Number(status) === 0
const isMissed = (point: GatherPoint) => isDue(point) && Boolean(point.compensateGatherHours?.length)

/** The check that opens at a second of the video, and whether study is reported ahead of one. What was missed earlier comes first. */
export function checkAt(points: GatherPoint[], second: number): { point?: GatherPoint; commits: boolean } {
  const missed = points.find(isMissed)
  if (missed) return { point: missed, commits: false }
  let commits = false
  for (const point of points.filter(isDue)) {
    if (!point.hasCommitProgress && Number(point.preGatherHour) <= second) commits = point.hasCommitProgress = true
    if (point.gatherHour <= second) return { point, commits }
  }
  return { commits }
}

/** Nothing past the first check that is still due is reported. */
export function amendCompletedLocation(intervals: [number, number][], points: GatherPoint[], location: number) {
  const due = points.find(isDue)?.gatherHour
  if (!due) return { lessonLocationTime: location, newCompletedLocation: intervals }
  const last = due - 1
  return {
    lessonLocationTime: Math.min(location, last),
    newCompletedLocation: intervals.map(([from, to]): [number, number] => {
      const end = Math.min(to, last)
      return [from >= end ? Math.max(0, end - 1) : from, end]
    }),
  }
}
