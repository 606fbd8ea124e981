/*
 * Serves a small two-tab workbook page with the watermark script in it, and checks where the
 * overlay lies after quick tab changes. The page keeps one sheet visible through the class cur;
 * the config reaches the script as the global scriptConfig, once for text and once for a picture.
 */
import { expect, test } from 'vitest'
import { useClient } from '../client'

const client = useClient()

const picture =
  'data:image/svg+xml,' +
  encodeURIComponent(
    '<svg xmlns="http://www.w3.org/2000/svg" width="80" height="80"><rect width="80" height="80" fill="teal"/></svg>',
  )

/**
 * The sheet with four rows is the one shown first. The other has twelve, so their heights differ
 * and the overlay's box tells which sheet it was measured on.
 */
const sheet = (name: string, rows: number) =>
  `<section class="${rows === 4 ? 'cur' : ''}" id="${name}"><table>${'<tr><td>华东大区</td><td>1,204</td><td>96.4%</td></tr>'.repeat(rows)}</table></section>`

const workbook = (config: object) => `<!doctype html><meta charset="utf-8">
  <style>section { display: none } section.cur { display: block } td { width: 220px; height: 40px; border: 1px solid #ccc }</style>
  <nav class="tab-nav"><button>一</button><button>二</button></nav>${sheet('一', 4)}${sheet('二', 12)}
  <script>
    document.querySelectorAll('button').forEach(tab => tab.onclick = () => {
      document.querySelector('.cur').className = ''
      document.getElementById(tab.textContent).className = 'cur'
    })
    var scriptConfig = ${JSON.stringify(config)}
  </script><script src="/static/watermark/insert-watermark.js"></script>`

test.each([
  ['text', { show: true, type: '2', text: '<b>李娜</b> 1204', opacityText: 80 }],
  ['image', { show: true, type: '1', imgSrc: picture, opacityImg: 70 }],
])('the %s watermark covers the sheet on view, once, however fast the tabs change', async (name, config) => {
  const page = await client.open()
  await page.route('**/workbook.html', route => route.fulfill({ contentType: 'text/html', body: workbook(config) }))
  await page.goto(`${client.platform.origin}/workbook.html`)
  const overlay = page.locator('[class^="watermark-for-excel-"]')
  await overlay.waitFor()
  // Three changes in one task, ending on the second sheet: work left over from the earlier ones
  // must neither add an overlay nor move it.
  await page.evaluate(() => {
    const [first, second] = document.querySelectorAll('button')
    second.click()
    first.click()
    second.click()
  })
  await page.waitForFunction(() => document.querySelector('#二 > [class^="watermark"]'))
  expect(await overlay.count()).toBe(1)
  expect(await overlay.boundingBox()).toEqual(await page.locator('#二 table').boundingBox())
  // The markup in the configured text must appear as plain characters, not as a bold name.
  if (name === 'text') expect(await overlay.locator('span').first().innerText()).toBe('<b>李娜</b> 1204')
  await client.picture(page, `watermark-${name}`)
})
