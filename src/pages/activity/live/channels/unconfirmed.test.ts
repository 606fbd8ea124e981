/*
 * Checks how sent texts are forgotten or confirmed, with fake timers in place of the real wait.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { unconfirmedTexts } from './unconfirmed'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})

test('a text that never came up doesn’t take the confirmation of the next try; of two equal ones each is confirmed', async () => {
  const forgotten = vi.fn()
  const texts = unconfirmedTexts<{ line: number }>(forgotten)
  // The rejection is awaited before time moves on, or it would count as unhandled.
  const failed = expect(texts.sent('chat', '好', { line: 1 })).rejects.toMatchObject({ isPlain: true })
  // Longer than the patience of 9000 ms, so the first text is given up.
  await vi.advanceTimersByTimeAsync(10_000)
  await failed
  expect(forgotten).toHaveBeenCalledWith({ line: 1 })

  const tries = [texts.sent('chat', '好', { line: 2 }), texts.sent('chat', '好', { line: 3 })]
  // Another kind finds nothing; equal texts are confirmed oldest first, and the last call finds
  // none left.
  expect([
    texts.confirm('question', '好'),
    texts.confirm('chat', '好'),
    texts.confirm('chat', '好'),
    texts.confirm('chat', '好'),
  ]).toEqual([undefined, { line: 2 }, { line: 3 }, undefined])
  await Promise.all(tries)

  const changed = texts.sent('chat', '好的', { line: 4 })
  expect(texts.confirm('chat', '**'), 'with words that the server has changed').toEqual({ line: 4 })
  await changed
})
