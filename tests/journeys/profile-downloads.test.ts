/*
 * Plays two journeys through downloaded course material with the page opened in the android shell.
 * In the first, a course is fetched, three of its items are studied without a network, the page is
 * torn down, and the study times are then read from the server. The second feeds single downloads
 * into the client store and stops, fails, resumes, opens and deletes them. Checks look from three
 * sides: what the screen says, what the page's store or video holds, and what the platform, the
 * shell's files or the local storage have kept.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { dl } from '../../src/commons/settings'
import { useClient } from '../client'

const client = useClient()
const { act, courseNamed } = client

/**
 * Asks the server side, by lesson name, so the result shows which seconds have been reported and
 * not what the page believes it has studied.
 */
const counted = async (courseId: string): Promise<Record<string, { seconds: number; lessonLocation: number }>> =>
  act('studyTimes', { courseId })

/**
 * The browser context and the shell each have their own state of the network. The first makes
 * requests fail, the second is what the page can ask the shell for, so both change together. It
 * needs a loaded page, because `window.shell` lives there.
 */
const network = async (page: Page, on: boolean) => {
  await page.context().setOffline(!on)
  await page.evaluate(type => window.shell.network(type), on ? 'wifi' : 'none')
}
const allArrived = (page: Page, count: number) =>
  page.waitForFunction(
    ([finish, count]) => {
      const tasks = Object.values(window.clientStore().state.download.downloadListInfo)
      // `every` is true for an empty list, so the length is checked as well. With a count of 6,
      // five finished tasks still wait for the sixth.
      return tasks.length >= count && tasks.every(({ status }) => status === finish)
    },
    [dl.finish, count] as const,
    { timeout: 60_000 },
  )
/**
 * Waits for a position in the video, not for a time watched. As long as there is no video element
 * the position counts as 0.
 */
const playUntil = (page: Page, second: number) =>
  page.waitForFunction(until => (document.querySelector('video')?.currentTime ?? 0) >= until, second, {
    timeout: 40_000,
  })

const item = (page: Page, name: RegExp) => page.locator('.open', { hasText: name })

test('what was downloaded is found and studied without a network, and each second reaches the server once', async () => {
  const courseId = courseNamed('新员工入职第一课')
  const page = await client.open(`/study/course/detail/${courseId}`, { as: 'lina', shell: 'android' })
  await page.getByRole('button', { name: '下载' }).tap()
  await page.getByRole('button', { name: '全部下载' }).tap()
  await allArrived(page, 6)

  // A new start: none of these screens has been opened.
  await page.goto('about:blank')
  // The wait begins before the navigation, as the script may arrive before the menu is visible.
  // The script has to be loaded while there is still a network, since the screen is opened for the
  // first time after it is gone.
  const screens = page.waitForResponse(/profile-downloads.*js/)
  await page.goto(`${client.platform.origin}/?shell=android#/home`)
  await page.locator('.footer-menu').waitFor()
  await screens
  await page.waitForLoadState('networkidle')
  await network(page, false)
  await page.locator('.footer-menu').getByText('我的').tap()
  await page.getByText('我的下载').tap()
  await item(page, /欢迎加入/).tap()
  await playUntil(page, 6)
  await page.goBack()
  await item(page, /欢迎加入/).tap()
  await playUntil(page, 11)
  await page.goBack()
  await item(page, /员工手册/).tap()
  await page.locator('.native-view').waitFor()
  // The document has no position to wait for; it just stays open long enough to earn the one
  // second that is asked for at the end.
  await page.waitForTimeout(2000)
  await page.getByRole('button', { name: '关闭' }).tap()
  await item(page, /总裁寄语/).tap()
  await page.locator('.c-audio.playing').waitFor()
  await client.picture(page, 'downloads-sound')

  // The app is killed while it plays, and started where there is a network.
  await page.waitForTimeout(3000)
  await page.goto('about:blank')
  // The network comes back only after the page is gone. What was studied offline must therefore
  // have outlived the page to be sent after the new start.
  await page.context().setOffline(false)
  await page.goto(`${client.platform.origin}/?shell=android#/home`)
  const studied = ['欢迎加入：五分钟了解公司', '员工手册', '总裁寄语']
  await expect
    .poll(
      async () => {
        const times = await counted(courseId)
        return studied.every(name => times[name].seconds >= 1)
      },
      { timeout: 40_000 },
    )
    .toBe(true)
  const times = await counted(courseId)
  expect(times[studied[0]].seconds).toBeGreaterThanOrEqual(9)
  // Playing to 6 and then on to 11 makes about 11 seconds. Starting again at 0, or sending the
  // first visit twice, would make about 6 + 11 = 17, which this bound refuses.
  expect(times[studied[0]].seconds).toBeLessThanOrEqual(13)
  expect(times[studied[0]].lessonLocation).toBeGreaterThanOrEqual(10)
}, 120_000)

test('downloads are paused, resumed and deleted; a failure is said; what belongs to others, or is broken, opens nothing', async () => {
  const page = await client.open('/home', { as: 'lina', shell: 'android' })
  await page.locator('.footer-menu').waitFor()
  const lina = client.platform.state.members.members.find(({ account }) => account === 'lina')!.id
  const [first, second, book] = Object.keys(client.platform.state.downloads)
  // Large enough to be stopped on its way.
  client.platform.state.downloads[first].size = 16 * 1024 * 1024
  // Starts a download without the course screen. `void` keeps the page call from waiting until the
  // file has arrived, and `more` is spread last, so it can replace any field above it.
  const add = (name: string, index: number, more: object = {}) =>
    page.evaluate(
      ([downSection, type]) => {
        void window.clientStore().dispatch('startDownload', { downSection, type })
      },
      [
        {
          userId: lina,
          parentId: `${lina}c1`,
          parentName: '门店服务标准',
          childId: `s${index}`,
          childName: name,
          index,
          extention: name.split('.').pop(),
          url: `${client.platform.origin}/files/study/${name}`,
          total: client.platform.state.downloads[name].size,
          ...more,
        },
        dl.dlcourse,
      ] as const,
    )
  await page.evaluate(() => {
    location.hash = '#/profile/myDownload'
  })
  await page.getByText('还没有下载内容').waitFor()
  await page.getByText('正在下载').tap()
  await add(first, 1)
  await add(second, 2)
  // Same file, but a task of another member: it must not show in the list, and must still be
  // stored when everything of the signed-in member is deleted.
  await add(second, 3, { userId: 'somebody', parentId: 'somebodyc1', childName: '别人的下载' })

  const row = (name: string) => page.locator('li', { hasText: name })
  const ring = (name: string) => row(name).locator('.ring')
  // The first file has 16 × 1024 × 1024 = 16,777,216 bytes, so just after 3,000,000 there is
  // enough left to pause it on its way.
  await page.waitForFunction(
    () => Object.values(window.clientStore().state.download.downloadListInfo)[0].progress > 3e6,
  )
  // `and` asks for one element that is both the ring of this row and carries this label, so the
  // label proves the state of this very download.
  await ring(first).and(page.getByLabel('暂停下载')).tap()
  await ring(first).and(page.getByLabel('继续下载')).waitFor()
  await client.picture(page, 'downloads-paused')
  expect(await page.getByText('别人的下载').count()).toBe(0)
  await page.getByText('正在下载(1)').waitFor()
  client.platform.disturb({ path: '/files/study', status: 500 })
  await ring(first).tap()
  await page.locator('.head-tip.failed').getByText(first).waitFor()
  await client.picture(page, 'downloads-failed')
  await ring(first).tap()
  await page.locator('.head-tip:not(.failed)').getByText(second).waitFor({ timeout: 30_000 })
  await add(book, 4)
  await page
    .getByRole('tab', { name: '已下载' })
    .or(page.getByText('已下载', { exact: true }))
    .first()
    .tap()
  await item(page, new RegExp(book)).tap()
  await page.getByText('电子书打开失败').waitFor()
  // After the message the list has to be there again, with the book still in it.
  await item(page, new RegExp(book)).waitFor()

  await page.getByRole('button', { name: '编辑' }).tap()
  // A locator that matches several elements refuses to be tapped, so there is exactly one box for
  // the three files. They share one `parentId`.
  await page.getByRole('checkbox').tap()
  await client.picture(page, 'downloads-choose')
  await page.getByRole('button', { name: /^删除/ }).tap()
  await page.getByRole('dialog').getByRole('button', { name: '删除' }).tap()
  await page.getByText(/还没有下载内容/).waitFor()
  const folder = `file:///storage/emulated/0/Android/data/learning/files/learning-downloads/${lina}/`
  // The shell deletes the files one after the other.
  await expect
    .poll(() =>
      page.evaluate(
        async paths => Promise.all(paths.map(path => window.shell.readFile(path).then(Boolean))),
        [first, second, book].map(name => folder + name),
      ),
    )
    .toEqual([false, false, false])
  // The key is made up of `course`, the parent `somebodyc1` and the child `s3`: only the other
  // member's task is left.
  expect(await page.evaluate(tag => Object.keys(JSON.parse(localStorage.getItem(tag)!)), dl.dbTag)).toEqual([
    'coursesomebodyc1s3',
  ])
}, 90_000)
