/*
 * Mounts the answer panel and the report card with a mocked API and fake timers, to check how both
 * wait for a result that the server is still preparing. Each test queues the replies in order,
 * with a lost request in the middle, and moves the clock on by half a minute per poll.
 */
import { mount } from '@vue/test-utils'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { reactive } from 'vue'
import { getIntelligentReport, getPracticeAnswer, type CoachQuestion } from '@/apis/coach'
import { vRich } from '@/commons/texts/rich'
import ReportCard from './detail/ReportCard.vue'
import QuestionAnswer from './question/QuestionAnswer.vue'

// Vitest hoists these calls above the imports, so the components get the mocks as well.
vi.mock('@/apis/coach', () => ({ getPracticeAnswer: vi.fn(), getIntelligentReport: vi.fn() }))
vi.mock('vue-router', () => ({ useRouter: () => ({}) }))
const global = {
  directives: { rich: vRich },
  stubs: {
    'van-loading': true,
    'van-icon': true,
    'van-button': true,
    StatusComponents: { props: ['status'], template: '<i>{{ status }}</i>' },
  },
  mocks: { $t: (key: string) => key },
}

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})
const halfMinute = () => vi.advanceTimersByTimeAsync(30_000)

test('an essay is asked for until the server has a verdict; a lost request is none', async () => {
  const asked = vi
    .mocked(getPracticeAnswer)
    .mockResolvedValueOnce({ aiStatus: 1 })
    .mockRejectedValueOnce({ status: 500 })
    .mockResolvedValueOnce({ aiStatus: 0, isRight: 1, aiParsingText: '<p>要点完整</p>' })
  const question = reactive<CoachQuestion>({
    id: '1',
    questionId: '2',
    type: 5,
    attrs: [],
    isSubmit: true,
    isRight: 2,
    myAnswer: '道歉',
    result: '旧的解析',
  })
  const panel = mount(QuestionAnswer, { props: { question, projectId: '3' }, global })
  // Lets the request that is sent on mounting settle before the clock moves.
  await vi.advanceTimersByTimeAsync(0)
  await halfMinute()
  // The second request was the rejected one: the verdict is still 2 and the panel still loading.
  expect([asked.mock.calls.length, question.isRight, question.aiLoading]).toEqual([2, 2, true])
  await halfMinute()
  expect([question.isRight, question.aiLoading, panel.text().includes('要点完整')]).toEqual([1, false, true])

  // From here on the server never finishes, so only unmounting can stop the polling.
  asked.mockResolvedValue({ aiStatus: 1 })
  question.isRight = 2
  const left = mount(QuestionAnswer, { props: { question, projectId: '3' }, global })
  await halfMinute()
  left.unmount()
  // Compared with the count at unmounting, as the mock still holds the calls of the first panel.
  const { length } = asked.mock.calls
  await halfMinute()
  expect([asked.mock.calls.length, question.aiLoading]).toEqual([length, false])
})

test('a report that is being written is read until it is there, also when one answer gets lost', async () => {
  vi.mocked(getIntelligentReport)
    .mockResolvedValueOnce({ status: 1 })
    .mockRejectedValueOnce({ status: 0 })
    .mockResolvedValueOnce({ status: 2, report: '**总体情况**\n第二行' })
  const card = mount(ReportCard, { props: { projectId: '3' }, global })
  await vi.advanceTimersByTimeAsync(0)
  await halfMinute()
  // The second reading was lost, and the card must still show that it is waiting.
  expect(card.find('[role=status]').exists()).toBe(true)
  await halfMinute()
  // Bold marks become `strong`, and a single line break becomes `br`.
  expect(card.find('.markdown').html()).toMatch(/<strong>总体情况<\/strong><br>第二行/)
})
