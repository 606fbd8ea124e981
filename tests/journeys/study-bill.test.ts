/*
 * Tests the yearly study bill, from its notice on the home to its slides, with the music played
 * along. The imitated shell sends the app to the background and back through pause and resume, and
 * the audio element tells whether it really is silent. The second test covers a failed load and a
 * member without any study.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { useClient } from '../client'

const client = useClient()
const { act } = client
const isSilent = (page: Page) => page.locator('#music-play').evaluate(audio => (audio as HTMLAudioElement).paused)

test('the home announces the bill once; its music rests in the background and stays off when it was switched off', async () => {
  await act('announceBill', { skinNum: '1' })
  const page = await client.open('/home', { as: 'lina', shell: 'android' })
  await page.getByRole('dialog', { name: '学习账单' }).getByRole('button', { name: '立即查看' }).tap()
  await page.getByRole('button', { name: '开启我的账单1.0' }).tap()
  await page.getByText('李娜，您好').waitFor()
  // The notice is marked as read on the platform, which is what keeps it from being announced
  // again.
  await expect.poll(() => client.platform.state.mall.notices[0].isRead).toBe(1)

  await page.getByRole('button', { name: '关闭音乐' }).waitFor()
  await page.evaluate(() => window.shell.emit('pause'))
  await expect.poll(() => isSilent(page)).toBe(true)
  await page.evaluate(() => window.shell.emit('resume'))
  await page.getByRole('button', { name: '关闭音乐' }).tap()
  await page.getByRole('button', { name: '播放音乐' }).waitFor()
  await page.evaluate(() => {
    // Going away and coming back must not undo the member's choice: resume may start only music
    // that the pause had stopped.
    window.shell.emit('pause')
    window.shell.emit('resume')
  })
  await page.getByRole('button', { name: '播放音乐' }).waitFor()
  expect(await isSilent(page)).toBe(true)
})

test('a bill that fails to load offers another try, not slides of zeros; who studied nothing has none', async () => {
  // Only the first load fails, so the button for another try can succeed.
  client.platform.disturb({ path: 'study-bill', status: 500 })
  const page = await client.open('/profile/myStudyBill', { as: 'lina' })
  await page.getByRole('button', { name: '重新加载' }).tap()
  await page.locator('.study-bill').waitFor()
  const other = await client.open('/profile/myStudyBill', { as: 'gaoyuan' })
  await other.getByText('上一年没有学习记录').waitFor()
})
