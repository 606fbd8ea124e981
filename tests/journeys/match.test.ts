import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { matchApi } from '../../src/api/match'
import { useClient } from '../client'

const client = useClient()
const { act } = client

const competition = (index: number) => client.platform.state.competitions.items[index]
const work = (index: number) => client.platform.state.competitions.works[index]
const member = (account: string) => client.platform.state.members.members.find(one => one.account === account)!.id
const scores = () => client.platform.state.matches.scores.filter(({ memberId }) => memberId === member('chenjing'))
const titled = (page: Page, title: string) => page.locator('.mint-header', { hasText: title }).waitFor()

test('each address shows its own competition or work, and a sign-up goes to the one on show', async () => {
  const page = await client.open(`/match/detail/${competition(0).id}`, { as: 'gaoyuan' })
  await page.getByText('展开').tap()
  const [outside] = await Promise.all([page.waitForEvent('popup'), page.getByText('拍摄指南').tap()])
  // A page behind another one draws once a second.
  await outside.close()
  await page.getByText(work(0).name).tap()
  await page.locator('video').waitFor()
  await page.getByRole('button', { name: '点赞 0' }).dblclick()
  await page.getByRole('button', { name: '点赞 1' }).waitFor()

  await page.getByText(work(3).name).tap()
  await titled(page, work(3).name)
  await page.getByRole('button', { name: '打开作品' }).tap()
  // A step back closes one thing: the enlarged picture, not the work below it.
  await page.locator('.file-pop img').tap()
  await page.locator('.van-image-preview').waitFor()
  await page.goBack()
  await page.locator('.van-image-preview').waitFor({ state: 'hidden' })
  expect(await page.locator('.file-pop:not(.file-pop-leave-active)').count()).toBe(1)
  await page.getByRole('button', { name: '关闭' }).tap()
  await page.goBack()
  await titled(page, work(0).name)
  await page.goBack()
  // The works on show know the new like.
  await page
    .locator('.work', { hasText: work(0).name })
    .getByText('1', { exact: true })
    .waitFor()

  await page.evaluate(
    path => {
      location.hash = path
    },
    `/match/detail/${competition(2).id}`,
  )
  await titled(page, competition(2).name)
  client.platform.disturb({ path: `${matchApi.matchSignup}$`, method: 'POST', lose: true })
  await page.getByRole('button', { name: '立即报名' }).dblclick()
  await page.getByText('报名待审核').waitFor()
  expect(client.platform.state.matches.registrations.filter(({ memberId }) => memberId === member('gaoyuan'))).toEqual([
    { competitionId: competition(2).id, memberId: member('gaoyuan'), reviewStatus: 0 },
  ])

  const joined = await client.open('/match/my-join', { as: 'lina' })
  await joined.getByText(competition(0).name).tap()
  await joined.getByText('86人参与').waitFor()
  await joined.getByRole('button', { name: '取消报名' }).tap()
  await joined.locator('.van-dialog__confirm').tap()
  await joined.getByText('85人参与').waitFor()
  await joined.goBack()
  await joined.getByText('共计 3 个').waitFor()
})

test('comments: none is lost or shown twice, refused words stay in the editor, a work keeps its own', async () => {
  const page = await client.open(`/match/detail/${competition(0).id}`, { as: 'lina' })
  const rows = page.locator('.comment-item')
  const more = page.getByRole('button', { name: '查看更多' })
  await rows.nth(9).waitFor()
  await rows.first().getByRole('button', { name: '赞', exact: true }).tap()
  await rows.first().getByRole('button', { name: '已赞' }).tap()
  await rows.first().getByRole('button', { name: '赞', exact: true }).waitFor()
  await rows.nth(5).getByRole('button', { name: '删除' }).tap()
  await page.locator('.van-dialog__confirm').tap()
  await expect
    .poll(() => client.platform.state.comments.filter(({ businessId }) => businessId === competition(0).id).length)
    .toBe(24)
  await page.locator('.van-dialog').waitFor({ state: 'hidden' })
  await more.tap()
  await rows.nth(19).waitFor()
  await more.tap()
  await rows.nth(23).waitFor()
  const texts = await rows.locator('p').allTextContents()
  expect([texts.length, new Set(texts).size]).toEqual([24, 24])

  const write = async (text: string) => {
    await page.getByRole('textbox').fill(text)
    await page.getByRole('button', { name: '发布' }).tap()
  }
  await page.evaluate(
    path => {
      location.hash = path
    },
    `/match/worksDetail/${work(0).id}`,
  )
  await titled(page, work(0).name)
  await page.getByRole('link', { name: '写评论' }).tap()
  await write('   ')
  await page.getByText('请输入内容').waitFor()
  await write('有人代考吗')
  await page.getByText('内容含有敏感词').waitFor()
  expect(await page.getByRole('textbox').textContent()).toBe('有人代考吗')
  client.platform.state.ask.reviewed.add(member('lina'))
  await write('等待审核的评论')
  await page.getByText('审核通过后显示').waitFor()
  client.platform.state.ask.reviewed.clear()
  await page.getByRole('link', { name: '写评论' }).tap()
  await write('叠得真快')
  await rows.getByText('叠得真快').waitFor()
  await page.reload()
  await rows.getByText('叠得真快').waitFor()
  expect(await rows.count()).toBe(6)
})

test('jurors score by number and by table and may change it; nobody else can, and nobody when judging is over', async () => {
  const page = await client.open('/profile/match/judges', { as: 'chenjing' })
  await page.getByText(work(0).name).tap()
  await page.getByRole('button', { name: '评分', exact: true }).tap()
  const field = page.getByRole('textbox')
  await field.pressSequentially('12')
  expect(await field.inputValue()).toBe('10')
  await field.fill('0')
  await page.getByRole('button', { name: '确定' }).tap()
  await page.getByText('评分成功', { exact: true }).waitFor()
  await page.getByText('我的评分 0').waitFor()
  expect(scores()).toContainEqual({ entryId: work(0).entries[1].id, memberId: member('chenjing'), score: 0 })
  await page.goBack()
  await page
    .locator('.work', { hasText: work(0).name })
    .getByText('我的评分 0')
    .waitFor()

  await page.getByText(work(4).name).tap()
  await page.getByRole('button', { name: '评分', exact: true }).tap()
  const submit = page.getByRole('button', { name: '提交' })
  await page.getByRole('radio', { name: 'A、[30分]' }).first().tap()
  await submit.tap()
  await page.getByText('请先完成“内容”第 3 题').waitFor()
  for (const item of ['结构清楚', '借鉴意义']) {
    await page.getByRole('button', { name: item }).tap()
    await page.getByRole('radio', { name: 'A、[20分]' }).last().tap()
  }
  await page.getByRole('radio', { name: 'B、[22.5分]' }).last().tap()
  await page.getByRole('textbox').fill('讲得真好')
  await client.picture(page, 'match-score-table')
  await submit.tap()
  await page.getByText('我的评分 92.5').waitFor()
  // What was answered is there again; emptied, it is no answer.
  await page.getByRole('button', { name: '修改评分' }).tap()
  expect(await page.getByRole('textbox').inputValue()).toBe('讲得真好')
  await page.getByRole('textbox').fill('')
  await submit.tap()
  await page.getByText('请先完成“表达”第 2 题').waitFor()
  await page.getByRole('textbox').fill('再接再厉')
  await act('endJudging')
  await submit.tap()
  await page.getByText('评审时间已结束').waitFor()
  await titled(page, work(4).name)

  const other = await client.open(`/match/worksDetail/${work(4).id}?isJudges=1`, { as: 'lina' })
  await other.getByRole('button', { name: '评分', exact: true }).tap()
  await other.getByText('您没有查看权限').waitFor()
  expect(client.platform.state.matches.scores.some(({ memberId }) => memberId === member('lina'))).toBe(false)
})

test('a work is renamed until a juror has scored it', async () => {
  const page = await client.open('/profile/match/works', { as: 'lina' })
  const { id, name, entries } = work(3)
  const row = (text: string) => page.locator('article', { hasText: text })
  await row(name).getByRole('button', { name: '编辑' }).tap()
  const field = page.getByPlaceholder('给作品命个名吧')
  await expect.poll(() => field.inputValue()).toBe(name)
  await field.fill('雨天门口的春节橱窗')
  await client.picture(page, 'match-edit-work')
  client.platform.disturb({ path: `${matchApi.ownWorks}/${id}$`, method: 'PUT', lose: true })
  await page.getByRole('button', { name: '确认' }).tap()
  await row('雨天门口的春节橱窗').waitFor()
  await page.reload()
  await row('雨天门口的春节橱窗').getByRole('button', { name: '编辑' }).tap()
  await field.fill('太晚了')
  client.platform.state.matches.scores.push({ entryId: entries[1].id, memberId: member('chenjing'), score: 700 })
  await page.getByRole('button', { name: '确认' }).tap()
  await page.getByText('作品正在评审').waitFor()
  expect(work(3).name).toBe('雨天门口的春节橱窗')
})
