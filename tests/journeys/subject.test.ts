/*
 * Walks through subjects as learner and as visitor: stages, links, albums, comments, items and the
 * map. Pages are driven by taps and by `go`, while `asked` looks at the requests the platform
 * received, to prove that something was sent once or not at all. `act` changes rules and progress
 * on the platform behind the page's back, and the page has to show the result when it is next
 * visited. Many steps end with a step back, because where one lands is part of what is tested.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { commentAPI } from '../../src/api/comment'
import { studyAPI } from '../../src/api/study'
import { systemAPI } from '../../src/api/system'
import { useClient } from '../client'

const client = useClient()
const { act, courseNamed, go } = client

const { subject: address } = studyAPI
const subjectNamed = (name: string) =>
  client.platform.state.subjects.subjects.find(subject => subject.name.startsWith(name))!.id
/**
 * Matches a part of the path, so addresses that end in an id are found by their common beginning.
 */
const asked = (path: string, method = 'GET') =>
  client.platform.requests.filter(request => request.path.includes(path) && request.method === method)
const item = (page: Page, name: string) => page.locator('.section-item', { hasText: name })
const open = (page: Page, name: string) => item(page, name).locator('.open').tap()
const title = (page: Page, name: string) => page.locator('.header-title', { hasText: name }).waitFor()
/**
 * Finishes the course on the platform without playing anything. An open page isn't told by this,
 * so the tests go back to or open a page afterwards to see it.
 */
const finishCourse = async (name: string) => {
  const times = await act('studyTimes', { courseId: courseNamed(name) })
  for (const { id } of Object.values<{ id: string }>(times)) await act('studied', { sectionId: id })
}

test('a stage opens once the one before it is done, and the subject is as it was left', async () => {
  const id = subjectNamed('服务礼仪')
  const page = await client.open(`/study/subject/detail/${id}`, { as: 'lina' })
  await client.picture(page, 'subject')
  await open(page, '冷链食品安全')
  await page.getByText('请先学完前面阶段的必修内容').waitFor()
  // The message has to be closed before the next item can be tapped.
  await page.getByRole('button', { name: '确定' }).tap()

  await open(page, '财务报销')
  await title(page, '财务报销')
  expect(page.url()).toContain(`subjectId=${id}`)
  await finishCourse('财务报销')
  await page.goBack()
  await item(page, '财务报销').getByText('已完成').waitFor()
  // Coming back shows the new progress without fetching the subject or registering the learner a
  // second time.
  expect(asked(address.detail)).toHaveLength(1)
  expect(asked(address.register, 'POST')).toHaveLength(1)

  // Scrolls before measuring. Otherwise the tap would scroll the item into view itself, and
  // `before` would no longer be the place that was left.
  await item(page, '冷链食品安全').scrollIntoViewIfNeeded()
  const offset = () => page.locator('.subject-page').evaluate(({ scrollTop }) => scrollTop)
  const before = await offset()
  // Were the page at the top, returning to the top would prove nothing.
  expect(before).toBeGreaterThan(100)
  await open(page, '冷链食品安全')
  await title(page, '冷链食品安全')
  await page.goBack()
  await item(page, '冷链食品安全').waitFor()
  await expect.poll(offset).toBe(before)
})

test('a free subject opened by a link isn’t locked while its price is late: an item tapped before opens with it', async () => {
  // Whether the company sells anything comes when the page is already there.
  client.platform.disturb({ path: systemAPI.rules, delay: 2500, times: 9 })
  // Holds the answer back long enough for the checks below to run while the price is still
  // unknown.
  client.platform.disturb({ path: address.price, delay: 1500 })
  const page = await client.open(`/study/subject/detail/${subjectNamed('服务礼仪')}`, { as: 'lina' })
  // From here the price has been asked for and its answer is on the way. `count` doesn't wait, so
  // the next line sees just this moment.
  await expect.poll(() => asked(address.price).length, { timeout: 9000 }).toBe(1)
  expect(await page.getByRole('button', { name: '开通后学习' }).count()).toBe(0)
  await open(page, '财务报销')
  await title(page, '财务报销')
})

test('each page shows its own subject, however one came to it', async () => {
  const [first, second] = [subjectNamed('服务礼仪'), subjectNamed('新店开业')]
  const page = await client.open(`/study/subject/detail/${first}`, { as: 'lina' })
  await open(page, '财务报销')
  await title(page, '财务报销')
  // Leaves from the course, so the history holds first subject, course, second subject, and the
  // two steps back pass through them in reverse.
  await go(page, `/study/subject/detail/${second}`)
  await item(page, '消防与应急疏散').waitFor()
  await page.goBack()
  await title(page, '财务报销')
  await page.goBack()
  await item(page, '财务报销').waitFor()
  expect(await item(page, '消防与应急疏散').count()).toBe(0)
  const registered = asked(address.register, 'POST').map(({ body }) => (body as { subjectId: string }).subjectId)
  // A set, because the first subject may be registered more than once. The second must not appear,
  // although it was opened.
  expect(new Set(registered)).toEqual(new Set([first]))

  // The first answer comes when another subject is already open.
  client.platform.disturb({ path: `${address.detail}${second}`, delay: 3000 })
  await go(page, `/study/subject/detail/${second}`)
  // Two of the three seconds pass here. The late answer comes about one second after the next
  // subject opens, within the wait further down, and mustn't replace its title.
  await page.waitForTimeout(2000)
  await go(page, `/study/subject/detail/${subjectNamed('导购成长地图')}`)
  await page.locator('.planets').waitFor()
  await page.waitForTimeout(2000)
  await title(page, '导购成长地图')
})

test('albums and pictures close with one step back', async () => {
  const page = await client.open(`/study/subject/detail/${subjectNamed('服务礼仪')}`, { as: 'lina' })
  await page.getByText('简介', { exact: true }).tap()
  await client.picture(page, 'subject-introduction')
  await page.locator('.album').tap()
  await page.getByRole('button', { name: '案例汇报' }).tap()
  await page.getByText('5/9').waitFor()
  await page.waitForTimeout(400)
  await client.picture(page, 'subject-photo')
  // Closes only the picture: the album must still be there, and the next step back leads to the
  // introduction.
  await page.goBack()
  await page.getByText('5/9').waitFor({ state: 'hidden' })
  await title(page, '专题相册')
  await page.goBack()
  await page.locator('.introduction').waitFor()

  // The watermark is set up for courses, and the address below asks for it with `needWaterMask`.
  await act('setRule', {
    key: 'COURSE_WATERMAKING',
    value: { influence: ['course'], fileBookImag: { open: true, type: '2', text: '李娜', opacityText: 60 } },
  })
  await go(page, '/study/photo?attachmentId=8801&needWaterMask=true')
  await page.getByText('1/1').waitFor()
  await page.locator('.van-image-preview .watemark-wp').getByText('李娜').first().waitFor()
  await page.waitForTimeout(400)
  await client.picture(page, 'course-photo')
  await page.goBack()
  await page.locator('.introduction').waitFor()
  // The same picture closed by its button. This must go back exactly one step, as the browser's
  // own step back did above.
  await go(page, '/study/photo?attachmentId=8801')
  await page.locator('.van-image-preview__close-icon').tap()
  await page.locator('.introduction').waitFor()
  // One step too many would come a moment later, so the address is checked only after a pause.
  await page.waitForTimeout(500)
  expect(page.url()).toContain('/study/subject/detail/')
})

test('a reply that fails stays in its field and is sent once', async () => {
  const page = await client.open(`/study/subject/detail/${subjectNamed('服务礼仪')}`, { as: 'lina' })
  await page.getByText('评论', { exact: true }).tap()
  const comment = page.locator('.comment-item', { hasText: '贴在收银台' })
  // Written by somebody else, so lina is offered no way to delete it.
  expect(await comment.getByText('删除').count()).toBe(0)
  await comment.getByRole('button', { name: '赞' }).tap()
  await comment.getByRole('button', { name: '已赞' }).waitFor()
  const own = page.locator('.commit-comment input')
  // An unsent draft, left alone until the end of the test, where it must have survived the replies
  // and a reload.
  await own.fill('还没写完')
  await comment.getByText('回复 2').tap()

  const field = page.locator('.writer textarea')
  const send = page.getByRole('button', { name: '发送' })
  await field.fill('谢谢分享👍')
  await send.tap()
  await page.getByText('内容里不能有表情符号').waitFor()
  // Set after the reply with the emoji, which is turned down before anything is sent and so can't
  // use up the failure.
  client.platform.disturb({ path: commentAPI.reply, method: 'POST', status: 500 })
  await field.fill('我们店也试试')
  await send.tap()
  await page.getByText('发送失败').waitFor()
  expect(await field.inputValue()).toBe('我们店也试试')
  // Keeps the reply under way while the button is tapped again.
  client.platform.disturb({ path: commentAPI.reply, method: 'POST', delay: 600 })
  await send.tap()
  // `force` skips the check that the button can be used, so the second tap happens even if it is
  // disabled.
  await send.tap({ force: true })
  await page.locator('.list').getByText('我们店也试试').waitFor()
  await client.picture(page, 'reply')
  // Two requests in all: the one that failed and the one that arrived. Neither the emoji nor the
  // second tap sent any.
  expect([await field.inputValue(), asked(commentAPI.reply, 'POST').length]).toEqual(['', 2])
  await page.goBack()
  await comment.getByText('回复 3').waitFor()
  await page.reload()
  await page.getByText('评论', { exact: true }).tap()
  await expect.poll(() => own.inputValue()).toBe('还没写完')
})

test('a subject that is an address opens beside the client; one that is closed says so', async () => {
  const page = await client.open('/study/subject/list', { as: 'lina' })
  await page.locator('a, button, .resource-row').first().waitFor()
  const goTo = (name: string) => go(page, `/study/subject/detail/${subjectNamed(name)}`)
  // Listens before the navigation and is awaited after it; a tab that opens at once would
  // otherwise be missed.
  const tab = page.context().waitForEvent('page')
  await goTo('集团文化')
  await (await tab).getByText('工牌补办').waitFor()
  expect(page.url()).toContain('/study/subject/list')
  // Though it opens elsewhere, the subject still registers its learner.
  expect(asked(address.register, 'POST')).toHaveLength(1)

  await goTo('2025年度')
  await page.getByText('该专题学习已关闭').waitFor()
  expect(page.url()).toContain('/study/subject/list')

  // Who comes by a link has no page to stay on.
  const fresh = await client.open(`/study/subject/detail/${subjectNamed('高管闭门')}`, { as: 'lina' })
  // Opened directly, the page shows the message and a button instead of returning to a list.
  await fresh.getByText('您没有权限查看该专题').waitFor()
  await fresh.getByRole('button').waitFor()
})

test('every kind of item and attachment opens where it belongs', async () => {
  const page = await client.open('/study/subject/list', { as: 'lina' })
  await title(page, '专题')
  await go(page, `/study/subject/detail/${subjectNamed('新店开业')}`)
  // The client's routes lie in the hash, so that is what is compared. It then steps back and waits
  // for the items, because each call must leave the subject open for the next tap.
  const leadsTo = async (path: string) => {
    await page.waitForURL(url => url.hash.includes(path))
    await page.goBack()
    await page.locator('.section-item').first().waitFor()
  }
  // One after another, since all of them share one page and its history.
  for (const [name, path] of [
    ['消防与应急疏散', '/study/course/detail/'],
    ['证照办理指南', '/study/CourseUrl'],
    ['新店店长见面会', '/activity/live-introduce/'],
    ['食品安全月度测验', '/activity/basic/exam/exam-food'],
    ['开业首日复盘', '/workDetails/'],
    ['和 AI 顾客', '/aigc/coach/detail/'],
  ]) {
    await open(page, name)
    await leadsTo(path)
  }
  await item(page, '陈列实操').getByText('查看班级').tap()
  await leadsTo('/activity/classes/list')
  // Leads nowhere but to a message, so there is no step back after it.
  await open(page, '旧版收银培训')
  await page.getByText('课程不存在或已下架').waitFor()

  const attachment = (name: string) => page.locator('.attachments button', { hasText: name }).tap()
  for (const [name, path] of [
    ['运营手册.pdf', '/study/subject/attachment/8811'],
    ['物料清单.xlsx', '/study/CourseUrl'],
    ['货架讲成故事.epub', '/study/epub/8822'],
  ]) {
    await attachment(name)
    await leadsTo(path)
  }
  // A picture opens over the subject instead of on a route that `leadsTo` could wait for.
  await attachment('示意图.svg')
  await page.getByText('1/1').waitFor()
  await page.goBack()
  await page.getByText('1/1').waitFor({ state: 'hidden' })
  // The ending is in capitals here and must be recognised all the same.
  await attachment('素材包.RAR')
  await page.getByText('暂不支持rar查看').waitFor()
  await page.getByRole('button', { name: '确定' }).tap()
  // Comes last, as nothing returns from it to the subject.
  await open(page, '培训满意度调研')
  await page.waitForURL(url => url.hash.includes('/activity/research/'))
})

test('visitors study a subject without a trace; the map and a subject of another organisation lead to their own courses', async () => {
  // Without `as` nobody is logged in.
  const visitor = await client.open(`/preview/subject/detail/${subjectNamed('服务礼仪')}`)
  await open(visitor, '冷链食品安全')
  await visitor.waitForURL(url => url.hash.includes('/preview/course/detail/'))
  await visitor.goBack()
  await open(visitor, '服务观察记录')
  await visitor.getByText('请登录后再查看').waitFor()
  await go(visitor, `/preview/subject/detail/${subjectNamed('新店开业')}`)
  await visitor.locator('.attachments button', { hasText: '运营手册.pdf' }).tap()
  await visitor.getByText('1/6').waitFor()
  // Has to stand before lina opens her page: her requests go into the same list. Nothing may have
  // been posted, and nothing asked for that needs a login.
  expect(client.platform.requests.filter(({ method, status }) => method === 'POST' || status === 401)).toEqual([])

  const page = await client.open(
    `/preview/subject/detail/${client.platform.state.subjects.subjects.find(({ label }) => label !== 2)!.id}`,
    { as: 'lina' },
  )
  await page.locator('.section-item .open').first().tap()
  // Her own login doesn't help here: the item asks for payment instead of opening.
  await page.getByRole('dialog').getByText('需支付').waitFor()
  await go(page, `/study/subject/detail/${subjectNamed('导购成长地图')}`)
  // The address was that of the detail page; this subject passes it on to its map.
  await page.waitForURL(url => url.hash.includes('/study/subject/map/'))
  // Done before the course is opened, so the stop has to be marked when the map is seen again.
  await finishCourse('新员工入职第一课')
  await page.getByRole('button', { name: '新员工入职第一课' }).tap()
  await title(page, '新员工入职第一课')
  await page.goBack()
  await page.locator('.stop.done').waitFor()
  await client.picture(page, 'subject-map')

  await go(page, `/study/subject/out-resource/${subjectNamed('供应商联合课堂')}`)
  await open(page, '产地直采')
  // A course opened from here keeps to the `out-resource` route instead of the usual detail page.
  await page.waitForURL(url => url.hash.includes('/study/course/out-resource/'))
})
