import '@/store/features'
import { flushPromises, mount } from '@vue/test-utils'
import { afterEach, expect, test, vi } from 'vitest'
import { http } from '@/commons/network/http'
import CommitComment from './index.vue'

afterEach(() => { vi.restoreAllMocks() })

const bar = (props = {}) => mount(CommitComment, { props: { businessId: '8', businessType: 1, commentText: ' 讲得好 ', ...props }, global: { mocks: { $t: (key: string) => key } } })

test('the bar posts the comment and keeps it until it is stored', async () => {
  const post = vi.spyOn(http, 'post').mockRejectedValueOnce(new Error('offline')).mockResolvedValue({} as never)
  const comment = bar()
  await comment.trigger('submit')
  await flushPromises()
  expect(comment.vm.commentText).toBe(' 讲得好 ')
  await comment.trigger('submit')
  await flushPromises()
  expect(post.mock.lastCall![1]).toEqual({ businessType: 1, businessId: '8', content: '讲得好' })
  expect(comment.emitted('update:commentText')).toEqual([['']])
})

test('a screen that listens posts itself; where comments are off nothing is sent', async () => {
  const post = vi.spyOn(http, 'post')
  const onCommit = vi.fn()
  await bar({ onCommit }).trigger('submit')
  await bar({ onCommit, forbiddenObj: { estoppelBool: true } }).trigger('submit')
  expect(onCommit).toHaveBeenCalledTimes(1)
  expect(post).not.toHaveBeenCalled()
})
