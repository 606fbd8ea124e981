/*
 * Runs useDraft in effect scopes over a mocked cache with one entry per record id, and checks that
 * changing the id or stopping the scope writes what is still waiting.
 */
import { effectScope, nextTick, ref } from 'vue'
import { expect, test, vi } from 'vitest'

const kept = vi.hoisted(() => ({}) as Record<string, { text?: unknown }>)
vi.mock('@/commons/askDraftCache', () => ({
  cacheValue: async (field: string, value: unknown, id: string) => {
    kept[id] = { [field]: value }
  },
  getCacheValue: async (id: string, callback: (draft?: object) => void) => {
    await Promise.resolve()
    callback(kept[id])
  },
}))
import { useDraft } from './useDraft'

const arrived = async () => {
  // Enough turns for the mocked cache to answer; fake timers don't hold promises back.
  for (let turn = 0; turn < 5; turn++) await Promise.resolve()
}

test('steady typing is kept while it goes on; each record has its own text, and an emptied field stays empty', async () => {
  vi.useFakeTimers()
  const text = ref('')
  const id = ref('a')
  const page = () => {
    const scope = effectScope()
    scope.run(() => useDraft(() => id.value, text))
    return scope
  }
  const scope = page()
  await arrived()
  for (let letter = 0; letter < 10; letter++) {
    text.value += 'x'
    vi.advanceTimersByTime(150)
  }
  // The timer of the first letter fires after 800 ms, when the letters typed from 0 to 750 ms make
  // 6; the rest wait for the next one.
  expect(String(kept.a.text).length, 'no pause was made').toBeGreaterThanOrEqual(5)

  id.value = 'b'
  await nextTick()
  await arrived()
  expect([kept.a.text, text.value]).toEqual(['x'.repeat(10), ''])
  text.value = 'other'
  scope.stop()
  expect(kept.b.text).toBe('other')

  id.value = 'a'
  page()
  await arrived()
  expect(text.value).toBe('x'.repeat(10))
  text.value = ''
  vi.advanceTimersByTime(1000)
  expect(kept.a.text).toBe('')
  vi.useRealTimers()
})
