/*
 * Plays videos in a plain browser and in android and ios shells, and checks where they go on after
 * a change of definition, a lost network, a change of page or a takeover by another client. Most
 * waiting is done by `playedTo`, which asks the page's `video` element itself instead of the
 * player's display. `seek` moves that element, and the `playedTo` after it shows whether the
 * player let the jump stand. `act` reads or changes the platform's state between steps, while `go`
 * moves within the running app.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { useClient } from '../client'

const client = useClient()
const { act, go } = client
const dashboard = '7412095538201660403'

/**
 * Fails inside the page when there is no video, so it belongs after a step that has seen one.
 * Seconds are rounded down.
 */
const video = (page: Page) =>
  page.evaluate(() => {
    const { currentTime, paused, videoHeight } = document.querySelector('video')!
    return { second: Math.floor(currentTime), paused, videoHeight }
  })
/**
 * Sets the element's time directly and passes by the player's bar, so a rule against skipping has
 * to watch the element to notice.
 */
const seek = (page: Page, second: number) =>
  page.evaluate(second => {
    document.querySelector('video')!.currentTime = second
  }, second)
/** Waits until the video has played to a second. */
const playedTo = (page: Page, second: number) =>
  page.waitForFunction(second => {
    const video = document.querySelector('video')
    // The upper bound matters as much as the lower: `playedTo(page, 1)` accepts 1 up to just under
    // 9, so after a jump to 120 it passes only if the jump was undone. A paused video doesn't
    // count either.
    return video && !video.paused && video.currentTime >= second && video.currentTime < second + 8
  }, second)

/**
 * Options are spread last and can replace the default member. Playback begins with the button, not
 * with the page.
 */
async function openVideo(course: string, options: object = {}) {
  const page = await client.open(`/study/course/detail/${course}`, { as: 'lina', ...options })
  await page.getByRole('button', { name: '开始学习' }).click()
  return page
}

async function choose(page: Page, name: string) {
  // The bar comes with a tap on the picture.
  await page.locator('.web-player').click({ position: { x: 40, y: 90 } })
  await page.getByRole('button', { name: '播放设置' }).click()
  await page.locator('.van-cell', { hasText: '清晰度' }).click()
  await page.locator('.choice', { hasText: name }).click()
}

test('another definition goes on at the same second, an expired token doesn’t stop the video, and no login leaves the company', async () => {
  const foreign: string[] = []
  await act('setRule', {
    key: 'COURSE_WATERMAKING',
    value: {
      influence: ['course'],
      fileBookImag: { open: false },
      video: { imageWatermark: { select: true }, barrage: { select: true, text: '李娜 1204' } },
    },
  })
  const page = await client.open(`/study/course/detail/${dashboard}`, { as: 'lina' })
  // Listens from here on, so requests made while the page first loaded aren't collected. Addresses
  // with `blob:` and `data:` never leave the browser and are left out.
  page.on('request', request => {
    if (!request.url().startsWith(client.platform.origin) && !/^(blob|data):/.test(request.url()))
      foreign.push(request.url())
  })
  await page.getByRole('button', { name: '开始学习' }).click()
  await playedTo(page, 1)
  await page.locator('.video-barrage').getByText('李娜 1204').waitFor()
  expect(await page.locator('.video-image').isVisible()).toBe(true)
  await client.picture(page, 'course-video')
  await seek(page, 40)
  await playedTo(page, 41)

  await choose(page, '高清')
  // A height of 540 shows that the new definition is really playing, and the wait for second 42
  // that it went on from about 41 instead of starting over.
  await page.waitForFunction(() => document.querySelector('video')!.videoHeight === 540)
  await playedTo(page, 42)

  // The next change of definition can't get its token. The old stream has to stay, still 540 high,
  // and the remembered choice must remain 'hd' instead of the one just tapped.
  client.platform.disturb({ path: 'hls/token', status: 500 })
  await choose(page, '原画')
  await page.getByText('切换清晰度失败，请重试').waitFor()
  expect((await video(page)).videoHeight).toBe(540)
  expect(await page.evaluate(() => localStorage.getItem('savedDefinition'))).toBe('hd')

  // A lifetime of 0 comes first, then one of 300 seconds. The video must still play on at 151, so
  // the player has to get a usable token without help from the member.
  await act('shortenPlaybackTokens', { seconds: 0 })
  await act('shortenPlaybackTokens', { seconds: 300 })
  await seek(page, 150)
  await playedTo(page, 151)
  expect(foreign).toEqual([])
})

test('what wasn’t watched can’t be skipped, by whichever bar; a video left without a network goes on at its own place', async () => {
  const page = await openVideo(
    client.platform.state.resources.courses.find(({ name }) => name.startsWith('财务报销'))!.id,
  )
  await playedTo(page, 2)
  // Little more than two seconds have been watched, so 120 lies ahead of what is allowed and the
  // video must fall back to where it was.
  await seek(page, 120)
  await playedTo(page, 1)
  await page.getByRole('button', { name: '全屏' }).click()
  await page.getByRole('button', { name: '目录' }).waitFor()
  await client.picture(page, 'course-video-full')
  await page.getByRole('button', { name: '退出全屏' }).last().click()

  // Taken before the network goes, as there is no video left to ask once the other section has
  // been opened.
  const { second } = await video(page)
  await page.context().setOffline(true)
  await page.locator('.section-row', { hasText: '哪些费用可以报' }).locator('.open').tap()
  await page.waitForFunction(() => !document.querySelector('video'))
  await page.context().setOffline(false)
  const kept = await page.evaluate(
    () => Object.values(JSON.parse(localStorage.getItem('playPositions') ?? '{}')) as { at: number }[],
  )
  // One entry means that the section opened offline left no place of its own. The kept place may
  // lag a second behind the one read above.
  expect(kept).toHaveLength(1)
  expect(kept[0].at).toBeGreaterThanOrEqual(second - 1)
})

test.each(['android', 'ios'])(
  'the player of the %s shell turns with the phone, makes room for dialogs, and its buttons reach the page',
  async shell => {
    const page = await openVideo(dashboard, { shell })
    const player = page.locator('.native-player')
    await playedTo(page, 2)
    const heightOf = async () => Math.round((await player.boundingBox())!.height)
    // The height to which the player must return after the turns; it is measured, not assumed.
    const upright = await heightOf()

    for (const way of [1, 2] as const) await page.evaluate(way => window.shell.turn(way), way)
    await expect.poll(heightOf).toBe(812)
    // The shell's picture lies behind the page now: nothing of the page may cover it.
    await expect
      .poll(() =>
        page.evaluate(() =>
          [...document.querySelectorAll<HTMLElement>('body, #app, #app *')]
            .filter(element => {
              // Looks for visible elements taller than 400 pixels that have a background. A
              // computed colour such as `rgba(0, 0, 0, 0)` ends in an alpha of zero and is passed
              // over, while `rgb(255, 255, 255)` counts as covering. The class names are returned
              // so that a failure shows which elements are in the way.
              const { visibility, backgroundColor } = getComputedStyle(element)
              return (
                visibility === 'visible' && element.offsetHeight > 400 && !/, 0\)$|transparent/.test(backgroundColor)
              )
            })
            .map(({ className }) => className),
        ),
      )
      .toEqual([])
    await client.picture(page, `native-video-full-${shell}`)
    await page.evaluate(() => window.shell.turn(3))
    await expect.poll(heightOf).toBe(upright)
    await page.getByText('学习规则').waitFor()
    await client.picture(page, `native-video-${shell}`)

    await page.locator('.native-share').click()
    await page.getByText('复制链接').waitFor()
    // The dialog only puts the player out of sight: it must come back and play on. Going to the
    // next section, which is audio, takes it out of the page instead.
    await player.waitFor({ state: 'hidden' })
    await page.getByText('取消', { exact: true }).click()
    await player.waitFor()
    await playedTo(page, 5)
    await page.locator('.native-next').click()
    await player.waitFor({ state: 'detached' })
    await page.locator('.audio-panel').waitFor()
    // Also where the shell says nothing of a video that starts by itself.
    const seconds = async () =>
      Math.max(
        ...Object.values(
          (await act('studyTimes', { courseId: dashboard, account: 'lina' })) as Record<string, { seconds?: number }>,
        ).map(time => time.seconds ?? 0),
      )
    // Takes the longest time among the sections, counting a missing one as 0. Times may reach the
    // platform late, hence the poll; with no sections at all the maximum is -Infinity, which
    // merely keeps it waiting.
    await expect.poll(seconds).toBeGreaterThan(1)
  },
)

test('in a shell a video replays from its beginning, goes on where another client left it, starts where a link says, and floats over other pages until another client studies', async () => {
  // Has to be in force before the study begins, since the last step expects this page to lose its
  // player when a second client opens the course.
  await act('setRule', { key: 'ANTI_BRUSH_COURSE_MECHANISM', value: { enableUnique: 1 } })
  const { id: course } = client.platform.state.resources.courses.find(({ name }) => name.startsWith('商务邮件'))!
  const page = await openVideo(course, { shell: 'android' })
  await playedTo(page, 1)
  // Close to the end, so that the video soon runs out and offers to replay.
  await seek(page, 178)
  await page.getByRole('button', { name: '重新播放' }).click()
  await playedTo(page, 1)
  const sections = (await act('studyTimes', { courseId: course, account: 'lina' })) as Record<string, { id: string }>
  const [{ id: sectionId }] = Object.values(sections)
  await go(page, { path: '/home' })
  await page.locator('.native-player').waitFor({ state: 'detached' })

  // Progress of 100 seconds arrives from elsewhere while this page shows no player. On return the
  // video must start there and not at the place where this page left it.
  await act('studied', { sectionId, seconds: 100, account: 'lina' })
  await go(page, { path: `/study/course/detail/${course}` })
  await playedTo(page, 100)
  const attachmentId = await page.evaluate(() => window.clientStore().state.study.activeSectionData.attachmentId)
  await go(page, { path: '/home' })
  await page.locator('.native-player').waitFor({ state: 'detached' })
  // The link's start wins over the known progress: `playedTo(page, 60)` accepts 60 up to just
  // under 68, which rules out the 100 from before.
  await go(page, { name: 'course-detail-index', params: { id: course, attachmentId, startPosition: 60 } })
  await playedTo(page, 60)

  // After this message, leaving for the home page must not end the video, unlike the two visits
  // before. The test reads its second there and waits for the next one.
  await page.evaluate(() => window.taskCallbackDispatcher!(JSON.stringify({ code: 120 })))
  await go(page, { path: '/home' })
  await page.getByText('首页').waitFor()
  const { second } = await video(page)
  await playedTo(page, second + 1)
  // Another client takes the study over.
  await client.open(`/study/course/detail/${course}`, { as: 'lina' })
  await page.locator('.native-player').waitFor({ state: 'detached' })
})

test('a video left for a topic goes on where it was, turns with the phone again, and the next visit knows nothing older', async () => {
  const page = await openVideo(dashboard)
  await playedTo(page, 3)
  await go(page, { path: '/topicDetails/1' })
  await page.waitForFunction(() => !document.querySelector('video'))
  await page.goBack()
  await playedTo(page, 3)
  // The kept place was used on the way back and must be gone afterwards, or a later visit would
  // start from it.
  expect(await page.evaluate(() => localStorage.getItem('playPositions') ?? '{}')).toBe('{}')
  // Gravity of 9.8 along x and none along y is what a phone held sideways measures. The field is
  // attached by hand because a plain `Event` doesn't have it.
  await page.evaluate(() =>
    window.dispatchEvent(Object.assign(new Event('devicemotion'), { accelerationIncludingGravity: { x: 9.8, y: 0 } })),
  )
  await page.locator('.ca-video.full').waitFor()
})

test('on mobile data a clip asks first, and goes on where it was', async () => {
  const page = await client.open('/gallery/kit/Players', { as: 'lina', shell: 'android' })
  await page.getByRole('button', { name: '播放视频' }).click()
  const clip = page.locator('.fullscreen-video video')
  const isPast = (second: number) =>
    expect
      .poll(() => clip.evaluate((video: HTMLVideoElement) => video.currentTime), { timeout: 8000 })
      .toBeGreaterThan(second)
  await isPast(2)
  // The change to 4g must take the clip out of the page while the question with its size is open,
  // so that nothing more is loaded before the answer.
  await page.evaluate(() => window.shell.network('4g'))
  await page.getByText('47.6KB').waitFor()
  expect(await clip.count()).toBe(0)
  await page.getByRole('button', { name: '继续播放' }).click()
  await isPast(2)
  await page.locator('.tap-area').click()
  await clip.waitFor({ state: 'detached' })
})

test('the speed of a single file can be chosen', async () => {
  const page = await client.open('/study/file/9801', { as: 'lina' })
  await playedTo(page, 1)
  await page.locator('.web-player').click({ position: { x: 40, y: 90 } })
  await page.getByRole('button', { name: '全屏' }).click()
  await page.locator('.speed-btn').click()
  await page.locator('.choice', { hasText: '2.0x' }).click()
  await page.waitForFunction(() => document.querySelector('video')!.playbackRate === 2)
})

test('steps back close the player’s sheet, then its full screen, and only then leave the course', async () => {
  // Puts a page into the history before the course, so that the last step back has somewhere to
  // go.
  const page = await client.open('/setting', { as: 'lina' })
  await page.getByText('退出登录').waitFor()
  await go(page, { path: `/study/course/detail/${dashboard}` })
  await page.getByRole('button', { name: '开始学习' }).tap()
  await playedTo(page, 1)
  await page.getByRole('button', { name: '全屏' }).tap()
  await page.getByRole('button', { name: '目录' }).tap()
  const [sheet, full] = [page.locator('.player-sheet'), page.locator('.ca-video.full')]
  await sheet.waitFor()
  await page.goBack()
  await sheet.waitFor({ state: 'hidden' })
  // The first step back may close the sheet and nothing else; the second ends the full screen,
  // after which the video must still be playing.
  expect(await full.count()).toBe(1)
  await page.goBack()
  await full.waitFor({ state: 'detached' })
  await playedTo(page, 1)
  await page.goBack()
  await page.waitForFunction(() => !document.querySelector('video'))
})
