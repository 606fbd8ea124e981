import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { homeworkAPI } from '../../src/api/homework'
import { useClient } from '../client'

const client = useClient()

const text = (page: Page) => page.getByRole('textbox', { name: '写下你的作业内容' })
const own = () => client.platform.state.members.members[0].id
const stored = (taskId: string) =>
  client.platform.state.homework.works.find(work => work.taskId === taskId && work.memberId === own())

test('what is typed outlives the page and a refusal; the reviewer’s score reaches the learner', async () => {
  const [task, other] = client.platform.state.homework.tasks
  const address = (id: string) => `/workDetails/null/${id}?memberId=${own()}`
  const page = await client.open(address(task.id), { as: 'lina' })
  const root = client.platform.origin
  await page.getByRole('button', { name: '写作业' }).tap()
  await page.getByPlaceholder('请输入标题').fill('早会改进')
  await text(page).fill('把早会从二十分钟缩短到十分钟。')
  await page.getByText('草稿已自动保存').waitFor()

  await page.goto('about:blank')
  await page.goto(`${root}/#${address(other.id)}`)
  await page.getByRole('button', { name: '写作业' }).tap()
  await text(page).waitFor()
  expect((await text(page).innerText()).trim()).toBe('')
  await page.goto('about:blank')
  await page.goto(`${root}/#${address(task.id)}`)
  await page.getByRole('button', { name: '写作业' }).tap()
  await expect.poll(() => text(page).innerText()).toContain('十分钟')
  await client.picture(page, 'homework-edit')

  const { exam } = client.platform.state
  const { now } = exam
  exam.now = () => task.endTime + 1
  await page.getByRole('button', { name: '提交' }).tap()
  await page.getByText('不在作业提交时间内').waitFor()
  expect(stored(task.id)).toBeUndefined()
  exam.now = now
  await page.getByRole('button', { name: '提交' }).tap()
  await page.getByRole('button', { name: '修改作业' }).waitFor()
  expect(stored(task.id)).toMatchObject({ title: '早会改进', contentTxt: expect.stringContaining('十分钟') })

  // Typed since, it wins over what was handed in.
  await page.getByRole('button', { name: '修改作业' }).tap()
  await text(page).fill('第二版')
  await page.goBack()
  await page.getByRole('button', { name: '修改作业' }).tap()
  await expect.poll(() => text(page).innerText()).toContain('第二版')

  const reviewer = await client.open('/agency', { as: 'chenjing' })
  await reviewer.getByRole('tab', { name: '作业' }).tap()
  await reviewer.getByRole('button', { name: task.name }).tap()
  await reviewer.getByText('把早会从二十分钟缩短到十分钟。').waitFor()
  await reviewer.getByRole('button', { name: '评阅' }).tap()
  await reviewer.getByPlaceholder('暂无成绩').fill('很好')
  await reviewer.getByRole('button', { name: '提交' }).tap()
  await reviewer.getByText('得分请输入').waitFor()
  await reviewer.getByPlaceholder('暂无成绩').fill('8.5')
  await reviewer.getByPlaceholder('请输入评语').fill('数字很有说服力')
  client.platform.disturb({ path: homeworkAPI.review, status: 500 })
  await reviewer.getByRole('button', { name: '提交' }).tap()
  await expect.poll(() => reviewer.getByPlaceholder('请输入评语').inputValue()).toBe('数字很有说服力')
  await reviewer.getByRole('button', { name: '提交' }).tap()
  await reviewer.getByText('8.5 分').waitFor()

  await page.goBack()
  await page.getByText('8.5 分').waitFor()
  await page.getByText('数字很有说服力').waitFor()
  expect(await page.getByRole('button', { name: '修改作业' }).count()).toBe(0)
  await client.picture(page, 'homework-reviewed')

  // Of some works nothing is told but what they hold: they can be changed all the same.
  await page.goto('about:blank')
  await page.goto(`${root}/#${address(other.id)}`)
  await page.getByRole('button', { name: '写作业' }).tap()
  await text(page).fill('另一份')
  await page.getByRole('button', { name: '提交' }).tap()
  await page.getByRole('button', { name: '修改作业' }).tap()
  await text(page).fill('另一份，改过')
  await page.getByRole('button', { name: '提交' }).tap()
  await expect.poll(() => stored(other.id)?.contentTxt).toContain('改过')
})

test('a reviewer reads a work safely, with its files; others don’t see it', async () => {
  const { id, taskId } = client.platform.state.homework.works[0]
  const address = `/workDetails/${id}/${taskId}?isAudit=true&edit=false`
  const page = await client.open(address, { as: 'chenjing' })
  await page.getByText('早餐专区').waitFor()
  expect(await page.evaluate(() => (window as unknown as { hurt?: number }).hurt)).toBeUndefined()
  await page.getByRole('button', { name: 'library.pdf' }).last().tap()
  await page.getByRole('dialog').locator('canvas').first().waitFor()
  await page.getByRole('button', { name: '关闭' }).tap()
  await page.getByRole('tab', { name: '作业要求' }).tap()
  await page.getByRole('button', { name: '现场照片.RAR' }).tap()
  await page.getByText('暂不支持rar查看').waitFor()

  const stranger = await client.open(address, { as: 'wangqiang' })
  await stranger.getByText('您没有查看权限').waitFor()
  expect(await stranger.getByText('早餐专区').count()).toBe(0)
})
