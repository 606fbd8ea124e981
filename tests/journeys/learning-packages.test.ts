import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { studyAPI } from '../../src/api/study'
import { studyToEnd } from '../../dev/platform/features/learningPackages/progress'
import { useClient } from '../client'

const client = useClient()
const { push } = studyAPI

const bodyOf = (path: string) =>
  client.platform.requests.filter(request => request.path === `/${path}`).map(({ body }) => body as Record<string, any>)
const packages = () => client.platform.state.learningPackages
const save = (page: Page) => page.locator('.mint-header').getByRole('button', { name: '保存' }).tap()
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true }).waitFor()

async function pickContents(page: Page, kind: string, title: string, picks: number) {
  await page.getByRole('button', { name: `+ ${kind}` }).tap()
  await heading(page, title)
  for (let index = 0; index < picks; index++) await page.getByRole('button', { name: '+ 添加' }).first().tap()
  await save(page)
  await heading(page, '编辑学习内容')
}

async function attach(page: Page, name: string) {
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: '添加附件' }).tap()
  await (await chooser).setFiles({ name, mimeType: 'application/octet-stream', buffer: Buffer.from('x') })
  await page.getByText(name).waitFor()
}

test('a director puts a package together over all its screens and publishes it', async () => {
  const page = await client.open('/director/packages', { as: 'wangqiang' })
  await page.getByText('新任主管必修包').waitFor()
  await client.picture(page, 'packages-list')
  await page.getByRole('button', { name: '新建学习包' }).tap()
  await heading(page, '推送学习包')
  await page.getByPlaceholder('请输入学习包名称').fill('店长加速营')
  await page.getByRole('button', { name: '去发布' }).tap()
  await page.getByText('必填项未填写').waitFor()

  await page.getByText('课程、专题、作业').tap()
  await heading(page, '编辑学习内容')
  await pickContents(page, '课程', '添加课程', 1)
  await pickContents(page, '专题', '添加专题', 1)
  await pickContents(page, '作业', '添加作业', 1)
  // What is in the package can't be picked again, and a reload loses nothing.
  await page.reload()
  await page.locator('article').nth(2).waitFor()
  expect(await page.locator('article').count()).toBe(3)
  await page.getByRole('button', { name: '+ 课程' }).tap()
  await page.getByRole('button', { name: '已添加' }).waitFor()
  expect(await page.getByRole('button', { name: '已添加' }).isDisabled()).toBe(true)
  await page.getByRole('button', { name: '返回' }).tap()
  for (const choice of await page.getByRole('button', { name: '选修' }).all()) await choice.tap()
  await client.picture(page, 'packages-contents')
  await save(page)
  await heading(page, '推送学习包')

  // Picked over three searches.
  await page.getByRole('button', { name: '+ 添加' }).tap()
  for (const name of ['张', '王', '李']) {
    await page.getByPlaceholder('请输入学员名称').fill(name)
    await page.getByRole('button', { name: '搜索', exact: true }).tap()
    await page.locator('.pick-row b').filter({ hasText: name }).first().waitFor()
    await expect
      .poll(async () => (await page.locator('.pick-row b').allInnerTexts()).every(text => text.includes(name)))
      .toBe(true)
    for (let index = 0; index < 4; index++) await page.getByRole('button', { name: '+ 添加' }).first().tap()
  }
  await page.getByText('已选 12 人').waitFor()
  await client.picture(page, 'packages-members')
  await save(page)
  await page.getByText('已选 12 人').waitFor()
  await attach(page, '复盘.PPTX')
  await attach(page, 'updfile.mp3')
  await page.getByRole('button', { name: '去发布' }).tap()
  await page.getByText('发布内容至少有一个是必修').waitFor()
  await client.picture(page, 'packages-form')

  await page.getByText('已选 3 项').tap()
  await page.getByRole('button', { name: '必修' }).first().tap()
  await save(page)
  await page.getByRole('button', { name: '去发布' }).tap()
  await heading(page, '发布学习包')
  await client.picture(page, 'packages-publish')
  const publish = page.locator('.mint-header').getByRole('button', { name: '发布' })
  await publish.evaluate(button => {
    ;(button as HTMLElement).click()
    ;(button as HTMLElement).click()
  })
  // The form is done with, too.
  await heading(page, '我推送的学习包')
  await page.getByText('店长加速营').waitFor()

  const sent = bodyOf(push.publish)
  expect(sent).toHaveLength(1)
  expect(JSON.parse(sent[0].audienceItems)).toHaveLength(12)
  expect(
    JSON.parse(sent[0].pushObjects).map((item: any) => [item.businessType, item.isRequired, item.sequence]),
  ).toEqual([
    [1, 1, 1],
    [2, 0, 2],
    [4, 0, 3],
  ])
  expect(JSON.parse(sent[0].attachments).map((file: any) => [file.name, file.attachmentType])).toEqual([
    ['复盘.PPTX', 1],
    ['updfile.mp3', 5],
  ])

  const learner = await client.open('/task/todo', { as: 'lina' })
  await learner.getByText('店长加速营').tap()
  await learner.getByText('已完成 0/3 项').waitFor()
})

test('a member goes on in a package where they are, and sees how far the others have got', async () => {
  const { state } = client.platform
  const {
    pushObjects: [{ businessId }],
    attachments,
  } = packages().find(({ id }) => id === '5102')!
  attachments.push({
    name: '海报.png',
    attachmentId: '9100',
    attachmentType: 2,
    contentType: 2,
    pushId: '5102',
    sequence: 1,
  })
  state.uploads.files.push({
    id: '9100',
    filename: '海报.png',
    path: 'uploads/9100',
    thumbnailPath: '',
    configId: 'default',
    size: 70,
    contentType: 'image/png',
  })
  state.uploads.contents.set(
    '9100',
    Buffer.from(
      'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
      'base64',
    ),
  )
  const page = await client.open('/director/learningPackage?id=5102&type=2', { as: 'lina' })
  await page.getByText('已完成 0/2 项').waitFor()
  await page.getByText('TA也在学').tap()
  await page.getByText('已学完100%').first().waitFor()
  await page.getByRole('button', { name: '完成率降序' }).tap()
  await page.getByText('已学完0%').first().waitFor()
  await page.getByRole('button', { name: '返回' }).tap()
  await page.getByRole('button', { name: '海报.png' }).tap()
  await expect
    .poll(() => client.platform.requests.some(({ path, status }) => path === '/files/uploads/9100' && status === 200))
    .toBe(true)
  await page.getByRole('button', { name: '关闭' }).tap()
  await page.getByRole('button', { name: '开始学习' }).tap()
  await expect.poll(() => page.url()).toContain(`/study/course/detail/${businessId}`)
  studyToEnd(state, businessId, state.members.members[0].id)
  await page.goBack()
  await page.getByText('已完成 1/2 项').waitFor()
})

test('a recommended course begins a package of its own; one whose members are missing can’t be saved', async () => {
  const before = structuredClone(packages().find(({ id }) => id === '5101'))
  const [course] = client.platform.state.resources.courses
  const page = await client.open('/director/learningPackage?id=5101&type=2', { as: 'wangqiang' })
  const edit = page.getByRole('link', { name: '编辑' })

  // Without its members the form stays away: saving would send it to nobody.
  client.platform.disturb({ path: push.audience, status: 500 })
  await edit.tap()
  await page.getByText('重新加载').waitFor()
  expect(await page.getByRole('button', { name: '保存' }).count()).toBe(0)
  await page.getByText('重新加载').tap()
  await page.getByText('已选 12 人').waitFor()
  await page.getByPlaceholder('请输入学习包名称').fill('改了一半')
  await page.getByRole('button', { name: '返回' }).tap()
  await page.getByRole('button', { name: '离开' }).tap()
  await edit.waitFor()

  await page.evaluate(id => {
    location.hash = `/study/course/detail/${id}`
  }, course.id)
  await page.getByRole('button', { name: '分享' }).tap()
  await page.getByRole('button', { name: '推给团队' }).tap()
  await page.getByText('已选 1 项').waitFor()
  expect(await page.getByText(/已选 \d+ 人/).count()).toBe(0)
  await page.getByPlaceholder('请输入学习包名称').fill('一门好课')
  // The server has it, but its answer gets lost.
  client.platform.disturb({ path: push.add, lose: true })
  const save = page.getByRole('button', { name: '保存' })
  await save.tap()
  await expect.poll(() => page.url()).toContain(`/study/course/detail/${course.id}`)

  expect(
    packages()
      .filter(({ name }) => name === '一门好课')
      .map(({ pushObjects }) => pushObjects.map(({ businessId }) => businessId)),
  ).toEqual([[course.id]])
  expect(packages().find(({ id }) => id === '5101')).toEqual(before)
})

test('limits are told, and nothing is sent or lost', async () => {
  const ended = packages().find(({ id }) => id === '5111')!
  ended.attachments = Array.from({ length: 10 }, (_file, index) => ({
    name: `资料${index}.pdf`,
    pushId: '5111',
    attachmentId: String(index),
    attachmentType: 1,
    contentType: 1,
    sequence: index + 1,
  }))
  ended.audience = Array.from({ length: 199 }, (_member, index) => ({
    id: `m${index}`,
    joinType: '5',
    joinId: `x${index}`,
    joinName: `学员${index}`,
    organizationName: '市场部',
  }))
  const page = await client.open('/director/packages', { as: 'wangqiang' })
  await page.getByText('十一月服务复盘').tap()
  await page.getByRole('link', { name: '编辑' }).tap()

  await page.getByRole('button', { name: '去发布' }).tap()
  await page.getByText('截止时间应大于当前时间').waitFor()
  await page.getByRole('button', { name: '添加附件' }).tap()
  await page.getByText('最多允许添加 10 个附件').waitFor()

  // Who has a package that is over keeps it.
  await page.getByText('已选 199 人').tap()
  await page.getByText('学员3', { exact: true }).waitFor()
  expect(await page.locator('.pick-row button').count()).toBe(0)
  await page.getByRole('button', { name: '返回' }).tap()

  await page.getByRole('button', { name: '+ 添加' }).tap()
  const [first, second] = [page.locator('.pick-row button').nth(0), page.locator('.pick-row button').nth(1)]
  await first.tap()
  await second.tap()
  await page.getByText('最多可添加200个学员').waitFor()
  await first.tap()
  await second.tap()
  expect([await first.innerText(), await second.innerText()]).toEqual(['+ 添加', '已添加'])
  await save(page)
  await page.getByText('已选 200 人').waitFor()
  expect([...bodyOf(push.edit), ...bodyOf(push.publish)]).toEqual([])
})
