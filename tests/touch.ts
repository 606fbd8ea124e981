import type { Page } from 'playwright-core'

/** Draws one finger over the page, as slowly as a person who reads: no momentum at the end. */
export async function drag(page: Page, from: { x: number, y: number }, to: { x: number, y: number }) {
  const session = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', points: { x: number, y: number }[]) => session.send('Input.dispatchTouchEvent', { type, touchPoints: points })
  const steps = 12
  await touch('touchStart', [from])
  for (let step = 1; step <= steps; step++) {
    await touch('touchMove', [{ x: from.x + (to.x - from.x) * step / steps, y: from.y + (to.y - from.y) * step / steps }])
    await page.evaluate(() => new Promise(resolve => requestAnimationFrame(resolve)))
  }
  // A finger that rests before it lifts doesn't fling the list.
  await page.waitForTimeout(350)
  await touch('touchMove', [to])
  await touch('touchEnd', [])
  await session.detach()
}
