import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { mallApi } from '../../src/api/mall'
import { balanceOf } from '../../dev/platform/features/points'
import { useClient } from '../client'

const client = useClient()

const member = () => client.platform.state.members.members[0].id
const balance = () => balanceOf(client.platform.state, member())
const goods = (id: string) => client.platform.state.goods.items.find(one => one.id === id)!
const orders = () => client.platform.state.mall.orders[member()].filter(({ isNew }) => isNew)
const sent = () =>
  client.platform.requests.filter(
    ({ method, path }) => method === 'POST' && path === `/${mallApi.orderApi.submitOrder}`,
  )
const submit = (page: Page) => page.getByRole('button', { name: '提交订单' })
const quantity = (page: Page) => page.getByRole('textbox', { name: '兑换数量' })
const go = (page: Page, path: string) =>
  page.evaluate(path => {
    location.hash = path
  }, path)

test('what is seen is ordered, once, also after a way to the address page', async () => {
  const before = { points: balance(), stock: goods('7000').inventory! }
  const page = await client.open('/integral-mall/index', { as: 'lina' })
  await page.getByText('奥瑞定制保温杯').first().tap()
  await page.getByRole('button', { name: '立即兑换' }).tap()

  // Held, it goes on; off the control it stops.
  const plus = page.getByRole('button', { name: '增加' })
  await plus.dispatchEvent('pointerdown', { pointerId: 1, pointerType: 'touch' })
  await expect.poll(() => quantity(page).inputValue()).toBe('3')
  await plus.dispatchEvent('pointerleave', { pointerId: 1, pointerType: 'touch' })
  const held = Number(await quantity(page).inputValue())
  await page.getByRole('button', { name: '减少' }).tap()
  const count = held - 1
  expect(await quantity(page).inputValue()).toBe(String(count))

  await page.getByPlaceholder('选填').fill('请放前台')
  await page.getByText('李建国').tap()
  await page.getByText('收货人：李娜').tap()
  await page.getByText('收货人：李娜').waitFor()
  expect([await quantity(page).inputValue(), await page.getByPlaceholder('选填').inputValue()]).toEqual([
    String(count),
    '请放前台',
  ])
  await page.getByText(`合计 ${320 * count} 积分`).waitFor()
  await client.picture(page, 'mall-order')
  await submit(page).dblclick()

  await page.getByRole('heading', { name: '兑换成功' }).last().waitFor()
  await page.getByText('请放前台').waitFor()
  await client.picture(page, 'mall-result')
  expect(orders()).toEqual([
    expect.objectContaining({ goodsCount: count, itemIntegral: 320 * count, recipient: '李娜', notes: '请放前台' }),
  ])
  expect([balance(), goods('7000').inventory]).toEqual([before.points - 320 * count, before.stock - count])

  await page.getByRole('button', { name: '返回商城' }).tap()
  await page.getByText(`可用积分${balance()}`).waitFor()
  await page.getByRole('link', { name: '我的订单' }).tap()
  await page.getByText(`x${count}`).first().waitFor()
})

test('an order that nobody can look up either is unknown, not failed, and is paid once', async () => {
  const points = balance()
  const page = await client.open('/integral-mall/order/7004', { as: 'lina' })
  client.platform.disturb({ path: `${mallApi.orderApi.submitOrder}$`, method: 'POST', lose: true })
  await page.getByText('收货人：李建国').waitFor()
  client.platform.disturb({ path: mallApi.myMall.myOrderList, status: 500 })
  await submit(page).tap()
  await page.getByText('暂时无法确认订单是否提交成功').waitFor()
  expect(await page.getByText('失败').count()).toBe(0)
  await page.getByText(`可用积分 ${points - 90}`).waitFor()
  await client.picture(page, 'mall-unknown')
  await page.getByRole('button', { name: '查看我的订单' }).tap()
  await page.getByText('门店伙伴纪念帆布袋').first().waitFor()
  expect([orders().length, balance(), sent().length]).toEqual([1, points - 90, 1])
})

test('an order that is answered late leaves the next one as it is being prepared', async () => {
  const page = await client.open('/integral-mall/order/7004', { as: 'lina' })
  await page.getByText('收货人：李建国').waitFor()
  client.platform.disturb({ path: `${mallApi.orderApi.submitOrder}$`, method: 'POST', delay: 3000 })
  await submit(page).tap()
  await expect.poll(sent).toHaveLength(1)
  await go(page, '/integral-mall/order/7000')
  await page.getByRole('heading', { name: '奥瑞定制保温杯' }).waitFor()
  await page.getByRole('button', { name: '增加' }).tap()
  await page.getByPlaceholder('选填').fill('请放前台')
  await page.getByText('兑换成功').waitFor()
  expect([await quantity(page).inputValue(), await page.getByPlaceholder('选填').inputValue()]).toEqual([
    '2',
    '请放前台',
  ])
})

test('an order names its own goods, and says what it lacks before anything is sent', async () => {
  const page = await client.open('/integral-mall/detail/7001', { as: 'lina' })
  await page.getByRole('button', { name: '立即兑换' }).tap()
  await page.getByText('合计 2600 积分').waitFor()
  await go(page, '/integral-mall/order/7002')
  await page.getByText('《零售的本质》精装版').waitFor()
  await page.getByText('合计 180 积分').waitFor()

  const says = async (text: string) => {
    await submit(page).tap()
    await page.locator('.van-toast', { hasText: text }).waitFor()
  }
  client.platform.disturb({ path: mallApi.orderApi.pickupStationList, status: 500 })
  await page.reload()
  await page.getByText('收货人：李建国').waitFor()
  await page.getByRole('radio', { name: '上门自提' }).tap()
  await page.getByRole('button', { name: '自提点加载失败' }).tap()
  await page.getByRole('button', { name: '请选择自提地点' }).waitFor()
  const choose = async (field: string, value?: string) => {
    await page.getByRole('button', { name: field }).tap()
    if (value) await page.locator('.van-picker').getByText(value).tap()
    await page.locator('.van-picker').getByRole('button', { name: '确定' }).tap()
    await page.locator('.van-picker').waitFor({ state: 'detached' })
  }
  await says('请选择自提地点')
  await quantity(page).fill('99')
  await page.getByPlaceholder('选填').fill('谢谢🎁')
  await says('不能输入表情符号')
  await page.getByPlaceholder('选填').fill('')
  await choose('请选择自提地点', '物流园行政前台')
  await says('商品库存不足')
  await quantity(page).fill('16')
  await says('可用积分不足')
  await quantity(page).fill('')
  await says('请输入正确的兑换数量')
  expect(sent()).toEqual([])

  await quantity(page).fill('1')
  await submit(page).tap()
  await page.getByText('苏州 物流园行政前台 自提点').waitFor()
  expect(JSON.stringify({ ...(sent()[0].body as object), sendKey: undefined })).toBe(
    JSON.stringify({
      payType: 1,
      expressType: 2,
      pickUpId: '9202',
      notes: '',
      orderItems: '[{"goodsId":"7002","goodsCount":1}]',
    }),
  )

  // Nothing ordered, nothing to show.
  const other = await client.open('/integral-mall/orderResult', { as: 'lina' })
  await other.getByText('精品推荐').waitFor()
})

test('a category filters its own goods and stays as it was left; notices open their links beside the client', async () => {
  const page = await client.open('/integral-mall/index', { as: 'lina' })
  await page.getByRole('button', { name: '更多：生活用品' }).tap()
  const rows = page.locator('.goods-row')
  await rows.first().waitFor()
  await page.getByRole('button', { name: '积分范围' }).tap()
  await page.getByPlaceholder('最低积分').pressSequentially('12a')
  expect(await page.getByPlaceholder('最低积分').inputValue()).toBe('')
  await page.getByPlaceholder('最低积分').fill('100')
  await page.getByPlaceholder('最高积分').fill('140')
  await page.getByRole('button', { name: '确定' }).tap()
  await expect
    .poll(() =>
      rows
        .locator('strong')
        .allTextContents()
        .then(prices => prices.length > 0 && prices.every(price => Number(price) >= 100 && Number(price) <= 140)),
    )
    .toBe(true)
  const shown = await rows.count()
  await rows.first().tap()
  await page.getByText('商品介绍').waitFor()
  await page.goBack()
  await rows.first().waitFor()
  expect(await rows.count()).toBe(shown)

  await page.goBack()
  await page.getByRole('button', { name: '更多：图书文具' }).tap()
  await page.getByText('门店手账本').waitFor()
  expect(await page.getByText('双层玻璃杯').count()).toBe(0)

  await go(page, '/integral-mall/noticeList')
  await page.getByText('图书文具类新品上架').tap()
  await Promise.all([page.waitForEvent('popup'), page.locator('#article b').tap()])
  await page.goBack()
  await page.locator('.notice.read', { hasText: '图书文具类新品上架' }).waitFor()
})
