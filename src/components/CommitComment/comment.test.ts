/*
 * Mounts the comment bar with a spied `http.post` and a map in place of IndexedDB, and follows
 * what a submit sends. The bar either posts by itself, with a `sendKey` that marks one comment
 * across its tries, or leaves posting to a screen that listens for the commit.
 */
import '@/store/features'
import { flushPromises, mount } from '@vue/test-utils'
import { afterEach, expect, test, vi } from 'vitest'
import { http } from '@/commons/network/http'
import { eventually } from '../../../tests/eventually'
import CommitComment from './index.vue'

/**
 * `vi.mock` is moved above the imports, so the map its factory uses has to be hoisted as well.
 */
const kept = vi.hoisted(() => new Map<string, unknown>())
vi.mock('idb-keyval', () => ({
  get: async (key: string) => kept.get(key),
  update: async (key: string, change: (value: unknown) => unknown) => {
    kept.set(key, change(kept.get(key)))
  },
}))
afterEach(() => {
  vi.restoreAllMocks()
})

const bar = (props = {}) =>
  mount(CommitComment, {
    props: { businessId: '8', businessType: 1, commentText: ' 讲得好 ', ...props },
    global: { mocks: { $t: (key: string) => key } },
  })

test('the bar posts the comment and keeps it until it is stored: a second try is the same comment, the same words later aren’t', async () => {
  const post = vi
    .spyOn(http, 'post')
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValue({} as never)
  const comment = bar()
  await comment.trigger('submit')
  await eventually(() => expect(post).toHaveBeenCalledTimes(1))
  // Lets the bar deal with the failed request before its text is looked at.
  await flushPromises()
  expect(comment.vm.commentText).toBe(' 讲得好 ')
  await comment.trigger('submit')
  await eventually(() => expect(comment.emitted('update:commentText')).toEqual([['']]))
  // A new bar with the same words, after the first comment was stored: it has to count as another
  // comment.
  await bar().trigger('submit')
  await eventually(() => expect(post).toHaveBeenCalledTimes(3))
  const [lost, again, another] = post.mock.calls.map(([, body]) => body as { sendKey: string })
  expect(again).toEqual({ businessType: 1, businessId: '8', content: '讲得好', sendKey: lost.sendKey })
  expect(another.sendKey).not.toBe(lost.sendKey)
})

test('a screen that listens posts itself; where comments are off nothing is sent', async () => {
  const post = vi.spyOn(http, 'post')
  const onCommit = vi.fn()
  await bar({ onCommit }).trigger('submit')
  await bar({ onCommit, forbiddenObj: { estoppelBool: true } }).trigger('submit')
  // Two submits but one call: the bar with `estoppelBool` set tells not even its listener.
  expect(onCommit).toHaveBeenCalledTimes(1)
  expect(post).not.toHaveBeenCalled()
})
