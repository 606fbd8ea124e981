import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { searchAPI } from '../../src/api/search'
import { useClient } from '../client'
import { drag } from '../touch'

const client = useClient()

const microphone = (page: Page) => page.locator('.mic button')
const isOn = (page: Page) => page.evaluate(() => window.shell.microphone)
const say = (page: Page, text: string, final = true) =>
  page.evaluate(([text, final]) => window.shell.say(text as string, { final: Boolean(final) }), [text, final] as const)
async function ask(page: Page, text: string) {
  await microphone(page).tap()
  await expect.poll(() => isOn(page)).toBe(true)
  await say(page, text)
}
const asked = (path: string) => client.platform.requests.filter(request => request.path === `/${path}`)

test('only the latest search counts, and who comes back from a hit finds it as it was', async () => {
  const page = await client.open('/home', { as: 'lina' })
  await page.getByRole('button', { name: '搜索课程、知识' }).tap()
  const box = page.getByRole('searchbox')
  client.platform.disturb({ path: searchAPI.index, delay: 1200 })
  await box.fill('门店')
  await box.press('Enter')
  await box.fill('安全')
  await box.press('Enter')
  await page.getByText('消防与应急疏散演练').waitFor({ state: 'detached' })
  await page.getByRole('heading', { name: '冷链食品安全操作规范' }).waitFor()
  await page.waitForTimeout(1300)
  expect(await page.getByRole('heading', { name: '门店陈列五步法' }).count()).toBe(0)

  await box.fill('系列')
  await box.press('Enter')
  await page.getByRole('tab', { name: '专题' }).tap()
  const rows = page.locator('.resource-row')
  await expect.poll(() => rows.count()).toBeGreaterThan(8)
  await drag(page, { x: 180, y: 600 }, { x: 180, y: 420 })
  const place = async () => Math.round((await rows.first().boundingBox())!.y)
  const before = await place()
  await client.picture(page, 'search-text')
  await rows.nth(3).tap()
  await page.waitForURL(/study\/subject/)
  await page.goBack()
  await expect.poll(() => box.inputValue()).toBe('系列')
  expect(await page.getByRole('tab', { name: '专题', selected: true }).count()).toBe(1)
  await expect.poll(place).toBe(before)

  // From anywhere else it begins anew, with what was looked for.
  await page.goBack()
  await page.getByRole('button', { name: '搜索课程、知识' }).tap()
  expect(await box.inputValue()).toBe('')
  client.platform.disturb({ path: searchAPI.index, status: 500 })
  await page.getByRole('button', { name: '安全', exact: true }).tap()
  await page.getByText('重新加载').tap()
  await page.getByRole('heading', { name: '冷链食品安全操作规范' }).tap()
  await page.waitForURL(/study\/course/)
  await page.goBack()

  // A reload forgets no word, nor does the next search.
  await page.reload()
  await page.getByRole('button', { name: '系列', exact: true }).waitFor()
  await box.fill('陈列')
  await box.press('Enter')
  await page.getByRole('heading', { name: '陈列' }).first().waitFor()
  expect(
    await page.evaluate(() => Object.entries(localStorage).find(([key]) => key.endsWith('_SEARCH_HISTORY'))?.[1]),
  ).toBe('["陈列","安全","系列","门店"]')
})

test('a spoken question finds courses, and the word goes along to the text search', async () => {
  const page = await client.open('/home', { as: 'sunli', shell: 'android' })
  await page.getByRole('button', { name: '语音搜索' }).tap()
  await expect.poll(() => isOn(page)).toBe(true)
  await say(page, '找陈列', false)
  await page.getByText('找陈列', { exact: true }).waitFor()
  await say(page, '找陈列课程')
  await page.getByRole('button', { name: '门店陈列五步法' }).waitFor()
  await expect.poll(() => isOn(page)).toBe(false)
  await expect.poll(() => asked(searchAPI.speech).length).toBe(1)
  await client.picture(page, 'search-voice')

  // One renewal of a token that has expired.
  client.platform.state.search.speechToken = ''
  await ask(page, '你是谁')
  await page.getByText('我是奥瑞学习助手').waitFor()
  await expect.poll(() => asked(searchAPI.speech).length).toBe(3)
  expect(asked(searchAPI.speechToken)).toHaveLength(2)

  await ask(page, '陈列')
  await page.getByRole('button', { name: '陈列知识' }).tap()
  await page.getByRole('button', { name: '门店陈列检查表' }).waitFor()
  await page.getByRole('button', { name: '陈列', exact: true }).tap()
  await expect.poll(() => page.getByRole('searchbox').inputValue()).toBe('陈列')
  await page.getByRole('heading', { name: '陈列灯光参数速查' }).waitFor()
})

test('the microphone is off after leaving, cancelling and silence, and late words start nothing', async () => {
  const page = await client.open('/home', { as: 'sunli', shell: 'android' })
  await page.getByRole('button', { name: '语音搜索' }).tap()
  await expect.poll(() => isOn(page)).toBe(true)
  await page.goBack()
  await expect.poll(() => isOn(page)).toBe(false)

  await page.getByRole('button', { name: '语音搜索' }).tap()
  await expect.poll(() => isOn(page)).toBe(true)
  await say(page, '找陈列', false)
  await page.getByText('找陈列', { exact: true }).waitFor()
  const { x, y, width } = (await microphone(page).boundingBox())!
  await drag(page, { x: x + width / 2, y: y + 30 }, { x: x + width / 2, y: y - 60 })
  await page.getByText('找陈列', { exact: true }).waitFor({ state: 'detached' })
  await expect.poll(() => isOn(page)).toBe(false)
  await say(page, '找陈列课程')
  await page.waitForTimeout(300)
  expect(asked(searchAPI.botDialogue)).toHaveLength(0)

  await ask(page, '')
  await page.getByText('语音识别失败').waitFor()

  // Called by its name, the client greets and then listens; who leaves before that isn't listened to.
  await page.evaluate(() => {
    window.shell.emit('voicewakeup')
  })
  await expect.poll(() => asked(searchAPI.speech).length).toBe(1)
  expect(await isOn(page)).toBe(false)
  await page.goBack()
  await page.waitForTimeout(1400)
  expect(await isOn(page)).toBe(false)
})
