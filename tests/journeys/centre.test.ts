import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { centreAPI } from '@engine/center/api'
import { canvasAPI } from '../../src/api/canvas'
import { useClient } from '../client'
import { drag } from '../touch'

const client = useClient()

const member = (account: string) => client.platform.state.members.members.find(other => other.account === account)!
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true })
const panel = (page: Page, title: string) =>
  page.locator('.e-panel', { has: page.getByRole('heading', { name: title }) })
const pull = (page: Page) => drag(page, { x: 180, y: 260 }, { x: 180, y: 520 })

test('everybody finds the pages of his roles; a tool of another role refuses', async () => {
  // An editor has put it on everybody's page.
  const own = client.platform.state.centre.pages['7300']
  own.layout = own.layout.replace('"key":"my-matchs"', '"role":["teacher"],"key":"class-notice"')
  const learner = await client.open('/home/center', { as: 'lina' })
  await learner.getByRole('heading', { name: '学员' }).waitFor()
  await learner.locator('.user-info').getByText('学习会员年...').waitFor()
  expect(await learner.getByRole('tab').count()).toBe(0)
  await client.picture(learner, 'centre-learner')
  await drag(learner, { x: 180, y: 700 }, { x: 180, y: 60 })
  await drag(learner, { x: 180, y: 700 }, { x: 180, y: 60 })
  await learner.getByText('我的竞赛').tap()
  await learner.getByText('暂无权限使用该应用').waitFor()

  const all = await client.open('/home/center', { as: 'gaoyuan' })
  await tab(all, '专家').waitFor()
  expect(await all.getByRole('tab').allTextContents()).toEqual(['学员', '主管', '班主任', '讲师', '专家'])
  await tab(all, '主管').tap()
  await all.getByText('本月团队学习时长').tap()
  await all.getByRole('radio', { name: '学分' }).tap()
  await expect
    .poll(() =>
      client.platform.requests.filter(({ path }) => path.endsWith(centreAPI.teamRank)).map(({ query }) => query.sort),
    )
    .toEqual(['1', '3'])
  await all.locator('.team-rank').getByText('周杰').waitFor()
  await client.picture(all, 'centre-ranking')
})

test('each figure of a learner’s card opens its records, the rest of the card the personal data', async () => {
  const page = await client.open('/home/center', { as: 'lina' })
  const card = page.locator('.user-info')
  for (const [figure, address] of [
    ['本月学习时长', '/profile/learnTime?range=2'],
    ['本月考试时长', '/profile/examTime?range=2'],
    ['本年学时', '/center/student/course/hours'],
    ['本年学分', '/center/student/course/credit'],
    ['积分', '/center/student/integral'],
    ['李娜', '/profile/info'],
  ]) {
    await card.getByText(figure).tap()
    await page.waitForURL(url => url.hash.startsWith(`#${address}`))
    await page.goBack()
    await card.waitFor()
  }
})

test('a marked paper leaves the badge; what the company changes shows after a pull', async () => {
  const page = await client.open('/home/center', { as: 'chenjing' })
  const badge = page.locator('.mode-icon .badge').first()
  const before = Number(await badge.textContent())
  expect(before).toBeGreaterThan(0)
  await page.getByText('学习任务').tap()
  await page.waitForURL(/task\/study/)
  const paper = client.platform.state.exam.attempts.find(
    ({ id, submitTime, isMarked }) => submitTime && !isMarked && Number(id) < 62_000,
  )!
  paper.isMarked = true
  await page.goBack()
  await expect.poll(() => badge.textContent()).toBe(String(before - 1))

  await tab(page, '班主任').tap()
  await panel(page, '我的班级').locator('article').nth(7).waitFor({ state: 'attached' })
  const own = client.platform.state.centre.pages['7302']
  const layout = JSON.parse(own.layout) as { renderList: Record<string, { extraParam: Record<string, unknown> }>[] }
  const list = layout.renderList.pop()!
  Object.assign(list.AppTeacherClassManagementList.extraParam, { lineCount: 2, i18n: { 'd-name': '带班一览' } })
  own.layout = JSON.stringify({ renderList: [list, ...layout.renderList] })
  // Panels that are still growing let go of a pull.
  await expect
    .poll(
      async () => {
        await pull(page)
        return panel(page, '带班一览')
          .locator('article')
          .nth(1)
          .waitFor({ timeout: 4000 })
          .then(
            () => true,
            () => false,
          )
      },
      { timeout: 30_000 },
    )
    .toBe(true)
  await expect.poll(() => panel(page, '带班一览').locator('article').count()).toBe(2)
  expect(await page.locator('.cube-item').first().getAttribute('class')).toContain('TeacherClassManagementList')
  await tab(page, '班主任').and(page.locator('[aria-selected="true"]')).waitFor()
})

test('classes tell what matters in their state; a failed list says so and can be tried again', async () => {
  client.platform.disturb({ path: centreAPI.myManageClass, status: 500 })
  const page = await client.open('/home/center', { as: 'chenjing' })
  await tab(page, '班主任').tap()
  const classes = panel(page, '我的班级')
  await classes.getByRole('button', { name: '重新加载' }).waitFor()
  expect(await classes.textContent()).not.toContain('(')
  await client.picture(page, 'centre-failed')
  await classes.getByRole('button', { name: '重新加载' }).tap()
  await classes.getByText('合格率85%').waitFor()
  const told = await classes
    .locator('article')
    .evaluateAll(rows => rows.map(row => [...row.querySelectorAll('.facts span')].map(text => text.textContent)))
  expect(told.map(texts => texts.length)).toEqual([2, 2, 2, 2, 2, 2, 0, 0])
  await classes.getByText('3条报名审核待处理').tap()
  await page.waitForURL(/classDetailsNew\/8705\?tabName=enlists/)
})

test('an expert’s entries are shown safely, praised, shared and, once asked, deleted', async () => {
  const page = await client.open('/home/center', { as: 'sunli' })
  await tab(page, '专家').tap()
  const entry = page.locator('.expert-entry').first()
  await entry.getByText('点赞(16)').tap()
  await entry.getByText('点赞(17)').waitFor()
  await entry.getByText('点赞(17)').tap()
  await entry.getByText('点赞(16)').waitFor()
  await client.picture(page, 'centre-expert')
  expect(await page.evaluate(() => 'hacked' in window)).toBe(false)

  const reveal = async () => {
    const { y, height } = (await entry.boundingBox())!
    await drag(page, { x: 330, y: y + height / 2 }, { x: 60, y: y + height / 2 })
  }
  await reveal()
  await client.picture(page, 'centre-expert-actions')
  await entry.getByRole('button', { name: '分享' }).tap()
  await page.getByText('请大家用手机访问').waitFor()
  await reveal()
  await entry.getByRole('button', { name: '删除' }).tap()
  await page.getByRole('dialog').getByRole('button', { name: '删除' }).tap()
  await page.locator('.expert-entry', { hasText: '门店陈列有哪些一看就会的要点？' }).waitFor({ state: 'detached' })
  expect(client.platform.state.ask.items.filter(({ memberId }) => memberId === member('sunli').id)).toHaveLength(6)
})

test('an own answer opens with its question; where nobody names that, the answer can’t be shared', async () => {
  const { items } = client.platform.state.ask
  const answer = items.find(({ memberId, type }) => memberId === member('sunli').id && type === 4)!
  const page = await client.open('/home/center', { as: 'sunli', shell: 'android' })
  await tab(page, '专家').tap()
  await page.locator('.expert-entry', { hasText: '讨论' }).getByText('先让他自己试一次').first().tap()
  await page.waitForURL(`**/dDetails/${answer.id}/**`)
  await page.getByRole('heading', { name: items.find(({ id }) => id === answer.questionId)!.title }).waitFor()
  await page.getByRole('button', { name: '更多' }).first().tap()
  await page.getByRole('button', { name: '微信好友' }).waitFor()

  const scanned = await client.open(`/dDetails/${answer.id}/2`, { as: 'sunli', shell: 'android' })
  await scanned.getByRole('button', { name: '更多' }).first().tap()
  await scanned.getByRole('button', { name: '编辑' }).waitFor()
  expect(await scanned.getByRole('button', { name: '微信好友' }).count()).toBe(0)
})

test('an expert is unfollowed where the list tells only that one follows', async () => {
  const page = await client.open('/home/center', { as: 'lina' })
  const row = panel(page, '谁在关注我')
    .locator('article', { has: page.getByRole('button') })
    .first()
  await row.scrollIntoViewIfNeeded()
  const { follows } = client.platform.state.ask
  const own = () => follows.filter(({ memberId }) => memberId === member('lina').id).length
  const before = own()
  await row.getByText('关注', { exact: true }).tap()
  await row.getByText('已关注').waitFor()
  await page.reload()
  await row.scrollIntoViewIfNeeded()
  await row.getByText('已关注').tap()
  await row.getByText('关注', { exact: true }).waitFor()
  expect(own()).toBe(before)
  await client.picture(page, 'centre-interests')
})

test('the card leaves the member’s id alone; guests have the default page, which gives way to the next member’s', async () => {
  const page = await client.open('/home/center')
  await page.getByText('登录 / 注册').waitFor()
  await page.getByText('设置', { exact: true }).waitFor()
  expect(client.platform.requests.filter(({ path }) => path.includes(canvasAPI.pageCenterConfig))).toHaveLength(0)
  await client.picture(page, 'centre-guest')
  await page.getByText('登录 / 注册').tap()
  await page.getByPlaceholder('账号').fill('wangqiang')
  await page.getByPlaceholder('密码', { exact: true }).fill('Oravel#2026')
  await page.getByRole('checkbox').check()
  await page.getByRole('button', { name: '登录', exact: true }).click()
  await tab(page, '主管').waitFor()
  await page.getByText('王强').waitFor()

  const lina = await client.open('/home/center', { as: 'lina' })
  await lina.locator('.user-info').getByText('陈列专员').waitFor()
  const user = () =>
    lina.evaluate(() => {
      const { $root } = (document.querySelector('#app') as any)._vnode.component.proxy
      return { ...$root.global.currentUser }
    })
  expect(await user()).toMatchObject({ id: member('lina').id, fullName: '李娜', rootOrganization: { id: 'org-root' } })
})

test('a preview link shows all pages and leaves the login alone', async () => {
  const page = await client.open('/home/center?preview=1&id=7399&organizationId=org-root&token=stolen', { as: 'lina' })
  await tab(page, '专家').waitFor()
  expect(page.url()).not.toContain('stolen')
  expect(await page.evaluate(() => localStorage.getItem('save_cookie'))).not.toContain('stolen')
  await tab(page, '讲师').tap()
  await panel(page, '在线课程').getByText('门店陈列五步法').first().waitFor()
  expect(client.platform.requests.filter(({ path }) => path.endsWith(centreAPI.lecturerCourseDetail))).toHaveLength(0)
})
