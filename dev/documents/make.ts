/*
 * Turns the texts into HTML and has Chromium print them as three A5 PDFs. The HTML strings are
 * built first, as the module loads; then one browser page takes each document in turn, and the
 * result is written next to this script, replacing an older one.
 */
import { writeFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { chromium } from 'playwright-core'
import { chromiumPath } from '../chromium'
import { drawPicture } from '../platform/pictures'
import { handbook, products } from './texts'

/** Prints the company's PDF files: npx tsx dev/documents/make.ts (a Chinese font must be installed). */
const at = (name: string) => fileURLToPath(new URL(name, import.meta.url))

/**
 * Each section ends with a page break; the last one drops it, as it could leave a blank page at
 * the end.
 */
const frame = (body: string) => `<!doctype html><html lang="zh"><meta charset="utf-8"><style>
  body { font: 15px/1.9 "Noto Sans CJK SC", sans-serif; color: #1f2733 }
  h1 { margin: 0 0 4px; color: #2b6de5; font-size: 26px } h2 { margin: 0 0 16px; color: #5b6675; font-size: 15px; font-weight: 400 }
  section { break-after: page } section:last-child { break-after: auto }
  svg { width: 100%; height: auto; margin-bottom: 20px; border-radius: 8px }
  table { width: 100%; border-collapse: collapse } td, th { padding: 6px 10px; border: 1px solid #d5dce5; text-align: left }
  footer { margin-top: 24px; color: #8a94a3; font-size: 12px }
</style><body>${body}`

/**
 * Row 0 becomes the heading cells, so callers pass the headings as the first row.
 */
const table = (rows: string[][]) =>
  `<table>${rows.map((row, index) => `<tr>${row.map(cell => (index ? `<td>${cell}</td>` : `<th>${cell}</th>`)).join('')}</tr>`).join('')}</table>`

/**
 * Kept as a list so that the shorter handbook can be cut from it; only index 0 carries the
 * picture.
 */
const pages = handbook.map(
  ({ title, lead, steps, rows }, index) => `<section>
  ${index ? '' : drawPicture('门店')}
  <h1>${title}</h1><h2>${lead}</h2><ol>${steps.map(step => `<li>${step}</li>`).join('')}</ol>${rows ? table(rows) : ''}
</section>`,
)
const manual = pages.join('')

const catalogue = products(200)
  .map(
    ({ name, number, text, rows }, index) => `<section>
  <h1>${name}</h1><h2>货号 ${number}</h2><p>${text}</p>${table(rows)}<footer>商品知识大全 · 第 ${index + 1} 页</footer>
</section>`,
  )
  .join('')

const browser = await chromium.launch({ executablePath: chromiumPath() })
const page = await browser.newPage()
for (const [name, body] of [
  ['store-handbook', manual],
  ['store-handbook-part', pages.slice(0, 2).join('')],
  ['product-catalogue', catalogue],
]) {
  await page.setContent(frame(body))
  // Chromium derives the outline from the headings; of the three files, store-handbook alone gets
  // one.
  writeFileSync(
    at(`${name}.pdf`),
    await page.pdf({
      format: 'A5',
      printBackground: true,
      outline: name === 'store-handbook',
      tagged: false,
      margin: { top: '14mm', bottom: '14mm', left: '14mm', right: '14mm' },
    }),
  )
}
// An open browser would keep the script from ending.
await browser.close()
