/*
 * Tests the rules that decide how a trainee's progress is shown: requirements, level bars,
 * sign-ins, signing up and the state of homework. The current time is passed in as a small number
 * wherever it matters, so the results don't depend on the clock.
 */
import { expect, test } from 'vitest'
import { levelBars, splitRequirements } from './requirements'
import { canSign, setSignDataOrder, signStateKey } from './signs'
import { signUpState } from './signUpState'
import { workMaps } from './workMaps'

test('requirements are met, open, or not asked for', () => {
  const rule = (type: string, requireNum: number, percent: number) => ({ type, requireNum, percent })
  const { finished, unfinished } = splitRequirements([
    rule('mustNum', 0, 0),
    rule('chooseNum', 2, 1),
    rule('mustCourseHour', 3, 0.4),
  ])
  // `mustNum` requires 0 and so is in neither list; 0.4 of a requirement counts as open. A missing
  // group gives two empty lists.
  expect([finished.map(({ type }) => type), unfinished.map(({ type }) => type), splitRequirements()]).toEqual([
    ['chooseNum'],
    ['mustCourseHour'],
    { finished: [], unfinished: [] },
  ])
})

// The second bar stays at 0 until level 1 is reached; from then on the first is full and `percent`
// fills the second. Without `modeFlag` there is just one bar.
test.each<[{ level: number; percent: number }, boolean, number[]]>([
  [{ level: 0, percent: 30 }, true, [30, 0]],
  [{ level: 1, percent: 40 }, true, [100, 40]],
  [{ level: 2, percent: 0 }, true, [100, 100]],
  [{ level: 1, percent: 40 }, false, [100]],
])('%j fills the bars', (level, modeFlag, bars) => expect(levelBars(level, modeFlag)).toEqual(bars))

test('sign-ins: over, running, coming; none is left out', () => {
  const sign = (id: string, startTime: number, endTime: number, signStatus = 0) => ({
    id,
    name: id,
    startTime,
    endTime,
    signStatus,
  })
  // Given out of order on purpose, and judged at time 100.
  const signs = [
    sign('tomorrow', 200, 300),
    sign('signed now', 90, 150, 1),
    sign('open now', 95, 150),
    sign('earlier', 10, 20),
    sign('before', 1, 5),
  ]
  // Two are over, two run and one is to come. Within a group the earlier start leads: 1 before 10,
  // then 90 before 95.
  expect(setSignDataOrder(signs, 100).map(({ id }) => id)).toEqual([
    'before',
    'earlier',
    'signed now',
    'open now',
    'tomorrow',
  ])
  // These follow the given order, which also shows that sorting left the array itself alone. An
  // unsigned round is `absent` once its end has passed.
  expect(signs.map(one => [canSign(one, 100), signStateKey(one, 100)])).toEqual([
    [false, 'early'],
    [false, '1'],
    [true, '0'],
    [false, 'absent'],
    [false, 'absent'],
  ])
})

test('who is no trainee learns whether they may sign up', () => {
  const record = {
    isRegister: 1,
    registerStartTime: 10,
    registerEndTime: 20,
    startTime: 30,
    limitNum: 5,
    studentTotalNum: 4,
  } as never as Parameters<typeof signUpState>[0]
  // Status 1 is an application that waits, 3 one that was refused.
  const own = (status: number) => ({ classStudent: { id: '1', status } })
  // Waiting is told even at 25, after registration closed at 20. A refused applicant may try again
  // at 15, while it is open, and reads the refusal only afterwards. The class is full as soon as 5
  // of 5 places are taken.
  expect([
    signUpState(record, {}, 15),
    signUpState(record, {}, 5),
    signUpState(record, {}, 25),
    signUpState({ ...record, studentTotalNum: 5 }, {}, 15),
    signUpState({ ...record, isRegister: 0 }, {}, 15),
    signUpState(record, own(1), 25),
    signUpState(record, own(3), 15),
    signUpState(record, own(3), 25),
  ]).toEqual(['open', 'notOpen', 'over', 'full', 'none', 'waiting', 'open', 'refused'])
})

test('composite activities hold the state of all their homework', () => {
  const section = (businessId: string, businessType = 2) => ({
    id: businessId,
    activityId: '1',
    businessType,
    businessId,
    name: businessId,
  })
  // Both homework sections take status 2 and score 80 from their activity, while the exam section
  // is left out. The course stands without sections and without progress, so its values are empty
  // strings.
  const { status, score } = workMaps([
    {
      id: '1',
      businessType: 0,
      businessName: '',
      activitySections: [section('a'), section('b'), section('exam', 1)],
      classStudentActivityProgress: { status: 2, activityScore: 80 },
    },
    { id: '2', businessType: 8, businessId: 'course', businessName: '' },
  ])
  expect([status, score]).toEqual([
    { a: 2, b: 2, course: '' },
    { a: 80, b: 80, course: '' },
  ])
})
