/*
 * Lets a computer's page and a phone's page meet on the same platform: the computer shows a login
 * code, whose content stands in the image's alt text, and the phone receives that text through a
 * dialog. The test goes through refusal, expiry and a new scan until the computer greets the
 * member.
 */
import { expect, test } from 'vitest'
import { useClient } from '../client'

const client = useClient()

test('a phone signs a computer in; a code of another company is refused from home and from the page itself', async () => {
  const computer = await client.open('about:blank', {
    launch: true,
    viewport: { width: 1280, height: 800 },
    isMobile: false,
  })
  const showCode = async (query = '') => {
    await computer.goto(`${client.platform.origin}/pc-login${query}`)
    return (await computer.getByRole('img').getAttribute('alt'))!
  }
  const phone = await client.open('/home', { as: 'lina', shell: 'android' })
  let code = await showCode('?organization=org-other')
  // Reads `code` when the dialog opens, so whatever was assigned last before a tap is what the
  // phone scans.
  phone.on('dialog', dialog => {
    void dialog.accept(code)
  })

  await phone.getByLabel('扫一扫').click()
  await phone.getByText('该链接为外部链接').waitFor()
  code = await showCode()
  await phone.getByLabel('扫一扫').click()
  await phone.getByText('确认在电脑上登录').waitFor()
  await client.picture(phone, 'pcLogin-confirm')

  // With its pending logins gone, the platform no longer knows the code just scanned, and the
  // confirmation must end in the notice of an expired one.
  client.platform.state.signOn.pcLogins.clear()
  await phone.getByText('确认登录', { exact: true }).click()
  await phone.getByText('二维码已失效').waitFor()
  await client.picture(phone, 'pcLogin-again')
  code = await showCode('?organization=org-other')
  await phone.getByText('重新扫码').click()
  await phone.getByText('该链接为外部链接').waitFor()
  code = await showCode()
  await phone.getByText('重新扫码').click()
  await phone.getByText('确认登录', { exact: true }).click()
  await computer.getByText('欢迎，李娜').waitFor()
  await phone.getByLabel('扫一扫').waitFor()
  // Four scans and two taps on the confirmation may add up to no more than two requests.
  expect(client.platform.requests.filter(({ path }) => path.includes('qr-login'))).toHaveLength(2)

  // A key that only stands in the address was checked by nobody.
  await phone.evaluate(() => {
    location.hash = '#/qrLogin?id=key-of-a-stranger'
  })
  await phone.getByText('重新扫码').waitFor()
  expect(await phone.getByText('确认登录', { exact: true }).count()).toBe(0)
})
