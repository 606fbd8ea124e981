import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { newsAPI } from '../../src/api/news'
import { useClient } from '../client'
import { drag } from '../touch'

const client = useClient()
const list = '/news/org-root/1/5'

const pullUp = (page: Page) => drag(page, { x: 180, y: 700 }, { x: 180, y: 150 })
const pullDown = (page: Page) => drag(page, { x: 180, y: 200 }, { x: 180, y: 620 })
const rows = (page: Page) => page.locator('.list-item')
const askedPages = () =>
  client.platform.requests
    .filter(({ path }) => path.endsWith(newsAPI.organization))
    .map(({ query }) => Number(query.page))

async function toTheEnd(page: Page, count: number) {
  while ((await rows(page).count()) < count) await pullUp(page)
}

test('25 rows load page by page, end with a note, and are reloaded by a pull at the top', async () => {
  const page = await client.open(list)
  await rows(page).nth(9).waitFor()
  await client.picture(page, 'kit-news')
  await toTheEnd(page, 25)
  await pullUp(page)
  await page.getByText('没有更多了').waitFor()
  await pullUp(page)
  expect(askedPages()).toEqual([1, 2, 3])

  await drag(page, { x: 180, y: 200 }, { x: 180, y: 600 })
  await page.getByRole('button', { name: '回到顶部' }).tap()
  await page.getByRole('button', { name: '回到顶部' }).waitFor({ state: 'detached' })
  client.platform.disturb({ path: newsAPI.organization, delay: 500 })
  await pullDown(page)
  await page.getByText('正在刷新').waitFor()
  await client.picture(page, 'kit-news-refresh')
  await expect.poll(() => rows(page).count()).toBe(10)
  expect(askedPages()).toEqual([1, 2, 3, 1])
})

test('a list is as it was after a look at one of its rows', async () => {
  const page = await client.open(list, { as: 'lina' })
  await rows(page).nth(9).waitFor()
  await drag(page, { x: 180, y: 700 }, { x: 180, y: 200 })
  const row = rows(page).nth(6)
  await expect.poll(async () => (await row.boundingBox())!.y).toBeLessThan(450)
  const place = () => row.boundingBox()
  let before = await place()
  await expect
    .poll(async () => {
      const last = before
      before = await place()
      return before!.y === last!.y
    })
    .toBe(true)
  const asked = client.platform.requests.length
  await row.tap()
  await page.waitForURL('**/newDetails/**')
  await page.getByRole('button', { name: '返回' }).tap()
  await row.waitFor()
  expect(await place()).toEqual(before)
  expect(client.platform.requests.slice(asked).filter(({ path }) => path.includes(newsAPI.organization))).toEqual([])
})

test('two lists of one page each keep their place behind the other, and behind another page', async () => {
  const page = await client.open('/ask', { as: 'lina' })
  const tab = (name: string) => page.getByRole('tab', { name, exact: true })
  const list = page.locator('.cube-scroll-wrapper').filter({ visible: true })
  const offset = () => list.evaluate(({ scrollTop }) => scrollTop)
  await page.locator('.ask-section').nth(5).waitFor()
  await pullUp(page)
  const first = await offset()
  expect(first).toBeGreaterThan(300)
  await tab('与我相关').tap()
  await page.locator('.ask-section').filter({ visible: true }).nth(3).waitFor()
  await drag(page, { x: 180, y: 700 }, { x: 180, y: 500 })
  const second = await offset()
  expect(second).toBeGreaterThan(100)

  await page.evaluate(() => {
    location.hash = '#/setting'
  })
  await page.getByText('退出登录').waitFor()
  await page.goBack()
  await tab('与我相关').waitFor()
  await expect.poll(offset).toBe(second)
  await tab('全部').tap()
  await expect.poll(offset).toBe(first)
})

test('a kept list opens anew for another module', async () => {
  const page = await client.open(list, { as: 'lina' })
  await rows(page).nth(6).tap()
  await page.waitForURL('**/newDetails/**')
  await page.evaluate(() => {
    location.hash = '#/news/org-east/1/8?title=华东新闻'
  })
  await page.getByRole('heading', { name: '华东新闻' }).waitFor()
  await rows(page).first().waitFor()
  const { query } = client.platform.requests.findLast(({ path }) => path.endsWith(newsAPI.organization))!
  expect(query).toMatchObject({ organizationId: 'org-east', moduleConfigId: '8' })
})

test('a slow, failed, offline or empty list says so, and can be tried again', async () => {
  client.platform.disturb({ path: newsAPI.organization, delay: 800, status: 500 })
  const page = await client.open(list)
  await page.locator('.skeleton').waitFor()
  await client.picture(page, 'kit-news-loading')
  await page.getByRole('button', { name: '重新加载' }).waitFor()
  await client.picture(page, 'kit-news-error')
  await page.getByRole('button', { name: '重新加载' }).tap()
  await rows(page).nth(9).waitFor()

  await page.context().setOffline(true)
  await pullUp(page)
  await pullUp(page)
  const again = page.getByRole('button', { name: '加载失败，点击重试' })
  await again.waitFor()
  expect(await rows(page).count()).toBe(10)
  await pullUp(page)
  await client.picture(page, 'kit-news-page-failed')
  await page.context().setOffline(false)
  await again.tap()
  await rows(page).nth(19).waitFor({ state: 'attached' })

  await page.getByRole('tab', { name: '员工风采' }).tap()
  await page.getByText('暂无内容').waitFor()
  await client.picture(page, 'kit-news-empty')
})

test('rows of the former filter never appear under the new one', async () => {
  const page = await client.open(list)
  await rows(page).nth(9).waitFor()
  client.platform.disturb({ path: newsAPI.organization, delay: 1200 })
  const late = page.waitForResponse(
    response => response.url().includes(newsAPI.organization) && response.url().includes('page=2'),
  )
  await pullUp(page)
  await pullUp(page)
  await page.getByRole('tab', { name: '培训公告' }).tap()
  await page.getByText('新晋店长训练营第八期报名').waitFor()
  await late
  await page.evaluate(() => new Promise(resolve => requestAnimationFrame(resolve)))
  expect(await rows(page).count()).toBe(4)
})

test('while the whole platform is down a page says so, and a tap returns when it is back', async () => {
  client.platform.disturb({ path: '/api/v1/', status: 503, times: 1000 })
  const page = await client.open(list)
  const notice = page.getByText('系统正在升级维护')
  await notice.waitFor()
  await client.picture(page, 'kit-maintenance')
  client.platform.reset()
  await notice.tap()
  await page.getByRole('button', { name: '重新加载' }).or(rows(page).first()).waitFor()
  expect(page.url()).toContain(list)
})
