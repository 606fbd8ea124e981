/*
 * Tests the lists of courses, subjects and shared libraries as a member or visitor meets them:
 * filtering, sorting, paging and coming back from a detail page. Small helpers read the rows and
 * tap or drag on the page, while asked reads the platform's log of requests. Comparing the two
 * shows not only that a list is right but also that it was kept and not loaded again.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { studyAPI } from '../../src/api/study'
import { studyListAPI } from '../../src/api/studyLists'
import { useClient } from '../client'
import { drag } from '../touch'

const client = useClient()
const { go } = client
const rows = (page: Page) => page.locator('.resource-row')
const names = (page: Page) => page.locator('.resource-row h3').allTextContents()
/**
 * The third argument narrows the search to one part of the page, for names that appear on more
 * than one button.
 */
const tapText = (page: Page, text: string, within = 'body') =>
  page.locator(within).getByRole('button', { name: text, exact: true }).tap()
const pullUp = (page: Page) => drag(page, { x: 180, y: 700 }, { x: 180, y: 150 })
/**
 * Pulls until enough rows are there. It has no other end, so a count larger than the list keeps it
 * going until the test runs out of time.
 */
async function toTheEnd(page: Page, count: number) {
  while ((await rows(page).count()) < count) await pullUp(page)
}
const asked = (path: string) => client.platform.requests.filter(request => request.path.endsWith(path))

test('courses are found by category: "all" of the last level goes back to the branch chosen last', async () => {
  const page = await client.open('/home/course', { as: 'lina' })
  await rows(page).nth(9).waitFor()
  await client.picture(page, 'lists-courses')
  await tapText(page, '全部课程')
  await tapText(page, '门店运营')
  await client.picture(page, 'lists-categories')
  // Goes down one level at a time; the last level appears as tabs, the ones above it as buttons.
  await tapText(page, '橱窗')
  await page.getByRole('tab', { name: '季节橱窗' }).tap()
  await expect.poll(() => names(page)).toEqual(['春夏橱窗：浅色系的三种搭法', '秋冬橱窗怎样显得暖和'])

  await tapText(page, '季节橱窗')
  await tapText(page, '服务与销售', '.category-menu')
  await tapText(page, '接待')
  await page.getByRole('tab', { name: '送别' }).tap()
  await expect.poll(() => names(page)).toEqual(['送别时的一句话'])
  await client.picture(page, 'lists-last-level')
  // “全部” here means all of 接待, the branch chosen last: the course under 送别 and two more, not the
  // whole catalogue.
  await page.getByRole('tab', { name: '全部' }).tap()
  await expect
    .poll(async () => (await names(page)).sort())
    .toEqual(['三秒问候：让顾客愿意停下来', '导购如何记住老顾客', '送别时的一句话'])
})

test('of two orders chosen quickly the last one is shown, and a course counts its visit in the list', async () => {
  const page = await client.open('/home/course', { as: 'lina' })
  await rows(page).nth(9).waitFor()
  const newest = await names(page)
  // Holds back the answer for “最热”, so that it arrives after the answer to the choice made next.
  client.platform.disturb({ path: studyListAPI.courses, delay: 1500 })
  await tapText(page, '最热')
  // Clicked inside the page, without the driver's checks, so that it follows while the first
  // answer is still out.
  await page.evaluate(() => document.querySelectorAll<HTMLElement>('.paid-sort button')[0].click())
  await expect.poll(() => names(page)).toEqual(newest)
  // Longer than the delay of 1500, so the late answer has come in by now. If it still won, the
  // names would change here.
  await page.waitForTimeout(1600)
  expect(await names(page)).toEqual(newest)

  await rows(page).first().tap()
  await page.waitForURL('**/course/detail/**')
  await page.getByText('案例拆解').waitFor()
  // Counted before studying; the number must be the same after the return.
  const requests = asked(studyListAPI.courses).length
  await page.getByRole('button', { name: '开始学习' }).tap()
  // Lets the video really run for over two seconds, so that there is progress for the list to
  // show.
  await page.waitForFunction(() => (document.querySelector('video')?.currentTime ?? 0) > 2)
  await page.goBack()
  await page.getByText('91人浏览过').waitFor()
  await rows(page).first().getByText('学习中').waitFor()
  // The new count of visits and “学习中” were thus put into the rows already there, without asking
  // for the list again.
  expect(asked(studyListAPI.courses)).toHaveLength(requests)
})

test('45 subjects come in three pages, though their progress is not to be had; an empty tag says so', async () => {
  // Enough failures for all pages: rows must appear even when the progress belonging to them can't
  // be loaded.
  client.platform.disturb({ path: studyAPI.person.progress, status: 500, times: 9 })
  const page = await client.open('/home/subject', { as: 'lina' })
  await rows(page).nth(19).waitFor()
  await client.picture(page, 'lists-subjects')
  await toTheEnd(page, 45)
  // The set drops repeated names, so 45 also means that no subject came twice at the border
  // between two pages.
  expect(new Set(await names(page)).size).toBe(45)
  // Each page was asked for once and in order, although the list was pulled several times.
  expect(asked(studyAPI.subject.list).map(({ query }) => Number(query.page))).toEqual([1, 2, 3])

  await tapText(page, '筛选', '.pinned')
  await tapText(page, '岗位')
  await client.picture(page, 'lists-topics')
  await tapText(page, '外派岗位')
  await page.getByText('没有符合条件的专题').waitFor()
  await client.picture(page, 'lists-no-subjects')
})

test('behind a learning map, and behind a subject that is a web address, stands the list', async () => {
  const page = await client.open('/home/subject', { as: 'lina' })
  await toTheEnd(page, 45)
  const row = (name: string) => page.locator('.resource-row', { hasText: name })
  // A list that still moves takes no tap.
  await page.waitForTimeout(700)
  // The event goes straight to the row, so the driver neither scrolls to it nor waits for it to
  // stand still.
  await row('导购成长地图').dispatchEvent('click')
  await page.waitForURL('**/subject/map/**')
  await page.goBack()
  await row('集团文化在线展厅').waitFor()
  // Listening starts before the click, since the new tab may open at once. The web address goes
  // there, and the list stays in its own page.
  const opened = page.context().waitForEvent('page')
  await row('集团文化在线展厅').dispatchEvent('click')
  await (await opened).waitForURL('**/service.html*')
  await row('集团文化在线展厅').getByText('543人浏览过').waitFor()
  expect(page.url()).toContain('/home/subject')
})

test('visitors see the list of courses as they left it', async () => {
  const page = await client.open('/preview/course/list')
  await rows(page).nth(9).waitFor()
  await toTheEnd(page, 20)
  const row = rows(page).nth(12)
  await row.scrollIntoViewIfNeeded()
  const place = () => row.boundingBox()
  let before = await place()
  await expect
    .poll(async () => {
      // Compares two places in a row and is done when they agree. The row has to rest first, or
      // the place remembered for the comparison after the return would be one it only passed
      // through.
      const last = before
      before = await place()
      return before!.y === last!.y
    })
    .toBe(true)
  await row.tap()
  await page.waitForURL('**/preview/course/detail/**')
  await page.getByText('案例拆解').waitFor()
  await page.goBack()
  await row.waitFor()
  // The full box is compared, so the list must return to the same scroll position and not merely
  // contain the row.
  expect(await place()).toEqual(before)
  // Pages 1 and 2 only: coming back didn't load the list a second time.
  expect(asked(studyListAPI.guestCourses).map(({ query }) => Number(query.page))).toEqual([1, 2])
})

test('a shared library shows what other organisations offer, and changes to another one', async () => {
  const page = await client.open('/home/course', { as: 'lina' })
  await rows(page).nth(9).waitFor()
  // As the widget of the home does.
  const params = { id: '9801', moduleConfigId: '88020', homeConfigId: '6518203970' }
  // Goes by the route's name, because the parameters are handed over with it and not written into
  // the address by the test.
  await go(page, { name: 'share-list', params })
  await page.locator('.picker', { hasText: '安全生产资料馆' }).waitFor()
  await page.locator('.share-list li').first().waitFor()
  await client.picture(page, 'lists-shared')
  const choice = page.locator('.van-popup', { hasText: '海外门店案例' })
  await page.locator('.picker .van-dropdown-menu__item').tap()
  await choice.waitFor()
  // A step back closes the open choice, not the list.
  await page.goBack()
  await choice.waitFor({ state: 'hidden' })
  expect(page.url()).toContain('/study/share/list')
  await page.locator('.picker').tap()
  await page.locator('.van-popup').getByText('海外门店案例').tap()
  await page.getByText('这个资源库还没有内容').waitFor()
  await page.reload()
  // There are entries again, so after the reload a library with content is shown and not the empty
  // one chosen before.
  await page.locator('.share-list li').first().waitFor()
  // The query makes it a new visit instead of a change of hash. This address names no library, so
  // the page has to say so and not show an empty list.
  await page.goto(`${client.platform.origin}/?new#/study/share/list`)
  await page.getByText('资源库信息已失效').waitFor()
})
