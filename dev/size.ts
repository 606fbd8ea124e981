/*
 * Measures how much script the client loads before each listed screen can be used, and exits with
 * 1 when a screen is over its limit. It starts the platform and one browser, then opens a fresh
 * page per screen, taps if the entry asks for it, and waits for the `ready` selector. Sizes are
 * gathered from the responses meanwhile and compressed here, so the server's own encoding doesn't
 * matter.
 */
import { gzipSync } from 'node:zlib'
import { chromium } from 'playwright-core'
import { chromiumPath } from './chromium'
import { signIn } from './platform/features/members'
import { startPlatform } from './platform/server'

/** Scripts fetched until a screen can be used, in KB of gzip. A slow phone waits for each of them. */
const budgets = [
  { screen: 'login page', path: '/login', ready: 'form', limit: 130 },
  { screen: 'home with its first widgets', path: '/business-home?id=6518203952', ready: '.swiper-card', limit: 220 },
  { screen: 'template home with its first sections', path: '/home', ready: '.home-index h3', limit: 220 },
  {
    screen: 'course until its video plays',
    path: '/study/course/detail/7412095538201660401',
    tap: '.study-start',
    ready: 'video',
    limit: 200,
    signedIn: true,
  },
  {
    screen: 'exam until its first question',
    path: '/activity/basic/exam/exam-food',
    tap: 'footer .van-button',
    ready: 'article.question',
    limit: 200,
    signedIn: true,
  },
  {
    screen: 'live room of a vendor until it plays',
    path: '/activity/live-room/7507000000000010002',
    ready: 'video',
    limit: 200,
    signedIn: true,
  },
  {
    screen: 'live room until it plays',
    path: '/activity/genseeQN/7507000000000010006',
    ready: 'video',
    limit: 200,
    signedIn: true,
  },
  { screen: 'assistant until one can ask', path: '/aigc', ready: '.editor', limit: 200, signedIn: true },
]
/** The makers' own players lie outside the client. */
const isOwn = (address: string) => !address.includes('/vendor/')

const platform = await startPlatform({ client: process.env.CLIENT_DIST ?? 'dist' })
const browser = await chromium.launch({ executablePath: chromiumPath() })
let failed = false

for (const { screen, path, ready, limit, tap, signedIn } of budgets) {
  const page = await browser.newPage({ viewport: { width: 375, height: 812 } })
  // What the client fetches once a screen is quiet isn't waited for: a slow machine would count it, a quick one not.
  await page.addInitScript(() => {
    // The list grows by one with every call, 1, 2, 3 and so on, so a check that waits for its
    // length to settle goes on waiting.
    let arrived = 0
    performance.getEntriesByType = () => Array(++arrived)
  })
  if (signedIn) {
    const { access_token: token } = signIn(platform, platform.state.members.members[0].id)
    // The token is handed over as an argument because the function runs in the page, where this
    // scope doesn't exist.
    await page.addInitScript(token => localStorage.setItem('save_cookie', `authorization=Bearer__${token}`), token)
  }
  const sizes: Promise<number>[] = []
  // Must be in place before `goto`, or the first scripts would be missed.
  page.on('response', response => {
    if (response.request().resourceType() === 'script' && isOwn(response.url()))
      sizes.push(
        response.body().then(
          body => gzipSync(body).length,
          () => 0,
        ),
      )
  })
  await page.goto(`${platform.origin}/#${path}`)
  if (tap) await page.click(tap)
  await page.waitForSelector(ready)
  // Bodies of 51200 and 102400 bytes after gzip make 150 KB. A size equal to the limit still
  // passes.
  const size = (await Promise.all(sizes)).reduce((sum, bytes) => sum + bytes, 0) / 1024
  const over = size > limit
  failed ||= over
  console.log(`${over ? 'over budget' : 'ok'}  ${screen}: ${size.toFixed(1)} of ${limit} KB`)
  await page.close()
}

await browser.close()
await platform.close()
process.exit(failed ? 1 : 0)
