// @vitest-environment node
import { expect, test } from 'vitest'
import type { GatherPoint } from '@/apis/course-study/types'
import { amendCompletedLocation, checkAt } from './gatherPoints'

/**
 * A check that is still due, with its report opening five seconds ahead: `point(20)` reports from
 * second 15.
 */
const point = (gatherHour: number, more: Partial<GatherPoint> = {}): GatherPoint => ({
  gatherHour,
  preGatherHour: gatherHour - 5,
  status: 0,
  ...more,
})

test('checks open one after the other, each with one report ahead of it; missed ones first', () => {
  // `checkAt` marks the points it has reported for, so the calls below depend on their order:
  // second 15 reports for both points at 20, and 16 has nothing left to report.
  const points = [point(20), point(20), point(90)]
  expect(checkAt(points, 14)).toEqual({ commits: false })
  expect(checkAt(points, 15)).toEqual({ commits: true })
  expect(checkAt(points, 16)).toEqual({ commits: false })
  expect(checkAt(points, 95).point).toBe(points[0])
  points[0].status = true
  expect(checkAt(points, 95).point).toBe(points[1])
  points[1].status = true
  expect(checkAt(points, 30)).toEqual({ commits: false })

  const missed = [
    point(20),
    point(40, { status: true, compensateGatherHours: [40] }),
    point(60, { compensateGatherHours: [60] }),
  ]
  // The second point was passed and no longer counts. The third opens even at second 0, before the
  // ordinary check at 20.
  expect(checkAt(missed, 0).point).toBe(missed[2])
})

test('what was watched past a check that is due isn’t reported', () => {
  const watched = (): [number, number][] => [
    [0, 130],
    [125, 200],
  ]
  // The check due at 120 sets the limit to 119. The interval from 125 starts behind it and shrinks
  // to the last second before it, [118, 119].
  expect(amendCompletedLocation(watched(), [point(60, { status: true }), point(120)], 150)).toEqual({
    lessonLocationTime: 119,
    newCompletedLocation: [
      [0, 119],
      [118, 119],
    ],
  })
  expect(amendCompletedLocation(watched(), [point(120, { status: true })], 150)).toEqual({
    lessonLocationTime: 150,
    newCompletedLocation: watched(),
  })
})
