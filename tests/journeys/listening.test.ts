import { expect, test } from 'vitest'
import type { Page } from 'playwright-core'
import { studyAPI } from '../../src/api/study'
import { useClient } from '../client'

const client = useClient()
const soon = { timeout: 15_000 }

const course = '7412095538201660403'
const section = (number: number) => `7430000000660403${number}`
const listening = (sectionId: string) => `/study/broast/list/${course}?sectionId=${sectionId}&courseFaceOpen=0`
const sentence = (page: Page) => page.locator('.cues .current')
const position = (page: Page) => page.locator('video').evaluate((medium: HTMLVideoElement) => medium.currentTime)
const commits = () =>
  client.platform.requests
    .filter(({ path }) => path === `/${studyAPI.log.media}`)
    .map(({ body }) => body as { studyTime: number; lessonLocation: number })

test('a document is listened to: the marked sentence follows the voice, also after a jump, and is found again', async () => {
  const page = await client.open(listening(section(103)), { as: 'lina' })
  await page.getByText('倍速').waitFor()
  await page.getByRole('button', { name: '暂停' }).waitFor()
  expect(await sentence(page).innerText()).toBe('欢迎学习门店消防安全。')
  await page.locator('.knob', { hasText: '/ 03:01' }).waitFor()

  const slider = (await page.getByRole('slider').boundingBox())!
  await page.touchscreen.tap(slider.x + slider.width / 2, slider.y + slider.height / 2)
  await expect.poll(() => sentence(page).innerText(), soon).toContain('身后有出口')
  const isSeen = () =>
    sentence(page).evaluate(line => {
      const [text, box] = [line, line.closest('.cues')!].map(element => element.getBoundingClientRect())
      return text.top >= box.top && text.bottom <= box.bottom
    })
  await expect.poll(isSeen, soon).toBe(true)
  await page.getByRole('button', { name: '暂停' }).tap()
  await expect.poll(() => commits().length, soon).toBeGreaterThan(0)
  const [left, at] = [await sentence(page).innerText(), await position(page)]
  await client.picture(page, 'listening')

  // The last one in the list.
  await page.getByRole('button', { name: '下一节' }).dispatchEvent('click')
  await page.getByRole('button', { name: '上一节' }).tap()
  await page.getByRole('heading', { name: '听懂同比与环比' }).first().waitFor()
  await page.reload()
  await page.getByText('倍速').waitFor()
  await expect.poll(() => position(page), soon).toBeCloseTo(at, -1)
  expect(await sentence(page).innerText()).toBe(left)
})

test('whoever listens keeps notes of the section that is heard', async () => {
  const page = await client.open('/study/course/detail/7412095538201660403', { as: 'lina' })
  await page.getByRole('button', { name: '听课' }).first().tap()
  await page.getByRole('button', { name: '暂停' }).waitFor()
  await page.getByRole('tab', { name: '笔记' }).last().tap()
  await page.getByRole('tab', { name: '我的笔记' }).tap()
  await page.locator('video').evaluate((medium: HTMLVideoElement) => {
    medium.currentTime = 40
  })
  await page.locator('.own-note .mark').tap()
  await page.locator('.own-note .ql-bookmark').waitFor()
  await client.picture(page, 'listening-notes')
  await page.getByRole('button', { name: '保存' }).tap()
  const marked = () =>
    [...client.platform.state.courseStudy.notes.values()]
      .flat()
      .filter(({ memberName }) => memberName === '李娜')
      .map(({ bookmarks }) => JSON.parse(bookmarks ?? '[]')[0]?.second)
  await expect.poll(marked, soon).toEqual([expect.closeTo(41, -1)])
  await page.locator('video').evaluate((medium: HTMLVideoElement) => {
    medium.currentTime = 5
  })
  await page.locator('.own-note .ql-bookmark').tap({ position: { x: 30, y: 20 } })
  await expect.poll(() => position(page), soon).toBeGreaterThanOrEqual(40)
})

test('sound that is to be paid for, or can’t be had, says so', async () => {
  const unpaid = await client.open('/study/broast/list/7412095538201660400?sectionId=7430000000660400202', {
    as: 'lina',
  })
  await unpaid.getByText('移动端暂不支持支付功能').waitFor()
  expect(await unpaid.locator('video').count()).toBe(0)

  client.platform.disturb({ path: '/cloud-file', status: 500, times: 9 })
  client.platform.disturb({ path: 'audio.mp3', status: 500, times: 9 })
  const page = await client.open(listening(section(102)), { as: 'lina' })
  await page.getByText('音频加载失败').waitFor()
  await client.platform.reset()
  await page.getByRole('button', { name: '重新加载' }).waitFor()
})

test('a course’s sound goes on beside its document, and counts once', async () => {
  const page = await client.open('/study/course/detail/7412095538201660401', { as: 'lina' })
  await page.getByText('总裁寄语').tap()
  await expect.poll(() => position(page), soon).toBeGreaterThan(2)
  await page.getByRole('button', { name: '播放设置' }).tap()
  await page.getByRole('button', { name: '2.0x' }).tap()
  await page.locator('.player-sheet header button').tap()
  await expect
    .poll(() => page.locator('video').evaluate((medium: HTMLVideoElement) => medium.playbackRate), soon)
    .toBe(2)
  await page.getByRole('button', { name: '看文档' }).tap()
  await page.getByRole('button', { name: '知道了' }).tap()
  const beside = page.locator('.audio-bar video')
  await expect.poll(() => beside.evaluate((medium: HTMLVideoElement) => medium.currentTime), soon).toBeGreaterThan(5)
  await client.picture(page, 'sound-with-document')
  await page.goBack()
  await page.getByRole('button', { name: '看文档' }).waitFor()
  await expect.poll(() => position(page), soon).toBeGreaterThan(5)
  const studied = commits().reduce((sum, { studyTime }) => sum + studyTime, 0)
  expect(studied).toBeGreaterThan(1)
  expect(studied).toBeLessThan(25)
})

test('sound fills a page of its own, which reports on its own and hands the place back', async () => {
  const page = await client.open('/study/course/detail/7412095538201660401', { as: 'lina' })
  await page.getByText('总裁寄语').tap()
  await expect.poll(() => position(page), soon).toBeGreaterThan(2)
  const before = commits().length
  await page.getByRole('button', { name: '整页播放' }).tap()
  const disc = page.locator('.c-audio audio')
  await expect.poll(() => disc.evaluate((medium: HTMLAudioElement) => medium.currentTime), soon).toBeGreaterThan(5)
  await client.picture(page, 'sound-as-disc')
  // Ten seconds after it has opened.
  await expect.poll(() => commits().length, soon).toBeGreaterThan(before + 1)
  const at = await disc.evaluate((medium: HTMLAudioElement) => medium.currentTime)
  await page.goBack()
  await page.getByRole('button', { name: '整页播放' }).waitFor()
  await expect.poll(() => position(page), soon).toBeGreaterThan(at - 1)
  const studied = commits().reduce((sum, { studyTime }) => sum + studyTime, 0)
  expect(studied).toBeGreaterThan(8)
  expect(studied).toBeLessThan(30)

  await page.goto(`${client.platform.origin}/#/study/audio/scene`)
  await page.reload()
  await page.getByText('播放信息已失效').waitFor()
})

test('what is listened to is talked about on the same page, and the sound goes on', async () => {
  const page = await client.open(listening(section(103)), { as: 'lina' })
  await page.getByRole('button', { name: '暂停' }).waitFor()
  await page.getByRole('tab', { name: '讨论' }).tap()
  const input = page.getByPlaceholder('说点什么')
  await input.fill('听了两遍，终于记住了')
  await page.getByRole('tab', { name: '目录' }).tap()
  await page.getByRole('tab', { name: '讨论' }).tap()
  await input.press('Enter')
  await page.getByText('听了两遍，终于记住了').waitFor()
  await client.picture(page, 'listening-comments')
  await page.getByRole('button', { name: '暂停' }).waitFor()
})
