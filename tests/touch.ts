import type { Page } from 'playwright-core'

/** Draws one finger over the page. It rests before it lifts, so that nothing goes on by itself; with `flick` it doesn't. */
export async function drag(page: Page, from: { x: number, y: number }, to: { x: number, y: number }, { flick = false } = {}) {
  await page.locator('.cube-scroll-wrapper:not(.scrolls)').first().waitFor({ state: 'detached' })
  const session = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', points: { x: number, y: number }[]) => session.send('Input.dispatchTouchEvent', { type, touchPoints: points })
  const steps = 12
  await touch('touchStart', [from])
  for (let step = 1; step <= steps; step++) {
    await touch('touchMove', [{ x: from.x + (to.x - from.x) * step / steps, y: from.y + (to.y - from.y) * step / steps }])
    await page.evaluate(() => new Promise(resolve => requestAnimationFrame(resolve)))
  }
  if (!flick) {
    await page.waitForTimeout(350)
    await touch('touchMove', [to])
  }
  await touch('touchEnd', [])
  await session.detach()
}
