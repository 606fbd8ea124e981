/*
 * Checks which state `handelExam` gives an exam and which call `afterRender` makes for an attempt.
 * For the first, builders supply an open exam and a finished attempt, and a table row overrides
 * just the fields it is about. Times hang on one fixed moment, handed over as `currentTime`, so
 * the results don't depend on the real clock.
 */
import { expect, test, vi } from 'vitest'
import type { ExamBasic } from '@/apis/exam'
import { afterRender, examState, handelExam } from './examEntry'

const now = Date.UTC(2026, 5, 1)
const hour = 3_600_000

const exam = (more: Partial<ExamBasic> = {}): ExamBasic => ({
  id: 'e',
  name: 'Exam',
  status: 1,
  currentTime: now,
  startTime: now - hour,
  endTime: now + hour,
  duration: 60,
  totalScore: 10_000,
  passScore: 6000,
  questionNum: 5,
  clientType: 0,
  isSetAccessSecret: false,
  isSetPersonalCode: false,
  needSignUp: false,
  needFillOutInfo: false,
  applicantNeedAudit: false,
  paperViewRule: 0,
  showAnswerRule: 1,
  allowExamTimes: 0,
  examedTimes: 0,
  ...more,
})
const record = (more: object = {}) => ({
  id: 'r',
  status: 6,
  startTime: now,
  endTime: now,
  isFinished: true,
  score: 5000,
  ...more,
})
/**
 * The false `isFinished` makes it running; `handelExam` reads the status of finished attempts
 * only.
 */
const running = record({ status: 1, isFinished: false })

// An unfinished attempt is judged before the end time and the limit, so it stays running past
// both. With a finished one, 1 of 2 attempts gives `again` and 2 of 2 gives `finished`.
test.each<[what: string, more: Partial<ExamBasic>, state: number]>([
  ['open', {}, examState.start],
  ['not begun', { startTime: now + 1 }, examState.early],
  ['over and never taken', { endTime: now - 1 }, examState.over],
  ['closed', { status: 3 }, examState.closed],
  ['sign-up needed', { needSignUp: true }, examState.signUp],
  ['sign-up refused', { needSignUp: true, signUp: { id: 's', status: 3 } }, examState.signUp],
  ['sign-up waits', { needSignUp: true, signUp: { id: 's', status: 1 } }, examState.waiting],
  ['accepted but early', { needSignUp: true, signUp: { id: 's', status: 2 }, startTime: now + 1 }, examState.accepted],
  ['accepted and open', { needSignUp: true, signUp: { id: 's', status: 2 } }, examState.start],
  ['running, even past the end', { examedTimes: 1, examRecord: running, endTime: now - 1 }, examState.running],
  ['running on the last attempt', { examedTimes: 1, allowExamTimes: 1, examRecord: running }, examState.running],
  ['one attempt left', { examedTimes: 1, allowExamTimes: 2, examRecord: record() }, examState.again],
  ['none left', { examedTimes: 2, allowExamTimes: 2, examRecord: record() }, examState.finished],
  ['taken and over', { examedTimes: 1, examRecord: record(), endTime: now - 1 }, examState.finished],
])('%s', (_what, more, state) => {
  expect(handelExam(exam(more)).code).toBe(state)
})

test('an open page follows the server’s clock', () => {
  const early = exam({ startTime: now + hour })
  // At `now + hour` the time equals both start and end. Both comparisons are strict, so the exam
  // is open at that moment.
  expect([handelExam(early).code, handelExam(early, now + hour).code]).toEqual([examState.early, examState.start])
})

// `called` lists the expected callback calls with their arguments; an empty list means none.
// Attempt status 5 is judged before exam status 2. A limit of 0 is no limit, so 9 attempts still
// give a final 1.
test.each<[what: string, exam: object, record: object, called: unknown[][]]>([
  ['markers are called for', { status: 2 }, { status: 5 }, []],
  ['the exam is over', { status: 2 }, { status: 6 }, [['r', 1]]],
  ['waits for marks', {}, { status: 3, submitTime: 1 }, [['r', 2]]],
  ['marked, none left', { allowExamTimes: 2, examedTimes: 2 }, { status: 6 }, [['r', 0, 0]]],
  ['marked, no limit', { allowExamTimes: 0, examedTimes: 9 }, { status: 6 }, [['r', 0, 1]]],
])('an attempt: %s', (_what, more, examRecord, called) => {
  const callback = vi.fn()
  afterRender(
    { status: 1, allowExamTimes: 0, examedTimes: 1, ...more, examRecord: { id: 'r', status: 6, ...examRecord } },
    callback,
  )
  expect(callback.mock.calls).toEqual(called)
})
