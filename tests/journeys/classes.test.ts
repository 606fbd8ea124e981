/*
 * Walks through the class pages of a training client in a browser, against a platform whose state
 * the tests read and change directly. `client.open` gives a page signed in as one account; the
 * test taps its way on, then compares what the page shows, or where it stands, with what
 * `client.platform.state` holds. `client.platform.disturb` makes a chosen request fail or come
 * late, so it has to be called before the step that sends the request. The waits for texts and
 * addresses keep the steps in order: without them a tap or a count would hit a page that is still
 * loading.
 */
import { expect, test } from 'vitest'
import { issueStamp } from '../../dev/platform/features/classes/signIns'
import { longId } from '../../dev/platform/ids'
import { trainAPI } from '../../src/api/train'
import { useClient } from '../client'

const client = useClient()
const running = '8705'

test('a trainee reads the notices, signs in by a fresh code only, and opens the last stage with the homework of the one before', async () => {
  const page = await client.open(`/classdetails/${running}`, { as: 'lina', shell: 'android' })
  const {
    classWork,
    homework,
    members: { members },
  } = client.platform.state
  await page.getByText('3 条未读').tap()
  await page.getByText('面授地点调整').waitFor()
  // A script inside a notice would have left `hurt` on the window. The check comes after the
  // notice is visible, because before that it would hold for a page that has shown nothing yet.
  expect(await page.evaluate(() => (window as { hurt?: number }).hurt)).toBeUndefined()
  await client.picture(page, 'class-notices')
  await page.getByRole('button', { name: '我知道了' }).tap()
  await page.getByText('3 条未读').waitFor({ state: 'detached' })

  // This is the platform's own object, not a snapshot: `round.records` is read again below and has
  // to show the sign-in made through the page.
  const round = classWork.signIns.find(({ name }) => name === '今日面授签到')!
  const code = (stamp: number) =>
    `${client.platform.origin}/#/qrScan?signId=${round.id}&timeStamp=${stamp}&businessId=${running}&businessType=8`
  let scanned = code(issueStamp(client.platform.state, round) - 120_000)
  // The handler reads `scanned` when the dialog opens, so one listener serves both scans and
  // reassigning the variable changes what the next scan yields. Once a listener exists, Playwright
  // leaves the dialog to it, and a dialog that isn't answered blocks the page.
  page.on('dialog', dialog => {
    void dialog.accept(scanned)
  })
  const scan = page.getByRole('button', { name: '扫码签到' })
  await scan.tap()
  await page.getByText('签到码已过期').waitFor()
  expect(round.records).toEqual([])
  // The stamp is issued again here instead of being kept from above, so that it belongs to the
  // moment of the second scan.
  scanned = code(issueStamp(client.platform.state, round))
  await scan.tap()
  await page.getByText('签到成功').waitFor()
  expect(round.records).toHaveLength(1)
  await page.getByRole('button', { name: '确定' }).tap()
  await scan.waitFor({ state: 'detached' })

  const stages = page.locator('.stage')
  const more = page.getByRole('button', { name: '查看更多' })
  await more.tap()
  await expect.poll(() => stages.locator('.activity').count()).toBe(10)
  await more.tap()
  // Distinct titles are counted, so ten activities with two of them repeated would give 10 and not
  // pass for twelve.
  await expect.poll(async () => new Set(await stages.locator('.activity strong').allInnerTexts()).size).toBe(12)
  await page.getByText('第四阶段：结业答辩').tap()
  await stages.getByText('一次真实的投诉处理').tap()
  await page.getByText('请先完成前面的阶段').waitFor()
  // The list of to-dos is no way around it.
  await page.getByRole('button', { name: /全部待办/ }).tap()
  await page.getByText('一次真实的投诉处理').tap()
  await page.getByText('该活动今天未开放').waitFor()
  await page.getByText('写下你的三十天目标').tap()
  await page.waitForURL(/workDetails\/null\/82005\?memberId=/)

  // Hands in the homework behind the page's back: a copy of an existing work with its own id, task
  // 82005 and this member. With it in place, the activity of the fourth stage that was refused
  // above opens as 82002.
  homework.works.push({ ...homework.works[0], id: '83999', taskId: '82005', memberId: members[0].id, finishStatus: 3 })
  await page.goBack()
  await page.waitForURL(/class\/todo/)
  await page.goBack()
  // The fourth stage has to be still expanded after two steps back, since the next tap aims at an
  // activity inside it without opening it again.
  await stages.getByRole('button', { expanded: true }).filter({ hasText: '第四阶段' }).waitFor()
  await stages.getByText('一次真实的投诉处理').tap()
  await page.waitForURL(/workDetails\/null\/82002/)
})

test('an exam is taken from its records; who hasn’t paid opens nothing, however late the answer', async () => {
  const page = await client.open(`/classdetails/${running}`, { as: 'lina' })
  await page.locator('.stage').getByText('食品安全月度测验').tap()
  await page.getByRole('button', { name: '参加考试' }).tap()
  await page.waitForURL(/activity\/basic\/exam\/exam-food/)

  const unpaid = await client.open(`/classdetails/${running}`, { as: 'wangqiang' })
  const homework = unpaid.locator('.stage').getByText('我的带店计划')
  await homework.waitFor()
  client.platform.disturb({ path: trainAPI.payment, status: 500 })
  await homework.tap()
  await unpaid.getByText('操作失败，请稍后重试').waitFor()
  // The failure above has hit the first tap; the second gets its answer a second late. The page
  // has to hold still until then, and the address is compared after the message has come.
  client.platform.disturb({ path: trainAPI.payment, delay: 1000 })
  await homework.tap()
  await unpaid.getByText('您还未进行缴费').waitFor()
  expect(unpaid.url()).toMatch(/classdetails/)
})

test('each class has its own days, the chosen day its own activities, and each person another role in each', async () => {
  const page = await client.open('/profile/myLecturer', { as: 'zhaoming' })
  await page.getByText('华东区储备店长训练营').first().tap()
  await page.waitForURL(new RegExp(`classdetails/${running}`))
  await page.getByRole('heading', { name: '华东区储备店长训练营' }).waitFor()
  await page.locator('.stage').first().waitFor()
  // `count()` doesn't wait, so a stage has to be on show first; on an empty page the result would
  // be 0 as well.
  expect(await page.getByText('班级签到').count()).toBe(0)
  // Changing the hash keeps the loaded client and its memory, so anything left over from class
  // 8705 would show up in 8706.
  await page.evaluate(() => {
    location.hash = '#/classdetails/8706'
  })
  await page.getByText('内训师授课技巧工作坊').waitFor()
  await page.locator('.stage').getByText('写下你的三十天目标').tap()
  await page.waitForURL(/workDetails/)

  await page.evaluate(() => {
    location.hash = '#/class/calendar/8705'
  })
  await page.getByText('面授：陈列动线设计').waitFor()
  // Adding eight hours before cutting the date out of the UTC text gives the day in UTC+8,
  // whatever zone the machine is in. At 20:00 UTC, `day(0)` is already the next UTC date; at 10:00
  // it is the same one.
  const day = (offset: number) => new Date(Date.now() + 8 * 3_600_000 + offset * 86_400_000).toISOString().slice(0, 10)
  client.platform.disturb({ path: `time=${day(-8)}`, delay: 1500 })
  // The wait is set up before the tap, or the response could slip by unnoticed. Day -8 is asked
  // for first and answers after day 2, and its activities must not replace those of the day chosen
  // last.
  const late = page.waitForResponse(response => response.url().includes(`time=${day(-8)}`))
  await page.getByLabel(day(-8), { exact: true }).tap()
  await page.getByLabel(day(2), { exact: true }).tap()
  await page.getByText('顾客投诉实战演练').waitFor()
  await late
  expect(await page.locator('.activity strong').allInnerTexts()).toEqual(['顾客投诉实战演练'])
  await client.picture(page, 'class-calendar')
})

test('a class outside announces the next day; who is no trainee may sign up; who may not enter hears why', async () => {
  const outside = await client.open(`/classdetails/${longId('class', 1)}`, { as: 'lina' })
  await outside.getByText('活动预告').waitFor()
  await outside.getByText('零售组织与人才').waitFor()

  const page = await client.open('/classdetails/8703', { as: 'sunli' })
  await page.getByLabel('报名理由').fill('想把门店陈列做好')
  await page.getByRole('button', { name: '报名' }).tap()
  await page.getByText('正在等待班主任审核').waitFor()
  await client.picture(page, 'class-sign-up')

  const refused = await client.open(`/classdetails/${longId('class', 3)}`, { as: 'lina' })
  await refused.getByText('您不在本班学员名单中').waitFor()
  await refused.waitForURL(/home/)
})

test('a step back into a class isn’t held up by a check that fails; who was taken off its list meanwhile hears it', async () => {
  const page = await client.open(`/classdetails/${running}`, { as: 'lina' })
  await page.getByRole('button', { name: '通讯录' }).tap()
  await page.waitForURL(/classBook/)
  client.platform.disturb({ path: trainAPI.validate, status: 500 })
  await page.goBack()
  await page.waitForURL(/classdetails/)
  await page.getByRole('heading', { name: '华东区储备店长训练营' }).waitFor()

  await page.getByRole('button', { name: '通讯录' }).tap()
  await page.waitForURL(/classBook/)
  // A 500 above let the class open all the same; this refusal has to be heard and leads to the
  // home page.
  client.platform.disturb({ path: trainAPI.validate, status: 403, errorCode: 30301 })
  await page.goBack()
  await page.getByText('您不在本班学员名单中').waitFor()
  await page.waitForURL(/home/)
})

test('what a kept list shows belongs to the address with which it was opened', async () => {
  // The id is larger than 2^53 and can't be held exactly by a JavaScript number, so it has to stay
  // a string on its way through the address.
  const page = await client.open('/activity/classes/list?ftwofId=7480000000000004802', { as: 'lina' })
  const go = (address: string) =>
    page.evaluate(address => {
      location.hash = address
    }, address)
  await page.getByText('陈列设计专题班').waitFor()
  expect(await page.getByText('华东区储备店长训练营').count()).toBe(0)
  await page.getByText('陈列设计专题班').tap()
  await page.waitForURL(/classdetails/)
  await go('#/activity/classes/list')
  await page.getByText('华东区储备店长训练营').waitFor()

  await go('#/home/gensee/0')
  await page.getByRole('tab', { selected: true }).getByText('全部').waitFor()
  await go('#/home/gensee/3')
  await page.getByRole('tab', { selected: true }).getByText('已结束').waitFor()

  await go('#/center/lecturer/online/1?config=%7B%7D')
  await page.getByPlaceholder(/./).fill('陈列')
  await expect
    .poll(() => client.platform.requests.filter(({ path }) => path.endsWith('course-detail')).at(-1)?.query.name)
    .toBe('陈列')
  await go('#/home/gensee/3')
  await page.getByRole('tab', { selected: true }).getByText('已结束').waitFor()
  // The text typed for lecturer 1 must not travel along: the last request in the log has to carry
  // lecturer 2 and an empty name.
  await go('#/center/lecturer/online/2?config=%7B%7D')
  await expect
    .poll(() => client.platform.requests.filter(({ path }) => path.endsWith('course-detail')).at(-1)?.query)
    .toMatchObject({ lecturerId: '2', name: '' })
})
