/*
 * Puts together one SVG per entry of `people`, shows it in Chromium on a page of exactly its size,
 * and saves the screenshot as PNG. One page serves for all portraits, so each is set and
 * photographed before the next one begins.
 */
import { mkdirSync, writeFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { chromium } from 'playwright-core'
import { chromiumPath } from '../chromium'

/** Draws the portraits of the company's own AI experts: npx tsx dev/covers/assistants.ts */
const folder = fileURLToPath(new URL('../../static/engine/images/ai/expert-avator/', import.meta.url))

/** Background, hair, jacket; then the shape of the hair. */
const people: [string, string, string, string][] = [
  ['#dbe8ff', '#2f3b52', '#3f7df0', 'M29 42c0-16 8-22 19-22s19 6 19 22c-3-6-7-9-9-10-8 3-20 3-24 0-2 2-4 6-5 10z'],
  [
    '#ffe3e0',
    '#5a3326',
    '#e2603f',
    'M28 58V40c0-13 8-21 20-21s20 8 20 21v18c-5-2-5-14-8-24-8 3-18 2-24-2-3 9-3 22-8 26z',
  ],
  ['#d9f3ea', '#39414d', '#2b9a66', 'M29 40c-1-13 8-20 19-20 12 0 20 7 19 20l-5-9c-9 1-19 0-26-3z'],
  [
    '#ffeccc',
    '#7a4a1c',
    '#d98a1f',
    'M27 46c-2-18 8-27 21-27s23 9 21 27c0 6-3 9-5 11 0-10-2-18-5-24-8 1-16-1-21-5-3 8-6 18-6 29-3-2-5-6-5-11z',
  ],
  ['#eadfff', '#3a2d5c', '#7a4fd8', 'M29 42c0-15 7-23 19-23s19 8 19 23l-4-7c-10 2-20-1-25-7-3 5-6 8-9 14z'],
  ['#d6f1f5', '#8b95a3', '#1b8fa0', 'M30 40c0-12 7-19 18-19s18 7 18 19l-4-6c-6-4-20-4-28 0z'],
]

/**
 * Later shapes cover earlier ones: the hair has to follow the face, and the eyes and mouth come
 * last.
 */
const draw = ([
  ground,
  hair,
  jacket,
  shape,
]: (typeof people)[number]) => `<svg xmlns="http://www.w3.org/2000/svg" width="96" height="96" viewBox="0 0 96 96">
  <rect width="96" height="96" fill="${ground}"/>
  <path d="M14 96c2-18 14-26 34-26s32 8 34 26z" fill="${jacket}"/><path d="M40 62h16v10c0 5-16 5-16 0z" fill="#f0c3a4"/>
  <path d="M38 71l10 10 10-10 5 3-15 18-15-18z" fill="#fff" opacity=".9"/>
  <ellipse cx="48" cy="46" rx="17" ry="20" fill="#f8d3b8"/><path d="${shape}" fill="${hair}"/>
  <circle cx="41" cy="47" r="2" fill="#2f3b52"/><circle cx="55" cy="47" r="2" fill="#2f3b52"/><path d="M42 56c3 3 9 3 12 0" fill="none" stroke="#b8694d" stroke-width="2" stroke-linecap="round"/>
</svg>`

mkdirSync(folder, { recursive: true })
const browser = await chromium.launch({ executablePath: chromiumPath() })
const page = await browser.newPage({ viewport: { width: 96, height: 96 } })
// The position makes the file name: the first entry becomes `avator_default_1.png`. Moving an
// entry gives its number another face, so new ones belong at the end.
for (const [index, person] of people.entries()) {
  // The body's default margin would push part of the picture out of the 96-pixel viewport.
  await page.setContent(`<body style="margin:0">${draw(person)}</body>`)
  writeFileSync(`${folder}avator_default_${index + 1}.png`, await page.screenshot())
}
// A browser left open would outlive the work.
await browser.close()
