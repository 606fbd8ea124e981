/*
 * Drives the mounted timer through the methods it exposes, on a fake clock, and reads its text and
 * state as a screen would.
 */
import { mount } from '@vue/test-utils'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import cTimer from './index.vue'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})

const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000)

test('counts down, holds its time while paused, and ends at zero', async () => {
  const timer = mount(cTimer, { props: { timeSecond: 90, timeOrderBy: 'desc' } })
  // Lets waiting promises and timers of zero run before the text is first read.
  await vi.advanceTimersByTimeAsync(0)
  expect(timer.text()).toContain('01:30')
  timer.vm.start()
  await pass(20)
  timer.vm.pause()
  await pass(60)
  expect(timer.text()).toContain('01:10')
  timer.vm.start()
  // 20 of the 90 seconds are used and the paused 60 don't count, so 70 are left; 71 passes the
  // end.
  await pass(71)
  expect(timer.text()).toContain('00:00')
  expect(timer.vm.state).toBe(3)
})

test('counts up past the hour, and a new time stops it', async () => {
  const timer = mount(cTimer)
  timer.vm.start()
  vi.advanceTimersByTime(61 * 60_000)
  expect(timer.vm.getRest()).toBeGreaterThanOrEqual(61 * 60_000)
  // The clock was moved synchronously, so the text is drawn only after this tick.
  await timer.vm.$nextTick()
  expect(timer.text()).toContain('61:00')
  timer.vm.setTime(5000)
  await timer.vm.$nextTick()
  expect([timer.vm.state, timer.vm.rest]).toEqual([0, 5000])
})
