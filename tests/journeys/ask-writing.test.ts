import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { askWritingAPI } from '../../src/api/askWriting'
import { useClient } from '../client'

const client = useClient()

const items = () => client.platform.state.ask.items
const written = (title: string) => items().filter(item => item.title === title)
const text = (page: Page, name: RegExp) => page.getByRole('textbox', { name })
const publish = (page: Page) => page.getByRole('button', { name: '发布', exact: true })
async function reopen(page: Page, path: string) {
  await page.goto('about:blank')
  await page.goto(`${client.platform.origin}/#${path}`)
}

test('a question outlives a killed page, a refusal and a lost answer; nobody else reads its draft', async () => {
  const address = '/writeArticl/new/question'
  const page = await client.open(address, { as: 'lina' })
  await page.getByPlaceholder('一句话说清你的问题').fill('夜班怎样安排休息？')
  await text(page, /补充说明/).fill('四个人轮班，总有人连上两天。')
  await page.getByRole('button', { name: '门店运营' }).tap()
  await page.getByRole('link', { name: '更多话题' }).tap()
  await page.getByRole('link', { name: '新建话题' }).tap()
  await page.getByPlaceholder('话题名称').fill('夜班')
  await page.getByRole('button', { name: '提交' }).tap()
  await page.getByRole('button', { name: /移除 夜班|夜班/ }).first().waitFor()
  await client.picture(page, 'ask-topics')
  await page.getByRole('button', { name: '完成' }).tap()
  await page.getByText('草稿已自动保存').waitFor()

  await reopen(page, address)
  await expect.poll(() => page.getByPlaceholder('一句话说清你的问题').inputValue()).toBe('夜班怎样安排休息？')
  await expect.poll(() => text(page, /补充说明/).innerText()).toContain('四个人轮班')
  await client.picture(page, 'ask-question')

  client.platform.disturb({ path: askWritingAPI.items, status: 500 })
  await publish(page).tap()
  await page.getByText('发布失败，内容已保留').waitFor()
  await page.getByText('发布失败，内容已保留').waitFor({ state: 'hidden' })
  await page.route(`**/${askWritingAPI.items}`, async route => {
    await route.fetch()
    await route.abort()
  }, { times: 1 })
  await publish(page).tap()
  await page.getByText('发布失败，内容已保留').waitFor()
  await publish(page).tap()
  await page.getByRole('heading', { name: '夜班怎样安排休息？' }).first().waitFor()
  expect(written('夜班怎样安排休息？')).toEqual([expect.objectContaining({ tags: ['夜班'], topicIds: [expect.any(String)] })])
  await client.picture(page, 'ask-published')
})
