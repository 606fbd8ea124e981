/*
 * Checks on bare records when a member may be reminded and how scores are written. `shown` fills
 * in the required fields and passes the record through `addTaskStatus`, so a row names only the
 * fields that decide its case.
 */
import { expect, test } from 'vitest'
import type { TaskRecord } from '@/apis/director'
import { addTaskStatus } from './taskStatus'

/**
 * Gives back the key as the text, which is why jux.no is expected below.
 */
const translator = { $t: (key: string) => key }
const shown = (businessType: number, more: Partial<TaskRecord>) =>
  addTaskStatus({ id: '1', businessId: '2', name: '', businessType, ...more }, translator)
/**
 * A minute either way leaves room for the time the tests take.
 */
const soon = Date.now() + 60_000
const past = Date.now() - 60_000

test.each<[string, number, Partial<TaskRecord>, boolean]>([
  ['a course without a deadline', 1, { finishStatus: 0 }, true],
  ['a course past its deadline', 1, { finishStatus: 0, endTime: past }, false],
  ['a finished course', 1, { finishStatus: 2, endTime: soon }, false],
  ['a package that is studied', 8, { outerStatus: 1, endTime: soon }, true],
  ['a package not begun', 8, { outerStatus: 2 }, true],
  ['a finished package', 8, { outerStatus: 3 }, false],
  ['a running class', 5, { taskStatus: 5, outerStatus: 0 }, true],
  ['a class that ended', 5, { taskStatus: 6, outerStatus: 0 }, false],
  ['an exam that waits for its audit', 3, { taskStatus: 5, showStatus: 1 }, false],
  ['an exam to be taken', 7, { taskStatus: 5, showStatus: 2 }, true],
  ['a questionnaire', 4, { taskStatus: 3, status: 0 }, true],
  ['a live class to come', 12, { taskStatus: 0, outerStatus: 1 }, true],
  ['a live class that was seen', 6, { taskStatus: 1, outerStatus: 3 }, false],
  ['something else', 99, {}, false],
])('%s: whether one may remind', (_name, kind, more, may) =>
  expect(shown(kind, more).buttonStatus.showCXbutton).toBe(may),
)

test('scores and credits come in hundredths', () => {
  const scores = (more: Partial<TaskRecord>) => shown(3, more).scoreForFE
  // 10,000 becomes 100, 8550 becomes 85.5 and 150 becomes 1.5, while `passScore` is not divided. A
  // credit of 0 reads '-' here.
  expect(
    scores({
      showStatus: 6,
      passScore: 60,
      credit: 150,
      paperClass: { totalScore: 10_000 },
      examRegist: { topScore: 8550, credit: 0 },
    }),
  ).toEqual({
    showScore: true,
    showGotScore: true,
    totalScore: '100',
    passScore: 60,
    credit: 1.5,
    gotCredit: '-',
    gotScore: '85.5',
  })
  // At status 5 the same credit of 0 stays a number, and without a paper there is no total.
  expect(scores({ showStatus: 5, examRegist: { credit: 0 } })).toMatchObject({
    gotCredit: 0,
    totalScore: 'jux.no',
    gotScore: '-',
  })
  // Statuses 1 to 4 hide the score that was reached.
  expect(scores({ showStatus: 2 }).showGotScore).toBe(false)
  expect(shown(1, { finishStatus: 1 }).scoreForFE).toEqual({})
})
