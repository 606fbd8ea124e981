/*
 * Opens two lists in a browser page and checks them against the records in
 * `client.platform.state`. `disturb` makes chosen requests fail or come late, and the page must
 * cope with that. The first journey reads a list to its end, then adds a record behind the page's
 * back and pulls to refresh. The second lets an answer arrive after its tab has been left.
 */
import { expect, test } from 'vitest'
import { activityListAPI } from '../../src/api/activityCentre'
import { useClient } from '../client'
import { drag } from '../touch'

const client = useClient()

test('the activity centre shows every activity once, under markers that stay; a pull at the end of it all finds a new one', async () => {
  const page = await client.open('/activity/centre', { as: 'lina' })
  const now = Date.now()
  const { lives } = client.platform.state
  const open = lives.filter(({ endTime }) => endTime > now)
  const items = page.locator('.list-item h3')
  const scrollTo = (top: number) =>
    page.evaluate(top => document.querySelector('.main-page-body')!.scrollTo(0, top), top)
  await items.first().waitFor()

  // The third slice doesn't come at once, and is asked for again.
  client.platform.disturb({ path: activityListAPI.comeUp, status: 500, times: 2 })
  await expect
    .poll(
      async () => {
        // The browser clamps 1e6 to the bottom. Scrolling is repeated inside the poll because each
        // slice that arrives makes the list longer.
        await scrollTo(1e6)
        return page.getByText('加载失败，点击重试').count()
      },
      { timeout: 15_000 },
    )
    .toBe(1)
  await page.getByText('加载失败，点击重试').tap()
  await expect
    .poll(
      async () => {
        await scrollTo(1e6)
        return page.getByText('没有更多了').count()
      },
      { timeout: 40_000 },
    )
    .toBe(1)
  const names = await items.allInnerTexts()
  for (const { subject } of open)
    expect(
      names.filter(shown => shown === subject),
      subject,
    ).toHaveLength(1)
  const [marker, tabs] = await Promise.all([
    page.locator('section').last().locator('h2').boundingBox(),
    page.getByRole('tablist').boundingBox(),
  ])
  // The last marker must stick to the lower edge of the tabs: with tabs at y 50 and 44 high, it
  // belongs at 94. Under 2 pixels are left for rounding.
  expect(Math.abs(marker!.y - tabs!.y - tabs!.height)).toBeLessThan(2)
  await client.picture(page, 'activity-centre')

  lives.push({
    ...lives[0],
    id: 'live-new',
    subject: '临时加开：库存盘点答疑',
    startTime: now - 60_000,
    endTime: now + 60_000 * 30,
  })
  await scrollTo(0)
  await drag(page, { x: 180, y: 330 }, { x: 180, y: 620 })
  await page.getByText('临时加开：库存盘点答疑').waitFor()
  // Fewer entries than before show that the pull started the list again and did not add to the old
  // one.
  expect(await items.count()).toBeLessThan(names.length)
})

test('the exams of a slow tab never appear under another; an exam opens from the list', async () => {
  client.platform.disturb({ path: activityListAPI.exams, delay: 2500 })
  const page = await client.open('/home/exam', { as: 'lina' })
  await page.getByRole('tab', { name: '已结束' }).tap()
  await page.getByText('第三季度产品知识考试').waitFor()
  // The wait is as long as the delay, so the late answer has had its chance to appear before the
  // count.
  await page.waitForTimeout(2500)
  expect(await page.getByText('食品安全月度测验').count()).toBe(0)
  await page.getByRole('tab', { name: '进行中' }).tap()
  await page.getByText('食品安全月度测验').first().tap()
  await page.getByRole('button', { name: '开始考试' }).waitFor()
  await page.goBack()
  await page.getByRole('tab', { name: '进行中', selected: true }).waitFor()
})
