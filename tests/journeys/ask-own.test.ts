/*
 * Walks through the pages where members manage their own posts, subscriptions, follows and topics,
 * and where managers judge posts. Each test takes live records from `client.platform.state`, acts
 * on the page, and then compares the screen with the same records. `disturb` lets a request fail,
 * or loses the answer to one, so that a page has to keep its input or find out what the platform
 * has done. Several tests open pages for more than one account, all served from the same state.
 */
import { expect, test } from 'vitest'
import type { Page } from 'playwright-core'
import { askOwnAPI } from '../../src/api/askOwn'
import { useClient } from '../client'
import { drag } from '../touch'

const client = useClient()
const member = (account: string) => client.platform.state.members.members.find(one => one.account === account)!
/**
 * Gives the record itself and not a copy, so a test that holds it sees what later taps change in
 * it. It matches the start of the title, so that start must be unique among the items.
 */
const itemOf = (title: string) => client.platform.state.ask.items.find(item => item.title.startsWith(title))!
const row = (page: Page, title: string) => page.locator('article').filter({ hasText: title })
/**
 * A role name matches any part of a label unless `exact` is set, so a longer label with the same
 * word would be found too.
 */
const sheet = (page: Page, name: string) => page.locator('.van-popup').getByRole('button', { name, exact: true })

test('a manager judges what waits: nothing passes before the server has agreed, the reason goes to the author, and who comes second is told', async () => {
  const { state } = client.platform
  const question = itemOf('试衣间排队太久')
  const article = itemOf('橱窗一周一换')
  const page = await client.open('/profile/myAsk', { as: 'gaoyuan' })
  await page.getByText('内容管理').tap()
  await row(page, article.title).waitFor()
  await client.picture(page, 'managed-contents')
  await row(page, question.title).tap()
  await page.getByRole('button', { name: '拒绝' }).tap()
  const note = page.getByRole('textbox')
  await note.fill('请写明门店😀')
  await page.getByRole('button', { name: '拒绝' }).tap()
  await expect.poll(() => page.locator('.van-toast').innerText()).toContain('表情')
  await note.fill('请写明是哪家门店')
  client.platform.disturb({ path: askOwnAPI.verdict, status: 500 })
  await page.getByRole('button', { name: '拒绝' }).tap()
  await page.getByText('没有提交成功').waitFor()
  // After the failure the reason must still be in its field and the record still at 0. Only the
  // next tap, which the platform accepts, may turn it into 2.
  expect([await note.inputValue(), question.auditStatus]).toEqual(['请写明是哪家门店', 0])
  await page.getByRole('button', { name: '拒绝' }).tap()
  await page.getByRole('heading', { name: '已拒绝' }).waitFor()
  await client.picture(page, 'audit-refused')
  expect(question).toMatchObject({ auditStatus: 2, auditNote: '请写明是哪家门店' })
  // The notice is expected at index 0, so the platform has to put the latest one first in the
  // author's list.
  expect(state.messages.notices[member('xinren').id][0].subject).toContain(question.title)
  await page.getByRole('button', { name: '返回列表' }).tap()
  await row(page, question.title).waitFor({ state: 'detached' })
  await page.getByRole('tab', { name: '未通过' }).tap()
  await row(page, question.title).waitFor()
  await page.getByRole('tab', { name: '待审核' }).tap()

  // The other manager has it open already.
  const other = await client.open(`/profile/reportAudit/${article.id}/2/0`, { as: 'sunli' })
  await other.getByRole('button', { name: '通过' }).waitFor()
  client.platform.disturb({ path: askOwnAPI.verdict, lose: true })
  await row(page, article.title).tap()
  await page.getByRole('button', { name: '通过' }).tap()
  // Its answer got lost: the page shows what has become of it.
  await page.locator('.done').getByText('已通过审核').waitFor()
  await page.locator('.van-toast').getByText('已通过审核').waitFor()
  // The second verdict comes too late. This page has to say so and then show the same result as
  // the first manager's.
  await other.getByRole('button', { name: '通过' }).tap()
  await other.getByText('这条内容已经审核过了').waitFor()
  await other.locator('.done').getByText('已通过审核').waitFor()

  const learner = await client.open(`/profile/reportAudit/${article.id}/2/0`, { as: 'lina' })
  await learner.locator('.status-view').waitFor()
  // While the class `waiting` is there, the page has not settled. A count of buttons would then be
  // 0 for anybody and prove nothing about the learner.
  await learner.locator('.status-view:not(.waiting)').waitFor()
  expect(await learner.getByRole('button', { name: '通过' }).count()).toBe(0)
})

test('others’ posts can only be reported; the own one closes for all, and leaves once', async () => {
  const { state } = client.platform
  const page = await client.open('/profile/myAskContent', { as: 'gaoyuan' })
  await row(page, '调岗以后考试成绩').getByRole('button', { name: '更多' }).tap()
  // Waiting for the one step that is allowed makes sure that the sheet is open. Without it the
  // three counts below could be 0 merely because nothing had appeared yet.
  await sheet(page, '举报').waitFor()
  expect([
    await sheet(page, '删除').count(),
    await sheet(page, '关闭').count(),
    await sheet(page, '编辑').count(),
  ]).toEqual([0, 0, 0])

  // Changing the hash moves within the running app, where a fresh load would drop what it holds in
  // memory.
  await page.evaluate(() => {
    location.hash = '#/profile/myAskQuestion'
  })
  const own = itemOf('巡店时你最先看哪三处')
  await row(page, own.title).getByRole('button', { name: '更多' }).tap()
  await client.picture(page, 'own-entry-sheet')
  await sheet(page, '关闭').tap()
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).tap()
  await row(page, own.title).getByText('已关闭').waitFor()
  expect(own.status).toBe(1)
  // Counted after closing, so the closed entry is still included. Types from 4 on are left out, as
  // answers are not in this list. With 6 entries before, 5 sections must remain after the
  // deletion.
  const before = state.ask.items.filter(({ memberId, type }) => memberId === own.memberId && type < 4).length
  await row(page, own.title).getByRole('button', { name: '更多' }).tap()
  await sheet(page, '删除').tap()
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).tap()
  await row(page, own.title).waitFor({ state: 'detached' })
  expect(await page.locator('.ask-section').count()).toBe(before - 1)
})

test('25 subscriptions, one ended meanwhile: each shows once; a frozen expert stays closed', async () => {
  const { state } = client.platform
  const { id: memberId } = member('chenjing')
  // Experts get the ids 9000 to 9024 and members 8000 to 8024. Each subscription is a second older
  // than the one before it, which makes 专家0号 the newest.
  for (let index = 0; index < 25; index++) {
    const expert = {
      ...state.experts[1],
      id: `${9_000 + index}`,
      memberId: `${8_000 + index}`,
      fullName: `专家${index}号`,
    }
    state.experts.push(expert)
    state.ask.subscriptions.push({ memberId, expertId: expert.id, time: Date.now() - index * 1000 })
  }
  state.ask.frozenExperts.add('9000')
  const page = await client.open('/profile/mySubscribe', { as: 'chenjing' })
  // The text picks out one row: 专家10号 and 专家20号 do not contain 专家0号, since another digit follows
  // 家.
  await row(page, '专家0号').tap()
  await page.getByText('该专家身份已被冻结').waitFor()
  // Ends while the page is open, so the entries from 9021 to 9024 each move up one place in the
  // platform's list.
  state.ask.subscriptions = state.ask.subscriptions.filter(({ expertId }) => expertId !== '9020')
  const end = page.getByText('没有更多了')
  // Stops as soon as the end is shown and gives up after 12 drags. The wait after the loop then
  // decides whether the end was reached.
  for (let pull = 0; pull < 12 && !(await end.count()); pull++) {
    await drag(page, { x: 180, y: 700 }, { x: 180, y: 150 })
  }
  await end.waitFor()
  const names = await page.locator('article h3').allInnerTexts()
  expect(names).toHaveLength(24)
  // The length alone would also be 24 if one name were missing and another shown twice. The set
  // would then hold only 23.
  expect(new Set(names).size).toBe(24)
})

test('an expert comes home from the list of experts, applies for a topic once, and finds who waits for an answer', async () => {
  const { state } = client.platform
  const own = state.experts.find(({ memberId }) => memberId === member('sunli').id)!
  const page = await client.open('/recommend/expert', { as: 'sunli' })
  await page.locator('.expert-list article').filter({ hasText: own.fullName }).getByRole('heading').tap()
  await page.getByRole('heading', { name: '孙丽' }).waitFor()
  await page.getByRole('link', { name: '擅长话题' }).tap()
  await page.getByRole('button', { name: '职场英语' }).tap()
  // The search goes on with what is chosen.
  await page.getByRole('link', { name: '搜索话题' }).tap()
  await page.getByText('已选话题(1)').waitFor()
  await client.picture(page, 'expert-topics')
  // The method limits the failure to the submission, so that reading the topics from the same path
  // is not hit.
  client.platform.disturb({ path: askOwnAPI.goodTopics, method: 'POST', status: 500 })
  await page.getByRole('button', { name: '提交申请' }).tap()
  await page.getByText('提交失败，选择已保留').waitFor()
  await page.getByText('已选话题(1)').waitFor()
  // Its answer gets lost: the page finds that it has arrived.
  client.platform.disturb({ path: askOwnAPI.goodTopics, method: 'POST', lose: true })
  await page.getByRole('button', { name: '提交申请' }).tap()
  await page.locator('.selected-tag .fixed').filter({ hasText: '职场英语' }).waitFor()
  // The ids are turned back into names to find the topic. Two submissions were tapped, one refused
  // and one whose answer was lost, yet the topic may stand in the record only once.
  expect(
    own.appliedTopicIds!.filter(id => state.ask.topics.find(topic => topic.id === id)!.name === '职场英语'),
  ).toHaveLength(1)

  const learner = await client.open('/topics/apply', { as: 'lina' })
  await learner.getByText('您还不是专家').waitFor()
})

test('who is followed can be left from the list, which tells only whose follow it is; an answer under review shows its own words', async () => {
  const { state } = client.platform
  const expert = state.experts.find(({ memberId }) => memberId !== member('gaoyuan').id)!
  // Put straight into the state under a known id, so that the test can later tell this follow from
  // any other.
  state.ask.follows.push({ id: 'follow-own', memberId: member('gaoyuan').id, businessId: expert.id, time: Date.now() })
  const page = await client.open('/profile/myAskExpert', { as: 'gaoyuan' })
  await row(page, expert.fullName).locator('.follow-button.followed').tap()
  await row(page, expert.fullName).locator('.follow-button:not(.followed)').waitFor()
  // Polled, because the button may change before the platform has dropped the record.
  await expect.poll(() => state.ask.follows.some(({ id }) => id === 'follow-own')).toBe(false)

  const answer = state.ask.items.find(({ content }) => content.includes('再请店长当天回复'))!
  // The 4 in the path is the type of an answer, where the article above was opened with 2.
  const judging = await client.open(`/profile/reportAudit/${answer.id}/4/0`, { as: 'gaoyuan' })
  await judging.getByText('再请店长当天回复').waitFor()
})
