import { expect, test } from 'vitest'
import { pointsAPI } from '../../src/api/points'
import { balanceOf } from '../../dev/platform/features/points'
import { useClient } from '../client'

const client = useClient()
const idOf = (account: string) => client.platform.state.members.members.find(member => member.account === account)!.id
const sent = (path: string, method: string) => client.platform.requests.filter(request => request.path.endsWith(path) && request.method === method)

test('points become credits once, however often one taps, and all figures follow', async () => {
  const before = balanceOf(client.platform.state, idOf('lina'))
  const page = await client.open('/center/student/integral', { as: 'lina' })
  await page.getByText('评论', { exact: true }).waitFor()
  await client.picture(page, 'sc-rules')
  await page.getByRole('tab', { name: '积分等级' }).tap()
  await page.getByText('新芽').waitFor()
  await client.picture(page, 'sc-levels')
  await page.getByRole('tab', { name: '积分记录' }).tap()
  await page.getByText('当前可用积分').waitFor()
  await client.picture(page, 'sc-record')

  await page.getByRole('tab', { name: '积分兑换' }).tap()
  await page.getByText('今年还可兑换 10 学分').waitFor()
  await page.getByRole('button', { name: '增加' }).tap()
  await client.picture(page, 'sc-exchange')
  client.platform.disturb({ path: `${pointsAPI.exchange}$`, method: 'POST', delay: 300 })
  await page.getByRole('button', { name: '用 200 积分兑换' }).evaluate((button: HTMLElement) => { button.click(); button.click() })
  await page.getByText('今年还可兑换 8 学分').waitFor()
  expect(sent(pointsAPI.exchange, 'POST')).toHaveLength(1)
  expect(balanceOf(client.platform.state, idOf('lina'))).toBe(before - 200)
  await page.getByRole('tab', { name: '积分记录' }).tap()
  await page.getByText('兑换 2 学分').waitFor()
  await page.getByText(`当前可用积分：${before - 200}`).waitFor()

  // The points are gone, but nobody has heard of it.
  await page.getByRole('tab', { name: '积分兑换' }).tap()
  client.platform.disturb({ path: `${pointsAPI.exchange}$`, method: 'POST', lose: true })
  await page.getByRole('button', { name: '用 100 积分兑换' }).tap()
  await page.getByText('没有收到兑换结果').waitFor()
  await page.getByText('今年还可兑换 7 学分').waitFor()
})

test('only course hours are open, and none are left', async () => {
  const { pointExchange } = client.platform.state
  pointExchange[0].status = 0
  pointExchange[1].yearly = 0
  const page = await client.open('/center/student/integral?type=2', { as: 'lina' })
  await page.getByText('今年还可兑换 0 学时').waitFor()
  await page.getByRole('button', { name: '增加' }).tap()
  await page.getByText('今年最多还能兑换 0 学时').waitFor()
  await page.getByRole('button', { name: '用 50 积分兑换' }).tap()
  await page.getByText('超出今年可兑换的数量').waitFor()
  expect(sent(pointsAPI.exchange, 'POST')).toEqual([])
})
