import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { lotteryAPI } from '../../src/api/lottery'
import { balanceOf } from '../../dev/platform/features/points'
import { useClient } from '../client'

const client = useClient()
const { act, go } = client

const member = () => client.platform.state.members.members[0].id
const balance = () => balanceOf(client.platform.state, member())
const start = (page: Page) => page.locator('.lattice .start')
const draws = () => client.platform.requests.filter(({ path }) => path === `/${lotteryAPI.draw}`).length
const nextPrize = (order: number) => {
  client.platform.state.lottery.next = order
}

test('a draw is paid once, keeps the person while it runs, and its prize is claimed and sent', async () => {
  const points = balance()
  const page = await client.open('/lottery-record', { as: 'lina' })
  await page.getByText('去兑换').first().waitFor()
  await go(page, '/lottery/1/31001')
  await start(page).waitFor()

  nextPrize(4)
  await start(page).dblclick()
  await page.goBack()
  await page.getByText('抽奖进行中，确定要离开？').waitFor()
  await page.getByRole('button', { name: '取消' }).tap()
  const popup = page.getByRole('dialog')
  await popup.getByText('门店伙伴纪念帆布袋').waitFor()
  expect([draws(), balance()]).toEqual([1, points - 30])
  await client.picture(page, 'lottery-won')
  await popup.getByRole('button', { name: '立即兑换' }).tap()

  await page.getByText('收货人: 李建国').waitFor()
  // It arrives, but its answer doesn't.
  client.platform.disturb({ path: lotteryAPI.exchange, method: 'PUT', lose: true })
  await page.getByRole('button', { name: '立即兑换' }).tap()
  await page.getByText('物流单号: 暂无').waitFor()
  await act('sendPrizes')
  await page.reload()
  await page.getByText(/物流单号: SF/).waitFor()
})

test('a failed draw gives the button back, one that nobody can look up points to the records', async () => {
  const page = await client.open('/lottery/1/31001', { as: 'lina' })
  client.platform.disturb({ path: lotteryAPI.draw, status: 422, errorCode: 30412 })
  await start(page).tap()
  await page.locator('.van-toast', { hasText: '活动已结束' }).waitFor()
  const points = balance()
  client.platform.disturb({ path: lotteryAPI.draw, lose: true })
  client.platform.disturb({ path: lotteryAPI.ownRecords, status: 500 })
  await start(page).tap()
  await page.getByText('暂时无法确认抽奖结果').waitFor()
  await page.getByRole('button', { name: '确定' }).tap()
  await page.getByText(`可用积分 ${points - 30}`).waitFor()
  // The next try tells what was drawn then, and costs nothing.
  await start(page).tap()
  await page.getByRole('dialog').getByRole('button').first().waitFor()
  expect(balance()).toBe(points - 30)
})

test('a lottery that refuses says why: over the page one came from, or in its place', async () => {
  const page = await client.open('/lottery/1/31005', { as: 'lina' })
  await page.getByText('抽奖活动不存在或已下线').waitFor()
  await page.getByRole('button', { name: '回到首页' }).waitFor()
  await go(page, '/lottery-record')
  await page.getByText('去兑换').first().waitFor()
  await go(page, '/lottery/1/31005')
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).tap()
  await page.getByText('去兑换').first().waitFor()
  // Out of order is no refusal: one stays, and tries again.
  client.platform.disturb({ path: lotteryAPI.info, status: 500 })
  await go(page, '/lottery/0/31003')
  await page.getByRole('button', { name: '重新加载' }).tap()
  await page.getByRole('button', { name: '活动已结束' }).waitFor()
  await go(page, '/lottery/0/31004')
  await start(page).tap()
  await page.locator('.van-toast', { hasText: '积分不足' }).waitFor()
  expect(draws()).toBe(0)
})
