import type { Page } from 'playwright-core'
import { beforeEach, expect, test } from 'vitest'
import { useClient } from '../client'

/** Study as it is lived: from the beginning, with nothing prepared and every answer a second late. */
const client = useClient()
const { act, courseNamed } = client

beforeEach(async () => {
  // Nothing is sold here.
  await act('setRule', { key: 'KNOWLEDGE_OPERATION_PAY_CONFIG', value: { paySwitch: 0 } })
  client.platform.disturb({ path: '/api/', delay: 1000, times: Infinity })
})

const subjectNamed = (name: string) => client.platform.state.subjects.subjects.find(subject => subject.name.startsWith(name))!.id
const item = (page: Page, name: string) => page.locator('.section-item', { hasText: name })
const open = (page: Page, name: string) => item(page, name).locator('.open').tap()
const start = (page: Page) => page.locator('.course-page').getByRole('button', { name: '开始学习' }).tap()
const playUntil = (page: Page, second: number) => page.waitForFunction(until => (document.querySelector('video')?.currentTime ?? 0) >= until, second, { timeout: 60_000 })

test('who leaves a supervised video has all its seconds proved, and its study ended', async () => {
  const page = await client.open(`/study/subject/detail/${subjectNamed('零售数字化')}`, { as: 'lina' })
  await open(page, '财务报销')
  await start(page)
  await playUntil(page, 8)
  await page.goBack()
  await item(page, '财务报销').waitFor()
  const { supervisedTimes } = client.platform.state.courseStudy
  await expect.poll(() => [...supervisedTimes.values()], { timeout: 20_000 }).toMatchObject([{ isEnded: true }])
  const [{ seconds }] = supervisedTimes.values()
  const { '票据怎么贴': { seconds: watched } } = await act('studyTimes', { courseId: courseNamed('财务报销') })
  expect(seconds).toBeGreaterThanOrEqual(6)
  expect(seconds).toBe(watched)
}, 90_000)
