import { expect, test } from 'vitest'
import { classLifeAPI } from '../../src/api/classLife'
import { commentAPI } from '../../src/api/comment'
import { useClient } from '../client'

const client = useClient()
const running = '8705'

test('the menu of a class leads to its rankings, photos, files, medals and discussion', async () => {
  const page = await client.open(`/classdetails/${running}`, { as: 'lina' })
  await page.getByRole('button', { name: '排行榜' }).tap()
  await page.locator('.rank').first().waitFor()
  await client.picture(page, 'class-ranking')
  await page.getByText('小组发言').tap()
  await expect.poll(() => page.locator('.rank').count()).toBe(4)
  await page.goBack()

  await page.getByRole('button', { name: '班级相册' }).tap()
  await page.getByRole('button', { name: '分组破冰 1' }).waitFor()
  await client.picture(page, 'class-album')
  await page.getByRole('button', { name: '分组破冰 1' }).tap()
  await page.getByText('2/41').waitFor()
  await page.reload()
  await page.getByText('2/41').waitFor()
  await page.getByRole('button', { name: '陈列演练 1' }).tap()
  await page.getByText('3/41').waitFor()
  await client.picture(page, 'class-photo')
  await page.goBack()
  await page.goBack()

  await page.getByRole('button', { name: '班级文件' }).tap()
  await page.getByText('带店计划模板.pdf').waitFor()
  await client.picture(page, 'class-files')
  await page.goBack()

  await page.getByRole('button', { name: '勋章墙' }).tap()
  await page.getByText('第二阶段：带好一个班...').waitFor()
  await client.picture(page, 'class-medals')
  await page.goBack()

  await page.getByRole('button', { name: '班级讨论' }).tap()
  await page.getByPlaceholder(/./).fill('周五一起拼车去参访吗？')
  await page.getByRole('button', { name: '发送' }).tap()
  await page.locator('.comment-item').getByText('周五一起拼车去参访吗？').waitFor()
  await client.picture(page, 'class-discuss')
  expect(client.platform.state.comments.at(-1)).toMatchObject({ businessId: running, businessType: 4 })
})

test('who debates is counted once, with words that could be posted, and a group is clocked in by its leader', async () => {
  const {
    classWork,
    classLife,
    comments,
    members: { members },
  } = client.platform.state
  const activity = (kind: number) => classWork.activities.find(({ businessType }) => businessType === kind)!.id
  const debate = activity(10)
  const own = `${debate}/${members.find(({ account }) => account === 'lina')!.id}`
  const page = await client.open(`/classdetails/${running}`, { as: 'lina', viewport: { width: 375, height: 3000 } })
  await page.getByText('辩论：促销价要不要写在门口').tap()
  await page.getByRole('heading', { name: '辩论：促销价要不要写在门口' }).waitFor()
  await page.setViewportSize({ width: 375, height: 812 })
  await page.getByRole('button', { name: /正方/ }).tap()
  const bar = page.getByPlaceholder(/./)
  const send = page.getByRole('button', { name: '发送' })
  await bar.fill('要写😀')
  await send.tap()
  await page.getByText('不能输入表情符号').waitFor()
  expect(classLife.sides.has(own)).toBe(false)
  await bar.fill('要写，顾客一眼就能看到')
  client.platform.disturb({ path: commentAPI.comment, status: 500 })
  await send.tap()
  await expect.poll(() => classLife.sides.get(own)).toBe(1)
  await page.getByText('发送失败，内容已保留，请重试').waitFor()
  expect(await bar.inputValue()).toBe('要写，顾客一眼就能看到')
  const asked = () => client.platform.requests.filter(({ path }) => path.endsWith(classLifeAPI.debateSide)).length
  const before = asked()
  await bar.focus()
  await send.tap()
  await page.locator('.comment-item').getByText('要写，顾客一眼就能看到').waitFor()
  expect(asked()).toBe(before)
  expect(comments.filter(({ businessId }) => businessId === debate)).toHaveLength(1)
  await client.picture(page, 'class-debate')

  await page.evaluate(
    path => {
      location.hash = path
    },
    `#/class/groupDiscuss/${running}/${activity(2)}`,
  )
  await page.getByRole('button', { name: '打卡' }).tap()
  await page.getByRole('button', { name: '批量打卡' }).tap()
  await page.getByRole('checkbox').first().tap()
  await client.picture(page, 'class-clock-in')
  await page.getByRole('button', { name: '批量打卡（1）' }).tap()
  await page.getByText('已为 1 人打卡').waitFor()
})

test('a vote counts once and then shows its result', async () => {
  const page = await client.open(`/class/list/${running}`, { as: 'lina' })
  await page.getByText('下一次门店参访去哪里').tap()
  await page.getByRole('radio', { name: '静安寺店' }).tap()
  await page.getByRole('button', { name: '提交投票' }).tap()
  await page.getByText('请回答第2题').waitFor()
  await page.getByRole('checkbox', { name: '晨会' }).tap()
  await page.getByRole('button', { name: '提交投票' }).tap()
  await page.getByText('参与人数 13').waitFor()
  await client.picture(page, 'class-vote')
  expect(await page.getByRole('button', { name: '提交投票' }).count()).toBe(0)
})

test('a vote whose options were swapped meanwhile counts for none of them', async () => {
  const { votes } = client.platform.state.classLife
  const page = await client.open(`/class/list/${running}`, { as: 'lina' })
  await page.getByText('下一次门店参访去哪里').tap()
  await page.getByRole('radio', { name: '静安寺店' }).tap()
  await page.getByRole('checkbox', { name: '晨会' }).tap()
  const [
    {
      questions: [{ questionAttrs: options }],
      answers,
    },
  ] = votes
  ;[options[0].value, options[1].value] = [options[1].value, options[0].value]
  await page.getByRole('button', { name: '提交投票' }).tap()
  await page.getByText('投票内容刚刚有修改').waitFor()
  expect(answers.size).toBe(12)
  await expect.poll(() => page.getByRole('radio', { checked: true }).count()).toBe(0)
})

test('the tabs of the position are left by one step, its manual opens', async () => {
  const page = await client.open(`/class/file/${running}`, { as: 'lina' })
  await page.getByText('带店计划模板.pdf').waitFor()
  await page.evaluate(() => {
    location.hash = '#/profile/jobs/job'
  })
  await page.getByText('门店店长').waitFor()
  await client.picture(page, 'job')
  await page.getByRole('tab', { name: '岗位进度' }).tap()
  await page.locator('h3').first().waitFor()
  await client.picture(page, 'job-progress')
  await page.getByRole('tab', { name: '我的岗位' }).tap()
  await page.getByRole('button', { name: '岗位说明书' }).tap()
  await page.locator('canvas').first().waitFor()
  await page.goBack()
  await page.getByRole('tab', { name: '我的岗位' }).waitFor()
  await page.goBack()
  await page.getByText('带店计划模板.pdf').waitFor()
})

test('a lecturer’s list of courses begins as its panel is set up, and can be searched', async () => {
  const config = encodeURIComponent(
    '{"lAppOLineCount":5,"order":"1","orderField":2,"studyCount":true,"courseScore":true}',
  )
  const page = await client.open(`/center/lecturer/online/1?config=${config}`, { as: 'zhaoming' })
  const courses = page.locator('.course')
  await courses.nth(4).waitFor()
  await client.picture(page, 'lecturer-courses')
  await page.getByPlaceholder(/./).fill(' 陈列 ')
  await courses.getByText('新员工入职第一课').waitFor({ state: 'detached' })
  await courses.getByText(/陈列/).first().waitFor()
  expect(client.platform.requests.filter(({ path }) => path.endsWith('course-detail')).at(-1)?.query).toMatchObject({
    name: '陈列',
  })
})
