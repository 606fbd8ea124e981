/*
 * Walks through the lists that a member reaches from the home, through news articles, feedback and
 * the choice of topics, and compares what the page shows with what the platform was asked and has
 * stored. Requests are counted by a part of their path, and list rows by their headings. Several
 * tests slow down or fail a request first and then act on the page. Where a late answer matters,
 * the wait for it is set up before the action that causes it, and the page is judged only after it
 * has arrived.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { extensionBizApi } from '../../src/api/extension-biz'
import { indexApi } from '../../src/api/home'
import { newsAPI } from '../../src/api/news'
import { recommendAPI } from '../../src/api/recommend'
import { studyListAPI } from '../../src/api/studyLists'
import { systemAPI } from '../../src/api/system'
import { widgetAPI } from '@packages/service/api'
import { showWidgets, useClient } from '../client'
import { drag } from '../touch'

const client = useClient()
/**
 * Matches a part of the path, so longer addresses that contain it count as well.
 */
const sent = (path: string) => client.platform.requests.filter(request => request.path.includes(path))
const names = (page: Page) => page.locator('.main-page .cube-scroll-content h3')

/** The widget of a title, on a screen tall enough to hold the home. */
async function widget(page: Page, title: string) {
  await page.setViewportSize({ width: 375, height: 4000 })
  const found = page.locator('.cube-item').filter({ has: page.getByRole('heading', { name: title, exact: true }) })
  // Once this returns, the widget has at least one row, so a caller may read the first one right
  // away.
  await found.locator('h3').first().waitFor()
  return found
}

test('behind each “more” stands the whole list in the widget’s order, also after a reload; from a row one comes back to it', async () => {
  const page = await client.open(
    showWidgets(client.platform, 'AppHottest', 'AppKnowledgeEnjoy', 'AppLecturer', 'AppPopulartTopic'),
    { as: 'lina' },
  )
  // The numbers are the full lengths of the lists, against which the loading of further pages is
  // measured.
  const lists = { 大家都在学: 12, 分享号: 14, 讲师风采: 7 }
  for (const [title, count] of Object.entries(lists)) {
    const own = await widget(page, title)
    // Drops a leading rank digit and the space after it, so that "1 Title" is compared as "Title"
    // with the row of the full list.
    const first = (await own.locator('h3').first().innerText()).replace(/^\d\s*/, '')
    // The click is raised inside the page, so it needs neither scrolling nor a free spot under a
    // finger.
    await own.getByRole('button', { name: '更多' }).evaluate(button => (button as HTMLElement).click())
    await page.locator('.header-title', { hasText: title }).waitFor()
    await names(page).first().waitFor()
    expect(await names(page).first().innerText(), title).toContain(first)
    // The next page comes by itself while the list doesn't fill the screen, else with a pull at its end.
    await page.setViewportSize({ width: 375, height: 812 })
    // Stops as soon as enough rows are there, and after six flicks at the latest.
    for (let tries = 0; tries < 6 && (await names(page).count()) < count; tries++)
      await drag(page, { x: 180, y: 700 }, { x: 180, y: 120 }, { flick: true })
    // Waits for the exact number: a list that stays short, or that adds rows twice and goes beyond
    // it, ends in a timeout.
    await page.waitForFunction(
      count => document.querySelectorAll('.main-page .cube-scroll-content h3').length === count,
      count,
    )
    if (title === '分享号') {
      await client.picture(page, 'more-accounts')
      await page.reload()
      await page.locator('.header-title', { hasText: title }).waitFor()
      // The tenth row shows that a good part of the list is back after the reload, which had to
      // work from the address alone.
      await names(page).nth(9).waitFor()
    }
    await page.goBack()
  }

  await (
    await widget(page, '热门话题')
  )
    .getByRole('button', { name: '更多' })
    .evaluate(button => (button as HTMLElement).click())
  await page.setViewportSize({ width: 375, height: 812 })
  // Counted while the list is already open, so that the same number after the way back proves the
  // rows were kept and not fetched again.
  const asked = sent(widgetAPI.hotTopics).length
  await names(page).nth(2).tap()
  await page.waitForURL('**/topicDetails/**')
  await page.goBack()
  await names(page).nth(2).waitFor()
  expect(sent(widgetAPI.hotTopics)).toHaveLength(asked)
})

test('a news article runs no script, opens its links beside the client and its pictures alone; a withdrawn one says so', async () => {
  const page = await client.open('/newDetails/52001')
  await page.getByRole('heading', { name: '华东大区新增十二家社区门店' }).waitFor()
  await page.locator('#article img').first().tap()
  await page.getByText('1/2').waitFor()
  await page.locator('.van-image-preview__close-icon').tap()
  // Answers the outside address locally. The route belongs to the context and not to the page,
  // because the link opens in a page of its own.
  await page.context().route('https://forms.example.com/**', route => route.fulfill({ body: 'form' }))
  const opened = page
    .context()
    .waitForEvent('request', request => request.url().startsWith('https://forms.example.com/join'))
  await page.getByText('https://forms.example.com/join').tap()
  await opened
  // A script in the article would have left this mark on the window.
  expect(await page.evaluate(() => 'hurt' in window)).toBe(false)
  expect(page.url()).toContain('/newDetails/52001')

  // The slower article of a former address changes nothing.
  client.platform.disturb({ path: `${newsAPI.detail}/52002`, delay: 900 })
  // Set up before the address changes, or the response could pass unnoticed.
  const late = page.waitForResponse(response => response.url().includes('detail/52002'))
  await page.evaluate(() => {
    location.hash = '#/newDetails/52002'
  })
  // The first article must be gone before the address changes again, so that the request for the
  // second one is really under way.
  await page.waitForFunction(() => !document.querySelector('#article'))
  await page.evaluate(() => {
    location.hash = '#/newDetails/52003'
  })
  await page.getByRole('heading', { name: '新版员工手册正式发布' }).waitFor()
  // Looking for the heading of the second article means something only now, when its late answer
  // has arrived and could have replaced the third.
  await late
  expect(await page.getByRole('heading', { name: '集团荣获年度最佳雇主' }).count()).toBe(0)
  await page.evaluate(() => {
    location.hash = '#/newDetails/1'
  })
  await page.getByText('内容已不存在').waitFor()
})

test('feedback that can’t be sent keeps its text and pictures, and reaches the company at the next try', async () => {
  const page = await client.open('/feedBack', { as: 'lina' })
  await page.getByRole('textbox').fill('扫码签到以后没有提示')
  await page.getByRole('button', { name: '添加图片' }).tap()
  const chooser = page.waitForEvent('filechooser')
  await page.getByText('从相册选择').tap()
  await (
    await chooser
  ).setFiles(
    [1, 2].map(number => ({
      name: `${number}.png`,
      mimeType: 'image/png',
      buffer: Buffer.from('89504e470d0a1a0a', 'hex'),
    })),
  )
  // Two pictures are shown, then one is removed, so the stored feedback must hold exactly one.
  await page.locator('.picture').nth(1).waitFor()
  await page.getByRole('button', { name: '移除' }).first().tap()
  // Hits the first sending; the second goes through with the text and picture that stayed in the
  // form.
  client.platform.disturb({ path: indexApi().feedback, status: 500 })
  const send = page.getByRole('button', { name: '提交' })
  await send.tap()
  await page.locator('.van-toast').waitFor()
  await client.picture(page, 'feedback')
  expect(await page.getByRole('textbox').inputValue()).toBe('扫码签到以后没有提示')
  await send.tap()
  await page.waitForURL('**home**')
  // An array in toMatchObject must agree in length too, so a failed try that was stored after all
  // would show as a second entry.
  expect(client.platform.state.recommend.feedback).toMatchObject([
    { content: '扫码签到以后没有提示', images: [expect.any(String)] },
  ])
})

test('a new member chooses topics of two groups, one by search, then columns; rows of two columns never mix', async () => {
  const page = await client.open('/home/recommend', { as: 'lina' })
  const layer = page.locator('.customization')
  const save = layer.getByRole('button', { name: '保存' })
  // Closing the layer without a choice only puts it off: it is there again after the visit to
  // another tab.
  await layer.getByRole('button', { name: '关闭' }).first().tap()
  await layer.waitFor({ state: 'hidden' })
  await page.locator('.footer-menu').getByText('我的').tap()
  await page.waitForURL('**/home/center*')
  await page.evaluate(() => {
    location.hash = '#/home/recommend'
  })
  await layer.getByRole('button', { name: '陈列设计' }).tap()
  await layer.getByPlaceholder('搜索话题').fill('数据')
  await layer.getByRole('button', { name: '数据分析' }).tap()
  // The count of 2 shows that the search didn't drop the topic chosen before it.
  await layer.getByRole('button', { name: '已选(2)' }).tap()
  // One section for each group, in which the topic found by search stands apart from the first.
  expect(await page.locator('.selected-tags section').allInnerTexts()).toEqual([
    expect.stringContaining('陈列设计'),
    expect.stringContaining('数据分析'),
  ])
  await page.locator('.selected-tags').getByRole('button', { name: '关闭' }).tap()
  client.platform.disturb({ path: recommendAPI.topic, method: 'PUT', status: 500 })
  await save.tap()
  await page.getByText('您的选择已保留').or(page.locator('.van-toast')).first().waitFor()
  // The repeated save leads on to the columns, and the save after that closes the layer.
  await save.tap()
  await layer.getByRole('button', { name: '直播' }).tap()
  await save.tap()
  await layer.waitFor({ state: 'hidden' })

  const row = page.locator('.recommend article')
  await row.nth(5).waitFor()
  // Slows the list of the first tab tapped, so that the second tab's rows arrive before it.
  client.platform.disturb({ path: recommendAPI.list, delay: 1000 })
  const late = page.waitForResponse(response => response.url().includes(recommendAPI.list))
  await page.getByRole('tab', { name: '热榜' }).tap()
  await page.getByRole('tab', { name: '直播' }).tap()
  await page.locator('.recommend').getByText('天后直播开始').waitFor()
  await late
  // Gives the late rows time to be drawn, should the page wrongly take them.
  await page.waitForTimeout(200)
  expect(await page.locator('.recommend .kind').allInnerTexts()).toEqual(['直播', '直播'])

  // Of the two rows in this column one is left, and the layer stays away after the reload because
  // the choice was saved.
  await row.first().getByRole('button', { name: '不感兴趣' }).tap()
  await page.locator('.van-action-sheet').getByRole('button', { name: '不感兴趣' }).tap()
  await page.waitForFunction(() => document.querySelectorAll('.recommend article').length === 1)
  await page.reload()
  await row.first().waitFor()
  expect(await layer.count()).toBe(0)
})

test('a member’s requests name the organisation', async () => {
  const page = await client.open(showWidgets(client.platform, 'AppKnowledgeContent'), { as: 'lina' })
  const course = `/study/course/detail/${client.courseNamed('新员工入职第一课')}`
  // Each entry holds the page to visit, the request to look for, and the name under which that
  // request carries the organisation. The first has no page, since the home that is already open
  // sends it.
  const questions = [
    [undefined, widgetAPI.sharedContents, 'organizationId'],
    ['/rank', extensionBizApi.studyTime, 'companyId'],
    ['/home/course', studyListAPI.courses, 'companyId'],
    [course, systemAPI.rules, 'orgId'],
  ] as const
  for (const [path, address, name] of questions) {
    if (path) await client.go(page, path)
    // Polls because the request may follow some time after the page has changed.
    await expect.poll(() => sent(address).map(({ query }) => query[name]), { message: address }).toContain('org-root')
  }
})
