import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { studyAPI } from '../../src/api/study'
import { useClient } from '../client'

const client = useClient()

const courseNamed = (name: string) => client.platform.state.resources.courses.find(course => course.name.startsWith(name))!.id
const act = (action: string, payload: object = {}) => fetch(`${client.platform.origin}/__dev/do`, { method: 'POST', headers: { 'Content-Type': 'application/json' }, body: JSON.stringify({ action, ...payload }) }).then(answer => answer.json())
const row = (page: Page, name: string) => page.locator('.section-row', { hasText: name })
const open = (page: Page, name: string) => row(page, name).locator('.open').tap()
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const isPaused = (page: Page) => page.locator('video').first().evaluate((video: HTMLVideoElement) => video.paused)
const play = (page: Page) => page.locator('.c-video-player video').evaluate((video: HTMLVideoElement) => video.play())
const playUntil = (page: Page, second: number) => page.waitForFunction(until => (document.querySelector('video')?.currentTime ?? 0) >= until, second, { timeout: 40_000 })
const seek = (page: Page, second: number) => page.locator('.c-video-player video').evaluate((video: HTMLVideoElement, at) => { video.currentTime = at }, second)
const photo = async (page: Page) => { await page.locator('.shutter:enabled').tap() }

test('a course asks who studies: the face is put on file after the password, and compared where the server wants it', async () => {
  const courseId = courseNamed('冷链食品安全')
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
  await playUntil(page, 20)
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
  await play(page)
  await playUntil(page, 22)
}, 90_000)
