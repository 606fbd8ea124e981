// @vitest-environment node
import { expect, test } from 'vitest'
import { hasLocks, judgeStages } from './stages'

// In the first row the first stage without an assessment is at position 2: it stays open, and only
// position 3 behind it is locked. With all assessed, or no stages, nothing is found and `first`
// falls back to 0.
test.each<[number[], boolean, number, boolean[]]>([
  [[1, 2, 0, 0], true, 2, [false, false, false, true]],
  [[0, 1, 0], true, 0, [false, false, true]],
  [[2, 1], true, 0, [false, false]],
  [[1, 0, 0], false, 1, [false, false, false]],
  [[], true, 0, []],
])('stages %j, in order: %s', (levels, locks, first, locked) => {
  expect(
    judgeStages(
      levels.map(studentAssessment => ({ studentAssessment })),
      locks,
    ),
  ).toEqual({ first, locked })
})

test('only ordered classes that are assessed by stages lock them', () => {
  // Meets both conditions on the class, so each refusal below comes from the one value changed or
  // left out.
  const record = { chapterSortStudy: 1, assessmentType: 2 }
  expect([
    hasLocks(record, { progressFlag: 1 }),
    hasLocks(record, { progressFlag: 0 }),
    hasLocks(record),
    hasLocks({ ...record, chapterSortStudy: 0 }, { progressFlag: 1 }),
    hasLocks({ ...record, assessmentType: 3 }, { progressFlag: 1 }),
  ]).toEqual([true, false, false, false, false])
})
