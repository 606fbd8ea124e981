import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { useClient } from '../client'

const client = useClient()
const { act, courseNamed } = client

const row = (page: Page, name: string) => page.locator('.section-row', { hasText: name })
const open = (page: Page, name: string) => row(page, name).locator('.open').tap()
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const isPaused = (page: Page) =>
  page
    .locator('video')
    .first()
    .evaluate((video: HTMLVideoElement) => video.paused)
const play = (page: Page) => page.locator('.c-video-player video').evaluate((video: HTMLVideoElement) => video.play())
const playUntil = (page: Page, second: number) =>
  page.waitForFunction(until => (document.querySelector('video')?.currentTime ?? 0) >= until, second, {
    timeout: 40_000,
  })
const seek = (page: Page, second: number) =>
  page.locator('.c-video-player video').evaluate((video: HTMLVideoElement, at) => {
    video.currentTime = at
  }, second)
const photo = async (page: Page) => {
  await page.locator('.shutter:enabled').tap()
}

test('a course asks who studies: the face is put on file after the password, and compared where the server wants it', async () => {
  const courseId = courseNamed('冷链食品安全')
  // Watched before the company checked faces.
  await act('studied', { sectionId: (await act('studyTimes', { courseId }))['温度不达标怎么办'].id, seconds: 100 })
  const page = await client.open(`/study/course/detail/${courseId}`, { as: 'lina' })
  await open(page, '温度不达标怎么办')
  await page.getByText('人脸已录入').waitFor()
  await client.picture(page, 'course-face-missing')
  await button(page, '录入人脸').tap()
  await page.getByPlaceholder('请输入登录密码').fill('wrong')
  await button(page, '确认').tap()
  await page.getByText('密码错误').waitFor()
  await client.picture(page, 'course-face-password')
  await page.getByPlaceholder('请输入登录密码').fill('Oravel#2026')
  await button(page, '确认').tap()
  await photo(page)
  await button(page, '开始学习').waitFor()
  await client.picture(page, 'course-face-ready')
  await button(page, '开始学习').tap()

  await playUntil(page, 1)
  await seek(page, 18)
  await button(page, '点击拍照').waitFor()
  expect(await isPaused(page)).toBe(true)
  await client.picture(page, 'course-face-point')
  await act('standInFront', { account: 'wangqiang' })
  await button(page, '点击拍照').tap()
  await photo(page)
  await page.getByText('人脸比对未通过').waitFor()
  await client.picture(page, 'course-face-wrong')
  await act('standInFront', { account: 'lina' })
  await button(page, '重新拍照').tap()
  await photo(page)
  await button(page, '返回视频').waitFor()
  await client.picture(page, 'course-face-right')
  await button(page, '返回视频').tap()
  expect(await isPaused(page)).toBe(true)
  await play(page)
  await playUntil(page, 21)

  await seek(page, 95)
  await act('standInFront', { account: 'wangqiang' })
  await button(page, '点击拍照').tap()
  await photo(page)
  await button(page, '申请人工复核').tap()
  await page.getByText('复核申请已提交').waitFor()
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).tap()
  await page.waitForURL(/#\/(business-)?home/)
  // The server refuses what was studied past a check.
  await expect.poll(async () => (await act('studyTimes', { courseId }))['温度不达标怎么办'].lessonLocation).toBe(89)
}, 60_000)

test('a supervised learner shows a photo, records a video and types a code, and the video goes on after each', async () => {
  const { resources, courseStudy: study, members } = client.platform.state
  const subject = resources.courses.find(
    ({ subjectType, id }) => subjectType !== undefined && study.supervised.has(id),
  )!
  const courseId = courseNamed('财务报销十问十答')
  const { id: sectionId } = (await act('studyTimes', { courseId }))['票据怎么贴']
  const lina = members.members.find(({ account }) => account === 'lina')!.id
  study.supervised.set(subject.id, {
    videoOnHook: 1,
    videoStartFace: 1,
    videoPlayRecord: 1,
    triggerType: 1,
    triggerValue: 0,
    recordVideoTime: 5,
  })
  study.supervision.set(`${lina}-${sectionId}`, {
    config: [6],
    codeTimes: 0,
    faceTimes: 0,
    hasFaceRecord: false,
    videoStartPoint: 2,
  })

  const page = await client.open(`/study/course/detail/${courseId}?subjectId=${subject.id}`, { as: 'lina' })
  await open(page, '票据怎么贴')
  const choose = async (name: string, mimeType: string, buffer: Buffer) => {
    const chooser = page.waitForEvent('filechooser')
    await button(page, name).tap()
    await (await chooser).setFiles({ name: 'me', mimeType, buffer })
  }
  await button(page, '点击拍照').waitFor()
  await client.picture(page, 'supervise-face')
  await choose('点击拍照', 'text/plain', Buffer.from('no picture'))
  await page.getByRole('alert').waitFor()
  await choose('点击拍照', 'image/png', await page.screenshot())

  await page.getByText('请录制不少于5s的视频并上传').waitFor()
  expect(await isPaused(page)).toBe(true)
  await client.picture(page, 'supervise-video')
  await choose('开始录制', 'video/mp4', Buffer.from('a video'))

  const code = page.getByPlaceholder('验证码')
  await code.fill('12')
  await button(page, '提交').tap()
  await page.getByText('验证码错误').waitFor()
  await client.picture(page, 'supervise-code')
  await expect.poll(() => study.codes.size).toBe(2)
  await code.fill([...study.codes.values()].pop()!)
  await button(page, '提交').tap()
  await playUntil(page, 8)
  expect(study.supervision.get(`${lina}-${sectionId}`)).toMatchObject({
    codeTimes: 1,
    faceTimes: 1,
    hasFaceRecord: true,
  })
}, 60_000)

test('whoever touches nothing for the company’s time is asked, and goes on after the answer', async () => {
  await act('setRule', { key: 'ANTI_BRUSH_COURSE_MECHANISM', value: { appEnableAuti: '1', appPauseTime: 0.05 } })
  const page = await client.open(`/study/course/detail/${courseNamed('财务报销十问十答')}`, { as: 'lina' })
  await open(page, '票据怎么贴')
  await playUntil(page, 1)
  await page.getByRole('dialog').getByRole('button').waitFor()
  expect(await isPaused(page)).toBe(true)
  await client.picture(page, 'study-idle')
  await page.getByRole('dialog').getByRole('button').tap()
  await expect.poll(() => isPaused(page)).toBe(false)
})
