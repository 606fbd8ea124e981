/*
 * Follows one post from writing to deletion, with two failed sends on the way, and then closes the
 * discussion by a rule. The typed text has to outlive both failures and a reload, and the platform
 * may hold the post only once after three sends. The steps build on each other: the reply and the
 * deletion need the post made before them.
 */
import { expect, test } from 'vitest'
import { commentAPI } from '../../src/api/comment'
import { showWidgets, useClient } from '../client'

const client = useClient()

test('what is discussed on a home: a post is written once, answered with a face, and taken back; where it is closed nobody writes', async () => {
  const { state } = client.platform
  const page = await client.open(showWidgets(client.platform, 'AppDiscussion'), { as: 'lina' })
  await page.getByText('更多').first().tap()
  await page.getByRole('link', { name: '发布讨论' }).tap()
  const text = page.getByRole('textbox')
  await text.fill('周末谁值班？')
  // Limited to POST, so that reading the list from the same path is not hit by the failure.
  client.platform.disturb({ path: commentAPI.posts, method: 'POST', status: 500 })
  const send = page.getByRole('button', { name: '发布', exact: true })
  await send.tap()
  await page.getByText('发布失败，内容已保留').waitFor()
  // The server has it, its answer is lost: sent again, it isn't there twice.
  await page.route(
    `**/${commentAPI.posts}`,
    async route => {
      await route.fetch()
      await route.abort()
    },
    { times: 1 },
  )
  // The same words announce the next failure, so the first message must be gone before they can
  // count as a sign of the second.
  await page.getByText('发布失败，内容已保留').waitFor({ state: 'hidden' })
  await send.tap()
  await page.getByText('发布失败，内容已保留').waitFor()
  await page.reload()
  await expect.poll(() => text.innerText()).toContain('周末谁值班？')
  await send.tap()
  await page.getByRole('article').first().getByText('周末谁值班？').tap()
  expect(state.comments.filter(({ content }) => content.includes('周末谁值班'))).toHaveLength(1)

  await text.fill('我来')
  await page.getByRole('button', { name: '表情', exact: true }).tap()
  await page.getByRole('button', { name: '表情 3', exact: true }).tap()
  await page.getByRole('button', { name: '发送' }).tap()
  await page.getByRole('article').nth(1).locator('img.emoji').waitFor()
  await client.picture(page, 'discussion')
  await page.getByRole('article').first().getByRole('button', { name: '删除' }).tap()
  await page.getByRole('dialog').getByRole('button', { name: '删除' }).tap()
  await page.getByText('Hello big world').waitFor()
  // The list that one comes back to renews itself.
  await expect.poll(() => page.getByText('周末谁值班？').count()).toBe(0)

  // The rule changes while the app is already running. The link can still be tapped; the page
  // behind it tells that posting is closed.
  state.rules.FORBIDDEN_WORDS = { value: JSON.stringify({ open: 1, modules: [11] }) } as never
  await page.getByRole('link', { name: '发布讨论' }).tap()
  await page.getByText('本讨论区暂时不能发言').waitFor()
})
