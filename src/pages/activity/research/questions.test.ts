/*
 * Turns questionnaires into page questions with `resetData`, fills in answers by hand, and
 * compares what the checks and `builderParams` make of them. `asked` gives a test its own list
 * from a fresh paper, so answers written in one test don't reach the next; `sent` joins the
 * records of all questions in a list. Expected texts are Chinese with an unspaced comma, so they
 * hold only while the locale is `zh`.
 */
import { expect, test } from 'vitest'
import type { Questionnaire, ResearchQuestion } from '@/apis/research'
import '@/locales/research'
import {
  builderParams,
  checkMinChoiceNum,
  checkRequiredAnswer,
  getSubNum,
  limitText,
  recordsIn,
  resetData,
  type PageQuestion,
  type ResearchMode,
} from './questions'

/**
 * Names equal positions because an option is found only when both match the answer. Scores run 5,
 * 4, 3, so a score in a result tells which option was taken.
 */
const options = ['a', 'b', 'c'].map((value, position) => ({ name: String(position), value, score: 5 - position }))
const single: ResearchQuestion = { id: 's', type: 1, content: '', required: true, questionAttrs: options }
const multiple: ResearchQuestion = { id: 'm', type: 2, content: '', questionAttrs: options, minChoice: 2 }
const text: ResearchQuestion = { id: 't', type: 5, content: '' }
/**
 * Rows are looked up in a record by their own ids, `x1` and `x2`, never by `x`. The matrix id
 * comes back only as `parentId` in what is sent.
 */
const matrix: ResearchQuestion = {
  id: 'x',
  type: 9,
  content: '',
  required: true,
  subs: ['x1', 'x2'].map(id => ({
    id,
    content: id,
    questionAttrs: options.map(option => ({ ...option, questionId: id })),
  })),
}

/**
 * The order s, m, t, x over both dimensions gives the indexes 0 to 3 used below. The second
 * dimension has neither name nor average, which covers the fallbacks.
 */
const paper = (more: Partial<Questionnaire> = {}): Questionnaire => ({
  id: 'q',
  name: '',
  type: 1,
  startTime: 1,
  endTime: 2,
  dimensions: [{ name: '课程', avgScorePercent: 433, questions: [single, multiple] }, { questions: [text, matrix] }],
  ...more,
})
const asked = (mode: ResearchMode = 'detail', more?: Partial<Questionnaire>) => resetData(paper(more), mode)
const sent = (questions: PageQuestion[], mode: ResearchMode, type = 1) =>
  questions.flatMap(question => builderParams(question, type, mode))

test('a matrix sends its rows in every mode and counts as answered by one of them', () => {
  for (const mode of ['detail', 'tranDetail'] as const) {
    const questions = asked(mode)
    questions[0].answer = '1'
    questions[1].answer = ['0', '2']
    questions[2].answer = '好'
    // Index 3 is the matrix, the only required question still open. Its two empty rows share a
    // `parentId`, so they count as one unanswered question.
    expect([checkRequiredAnswer(questions), getSubNum(sent(questions, mode))]).toEqual([3, 1])
    Object.assign(questions[3].subs![1], { choose: '0', score: 5 })
    expect([checkRequiredAnswer(questions), getSubNum(sent(questions, mode))]).toEqual([-1, 0])
    // The row left empty is still sent, with an empty answer and score 0.
    expect(sent(questions, mode).slice(-2)).toEqual([
      { questionId: 'x1', answer: '', score: 0, parentId: 'x', type: 9, researchRecordId: undefined },
      { questionId: 'x2', answer: '0', score: 5, parentId: 'x', type: 9, researchRecordId: undefined },
    ])
  }
})

test('the evaluation of a class starts unanswered on its scale, and with the first option ticked', () => {
  const [scale, choice] = asked('tranDetail')
  // The number 0 means nothing chosen, while the string '0' is the first option. Mixing them up
  // would count an untouched scale as answered with the top score of 5.
  expect([scale.answer, choice.answer]).toEqual([0, ['0']])
  expect(checkRequiredAnswer([scale])).toBe(0)
  expect(getSubNum(builderParams(scale, 2, 'tranDetail'))).toBe(1)
  scale.answer = '0'
  expect(checkRequiredAnswer([scale])).toBe(-1)
  expect(builderParams(scale, 2, 'tranDetail')).toEqual([
    { questionId: 's', answer: '0', remark: '', score: 5, researchRecordId: undefined },
  ])
})

test('only a scored assessment sends the score of a choice', () => {
  const [question] = asked()
  question.answer = '2'
  // Option '2' scores 5 - 2 = 3. A questionnaire of type 1 gets a record without a `score`.
  expect([builderParams(question, 3, 'detail')[0].score, builderParams(question, 1, 'detail')[0].score]).toEqual([
    3,
    undefined,
  ])
})

// The last column is the index of the first question that fails, -1 for none. An optional question
// may stay empty, but once begun it needs the full minimum.
test.each([
  ['optional, nothing chosen', false, [], -1],
  ['optional, too few', false, ['0'], 0],
  ['optional, enough', false, ['0', '1'], -1],
  ['required, nothing chosen', true, [], 0],
])('least number of choices: %s', (_name, required, answer, first) => {
  expect(checkMinChoiceNum([{ ...asked()[1], required, answer }])).toBe(first)
})

test('limits are told together', () => {
  expect([{}, { minChoice: 2 }, { minChoice: 2, maxChoice: 3 }].map(limitText)).toEqual([
    '',
    '(至少选2项)',
    '(至少选2项,最多选3项)',
  ])
})

test('a record fills in its answers, remarks and rows; dimensions name their first question or all', () => {
  const record = [
    { questionId: 's', answer: '1', remark: '因为', createTime: 1_798_168_055_047 },
    { questionId: 'm', answer: '0,2' },
    { questionId: 'x2', answer: '1' },
  ]
  const [scale, choice, words, rows] = asked('answer', {
    type: 3,
    researchAnswerRecordMaps: [{ researchAnswerRecords: record }],
  })
  // The stored average 433 is shown as 433 / 100 = '4.33'. The label goes to the first question of
  // a named dimension, so `choice` has no `tabId`.
  expect(scale).toMatchObject({
    answer: '1',
    remark: '因为',
    isShowAre: true,
    radioText: '满意',
    tabId: '一、课程',
    avgScorePercent: '4.33',
  })
  expect(choice).toMatchObject({ answer: ['0', '2'], isShowAre: false, avgScorePercent: '4.33' })
  expect(choice.tabId).toBeUndefined()
  expect([words.answer, words.avgScorePercent]).toEqual(['', '0'])
  // A row's recorded answer is copied onto its options; `x1` has no record and stays undefined.
  expect(rows.subs!.map(({ questionAttrs }) => questionAttrs[0].answer)).toEqual([undefined, '1'])
  // A record without an answer must give an empty list: splitting an empty text gives one empty
  // entry, which has to be filtered out.
  const [, leftOut] = asked('answer', { researchAnswerRecordMaps: [{ researchAnswerRecords: [{ questionId: 'm' }] }] })
  expect(leftOut.answer).toEqual([])
  // Under rule 2 the `tabId` counts on across dimensions instead of starting again at each.
  expect(asked('detail', { answerPaperRule: 2 }).map(({ tabId, dimensionName }) => [tabId, dimensionName])).toEqual([
    [0, '课程'],
    [1, '课程'],
    [2, ''],
    [3, ''],
  ])
})

test('a paper with an empty list of records can be answered; a record without answers can’t', () => {
  const [none, gaps, some] = [[], [{}], [{ researchAnswerRecords: [{ questionId: 's', answer: '1' }] }]].map(
    researchAnswerRecordMaps => paper({ researchAnswerRecordMaps }),
  )
  // In `detail` mode one recorded answer is needed before the paper counts as a record; an empty
  // list or a gap is not enough.
  expect([paper(), none, gaps, some].map(given => Boolean(recordsIn(given, 'detail')))).toEqual([
    false,
    false,
    false,
    true,
  ])
  expect([paper(), none, gaps].map(given => Boolean(recordsIn(given, 'tranView')))).toEqual([true, true, true])
  // With a list of records present, even the multiple choice starts as '' and not as an empty
  // list.
  expect(asked('answer', gaps).map(({ answer }) => answer)).toEqual(['', '', '', ''])
})
