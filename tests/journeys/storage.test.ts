/*
 * Starts the client in a browser whose web storage fails, and takes it through login, home and a
 * live class. Both kinds of failure run through the same steps, and at the end the login must
 * stand in the store's memory.
 */
import { expect, test } from 'vitest'
import { useClient } from '../client'

const client = useClient()

test.each(['switched off', 'full'])(
  'with a storage that is %s the client starts, signs in and opens a live class',
  async how => {
    const page = await client.open('about:blank')
    // Registered on a blank page, because an init script runs only in documents loaded later, and
    // there before the client's own code.
    await page.addInitScript(how => {
      const refuse = () => {
        throw new DOMException('refused', how === 'full' ? 'QuotaExceededError' : 'SecurityError')
      }
      // A full storage can still be read and fails on writing; one that is switched off already
      // throws when the property is touched.
      if (how === 'full') Storage.prototype.setItem = refuse
      else for (const name of ['localStorage', 'sessionStorage']) Object.defineProperty(window, name, { get: refuse })
    }, how)
    await page.goto(`${client.platform.origin}/#/login`)
    await page.getByPlaceholder('账号').fill('lina')
    await page
      .getByPlaceholder('密码', { exact: true })
      .fill(client.platform.state.members.members.find(({ account }) => account === 'lina')!.password)
    await page.getByRole('checkbox').check()
    await page.getByRole('button', { name: '登录', exact: true }).click()
    await page.waitForURL(/#\/(business-)?home/)
    await page.evaluate(() => {
      location.hash = '/activity/live-room/7507000000000010002'
    })
    await page.locator('video').first().waitFor({ state: 'attached' })
    expect(await page.evaluate(() => window.clientStore().state.login.isLogin)).toBe(true)
  },
)
