/*
 * Plays through the question and answer pages: long lists of answers, praise and follows,
 * comments, and paid subscriptions to experts. Taps go through the page, while the outcome is read
 * from `client.platform.state` and, where silence matters, from the record of requests. Some tests
 * alter that state or the app's own store while a page is open, so that the page has to work with
 * data that has moved. The helpers look records up anew at each call, so they also find what was
 * added in the meantime.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { balanceOf } from '../../dev/platform/features/points'
import { askAPI } from '../../src/api/ask'
import { useClient } from '../client'
import { drag } from '../touch'

const client = useClient()
const itemOf = (title: string) => client.platform.state.ask.items.find(item => item.title.startsWith(title))!
const member = (account: string) => client.platform.state.members.members.find(one => one.account === account)!
/**
 * Counts the requests so far whose path ends in this one. A single number says little; tests
 * compare it before and after a step.
 */
const asked = (path: string) => client.platform.requests.filter(request => request.path.endsWith(`/${path}`)).length
const row = (page: Page, title: string) => page.locator('.ask-section').filter({ hasText: title }).first()
const sheet = (page: Page, step: string) => page.locator('.sharing').getByRole('button', { name: step, exact: true })

test('each of many answers comes once, also after one of them was deleted', async () => {
  const { id } = itemOf('顾客要求当场退差价')
  const { ask } = client.platform.state
  // A function, because `ask.items` is replaced by a new array below and on deletion the number
  // changes. A list taken once would go on showing the old answers.
  const answers = () => ask.items.filter(({ type, questionId }) => type === 4 && questionId === id)
  // Everything after the first sixty answers is removed, which fixes the total at 60 and, after
  // one deletion, at 59.
  const tooMany = answers().slice(60)
  ask.items = ask.items.filter(item => !tooMany.includes(item))
  const page = await client.open(`/qDetails/${id}/1`, { as: 'zhaoming' })
  await page.getByText('全部回复 60').waitFor()
  const own = page.locator('.reply-row').filter({ hasText: '赵明' }).first()
  await own.getByRole('button', { name: '更多' }).tap()
  await client.picture(page, 'ask-sheet-author')
  await sheet(page, '删除').tap()
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).tap()
  await page.getByText('全部回复 59').waitFor()

  const end = page.getByText('没有更多了')
  // After a deletion the later answers move up by one. If a list went on from place 20, the answer
  // that moved from 21st to 20th place would be skipped. Reaching 59 rows shows that none was
  // lost.
  await expect
    .poll(
      async () => {
        await drag(page, { x: 180, y: 640 }, { x: 180, y: 80 }, { flick: true })
        return page.locator('.reply-row').count()
      },
      { timeout: 60_000, interval: 50 },
    )
    .toBe(59)
  await end.waitFor()
  expect(answers()).toHaveLength(59)
})

test('what happens on a question’s page shows in the list behind it, without a request, and to the right entry', async () => {
  const { state } = client.platform
  const title = '顾客要求当场退差价'
  const item = itemOf(title)
  const page = await client.open('/ask', { as: 'gaoyuan' })
  // The number is taken before the tap, as the record changes with it. From 12 the list must later
  // show 13.
  const { praiseNum } = item
  await row(page, title).getByRole('heading').tap()
  // Climbs from the question's head to the page body around it and takes the last footer there, so
  // that a footer of another page in the document is not tapped.
  const foot = page
    .locator('.question-head')
    .locator('xpath=ancestor::*[contains(@class,"main-page-body")]')
    .locator('footer')
    .last()
  await foot.getByRole('button', { name: String(praiseNum) }).tap()
  await foot.getByRole('button', { name: '关注' }).tap()
  await foot.getByRole('button', { name: '已关注' }).waitFor()
  await page.locator('.mint-header').getByRole('button', { name: '更多' }).tap()
  await client.picture(page, 'ask-sheet-manager')
  await sheet(page, '关闭').tap()
  await page.locator('.question-head mark', { hasText: '已关闭' }).waitFor()
  // Taken before going back. If the list were fetched again on return, the count compared below
  // would be higher.
  const lists = asked(askAPI.dynamics)
  await page.goBack()
  await row(page, title).getByText('已关闭').waitFor()
  await row(page, title)
    .getByRole('button', { name: String(praiseNum + 1) })
    .waitFor()
  await row(page, title).getByRole('button', { name: '已关注' }).waitFor()
  expect(asked(askAPI.dynamics)).toBe(lists)

  // Somebody else's new question has moved the list on.
  const other = {
    ...itemOf('新员工多久'),
    id: '75010000000000999',
    title: '刚刚发生的问题',
    createTime: Date.now(),
    praises: {},
  }
  state.ask.items.push(other)
  await row(page, title).getByRole('heading').tap()
  await page.locator('.question-head').waitFor()
  // Reverses the app's list while the question is open, so the entry stands in another place. A
  // deletion that relied on the remembered position would remove the wrong one. The copy is needed
  // because `reverse` changes an array in place.
  await page.evaluate(() => {
    const { ask } = window.clientStore().state
    ask.askMessageDatasAll = [...ask.askMessageDatasAll].reverse()
  })
  await page.locator('.mint-header').getByRole('button', { name: '更多' }).tap()
  await sheet(page, '删除').tap()
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).tap()
  await row(page, '刚刚发生的问题').waitFor()
  await row(page, title).waitFor({ state: 'detached' })
  // The state has to agree with the screen: the chosen question is gone and the newer one still
  // there.
  expect(state.ask.items.some(({ id }) => id === item.id)).toBe(false)
  expect(state.ask.items.some(({ id }) => id === other.id)).toBe(true)
})

test('an answer that a link opens belongs to its own question; who is muted reads and praises, and a refused comment stays in its field', async () => {
  const { state } = client.platform
  const read = itemOf('顾客要求当场退差价')
  const other = itemOf('新员工多久')
  const answer = state.ask.items.find(({ type, questionId }) => type === 4 && questionId === other.id)!
  const page = await client.open(`/qDetails/${read.id}/1`, { as: 'gaoyuan' })
  await page.locator('.question-head').waitFor()
  // Another question was open before, so its data may still be held by the app. The ids are passed
  // as arguments because the callback runs in the browser and cannot see the test's variables.
  await page.evaluate(
    ([id, questionId]) => {
      location.hash = `#/dDetails/${id}/1?questionId=${questionId}`
    },
    [answer.id, other.id],
  )
  await page.locator('.question').getByText(other.title).waitFor()
  await page.locator('.question').getByRole('button', { name: '关注' }).tap()
  await page.locator('.question').getByRole('button', { name: '已关注' }).waitFor()
  // The newest follow must name the question that the answer belongs to, not the one opened first.
  expect(state.ask.follows.at(-1)).toMatchObject({ memberId: member('gaoyuan').id, businessId: other.id })
  const field = page.getByRole('textbox')
  await field.fill('加微信聊')
  await page.getByRole('button', { name: '发送' }).tap()
  await page.getByText('内容含有敏感词').waitFor()
  expect(await field.inputValue()).toBe('加微信聊')
  await field.fill('我们是三十天')
  await page.getByRole('button', { name: '发送' }).tap()
  // Rows with the class `head` are left out, so the words must stand in a reply of their own.
  await page.locator('.reply-row:not(.head)').getByText('我们是三十天').waitFor()
  expect(await field.inputValue()).toBe('')
  await client.picture(page, 'ask-discuss')

  const muted = await client.open(`/qDetails/${read.id}/1`, { as: 'qianwei' })
  await muted.locator('.write.dimmed').tap()
  await muted.getByText('您已被禁言').waitFor()
  await muted.locator('.reply-row').first().getByRole('button', { name: '点赞' }).tap()
  await muted.getByText('点赞成功').waitFor()
})

test('an expert is paid once, by who knows the password and has the points', async () => {
  const { state } = client.platform
  const question = itemOf('巡店时你最先看哪三处')
  const expert = state.experts.find(({ memberId }) => memberId === question.memberId)!
  // Sets the price that the button and the question below must name.
  expert.subscriptionIntegral = 120
  const { id } = member('lina')
  const before = balanceOf(state, id)
  const page = await client.open(`/qDetails/${question.id}/1`, { as: 'lina' })
  // Only locates the button in the dialog that shows this text; the caller decides how to tap it.
  const agree = (question: string) =>
    page.getByRole('dialog').filter({ hasText: question }).getByRole('button', { name: '确定' })
  // Starts from the subscription button each time, so the dialog of a failed attempt has to be
  // closed before the next call.
  const identify = async (password: string) => {
    await page.getByRole('button', { name: '120积分订阅专家' }).tap()
    await page.getByPlaceholder('请输入您的登录密码').fill(password)
    await agree('身份验证').tap()
  }
  await identify('wrong')
  await agree('密码不正确，检验失败！').tap()
  await identify(member('lina').password)
  // Two clicks in quick succession may cost only one subscription. The balance must fall by 120
  // and not by 240.
  await agree('本次订阅将消耗120积分，是否确定').dblclick()
  await page.getByText('已订阅专家').waitFor()
  expect(balanceOf(state, id)).toBe(before - 120)

  // With the subscriptions gone and the page reloaded, the expert is on offer again, now at a
  // price beyond the member's points.
  state.ask.subscriptions = []
  expert.subscriptionIntegral = 99_999_999
  await page.reload()
  await page.getByRole('button', { name: '99999999积分订阅专家' }).tap()
  await agree('是否确定').tap()
  await page.getByText('积分不足').waitFor()
})
