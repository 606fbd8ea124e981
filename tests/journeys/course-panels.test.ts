import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { studyAPI } from '../../src/api/study'
import { useClient } from '../client'

const client = useClient()
const { act, courseNamed } = client

const { notes } = studyAPI
const tab = (page: Page, name: string) => page.getByRole('tab', { name })
const section = (page: Page, name: string) => page.locator('.section-row', { hasText: name }).locator('.open')
const playing = (page: Page) => page.waitForFunction(() => (document.querySelector('video')?.duration ?? 0) > 0)
const editor = (page: Page) => page.locator('.own-note [contenteditable="true"]')
const saved = () =>
  [...client.platform.state.courseStudy.notes.values()].flat().filter(({ memberName }) => memberName === '李娜')

/** The player's own button: its bar hides by itself. */
async function mark(page: Page, second: number) {
  await page.locator('video').evaluate((video: HTMLVideoElement, second) => {
    video.pause()
    video.currentTime = second
  }, second)
  await page.locator('.note-btn').evaluate((button: HTMLElement) => button.click())
}

test('a private note with two bookmarks is found, saved once, and opens as it was', async () => {
  const address = `/study/course/detail/${courseNamed('新员工入职第一课')}`
  const page = await client.open(address, { as: 'lina' })
  await section(page, '欢迎加入').tap()
  await playing(page)
  await mark(page, 12)
  await page.locator('.own-note .ql-bookmark').waitFor()
  await client.picture(page, 'notes-own')
  await mark(page, 40)
  await page.locator('.own-note .icon-com-edit').first().tap()
  await page.keyboard.type('开场')
  await editor(page).locator('p').last().tap()
  await page.keyboard.type('a span (b) 要点')
  await page.getByText('公开').tap()

  for (const [word, count] of [
    ['span', 1],
    ['(', 1],
    ['s p a n', 1],
  ] as const) {
    await page.getByPlaceholder('在笔记中查找').fill(word)
    await page.keyboard.press('Enter')
    await page.getByText(`${count} 处`).waitFor()
  }
  await client.picture(page, 'notes-found')
  await page.getByRole('button', { name: '结束查找' }).tap()

  client.platform.disturb({ path: notes.save, method: 'POST', status: 500, times: 1 })
  await page.getByRole('button', { name: '保存' }).tap()
  await page.getByText(/没有保存|请重试/).waitFor()
  client.platform.disturb({ path: notes.save, method: 'POST', delay: 400, times: 1 })
  await page.getByRole('button', { name: '保存' }).dblclick()
  await page.getByText('保存成功').waitFor()
  expect(saved()).toHaveLength(1)
  expect(saved()[0]).toMatchObject({
    isPublic: 0,
    bookmarks: JSON.stringify([
      { content: '开场', second: 12 },
      { content: '', second: 40 },
    ]),
  })
  expect(saved()[0].content).toContain('a span (b) 要点')
  expect(saved()[0].content).not.toMatch(/<mark|<svg|data-spare/)

  await page.reload()
  await playing(page)
  await tab(page, '笔记').first().tap()
  await tab(page, '我的笔记').tap()
  await page.locator('.own-note .ql-bookmark').last().waitFor()
  expect(await page.getByRole('switch').getAttribute('aria-checked')).toBe('false')
  await page
    .locator('.own-note .ql-bookmark')
    .last()
    .tap({ position: { x: 30, y: 20 } })
  await page.waitForFunction(() => Math.floor(document.querySelector('video')!.currentTime) >= 40)
})

test('what is typed while the next section starts belongs to the first, and outlives a look at others and the login', async () => {
  const page = await client.open(`/study/course/detail/${courseNamed('新员工入职第一课')}`, { as: 'lina' })
  await section(page, '欢迎加入').tap()
  await playing(page)
  await tab(page, '笔记').first().tap()
  await page.getByText('陈静').first().waitFor()
  await client.picture(page, 'notes-all')
  await page.locator('.note-bookmark').nth(1).tap()
  await page.waitForFunction(() => Math.floor(document.querySelector('video')!.currentTime) >= 75)
  await tab(page, '我的笔记').tap()
  await editor(page).tap()
  await page.keyboard.type('给第一节')
  await tab(page, '王强').tap()
  await page.getByText('市场部的同事').waitFor()
  await expect.poll(() => client.platform.state.courseStudy.logs.size).toBe(1)
  // As each login does.
  await page.evaluate(() => sessionStorage.clear())
  await page.reload()
  await playing(page)
  await tab(page, '笔记').first().tap()
  await tab(page, '我的笔记').tap()
  await editor(page).getByText('给第一节').waitFor()

  await tab(page, '目录').tap()
  await section(page, '总裁寄语').tap()
  await playing(page)
  await tab(page, '笔记').first().tap()
  await page.getByText('这是“欢迎加入').waitFor()
  await client.picture(page, 'notes-elsewhere')
  await editor(page).tap()
  await page.keyboard.press('End')
  await page.keyboard.type('的话')
  await page.getByRole('button', { name: '保存' }).tap()
  await page.getByText('审核通过后公开').waitFor()
  const [first] = client.platform.state.courseStudy.courses.get(courseNamed('新员工入职第一课'))!.courseChapters[0]
    .courseChapterSections
  expect(saved()).toMatchObject([{ resourceId: first.resourceId, isPublic: 1, published: '' }])
  expect(saved()[0].content).toContain('给第一节的话')

  await act('auditNotes', { pass: false, reason: '请写得具体一些' })
  await page.getByRole('button', { name: '审核记录' }).tap()
  await page.getByRole('button', { name: '退回原因' }).tap()
  await page.getByText('请写得具体一些').waitFor()
  await page.waitForTimeout(400)
  await client.picture(page, 'notes-audits')
})

test('the guide follows the video; questions and topics lead on, and the course is as it was left', async () => {
  const page = await client.open(`/study/course/detail/${courseNamed('数据看板')}`, { as: 'lina' })
  await section(page, '三个数字看懂一天').tap()
  await playing(page)
  client.platform.disturb({ path: 'coach/guidance', status: 500, times: 1 })
  await tab(page, '导学').tap()
  await page.locator('.guide-item .selected').getByText('先看销售额').waitFor()
  await page.locator('.guide-item .selected .step').tap()
  await page.getByText('销售额是当天全部成交的合计').waitFor()
  await client.picture(page, 'course-guide')
  await page.locator('video').evaluate((video: HTMLVideoElement) => {
    video.currentTime = 65
  })
  await page.getByText('客单价 = 销售额').waitFor()
  await page.getByText('日报几点更新？').last().tap()
  await page.waitForURL(/aigc\?content=.*knowledgeId=7590/)
  expect(page.url()).not.toContain('isAddOne')
  await page.goBack()
  await page.getByText('客单价 = 销售额').waitFor()

  await tab(page, '讨论').tap()
  await page.getByPlaceholder('说点什么').fill('日报里的连带率很有用')
  await page.keyboard.press('Enter')
  await page.locator('.comment-item').getByText('日报里的连带率很有用').waitFor()
  await tab(page, '简介').tap()
  await page.getByRole('button', { name: '新人必修' }).tap()
  await page.getByRole('button', { name: '门店运营' }).tap()
  await page.waitForURL(/topicDetails\/8100\?comeFrom=topicBox/)
})
