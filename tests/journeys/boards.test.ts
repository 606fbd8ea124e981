import { expect, test } from 'vitest'
import { dashboardAPI, statisticAPI } from '../../src/api/dashboard'
import { useClient } from '../client'

const client = useClient()

test('each board shows its own figures, however late those of another come; also after a reload, and with one statistic missing', async () => {
  const { platform } = client
  const page = await client.open('/dashList', { as: 'wangqiang' })
  const department = page.getByText('市场部学习概况')
  const company = page.getByText('全集团数字化学习运营看板')
  const clicks = page.locator('.dash-panel', { hasText: '课程点击量' }).locator('p')

  // The department's figures hang while the company's are opened.
  platform.disturb({ path: `${statisticAPI.dashTextCoursse}/board-1`, delay: 3000 })
  const late = page.waitForResponse(response => response.url().includes(`${statisticAPI.dashTextCoursse}/board-1`))
  await department.tap()
  // The others don't wait for it.
  await page.locator('.dash-panel ol li').first().waitFor()
  await page.goBack()
  platform.disturb({ path: statisticAPI.loginTrend, status: 500 })
  await company.tap()
  await clicks.waitFor()
  const shown = await clicks.innerText()
  await late
  expect(Number(shown)).toBeGreaterThan(10_000)
  expect(await clicks.innerText()).toBe(shown)

  const trend = page.locator('.dash-panel', { hasText: '登录趋势' })
  await trend.getByText('数据加载失败').tap()
  await trend.locator('canvas').waitFor()

  await page.reload()
  await page.getByRole('heading', { name: '全集团数字化学习运营看板' }).waitFor()
  await expect.poll(() => clicks.innerText()).toBe(shown)
  await expect.poll(() => page.evaluate(() => window.clientStore().state.dashboard.dashCount)).toBe(0)
  await page
    .getByRole('img', { name: /上海市 \d+/ })
    .locator('canvas')
    .waitFor()
  await client.picture(page, 'board')
})

test('of two quick taps the last opens; names with markup stay text; a feedback that fails keeps its text', async () => {
  const { platform } = client
  const hostile = '<img src=x onerror="document.title=\'ran\'">'
  const { person } = platform.state.boards.logins.find(({ person }) => person.organization === '市场部')!
  const often = Array.from({ length: 200 }, () => ({
    ...platform.state.boards.logins[0],
    person: { ...person, id: 'new', name: hostile },
  }))
  platform.state.boards.logins.push(...often)

  const page = await client.open('/dashList', { as: 'wangqiang' })
  platform.disturb({ path: `${dashboardAPI.widgets}/board-2`, delay: 1500 })
  const overtaken = page.waitForResponse(response => response.url().includes(`${dashboardAPI.widgets}/board-2`))
  await page.getByText('全集团数字化学习运营看板').tap()
  await page.getByText('市场部学习概况').tap()
  const ranking = page.locator('.dash-panel', { hasText: '登录最多的同事' })
  await ranking.getByText(hostile).waitFor()
  await overtaken
  expect(page.url()).toContain('/dashIndex/board-1')
  expect(await ranking.locator('li').count()).toBe(5)
  await ranking.getByText('展开').tap()
  expect(await ranking.locator('li').count()).toBe(10)
  expect(await page.title()).not.toBe('ran')

  await page.getByRole('button', { name: '意见反馈' }).tap()
  await page.getByRole('radio', { name: '功能建议' }).tap()
  await page.getByRole('textbox').fill('希望能按门店查看👍')
  const send = page.getByRole('button', { name: '提交' })
  await send.tap()
  await page.getByText('表情').waitFor()
  await page.getByRole('textbox').fill('希望能按门店查看')
  platform.disturb({ path: dashboardAPI.feedback, status: 500 })
  const refused = page.waitForResponse(response => response.url().includes(dashboardAPI.feedback))
  await send.tap()
  await refused
  await expect.poll(() => send.isEnabled()).toBe(true)
  expect(await page.getByRole('textbox').inputValue()).toBe('希望能按门店查看')
  await send.tap()
  await page.getByText('反馈成功!').waitFor()
  expect(platform.state.boards.feedback).toMatchObject([
    { dashboardId: 'board-1', companyId: 'org-root', type: 2, content: '希望能按门店查看' },
  ])
})
