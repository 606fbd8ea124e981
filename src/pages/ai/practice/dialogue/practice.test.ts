/*
 * Tests the analysis poller against fake time, and two helpers that rebuild a finished practice:
 * its reviewed items and its kept records. The poller keeps its panels and its loop in module
 * state, so each test is followed by `clearAnalyze`, and `panel` registers a panel just as a
 * bubble would. Time is moved on in seconds, from which the number of polls follows.
 */
import { reactive } from 'vue'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { GENERATION_STATUS as status } from '@/api/dialoguePractice'

/**
 * `vi.mock` is hoisted above the other statements, so the function it hands out has to be hoisted
 * too.
 */
const getAnalyzeBatch = vi.hoisted(() => vi.fn())
vi.mock('@/apis/dialoguePractice', () => ({ getAnalyzeBatch }))
import { reviewedItems } from '../review/reviewed'
import { keepRecords, keptRecord } from '../result/keptRecords'
import { clearAnalyze, getAllAnalyze, setAnalyze } from './analysisPoller'

const panel = (answerId: string) => {
  const one = reactive({ answerId, status: status.GENNING as number, analysis: '', suggestion: '' })
  setAnalyze(one)
  return one
}
const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000)

beforeEach(() => {
  vi.useFakeTimers()
  getAnalyzeBatch.mockReset()
})
afterEach(() => {
  clearAnalyze()
  vi.useRealTimers()
})

test('all pending analyses are asked for together, seven times at most, and again when one is wanted', async () => {
  // Code 1 stands for an analysis that is still being written, so the panels stay pending.
  getAnalyzeBatch.mockImplementation(async (ids: string) => ids.split(',').map(id => ({ id, code: '1' })))
  const [first, second] = [panel('a'), panel('b')]
  getAllAnalyze()
  // The second call finds a loop running and only refills its tries; otherwise there would be
  // twice as many requests.
  getAllAnalyze()
  // Polls run at 0, 10, 20 and so on to 60 s, which makes seven by now.
  await pass(65)
  expect([getAnalyzeBatch.mock.calls.length, getAnalyzeBatch.mock.calls[0][0], first.status]).toEqual([
    7,
    'a,b',
    status.GENNING,
  ])
  // At 70 s no try is left, so the loop gives the pending panels up without another request.
  await pass(10)
  expect([getAnalyzeBatch.mock.calls.length, first.status, second.status]).toEqual([
    7,
    status.NOT_EXIST,
    status.NOT_EXIST,
  ])

  // Only the first is set back by hand; `getAllAnalyze` revives the second, which had been given
  // up, so both ids are asked for.
  first.status = status.GENNING
  getAnalyzeBatch.mockResolvedValue([
    { id: 'a', code: '2', analysis: '好' },
    { id: 'b', code: 3 },
  ])
  getAllAnalyze()
  await pass(1)
  expect([getAnalyzeBatch.mock.lastCall, first.status, first.analysis, second.status]).toEqual([
    ['a,b'],
    status.SUCCESS,
    '好',
    status.FAIL,
  ])
})

test('a lost poll uses up one of the seven, and whoever leaves in mid-poll is polled for in the next practice', async () => {
  getAnalyzeBatch.mockRejectedValue({ status: 0 })
  const lost = panel('a')
  getAllAnalyze()
  await pass(75)
  expect([getAnalyzeBatch.mock.calls.length, lost.status]).toEqual([7, status.NOT_EXIST])

  // Keeps the old loop's reply back until the next practice is already polling.
  let answer!: (rows: object[]) => void
  getAnalyzeBatch.mockReturnValue(
    new Promise(resolve => {
      answer = resolve
    }),
  )
  panel('old')
  getAllAnalyze()
  clearAnalyze()
  getAnalyzeBatch.mockResolvedValue([{ id: 'new', code: 2 }])
  const next = panel('new')
  getAllAnalyze()
  // The late reply names the new panel on purpose: had the poller not dropped it as one of a
  // former loop, the status could turn to `FAIL`.
  answer([{ id: 'new', code: 3 }])
  await pass(1)
  expect(next.status).toBe(status.SUCCESS)
})

test.each([
  ['a test keeps its analyses to itself', { taskType: 1, status: 3 }, false, undefined],
  ['until it is over', { taskType: 1, status: 6 }, true, undefined],
  ['a practice shows them, and the sentences that lead on', { taskType: 2, enableLink: 1 }, true, '好的'],
  ['the task itself may say otherwise', { taskType: 2, needAnswer: 0 }, false, undefined],
])('%s', (_name, task, isVisible, link) => {
  const [{ answer, linkLanguage, question }] = reviewedItems(
    [{ question: { id: '1', content: '?', duration: 2900 }, id: 'a', answer: '您好', humanAnswer: '好的' }],
    task,
  )
  // The 2900 ms of the question are expected as 2, in whole seconds rounded down.
  expect([answer!.visableAnalysis, linkLanguage?.content, question.duration]).toEqual([isVisible, link, 2])
})

test('a question finds its own answer, also behind one that was skipped, and never that of another practice', () => {
  keepRecords('r1', [
    { id: 'q1', question: '一' },
    { id: 'q2', question: '二', answer: '答' },
  ])
  // The same id under another record finds nothing, nor does an id that was not kept.
  expect([keptRecord('q2', 'r1')?.answer, keptRecord('q2', 'r2'), keptRecord('q3', 'r1')]).toEqual([
    '答',
    undefined,
    undefined,
  ])
})
