/*
 * Runs `useHeldClock` on fake timers inside a bare mounted component, as its watchers need a setup
 * scope. One clock goes through the whole test, so each step starts from the state the former
 * left, and `onEnd` counts over all of them.
 */
import { mount } from '@vue/test-utils'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { defineComponent, ref } from 'vue'
import { learnServerTime, serverNow } from '@/commons/utils/serverClock'
import { useHeldClock } from './useHeldClock'

vi.mock('@/commons/network/http', () => ({ http: { get: () => Promise.reject(new Error('offline')) } }))

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})

test('a held clock stands still however long it lasts, then counts on, and ends once', async () => {
  const held = ref(false)
  const onEnd = vi.fn()
  let clock!: ReturnType<typeof useHeldClock>
  mount(
    defineComponent({
      setup: () => {
        clock = useHeldClock(onEnd, () => held.value)
        return () => null
      },
    }),
  )
  clock.start(0)
  expect(clock.remainTime.value).toBe(0)
  clock.start(20)
  // The phone's clock is wrong, and the server tells its time late.
  vi.setSystemTime(Date.now() - 3_600_000)
  await vi.advanceTimersByTimeAsync(5000)
  learnServerTime(Date.now() + 3_600_000)
  // Holding freezes what is left: 20 s less the 5 s that ran is 15, though the phone's clock was
  // an hour off meanwhile.
  held.value = true
  await vi.advanceTimersByTimeAsync(600_000)
  expect([clock.remainTime.value, onEnd.mock.calls.length]).toEqual([15, 0])
  held.value = false
  await vi.advanceTimersByTimeAsync(14_000)
  expect([clock.remainTime.value, onEnd.mock.calls.length]).toEqual([1, 0])
  await vi.advanceTimersByTimeAsync(60_000)
  expect([clock.remainTime.value, onEnd.mock.calls.length]).toEqual([0, 1])
  held.value = true
  // Started while held, the 3 s are only put by; `clear` drops them, so letting go has nothing to
  // run.
  clock.start(3)
  clock.clear()
  held.value = false
  await vi.advanceTimersByTimeAsync(9000)
  expect(onEnd).toHaveBeenCalledTimes(1)
  // The phone has slept: the server tells for how long.
  clock.start(300)
  learnServerTime(serverNow() + 290_000)
  expect(clock.remainTime.value).toBe(10)
})
