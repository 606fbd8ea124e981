import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { mallApi } from '../../src/api/mall'
import { useClient } from '../client'

const client = useClient()

const addresses = () => client.platform.state.addresses[client.platform.state.members.members[0].id]
const card = (page: Page, text: string) => page.locator('article', { hasText: text })

test('an address is added, edited, made the default and, while an order uses it, deleted', async () => {
  const page = await client.open('/home/center', { as: 'lina' })
  await page.getByText('收货地址').tap()
  await card(page, '李建国').getByText('默认地址').waitFor()

  await page.getByRole('button', { name: '新增收货地址' }).tap()
  await page.getByPlaceholder('请输入收货人姓名').fill('周小雨')
  await page.getByPlaceholder('请输入联系电话').fill('13700001111')
  await page.getByRole('button', { name: '保存' }).tap()
  await page.getByText('请输入详细地址').last().waitFor()
  await page.getByPlaceholder('请输入详细地址').fill('杭州市西湖区文三路 90 号')
  await page.getByRole('button', { name: '保存' }).tap()

  await card(page, '周小雨').getByText('设为默认').tap()
  await card(page, '周小雨').getByText('默认地址').waitFor()
  expect(
    addresses()
      .filter(({ isDefault }) => isDefault === 1)
      .map(({ recipient }) => recipient),
  ).toEqual(['周小雨'])
  expect(await page.getByText('默认地址').count()).toBe(1)
  await client.picture(page, 'account-addresses')

  await card(page, '周小雨').getByText('编辑').tap()
  await page.getByPlaceholder('请输入收货人姓名').fill('周晓雨')
  await page.getByRole('button', { name: '保存' }).tap()
  // A tapped address is the order's, and the page goes back.
  await card(page, '周晓雨').getByText('收货地址').tap()
  await page.getByText('收货地址').tap()
  const chosen = () =>
    page.evaluate(
      () =>
        (
          document.querySelector('#app') as unknown as {
            __vue_app__: {
              config: {
                globalProperties: {
                  $store: { state: { integralMall: { orderInfo: { curSelAddress?: { recipient: string } } } } }
                }
              }
            }
          }
        ).__vue_app__.config.globalProperties.$store.state.integralMall.orderInfo.curSelAddress?.recipient,
    )
  expect(await chosen()).toBe('周晓雨')
  await card(page, '周晓雨').getByText('删除').tap()
  await page.getByRole('dialog').getByRole('button', { name: '删除' }).tap()
  await card(page, '周晓雨').waitFor({ state: 'detached' })
  expect(await chosen()).toBeUndefined()
  expect(addresses()).toHaveLength(2)
})

test('an order is received and rated; a last step that fails once leaves exactly one comment', async () => {
  const page = await client.open('/home/center', { as: 'lina' })
  await page.getByText('我的订单').tap()
  await page.getByRole('tab', { name: '待收货' }).tap()
  await page.getByRole('button', { name: '确认收货' }).first().tap()
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).tap()
  await page.getByRole('button', { name: '评价' }).first().tap()

  await page.getByRole('button', { name: '提交' }).tap()
  await page.getByText('请输入评价内容').waitFor()
  await page.getByPlaceholder('商品怎么样').fill('  保温效果很好  ')
  client.platform.disturb({ path: mallApi.myMall.evaluationOrder, status: 500 })
  await page.getByRole('button', { name: '提交' }).tap()
  await page.getByText('评价失败，请重试').waitFor()
  await page.goBack()
  await page.getByRole('button', { name: '评价' }).first().tap()
  await expect.poll(() => page.getByPlaceholder('商品怎么样').inputValue()).toBe('保温效果很好')
  await page.getByRole('button', { name: '提交' }).tap()
  await page.getByRole('heading', { name: '评价成功' }).waitFor()
  await client.picture(page, 'account-rated')
  expect(client.platform.state.comments.filter(({ businessType }) => businessType === 6)).toEqual([
    expect.objectContaining({ businessType: 6, businessId: '7000', content: '保温效果很好' }),
  ])

  await page.goBack()
  await page.getByRole('tab', { name: '全部', selected: true }).waitFor()
  await page.getByText('已完成').first().waitFor()
})

test('what the server has done counts as done, though its answer got lost', async () => {
  const page = await client.open('/profile/setAddress/new', { as: 'lina' })
  const lose = (path: string, method: string) => client.platform.disturb({ path, method, lose: true })
  for (const [place, text] of [
    ['请输入收货人姓名', '周小雨'],
    ['请输入联系电话', '13700001111'],
    ['请输入详细地址', '杭州市西湖区文三路 90 号'],
  ])
    await page.getByPlaceholder(place).fill(text)
  lose(mallApi.orderApi.setAddress, 'POST')
  await page.getByRole('button', { name: '保存' }).tap()
  await page.getByText('保存成功').waitFor()
  expect(addresses().filter(({ recipient }) => recipient === '周小雨')).toHaveLength(1)

  await page.evaluate(() => {
    location.hash = '/profile/address'
  })
  const remove = async () => {
    await card(page, '周小雨').getByText('删除').tap()
    await page.getByRole('dialog').getByRole('button', { name: '删除' }).tap()
  }
  lose(mallApi.orderApi.delAddress, 'DELETE')
  await remove()
  // Some browsers ask again by themselves, else the person does.
  await page.getByText(/^删除(成功|失败)/).waitFor()
  if (await card(page, '周小雨').count()) await remove()
  await card(page, '周小雨').waitFor({ state: 'detached' })

  await page.evaluate(() => {
    location.hash = '/profile/myOrder'
  })
  await page.getByRole('tab', { name: '待收货' }).tap()
  lose(mallApi.myMall.sureOrder, 'PUT')
  await page.getByRole('button', { name: '确认收货' }).first().tap()
  await page.getByRole('dialog').getByRole('button', { name: '确定' }).tap()
  await page.getByRole('button', { name: '评价' }).first().tap()
  await page.getByPlaceholder('商品怎么样').fill('保温效果很好')
  lose(mallApi.myMall.evaluationOrder, 'PUT')
  await page.getByRole('button', { name: '提交' }).tap()
  await page.getByRole('heading', { name: '评价成功' }).waitFor()
})

test('one broken order doesn’t hide the others', async () => {
  const page = await client.open('/setting', { as: 'lina' })
  await page.getByText('清除缓存').waitFor()
  await page.route(
    url => url.href.includes(mallApi.myMall.myOrderList),
    async route => {
      const response = await route.fetch()
      const {
        items: [first, ...others],
        ...rest
      } = await response.json()
      await route.fulfill({ response, json: { ...rest, items: [{ ...first, mallOrder: null }, ...others] } })
    },
  )
  await page.evaluate(() => {
    location.hash = '/profile/myOrder'
  })
  await page.getByRole('button', { name: '订单详情' }).first().waitFor({ timeout: 15_000 })
})

test('who comes back from a found order finds the search as it was', async () => {
  const page = await client.open('/profile/myOrder', { as: 'lina' })
  await page.getByRole('button', { name: '搜索' }).tap()
  await page.getByRole('searchbox').fill(' 帆布袋 ')
  await page.getByRole('button', { name: '搜索' }).tap()
  const found = page.getByRole('heading', { name: '门店伙伴纪念帆布袋' })
  await found.first().waitFor()
  await page.getByRole('button', { name: '订单详情' }).first().tap()
  await page.getByText('下单时间').waitFor()
  await page.goBack()
  await found.first().waitFor()
  expect(await page.getByRole('heading', { name: '保温杯' }).count()).toBe(0)
})

test('a failed load of the notices can be tried again, and they are fresh on every entry', async () => {
  client.platform.disturb({ path: mallApi.notice.businessNotices, status: 500 })
  const page = await client.open('/home/center', { as: 'lina' })
  await page.getByText('企业公告').tap()
  await page.getByRole('button', { name: '重新加载' }).tap()
  await page.getByText('客服热线变更说明').waitFor()
  await page.goBack()
  client.platform.state.mall.notices.push({ id: '81009', title: '新公告' })
  await page.getByText('企业公告').tap()
  await page.getByText('新公告').waitFor()
})
