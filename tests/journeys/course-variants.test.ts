import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { studyAPI } from '../../src/api/study'
import { useClient } from '../client'

const client = useClient()
const { act, courseNamed, go } = client

const partners = (name: string) =>
  client.platform.state.partner.courses.find(course => course.name.startsWith(name))!.id
const outside = (name: string) => `/study/course/out-resource/${partners(name)}/org-partner`
const row = (page: Page, name: string) => page.locator('.section-row', { hasText: name })
const open = (page: Page, name: string) => row(page, name).locator('.open').tap()
/** Taps within a second of another count as one. */
const settle = (page: Page) => page.waitForTimeout(1050)
const asked = (path: string) => client.platform.requests.filter(request => request.path.includes(path))
const playerRules = (page: Page) =>
  page.evaluate(() => {
    const { playerConfig, landscapePlayConfig } = window.clientStore().state.study
    return [playerConfig.definition?.select, playerConfig.autoCut?.time, landscapePlayConfig.allowIosLandscapePlay]
  })
const toTheEnd = async (page: Page) => {
  await page.waitForFunction(() => (document.querySelector('video')?.duration ?? 0) > 0)
  await page.locator('video').evaluate((video: HTMLVideoElement) => {
    video.currentTime = video.duration - 1
  })
}

test('a course of another organisation plays under its rules, which don’t outlast it', async () => {
  const page = await client.open(outside('产地直采'), { as: 'lina' })
  await open(page, '检验单上的五个数字')
  await page.waitForSelector('video')
  expect(await playerRules(page)).toEqual(['hd', 3, 0])
  await client.picture(page, 'course-outside')

  // The address takes the login along, but no route shows it.
  await settle(page)
  await open(page, '在线查询检验报告')
  const address = await page.locator('iframe').getAttribute('src')
  expect(address).toMatch(/login=[^{&]{8,}/)
  expect(decodeURIComponent(page.url())).not.toContain('login=')

  // Opened anew, the sub-page has its course behind it all the same.
  await page.reload()
  await page.locator('iframe').waitFor()
  await page.goBack()
  await row(page, '检验单样例').waitFor()

  await go(page, outside('冷链运输'))
  await page.getByText('冷链运输的三个温度').first().waitFor()
  expect(asked(studyAPI.course.detail).every(({ query }) => query.resourcesPlat === 'true')).toBe(true)

  // What isn't there leaves the learner where they were.
  await go(page, `/study/course/out-resource/${courseNamed('商务邮件')}/org-partner`)
  await page.getByText('课程不存在或已下架').waitFor()
  await page.waitForURL(url => url.hash.includes(partners('冷链运输')))

  await go(page, `/study/course/detail/${courseNamed('商务邮件')}`)
  await page.getByText('商务邮件写作').first().waitFor()
  expect(await playerRules(page)).toEqual(['sd', 10, undefined])
})

test('a visitor is asked what follows a video, gets no login page, and nothing is recorded', async () => {
  const page = await client.open(`/preview/course/detail/${courseNamed('新员工入职')}`)
  await open(page, '欢迎加入')
  await toTheEnd(page)
  await page.getByText('是否进入下一节').waitFor()
  await client.picture(page, 'course-visitor-end')
  await page.getByRole('button', { name: '下一节' }).tap()
  await row(page, '总裁寄语').and(page.locator('.playing')).waitFor()
  await settle(page)
  await open(page, '把货架讲成故事')
  // The library that opens the book grumbles when it is left before.
  await page.locator('.epub-h5-main .catalog-button').waitFor()
  await page.goBack()
  await settle(page)
  await open(page, '入职小测验')
  await page.getByText('请登录后再查看').waitFor()
  await page.getByRole('tab', { name: '讨论' }).tap()
  await page.locator('.comment-list').waitFor()
  expect(page.url()).toContain('/preview/course/detail/')
  expect(
    client.platform.requests
      .filter(({ method, status = 0 }) => method === 'POST' || status >= 400)
      .map(({ path }) => path),
  ).toEqual([])

  // Nor does a link end nowhere.
  const other = await client.open(`/preview/course/detail/${courseNamed('数据看板')}`)
  await other.getByText('课程不存在或已下架').waitFor()
  await client.picture(other, 'course-visitor-refused')
})

test('a preview records nothing, goes on by itself, and shows no more of a paid course than its trial', async () => {
  const courseId = courseNamed('消防与应急疏散演练')
  const page = await client.open(`/study/course/preview/${courseId}`, { as: 'lina' })
  await open(page, '灭火器怎么用')
  await toTheEnd(page)
  await page.waitForTimeout(1500)
  // A document follows: it doesn't open by itself.
  expect(page.url()).toContain('/study/course/preview/')
  await settle(page)
  await open(page, '三十秒判断火情')
  await toTheEnd(page)
  await row(page, '灭火器怎么用').and(page.locator('.playing')).waitFor()
  await go(page, `/study/course/preview/${courseNamed('新员工入职')}`)
  await open(page, '总裁寄语')
  await page.getByRole('button', { name: '整页播放' }).tap()
  await page.waitForFunction(() => (document.querySelector('audio')?.currentTime ?? 0) > 1)
  expect(asked('study-log').concat(asked(studyAPI.course.register))).toEqual([])

  const paid = await client.open(`/study/course/preview/${courseNamed('门店陈列五步法')}`, { as: 'lina' })
  await open(paid, '顾客从哪里进来')
  await toTheEnd(paid)
  await paid.getByRole('dialog').getByText('课程需支付').waitFor()
})

test('what was studied offline counts once, though a preview comes in between', async () => {
  const [courseId, section] = [courseNamed('财务报销'), '票据怎么贴']
  const seconds = async () => (await act('studyTimes', { courseId }))[section].seconds as number
  const playUntil = (page: Page, second: number) =>
    page.waitForFunction(until => (document.querySelector('video')?.currentTime ?? 0) >= until, second)
  const page = await client.open(`/study/course/detail/${courseId}`, { as: 'lina' })
  await open(page, section)
  await playUntil(page, 3)
  await page.context().setOffline(true)
  await playUntil(page, 9)
  await page.goto('about:blank')
  await page.context().setOffline(false)

  await page.goto(`${client.platform.origin}/#/study/course/preview/${courseId}`)
  await open(page, section)
  await playUntil(page, 2)
  await page.goto('about:blank')
  await page.goto(`${client.platform.origin}/#/study/course/detail/${courseId}`)
  await open(page, section)
  await expect.poll(seconds).toBeGreaterThanOrEqual(7)
  await page.waitForTimeout(1500)
  expect(await seconds()).toBeLessThanOrEqual(13)
})
