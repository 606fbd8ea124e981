/*
 * Reads PDFs and an electronic book with touches, and checks page counters, zoom, watermarks,
 * error messages and what is kept in memory. The PDF tests choose the reading mode through a
 * stored setting, which open writes before the app starts; the watermark comes from a rule that
 * markDocuments puts into the platform's state. The last test runs in an Android shell, where the
 * book is handed over instead of being shown in the page.
 */
import { expect, test } from 'vitest'
import type { Page } from 'playwright-core'
import { useClient } from '../client'
import { drag, pinch } from '../touch'

const client = useClient()

const member = '7301958264017381201'
const catalogue = '/study/file/8812/1?needWaterMask=true'
/**
 * The text contains a tag so that a test can tell whether it is drawn as plain characters or taken
 * for markup.
 */
const watermark = {
  influence: 'course,exam',
  fileBookImag: { open: 'true', type: '2', text: '李娜 <b>1204</b>', opacityText: 50 },
}
const markDocuments = () => {
  client.platform.state.rules.COURSE_WATERMAKING = { value: JSON.stringify(watermark), organizationId: 'org-root' }
}
const counter = (page: Page) => page.locator('.pdf-counter')
const marks = (page: Page) => page.locator('.watermark-item')

/**
 * Starts on an empty page because an init script only works for loads after it was added: the
 * settings must be in place before the app first reads them. Entries in options can replace the
 * default account.
 */
async function open(path: string, settings: Record<string, unknown>, options: object = {}) {
  const page = await client.open('about:blank', { as: 'lina', ...options })
  await page.addInitScript(settings => {
    // The script runs on each load, about:blank included, where localStorage can't be used. Values
    // are stored as JSON.
    if (location.protocol !== 'about:')
      for (const [key, value] of Object.entries(settings)) localStorage.setItem(key, JSON.stringify(value))
  }, settings)
  await page.goto(`${client.platform.origin}/#${path}`)
  return page
}

test('a PDF page by page: hint, turning, zooming, jumping, and a watermark that stays and takes no touch', async () => {
  markDocuments()
  // 2 selects page by page, 1 the long page used in the next test.
  const page = await open(catalogue, { [`${member}_S_AllOW_DOCUMENT_PREVIEW`]: 2 })
  await page.getByRole('button', { name: '左右滑动翻页' }).tap()
  await counter(page).getByText('1/200').waitFor()
  await drag(page, { x: 320, y: 400 }, { x: 60, y: 410 })
  await counter(page).getByText('2/200').waitFor()
  await drag(page, { x: 60, y: 400 }, { x: 320, y: 410 })
  await counter(page).getByText('1/200').waitFor()

  const width = () => page.locator('canvas').evaluate(canvas => canvas.clientWidth)
  // The fingers spread from 80 to 200, a factor of 2.5. A page 375 wide would become about 937,
  // well over the 800 expected.
  await pinch(page, { x: 180, y: 400 }, 80, 200)
  await expect.poll(width).toBeGreaterThan(800)
  await client.picture(page, 'document-zoomed')
  // A finger moves the large page; it doesn't turn it.
  await drag(page, { x: 320, y: 400 }, { x: 60, y: 410 })
  await counter(page).getByText('1/200').waitFor()
  expect(await marks(page).first().innerText()).toBe('李娜 <b>1204</b>')

  await counter(page).getByText('1/200').tap()
  await page.getByLabel('要看的页码').fill('150')
  await page.keyboard.press('Enter')
  await counter(page).getByText('150/200').waitFor()
  // Jumping to a page also ends the zoom: the canvas is back at the width of 375.
  await expect.poll(width).toBe(375)
  expect(await marks(page).count()).toBeGreaterThan(2)
  await client.picture(page, 'document-paged')
})

test('a PDF as one long page holds only what is near; a broken one says so and can be tried again', async () => {
  const page = await open(catalogue, { [`${member}_S_AllOW_DOCUMENT_PREVIEW`]: 1 })
  await counter(page).getByText('1/200').waitFor()
  // The address asks for a watermark, but this test sets no rule for one, so none may appear.
  expect(await marks(page).count()).toBe(0)
  // Twenty steps of 5000 end at 100000, somewhere in pages 180 to 189. The short pauses let the
  // list follow, as it would under a finger.
  for (let scroll = 1; scroll <= 20; scroll++) {
    await page.locator('.pages').evaluate((pages, top) => pages.scrollTo(0, top), scroll * 5000)
    await page.waitForTimeout(60)
  }
  await counter(page)
    .getByText(/18\d\/200/)
    .waitFor()
  // Some 180 pages have passed by now; fewer than 15 canvases show that those left behind are
  // given up.
  expect(await page.locator('.pages canvas').count()).toBeLessThan(15)
  await pinch(page, { x: 180, y: 400 }, 80, 160)
  await expect
    .poll(() =>
      page
        .locator('.pages .page')
        .first()
        .evaluate(sheet => sheet.clientWidth),
    )
    .toBeGreaterThan(600)

  // Both addresses differ only in the hash, which alone would not load a new page. The detour over
  // about:blank forces a full start.
  await page.goto('about:blank')
  await page.goto(`${client.platform.origin}/#/study/file/8813/1`)
  await page.getByText('文档已损坏，无法打开').waitFor()
  await page.getByRole('button', { name: '重新加载' }).waitFor()
})

test('a book is read by swipes and chapters; its scripts stay off', async () => {
  markDocuments()
  const page = await client.open('/study/epub/8815?name=把货架讲成故事', { as: 'lina' })
  const chapters = page.getByRole('button', { name: '目录' })
  await chapters.waitFor()
  const text = () => page.frameLocator('#epub iframe').locator('body').innerText()
  expect(await text()).toContain('货架会说话')
  await page.locator('#epub-wp').tap()
  await chapters.waitFor({ state: 'hidden' })
  await page.locator('#epub-wp').tap()
  await chapters.tap()
  await page.getByRole('button', { name: '第六章' }).tap()
  await page.locator('.epub-catalog').waitFor({ state: 'hidden' })
  await expect.poll(text).toContain('写给新来的你')
  // A drag to the right goes backwards: from the start of chapter six into chapter five.
  await drag(page, { x: 60, y: 400 }, { x: 320, y: 400 })
  await expect.poll(text).toContain('灯光与时间')
  await page.waitForTimeout(400)
  await chapters.tap()
  expect(await page.locator('.epub-catalog [aria-current]').allInnerTexts()).toEqual(['第五章 灯光与时间'])
  await client.picture(page, 'book-chapters')
  expect(await page.evaluate(() => 'bookScriptRan' in window)).toBe(false)

  // Opened once more and left: nothing of it stays in memory.
  const go = (hash: string) =>
    page.evaluate(hash => {
      location.hash = hash
    }, hash)
  await go('#/setting')
  await page.locator('#epub-wp').waitFor({ state: 'detached' })
  // Counts the object URLs in use: creating one adds it, revoking removes it, and the real
  // functions still do the work. It has to be in place before the book is opened again, and it
  // lasts because the steps after it only change the hash.
  await page.evaluate(() => {
    const held = new Set<string>()
    const { createObjectURL, revokeObjectURL } = URL
    URL.createObjectURL = file => {
      const address = createObjectURL(file)
      held.add(address)
      return address
    }
    URL.revokeObjectURL = address => {
      held.delete(address)
      revokeObjectURL(address)
    }
    Object.assign(window, { held })
  })
  const held = () => page.evaluate(() => (window as unknown as { held: Set<string> }).held.size)
  await go('#/study/epub/8815')
  await chapters.waitFor()
  // Without this, the zero at the end could also mean that the book never used an object URL.
  expect(await held()).toBeGreaterThan(0)
  await go('#/setting')
  await expect.poll(held).toBe(0)
})

test('in a shell a book is fetched and handed to its reader; a transfer that breaks off is told', async () => {
  const page = await client.open('/gallery/kit/Documents?show=Book download', { as: 'lina', shell: 'android' })
  const opened = () =>
    page.evaluate(() => window.shell.calls.filter(({ action }) => action === 'openEpub').map(({ args }) => args))
  await page.getByRole('button', { name: '打开电子书' }).tap()
  await expect.poll(opened).toHaveLength(1)
  // The reload begins a new list of shell calls; otherwise the successful opening above would
  // still be counted at the end.
  await page.reload()
  // Twenty failures instead of one, so that repeated attempts don't get through either.
  client.platform.disturb({ path: 'store-handbook.pdf', status: 500, times: 20 })
  await page.getByRole('button', { name: '断线的电子书' }).tap()
  await page.getByText('下载失败，请稍后再试').waitFor()
  await page.locator('.epub-download').waitFor({ state: 'hidden' })
  expect(await opened()).toHaveLength(0)
})
