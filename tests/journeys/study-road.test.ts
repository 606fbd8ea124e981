/*
 * Plays two journeys of one learner through a subject in the browser, with the platform's answers
 * held back. The page is driven by taps, and results are read from the platform's state and from
 * `act`, so both what is shown and what is stored get checked. `shorten` changes the course on the
 * platform and its playlist in the browser together, so that a section can be played to its end
 * within a test.
 */
import type { Page } from 'playwright-core'
import { beforeEach, expect, test } from 'vitest'
import { findCourse, sectionsOf } from '../../dev/platform/features/courseStudy/content'
import { studyAPI } from '../../src/api/study'
import { useClient } from '../client'

/** Study as it is lived: from the beginning, with nothing prepared and every answer a second late. */
const client = useClient()
const { act, courseNamed } = client

beforeEach(async () => {
  // Nothing is sold here.
  await act('setRule', { key: 'KNOWLEDGE_OPERATION_PAY_CONFIG', value: { paySwitch: 0 } })
  // How one stands takes longest.
  client.platform.disturb({ path: studyAPI.course.progress, delay: 3000, times: Infinity })
  client.platform.disturb({ path: '/api/', delay: 1000, times: Infinity })
})

/**
 * The beginning of a name is enough; a name that fits no subject throws here, at `.id`.
 */
const subjectNamed = (name: string) =>
  client.platform.state.subjects.subjects.find(subject => subject.name.startsWith(name))!.id
const item = (page: Page, name: string) => page.locator('.section-item', { hasText: name })
const open = (page: Page, name: string) => item(page, name).locator('.open').tap()
const start = (page: Page) => page.locator('.course-page').getByRole('button', { name: '开始学习' }).tap()
/**
 * Goes by the position of the video, not by time spent: a video that resumes beyond `second`
 * passes at once. A page without a video counts as 0 and is waited for.
 */
const playUntil = (page: Page, second: number) =>
  page.waitForFunction(until => (document.querySelector('video')?.currentTime ?? 0) >= until, second, {
    timeout: 60_000,
  })

test('who leaves a supervised video has all its seconds proved, and its study ended', async () => {
  const page = await client.open(`/study/subject/detail/${subjectNamed('零售数字化')}`, { as: 'lina' })
  await open(page, '财务报销')
  await start(page)
  await playUntil(page, 8)
  await page.goBack()
  await item(page, '财务报销').waitFor()
  const { supervisedTimes } = client.platform.state.courseStudy
  // An array matches only at its full length, so exactly one supervised time may exist, and it
  // must be ended. The one taken apart below is therefore the right one.
  await expect.poll(() => [...supervisedTimes.values()], { timeout: 20_000 }).toMatchObject([{ isEnded: true }])
  const [{ seconds }] = supervisedTimes.values()
  const {
    票据怎么贴: { seconds: watched },
  } = await act('studyTimes', { courseId: courseNamed('财务报销') })
  // Played to 8, so two seconds of slack; the two counts, however, must agree exactly.
  expect(seconds).toBeGreaterThanOrEqual(6)
  expect(seconds).toBe(watched)
}, 90_000)

/** The course is studied in order, and each of its videos lasts as long as this. */
async function shorten(page: Page, courseId: string, seconds: number) {
  const course = findCourse(client.platform.state, courseId)
  for (const chapter of course.courseChapters) chapter.learnSequence = 1
  // Has to agree with the length of the playlist as cut below.
  for (const section of sectionsOf(course)) section.totalTime = seconds
  await page.route(/\.m3u8/, async route => {
    const response = await route.fetch()
    // Each piece begins with its own duration. The end mark is taken off first because it stands
    // in the last piece, which may be dropped, and is put back after the cut.
    const [head, ...pieces] = (await response.text()).replace('#EXT-X-ENDLIST', '').split('#EXTINF:')
    // Adds up dropped pieces too, so nothing after the cut gets in again. For 18 seconds and
    // pieces of 6, the sums 6, 12 and 18 stay and 24 exceeds 18.5.
    let length = 0
    await route.fulfill({
      response,
      body: `${[head, ...pieces.filter(piece => (length += parseFloat(piece)) <= seconds + 0.5)].join('#EXTINF:')}#EXT-X-ENDLIST\n`,
    })
  })
}

test('a section played to its end opens the next one, and the last of them the next stage of the subject', async () => {
  const page = await client.open(`/study/subject/detail/${subjectNamed('服务礼仪')}`, { as: 'lina' })
  // Comes before the course is opened, or its playlist would be fetched uncut.
  await shorten(page, courseNamed('财务报销'), 18)
  const hasEnded = () =>
    page.waitForFunction(() => document.querySelector('video')?.ended, undefined, { timeout: 60_000 })
  await open(page, '财务报销')
  await start(page)
  await hasEnded()
  await page.locator('.video-wrapper').getByRole('button', { name: '下一节' }).tap()
  // Without this the ended video of the first section could satisfy both waits that follow.
  await page.locator('.section-row.playing', { hasText: '哪些费用可以报' }).waitFor()
  await playUntil(page, 1)
  await hasEnded()
  await page.goBack()
  await open(page, '冷链食品安全')
  await page.locator('.header-title', { hasText: '冷链食品安全' }).waitFor()
}, 150_000)
