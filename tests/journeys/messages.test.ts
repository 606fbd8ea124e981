import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { widgetAPI } from '@packages/service/api'
import { findCourse, sectionsOf } from '../../dev/platform/features/courseStudy/content'
import { progressOf } from '../../dev/platform/features/courseStudy/progress'
import { messageApi } from '../../src/api/message'
import { showWidgets, useClient } from '../client'
import { drag } from '../touch'

const client = useClient()
/** A home with nothing but the member's tasks and to-dos. */
const home = () => showWidgets(client.platform, 'AppStudyTasks', 'AppTodoTasks')

const member = (account: string) => client.platform.state.members.members.find(one => one.account === account)!.id
const asked = (path: string) => client.platform.requests.filter(request => request.path.includes(path))
const widget = (page: Page, title: string) => page.locator('.widget-frame', { hasText: title })

test('tasks on a home: what is done leaves the list at the next pull; a failure is told, a guest asked for nothing', async () => {
  client.platform.disturb({ path: widgetAPI.studyTasks, status: 500 })
  const page = await client.open(home(), { as: 'lina' })
  const tasks = widget(page, '学习任务')
  await tasks.getByRole('button', { name: '重新加载' }).tap()
  await tasks.getByText('门店陈列五步法').waitFor()
  expect(await tasks.locator('.study-task').count()).toBe(3)
  expect(await tasks.locator('.entry').innerText()).toBe('全部 10+ ')

  const { state } = client.platform
  for (const { id } of sectionsOf(findCourse(state, state.resources.courses[0].id)))
    progressOf(state, member('lina'), id).finishStatus = 2
  await drag(page, { x: 180, y: 420 }, { x: 180, y: 700 })
  await tasks.getByText('门店陈列五步法').waitFor({ state: 'detached' })
  await tasks.getByText('食品安全月度测验').tap()
  await page.waitForURL(/exam-food/)

  const requests = () => asked(widgetAPI.studyTasks).length + asked(widgetAPI.todos).length
  const before = requests()
  const guest = await client.open(home())
  await widget(guest, '学习任务').getByText('还没有内容').waitFor()
  expect(requests()).toBe(before)
})

test('to-dos that can’t be had are asked for again; where there are none the process centre’s show, and a tap explains', async () => {
  client.platform.disturb({ path: widgetAPI.todos, status: 500 })
  client.platform.disturb({ path: 'myProcessTaskList', status: 500 })
  const page = await client.open(home(), { as: 'zhoujie' })
  const todos = widget(page, '我的待办')
  await todos.getByRole('button', { name: '重新加载' }).tap()
  await todos.getByText('全部 3 项').waitFor()
  await todos.getByText('年度培训需求确认').first().tap()
  await page.getByRole('dialog').getByText('流程待办请在电脑端处理').waitFor()
})

test('to-dos: a slow empty tab leaves the next one alone; its pages come to an end; after new ones have come the right paper reads as marked', async () => {
  client.platform.disturb({ path: messageApi.satisfiedResearchs, delay: 1500 })
  const page = await client.open('/agency', { as: 'sunli' })
  await page.getByRole('tab', { name: '评卷' }).tap()
  const cards = page.locator('.progress-bar')
  await cards.first().waitFor()
  await page.waitForTimeout(1500)
  expect(await cards.count()).toBe(10)
  await client.picture(page, 'messages-papers')

  const { attempts } = client.platform.state.exam
  const newest = attempts.find(({ id }) => id === '62000')!
  const paper = attempts.find(({ id }) => id === '62002')!
  const names = cards.getByText('参考人员')
  const own = await names.nth(2).innerText()
  attempts.push({ ...structuredClone(newest), id: '62900', submitTime: Date.now() })
  await drag(page, { x: 180, y: 200 }, { x: 180, y: 500 })
  await expect.poll(() => names.nth(3).innerText()).toBe(own)

  await cards.nth(3).getByText('点击评卷').tap()
  const marks = page.getByLabel('打分')
  await marks.first().waitFor()
  for (let index = 0; index < (await marks.count()); index++) await marks.nth(index).fill('1')
  await page.getByRole('button', { name: '提交评卷' }).tap()
  await page.locator('.van-dialog').getByRole('button', { name: '确定' }).tap()
  await page.getByText('已评阅').waitFor()
  expect(await cards.filter({ hasText: '已评阅' }).getByText('参考人员').innerText()).toBe(own)
  expect([paper.isMarked, await page.getByText('已评阅').count()]).toEqual([true, 1])

  // The marked one is still on show, and none was skipped for it.
  while ((await cards.count()) < 26) await drag(page, { x: 180, y: 700 }, { x: 180, y: 150 })
  await drag(page, { x: 180, y: 700 }, { x: 180, y: 150 })
  expect(await cards.count()).toBe(26)
})

test('mentions: only what is selected goes, none below is skipped, and the marks fall', async () => {
  const page = await client.open('/home', { as: 'lina' })
  const red = () => page.evaluate(() => window.clientStore().state.home.homeRedNumber)
  await page.waitForFunction(() => window.clientStore().state.home.homeRedNumber === 11)
  await page.evaluate(() => {
    location.hash = '#/message'
  })
  await page.getByText('@我的').tap()
  const rows = page.locator('.message')
  await rows.first().waitFor()
  await page.getByRole('button', { name: '编辑' }).tap()
  await page.getByRole('button', { name: '全选' }).tap()
  await page.getByRole('button', { name: '删除（20）' }).waitFor()
  await client.picture(page, 'messages-selected')

  const { mentions } = client.platform.state.messages
  const own = member('lina')
  const left = mentions[own].slice(20)
  mentions[own].unshift({ ...left[0], id: '99', subject: '刚刚 @你 的一条', isRead: false })
  await drag(page, { x: 180, y: 200 }, { x: 180, y: 500 })
  await page.getByText('刚刚 @你 的一条').waitFor()
  await page.getByRole('button', { name: '删除（19）' }).tap()
  await page.getByRole('dialog').getByRole('button', { name: '删除' }).tap()
  await page.waitForFunction(() => document.querySelectorAll('.message').length === 6)
  expect(mentions[own].map(({ id }) => id)).toEqual(['99', expect.any(String), ...left.map(({ id }) => id)])

  await page.getByRole('button', { name: '完成' }).tap()
  expect(await red()).toBe(8)
  await page.getByText('刚刚 @你 的一条').tap()
  await page.waitForFunction(() => window.clientStore().state.home.homeRedNumber === 7)
  await page.goBack()
  await page.locator('.message.read', { hasText: '刚刚' }).waitFor()
})

test('a message runs no script, and its links open beside the client, however soon they are tapped', async () => {
  const [letter] = client.platform.state.messages.notices[member('lina')]
  const page = await client.open(`/message/details/${letter.id}`, { as: 'lina' })
  await page.context().route('https://news.example.com/**', route => route.fulfill({ body: 'there' }))
  const opened = page.context().waitForEvent('page')
  await page.getByText('零售观察').tap()
  await (await opened).waitForURL('https://news.example.com/manual')
  expect(await page.evaluate(() => 'hacked' in window)).toBe(false)
  await page.getByText('完整手册见').waitFor()
})
