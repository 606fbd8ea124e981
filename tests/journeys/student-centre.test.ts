/*
 * Tests a student's own pages: points, courses, packages and activities, and at the end the list
 * of papers to mark. The tests arrange the platform's state directly, act through the page, and
 * then compare three things: what the page shows, which requests were sent and what the state
 * holds. Replies that are delayed or lost are ordered in advance with disturb, so they have to be
 * set before the tap they are meant for.
 */
import { expect, test } from 'vitest'
import { pointsAPI } from '../../src/api/points'
import { studyAPI } from '../../src/api/study'
import { balanceOf } from '../../dev/platform/features/points'
import { useClient } from '../client'

const client = useClient()
const idOf = (account: string) => client.platform.state.members.members.find(member => member.account === account)!.id
/**
 * Filters the platform's log into a new array, so callers may take entries off the result without
 * changing the log. The method is compared as well, because one path can serve several.
 */
const sent = (path: string, method: string) =>
  client.platform.requests.filter(request => request.path.endsWith(path) && request.method === method)

test('points become credits once, however often one taps, and all figures follow', async () => {
  // Taken before the page opens; the later figures are all measured against it.
  const before = balanceOf(client.platform.state, idOf('lina'))
  const page = await client.open('/center/student/integral', { as: 'lina' })
  await page.getByText('评论', { exact: true }).waitFor()
  await client.picture(page, 'sc-rules')
  await page.getByRole('tab', { name: '积分等级' }).tap()
  await page.getByText('新芽').waitFor()
  await client.picture(page, 'sc-levels')
  await page.getByRole('tab', { name: '积分记录' }).tap()
  await page.getByText('当前可用积分').waitFor()
  await client.picture(page, 'sc-record')

  await page.getByRole('tab', { name: '积分兑换' }).tap()
  await page.getByText('今年还可兑换 10 学分').waitFor()
  // Raises the amount from 1 to 2 credits. At 100 points each that makes the 200 of the button,
  // and the yearly rest falls from 10 to 8.
  await page.getByRole('button', { name: '增加' }).tap()
  await client.picture(page, 'sc-exchange')
  // The delay keeps the first request open while the second click comes, which is when a double
  // exchange could happen.
  client.platform.disturb({ path: `${pointsAPI.exchange}$`, method: 'POST', delay: 300 })
  // Both clicks happen within one evaluation, so the second comes without waiting for the reply to
  // the first. Two taps by the driver would leave time between them.
  await page.getByRole('button', { name: '用 200 积分兑换' }).evaluate((button: HTMLElement) => {
    button.click()
    button.click()
  })
  await page.getByText('今年还可兑换 8 学分').waitFor()
  expect(sent(pointsAPI.exchange, 'POST')).toHaveLength(1)
  expect(balanceOf(client.platform.state, idOf('lina'))).toBe(before - 200)
  await page.getByRole('tab', { name: '积分记录' }).tap()
  await page.getByText('兑换 2 学分').waitFor()
  await page.getByText(`当前可用积分：${before - 200}`).waitFor()

  // The points are gone, but nobody has heard of it.
  await page.getByRole('tab', { name: '积分兑换' }).tap()
  client.platform.disturb({ path: `${pointsAPI.exchange}$`, method: 'POST', lose: true })
  // The amount is back at 1, hence 100 points. The page has to report success despite the missing
  // reply, and the rest falls from 8 to 7, not to 6.
  await page.getByRole('button', { name: '用 100 积分兑换' }).tap()
  await page.getByText('兑换成功').waitFor()
  await page.getByText('今年还可兑换 7 学分').waitFor()
})

test('only course hours are open, and none are left', async () => {
  const { pointExchange } = client.platform.state
  // Closes the first kind of exchange and leaves the second open with nothing to give this year.
  // Both must be set before the page reads them.
  pointExchange[0].status = 0
  pointExchange[1].yearly = 0
  const page = await client.open('/center/student/integral?type=2', { as: 'lina' })
  await page.getByText('今年还可兑换 0 学时').waitFor()
  await page.getByRole('button', { name: '增加' }).tap()
  await page.getByText('今年最多还能兑换 0 学时').waitFor()
  await page.getByRole('button', { name: '用 50 积分兑换' }).tap()
  await page.getByText('超出今年可兑换的数量').waitFor()
  // The refusal comes from the page itself: no exchange was even asked for.
  expect(sent(pointsAPI.exchange, 'POST')).toEqual([])
})

test('a course is given up, and the list is right although the answer got lost', async () => {
  const { courseStudy, resources } = client.platform.state
  const { id, name } = resources.courses[4]
  // Registrations are kept under member id and course id, joined by a slash. This one puts the
  // course into lina's list.
  courseStudy.registrations.set(`${idOf('lina')}/${id}`, { id: '1', at: Date.now() })
  // Another page is opened first so that the list has something behind it. A step back that wasn't
  // caught by the dialog would lead there.
  const page = await client.open('/setting', { as: 'lina' })
  await page.getByText('修改密码').waitFor()
  await client.go(page, '/center/student/study')
  await page.getByText(name).waitFor()
  // Waits for the first real request. The dialog declined below sends none, so it is the second,
  // confirmed attempt whose reply gets lost.
  client.platform.disturb({ path: studyAPI.person.giveUp, lose: true })
  await page.getByRole('button', { name: '放弃学习', exact: true }).tap()
  await page.getByRole('dialog').waitFor()
  // A step back is a “no”, and leaves the page alone.
  await page.goBack()
  await page.getByRole('dialog').waitFor({ state: 'hidden' })
  await page.getByRole('button', { name: '放弃学习', exact: true }).tap()
  await page.getByRole('dialog').getByRole('button', { name: '放弃学习' }).tap()
  await page.getByText(name, { exact: true }).waitFor({ state: 'detached' })
  // The entry added above was the only one, so an empty map shows that the platform did carry out
  // the request.
  expect(courseStudy.registrations.size).toBe(0)

  await page.getByRole('button', { name: '筛选' }).tap()
  await page.getByRole('button', { name: '历史记录' }).tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await page.getByText('已完成').first().waitFor()
})

test('packages are filtered, and one that was opened leads back to them', async () => {
  const page = await client.open('/center/student/learning-package', { as: 'lina' })
  await page.getByText('新任主管必修包').waitFor()
  await page.getByRole('button', { name: '筛选' }).tap()
  await page.getByRole('button', { name: '未完成' }).tap()
  await page.getByRole('button', { name: '确定' }).tap()
  // The one choice “未完成” stands for two states and is sent as 1,2. The last request counts,
  // because the unfiltered list was asked for before.
  await expect.poll(() => sent(studyAPI.push.mine, 'GET').pop()?.query.taskStatus).toBe('1,2')
  await page.getByText('新任主管必修包').tap()
  await page.waitForURL(/learningPackage\?id=/)
  await page.goBack()
  // The filter has to survive the visit to the package, not just the list.
  await page.locator('.chip', { hasText: '未完成' }).waitFor()
  await page.getByText('新任主管必修包').waitFor()
})

test('an activity opens where its kind lets one in, and the list knows afterwards that one took part', async () => {
  const { state } = client.platform
  const page = await client.open('/center/student/activity', { as: 'lina' })
  await page.getByText(state.lives[0].subject).tap()
  await page.waitForURL(/live|gensee/)
  await page.goBack()
  await page.getByRole('button', { name: '筛选' }).tap()
  await page.getByRole('button', { name: '考试', exact: true }).tap()
  await page.getByRole('button', { name: '确定' }).tap()
  // Waits for the filtered list to replace the old one, so that the next tap doesn't hit a row
  // about to move.
  await page.getByText(state.lives[0].subject).waitFor({ state: 'detached' })
  await page.getByText('食品安全月度测验').tap()
  await page.waitForURL(/exam-food/)

  // Needs an attempt that is both submitted and marked, so that the copy counts as taken and has
  // records to show.
  const attempt = state.exam.attempts.find(({ submitTime, isMarked }) => submitTime && isMarked)!
  // A deep copy, so that the new attempt shares no nested data with the original. Only its own id,
  // the exam and the member differ.
  state.exam.attempts.push({ ...structuredClone(attempt), id: '69999', examId: 'exam-food', memberId: idOf('lina') })
  await page.goBack()
  // What is done stands last.
  await page.getByText('食品安全月度测验').waitFor({ state: 'detached' })
  // The attempt was added while the exam's page was open, so this also shows that the list asks
  // again after the return.
  await page.getByRole('button', { name: '筛选' }).tap()
  await page.getByRole('button', { name: '已参加', exact: true }).tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await page.locator('.list-item', { hasText: '食品安全月度测验' }).getByRole('button', { name: '考试记录' }).tap()
  await page.locator('.exam-records li').first().waitFor()
})

test('who marks an anonymous exam doesn’t learn whose paper it is', async () => {
  const { exam } = client.platform.state
  // Every exam is made anonymous; one left as it was could show a name and spoil the count below.
  for (const one of exam.exams) one.isAnonymous = true
  const page = await client.open('/task/todo', { as: 'sunli' })
  // count doesn't wait, so without this the check for the name would also pass on a page that is
  // still empty.
  await page.getByText('**').first().waitFor()
  expect(await page.getByText('李娜').count()).toBe(0)
})
