import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { signIn } from '../../dev/platform/features/members'
import { useClient } from '../client'

const client = useClient()
const home = /#\/(business-)?home/
const memberOf = (account: string) => client.platform.state.members.members.find(member => member.account === account)!
const go = (page: Page, path: string) =>
  page.evaluate(path => {
    location.hash = `#${path}`
  }, path)

async function signInAs(page: Page, account: string) {
  await page.getByPlaceholder('账号').fill(account)
  await page.getByPlaceholder('密码', { exact: true }).fill('Oravel#2026')
  await page.getByRole('checkbox').check()
  await page.getByRole('button', { name: '登录', exact: true }).click()
  await page.waitForURL(home)
}

async function signOut(page: Page) {
  await go(page, '/setting')
  await page.getByRole('button', { name: '退出登录' }).click()
  await page.getByRole('dialog').getByRole('button', { name: '退出登录' }).click()
  await page.waitForURL(/#\/login/)
}

const stateOf = (page: Page) =>
  page.evaluate(() => {
    const seen = new WeakSet()
    return JSON.stringify(window.clientStore().state, (_key, value: unknown) => {
      if (typeof value !== 'object' || value === null) return value
      if (seen.has(value)) return
      seen.add(value)
      return value
    })
  })

test('late answers to a member who has signed out reach neither the screens nor the store of the next one', async () => {
  const page = await client.open('/home', { as: 'lina' })
  await page
    .getByLabel('我的')
    .or(page.getByText('我的', { exact: true }))
    .first()
    .waitFor()
  const [token] = [...client.platform.state.members.sessions.keys()]
  let late = 0
  await page.route('**/api/v1/**', async route => {
    if (route.request().headers().authorization === `Bearer__${token}`) {
      late++
      await new Promise(resolve => setTimeout(resolve, 3000))
    }
    await route.continue().catch(() => {
      /* the page is gone */
    })
  })
  for (const path of ['/profile/address', '/profile/info', '/profile/myApproval', '/home/center']) {
    await go(page, path)
    await page.waitForTimeout(150)
  }
  // The screens' scripts come first.
  await expect.poll(() => late, { timeout: 2500 }).toBeGreaterThan(3)
  await signOut(page)
  await signInAs(page, 'sunli')
  await go(page, '/profile/address')
  await page.waitForTimeout(3500)

  const { name, phoneNumber, id } = memberOf('lina')
  const seen = [await stateOf(page), await page.locator('body').innerText()].join()
  for (const trace of [name, phoneNumber, id]) expect(seen).not.toContain(trace)
  expect(seen).toContain(memberOf('sunli').name)
  await client.picture(page, 'sessions-next-member')
  await page.locator('#eLoading').waitFor({ state: 'hidden' })
})

test('two tabs hold two members: what ends one login leaves the other', async () => {
  const first = await client.open('/home/center', { as: 'lina' })
  await first.getByText('李娜').first().waitFor()
  const second = await first.context().newPage()
  const { access_token: token } = signIn(client.platform, memberOf('sunli').id)
  await second.goto(`${client.platform.origin}/#/login`)
  await second.evaluate(token => {
    localStorage.setItem('save_cookie', `authorization=Bearer__${token}`)
    document.cookie = `authorization=Bearer__${token}; path=/`
  }, token)
  await second.goto(`${client.platform.origin}/?again#/home/center`)
  await second.getByText('孙丽').first().waitFor()

  // Her session ends on the server; her tab learns it from the next answer.
  const { sessions } = client.platform.state.members
  for (const [held, member] of sessions) if (member === memberOf('lina').id) sessions.delete(held)
  await go(first, '/profile/address')
  await first.waitForURL(/#\/login/)
  await second.reload()
  await second.getByText('孙丽').first().waitFor()
  expect(await second.evaluate(() => document.cookie)).toContain(token)
})

test('a preview link with a dead token leaves a guest’s home after one refusal', async () => {
  const page = await client.open('/business-home?id=6518203961&token=OLD')
  await page
    .locator('.cube-view')
    .or(page.getByText('登录', { exact: true }))
    .first()
    .waitFor()
  await page.waitForTimeout(1000)
  expect(page.url()).not.toContain('OLD')
  expect(client.platform.requests.filter(({ status }) => status === 401)).toHaveLength(1)
  expect(client.platform.requests.length).toBeLessThan(60)
  expect(await page.evaluate(() => window.clientStore().state.login.isLogin)).toBe(false)
  await client.picture(page, 'sessions-dead-preview')
})

test('return addresses that lead to a foreign site end inside the client', async () => {
  const outside = encodeURIComponent('https://evil.example/login')
  const page = await client.open('about:blank', { as: 'lina' })
  const left: string[] = []
  page.context().on('request', request => {
    if (new URL(request.url()).host.includes('evil')) left.push(request.url())
  })
  for (const address of [
    `/qrScan?autoPath=${encodeURIComponent(`/jumpOut/${outside}`)}`,
    `/qrScan?autoPath=jumpOutPage?address=${outside}`,
    `/home&state=/home/jumpOut/${outside}`,
    '/home&state=//evil.example',
  ]) {
    await page.goto(`${client.platform.origin}/?${Math.random()}#${address}`)
    await page.waitForURL(home)
    // Scanned addresses open a second after the home.
    await page.waitForTimeout(1500)
    expect(page.url()).toMatch(home)
  }
  for (const address of [
    `/%6AumpOut/${outside}`,
    `/home/discovery?address=${outside}`,
    `/study/CourseUrl?url=${outside}`,
  ]) {
    await signOut(page)
    await go(page, `/login?redirect=${encodeURIComponent(address)}`)
    await signInAs(page, 'lina')
    await page.waitForURL(home)
  }
  await page.waitForTimeout(500)
  expect([page.context().pages().length, left]).toEqual([1, []])
})
