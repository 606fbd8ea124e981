/*
 * Mounts the status component under fake timers and walks it from skeleton to slow-network notice,
 * through a retry, to a final answer.
 */
import { mount } from '@vue/test-utils'
import { afterEach, expect, test, vi } from 'vitest'
import StatusComponents from './index.vue'

afterEach(() => {
  vi.useRealTimers()
})

test('a skeleton gives way to "slow network" with another try, and another answer ends it', async () => {
  vi.useFakeTimers()
  const loadAgianFn = vi.fn()
  const view = mount(StatusComponents, {
    props: { status: 'loading', loadAgianFn },
    global: { mocks: { $t: (key: string) => key }, directives: { rich: {} } },
  })
  // The two advances bracket the limit: the skeleton still stands at 7.9 seconds and is gone by
  // 8.1.
  await vi.advanceTimersByTimeAsync(7900)
  expect(view.find('.skeleton').exists()).toBe(true)
  await vi.advanceTimersByTimeAsync(200)
  expect([view.find('.skeleton').exists(), view.text()]).toEqual([false, expect.stringContaining('slowNetwork')])
  await view.get('.retry').trigger('click')
  expect([loadAgianFn.mock.calls.length, view.find('.skeleton').exists()]).toEqual([1, true])
  await view.setProps({ status: 'notDatas' })
  // Waits longer than the limit again, so a timer left over from the retry would show up by
  // replacing the answer.
  await vi.advanceTimersByTimeAsync(9000)
  expect(view.text()).toBe('componentsStrings.notDatas')
})
