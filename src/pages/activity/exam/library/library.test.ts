/*
 * Checks the exam page's helpers by example: clock, numbering, conversion of questions, answer
 * sheet and spread of face checks. Questions and cached records come from small factories whose
 * defaults a test overrides field by field. The test about collection also works on stored state,
 * so its calls have to run in the order written.
 */
import { expect, test } from 'vitest'
import type { ServerQuestion } from '@/apis/exam'
import type { CachedAnswer } from '@/store/modules/examPaper/keptAnswers'
import { durationText, endOfPaper } from './countdown'
import { facePoints } from './facePoints'
import { createExamPage } from './page'
import { setQueData } from './questions'
import { examSheet } from './sheet'
import { sortQuestion } from './sortQuestion'

const [minute, hour, day] = [60_000, 3_600_000, 86_400_000]

// Days stand in front once there is a full one, and the hours then count within the day: 51 hours
// read "02 : 03 : 00 : 00". The last row expects the number 0, not a text.
test.each([
  [2 * day + 3 * hour, '02 : 03 : 00 : 00'],
  [hour + 5 * minute + 9000, '01 : 05 : 09'],
  [59_000, '00 : 00 : 59'],
  [0, 0],
])('%i ms left read %s', (left, text) => {
  expect(durationText(left)).toBe(text)
})

test('papers that are collected together end together; minutes given to one of them survive a reload, and count once', () => {
  const end = (id: string, unifiedSubmitTime?: number, given = 0) =>
    endOfPaper({
      duration: 60,
      unifiedSubmitTime: unifiedSubmitTime && unifiedSubmitTime * minute,
      examRecord: { id, startTime: 0, endTime: (60 + given) * minute },
    }) / minute
  expect([end('a', 40), end('b', 70), end('c')]).toEqual([40, 60, 60])
  // The three calls share an id, so the first stores collection 40 and end 60. The second brings
  // an end of 70: 10 minutes more, which makes 50. In the third the collection itself has moved to
  // 50, so the 10 aren't added again.
  expect([end('d', 40), end('d', 40, 10), end('d', 50, 10)]).toEqual([40, 50, 50])
})

const asked = (id: string, more: Partial<ServerQuestion> = {}): ServerQuestion => ({
  id,
  type: 1,
  score: 100,
  content: '',
  ...more,
})

test('a shuffled paper is numbered as it is shown; what the order doesn’t name comes last', () => {
  const options = ['a', 'b', 'c'].map((id, name) => ({ id, name, value: id }))
  const sorted = sortQuestion(
    [asked('new'), asked('one', { questionAttrCopys: options }), asked('two')],
    [
      { questionId: 'two', order: 1 },
      {
        questionId: 'one',
        order: 2,
        attrOrder: [
          { attrId: 'c', order: 0 },
          { attrId: 'a', order: 1 },
        ],
      },
    ],
  )
  expect(sorted.map(({ id, keyIndex }) => [id, keyIndex])).toEqual([
    ['two', 1],
    ['one', 2],
    ['new', 3],
  ])
  // Option b has no entry in attrOrder and so no order, which puts it behind c (0) and a (1).
  expect(setQueData(sorted[1], 'order').questionAttrCopys.map(({ id }) => id)).toEqual(['c', 'a', 'b'])
})

test('answers and values that come as numbers are read as text', () => {
  const { answerRecord, questionAttrCopys } = setQueData(
    asked('many', {
      type: 2,
      answerRecord: { id: '1', answer: 502 as never },
      questionAttrCopys: [{ id: '502', name: 0, value: 1 as never }],
    }),
    'name',
  )
  expect([answerRecord.answer, questionAttrCopys[0].value]).toEqual([['502'], '1'])
})

test('the sheet counts a composite question once, and tells nothing where the exam forbids it', () => {
  const record = (more: Partial<CachedAnswer>): CachedAnswer => ({
    questionId: 'q',
    answer: '',
    markpaper: '',
    index: 0,
    type: 1,
    order: 0,
    ...more,
  })
  const records = [
    record({ answer: 'A', isCheck: true }),
    record({}),
    record({ type: 6, subs: [record({ answer: 'A' }), record({ answer: 'B' })] }),
    record({ type: 5, answerImageList: [{ id: '1', path: 'p' }] }),
  ]
  const page = createExamPage()
  examSheet(page, records)
  // Three count as answered: the plain answer, the composite as one, and the type 5 record with
  // just a photo.
  expect(page.userOptData).toMatchObject({ answerNum: 3, unAnswerNum: 1, checkNum: 1 })
  expect(page.footCount).toBe('3/4')

  const hidden = createExamPage({ isExamDetail: true })
  hidden.examData = { ...hidden.examData, showAnswerRule: -1 }
  examSheet(hidden, records)
  expect([hidden.userOptData.correctNum, hidden.userScore, hidden.footCount]).toEqual(['-', '-', '0/4'])
})

test.each([
  [10, 3, [0, 4, 7]],
  [20, 4, [0, 5, 10, 15]],
  [5, 5, [0, 1, 2, 3, 4]],
  [2, 3, [0, 1, 2]],
])('%i questions with %i face checks ask at %j', (questions, checks, indices) => {
  // With 10 questions and 3 checks the step is 10 / 3: 0, 3.33 and 6.67 round up to 0, 4 and 7.
  expect(facePoints(questions, checks)).toEqual(
    indices.map((subjectIndex, index) => ({ subjectIndex, isFace: index === 0 })),
  )
})
