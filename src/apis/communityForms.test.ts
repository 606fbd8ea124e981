/*
 * Checks how the community's API functions turn loosely typed server bodies into the values that
 * the pages use. Each test queues bodies in the shared `answers`, and the mocked `get`, `post` and
 * `delete` take them out one by one, whatever address is asked. The order of the pushes therefore
 * has to match the order of the requests.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { http } from '@/commons/network/http'
import { fetchIdentityCheck, fetchMyDynamics, removeQuestion } from './ask-bar'
import { fetchPost, fetchPosts, publishPost } from './discussion'
import { getRecommendColumnInfo } from './knowledge'
import { getContentDetail, getSharer } from './knowledge-operation'
import { publishedOf } from './published'

const answers: unknown[] = []
/**
 * Takes its body when the request is made, not when the mock is set up. With the queue empty, the
 * body is undefined.
 */
const answer = () => Promise.resolve({ body: answers.shift() } as never)
// The array is emptied in place, since `answer` holds on to it. A body left over from one test
// would otherwise answer the first request of the next.
beforeEach(() => {
  answers.length = 0
  vi.spyOn(http, 'get').mockImplementation(answer)
  vi.spyOn(http, 'post').mockImplementation(answer)
  vi.spyOn(http, 'delete').mockImplementation(answer)
})

// `'0'` and `'false'` are truthy in JavaScript, so a plain truth test on the body would fail here.
// An object counts by its `checked`, not by being there.
test.each([
  [true, true],
  [1, true],
  ['1', true],
  [{ checked: true }, true],
  [false, false],
  ['0', false],
  ['false', false],
  [{}, false],
  ['', false],
])('whoever pays with points shows the password unless the server says so: %j', async (body, expected) => {
  answers.push(body)
  expect(await fetchIdentityCheck()).toBe(expected)
})

test('what the server says it hasn’t deleted is still there; an empty answer is a success', async () => {
  for (const refusal of [false, 0, { result: 0 }, { result: '0' }]) {
    answers.push(refusal)
    await expect(removeQuestion('1')).rejects.toThrow()
  }
  // Three bodies for the three calls below; a rejection of any of them fails the test.
  answers.push('', { result: 1 }, true)
  for (let index = 0; index < 3; index++) await removeQuestion('1')
})

test('what concerns the member goes on behind every full page, whatever is counted', async () => {
  // Ten rows fill a page of ten, so the count is 10 + 10 + 1 = 21, one more than was read, and a
  // further page gets asked for. Nine rows end the list at 10 + 9 = 19, although the server counts
  // 40.
  const items = Array.from({ length: 10 }, (_, id) => ({ id }))
  answers.push({ items }, { items: items.slice(1), recordCount: 40 })
  expect((await fetchMyDynamics({ start: 10, size: 10 })).recordCount).toBe(21)
  expect((await fetchMyDynamics({ start: 10, size: 10 })).recordCount).toBe(19)
})

test('a text waits for its review only where the server says so', () => {
  expect(
    [{ auditStatus: '0' }, { auditStatus: 0 }, { auditStatus: 1 }, {}, undefined, null].map(
      body => publishedOf(body).auditStatus,
    ),
  ).toEqual([0, 0, 1, 1, 1, 1])
})

test('posts are marked by what their codes say, and count their answers under either name', async () => {
  // The first body is the page for `fetchPosts`, the second the single post for `fetchPost`.
  // `commentCount` '2' and `replyCount` 3 both have to arrive as `replyCount`, and numeric ids as
  // text.
  answers.push(
    {
      recordCount: '1',
      items: [
        { id: 7, memberId: 12, topStatus: '0', essenceStatus: '1', createTime: '1700000000000', commentCount: '2' },
      ],
    },
    { id: 7, replyCount: 3 },
  )
  expect(await fetchPosts({ page: 1, pageSize: 10, businessId: '1' })).toMatchObject({
    recordCount: 1,
    items: [{ id: '7', memberId: '12', topStatus: 0, essenceStatus: 1, createTime: 1700000000000, replyCount: 2 }],
  })
  expect(await fetchPost('7')).toMatchObject({ id: '7', replyCount: 3 })
})

// A `result` is taken as a number. Without one, `auditStatus` 0 gives 22, and an empty answer
// gives 21.
test.each([
  [{ result: '22' }, 22],
  [{ result: 23 }, 23],
  [{ auditStatus: 0, id: 1 }, 22],
  [null, 21],
  ['', 21],
])('what became of a post that the server took: %j', async (body, expected) => {
  answers.push(body)
  expect(await publishPost({ businessId: '1', businessType: 11, content: 'x', commentImage: [], sendKey: 'k' })).toBe(
    expected,
  )
})

test('accounts and contents of the community', async () => {
  // `getSharer` uses up the first two bodies, the account and a list that holds `a1`; the third is
  // left for `getContentDetail`.
  answers.push(
    { name: '门店学堂' },
    { items: [{ id: 'a1' }], recordCount: 1 },
    { id: 5, isAttention: '0', praise: '3' },
  )
  expect(await getSharer('a1')).toMatchObject({ id: 'a1', isAttention: true })
  expect(await getContentDetail('5')).toMatchObject({ id: '5', isAttention: 0, praise: 3 })
  // The column comes wrapped in `data`; a null there has to give an empty object, not null.
  answers.push({ data: { id: 1, title: '专栏' } }, { data: null })
  expect(await getRecommendColumnInfo()).toMatchObject({ id: '1', title: '专栏' })
  expect(await getRecommendColumnInfo()).toEqual({})
})
