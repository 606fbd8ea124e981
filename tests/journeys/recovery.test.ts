/*
 * Walks through the recovery of a password, once by SMS and once by mail. Both begin with
 * `identify`, which names the account; what follows depends on whether the member has a phone
 * number. Codes and mails are read from the platform's state in place of a real phone or mailbox.
 * The SMS journey starts on an article, so that the browser history can be checked after signing
 * in.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { useClient } from '../client'

const client = useClient()

/**
 * Asks for the picture's code at the moment of filling in, so it can be called again after a
 * refused account.
 */
async function identify(page: Page, account: string) {
  await page.getByLabel('账号').fill(account)
  await page.getByLabel('图形验证码').fill(await client.captcha(page))
  await page.getByRole('button', { name: '下一步' }).click()
}

test('a forgotten password is set anew after an SMS code, and signs in on the page that led to the login; from there one can step back', async () => {
  const page = await client.open('/newDetails/52001')
  await page.locator('article').waitFor()
  // Changing the address inside the page leaves the article in the history as the entry before the
  // one that leads to the login.
  await page.evaluate(() => {
    location.hash = '/home/center'
  })
  await page.getByText('登录 / 注册').click()
  await page.getByText('忘记密码').click()
  await page.waitForURL(/#\/getpass/)
  await identify(page, 'nobody')
  await page.getByText('账号不存在').waitFor()
  await client.picture(page, 'recovery-account')
  await identify(page, 'lina')
  await page.getByText('138****1201').waitFor()
  await page.getByText('获取验证码').click()
  await page.getByText('验证码已发送至').waitFor()
  await page.getByLabel('短信验证码').fill('000000')
  await page.getByRole('button', { name: '下一步' }).click()
  await page.getByText('短信验证码错误').waitFor()
  await client.picture(page, 'recovery-code')
  // The state is keyed by the full number, while the page shows it only masked. The refused
  // attempt before must not use up the code.
  await page.getByLabel('短信验证码').fill(client.platform.state.login.codes.get('13800001201')!.code)
  await page.getByRole('button', { name: '下一步' }).click()
  await page.getByLabel('新密码', { exact: true }).fill('Brand#New2026')
  await page.getByLabel('再次输入新密码').fill('Brand#New2026')
  await client.picture(page, 'recovery-password')
  await page.getByRole('button', { name: '确定' }).click()
  await page.getByText('密码已重置').waitFor()
  await client.picture(page, 'recovery-done')
  await page.getByText('返回登录').click()
  await page.getByLabel('账号').fill('lina')
  await page.getByLabel('密码', { exact: true }).fill('Brand#New2026')
  await page.getByRole('checkbox').check()
  await page.getByRole('button', { name: '登录', exact: true }).click()
  await page.waitForURL(/#\/home\/center/)
  await page.getByText('李娜').waitFor()
  // One step leads to the article: neither the login nor the pages of the recovery may be left in
  // between.
  await page.goBack()
  await page.waitForURL(/#\/newDetails\/52001/)
})

test('by mail the page only tells that a link is on its way', async () => {
  const member = client.platform.state.members.members.find(({ account }) => account === 'sunli')!
  // Without a phone number only the mail address is left for the recovery.
  member.phoneNumber = ''
  const page = await client.open('/getpass?cname=GETPASS_NOC')
  await identify(page, 'sunli')
  await page.getByText('s***@oravel.example').waitFor()
  await client.picture(page, 'recovery-mail')
  // No field remains, because the journey goes on from the mail and not on this page.
  expect(await page.locator('input').count()).toBe(0)
  expect(client.platform.state.registration.mails).toMatchObject([{ to: 'sunli@oravel.example' }])
})
