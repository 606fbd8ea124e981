import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { personEditAPI } from '../../src/api/person-edit'
import { profileAPI } from '../../src/api/profile'
import { useClient } from '../client'
import { drag } from '../touch'

const client = useClient()

const member = (account: string) => client.platform.state.members.members.find(other => other.account === account)!
const details = (account: string) => client.platform.state.personalInfo.details[member(account).id]
const codes = (account: string) => client.platform.state.personalInfo.codes[member(account).id]
const row = (page: Page, label: string) => page.locator('.van-cell', { has: page.getByText(label, { exact: true }) })
const editor = (page: Page) => page.locator('.edit-panel')
const sure = (page: Page) => editor(page).getByRole('button', { name: '确定' }).tap()

async function openEditor(page: Page, label: string) {
  await row(page, label).tap()
  await editor(page).waitFor()
}
async function confirmEdit(page: Page) {
  await sure(page)
  await editor(page).waitFor({ state: 'detached' })
}

test('members change their name, gender, phone and mail; the server keeps it, and the summary with it', async () => {
  const { summary } = details('lina')
  const page = await client.open('/home', { as: 'lina' })
  await page.getByRole('button', { name: '我的', exact: true }).tap()
  await page.getByText('李娜').waitFor()
  await client.picture(page, 'account-centre')
  await page.getByText('李娜').tap()

  // A step back closes an editor, and not the page below it.
  await openEditor(page, '姓名')
  await page.goBack()
  await editor(page).waitFor({ state: 'detached' })
  await openEditor(page, '姓名')
  await page.getByPlaceholder('请输入姓名').fill('李娜娜')
  await confirmEdit(page)
  await openEditor(page, '性别')
  await editor(page).getByText('男', { exact: true }).tap()
  await confirmEdit(page)

  await openEditor(page, '手机号码')
  await page.getByPlaceholder('请输入新手机').fill('13912345678')
  await page.getByRole('button', { name: '获取验证码' }).tap()
  await page.getByRole('button', { name: /^1\d\d秒$/ }).waitFor()
  await client.picture(page, 'account-phone')
  await page.getByPlaceholder('4位数').fill(codes('lina').phone!.code)
  await page.getByPlaceholder('请输入新手机').fill('13912345679')
  await sure(page)
  await page.getByText('请先获取 13912345679 的验证码').waitFor()
  await page.getByPlaceholder('请输入新手机').fill('13912345678')
  await confirmEdit(page)

  await openEditor(page, '邮箱')
  await page.getByPlaceholder('请输入新邮箱').fill('li.na@mail.oravel.example')
  await page.getByRole('button', { name: '获取验证码' }).tap()
  await page.getByRole('button', { name: /^1\d\d秒$/ }).waitFor()
  await page.getByPlaceholder('4位数').fill('0000')
  await sure(page)
  await page.getByText('验证码错误或已过期').waitFor()
  await page.getByPlaceholder('4位数').fill(codes('lina').email!.code)
  await confirmEdit(page)

  await page.reload()
  for (const text of ['李娜娜', '男', '13912345678', 'li.na@mail.oravel.example', summary])
    await page.getByText(text, { exact: true }).first().waitFor()
  expect(member('lina')).toMatchObject({
    name: '李娜娜',
    phoneNumber: '13912345678',
    email: 'li.na@mail.oravel.example',
  })
  expect(details('lina').summary).toBe(summary)
})

test('the department picker walks down the tree, also from the top; a position from a page that failed once can be chosen', async () => {
  member('lina').organizationId = 'org-root'
  const page = await client.open('/profile/info', { as: 'lina' })
  await openEditor(page, '部门')
  for (const name of ['华东大区', '上海门店管理部', '上海南京东路旗舰店']) await editor(page).getByText(name).tap()
  await client.picture(page, 'account-department')
  await confirmEdit(page)
  await expect.poll(() => member('lina').organizationId).toBe('org-east-store-1')

  await openEditor(page, '部门')
  await editor(page).getByRole('button', { name: '华东大区' }).tap()
  await editor(page).locator('.choice-row', { hasText: '上海门店管理部' }).waitFor()
  await confirmEdit(page)
  await expect.poll(() => member('lina').organizationId).toBe('org-east')

  await openEditor(page, '主岗位')
  const rows = editor(page).locator('.choice-row')
  await rows.nth(19).waitFor()
  client.platform.disturb({ path: personEditAPI.positions, status: 500 })
  while ((await rows.count()) < 45) await drag(page, { x: 180, y: 700 }, { x: 180, y: 150 })
  expect(new Set(await rows.allTextContents()).size).toBe(45)
  const asked = client.platform.requests.filter(({ path }) => path.endsWith(personEditAPI.positions))
  expect(asked.map(({ query, status }) => [query.page, status])).toEqual([
    ['1', 200],
    ['2', 500],
    ['2', 200],
    ['3', 200],
  ])
})

test('settings: language, preview mode of each member, a cleared cache that spares what matters, a new password, sign-out', async () => {
  const page = await client.open('/home/center', { as: 'lina' })
  await page.getByText('设置').tap()

  await page.getByText('文档预览方式').tap()
  await page.getByRole('radio', { name: '长页浏览' }).tap()
  await page.goBack()

  await page.evaluate(() => {
    localStorage.setItem('downloads-of-another-feature', '{"course1":{}}')
    sessionStorage.setItem('juxCache:list', JSON.stringify({ body: 'x'.repeat(9000), until: Date.now() + 1e6 }))
  })
  await page.getByText('清除缓存').tap()
  await page.getByRole('button', { name: '清除', exact: true }).tap()
  await page.getByText(/正在清除\([1-9]\d*\)k/).waitFor()
  await client.picture(page, 'account-clearing')
  await page.getByText('清除成功').waitFor()
  await page.getByText('清除成功').waitFor({ state: 'detached' })
  const kept = await page.evaluate(() => [
    localStorage.getItem('downloads-of-another-feature'),
    localStorage.getItem('save_cookie'),
    sessionStorage.getItem('juxCache:list'),
  ])
  expect(kept).toEqual(['{"course1":{}}', expect.stringContaining('Bearer__'), null])

  await page.getByText('语言设置').tap()
  await page.getByText('English').tap()
  await page.getByRole('heading', { name: 'Language' }).waitFor()
  await page.goBack()
  await page.getByText('Document preview').tap()
  await page.getByRole('radio', { name: 'One long page', checked: true }).waitFor()
  await page.goBack()
  await page.getByText('Change password').tap()
  const next = 'Brand#New2027x'
  await page.getByPlaceholder('Your present password').fill(member('lina').password)
  await page.getByPlaceholder('New password', { exact: true }).fill(next)
  await page.getByPlaceholder('New password again').fill(next)
  await client.picture(page, 'account-password-en')
  await page.getByRole('button', { name: 'Submit' }).tap()
  await page.waitForURL(/#\/login/)
  expect(member('lina').password).toBe(next)
  expect(await page.evaluate(() => localStorage.getItem('save_cookie'))).toBeNull()

  const other = await client.open('/setting/document-preview', { as: 'wangqiang' })
  await other.getByRole('radio', { name: '单页翻阅', checked: true }).waitFor()
  await other.goto(other.url().replace('/setting/document-preview', '/setting'))
  await other.getByRole('button', { name: '退出登录' }).tap()
  await other.getByRole('dialog').getByRole('button', { name: '退出登录' }).tap()
  await other.waitForURL(/#\/login/)
})

test('a new password whose answer got lost is no wrong old one: the page says that it may count already', async () => {
  const page = await client.open('/setting/password', { as: 'lina' })
  const next = 'Brand#New2027x'
  await page.getByPlaceholder('请输入原密码').fill('not this one')
  for (const field of ['请输入新密码', '请再次输入新密码'])
    await page.getByPlaceholder(field, { exact: true }).fill(next)
  const submit = page.getByRole('button', { name: '提交' })
  await submit.tap()
  const refusal = page.getByText('原密码错误')
  await refusal.waitFor()
  await page.getByPlaceholder('请输入原密码').fill(member('lina').password)
  client.platform.disturb({ path: profileAPI.password, method: 'PUT', lose: true })
  for (let attempt = 0; attempt < 2; attempt++) {
    await submit.tap()
    await page.getByText('密码可能已修改').waitFor()
    expect(member('lina').password).toBe(next)
  }
  expect(await refusal.isVisible()).toBe(false)
})

test('notifications are turned on in the phone itself', async () => {
  const page = await client.open('/setting', { as: 'lina', shell: 'android' })
  await page.getByText('消息推送设置').tap()
  await page.getByRole('switch', { checked: false }).tap()
  await page.getByRole('switch', { checked: true }).waitFor()
})

test('late answers of an earlier search never replace the rows of the latest', async () => {
  const page = await client.open('/profile/subordinate', { as: 'wangqiang' })
  await page.getByText('张晓燕').waitFor()
  const search = async (name: string) => {
    await page.getByRole('searchbox').fill(name)
    await page.getByRole('button', { name: '搜索' }).tap()
  }
  client.platform.disturb({ path: profileAPI.subordinates, delay: 1200 })
  const late = page.waitForResponse(response => response.url().includes(encodeURIComponent('王')))
  await search('王')
  await search('周文博')
  await expect.poll(() => page.locator('.person').allInnerTexts()).toEqual([expect.stringContaining('周文博')])
  await late
  await page.evaluate(() => new Promise(resolve => requestAnimationFrame(resolve)))
  expect(await page.locator('.person').count()).toBe(1)
  await page.getByRole('button', { name: '移除' }).tap()
  await page.getByText('张晓燕').waitFor()
})
