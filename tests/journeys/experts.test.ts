/*
 * Plays readers and authors on the pages of experts: following, browsing answers and articles,
 * subscribing with points, and managing one's own pieces. The tests prepare or disturb the
 * platform's state, act in the browser, then compare the screen and often the state with what was
 * done. In the first test a step back returns to the screen an earlier step left, so its steps
 * depend on their order.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { askAPI } from '../../src/api/ask'
import { useClient } from '../client'

const client = useClient()
/**
 * Throws if no member has the account, so a mistyped one fails at once instead of being compared
 * as undefined.
 */
const idOf = (account: string) => client.platform.state.members.members.find(member => member.account === account)!.id

test('an expert is followed from their page, also in the list that led there; their answers and articles stay apart, and the notice opens with its file', async () => {
  const { state } = client.platform
  const [expert, other] = state.experts
  const page = await client.open('/recommend/expert', { as: 'zhaoming' })
  const row = (name: string) => page.locator('.expert-list article').filter({ hasText: name })
  await row(expert.fullName).getByRole('heading').tap()
  const card = page.locator('.expert-card')
  await card.getByRole('heading', { name: expert.fullName }).waitFor()
  await page.locator('.ask-section').first().waitFor()
  await client.picture(page, 'expert')
  await card.getByRole('button', { name: '关注' }).tap()
  await card.getByRole('button', { name: '已关注' }).waitFor()
  await expect
    .poll(() =>
      state.ask.follows.filter(({ memberId }) => memberId === idOf('zhaoming')).map(({ businessId }) => businessId),
    )
    .toEqual([expert.id])

  // The answers come late, after the articles were chosen.
  await page.getByText('文章', { exact: true }).first().tap()
  await page.locator('.ask-section').filter({ hasText: '新店开业前三十天做什么' }).waitFor()
  // The answers take 800 ms, during which the articles are chosen again. The listener for the
  // response is set up before the tap, so it can't be missed, and awaited only after the second
  // switch. The late answers then arrive while articles are on the screen and must not mix with
  // them.
  client.platform.disturb({ path: askAPI.expert.answers, delay: 800 })
  const late = page.waitForResponse(response => response.url().includes(askAPI.expert.answers))
  await page.getByText('回答', { exact: true }).first().tap()
  await page.getByText('文章', { exact: true }).first().tap()
  await late
  const article = page.locator('.ask-section').filter({ hasText: '冷链交接的五个细节' })
  // The button's name is its count. Going from 3 to 4 shows that the article still reacts after
  // the late response.
  await article.getByRole('button', { name: '3' }).tap()
  await article.getByRole('button', { name: '4' }).waitFor()
  expect(await page.locator('.ask-section').count()).toBe(3)

  // A step back closes the question, and nothing else.
  await card.getByRole('button', { name: /积分订阅专家/ }).tap()
  const password = page.getByPlaceholder('请输入您的登录密码')
  await password.waitFor()
  await page.goBack()
  await password.waitFor({ state: 'hidden' })
  await card.getByRole('button', { name: '订阅须知' }).tap()
  await page.getByText('订阅一年有效').waitFor()
  await client.picture(page, 'expert-notice')
  await page.getByRole('button', { name: '门店运营手册.pdf' }).tap()
  await page.locator('.file-pop canvas').first().waitFor()
  await client.picture(page, 'expert-notice-file')
  // The file is closed once by its button and once by a step back. Both must leave the history in
  // order: the next step back has to show the article, and the one after it the list. An entry
  // left over from the button would make them fall one short.
  await page.locator('.file-pop .close').tap()
  await page.getByRole('button', { name: '门店运营手册.pdf' }).tap()
  await page.locator('.file-pop').waitFor()
  await page.goBack()
  await page.locator('.file-pop').waitFor({ state: 'hidden' })
  await page.goBack()
  await article.waitFor()
  await page.goBack()
  await row(expert.fullName).getByRole('button', { name: '已关注' }).waitFor()

  // A failure without a reason offers another try.
  client.platform.disturb({ path: askAPI.expert.details, status: 500 })
  await row(other.fullName).getByRole('heading').tap()
  await page.getByRole('button', { name: '重新加载' }).tap()
  await card.getByRole('heading', { name: other.fullName }).waitFor()
  await page.goBack()

  // An expert who has gone: the list stays, with the reason.
  await row(other.fullName).waitFor()
  // Replaces the array on the platform while the list on the screen still shows the expert, so the
  // tap asks for someone who no longer exists.
  state.experts = state.experts.filter(one => one !== other)
  await row(other.fullName).getByRole('heading').tap()
  await page.getByText('这位专家已经不在了').waitFor()
  await page.locator('.expert-list').waitFor()
})

test('the address of an expert can’t name another change than that of the list; points buy a subscription', async () => {
  const { state } = client.platform
  const expert = state.experts[1]
  // The address names a mutation that would sign the user out. Following must not commit it, so
  // the login is checked after the success message, when the follow has been handled.
  const page = await client.open(`/expertDetails/${expert.id}?mutation=USER_SIGNOUT`, {
    as: 'lina',
    viewport: { width: 320, height: 640 },
  })
  const card = page.locator('.expert-card')
  await card.getByRole('button', { name: '关注' }).tap()
  await page.getByText('关注成功').waitFor()
  expect(await page.evaluate(() => Boolean(window.clientStore().state.login.authorization))).toBe(true)
  await card.getByRole('button', { name: '50积分订阅专家' }).tap()
  await page
    .getByPlaceholder('请输入您的登录密码')
    .fill(state.members.members.find(({ account }) => account === 'lina')!.password)
  // Two dialogs with the same 确定 follow each other. Filtering by message keeps the second tap from
  // hitting the first dialog while it's closing.
  const agree = (message: string) =>
    page.getByRole('dialog').filter({ hasText: message }).getByRole('button', { name: '确定' })
  await agree('身份验证').tap()
  await agree('本次订阅将消耗50积分').tap()
  await card.getByText('已订阅专家').waitFor()
  await client.picture(page, 'expert-subscribed')
  expect(state.ask.subscriptions.filter(({ memberId }) => memberId === idOf('lina'))).toHaveLength(1)
})

test('on their own page experts edit, close and delete what they have written; others report it', async () => {
  const { ask, experts } = client.platform.state
  const { id } = experts.find(({ memberId }) => memberId === idOf('sunli'))!
  const answer = ask.items.find(({ memberId, type }) => memberId === idOf('sunli') && type === 4)!
  const article = ask.items.find(({ type }) => type === 2)!
  // Hands the article to this expert before the page opens, so that both an answer and an article
  // of their own can be tried.
  article.memberId = idOf('sunli')
  const page = await client.open(`/expertDetails/${id}`, { as: 'sunli' })
  // Opens the menu of the first piece and returns its labels. It waits for 举报 or 删除, since others
  // are offered the one and authors the other. The menu stays open, and the next step taps in it.
  const offered = async (page: Page) => {
    await page.locator('.ask-section').first().getByRole('button', { name: '更多' }).tap()
    await page.getByRole('button', { name: /举报|删除/ }).waitFor()
    return (await page.locator('.van-popup:visible button').allInnerTexts()).map(text => text.trim())
  }
  expect(await offered(page)).toEqual(['编辑', '删除', '取消'])
  await page.getByRole('button', { name: '删除' }).tap()
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).tap()
  await expect.poll(() => ask.items.includes(answer)).toBe(false)

  await page.getByText('文章', { exact: true }).first().tap()
  await page.locator('.ask-section').getByText(article.title!).waitFor()
  expect(await offered(page)).toEqual(['编辑', '关闭', '删除', '取消'])
  await page.getByRole('button', { name: '关闭' }).tap()
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).tap()
  await expect.poll(() => article.status).toBe(1)
  await page.locator('.ask-section').getByText('已关闭').waitFor()

  const other = await client.open(`/expertDetails/${id}`, { as: 'zhaoming' })
  await other.getByText('文章', { exact: true }).first().tap()
  expect(await offered(other)).toEqual(['举报', '取消'])
})
