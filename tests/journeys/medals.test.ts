import jsQR from 'jsqr'
import { PNG } from 'pngjs'
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { useClient } from '../client'

const client = useClient()
const saved = (page: Page) =>
  page.evaluate(() =>
    window.shell.calls
      .filter(({ action }) => action === 'saveImageDataToLibrary')
      .map(({ args }) => (args as string[])[0]),
  )

test('a medal is worn, and its poster goes among the photos with a portrait and a code that can be read', async () => {
  const { state } = client.platform
  const lina = state.members.members[0]
  state.personalInfo.details[lina.id] = { summary: '', headPortraitPath: 'pictures/lina.svg' }
  const page = await client.open('/medal-wall/index', { as: 'lina', shell: 'android' })
  await page.getByRole('button', { name: '学海行舟' }).tap()
  client.platform.disturb({ path: 'update-wear', status: 500 })
  await page.getByRole('button', { name: '佩戴', exact: true }).tap()
  await expect
    .poll(() => client.platform.requests.filter(({ path }) => path.endsWith('update-wear')).map(({ status }) => status))
    .toEqual([500])
  expect(await page.getByRole('button', { name: '取消佩戴' }).count()).toBe(0)
  await page.getByRole('button', { name: '佩戴', exact: true }).tap()
  await page.getByRole('button', { name: '取消佩戴' }).waitFor()
  const worn = state.medals.earned.find(({ id }) => id === state.medals.worn[lina.id])!
  expect([worn.condition, worn.level]).toEqual([1, 2])

  await page.getByRole('button', { name: '分享海报' }).tap()
  const poster = page.locator('.build-poster')
  for (let layout = 1; layout <= 3; layout++) {
    await poster.locator(`.style${layout}`).waitFor()
    await poster.getByRole('button', { name: '保存图片' }).tap()
    await expect.poll(async () => (await saved(page)).length, { timeout: 20_000 }).toBe(layout)
    await client.picture(page, `medal-poster-${layout}`)
    const picture = PNG.sync.read(Buffer.from((await saved(page))[layout - 1].split(',')[1], 'base64'))
    expect(jsQR(new Uint8ClampedArray(picture.data), picture.width, picture.height)?.data).toMatch(
      /^http.*#\/qrScan\?businessType=22$/,
    )
    // The layout stays while a poster is still being kept.
    await poster.locator('.active[aria-busy=false]').waitFor()
    await poster.getByRole('button', { name: '换一换' }).tap()
  }

  // A picture that can't be had gives no half poster. Where it doesn't even show, another one stands in its place.
  await poster.locator('.style1 img.medal').evaluate(picture => (picture as HTMLImageElement).decode())
  client.platform.disturb({ path: '/files/medals/1-2.svg', status: 500, times: 5 })
  await poster.getByRole('button', { name: '保存图片' }).tap()
  await page.getByText('海报中的图片未能加载').waitFor()
  expect(await saved(page)).toHaveLength(3)
})
