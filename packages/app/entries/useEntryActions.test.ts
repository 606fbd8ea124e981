// @vitest-environment node
import { expect, test } from 'vitest'
import { reactive } from 'vue'
import { useEntryActions, type ActedEntry } from './useEntryActions'

/**
 * Hands a promise out together with its own resolve and reject, so that a test can look at the
 * entry while a request is still under way. The executor runs at once, so `settle` is set before
 * the return.
 */
function held<T>() {
  let settle!: { resolve: (value: T) => void; reject: (reason: unknown) => void }
  const promise = new Promise<T>((resolve, reject) => {
    settle = { resolve, reject }
  })
  return { promise, ...settle }
}

test('a praise counts at once and only once; the answer puts the count right, a failure takes it back', async () => {
  const entry = reactive<ActedEntry>({ id: '1', praiseNum: 4 })
  const sent = [held<{ praiseId: string; praiseNum?: number }>(), held<{ praiseId: string }>()]
  const told: unknown[] = []
  let asked = 0
  const { praise, isBusy } = useEntryActions({
    requests: { praise: () => sent[asked++].promise, takePraiseBack: async () => {} },
    tell: failure => told.push(failure),
  })

  const first = praise(entry)
  // Elements are evaluated in order: the second praise meets the key of the running one and gives
  // false, so `asked` stays 1.
  expect([entry.praiseNum, isBusy(entry), await praise(entry), asked]).toEqual([5, true, false, 1])
  sent[0].resolve({ praiseId: 'p1', praiseNum: 9 })
  expect([await first, entry]).toEqual([true, { id: '1', praiseId: 'p1', praiseNum: 9 }])

  // Takes the praise back: 9 - 1 = 8, and the empty answer leaves that count standing.
  await praise(entry)
  expect(entry).toEqual({ id: '1', praiseId: undefined, praiseNum: 8 })
  const failing = praise(entry)
  sent[1].reject('no answer')
  expect([await failing, entry.praiseId, entry.praiseNum, told, isBusy(entry)]).toEqual([
    false,
    undefined,
    8,
    ['no answer'],
    false,
  ])
})
