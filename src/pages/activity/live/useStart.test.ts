/*
 * Mounts useStart in an empty component under fake timers and counts how often it asks for the
 * class as its start approaches and once it is running.
 */
import { mount } from '@vue/test-utils'
import { afterEach, expect, test, vi } from 'vitest'
import { defineComponent, ref } from 'vue'
import { useStart } from './useStart'

vi.mock('@/commons/utils/serverClock', async original => ({
  ...(await original<object>()),
  // Server time follows the faked Date, so advancing the timers moves both together.
  serverNow: () => Date.now(),
  checkServerTime: async () => true,
}))
afterEach(() => {
  vi.useRealTimers()
})

test('a class that begins early is found within half a minute; long before its time nobody asks', async () => {
  vi.useFakeTimers({ now: 1_800_000_000_000 })
  const minute = 60_000
  const live = ref({ status: 1 as 1 | 2, startTime: Date.now() + 40 * minute })
  const renew = vi.fn(async () => live.value)
  mount(
    defineComponent({
      setup() {
        useStart(
          () => live.value,
          renew,
          found => {
            live.value = found
          },
        )
        return () => null
      },
    }),
  )
  // The start is 40 minutes off: after 9 minutes 31 remain and nothing is asked, after 11 only 29
  // remain and asking has begun.
  await vi.advanceTimersByTimeAsync(9 * minute)
  expect(renew).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(2 * minute)
  expect(renew.mock.calls.length).toBeGreaterThan(0)
  renew.mockImplementation(async () => ({ ...live.value, status: 2 }))
  await vi.advanceTimersByTimeAsync(0.5 * minute)
  expect(live.value.status).toBe(2)
  // Once status 2 is found, another hour must add no call.
  const asked = renew.mock.calls.length
  await vi.advanceTimersByTimeAsync(60 * minute)
  expect(renew).toHaveBeenCalledTimes(asked)
})
