/*
 * Walks through a manager's pages (team, tasks, learning situation) and a lecturer's figures, and
 * compares what the screen shows with what the platform was asked and now holds. The request log
 * is read through asked, the platform's state through stored. Failures and delays are arranged
 * with disturb before the tap whose request they should hit, and without a times value each one is
 * spent on a single request. Answers are polled for, because a tap returns before its request is
 * finished.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { directorAPI } from '../../src/api/director'
import { systemAPI } from '../../src/api/system'
import { useClient } from '../client'
import { drag } from '../touch'

const client = useClient()
/**
 * The API constants carry no leading slash while logged paths do, so it is added here. The log is
 * in order of arrival: callers take [0] for the first request and slice(-1) for the latest.
 */
const asked = (path: string) => client.platform.requests.filter(request => request.path === `/${path}`)
const stored = () => client.platform.state.director

/**
 * Flicks once per poll and looks only afterwards, so at least one flick happens even if the end is
 * already visible. The number of flicks adapts to how fast pages load; after 20 seconds the test
 * fails.
 */
async function toEnd(page: Page, isThere: () => Promise<boolean>) {
  await expect
    .poll(
      async () => {
        await drag(page, { x: 180, y: 700 }, { x: 180, y: 120 }, { flick: true })
        return isThere()
      },
      { timeout: 20_000 },
    )
    .toBe(true)
}

test('a department brings its members page by page; who has gone back sees departments, whatever comes late', async () => {
  const page = await client.open('/director/team', { as: 'wangqiang' })
  const department = page.locator('.main-page-body').getByRole('button', { name: /市场部/ })
  await department.tap()
  await page.getByText('张晓燕').waitFor()
  await toEnd(page, () => page.getByText('没有更多了').isVisible())
  // 47 members at 20 a page make 20 + 20 + 7, so the third page ends the list. The whole log is
  // compared, so a fourth request or a page asked for twice would fail here.
  expect(asked(directorAPI.members).map(({ query }) => `${query.page}/${query.pageSize}`)).toEqual([
    '1/20',
    '2/20',
    '3/20',
  ])
  expect(await page.locator('.member').count()).toBe(47)

  await page.goBack()
  await department.waitFor()
  // The delay has to be set before the tap: it keeps the members under way for 1.5 seconds, long
  // enough to tap back before they arrive.
  client.platform.disturb({ path: directorAPI.members, delay: 1500 })
  await department.tap()
  await page.locator('.back').tap()
  // Finding no members proves nothing while their answer is still out, so status 200 is awaited
  // first. Five seconds leave room for the delay.
  await expect.poll(() => asked(directorAPI.members).slice(-1)[0].status, { timeout: 5000 }).toBe(200)
  await department.waitFor()
  expect(await page.locator('.member').count()).toBe(0)
  expect(await page.getByRole('button', { name: /人$/ }).count()).toBe(4)
})

test('a reminder keeps what was typed before its template came, and reaches each member who is behind once', async () => {
  const { platform } = client
  const page = await client.open('/director/tasks', { as: 'wangqiang' })
  const card = page.locator('.task-card', { hasText: '新任主管必修包' })
  platform.disturb({ path: systemAPI.messageTemplate, delay: 1500 })
  await card.getByRole('button', { name: '催学' }).tap()
  const field = page.getByRole('textbox')
  const send = page.getByRole('button', { name: '发送' })
  expect(await send.isDisabled()).toBe(true)
  // The angle brackets are typed on purpose: they must stay as they are in the field and in the
  // request, and come out escaped in the notice checked at the end.
  await field.fill('周五前请学完 <必修> 内容')
  // The request may not be logged yet, hence the question mark. Once the late template has been
  // answered, the field must still hold the typed words.
  await expect.poll(() => asked(systemAPI.messageTemplate)[0]?.status, { timeout: 5000 }).toBe(200)
  expect(asked(systemAPI.messageTemplate)[0].query.contentParams).toBe('王强,学习包,新任主管必修包')
  expect(await field.inputValue()).toBe('周五前请学完 <必修> 内容')

  platform.disturb({ path: directorAPI.reminder, status: 500 })
  await send.tap()
  await expect.poll(() => asked(directorAPI.reminder)[0]?.status).toBe(500)
  await expect.poll(() => send.isEnabled()).toBe(true)
  expect(await field.inputValue()).toBe('周五前请学完 <必修> 内容')

  // Both clicks run in one evaluate call, so no answer can arrive between them. Two separate taps
  // would leave the page time to disable the button and would not test a double send.
  await send.evaluate((button: HTMLElement) => {
    button.click()
    button.click()
  })
  await page.getByText('催学成功').waitFor()
  await card.waitFor()
  // The first entry is the attempt that got the 500 and is skipped. Exactly one body may remain,
  // although the button was clicked twice.
  expect(
    asked(directorAPI.reminder)
      .slice(1)
      .map(({ body }) => body),
  ).toEqual([{ businessId: '5101', content: '周五前请学完 <必修> 内容', sendKey: expect.any(String) }])
  const { reminders } = stored()
  // A member named twice would make the set smaller than the list. The notice looked up next shows
  // that a reminder really arrived.
  expect(new Set(reminders.map(({ memberId }) => memberId)).size).toBe(reminders.length)
  const lina = platform.state.members.members[0].id
  expect(platform.state.messages.notices[lina][0]).toMatchObject({
    subject: '学习提醒',
    content: '<p>周五前请学完 &lt;必修> 内容</p>',
  })
})

test('of several tasks each has a reminder of its own; after a failure only the rest is sent again', async () => {
  const page = await client.open('/director/tasks', { as: 'wangqiang' })
  await page.getByRole('button', { name: '选择' }).tap()
  // A string name matches part of a label, so the second task is found by the beginning of its
  // longer title.
  for (const name of ['新任主管必修包', '门店陈列五步法']) await page.getByRole('checkbox', { name }).tap()
  await page.getByRole('button', { name: '一键催学（2）' }).tap()
  await expect.poll(() => page.getByRole('textbox').inputValue()).toContain('“新任主管必修包等2项任务”')

  const second = client.platform.state.director.assignments[0].businessId
  const send = page.getByRole('button', { name: '发送' })
  // The two disturbances are used up in order: the first reminder waits 400 ms and succeeds, the
  // second gets the 500. That gives the statuses 200 and 500 below.
  client.platform.disturb({ path: directorAPI.reminder, delay: 400 })
  client.platform.disturb({ path: directorAPI.reminder, status: 500 })
  await send.tap()
  await expect.poll(() => asked(directorAPI.reminder).map(({ status }) => status)).toEqual([200, 500])
  await expect.poll(() => send.isEnabled()).toBe(true)
  await send.tap()
  await page.getByText('催学成功').waitFor()
  // Task 5101 succeeded in the first round, so the second round sends the other one alone: three
  // requests, not four.
  expect(asked(directorAPI.reminder).map(({ body }) => (body as { businessId: string }).businessId)).toEqual([
    '5101',
    second,
    second,
  ])
  // Index 2 is the repeated request. Its text names its own task, although the field showed the
  // wording for a group of two.
  expect((asked(directorAPI.reminder)[2].body as { content: string }).content).toContain(
    '“门店陈列五步法：让顾客多停留三十秒”还没有完成',
  )
})

test('one member’s task opens with its progress, also after a reload; another department’s members stay closed', async () => {
  const { platform } = client
  const page = await client.open('/director/learning-situation?pageTitle=directorStrings.learningSituation', {
    as: 'wangqiang',
  })
  await page.getByText('李娜').tap()
  const card = page.locator('.task-card', { hasText: '门店陈列五步法' })
  await card.getByText('未开始').waitFor()

  platform.disturb({ path: 'course-sections', status: 500 })
  await card.getByRole('button', { name: '详情' }).tap()
  await page.getByRole('button', { name: /重试|重新/ }).tap()
  await page.locator('.item').first().waitFor()
  await page.getByText('推送人：王强').waitFor()
  // A reload drops everything held in memory, so the page has to find the task and its member
  // again from what outlasts it.
  await page.reload()
  await page.locator('.item').first().waitFor()

  const stranger = platform.state.members.members.find(({ account }) => account === 'sunli')!.id
  // Changing only the hash keeps the app running, so the cards of the member seen before are still
  // there when the 403 arrives, and they must go.
  await page.evaluate(id => {
    location.hash = `/director/tasks/member?memberId=${id}`
  }, stranger)
  await expect
    .poll(() => asked(directorAPI.tasks).slice(-1)[0])
    .toMatchObject({ status: 403, query: { memberId: stranger } })
  await page.locator('.task-card').first().waitFor({ state: 'detached' })
  await page.getByText('权限').waitFor()
})

test('the figures of a lecturer open the rows behind them', async () => {
  const page = await client.open(`/center/lecturer/dashboard-detail/${encodeURIComponent('授课数')}/5?range=0`, {
    as: 'zhaoming',
  })
  await page.getByRole('heading', { name: '授课数' }).waitFor()
  await page.getByText('满意度: 96.40').waitFor()
  await page.getByRole('button', { name: '筛选' }).tap()
  await page.getByRole('button', { name: '近一周' }).tap()
  await page.getByRole('button', { name: /确定|确认/ }).tap()
  // The kind still comes from the address (5), the range changes from 0 to 3 with the chosen week,
  // and paging starts again at 1.
  await expect
    .poll(() => asked(directorAPI.indicators).slice(-1)[0].query)
    .toMatchObject({ kind: '5', range: '3', page: '1' })
  await page.getByText('内训师授课技巧').waitFor({ state: 'detached' })
})
