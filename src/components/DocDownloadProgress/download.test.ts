// @vitest-environment node
import { expect, test } from 'vitest'
import type { DownloadTask } from '@/commons/downloadManager/task'
import { percentOf } from '../EpubScanView/percent'
import { isTaskOf } from './task'

test('a download is followed by its own id, not by a part of another', () => {
  // The key joins type, parent and child to 'courseu1c1112'. '12' and '1' are mere parts of '112'
  // and must not match.
  const task = { type: 'course', parentId: 'u1c1', childId: '112', resourceId: '7' } as DownloadTask
  expect(['112', 'courseu1c1112', '7', '12', '1'].map(id => isTaskOf(task, id))).toEqual([
    true,
    true,
    true,
    false,
    false,
  ])
  expect(isTaskOf({ ...task, type: 'subject' }, '112')).toBe(false)
})

// 2 of 3 gives 67, 9 of 4 stops at 100, and a size of 0 gives 0 instead of a division by it.
test('percentages are whole, also of a file without a size', () => {
  expect(
    [
      [1, 4],
      [3, 4],
      [2, 3],
      [5, 0],
      [9, 4],
    ].map(([loaded, total]) => percentOf(loaded, total)),
  ).toEqual([25, 75, 67, 0, 100])
})
