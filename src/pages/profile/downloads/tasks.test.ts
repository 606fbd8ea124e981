/*
 * Checks the angles of a progress ring, and the sorting and grouping of download tasks.
 */
import { expect, test } from 'vitest'
import type { DownloadTask } from '@/commons/downloadManager/task'
import { downloadCourseBubbleSort, groupTasks, ringAngles } from './tasks'

// At 25 %, 270 degrees stay open: the right half turns to 180 - 270 = -90, the left rests at -180.
test.each([
  [0, [-180, -180]],
  [25, [-90, -180]],
  [50, [0, -180]],
  [75, [0, -90]],
  [100, [0, 0]],
  [-1, undefined],
  [101, undefined],
  [NaN, undefined],
])('a ring of %d %% turns its halves to %j', (percent, angles) => {
  // Adding 0 turns -0 into 0: at 100 % the left angle is a negated zero, which `toEqual` tells
  // apart from 0.
  expect(ringAngles(percent)?.map(angle => angle + 0)).toEqual(angles)
})

test('sections of a course stand together, in its order', () => {
  const task = (index: number, parentId = 'c1', type = 'course') =>
    ({ index, parentId, childId: String(index), type }) as DownloadTask
  expect(downloadCourseBubbleSort([3, 1, 2].map(index => task(index))).map(({ index }) => index)).toEqual([1, 2, 3])
  const { courses, knowledge } = groupTasks([task(3), task(1, 'c2'), task(1), task(0, 'k1', 'knowledge')])
  expect(courses.map(({ parentId, section }) => [parentId, section.map(({ index }) => index)])).toEqual([
    ['c1', [1, 3]],
    ['c2', [1]],
  ])
  expect(knowledge).toHaveLength(1)
})
