import { PNG } from 'pngjs'
import { expect, test } from 'vitest'
import { useClient } from '../client'

const client = useClient()

test('of two certificates the one tapped last opens, with its own names; it is kept as a picture', async () => {
  const { platform } = client
  platform.state.members.members[0].name = '<b>娜</b>{3}$&'
  const page = await client.open('/profile/myCert', { as: 'lina', shell: 'android' })
  await page.getByText('课程', { exact: true }).tap()
  const rows = page.locator('.certificate')
  await rows.nth(1).waitFor()
  const names = await rows.locator('strong').allInnerTexts()
  const sheet = page.locator('.certificate-view .cert')

  // The background can't be had: it says so, and nothing stays in the way.
  platform.disturb({ path: '/files/certificates/', status: 500 })
  await rows.nth(1).tap()
  await page.getByText('证书图片加载失败').waitFor()
  expect(await sheet.count()).toBe(0)

  // The full-screen loader keeps fingers off, not a tap that came right before it.
  platform.disturb({ path: 'certificate/course/', delay: 1500 })
  await rows.evaluateAll(([first, second]) => {
    ;(first as HTMLElement).click()
    ;(second as HTMLElement).click()
  })
  await sheet.waitFor()
  await expect
    .poll(
      () => platform.requests.filter(({ path }) => path.includes('certificate/course/')).map(({ status }) => status),
      { timeout: 5000 },
    )
    .toEqual([200, 200, 200])
  const text = await sheet.innerText()
  expect(text).toContain('<b>娜</b>{3}$&')
  expect(text).toContain(`《${names[1]}》`)
  expect(text).not.toMatch(/\{[0-8]\} |undefined|NaN/)

  await page.getByRole('button', { name: '保存到相册' }).tap()
  await page.getByText('保存成功').waitFor({ timeout: 20_000 })
  const [saved] = await page.evaluate(() =>
    window.shell.calls
      .filter(({ action }) => action === 'saveImageDataToLibrary')
      .map(({ args }) => (args as string[])[0]),
  )
  const { data, width, height } = PNG.sync.read(Buffer.from(saved.split(',')[1], 'base64'))
  expect([width, height].map(side => Math.round(side / 10))).toEqual([120, 85])
  // The title's letters stand on the paper.
  const colours = new Set(
    Array.from({ length: width }, (_, x) => {
      const at = (Math.round(height * 0.17) * width + x) * 4
      return `${data[at] >> 5},${data[at + 1] >> 5},${data[at + 2] >> 5}`
    }),
  )
  expect([...colours]).toContain('1,3,5')
  expect([...colours]).toContain('7,7,7')
})
