/*
 * Leads a member through whatever can be paid for and compares the balance before and after, along
 * with the number of POST requests that reached the platform. The table says for each purchase how
 * to get to the paying button, what it costs and what the page says afterwards. Two parametrised
 * tests run the whole table, once with a double tap and a lost answer, once with a reload while
 * the request is under way; the tests after them cover repeated orders, exchanges, coin orders and
 * typed amounts. `disturb` has to be called before the tap whose request it is to delay, fail or
 * lose.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { askAPI } from '../../src/api/ask'
import { knowledgeOperationAPI } from '../../src/api/knowledgeOperation'
import { knowledgePayAPI } from '../../src/api/knowledge-pay'
import { lotteryAPI } from '../../src/api/lottery'
import { mallApi } from '../../src/api/mall'
import { pointsAPI } from '../../src/api/points'
import { coinBalanceOf } from '../../dev/platform/features/knowledgePay'
import { balanceOf } from '../../dev/platform/features/points'
import { useClient } from '../client'

/** Whatever costs points, coins or money is paid once, and the page tells it: after two taps, a lost answer, and a reload in mid-request. */
const client = useClient()

const lina = () => client.platform.state.members.members.find(({ account }) => account === 'lina')!
const points = () => balanceOf(client.platform.state, lina().id)
const coins = () => coinBalanceOf(client.platform.state, lina().id)
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })
const expert = () => client.platform.state.experts[1]
const rewardOf = (businessId: string) =>
  `/reward-detail?businessId=${businessId}&shareName=${encodeURIComponent('王强')}&currencyConfig=1&currencyConfig=5&currencyRewardCustom=1&currencyName=${encodeURIComponent('学币')}`

interface Purchase {
  what: string
  /**
   * The table is built while the module loads, so anything that needs the platform's state is
   * wrapped in a function and read when the test runs.
   */
  at: () => string
  prepare?: (page: Page) => Promise<unknown>
  /** The tap that pays. */
  pay: (page: Page) => ReturnType<Page['locator']>
  path: string
  /** What the member owns, in whatever is paid with. */
  purse: () => number
  /**
   * In the unit that `purse` counts in. For coins that is a hundredth: the button for 1学币 takes
   * 100 and the one for 29学币 takes 2900.
   */
  price: number
  says: string | RegExp
  /** Where a reload shows it otherwise. */
  saysLater?: string | RegExp
}

const purchases: Purchase[] = [
  {
    what: 'goods',
    at: () => '/integral-mall/order/7004',
    prepare: page => page.getByText('收货人：李建国').waitFor(),
    pay: page => button(page, '提交订单'),
    path: `${mallApi.orderApi.submitOrder}$`,
    purse: points,
    price: 90,
    says: '订单编号',
  },
  {
    what: 'a draw',
    at: () => '/lottery/1/31001',
    prepare: async () => {
      client.platform.state.lottery.next = 4
    },
    pay: page => page.locator('.lattice .start'),
    path: lotteryAPI.draw,
    purse: points,
    price: 30,
    says: '稍后兑换',
  },
  {
    what: 'credits',
    at: () => '/center/student/integral',
    prepare: page => page.getByRole('tab', { name: '积分兑换' }).tap(),
    pay: page => button(page, '用 100 积分兑换'),
    path: `${pointsAPI.exchange}$`,
    purse: points,
    price: 100,
    says: '兑换成功',
    saysLater: '今年还可兑换 9 学分',
  },
  {
    what: 'thanks to an expert',
    at: () => rewardOf(expert().id),
    pay: page => button(page, '打赏 1学币'),
    path: knowledgeOperationAPI.reward,
    purse: coins,
    price: 100,
    says: '打赏成功',
  },
  {
    what: 'an expert',
    at: () => `/expertDetails/${expert().id}`,
    // The first button opens the identity check, and the password confirmed there leads to the
    // dialog whose button `pay` taps. Nothing is spent before that last tap.
    async prepare(page) {
      await button(page, '50积分订阅专家').tap()
      await page.getByPlaceholder('请输入您的登录密码').fill(lina().password)
      await page.getByRole('dialog').filter({ hasText: '身份验证' }).getByRole('button', { name: '确定' }).tap()
    },
    pay: page =>
      page.getByRole('dialog').filter({ hasText: '本次订阅将消耗50积分' }).getByRole('button', { name: '确定' }),
    path: askAPI.subscription,
    purse: points,
    price: 50,
    says: '已订阅专家',
  },
  {
    what: 'a column',
    at: () =>
      `/artical-detail/${client.platform.state.community.articles.find(({ title }) => title === '新店开业前的清单')!.id}`,
    prepare: page => button(page, '订阅专栏').tap(),
    pay: page => button(page, '29学币开通'),
    path: knowledgeOperationAPI.subscription,
    purse: coins,
    price: 2900,
    says: '专栏订阅成功',
  },
]

/**
 * The `$` appended to the request's path turns a `$` at the end of `path` into an end mark:
 * 'order/submit$' is found in 'x/order/submit$' but not in 'x/order/submitAll$', whereas
 * 'order/submit' is found in both. Tests that expect exactly 1 rely on the list of requests
 * starting without earlier payments.
 */
const arrived = (path: string) =>
  client.platform.requests.filter(request => request.method === 'POST' && `${request.path}$`.includes(path)).length

test.each(purchases)(
  '$what: two taps and a lost answer',
  async ({ what, at, prepare, pay, path, purse, price, says }) => {
    const before = purse()
    const page = await client.open(at(), { as: 'lina' })
    await prepare?.(page)
    // The platform still books the payment, but the answer never reaches the page, which has to
    // find out by other means that it succeeded.
    client.platform.disturb({ path, method: 'POST', delay: 300, lose: true })
    await pay(page).waitFor()
    // Both clicks happen in one synchronous call inside the page, so no rendering and no answer
    // can come between them to disable the button. Two separate taps from the test would leave
    // such a gap.
    await pay(page).evaluate((tapped: HTMLElement) => {
      tapped.click()
      tapped.click()
    })
    await page.getByText(says).first().waitFor()
    await client.picture(page, `paid-${what}`)
    expect(before - purse()).toBe(price)
    // Not every server knows a repeated payment again.
    expect(arrived(path)).toBe(1)
  },
)

test.each(purchases)(
  '$what: a reload in mid-request',
  async ({ at, prepare, pay, path, purse, price, says, saysLater }) => {
    const before = purse()
    const page = await client.open(at(), { as: 'lina' })
    await prepare?.(page)
    client.platform.disturb({ path, method: 'POST', delay: 1500 })
    await pay(page).tap()
    // The reload has to wait until the platform has the request, or it could cancel a payment that
    // was never sent. The delay of 1500 ms leaves time for the reload before the answer.
    await expect.poll(() => arrived(path)).toBe(1)
    await page.reload()
    // The one entry with `saysLater` is the exchange, whose tab `prepare` opened with a tap; the
    // reloaded page needs that tap again.
    if (saysLater) await page.getByRole('tab', { name: '积分兑换' }).tap()
    await page
      .getByText(saysLater ?? says)
      .first()
      .waitFor()
    expect(before - purse()).toBe(price)
  },
)

test('who is told, and wants the same goods once more, gets them; who orders while the first try is still under way pays once', async () => {
  const before = points()
  const page = await client.open('/integral-mall/order/7004', { as: 'lina' })
  const path = `${mallApi.orderApi.submitOrder}$`
  const order = async () => {
    await page.getByText('收货人：李建国').waitFor()
    await button(page, '提交订单').tap()
  }
  // Keeps the first order unanswered across the reload, so that the second tap meets an order
  // whose outcome isn't known yet.
  client.platform.disturb({ path, method: 'POST', delay: 4000 })
  await order()
  await expect.poll(() => arrived(path)).toBe(1)
  await page.reload()
  // It arrives while the second tap is being checked.
  client.platform.disturb({ path: mallApi.imall.validateOrder, method: 'POST', delay: 5000 })
  client.platform.disturb({ path: mallApi.myMall.orderDetails, method: 'GET', delay: 3000 })
  await order()
  await page.getByText('订单编号').waitFor()
  // Leaves a possible second order time to be booked before the balance is compared; without the
  // wait a late charge would go unnoticed.
  await new Promise(resolve => {
    setTimeout(resolve, 4000)
  })
  expect(before - points()).toBe(90)
  // Returns to the order page by its hash, without a reload. The member has been told of the first
  // order by now, so the same goods count as a new wish: 2 × 90 makes 180.
  await page.evaluate(() => {
    location.hash = '/integral-mall/order/7004'
  })
  await order()
  await page.getByText('订单编号').waitFor()
  expect(before - points()).toBe(180)
})

test('an exchange without an answer isn’t taken for the next one, which can be made as soon as the network is back', async () => {
  const before = points()
  const page = await client.open('/center/student/integral?type=2', { as: 'lina' })
  const path = `${pointsAPI.exchange}$`
  client.platform.disturb({ path, method: 'POST', delay: 1000, lose: true })
  await button(page, '用 100 积分兑换').tap()
  await expect.poll(() => arrived(path)).toBe(1)
  // The reads that could tell the page how the exchange ended fail as well, so it has to admit
  // that no result came.
  for (const asked of [pointsAPI.records, pointsAPI.exchangeRules])
    client.platform.disturb({ path: asked, method: 'GET', status: 500 })
  await page.getByText('没有收到兑换结果').waitFor()
  await button(page, '增加').tap()
  await button(page, '用 200 积分兑换').tap()
  await page.getByText('兑换成功').waitFor()
  // 100 for the exchange whose answer was lost plus 200 for the next one. 200 would mean the first
  // was never booked, 100 that the second was taken for a repeat of it.
  expect(before - points()).toBe(300)
})

test('coins that were ordered without an answer are the same order when one tries again', async () => {
  const orders = () => client.platform.state.knowledgePay.orders.length
  const before = orders()
  const page = await client.open('/knowledge-pay/my-coin', { as: 'lina' })
  client.platform.disturb({ path: knowledgePayAPI.preOrder, method: 'POST', lose: true })
  await button(page, '确认充值').tap()
  // The platform has stored the order although its answer is lost. After the reload the same tap
  // must lead on to the payment with the count still one higher than at the start.
  await expect.poll(orders).toBe(before + 1)
  await page.locator('.van-toast').first().waitFor()
  await page.reload()
  await button(page, '确认充值').tap()
  await button(page, '确认支付').waitFor()
  expect(orders()).toBe(before + 1)
})

test('thanks are given in digits', async () => {
  const page = await client.open(rewardOf(expert().id), { as: 'lina' })
  const amount = page.getByRole('textbox')
  // JavaScript reads '1e3' as the number 1000, so a check that merely converts the text would let
  // it through.
  await amount.fill('1e3')
  await page.getByRole('alert').waitFor()
  expect(await page.locator('button[type=submit]').isDisabled()).toBe(true)
  await amount.fill('20')
  await button(page, '打赏 20学币').waitFor()
})
