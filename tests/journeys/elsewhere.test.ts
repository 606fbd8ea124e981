/*
 * Checks what happens when a phone and the platform disagree: its clock is wrong, or something was
 * changed elsewhere after the page was loaded. The second phone is either another page opened for
 * the same member or a direct change to the platform's state. Such a change must come after the
 * page has loaded, since a page opened later would simply show the new state.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { useClient } from '../client'

const client = useClient()
const lina = () => client.platform.state.members.members.find(({ account }) => account === 'lina')!.id
const day = 86_400_000

test.each([
  ['ahead', day],
  ['behind', -day],
])('a phone whose clock is a day %s shows what is on today', async (_, shift) => {
  const page = await client.open('about:blank', { as: 'lina' })
  // Only the current time is shifted: new Date() without arguments and Date.now(). A date built
  // from a given value stays exact, so times sent by the platform keep their meaning.
  await page.addInitScript(shift => {
    const RealDate = Date
    window.Date = class extends RealDate {
      constructor(...parts: []) {
        super(...((parts.length ? parts : [RealDate.now() + shift]) as []))
      }
      static now() {
        return RealDate.now() + shift
      }
    } as DateConstructor
  }, shift)
  // The path's length goes into the query to make the address differ before the hash, which forces
  // a full load: /activity/centre has 16 characters and becomes /?16#/activity/centre.
  const go = (path: string) => page.goto(`${client.platform.origin}/?${path.length}#${path}`)

  await go('/activity/centre')
  await page.getByText('一线店长圆桌：年末冲刺怎么排班').waitFor()
  await go('/class/calendar/8705')
  await page.getByText('面授：陈列动线设计').waitFor()
  await go('/classdetails/8705')
  await page.getByRole('button', { name: '扫码签到' }).waitFor()
  // It begins while the page waits.
  const exam = client.platform.state.exam.exams.find(({ id }) => id === 'exam-food')!
  // Starts four seconds from now by the test's own clock, not the phone's. The start button has to
  // appear without a reload.
  Object.assign(exam, { startTime: Date.now() + 4000, endTime: Date.now() + day / 2 })
  await go(`/activity/basic/exam/${exam.id}`)
  await page.getByRole('button', { name: '开始考试' }).waitFor()
  const { items } = client.platform.state.ask
  const question = items[0]
  // The newest reply comes first.
  items.find(({ questionId }) => questionId === question.id)!.createTime = Date.now()
  await go(`/qDetails/${question.id}/1`)
  await page.getByText(question.title).waitFor()
  await expect.poll(() => page.locator('time').first().innerText()).toMatch(/^今天/)
})

/** Of the second kind nobody tells when it was handed in. */
test.each([0, 1])('homework that another phone has handed in is not replaced without a word (%i)', async kind => {
  const task = client.platform.state.homework.tasks[kind]
  // Undefined until this member has handed in something for the task.
  const stored = () =>
    client.platform.state.homework.works.find(work => work.taskId === task.id && work.memberId === lina())?.contentTxt
  async function write(words: string) {
    const page = await client.open(`/workDetails/null/${task.id}?memberId=${lina()}`, { as: 'lina' })
    await page.getByRole('button', { name: '写作业' }).tap()
    await page.getByRole('textbox', { name: '写下你的作业内容' }).fill(words)
    return page
  }
  const submit = (page: Page) => page.getByRole('button', { name: '提交' }).tap()
  // Both phones open the form before either submits, so the second knows nothing of the first
  // one's work.
  const [first, second] = [await write('第一台手机'), await write('第二台手机')]
  await submit(first)
  await first.getByText('作业已提交').waitFor()

  await submit(second)
  const question = second.getByRole('dialog')
  // Cancelling must leave the first phone's work in place; only the answer 替换 in the second round
  // may overwrite it.
  await question.getByRole('button', { name: '取消' }).tap()
  await question.waitFor({ state: 'hidden' })
  expect(stored()).toContain('第一台')
  await submit(second)
  await question.getByRole('button', { name: '替换' }).tap()
  await second.getByText('作业已提交').waitFor()
  expect(stored()).toContain('第二台')
})

test('what another phone has done meanwhile shows as done', async () => {
  const { id } = client.platform.state.competitions.items[1]
  const phones = [
    await client.open(`/match/detail/${id}`, { as: 'lina' }),
    await client.open(`/match/detail/${id}`, { as: 'lina' }),
  ]
  for (const phone of phones) await phone.getByRole('button', { name: '立即报名' }).waitFor()
  // The second phone still offers to sign up although the first has done so. Its tap must end in
  // the signed-up state, not in an error.
  for (const phone of phones) {
    await phone.getByRole('button', { name: '立即报名' }).tap()
    await phone.getByRole('button', { name: '取消报名' }).waitFor()
  }

  // A function, because the list is replaced by a new array below; a kept reference would go on
  // showing the old one.
  const notices = () => client.platform.state.messages.notices[lina()]
  const [gone, left] = notices()
  const page = await client.open('/notice', { as: 'lina' })
  await page.getByRole('button', { name: '编辑' }).tap()
  for (const index of [0, 1]) await page.getByRole('checkbox').nth(index).tap()
  // One of the two ticked notices disappears behind the page's back. Deleting both must still
  // remove the other.
  client.platform.state.messages.notices[lina()] = notices().filter(notice => notice !== gone)
  await page.getByRole('button', { name: /^删除/ }).tap()
  await page.getByRole('dialog').getByRole('button', { name: '删除' }).tap()
  await expect.poll(() => notices().includes(left)).toBe(false)
  await page.getByText(left.subject).waitFor({ state: 'hidden' })
})

test('an answer to a question that was deleted meanwhile stays, and the reason is told', async () => {
  const { ask } = client.platform.state
  const question = ask.items[2]
  const page = await client.open(`/qDetails/${question.id}/1`, { as: 'lina' })
  await page.getByText('写回复').tap()
  await page.getByRole('textbox').fill('在资料库里')
  // Removed only after the reply is typed, so the page learns of it from the answer to its send.
  ask.items.splice(ask.items.indexOf(question), 1)
  await page.getByRole('button', { name: '发布' }).tap()
  await page.getByText('内容已不存在').waitFor()
  expect(await page.getByRole('textbox').innerText()).toContain('在资料库里')
})
