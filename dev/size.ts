import { gzipSync } from 'node:zlib'
import { chromium } from 'playwright-core'
import { chromiumPath } from './chromium'
import { startPlatform } from './platform/server'

/** Scripts fetched until a screen can be used, in KB of gzip. A slow phone waits for each of them. */
const budgets = [
  { screen: 'login page', path: '/login', ready: 'form', limit: 130 },
  { screen: 'home with its first widgets', path: '/business-home?id=6518203952', ready: '.swiper-card', limit: 220 },
]

const platform = await startPlatform({ client: process.env.CLIENT_DIST ?? 'dist' })
const browser = await chromium.launch({ executablePath: chromiumPath() })
let failed = false

for (const { screen, path, ready, limit } of budgets) {
  const page = await browser.newPage({ viewport: { width: 375, height: 812 } })
  await page.addInitScript(() => sessionStorage.setItem('prestart', 'true'))
  const sizes: Promise<number>[] = []
  page.on('response', response => {
    if (response.request().resourceType() === 'script') sizes.push(response.body().then(body => gzipSync(body).length, () => 0))
  })
  await page.goto(`${platform.origin}/#${path}`)
  await page.waitForSelector(ready)
  const size = (await Promise.all(sizes)).reduce((sum, bytes) => sum + bytes, 0) / 1024
  const over = size > limit
  failed ||= over
  console.log(`${over ? 'over budget' : 'ok'}  ${screen}: ${size.toFixed(1)} of ${limit} KB`)
  await page.close()
}

await browser.close()
await platform.close()
process.exit(failed ? 1 : 0)
