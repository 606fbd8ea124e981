/*
 * Shows chosen widgets on a home of their own and checks how they load, fail, play and lead on.
 * openHome lays out the named widgets and opens them for one member; the later tests open larger
 * homes and a goods list. The server is steered by disturb and its state, and its list of requests
 * proves what the client asked for or left alone.
 */
import { expect, test } from 'vitest'
import { studyAPI } from '../../src/api/study'
import { showcase } from '../../dev/platform/features/widgets'
import { showWidgets, useClient } from '../client'

const client = useClient()

/** High enough to show all of them. */
const openHome = (...names: string[]) =>
  client.open(showWidgets(client.platform, ...names), { as: 'lina', viewport: { width: 375, height: 3600 } })
const courseAccess = studyAPI.course.access
/**
 * Counts from the platform's list of requests, so a test takes the number before a step and
 * compares it afterwards.
 */
const asked = (path: string) => client.platform.requests.filter(request => request.path.includes(path)).length

test('a widget whose service fails says so alone, and shows its rows after another try', async () => {
  // The two failures are used up by the first load, which leaves two retry buttons. The tap on one
  // of them then gets its rows, while the other button stays.
  client.platform.disturb({ path: '/rank/question', status: 500, times: 2 })
  const page = await openHome('AppPopularPosts', 'AppPopularKnowledge')
  await page.getByText('门店运营手册.pdf').waitFor()
  const retry = page.getByRole('button', { name: '重新加载' })
  await retry.nth(1).waitFor()
  await retry.first().tap()
  await page.getByText('新员工多久可以独立值班？').or(page.getByText('直播课没赶上，可以看回放吗？')).first().waitFor()
  expect(await retry.count()).toBe(1)
})

test('a topic is followed once by two quick taps, and still is after the next launch', async () => {
  const page = await openHome('AppPopulartTopic')
  const follow = page.locator('.small button').first()
  await follow.waitFor()
  const count = Number(await page.locator('.small .foot span').first().innerText())
  await follow.dblclick()
  await page.locator('.small button[aria-pressed=true]').first().waitFor()
  expect(await page.locator('.small .foot span').first().innerText()).toBe(String(count + 1))
  const { ask, members } = client.platform.state
  expect(
    ask.follows.filter(({ memberId }) => memberId === members.members.find(({ account }) => account === 'lina')!.id),
  ).toHaveLength(1)

  // The ranking may be five minutes old; who follows is asked anew.
  const rankings = asked('/rank/topic')
  await page.reload()
  await page.locator('.small button[aria-pressed=true]').first().waitFor()
  expect(asked('/rank/topic')).toBe(rankings)
})

test('posts are words on one line: nothing of strangers runs, and the first one has its author', async () => {
  const page = await openHome('AppDiscussion')
  await page.getByRole('heading', { name: 'Hello big world [图片]', exact: true }).waitFor()
  await page.getByText('发布于').waitFor()
  // Looks for a global that a script inside a post would have left behind.
  expect(await page.evaluate(() => 'hurt' in window)).toBe(false)
})

test('a course plays in its card, one at a time, and falls silent when another page opens', async () => {
  const page = await openHome('AppCustom')
  await page.locator('.clip-cover').nth(1).waitFor()
  expect(await page.locator('.film .type').allTextContents()).toContain('课程')
  await client.picture(page, 'widgets-clips')
  expect([await page.locator('video').count(), asked('preview-limit')], 'films wait for a tap').toEqual([0, 0])
  const playing = () => page.evaluate(() => [...document.querySelectorAll('video')].map(({ paused }) => !paused))
  const play = async (place: number) => {
    await page.locator('.custom-video').nth(place).locator('.clip-cover').tap()
    // The video element appears with the tap, so the place may still be empty when first asked;
    // undefined is not false, and the wait goes on.
    await page.waitForFunction(place => document.querySelectorAll('video')[place]?.paused === false, place)
  }
  await play(0)
  await play(1)
  // The first film may stop a little after the second has started, so this is waited for before
  // counting.
  await page.waitForFunction(() => document.querySelectorAll('video')[0].paused)
  expect((await playing()).filter(Boolean)).toHaveLength(1)
  await page.getByText('新员工入职第一课').tap()
  await page.waitForURL('**/study/course/**')
  // True as well when no video is left at all: removed or paused, both are silent.
  expect(
    await page.evaluate(() =>
      [...document.querySelectorAll<HTMLVideoElement>('.custom-video video')].every(({ paused }) => paused),
    ),
  ).toBe(true)
})

test('a tap on a card shows at once that it was taken, and says so when what it opens is gone', async () => {
  const page = await client.open('/', { as: 'lina', viewport: { width: 375, height: 6000 } })
  const { activities, courses } = client.platform.state.resources
  const activity = page.locator('.layer-list li').filter({ hasText: activities[0].name })
  await activity.waitFor()
  // The list comes back empty, though the card still shows the activity.
  await page.route('**/external-activities*', route => route.fulfill({ json: [] }))
  await activity.locator('h3').tap()
  await page.getByText('内容已不存在').waitFor()
  // Two seconds of delay keep the loading sign up long enough to be seen before the course opens.
  client.platform.disturb({ path: courseAccess, delay: 2000 })
  await page.locator('.swiper-card, .grid-card').filter({ hasText: courses[0].name }).first().tap()
  await page.locator('#eLoading.opening').getByText('加载中').waitFor()
  await page.waitForURL('**/study/course/detail/**')
  await page.locator('#eLoading.opening').waitFor({ state: 'detached' })
})

test('goods are sorted, filtered and found by the server', async () => {
  const page = await client.open(`/branch-list/${showcase.home}/${showcase.listPage}`, { as: 'lina' })
  // Compares only the first five prices, as numbers; as strings 100 would sort before 20.
  const prices = async () => (await page.locator('.grid .goods .price strong').allInnerTexts()).slice(0, 5).map(Number)
  await page.locator('.grid .goods').first().waitFor()
  const sort = page.locator('.sort button', { hasText: '积分' })
  await sort.tap()
  await expect
    .poll(async () => {
      // Sorts a copy, because sort changes its array and would make the comparison always true. An
      // empty list counts as sorted too, so the length is given back and must be 5.
      const found = await prices()
      return found.join() === [...found].sort((a, b) => a - b).join() && found.length
    })
    .toBe(5)
  await sort.tap()
  await expect
    .poll(async () => {
      const found = await prices()
      return found.join() === [...found].sort((a, b) => b - a).join()
    })
    .toBe(true)
  await page.getByRole('switch').tap()
  // The switch must reach the server as showType 1; hiding goods in the page alone wouldn't pass.
  await expect
    .poll(() =>
      client.platform.requests.some(({ path, query }) => path.includes('find-mall-goods') && query.showType === '1'),
    )
    .toBe(true)
})

test('badly kept records leave no hole and no "null" on any widget', async () => {
  client.platform.disturb({ path: '/api/v1/', broken: true, times: 10_000 })
  const page = await client.open(`/business-home?id=${showcase.home}`, {
    as: 'lina',
    viewport: { width: 375, height: 16_000 },
    deviceScaleFactor: 1,
  })
  await page.getByRole('heading', { name: '大家在聊' }).waitFor()
  // Nothing may still be waiting or loading, or its placeholder would hide a hole from the checks
  // below.
  await page.waitForFunction(() => !document.querySelector('.cube-skeleton, .lazy-waiting, [aria-busy=true]'))
  const text = await page.locator('.cube-view').innerText()
  // The pattern takes in the whole line around a find, so a failure shows where it stands. 1970 is
  // what a missing time looks like when it is read as zero.
  expect(text.match(/.*(null|undefined|NaN|1970|jux\.|Strings\.|加载失败).*/g)).toBeNull()
  // An item less than 20 px high counts as a hole, and its class names tell which one it was.
  const holes = await page
    .locator('.cube-item')
    .evaluateAll(items =>
      items.filter(item => (item as HTMLElement).offsetHeight < 20).map(({ className }) => className),
    )
  expect(holes).toEqual([])
})
