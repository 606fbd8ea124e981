/*
 * Plays touch gestures into a page over the Chrome DevTools protocol, which ties it to Chromium.
 * Each gesture opens its own session, sends a start, evenly spaced moves and an end, then
 * detaches.
 */
import type { Page } from 'playwright-core'

/** Draws one finger over the page. It rests before it lifts, so that nothing goes on by itself; with `flick` it doesn't. */
export async function drag(
  page: Page,
  from: { x: number; y: number },
  to: { x: number; y: number },
  { flick = false } = {},
) {
  const session = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', points: { x: number; y: number }[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints: points })
  const steps = 12
  await touch('touchStart', [from])
  // Step 0 is left out because the start already stands at `from`: x from 0 to 120 moves to 10, 20
  // and so on up to 120.
  for (let step = 1; step <= steps; step++) {
    await touch('touchMove', [
      { x: from.x + ((to.x - from.x) * step) / steps, y: from.y + ((to.y - from.y) * step) / steps },
    ])
    // One move per frame; sent without a wait, several could fall into the same frame.
    await page.evaluate(() => new Promise(resolve => requestAnimationFrame(resolve)))
  }
  if (!flick) {
    await page.waitForTimeout(350)
    // Repeats the end point after the pause, so the last move covers no distance.
    await touch('touchMove', [to])
  }
  await touch('touchEnd', [])
  await session.detach()
}

/** Two fingers beside each other, whose distance grows or shrinks. */
export async function pinch(page: Page, centre: { x: number; y: number }, from: number, to: number) {
  const session = await page.context().newCDPSession(page)
  // Without a distance the list is empty, as a touchEnd demands. Distance 100 around x 200 puts
  // finger 0 at 150 and finger 1 at 250.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', distance?: number) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints:
        distance === undefined
          ? []
          : [-1, 1].map((side, id) => ({ id, x: centre.x + (side * distance) / 2, y: centre.y })),
    })
  await touch('touchStart', from)
  for (let step = 1; step <= 10; step++) {
    await touch('touchMove', from + ((to - from) * step) / 10)
    await page.evaluate(() => new Promise(resolve => requestAnimationFrame(resolve)))
  }
  await touch('touchEnd')
  await session.detach()
}
