/*
 * Checks that answers arriving after a person has moved on change nothing on the page then open.
 * `hold` stops the first matching request and reports when it was made; the test then leaves and
 * calls `release` to let it through. Many tests start from `settings`, a page with a known
 * neighbour behind it, so that an extra step back shows in the address. The table `late` lists
 * actions by account, and one loop runs them all through the same steps.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { activityAPI } from '../../src/api/activity'
import { askOwnAPI } from '../../src/api/askOwn'
import { commentAPI } from '../../src/api/comment'
import { liveAPI } from '../../src/api/live'
import { loginAPI } from '../../src/api/login'
import { indexApi } from '../../src/api/home'
import { homeworkAPI } from '../../src/api/homework'
import { mallApi } from '../../src/api/mall'
import { messageApi } from '../../src/api/message'
import { studyAPI } from '../../src/api/study'
import { useClient } from '../client'

/** What a person leaves before its answer has come does nothing any more, wherever they are by then. */
const client = useClient()
const { courseNamed, go } = client

const memberId = (account: string) => client.platform.state.members.members.find(one => one.account === account)!.id
const subjectNamed = (name: string) =>
  client.platform.state.subjects.subjects.find(subject => subject.name.startsWith(name))!.id
const title = (page: Page, name: string) => page.locator('.header-title', { hasText: name }).waitFor()

/** A page with nothing to lose, from which the others are opened. One step too far back would lead to the one before. */
async function settings(account: string) {
  // The about page is opened first so that it lies behind the settings in the history.
  const page = await client.open('/setting/about', { as: account })
  await title(page, '关于')
  await go(page, '/setting')
  await page.getByText('清除缓存').waitFor()
  return page
}

/** Keeps the first answer of an address back until `release`. */
async function hold(page: Page, path: string, method = 'GET') {
  let release = () => {}
  let arrive = () => {}
  // Promise executors run at once, so `arrive` and `release` hold the real resolvers before the
  // route is set up.
  const asked = new Promise<void>(resolve => {
    arrive = resolve
  })
  const free = new Promise<void>(resolve => {
    release = resolve
  })
  let isFirst = true
  await page.route(
    url => url.href.includes(path),
    async route => {
      // Only one request is stopped. Later ones, and those with another method, go on as usual,
      // which lets a second visit load while the first is still stuck.
      if (!isFirst || route.request().method() !== method) return route.fallback()
      isFirst = false
      arrive()
      await free
      // The request itself goes out only now. Until then the platform knows nothing of it, so a
      // held removal or submission hasn't taken effect there either.
      await route.continue()
    },
  )
  return {
    asked,
    async release() {
      // The wait for the response starts before the request is freed, or a quick answer would be
      // missed. The `release()` below is the resolver from above, not this method. Call it once: a
      // second call would wait for a response that nothing sets off.
      const answered = page.waitForResponse(
        response => response.url().includes(path) && response.request().method() === method,
      )
      release()
      await (await answered).finished()
      // Time enough to do the wrong thing.
      await page.waitForTimeout(300)
    },
  }
}

/**
 * One row of the table. `at` is a function because ids come from the platform's state, which is
 * read when the row runs and not when the table is built. `path` is matched as a part of the
 * address, `method` is GET if left out, and `leave` names the button of the dialog that asks
 * before an unfinished page is left.
 */
interface Late {
  what: string
  at: () => string
  act: (page: Page) => Promise<unknown>
  path: string
  method?: string
  leave?: string
}

/** Taps in a catalogue count as one when they follow within a second. */
const section = (name: string) => async (page: Page) => {
  // Rows run one after the other on the same page, so without this pause a tap might count
  // together with the one before.
  await page.waitForTimeout(1000)
  await page.locator('.section-row', { hasText: name }).locator('.open').tap()
}
const newcomers = () => `/study/course/detail/${courseNamed('新员工入职')}`
const opening = () => `/study/subject/detail/${subjectNamed('新店开业')}`

/**
 * The key is the account that opens the pages. Each action ends with the tap that sends the
 * request named in `path`, and must not wait for its answer, which is being held.
 */
const late: Record<string, Late[]> = {
  lina: [
    { what: 'a document', at: newcomers, act: section('员工手册'), path: studyAPI.file.records },
    {
      what: 'a course of a list',
      at: () => '/study/course/list',
      act: page => page.locator('.resource-row').first().tap(),
      path: studyAPI.course.access,
    },
    { what: 'a package', at: newcomers, act: section('信息安全互动课'), path: studyAPI.file.scormTree },
    {
      what: 'a course that is gone',
      at: () => '/study/course/detail/404',
      // Nothing to tap: opening the address already makes the request.
      act: async () => {},
      path: studyAPI.course.detail,
    },
    { what: 'an exam', at: newcomers, act: section('入职小测验'), path: activityAPI.examBasic },
    {
      what: 'an address',
      at: () => '/profile/setAddress/new',
      path: mallApi.orderApi.setAddress,
      method: 'POST',
      async act(page) {
        for (const [place, text] of [
          ['收货人', '李娜'],
          ['联系电话', '13800001201'],
          ['收货地址', '上海市南京东路一号'],
        ])
          await page.locator('.van-field', { hasText: place }).locator('input, textarea').fill(text)
        await page.getByRole('button', { name: '保存' }).tap()
      },
    },
    { what: 'a survey', at: newcomers, act: section('课程满意度问卷'), path: activityAPI.res.access },
    {
      what: 'a summary',
      at: () => '/profile/summary',
      path: indexApi().member,
      method: 'PUT',
      async act(page) {
        await page.getByRole('textbox').fill('先把门店走一遍')
        await page.getByRole('button', { name: '完成' }).tap()
      },
    },
    {
      what: 'a subject’s course',
      at: opening,
      act: page => page.locator('.section-item', { hasText: '门店陈列五步法' }).locator('.open').tap(),
      path: studyAPI.course.access,
    },
    {
      what: 'homework',
      at: () => `/workEdit/${client.platform.state.homework.tasks[0].id}`,
      path: homeworkAPI.work,
      method: 'POST',
      async act(page) {
        await page.locator('[contenteditable=true]').fill('把早会缩短到十分钟。')
        await page.getByRole('button', { name: '提交' }).tap()
      },
    },
    {
      what: 'a subject’s attachment',
      at: opening,
      act: page => page.getByRole('button', { name: '门店运营手册.pdf' }).tap(),
      path: studyAPI.file.protectedAddress,
    },
    {
      what: 'messages that are deleted',
      at: () => '/my',
      path: messageApi.mentions,
      method: 'DELETE',
      async act(page) {
        await page.locator('.message').first().waitFor()
        await page.getByRole('button', { name: '编辑' }).tap()
        await page.getByRole('button', { name: '全选' }).tap()
        await page.getByRole('button', { name: /^删除/ }).tap()
        // The removal has to be confirmed in a dialog; only this last tap sends the DELETE.
        await page.getByRole('dialog').getByRole('button', { name: '删除' }).tap()
      },
    },
  ],
  chenjing: [
    {
      what: 'a mark',
      at: () => `/workScore/${client.platform.state.homework.works[0].id}`,
      path: homeworkAPI.review,
      method: 'PUT',
      leave: '离开',
      async act(page) {
        await page.getByPlaceholder('暂无成绩').fill('9')
        await page.getByRole('button', { name: '提交' }).tap()
      },
    },
  ],
}

test.each(Object.entries(late))(
  '%s steps back before the answer has come: nothing moves on the page that is open',
  async (account, rows) => {
    const page = await settings(account)
    for (const { what, at, act, path, method, leave } of rows) {
      // Must come before the page is opened, since some requests are made on opening. Each row
      // ends on the settings again, where the next one begins.
      const answer = await hold(page, path, method)
      await go(page, at())
      await act(page)
      await answer.asked
      await page.goBack()
      if (leave) await page.getByRole('dialog').getByRole('button', { name: leave }).tap()
      await page.waitForURL(/#\/setting$/)
      await answer.release()
      // `what` stands on both sides so that a failure names its row. The rest says that the
      // address is unchanged and that no dialog or loading sign has appeared.
      expect([
        what,
        new URL(page.url()).hash,
        await page.locator('.van-dialog:visible').count(),
        await page.locator('#eLoading').count(),
      ]).toEqual([what, '#/setting', 0, 0])
      // Takes the handler of this row away, after it has finished, so that it can't meddle with
      // the next row's request.
      await page.unrouteAll({ behavior: 'wait' })
    }
  },
)

test.each([
  ['/profile/reward', askOwnAPI.rewardTotals],
  ['/getpass', loginAPI.websiteHost.split('?')[0]],
])('what %s couldn’t load is told there, and to nobody who has left', async (address, path) => {
  const page = await settings('lina')
  const toast = page.locator('.van-toast:visible')
  client.platform.disturb({ path, status: 500 })
  await go(page, address)
  await toast.waitFor()
  await page.goBack()
  await page.waitForURL(/#\/setting$/)
  // The first half shows that the failure is told at all. Its toast must be gone before the second
  // half, which counts toasts and expects none.
  await toast.waitFor({ state: 'hidden' })

  const answer = await hold(page, path)
  client.platform.disturb({ path, status: 500 })
  await go(page, address)
  await answer.asked
  await page.goBack()
  await page.waitForURL(/#\/setting$/)
  await answer.release()
  expect(await toast.count()).toBe(0)
})

test('of two courses tapped in a list the second opens, though the first answers last', async () => {
  const page = await client.open('/study/course/list', { as: 'lina' })
  // Stops the request for the first course; the one for the second passes, so the answers come in
  // reverse order.
  const first = await hold(page, studyAPI.course.access)
  await page.locator('.resource-row').nth(0).tap()
  await first.asked
  const name = (await page.locator('.resource-row h3').nth(1).innerText()).trim()
  await page.locator('.resource-row').nth(1).tap()
  await title(page, name)
  await first.release()
  await title(page, name)
})

test('a course that was left while it loaded neither shows nor plays in the next one', async () => {
  const [slow, next] = [courseNamed('门店陈列'), courseNamed('财务报销')]
  const page = await settings('lina')
  await go(page, `/study/course/detail/${next}`)
  await page.locator('.section-row').first().waitFor()
  await page.goBack()
  // The id is part of the path, so only the slow course is held and the other can load.
  const first = await hold(page, studyAPI.course.detail + slow)
  await go(page, `/study/course/detail/${slow}`)
  await first.asked
  await page.goBack()
  await go(page, `/study/course/detail/${next}`)
  await title(page, '财务报销')
  await section('票据怎么贴')(page)
  const playing = page.locator('.section-row.playing')
  await playing.getByText('票据怎么贴').waitFor()
  await page.waitForSelector('video')
  // Counts the requests for playable files. If the course left behind started to play after all,
  // the number would rise above `before`.
  const opened = () => client.platform.requests.filter(({ path }) => path.includes(studyAPI.file.renditions)).length
  const before = opened()
  await first.release()
  await title(page, '财务报销')
  expect([opened(), await playing.innerText()]).toEqual([before, expect.stringContaining('票据怎么贴')])
})

test('back from a subject that never came, the one before is still there', async () => {
  const page = await client.open(`/study/subject/detail/${subjectNamed('服务礼仪')}`, { as: 'lina' })
  await page.locator('.section-item', { hasText: '财务报销' }).locator('.open').tap()
  await title(page, '财务报销')
  const other = await hold(page, studyAPI.subject.detail)
  await go(page, opening())
  await other.asked
  // The step back must start from the new subject's address. Taken earlier, it would leave the
  // course page instead.
  await page.waitForURL(url => url.hash.includes(subjectNamed('新店开业')))
  await page.goBack()
  await title(page, '财务报销')
  await page.goBack()
  await page.locator('.section-item', { hasText: '财务报销' }).waitFor()
  await other.release()
  expect(await page.locator('.section-item', { hasText: '财务报销' }).isVisible()).toBe(true)
})

test('feedback is accepted while the question about leaving is open: both go', async () => {
  const page = await settings('lina')
  await go(page, '/feedBack')
  await page.getByRole('textbox').fill('扫码签到以后没有提示')
  const answer = await hold(page, indexApi().feedback, 'POST')
  await page.getByRole('button', { name: '提交' }).tap()
  await answer.asked
  await page.goBack()
  await page.locator('.van-dialog').waitFor()
  // The answer arrives while the dialog is open. The page has to leave by itself and take the
  // dialog along, with no button tapped.
  await answer.release()
  await page.waitForURL(/#\/setting$/)
  await page.locator('.van-dialog').waitFor({ state: 'hidden' })
})

test('messages opened again before their removal is answered show none of the deleted ones', async () => {
  const page = await client.open('/message', { as: 'lina' })
  const open = () => page.getByText('@我的').tap()
  await open()
  const rows = page.locator('.message')
  // A trial tap does nothing but wait until the row could be tapped, so its text is read from a
  // settled list.
  await rows.first().tap({ trial: true })
  const subject = await rows.first().innerText()
  await page.getByRole('button', { name: '编辑' }).tap()
  await rows.first().tap()
  const answer = await hold(page, messageApi.mentions, 'DELETE')
  await page.getByRole('button', { name: /^删除/ }).tap()
  await page.getByRole('dialog').getByRole('button', { name: '删除' }).tap()
  await answer.asked
  // The DELETE is still held, so the platform has the message and may list it again. The page
  // itself has to leave it out.
  await page.goBack()
  await open()
  await rows.first().waitFor()
  expect(await rows.first().innerText()).not.toBe(subject)
  await answer.release()
  expect(await rows.first().innerText()).not.toBe(subject)
})

test('a sign-on link opens its page however long the home takes', async () => {
  // Up to 50 requests of the home are slowed by 700 ms each, and the code of the target page waits
  // two seconds more, so that the home has every chance to get in the way.
  client.platform.disturb({ path: 'api/v1/system/home/', delay: 700, times: 50 })
  const page = await client.open('about:blank', { as: 'lina' })
  await page.route(/NewDetails/, async route => {
    await page.waitForTimeout(2000)
    await route.continue()
  })
  // Encoding keeps the slashes within the parameter: `/newDetails/52001` travels as
  // `%2FnewDetails%2F52001`.
  await page.goto(`${client.platform.origin}/#/qrScan?autoPath=${encodeURIComponent('/newDetails/52001')}`)
  await page.waitForURL(/newDetails\/52001/)
})

test('the notification of another record opens another page: what is written, marked or approved there belongs to it', async () => {
  const { state } = client.platform
  const [first, second] = state.homework.tasks
  const page = await client.open(`/workEdit/${first.id}`, { as: 'lina' })
  const text = page.locator('[contenteditable=true]')
  await text.fill('写给第一份作业')
  await go(page, `/workEdit/${second.id}`)
  // Both addresses differ only in the id. The field must be empty, or the text for the first task
  // would be handed in with the second.
  await expect.poll(async () => (await text.innerText()).trim()).toBe('')
  await text.fill('写给第二份作业')
  await page.getByRole('button', { name: '提交' }).tap()
  await expect
    .poll(
      () =>
        state.homework.works.find(({ taskId, memberId: by }) => taskId === second.id && by === memberId('lina'))
          ?.contentTxt,
    )
    .toContain('第二份')
  expect(state.homework.works.some(({ taskId, memberId: by }) => taskId === first.id && by === memberId('lina'))).toBe(
    false,
  )

  const [work, other] = state.homework.works
  const reviewer = await client.open(`/workScore/${work.id}`, { as: 'chenjing' })
  await reviewer.getByPlaceholder('暂无成绩').waitFor()
  await go(reviewer, `/workScore/${other.id}`)
  // The same placeholder is found on both pages, so only the address tells that the second work is
  // open.
  await reviewer.waitForURL(new RegExp(other.id))
  await reviewer.getByPlaceholder('暂无成绩').fill('7')
  await reviewer.getByRole('button', { name: '提交' }).tap()
  // A mark of 7 is stored as 70. The work opened first must remain without a score.
  await expect.poll(() => [work.score, other.score]).toEqual([undefined, 70])

  const [asked, next] = state.approvals[memberId('wangqiang')]
  const manager = await client.open(`/profile/myApproval/${asked.id}`, { as: 'wangqiang' })
  await manager.getByText(asked.approvalContent).waitFor()
  await go(manager, `/profile/myApproval/${next.id}`)
  await manager.getByText(next.approvalContent).waitFor()
  await manager.getByRole('button', { name: '同意' }).tap()
  // Only the approval shown last may change; the first keeps the status it had.
  await expect.poll(() => [asked.status, next.status]).toEqual(['unApproved', 'approved'])
})

test('what is written while the former words are on their way stays in the field', async () => {
  const page = await client.open('/class/thinking/8705', { as: 'lina' })
  const field = page.locator('.commit-comment input')
  await field.fill('先看动线，再看端架')
  const answer = await hold(page, commentAPI.comment, 'POST')
  await page.getByRole('button', { name: '发送' }).tap()
  await answer.asked
  // The new words are typed while the former are still held, so clearing the field on success
  // would wipe them out. The second sending, with nothing typed meanwhile, does empty it.
  await field.fill('还有一点')
  await answer.release()
  await page.locator('.comment-item', { hasText: '先看动线' }).waitFor()
  expect(await field.inputValue()).toBe('还有一点')
  await page.getByRole('button', { name: '发送' }).tap()
  await page.locator('.comment-item', { hasText: '还有一点' }).waitFor()
  expect(await field.inputValue()).toBe('')
})

test.each([
  [
    'subject',
    studyAPI.subject.type,
    () => [opening(), `/study/subject/detail/${subjectNamed('服务礼仪')}`],
    '服务礼仪',
  ],
  [
    'live class',
    liveAPI.newDetail,
    () => client.platform.state.lives.slice(0, 2).map(({ id }) => `/activity/live-introduce/${id}`),
    '一线店长圆桌',
  ],
])(
  'a %s that was given up for another one doesn’t take its place when its answer comes',
  async (_kind, path, addresses, name) => {
    const [former, next] = addresses()
    const page = await settings('lina')
    const answer = await hold(page, path)
    await go(page, former)
    await answer.asked
    await go(page, next)
    // The name may occur several times, also in hidden elements, so the first visible one is
    // taken.
    const shown = page.getByText(name).locator('visible=true').first()
    await shown.waitFor()
    await answer.release()
    // Longer than the pause within `release`, to catch a page that changes only some time after
    // the answer.
    await page.waitForTimeout(700)
    expect(await shown.isVisible()).toBe(true)
  },
)
