/*
 * Checks useDeadline and the server clock beneath it against a mocked network and fake timers. The
 * tests share network: they set its delay or failure, and its read gives the server's true time,
 * which beforeEach ties to performance.now. pass moves the timers on and lets promises settle, and
 * the expected values follow from how far they moved.
 */
import { mount } from '@vue/test-utils'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { defineComponent, ref } from 'vue'
import { askServerTime, checkServerTime, clockZero, learnServerTime, serverNow } from '@/commons/utils/serverClock'
import { useDeadline } from './useDeadline'

/** The server's time starts here; the phone's is hours off. */
const noon = Date.UTC(2026, 4, 4, 12)
const network = vi.hoisted(() => ({ isDown: false, delay: 0, asked: 0, read: (): number => 0 }))

vi.mock('@/commons/network/http', () => ({
  http: {
    async get() {
      network.asked++
      if (network.delay) await new Promise(resolve => setTimeout(resolve, network.delay / 2))
      const time = network.read()
      // The time is read halfway, so a delayed answer is delay / 2 old on arrival: 3000 ms for a
      // delay of 6000.
      if (network.delay) await new Promise(resolve => setTimeout(resolve, network.delay / 2))
      if (network.isDown) throw new Error('offline')
      return { body: { time } }
    },
  },
}))

beforeEach(() => {
  vi.useFakeTimers({ now: noon - 7_000_000 })
  const start = performance.now()
  Object.assign(network, { isDown: false, delay: 0, asked: 0, read: () => noon + performance.now() - start })
  // clockZero outlives a test, so without this the next one would start with a time already
  // learnt.
  clockZero.value = undefined
})
afterEach(() => {
  vi.useRealTimers()
})

function countTo(end: number, onEnd = vi.fn()) {
  const moment = ref(end)
  let deadline!: ReturnType<typeof useDeadline>
  mount(
    defineComponent({
      setup: () => {
        deadline = useDeadline(() => moment.value, onEnd)
        return () => null
      },
    }),
  )
  return { moment, deadline, onEnd }
}
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms)

test('the phone’s clock may jump by hours, forward or back: the time left stays true, also without a network', async () => {
  const { deadline, onEnd } = countTo(noon + 20_000)
  await pass(1000)
  expect(deadline.left.value).toBe(19_000)
  network.isDown = true
  for (const jump of [3_600_000, -7_200_000]) {
    // Moves Date but not performance.now, so only the waits count: 20 s less 1, 2 and 2 leaves 15.
    vi.setSystemTime(Date.now() + jump)
    await pass(2000)
  }
  expect(deadline.left.value).toBe(15_000)
  await pass(14_999)
  expect(onEnd).not.toHaveBeenCalled()
  await pass(1)
  expect([onEnd.mock.calls.length, deadline.isOver.value]).toEqual([1, true])
})

test('the server has the last word: before the end, and after one that the page found alone', async () => {
  learnServerTime(noon + 3_600_000)
  await pass(61_000)
  const { deadline, onEnd, moment } = countTo(noon + 100_000)
  await pass(0)
  // The page first believes that it is an hour later and the moment long past; the server's noon +
  // 61 s leaves 39 s, so onEnd must not have run.
  expect([onEnd.mock.calls.length, deadline.left.value]).toEqual([0, 39_000])
  moment.value = noon + 62_000
  await pass(1000)
  expect(deadline.isOver.value).toBe(true)
  moment.value = noon + 600_000
  await pass(0)
  expect([onEnd.mock.calls.length, deadline.isOver.value]).toEqual([1, false])
})

test('who has waited for the server in vain isn’t made to wait again, and an answer is taken all the same', async () => {
  const waited = async () => {
    const start = performance.now()
    let passed = -1
    void checkServerTime(Infinity).then(() => {
      passed = performance.now() - start
    })
    await pass(9000)
    return passed
  }
  Object.assign(network, { isDown: true, delay: 8000 })
  // The first call waits out the failure of 8000 ms, the second returns at once; -1 would mean
  // that it hadn't settled within 9000 ms.
  expect([await waited(), await waited()]).toEqual([8000, 0])
  network.isDown = false
  await waited()
  expect(serverNow()).toBe(network.read())
})

test('a page that comes back asks anew; a slow answer says no more than it knows', async () => {
  await askServerTime()
  network.delay = 6000
  void askServerTime()
  await pass(6000)
  expect(serverNow()).toBe(network.read())
  const read = network.read
  // read holds the earlier function, since calling network.read in here would call itself without
  // end.
  network.read = () => read() + 600_000
  document.dispatchEvent(new Event('visibilitychange'))
  await pass(6000)
  expect(serverNow()).toBe(network.read())
})
