import jsQR from 'jsqr'
import { PNG } from 'pngjs'
import type { Locator, Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { profileAPI } from '../../src/api/profile'
import { useClient } from '../client'
import { drag } from '../touch'

const client = useClient()
const gallery = (part: string) => `/gallery/kit/${part}`

async function textOfCode(code: Locator) {
  const { width, height, data } = PNG.sync.read(await code.screenshot())
  // Cameras see the page around a code, too.
  const margin = 40
  const framed = new PNG({ width: width + 2 * margin, height: height + 2 * margin, fill: true })
  framed.data.fill(255)
  PNG.bitblt({ width, height, data } as PNG, framed, 0, 0, width, height, margin, margin)
  return jsQR(new Uint8ClampedArray(framed.data), framed.width, framed.height)?.data
}

test('banners advance by themselves and by a swipe; codes can be read, with and without their logo', async () => {
  const page = await client.open(gallery('Display'))
  const shown = page.locator('.big .swiper-pagination-bullet-active')
  await shown.waitFor()
  const dots = page.locator('.big .swiper-pagination-bullet')
  const position = () =>
    dots.evaluateAll(all => all.findIndex(dot => dot.classList.contains('swiper-pagination-bullet-active')))
  await expect.poll(position, { timeout: 8000 }).toBe(1)
  const banner = (await page.locator('.big .swiper').boundingBox())!
  const y = banner.y + banner.height / 2
  // The banner also advances by itself: on a slow machine that may come between the look and the swipe.
  const swipeBack = async () => {
    const before = await position()
    await drag(page, { x: 60, y }, { x: 320, y }, { flick: true })
    const count = await dots.count()
    return (await position()) === (before + count - 1) % count
  }
  await expect.poll(swipeBack, { timeout: 8000 }).toBe(true)
  await page.locator('.big .swiper').tap()
  // Whichever is on show by now.
  await page.getByText(/^(春季新品培训|年度优秀讲师评选|安全生产月)$/).waitFor()

  const address = 'https://learn.example.com/#/qrScan?businessType=5&businessId=1001'
  await page.locator('img.lost-logo').waitFor()
  expect(await textOfCode(page.locator('img.plain'))).toBe(address)
  expect(await textOfCode(page.locator('img.with-logo'))).toBe(address)
  expect(await textOfCode(page.locator('img.lost-logo'))).toBe('no logo')
  await client.picture(page, 'kit-display')
})

test('a video starts by a tap on it, not on its buttons; the next one follows in the same frame', async () => {
  const page = await client.open(gallery('Display'))
  const frame = page.locator('.lesson')
  const isPlaying = () => frame.locator('video').evaluate((video: HTMLVideoElement) => !video.paused)
  await frame.locator('video').waitFor()
  await frame.scrollIntoViewIfNeeded()
  await frame.locator('.prism-volume.mute').tap()
  await frame.locator('.prism-volume:not(.mute)').waitFor()
  expect(await isPlaying()).toBe(false)
  await frame.tap({ position: { x: 60, y: 60 } })
  await client.picture(page, 'kit-video')
  await page.getByRole('button', { name: 'initPlayer · 1' }).tap()
  await page.getByRole('button', { name: 'initPlayer · 2' }).waitFor()
  await page.getByText('视频暂时无法播放').waitFor()
})

test('what is typed reaches the screen: once, trimmed, and as rich text with its pictures', async () => {
  const page = await client.open(gallery('Inputs'))
  const output = (name: string) => page.locator(`output.${name}`)
  await page.getByPlaceholder('请输入您要搜索的姓名').pressSequentially('陈晓')
  await expect.poll(() => output('searched').textContent()).toBe('["陈晓"]')

  await page.getByPlaceholder('请输入公告标题').pressSequentially(' 开 班 通知啦啦啦啦')
  expect(await page.getByPlaceholder('请输入公告标题').inputValue()).toBe(' 开 班 通知啦啦啦')
  expect(await output('title').textContent()).toBe('"开 班 通知啦啦啦"')

  const editor = page.getByRole('textbox', { name: '请输入知识简介' }).first()
  await editor.getByText('三分钟').tap()
  await page.keyboard.press('End')
  await page.keyboard.type('，加一句')
  await page.getByRole('button', { name: '插入图片' }).tap()
  await editor.locator('img:not(.emoji)').waitFor()
  const article = JSON.parse((await output('article').textContent())!)
  expect(article.text).toBe('开场 三分钟，加一句\n门店陈列\n入口\n出口\n大家加油')
  // All that nobody touched is as it was opened.
  expect(article.html).toBe(
    '<p>开场 <strong>三分钟，加一句<img src="/files/pictures/editor.svg" alt=""></strong></p>' +
      '<p><video src="/files/media/upright.mp4" controls="controls" playsinline="" width="100%" height="80"></video></p>' +
      '<table border="1"><tbody><tr><td colspan="2">门店陈列</td></tr><tr><td>入口</td><td style="color: rgb(207, 51, 57);">出口</td></tr></tbody></table>' +
      '<iframe src="/static/emoji/1.svg" width="100%" height="40"></iframe><p style="font-size: 18px;">大家加油&#xemoji3;</p>',
  )
  await client.picture(page, 'kit-inputs')

  // Many keyboards hold the last word open until a blank or a tap ends it.
  const keyboard = await page.context().newCDPSession(page)
  const compose = (text: string) =>
    keyboard.send('Input.imeSetComposition', { text, selectionStart: text.length, selectionEnd: text.length })
  const comment = page.getByPlaceholder('说点什么')
  await comment.tap()
  await compose('收到')
  await page.getByRole('button', { name: '发送' }).tap()
  await page.getByText('收到').waitFor()
  expect(await comment.inputValue()).toBe('')
  await page.getByRole('searchbox').tap()
  await compose('wangqiang')
  await keyboard.send('Input.insertText', { text: '王强' })
  await expect.poll(() => output('searched').textContent()).toContain('王强')
})

const choose = async (page: Page, name?: string, mimeType = '') => {
  const [chooser] = await Promise.all([
    page.waitForEvent('filechooser'),
    page.getByRole('button', { name: '选择文件' }).tap(),
  ])
  if (name) await chooser.setFiles({ name, mimeType, buffer: Buffer.from('content') })
  else await chooser.element().evaluate(input => input.dispatchEvent(new Event('cancel')))
}

test.each(['android', 'ios'])('the picker of %s: every answer ends the loader', async shell => {
  const page = await client.open(gallery('Upload'), { as: 'lina', shell })
  const heard = () => page.locator('.heard span').allTextContents()
  const uploaded = (name: string, kind: string) => page.locator('.van-cell', { hasText: name }).getByText(kind)
  const loader = page.locator('#eLoading')

  client.platform.disturb({ path: profileAPI.uploadVideo, delay: 600 })
  await choose(page, '开班仪式.MP4', 'video/mp4')
  await loader.waitFor()
  await uploaded('开班仪式.MP4', 'video').waitFor()
  await loader.waitFor({ state: 'detached' })
  expect(await heard()).toEqual(
    expect.arrayContaining(['start-upload', ...(shell === 'android' ? ['upload-video'] : []), 'upload-video-success']),
  )

  client.platform.disturb({ path: profileAPI.uploadFileWithCut, status: 500 })
  await choose(page, '制度.pdf', 'application/pdf')
  await page.getByText('上传失败').waitFor()
  await loader.waitFor({ state: 'detached' })
  await choose(page, '制度.pdf', 'application/pdf')
  await uploaded('制度.pdf', 'file').waitFor()

  const before = await heard()
  await choose(page)
  expect(await heard()).toEqual(before)
  await loader.waitFor({ state: 'detached' })
})

test('a report, a score and a filter are given by taps', async () => {
  const page = await client.open(gallery('Popups'), { viewport: { width: 320, height: 640 }, as: 'lina' })
  await page.getByText('Score').tap()
  expect(await page.getByRole('button', { name: '提交' }).isDisabled()).toBe(true)
  await page.locator('.editable .star').nth(3).tap()
  await client.picture(page, 'kit-score')
  await page.getByRole('button', { name: '提交' }).tap()
  await page.locator('.van-toast').getByText('8').waitFor()

  await page.getByText('TipoffComment').tap()
  await page.getByRole('button', { name: '辱骂攻击' }).tap()
  await client.picture(page, 'kit-tipoff')
  await page.getByRole('button', { name: '提交举报' }).tap()
  await page.getByText('举报原因 3').waitFor()

  await page.getByText('examRecords').tap()
  await page.getByText('91.5分').waitFor()
  await client.picture(page, 'kit-exam-records')

  await page.goto(page.url().replace('Popups', 'Tabs'))
  await page.getByRole('button', { name: '筛选' }).tap()
  const panel = page.locator('.filter-panel')
  await panel.getByRole('button', { name: '必修' }).tap()
  await client.picture(page, 'kit-filter')
  await panel.getByRole('button', { name: '确定' }).tap()
  await page.getByText('{"type":1,"finishStatus":""}').waitFor()
  await page.locator('.chip', { hasText: '必修' }).tap()
  await page.getByText('{"type":"","finishStatus":""}').waitFor()
})
