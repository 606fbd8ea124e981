/*
 * Runs `usePanelRows` in a mounted component on fake timers. The test holds the `resolve` of the
 * load, and so decides when the answer comes.
 */
import { mount } from '@vue/test-utils'
import { afterEach, expect, test, vi } from 'vitest'
import { defineComponent } from 'vue'
import { usePanelRows } from './usePanelData'

afterEach(() => {
  vi.useRealTimers()
})

test('a panel without an answer says after 8 s that the network is slow; the answer may still come, without its broken rows', async () => {
  vi.useFakeTimers()
  let answer = (_rows: any) => {}
  const settings = {}
  let panel!: ReturnType<typeof usePanelRows<{ id: number }>>
  // The composable needs a component around it, for its instance and its activation hooks.
  mount(
    defineComponent(() => {
      panel = usePanelRows<{ id: number }>({
        settings: () => settings,
        preview: () => false,
        sample: () => [],
        load: () =>
          new Promise(resolve => {
            answer = resolve
          }),
      })
      return () => null
    }),
  )
  expect(panel.status.value).toBe('loading')
  await vi.advanceTimersByTimeAsync(8100)
  expect(panel.status.value).toBe('slow')
  // `reload` starts a second load, which overwrites `answer`. Keeping the first one shows that
  // after "slow" the earlier try still counts.
  const first = answer
  void panel.reload()
  first({ items: [null, { id: 1 }, {}] })
  // Moving on by 0 ms lets the pending promise callbacks run before the check.
  await vi.advanceTimersByTimeAsync(0)
  expect([panel.status.value, panel.rows.value]).toEqual(['', [{ id: 1 }]])
})
