import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { branchListAPI } from '@engine/branch/api'
import { companyHome, listHome } from '../../dev/platform/features/branchLists/layouts'
import { useClient } from '../client'
import { drag } from '../touch'

const client = useClient()
const { activities, study, studyProgress, knowledge } = branchListAPI
const list = (page: string, home = listHome.id) => `/branch-list/${home}/${page}?routeTitle=%E5%88%97%E8%A1%A8`

const asked = (path: string) =>
  client.platform.requests
    .filter(request => request.path === `/api/v1/${path}`)
    .map(({ query }) => query as Record<string, string>)
const names = (page: Page) => page.locator('.resource-row h3').allTextContents()
const kinds = async (page: Page) => [...new Set(await page.locator('.resource-row .kind').allTextContents())]
const down = (page: Page) =>
  page.locator('.default-main-page').evaluate(element => {
    element.scrollTop = element.scrollHeight
  })

async function toTheEnd(page: Page) {
  await page.waitForSelector('.resource-row')
  for (
    const patience = Date.now() + 30_000;
    Date.now() < patience && !(await page.locator('.rows-end .all, .rows-end .load-again').isVisible());
  ) {
    await down(page)
    await page.waitForTimeout(60)
  }
}
const filter = (page: Page, name: string) => page.locator('.van-dropdown-menu__item').getByText(name, { exact: true })
async function choose(page: Page, name: string, option: string) {
  await filter(page, name).click()
  await page.locator('.van-dropdown-item:visible').getByText(option, { exact: true }).click()
}

test('the list of all activities is whole and in order; sources that are at their end are left alone', async () => {
  const page = await client.open(list(listHome.activities), { as: 'lina' })
  await toTheEnd(page)
  const whole = await Promise.all(
    [...new Set(Object.values(activities))].map(async path => {
      const { items } = (await (await fetch(`${client.platform.origin}/api/v1/${path}?pageSize=999`)).json()) as {
        items: { name: string }[]
      }
      return items.map(({ name }) => name)
    }),
  )
  expect(whole.flat().length).toBeGreaterThan(100)
  expect((await names(page)).sort()).toEqual(whole.flat().sort())
  const starts = (await page.locator('.resource-row .period').allTextContents()).map(period => period.split(' ')[0])
  expect(starts).toEqual([...starts].sort().reverse())
  for (const path of new Set(Object.values(activities))) {
    const pages = asked(path).flatMap(({ page = '' }) => (page ? [Number(page)] : []))
    expect(pages, path).toEqual(pages.map((_, index) => index + 1))
  }
})

test('the newest filter wins over late answers, a source that is down is named as missing, and a tap puts its rows in their place', async () => {
  const page = await client.open(list(listHome.activities), { as: 'lina' })
  await page.waitForSelector('.resource-row')
  client.platform.disturb({ path: activities[1], delay: 1500 })
  await page.getByRole('button', { name: '全部', exact: true }).click()
  await choose(page, '类型', '直播')
  await page.waitForFunction(() => document.querySelector('.resource-row .kind')?.textContent === '直播')
  await page.waitForTimeout(1700)
  await toTheEnd(page)
  expect(await kinds(page)).toEqual(['直播'])

  const sources = [...new Set(Object.values(activities))]
  client.platform.disturb({ path: activities[4], status: 500 })
  await page.locator('.default-main-page').evaluate(element => {
    element.scrollTop = 0
  })
  await page.getByRole('button', { name: '全部', exact: true }).click()
  await page.waitForFunction(() => document.querySelector('.resource-row .kind')?.textContent !== '直播')
  expect(await kinds(page)).not.toContain('直播')
  await toTheEnd(page)
  await client.picture(page, 'branch-lists-partial')
  const shown = (await names(page)).length
  await page.getByRole('button', { name: '部分内容加载失败，点击重试' }).click()
  await expect.poll(async () => (await names(page)).length).toBeGreaterThan(shown)
  const starts = (await page.locator('.resource-row .period').allTextContents()).map(period => period.split(' ')[0])
  expect(starts).toEqual([...starts].sort().reverse())

  // A page that is still being asked for would use a failure up.
  await toTheEnd(page)
  for (const path of sources) client.platform.disturb({ path, status: 500 })
  await page.reload()
  await page.getByRole('button', { name: '重新加载' }).click()
  await page.waitForSelector('.resource-row')
  expect(await kinds(page)).toContain('直播')
})

test('a filter that fails or is slow shows no row of another kind, and a way on', async () => {
  const page = await client.open(list(listHome.activities), { as: 'lina' })
  await page.waitForSelector('.resource-row')
  client.platform.disturb({ path: activities[4], status: 500 })
  await choose(page, '类型', '直播')
  await page.getByRole('button', { name: '重新加载' }).waitFor()
  expect(await names(page)).toEqual([])
  await page.getByRole('button', { name: '重新加载' }).click()
  await page.waitForSelector('.resource-row')
  expect(await kinds(page)).toEqual(['直播'])
  client.platform.disturb({ path: activities[1], delay: 60_000 })
  await choose(page, '直播', '考试')
  await page.getByText('网络较慢').waitFor()
  expect(await names(page)).toEqual([])
  await page.getByRole('button', { name: '重新加载' }).click()
  await page.waitForSelector('.resource-row')
  expect(await kinds(page)).toEqual(['考试'])
})

test('an activity opens where its kind is at home, and the list is as it was left', async () => {
  const page = await client.open(list(listHome.oneKind), { as: 'lina' })
  const row = page.locator('.resource-row', { hasText: '开放日知识竞答' })
  await expect.poll(() => row.locator('.state-label').textContent()).toBe('待报名')
  await down(page)
  await page.waitForFunction(() => document.querySelectorAll('.resource-row').length > 20)
  await page.locator('.default-main-page').evaluate(element => {
    element.scrollTop = 300
    // The browser's driver may scroll before it gets to its click.
    element.addEventListener('click', () => element.setAttribute('left-at', String(element.scrollTop)), true)
  })
  await row.click()
  await page.waitForURL(`**branchId=${listHome.id}*`)
  await page.getByRole('button', { name: '报名' }).click()
  await expect.poll(() => client.platform.state.exam.signUps.length).toBe(1)
  await page.goBack()
  await row.waitFor()
  const [place, leftAt] = await page
    .locator('.default-main-page')
    .evaluate(element => [String(element.scrollTop), element.getAttribute('left-at')])
  expect(place).toBe(leftAt)

  await page.locator('.default-main-page').evaluate(element => {
    element.scrollTop = 0
  })
  await drag(page, { x: 180, y: 200 }, { x: 180, y: 560 })
  await expect.poll(() => row.locator('.state-label').textContent()).toBe('已报名')
})

test('categories are four levels deep, and the chosen one is asked for', async () => {
  const page = await client.open(list(listHome.activities), { as: 'lina' })
  await filter(page, '分类').click()
  const panel = page.locator('.filter-category')
  for (const name of ['门店运营', '陈列与动线', '橱窗']) await panel.getByRole('button', { name }).last().click()
  expect(await panel.locator('.deeper').count()).toBe(0)
  expect(await panel.locator('nav').textContent()).toBe('全部...陈列与动线橱窗')
  await client.picture(page, 'branch-lists-categories')
  await panel.getByRole('button', { name: '促销橱窗' }).click()
  const idOf = (name: string) => {
    const find = (categories: typeof client.platform.state.catalogue.categories): string | undefined =>
      categories.map(category => (category.name === name ? category.id : find(category.children ?? []))).find(Boolean)
    return find(client.platform.state.catalogue.categories)
  }
  await expect.poll(() => asked(activities[1]).pop()?.catalogId).toBe(idOf('促销橱窗'))
  await filter(page, '促销橱窗').click()
  await panel.locator('nav button').first().click()
  await panel.locator('li button').first().click()
  await expect.poll(() => asked(activities[1]).pop()?.catalogId).toBe('')
})

test('courses of the whole system begin with the first company; prices stay, progress may be missing', async () => {
  client.platform.disturb({ path: studyProgress, status: 500 })
  const page = await client.open(list(listHome.companyStudy, companyHome), { as: 'lina' })
  await page.waitForSelector('.resource-row')
  expect(asked(study)[0].organizationId).toBe('org-root')
  const prices = () => page.locator('.price-tag').allTextContents()
  const first = await prices()
  expect(first.length).toBeGreaterThan(0)
  await page.getByRole('tab', { name: '奥瑞零售（华东）' }).click()
  await expect.poll(() => asked(study).pop()?.organizationId).toBe('org-own')
  await page.getByRole('tab', { name: '集团课程' }).click()
  await expect.poll(prices).toEqual(first)
})

test.each(['lina', undefined])(
  'a start by a link has the company’s colour and the name of its coins, though they come last (%s)',
  async as => {
    client.platform.state.home.settings = { skin: { themeColor: '#CA2532' } }
    client.platform.disturb({ path: 'HOME_FLOAT_WINDOW', delay: 2000 })
    const page = await client.open(list(listHome.study), { as })
    await page
      .locator('.price-tag', { hasText: /^\s*59/ })
      .first()
      .waitFor()
    await page.locator('.price-tag', { hasText: '59学币' }).first().waitFor()
    await expect
      .poll(() => page.evaluate(() => getComputedStyle(document.documentElement).getPropertyValue('--theme-color')))
      .toBe('#CA2532')
  },
)

test('a guest opens what is free and is asked to log in for the rest, then finds the list again', async () => {
  const page = await client.open(list(listHome.study))
  await page.locator('.resource-row', { hasText: '春夏橱窗' }).click()
  await page.waitForURL('**/study/course/detail/*')
  await page.goBack()
  await page.locator('.resource-row', { hasText: '店长成长营' }).click()
  await page.locator('.login-confirm').getByRole('button', { name: '确定' }).click()
  await page.waitForURL(/login\?redirect/)
  expect(decodeURIComponent(page.url())).toContain(listHome.study)
})

test('knowledge for computers only says so; the button for a new item gives way to a finger that goes up', async () => {
  const page = await client.open(list(listHome.knowledge), { as: 'lina' })
  await page.locator('.file-row', { hasText: '店铺设计源文件' }).click()
  await expect.poll(() => page.locator('.van-toast').textContent()).toContain('电脑')
  const first = page.locator('.file-row').first()
  expect(await first.locator('.star-bar b').evaluate(element => element.style.width)).toBe('75%')
  const swipe = (way: number) =>
    first.evaluate((element, way) => {
      const at = (clientY: number) => [new Touch({ identifier: 1, target: element, clientY })]
      element.dispatchEvent(new TouchEvent('touchstart', { changedTouches: at(300) }))
      element.dispatchEvent(new TouchEvent('touchend', { changedTouches: at(300 + way) }))
    }, way)
  const button = page.locator('.add-knowledge-button')
  await swipe(-60)
  await expect.poll(() => button.isVisible()).toBe(false)
  await swipe(60)
  await expect.poll(() => button.isVisible()).toBe(true)
  await choose(page, '类型', 'PDF')
  await expect.poll(() => asked(knowledge).pop()?.type).toBe('3')
})
