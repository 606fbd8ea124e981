/*
 * Plays through buying coins, redeeming a card, following orders and asking for a refund, and
 * compares what the page shows with the platform's state. `orders` and `lina` read that state at
 * the moment of the call. Tests also write into it, to let an order expire or be paid behind the
 * page's back. Balances are checked relative to the amount first shown, so the starting sum
 * doesn't matter.
 */
import { expect, test } from 'vitest'
import { knowledgePayAPI } from '../../src/api/knowledge-pay'
import { useClient } from '../client'
import { drag } from '../touch'

const client = useClient()
const orders = () => client.platform.state.knowledgePay.orders
const lina = () => client.platform.state.members.members[0].id

test('coins are bought at the payment site, once for two taps, and are there on return; giving up leaves an unpaid order; a card works once', async () => {
  const before = orders().length
  const page = await client.open('/knowledge-pay/my-coin', { as: 'lina' })
  const balance = page.locator('.balance strong')
  // The balance is read only once it starts with a digit; text shown before the answer would spoil
  // the sums below.
  await expect.poll(() => balance.textContent()).toMatch(/^\d/)
  const coins = Number(await balance.textContent())
  await page.getByRole('radio', { name: '¥30' }).tap()
  const topUp = page.getByRole('button', { name: '确认充值' })
  // The delay keeps the first request under way while the second click arrives. `dispatchEvent`
  // doesn't wait for the button to be ready for a tap, so both clicks really follow at once.
  client.platform.disturb({ path: knowledgePayAPI.cloudToken, delay: 400 })
  await topUp.dispatchEvent('click')
  await topUp.dispatchEvent('click')
  await page.getByText('￥30.00').waitFor()
  await page.getByRole('button', { name: '确认支付' }).tap()
  // ¥30 brings 300 coins, ten to the yuan.
  await expect.poll(() => balance.textContent()).toBe(String(coins + 300))
  expect(orders().length).toBe(before + 1)

  await topUp.tap()
  await page.getByRole('button', { name: '放弃支付' }).tap()
  await expect.poll(() => balance.textContent()).toBe(String(coins + 300))
  // The newest order stands first in the list. The one given up is kept with status 1, and the
  // balance hasn't moved.
  expect([orders().length, orders()[0].status]).toEqual([before + 2, 1])

  const own = page.getByRole('textbox', { name: '自定义金额' })
  await own.fill('')
  await topUp.tap()
  await page.getByText('请确认充值金额!').waitFor()
  // Typed key by key, so the field handles each character as it comes. The fraction is cut, not
  // rounded: 12.7 is charged as 12.00.
  await own.pressSequentially('12.7')
  await topUp.tap()
  await page.getByText('￥12.00').waitFor()
  await page.getByRole('button', { name: '放弃支付' }).tap()

  await page.getByRole('tab', { name: '卡券兑换' }).tap()
  const code = page.getByRole('textbox', { name: '请输入兑换码' })
  const exchange = page.getByRole('button', { name: '确认兑换' })
  // The blanks around the code must not matter. The card adds 25.5 coins to the 300 bought.
  await code.fill(' CARD-4H8T-20PB ')
  await exchange.tap()
  await page.getByText('兑换成功').waitFor()
  await expect.poll(() => balance.textContent()).toBe(String(coins + 325.5))
  await code.fill('CARD-4H8T-20PB')
  await exchange.tap()
  await page.getByText('该兑换码已被使用').waitFor()
  expect(await code.inputValue()).toBe('CARD-4H8T-20PB')

  await page.getByRole('button', { name: '明细' }).tap()
  await page.locator('.coin-record').first().tap()
  await page.getByText('兑换卡').waitFor()
  await page.reload()
  await page.locator('.coin-record').first().waitFor()
})

test('in the app the payment site lies over the page, whose balance follows when it is closed', async () => {
  const page = await client.open('/knowledge-pay/my-coin', { as: 'lina', shell: 'android' })
  const balance = page.locator('.balance strong')
  await expect.poll(() => balance.textContent()).toMatch(/^\d/)
  const coins = Number(await balance.textContent())
  // No amount is picked here, so the one already chosen counts; it is worth 10 coins.
  await page.getByRole('button', { name: '确认充值' }).tap()
  const site = page.frameLocator('iframe[title="订单支付"]')
  await site.getByRole('button', { name: '确认支付' }).tap()
  await site.getByText('支付成功').waitFor()
  await page.getByRole('button', { name: '关闭' }).tap()
  await expect.poll(() => balance.textContent()).toBe(String(coins + 10))
})

test('all orders come, also past a failed page; one runs out while it is open, one is paid elsewhere meanwhile; strangers’ orders stay closed', async () => {
  const [pending] = orders()
  const page = await client.open('/knowledge-pay/study-order', { as: 'lina' })
  const rows = page.locator('.order-item')
  await rows.nth(4).waitFor()
  // Two requests for further orders fail. Pulling up again on each poll has to get past them until
  // all 12 rows are there.
  client.platform.disturb({ path: knowledgePayAPI.ownOrders, status: 500, times: 2 })
  const pullUp = () => drag(page, { x: 180, y: 700 }, { x: 180, y: 200 })
  await expect
    .poll(
      async () => {
        await pullUp()
        return rows.count()
      },
      { timeout: 15_000 },
    )
    .toBe(12)

  await page.reload()
  // `pending` is the platform's own object, so this changes what the detail page will be told. It
  // must happen before the tap, and four seconds leave time to see the order still waiting for
  // payment.
  pending.expireTime = Date.now() + 4000
  await rows.first().tap()
  await page.locator('.status-bar').getByText('待支付').waitFor()
  await page.getByText('订单已过期').waitFor()
  // Nobody steps back here: the list has to show up by itself, with the new status.
  await rows.first().getByText('已过期').waitFor()

  Object.assign(pending, { status: 1, expireTime: Date.now() + 5000 })
  await rows.first().tap()
  await page.locator('.status-bar').getByText('待支付').waitFor()
  // Paid only after the open page has shown the order as unpaid. No tap follows, so the page must
  // notice it unprompted.
  Object.assign(pending, { status: 2, payTime: Date.now() })
  await page.locator('.status-bar').getByText('已支付').waitFor()

  const stranger = orders().find(({ memberId }) => memberId !== lina())!
  await page.goto(`${client.platform.origin}/#/knowledge-pay/study-order-detail/${stranger.id}`)
  // Without this wait the count of zero could be taken before the page has shown anything.
  await page.locator('.status-view').waitFor()
  expect(await page.getByText(stranger.orderNo).count()).toBe(0)
})

test('a refund is asked for once, with a picture, also when the answer gets lost; the list tells how it stands', async () => {
  // `Object.assign` returns the same object, so `order.refund` at the end reads what the platform
  // has stored.
  const order = Object.assign(orders()[0], { status: 2, payTime: Date.now() })
  const page = await client.open('/knowledge-pay/study-order', { as: 'lina' })
  await page.locator('.order-item').first().tap()
  await page.getByRole('button', { name: '申请退款' }).tap()
  const send = page.getByRole('button', { name: '提交申请' })
  await send.tap()
  await page.locator('.van-toast').getByText('请选择退款原因').waitFor()
  await page.getByRole('button', { name: '请选择退款原因' }).tap()
  await page.getByText('重复购买').tap()
  await page.getByRole('textbox', { name: '补充说明' }).fill('上周已经买过一次')
  await page.locator('input[type=file]').setInputFiles({
    name: 'proof.png',
    mimeType: 'image/png',
    buffer: Buffer.from(
      'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
      'base64',
    ),
  })
  await page.locator('.van-uploader__preview').waitFor()
  await client.picture(page, 'refund')

  client.platform.disturb({ path: knowledgePayAPI.refund, status: 500 })
  const failed = page.waitForResponse(response => response.status() === 500)
  await send.tap()
  await failed
  // Once the button has stopped loading, the form has dealt with the failure, and the text must
  // still be there to send again.
  await page.locator('form .van-button--loading').waitFor({ state: 'detached' })
  expect(await page.getByRole('textbox', { name: '补充说明' }).inputValue()).toBe('上周已经买过一次')
  // This time only the answer is lost. The page must still arrive at the refund under examination,
  // without a third tap.
  client.platform.disturb({ path: knowledgePayAPI.refund, lose: true })
  await send.tap()
  await page.getByText('退款审核中').waitFor()
  expect(order.refund).toMatchObject({
    reason: '重复购买',
    content: '上周已经买过一次',
    pictures: [expect.stringContaining('uploads/')],
  })
})
