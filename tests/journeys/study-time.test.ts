/*
 * Checks that watched seconds reach the server once and under the right section, through closed
 * pages, failed reports, lost answers, a crash and a wrong clock. The tests play real video in the
 * page and compare it with what `counted` gets from the platform. Where fixed bounds are too
 * coarse, `meter` measures the playing independently inside the page, and `expectCounted` sets its
 * total against the platform's. The last tests turn to who may study at all: one client for each
 * learner, and a limited number of learners in a course.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { studyAPI } from '../../src/api/study'
import { systemAPI } from '../../src/api/system'
import { useClient } from '../client'

const client = useClient()
const { act, courseNamed } = client

/**
 * What the platform holds for one section; `counted` gives these by the section's name.
 */
interface Counted {
  id: string
  seconds: number
  lessonLocation: number
  intervals: [number, number][]
}
const row = (page: Page, name: string) => page.locator('.section-row', { hasText: name })
const open = (page: Page, name: string) => row(page, name).locator('.open').tap()
const position = (page: Page) => page.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime)
/**
 * Looks at the position, which may start above zero on a later visit, so reaching `second` doesn't
 * prove that as many seconds were played.
 */
const playUntil = (page: Page, second: number) =>
  page.waitForFunction(until => (document.querySelector('video')?.currentTime ?? 0) >= until, second, {
    timeout: 40_000,
  })
/** As the lists of the home do. */
const enter = (page: Page) =>
  page.evaluate(courseId => window.clientStore().dispatch('validateCourseInfo', { courseId, entrance: 2 }), courseId())
/**
 * Holds refused reports as well, each with the status it was answered with.
 */
const commits = () => client.platform.requests.filter(({ path }) => path.includes(studyAPI.log.media))

const [first, second] = ['票据怎么贴', '哪些费用可以报']
const courseId = () => courseNamed('财务报销十问十答')
const counted = async (): Promise<Record<string, Counted>> => act('studyTimes', { courseId: courseId() })

test('what was watched is at the server when the page closes: the next visit goes on there, and the next section has a time of its own', async () => {
  const page = await client.open('/setting', { as: 'lina' })
  await page.getByText('退出登录').waitFor()
  await enter(page)
  await open(page, first)
  await playUntil(page, 8)
  // Nothing pauses the video first, so the seconds have to get out while the page closes.
  await page.reload()
  await expect.poll(async () => (await counted())[first].seconds).toBeGreaterThanOrEqual(6)
  const { seconds, lessonLocation, intervals } = (await counted())[first]
  expect(seconds).toBeLessThanOrEqual(10)
  // A single interval from zero: played without a gap, and ending just where the next visit has to
  // start.
  expect(intervals).toEqual([[0, lessonLocation]])
  // `enter` gives the number 2, which arrives as text.
  expect(client.platform.requests.find(({ path }) => path.includes(studyAPI.log.start))?.body).toMatchObject({
    entrance: '2',
  })

  await page.waitForSelector('video')
  await expect.poll(() => position(page)).toBeGreaterThanOrEqual(lessonLocation - 1)
  await client.picture(page, 'study-goes-on')
  // Taken after the reloaded page has resumed, so only what plays from here on can add to it.
  const before = (await counted())[first].seconds
  await open(page, second)
  await playUntil(page, 3)
  const after = await counted()
  expect(after[first].seconds - before).toBeLessThan(8)
  // Three seconds have played but aren't reported yet. Anything above zero would be time of the
  // first section put down to the second.
  expect(after[second].seconds).toBe(0)
}, 60_000)

test('the last report of a page that closes may fail: the next page makes up for it', async () => {
  const page = await client.open(`/study/course/detail/${courseId()}`, { as: 'lina' })
  await open(page, first)
  await playUntil(page, 6)
  // Set only now, so that the one failure falls on the report of the closing page.
  client.platform.disturb({ path: studyAPI.log.media, status: 500, times: 1 })
  await page.reload()
  await open(page, first)
  await playUntil(page, 1)
  await open(page, second)
  await playUntil(page, 1)
  await expect.poll(async () => (await counted())[first].seconds).toBeGreaterThanOrEqual(5)
  // Six seconds and one more make about 7; the six counted twice would make about 13.
  expect((await counted())[first].seconds).toBeLessThanOrEqual(12)
}, 60_000)

test.each([
  [
    'though the first report of it fails',
    async () => client.platform.disturb({ path: studyAPI.log.media, status: 500 }),
  ],
  ['though the answer to its report gets lost', () => act('loseCommitAnswer')],
])(
  'what was watched without a network counts once, %s',
  async (_, disturb) => {
    // Serves both cases of the table, which differ only in what `disturb` does to the first report
    // after the network is back.
    const page = await client.open(`/study/course/detail/${courseId()}`, { as: 'lina' })
    await open(page, first)
    await playUntil(page, 4)
    await page.context().setOffline(true)
    // Plays on from what was loaded before the network went, so the video must have got that far
    // ahead.
    await playUntil(page, 9)
    // The page closes without having told anybody.
    await page.goto('about:blank')
    await page.context().setOffline(false)
    // Waits for the network: a report sent while offline never reaches the platform and couldn't
    // use up the disturbance.
    await disturb()

    // Whichever section opens first, in whatever order they are left.
    for (let visit = 0; visit < 2; visit++) {
      // The first visit opens the second section and then the first, the next visit the other way
      // round. So the old seconds are tried both from another section and from their own.
      await page.goto(`${client.platform.origin}/#/study/course/detail/${courseId()}`)
      await open(page, visit ? first : second)
      await page.waitForTimeout(1500)
      await open(page, visit ? second : first)
      await page.waitForTimeout(1500)
      await page.goto('about:blank')
    }
    await expect.poll(async () => (await counted())[first].seconds).toBeGreaterThanOrEqual(8)
    // Nine seconds plus at most 1.5 for each of the two visits make about 12. The nine counted
    // twice would be well above 14.
    expect((await counted())[first].seconds).toBeLessThanOrEqual(14)
    // The seconds alone wouldn't show a repeated report that was refused, so the answers are
    // looked at too.
    expect(commits().filter(({ status }) => status === 422)).toEqual([])
  },
  90_000,
)

/**
 * A meter of its own, whoever reports. `played` surely played: the picture moved on as time did. Where it waited for its data, or
 * a busy browser told of it late, a second may count or not: that is `unsure`. `written`: what had played when the study log last
 * wrote down what it measures.
 */
function meter() {
  // Runs inside the page as an init script, so it can use nothing from outside `meter`. The totals
  // lie in localStorage because variables would be lost with each page.
  const add = (name: string, ms: number) =>
    localStorage.setItem(name, String(Number(localStorage.getItem(name) ?? 0) + ms))
  let last: { video: unknown; now: number; at: number } | undefined
  // `timeupdate` doesn't bubble, so the document hears it only while capturing, the `true` at the
  // end. That also covers videos created later.
  document.addEventListener(
    'timeupdate',
    ({ target }) => {
      const video = target as HTMLVideoElement
      const [now, at] = [performance.now(), video.currentTime]
      // For a video not seen before the gap becomes infinite and neither branch counts it: its
      // first event only sets the starting point.
      const { now: before, at: from } = last?.video === video ? last : { now: -Infinity, at }
      last = { video, now, at }
      const gap = now - before
      // A gap of 250 ms in which the position moves by 0.25 s is off by 0 and counts as played.
      // Moving by only 0.1 s is off by 150, over the limit of 125, and makes it unsure. So does a
      // jump. Gaps of 1200 ms and more, such as a long pause, are left out.
      if (gap < 800 && Math.abs((at - from) * 1000 - gap) < gap / 2) add('played', gap)
      else if (gap < 1200) add('unsure', gap)
    },
    true,
  )
  // The original is kept to do the writing; calling the new one for `written` would go through the
  // check again.
  const { setItem } = Storage.prototype
  Storage.prototype.setItem = function (key, value) {
    setItem.call(this, key, value)
    // Only a log entry that is still open moves `written`. The meter's own keys pass through here
    // too and don't match.
    if (key.startsWith('study_') && value.includes('"isOpen":true'))
      setItem.call(this, 'written', this.getItem('played') ?? '0')
  }
}
/**
 * Turns ms into seconds; a key not yet written counts as 0. The page must be on the client's
 * origin, as localStorage belongs to it.
 */
const metered = (page: Page) =>
  page.evaluate(() => {
    const [played, unsure, written] = ['played', 'unsure', 'written'].map(
      name => Number(localStorage.getItem(name)) / 1000,
    )
    return { played, unsure, written }
  })
/**
 * Waits until all that played is counted: of a section less than a second waits for its next visit, and as much may have come too late
 * for the last report. `lost` never reached the log. Gives the check that nothing was counted twice.
 */
async function expectCounted(page: Page, names: string[], lost = 0) {
  // Above zero, seconds have played that the platform doesn't have; below zero, it has more than
  // were played. The meter doesn't tell sections apart, so `names` must list each one that was
  // played.
  const missing = async () => {
    const times = await counted()
    return (await metered(page)).played - names.reduce((sum, name) => sum + times[name].seconds, 0)
  }
  await expect.poll(missing, { timeout: 60_000 }).toBeLessThanOrEqual(2 + lost)
  // Too many seconds would satisfy the poll above as well, hence a second check, which the caller
  // may also repeat later. With 1 second unsure the limit is -1.5: 20 played and 21.2 counted
  // pass, 26 counted don't.
  return async () => {
    expect(await missing()).toBeGreaterThanOrEqual(-0.5 - (await metered(page)).unsure)
  }
}
/** The phone's clock is ahead by what stands in `localStorage.ahead`, in ms. */
function setPhoneClock() {
  // Only the calendar clock is shifted. `performance.now`, which `meter` uses, stays right, so
  // both can run in one page.
  const RealDate = Date
  const now = () => RealDate.now() + Number(localStorage.getItem('ahead') ?? 0)
  window.Date = class extends RealDate {
    constructor(...parts: []) {
      // A date made from given parts keeps them; only "now" is moved.
      super(...((parts.length ? parts : [now()]) as []))
    }
    static now() {
      return now()
    }
  } as DateConstructor
}

test('a life of study on a bad network, with a crash, counts to the second', async () => {
  const address = `${client.platform.origin}/#/study/course/detail/${courseId()}`
  let page = await client.open('about:blank', { as: 'lina' })
  const context = page.context()
  // Belongs to the context and not the page, so the page that replaces the crashed one is metered
  // too. It must come before `goto`, as init scripts take effect with the next document.
  await context.addInitScript(meter)
  await page.goto(address)
  await open(page, first)
  await playUntil(page, 4)
  // One report takes its time, and the next one fails.
  client.platform.disturb({ path: studyAPI.log.media, delay: 7000 })
  client.platform.disturb({ path: studyAPI.log.media, status: 500 })
  // A short pause brings on a report without waiting for the regular one. The two rests meet the
  // two disturbances set above.
  const rest = () =>
    page.locator('video').evaluate(async (video: HTMLVideoElement) => {
      video.pause()
      await new Promise(resolve => setTimeout(resolve, 100))
      await video.play()
    })
  await rest()
  await playUntil(page, 10)
  await rest()
  await playUntil(page, 14)
  // Both are in place before the section changes, so what is sent on leaving the first one runs
  // into them.
  await act('renewStudyLog')
  await act('loseCommitAnswer')
  await open(page, second)
  await playUntil(page, 3)
  // The second section goes on from 3 to 6 with no way to report, and its page closes before the
  // network returns.
  await context.setOffline(true)
  await playUntil(page, 6)
  await page.goto('about:blank')
  await context.setOffline(false)
  await page.goto(address)
  await open(page, second)
  await page.waitForFunction(() => document.querySelector('video')?.paused === false)
  // Counts from where the video resumed, which isn't known beforehand; hence the wait for it to
  // play first.
  await playUntil(page, (await position(page)) + 6)

  // A page that crashes has no last word.
  const next = await context.newPage()
  // sessionStorage belongs to a single tab, so the new one starts without the flag. The meter's
  // totals in localStorage are shared.
  await next.addInitScript(() => sessionStorage.setItem('prestart', 'true'))
  // Navigating to this address kills the page, so `goto` rejects; that is what's wanted here.
  await page.goto('chrome://crash').catch(() => {})
  page = next
  // On the same origin but without the client running: the totals can be read before a new visit
  // adds to them.
  await page.goto(`${client.platform.origin}/__dev/requests`)
  const { played, written } = await metered(page)
  // It has written down twice a second.
  expect(played - written).toBeLessThanOrEqual(1.5)
  await page.goto(address)
  await row(page, first).waitFor()
  await open(page, first)
  await page.waitForFunction(() => document.querySelector('video')?.paused === false)
  // Stops the meter, so that the comparison isn't chasing a growing number.
  await page.locator('video').evaluate((video: HTMLVideoElement) => video.pause())
  // What played after the log last wrote is gone with the crash and may be missing; everything
  // else of both sections must arrive.
  const nothingTwice = await expectCounted(page, [first, second], played - written)
  await nothingTwice()
}, 150_000)

test('study without a network counts though the phone was an hour fast, and once though its page closes in mid-report', async () => {
  const address = `${client.platform.origin}/#/study/course/detail/${courseId()}`
  const page = await client.open('about:blank', { as: 'lina' })
  await page.addInitScript(setPhoneClock)
  await page.addInitScript(meter)
  const clock = new RegExp(systemAPI.serverTime)
  // Keeps the server's time from the client, which leaves it only the phone's fast clock.
  await page.route(clock, route => route.abort())
  await page.goto(address)
  // Storage can be set only once a page of the origin is open; the reload then lets the client
  // start with the hour added.
  await page.evaluate(() => localStorage.setItem('ahead', '3600000'))
  await page.reload()
  await open(page, first)
  await playUntil(page, 3)
  await page.context().setOffline(true)
  await playUntil(page, 10)
  await page.goto('about:blank')
  await page.context().setOffline(false)
  // From the next visit on the client can ask for the server's time, while the phone is still an
  // hour ahead. Only then is the clock put right.
  await page.unroute(clock)

  await page.goto(address)
  await page.evaluate(() => localStorage.removeItem('ahead'))
  await page.reload()
  await open(page, first)
  await expect.poll(async () => (await counted())[first].seconds).toBeGreaterThanOrEqual(8)
  await playUntil(page, (await position(page)) + 6)
  client.platform.disturb({ path: studyAPI.log.media, delay: 5000 })
  await page.locator('video').evaluate((video: HTMLVideoElement) => {
    video.pause()
  })
  // The report set off by the pause takes five seconds, so after one it is still under way when
  // the page closes.
  await page.waitForTimeout(1000)
  await page.goto('about:blank')
  await page.goto(address)
  await row(page, first).waitFor()
  await open(page, first)
  // What plays on is reported once a minute only.
  await page.waitForFunction(() => document.querySelector('video')?.paused === false)
  await page.locator('video').evaluate((video: HTMLVideoElement) => video.pause())
  const nothingTwice = await expectCounted(page, [first])
  // A repeat of the interrupted report may come late. The video is paused, so any second added
  // meanwhile would be one too many.
  await page.waitForTimeout(35_000)
  await nothingTwice()
}, 180_000)

test('an offline database that never answers holds no study up', async () => {
  const page = await client.open('about:blank', { as: 'lina' })
  await page.addInitScript(() => {
    // Returns a request on which no event ever fires: neither success nor error, so whoever waits
    // for it without a limit waits forever.
    IDBFactory.prototype.open = () => new EventTarget() as IDBOpenDBRequest
  })
  await page.goto(`${client.platform.origin}/#/study/course/detail/${courseId()}`)
  await open(page, first)
  await playUntil(page, 8)
  await page.locator('video').evaluate((video: HTMLVideoElement) => {
    video.pause()
  })
  await expect.poll(async () => (await counted())[first].seconds).toBeGreaterThanOrEqual(7)
}, 60_000)

test('a learner studies on one client: the other one leaves its document, says why and opens nothing more', async () => {
  // Has to be set before the first client opens the course.
  await act('setRule', { key: 'ANTI_BRUSH_COURSE_MECHANISM', value: { enableUnique: 1 } })
  const address = `/study/course/detail/${courseNamed('新员工入职第一课')}`
  const page = await client.open(address, { as: 'lina' })
  await open(page, '员工手册')
  await page.waitForURL(/CoursePDF/)
  await page.waitForTimeout(1000)
  // The same learner again in a client of its own, which is what stops the first one.
  const other = await client.open(address, { as: 'lina' })
  await page.getByText('本设备的学习已停止').first().waitFor()
  await page.waitForURL(/course\/detail/)
  await client.picture(page, 'study-taken-over')
  await open(page, '欢迎加入')
  expect(await page.locator('video').count()).toBe(0)
  // Who has left the course isn't moved by it.
  await page.evaluate(() => {
    location.hash = '#/setting'
  })
  // Starts the study there anew, while the first client is already on another page.
  await other.reload()
  // That nothing happens can't be waited for, so this gives a wrong move time to show.
  await page.waitForTimeout(1500)
  expect(page.url()).toMatch(/setting$/)
}, 60_000)

test('a full course sends the next learner away until somebody leaves', async () => {
  // One place only, which lina takes by opening the course.
  await act('setRule', { key: 'ONLINE_USER_NUMBER_CONTROL', value: { courseDetailMaxNumber: 1 } })
  const page = await client.open(`/study/course/detail/${courseId()}`, { as: 'lina' })
  await row(page, first).waitFor()
  await page.waitForTimeout(1000)
  const late = await client.open('/setting', { as: 'wangqiang' })
  await late.getByText('退出登录').waitFor()
  // Enters from a page he is already on, so that he can be seen to stay there.
  await enter(late)
  await late.getByText(/人数已满/).waitFor()
  await client.picture(late, 'study-course-full')
  await late.waitForURL(/setting$/, { timeout: 10_000 })
  await late.getByText(/人数已满/).waitFor({ state: 'hidden' })

  // Changing the hash moves within the client without a reload: the place must become free by
  // leaving the course, not by closing the page.
  await page.evaluate(() => {
    location.hash = '#/setting'
  })
  await page.waitForTimeout(1000)
  await enter(late)
  await open(late, first)
  await playUntil(late, 2)
}, 60_000)
