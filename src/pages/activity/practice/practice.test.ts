/*
 * Checks how practice answers are judged, counted, packed for sending and turned into a result and
 * a review. Questions come from one small factory and are judged in place, so the tests read the
 * outcome from the same objects. The storage test runs the whole path from judging through
 * `keepResult` and `prepareResult` to `readReview`.
 */
import { expect, test, vi } from 'vitest'
import type { PracticeQuestion } from '@/apis/practice'
import { answerRecords, countAnswers, judge, orderQuestionAttrItem } from './judging'
import { cRate, keepResult, prepareResult, readReview, reviewKey } from './records'

/**
 * `right` lists the names of the right options: '02' makes the first and third right, which are
 * the letters A and C.
 */
const question = (right: string, more: Partial<PracticeQuestion> = {}): PracticeQuestion => ({
  id: 'copy',
  originalQuestionId: 'original',
  type: 2,
  content: '',
  practiceQuestionAttrCopys: ['0', '1', '2', '3'].map(name => ({
    id: name,
    name,
    value: name,
    isRight: right.includes(name) ? 1 : 0,
  })),
  ...more,
})

// `isCorrect` isn't the opposite of `isWrong`: it is 1 as soon as one right option is chosen, so
// an incomplete answer carries both.
test.each([
  [
    'exactly the right ones, in any order',
    '2,0',
    { isWrong: 0, isCorrect: 1, correctItem: 'A C', myAnswerItem: 'A C' },
  ],
  ['one missing', '0', { isWrong: 1, isCorrect: 1, myAnswerItem: 'A' }],
  ['one too many', '0,1,2', { isWrong: 1, isCorrect: 1, myAnswerItem: 'A B C' }],
  ['only wrong ones', '3', { isWrong: 1, isCorrect: 0, myAnswerItem: 'D' }],
])('several right options: %s', (_name, val, expected) => {
  const asked = question('02')
  judge(asked, { val, index: 0, type: 1 })
  expect(asked).toMatchObject({ ...expected, answer: val, isSelect: 1 })
})

test('a question whose options are missing stands unanswered among the others', () => {
  // Given in reverse order, so that the sorting is tested too.
  const [first, second] = orderQuestionAttrItem([
    question('1', { order: 2 }),
    question('1', { order: 1, practiceQuestionAttrCopys: undefined }),
  ])
  expect([first.practiceQuestionAttrCopys, second.practiceQuestionAttrCopys.length, answerRecords([first])]).toEqual([
    [],
    4,
    [],
  ])
})

test('collected questions are sent also without an answer, others only with one', () => {
  const [right, wrong, open, collected] = [
    question('1'),
    question('1'),
    question('1'),
    question('1', { isFavorite: 1 }),
  ]
  // Without `type` 1 the value is taken as a single option name and isn't split.
  judge(right, { val: '1', index: 0 })
  judge(wrong, { val: '2', index: 1 })
  expect(
    answerRecords([right, wrong, open, collected]).map(({ answer, isRight, errorRule }) => [
      answer,
      isRight,
      errorRule,
    ]),
  ).toEqual([
    ['1', 1, 0],
    ['2', 0, 0],
    ['', 0, 1],
  ])
  // The collected question was never judged, so it counts as unanswered together with `open`.
  expect(countAnswers([right, wrong, open, collected])).toEqual({ correctNum: 1, wrongNum: 1, unAnswerNum: 2 })
})

test('the result counts unanswered questions as wrong, the review tells them apart; both work with a full storage, and twice', () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  // With every write refused, the records read below can't have come from the browser's storage.
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new Error('full')
  })
  const questionsList = Array.from({ length: 5 }, () => question('1'))
  // Two right, one wrong, two left open: the result must show 1 + 2 = 3 wrong, the review only 1.
  for (const [index, val] of ['1', '1', '2'].entries()) judge(questionsList[index], { val, index })
  const { correctNum, wrongNum } = countAnswers(questionsList)
  keepResult({
    questionsList,
    correctNum,
    wrongNum,
    totalNum: 5,
    memberId: 'm',
    practiceId: 'p',
    practiceName: '',
    reViewKey: reviewKey('p', 'm'),
    totalTime: { hour: 0, minute: 0, second: 9 },
  })
  // The second round would give 5 wrong ones if the first had written its sum back into the kept
  // result.
  for (let opening = 0; opening < 2; opening++) {
    expect(prepareResult('p', 'm', '未作答')).toMatchObject({ correctNum: 2, wrongNum: 3, unAnswerNum: 2 })
    const review = readReview('p', 'm')!
    expect(review).toMatchObject({ correctNum: 2, wrongNum: 1, unAnswerNum: 2 })
    expect(review.paper.practiceQuestions[4]).toMatchObject({
      isWrong: 1,
      isConfirm: 1,
      answer: '',
      correctItem: 'B',
      myAnswerItem: '未作答',
    })
  }
  // The member is part of the key, so another member finds nothing.
  expect(prepareResult('p', 'somebody', '')).toBeUndefined()
})

// 1 of 8 is 12.5 and rounds up to 13; a total of 0 gives 0 instead of a division by zero; 9 of 5
// would be 180 and is capped.
test.each([
  [1, 8, 13],
  [2, 3, 67],
  [0, 5, 0],
  [3, 0, 0],
  [9, 5, 100],
])('%i of %i right is %i %%', (correctNum, totalNum, rate) => {
  expect(cRate({ correctNum, totalNum })).toBe(rate)
})
