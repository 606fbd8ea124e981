/*
 * Registers a new employee on a phone-sized journey of its own for each rule the company can have:
 * open, reviewed, and closed. `fillIn` completes everything but the consent, so each test decides
 * when to tick it and when to send. `setRule` changes the company's rule on the platform, before
 * the form is opened or while it is already filled in.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { useClient } from '../client'

const client = useClient()

/**
 * The platform keeps a rule as a JSON string under the root organisation, not as an object.
 */
const setRule = (rule: object) => {
  client.platform.state.rules.REGISTER_CONFIG = { value: JSON.stringify(rule), organizationId: 'org-root' }
}

async function fillIn(page: Page) {
  await page.getByText('请选择所属组织').click()
  await page.getByText('华东大区').click()
  await page.getByText('上海门店管理部').click()
  await page.getByText('上海南京东路旗舰店').click()
  await page.getByText('确定', { exact: true }).click()
  await page.getByLabel('账号').fill('guyan')
  await page.getByLabel('姓名').fill('顾妍')
  await page.getByLabel('手机号码').fill('13912345678')
  // Filled in before the SMS code is asked for. The masked number then confirms the sending, and
  // only after that is the code read from the state.
  await page.getByLabel('图形验证码').fill(await client.captcha(page))
  await page.getByText('获取验证码').click()
  await page.getByText('139****5678').waitFor()
  await page.getByLabel('短信验证码').fill(client.platform.state.login.codes.get('13912345678')!.code)
  await page.getByLabel('密码', { exact: true }).fill('Learning#2026')
}

test('a new employee registers, then signs in with the new account', async () => {
  const page = await client.open('/login')
  await page.getByText('注册账号').click()
  await client.picture(page, 'register-empty')
  await fillIn(page)
  await client.picture(page, 'register-filled')
  // Sent once without consent on purpose: the form has to ask for it, and keep its contents for
  // the second attempt.
  await page.getByRole('button', { name: '注册' }).click()
  await page.getByText('请先阅读').or(page.getByText('请阅读')).first().waitFor()
  await page.getByRole('checkbox').check()
  await page.getByRole('button', { name: '注册' }).click()
  await page.waitForURL(/#\/login/)
  await page.getByLabel('账号').fill('guyan')
  await page.getByLabel('密码', { exact: true }).fill('Learning#2026')
  await page.getByRole('button', { name: '登录', exact: true }).click()
  await page.waitForURL(/#\/home/)
})

test('a registration that is reviewed shows as submitted; a closed company takes none', async () => {
  setRule({ user_register: 1, audit_register: 1 })
  const page = await client.open('/register')
  await fillIn(page)
  await page.getByRole('checkbox').check()
  await page.getByRole('button', { name: '注册' }).click()
  await page.getByText('注册申请已提交').waitFor()
  await client.picture(page, 'register-submitted')
  expect(client.platform.state.registration.waiting).toMatchObject([
    { account: 'guyan', organizationId: 'org-east-store-1' },
  ])

  // Back to the initial state, so the same account and phone number can be used again and the
  // review rule is gone.
  client.platform.reset()
  const late = await client.open('/register')
  await fillIn(late)
  await late.getByRole('checkbox').check()
  // Closed only after the form was filled in, so the page can't have known it when it opened and
  // has to find out on sending.
  setRule({ user_register: 0 })
  await late.getByRole('button', { name: '注册' }).click()
  await late.getByRole('alert').getByText('该公司暂未开放注册').waitFor()
  await client.picture(late, 'register-closed')
  // The form stops before the registration itself: no such request is made.
  expect(client.platform.requests.filter(({ path }) => path.endsWith('/oauth/register'))).toEqual([])
})
