/*
 * Opens an exam paper with a video and a sound that appears in two questions, and checks that
 * tapping one clip silences the others. The paper is put together on the platform before the exam
 * is opened, with a watermark and a linked picture added. Playing is read from the media elements
 * themselves, not from the look of the buttons. At the end the linked picture is opened inside the
 * exam, and the video is played once more after a reload.
 */
import { expect, test } from 'vitest'
import { useClient } from '../client'

const client = useClient()
const soon = { timeout: 10_000 }

test('of all clips in a paper only the one tapped last plays; the same clip in two questions has two players', async () => {
  const exam = client.platform.state.exam.exams.find(({ id }) => id === 'exam-all-types')!
  exam.paperShowRule = 2
  const withSound = exam.questions.find(({ content }) => content.includes('9802'))!
  const plain = exam.questions.find(({ content }) => content.includes('橱窗陈列'))!
  plain.content += `<a href="${client.platform.origin}/files/pictures/framed.svg">查看附图</a>`
  // Everything from the first picture tag on is copied, and the sound with it. The same clip thus
  // stands in two questions, which makes two players.
  plain.content += withSound.content.slice(withSound.content.indexOf('<img'))
  client.platform.state.rules.COURSE_WATERMAKING = {
    value: JSON.stringify({ influence: ['exam'], examPaper: { open: true, type: '2', text: '李娜 1204' } }),
    organizationId: 'org-root',
  }
  client.platform.disturb({ path: '/file/info/9801', delay: 1500 })

  const page = await client.open('/activity/basic/exam/exam-all-types', { as: 'lina' })
  await page.getByRole('button', { name: '开始考试' }).tap()
  const sounds = page.locator('.exam-mp3')
  await sounds.nth(1).waitFor()
  expect(await sounds.count()).toBe(2)
  await page.locator('#exam-water').getByText('李娜 1204').first().waitFor()
  // Lists one tag name for each element that isn't paused. Two sounds at once would give `AUDIO`
  // twice and fail the comparison.
  const playing = () =>
    page.evaluate(() =>
      [...document.querySelectorAll<HTMLMediaElement>('.exam-mp3 audio, .exam-mp4 video')]
        .filter(({ paused }) => !paused)
        .map(({ tagName }) => tagName),
    )

  await page.locator('.exam-mp4 .cover').tap()
  // Tapped right after the video, whose start may still be under way because of the delayed file
  // info. The video must not begin once it is ready.
  await sounds.first().tap()
  await page.locator('.exam-mp4 video').waitFor()
  await expect.poll(playing, soon).toEqual(['AUDIO'])
  await expect.poll(() => sounds.first().innerText(), soon).toMatch(/^02:5\d$/)
  await client.picture(page, 'question-clips')
  await sounds.nth(1).tap()
  await expect.poll(() => sounds.nth(1).innerText(), soon).toMatch(/^02:5\d$/)
  // Still a single entry, so the first sound has stopped although it is the same clip.
  expect(await playing()).toEqual(['AUDIO'])
  await page.locator('.exam-mp4 .prism-big-play-btn').tap()
  await expect.poll(playing, soon).toEqual(['VIDEO'])

  // A tab of its own would be counted as leaving the exam.
  await page.getByText('查看附图').tap()
  await page.locator('.iframe-view iframe').waitFor()
  await page.evaluate(() => window.getSwitchTimes!())
  await page.getByText('还可以离开2次').waitFor()
  // Being counted as away also closes the picture.
  await page.locator('.iframe-view').waitFor({ state: 'hidden' })
  await page.getByRole('button', { name: '确定' }).tap()
  expect(page.context().pages()).toHaveLength(1)

  await page.reload()
  await page.locator('.exam-mp4 .cover').tap()
  await page.waitForFunction(() => (document.querySelector<HTMLVideoElement>('.exam-mp4 video')?.currentTime ?? 0) > 1)
})
