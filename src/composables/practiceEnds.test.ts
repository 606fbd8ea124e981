/*
 * Mounts small pages that use usePracticeReport and checks when the server hears of a practice's
 * end. The mocked services share one state: told collects the ids that got through, and a set
 * failure makes each request fail. What is still owed stands in localStorage under the user's key,
 * so the tests read and plant entries there.
 */
import { mount } from '@vue/test-utils'
import { defineComponent, h, ref } from 'vue'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'

/**
 * Hoisted, because the mock factories run before the imports and need it by then.
 */
const server = vi.hoisted(() => ({ told: [] as string[], failure: undefined as unknown }))
const tell = vi.hoisted(() => async (id: string) => {
  if (server.failure) throw server.failure
  server.told.push(id)
})
vi.mock('@/apis/dialoguePractice', () => ({ endPractice: tell }))
vi.mock('@/apis/sparring', () => ({ submitOpenChat: ({ id }: { id: string }) => tell(id) }))
vi.mock('@/store', () => ({ store: { state: { sys: { settingData: { currentUser: { id: 'lina' } } } } } }))
import { endLeftPractices, usePracticeReport } from './practiceEnds'

const offline = { status: 0 }
const key = 'unendedPractices_lina'
beforeEach(() => {
  vi.useFakeTimers()
  localStorage.clear()
  // Changes the object in place, since the mocked services hold on to it.
  Object.assign(server, { told: [], failure: undefined })
})
afterEach(() => {
  vi.useRealTimers()
})

function practise(id: string) {
  const hasAnswers = ref(false)
  let report!: ReturnType<typeof usePracticeReport>
  const page = mount(
    defineComponent({
      setup() {
        report = usePracticeReport({
          kind: 'practice',
          recordId: () => id,
          hasAnswers: () => hasAnswers.value,
          settled: async () => {},
        })
        return () => h('p')
      },
    }),
  )
  return {
    report,
    page,
    // The tick lets the watcher on hasAnswers run, which writes the practice down as unended.
    answer: async () => {
      hasAnswers.value = true
      await page.vm.$nextTick()
    },
  }
}

test('a practice that is left without a network is ended once there is one; without an answer nobody is told', async () => {
  practise('silent').page.unmount()
  const { answer, page } = practise('said')
  await answer()
  // Set before the page goes, so that the first report fails and so do the retries after 5, 15 and
  // 35 s.
  server.failure = offline
  page.unmount()
  await vi.advanceTimersByTimeAsync(60_000)
  expect(server.told).toEqual([])
  server.failure = undefined
  dispatchEvent(new Event('online'))
  await vi.advanceTimersByTimeAsync(0)
  expect([server.told, localStorage.getItem(key)]).toEqual([['said'], null])
})

test('what another page still practises goes on; what a closed app has left is ended, and a refusal is an answer, too', async () => {
  const kept = (seenAt: number) => ({ kind: 'sparring', seenAt })
  // One was seen just now and the other an hour ago; only the latter is past the 90 s of silence.
  localStorage.setItem(key, JSON.stringify({ other: kept(Date.now()), closed: kept(Date.now() - 3_600_000) }))
  await endLeftPractices()
  expect([server.told, Object.keys(JSON.parse(localStorage.getItem(key)!))]).toEqual([['closed'], ['other']])
  server.failure = { status: 422, body: { errorCode: 861021 } }
  // Naming the practice skips the test for silence, so it is ended although it was seen just now.
  // The 422 counts as known and clears the entry.
  await endLeftPractices('other')
  expect(localStorage.getItem(key)).toBeNull()
})

test('one that runs here is never ended behind its back, and not at all when it goes on elsewhere', async () => {
  const { answer, page, report } = practise('here')
  await answer()
  // By its time alone this entry would count as left; only the page's own set of running practices
  // protects it.
  localStorage.setItem(key, JSON.stringify({ here: { kind: 'practice', seenAt: 0 } }))
  await endLeftPractices()
  report.takenOver()
  page.unmount()
  await vi.advanceTimersByTimeAsync(60_000)
  expect([server.told, localStorage.getItem(key)]).toEqual([[], null])
})

test('a page that closes tells it at once', async () => {
  const { answer } = practise('closing')
  await answer()
  // With persisted true the page might come back, and nothing would be sent.
  dispatchEvent(Object.assign(new Event('pagehide'), { persisted: false }))
  await vi.advanceTimersByTimeAsync(0)
  expect(server.told).toEqual(['closing'])
})
