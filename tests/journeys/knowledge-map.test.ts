/*
 * Walks a member through the knowledge map in a browser and checks that the details panel agrees
 * with the node tapped last. The nodes are painted on a canvas, so `spot` searches its pixels for
 * a node's colour and returns page coordinates, and `tapNode` taps there once they hold still.
 * Every tap changes which branch is open for the next one, so the steps can't be reordered.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { knowledgeMapAPI } from '../../src/api/knowledgeMap'
import { useClient } from '../client'

const client = useClient()

/** The middle of what the map paints in a colour: its nodes are no elements. */
const spot = (page: Page, [red, green, blue]: number[]) =>
  page.evaluate(
    ([red, green, blue]) => {
      const canvas = document.querySelector<HTMLCanvasElement>('.map canvas')!
      const { left, top, width } = canvas.getBoundingClientRect()
      const { data } = canvas.getContext('2d')!.getImageData(0, 0, canvas.width, canvas.height)
      let [count, x, y] = [0, 0, 0]
      // Above the top or below the bottom edge `data` yields undefined, the sum becomes NaN and
      // the comparison false, so such neighbours need no bounds check.
      const isPainted = (at: number) =>
        Math.abs(data[at] - red) + Math.abs(data[at + 1] - green) + Math.abs(data[at + 2] - blue) <= 12
      // A pixel takes four bytes, so a step of 16 samples every fourth pixel. The neighbours
      // tested lie 8 pixels to the left, right, above and below.
      for (let at = 0; at < data.length; at += 16) {
        // Names and lines in the same colour are thin.
        if (
          !isPainted(at) ||
          !isPainted(at - 32) ||
          !isPainted(at + 32) ||
          !isPainted(at - 8 * 4 * canvas.width) ||
          !isPainted(at + 8 * 4 * canvas.width)
        )
          continue
        count++
        x += (at / 4) % canvas.width
        y += Math.floor(at / 4 / canvas.width)
      }
      // Up to 300 hits count as no node. Otherwise the mean is scaled to page pixels: on a canvas
      // 1080 wide shown at 360, a mean x of 540 becomes `left` + 180.
      return count > 300
        ? { x: left + ((x / count) * width) / canvas.width, y: top + ((y / count) * width) / canvas.width }
        : undefined
    },
    [red, green, blue],
  )

/** Taps a node once the graph has come to rest. */
async function tapNode(page: Page, colour: number[], times = 1) {
  let before = await spot(page, colour)
  await expect
    .poll(
      async () => {
        const now = await spot(page, colour)
        // Until the colour has been found twice running this is undefined, which keeps the poll
        // going just as movement does.
        const rests = now && before && Math.hypot(now.x - before.x, now.y - before.y) < 0.5
        before = now
        return rests
      },
      { interval: 150, timeout: 15_000 },
    )
    .toBe(true)
  for (let tap = 0; tap < times; tap++) await page.touchscreen.tap(before!.x, before!.y)
}

const contents = [226, 117, 20]
const team = [21, 185, 214]
const groups = [136, 133, 233]
const post = [21, 153, 67]

test('the map opens on what the member studies; taps open one branch at a time, and the panel below always belongs to the last one', async () => {
  const page = await client.open('/knowledge-map', { as: 'gaoyuan' })
  const title = page.locator('.k-details .title')
  await title.getByText('学习内容').waitFor()
  await page.locator('.content-row').first().waitFor()

  // A second tap closes the branch, and the whole ring is there again.
  await tapNode(page, contents)
  // The team answers late, after the groups were tapped twice.
  client.platform.disturb({ path: knowledgeMapAPI.subordinates, delay: 6000 })
  // The wait is set up before the tap so that the answer can't slip by. The zero count below
  // proves something only after this late answer has arrived.
  const late = page.waitForResponse(response => response.url().includes(knowledgeMapAPI.subordinates))
  await tapNode(page, team)
  await title.getByText('下属').waitFor()
  await tapNode(page, groups, 2)
  await title.getByText('群组').waitFor()
  await late
  await page.getByText('储备店长群').waitFor()
  expect(await page.locator('.subordinate').count()).toBe(0)

  await tapNode(page, groups)
  await tapNode(page, team)
  await page.locator('.subordinate').first().waitFor()
  await client.picture(page, 'knowledge-map-team')
  await title.tap()
  const people = page.locator('.subordinate')
  await expect
    .poll(
      async () => {
        // `last()` is looked up afresh on each poll, so rows added meanwhile move the target
        // further down.
        await people.last().scrollIntoViewIfNeeded()
        return people.count()
      },
      { timeout: 10_000 },
    )
    .toBe(15)
  await page.getByText('未安排').waitFor()
  await client.picture(page, 'knowledge-map-panel')
  await title.tap()

  await tapNode(page, team)
  client.platform.disturb({ path: knowledgeMapAPI.related, status: 500 })
  await tapNode(page, post)
  await page.getByText('加载失败，点击重试').tap()
  await page.locator('.content-row').first().tap()
  await page.waitForURL(/study\/course\/detail/)
  await page.goBack()
  await title.getByText('岗位').waitFor()
})
