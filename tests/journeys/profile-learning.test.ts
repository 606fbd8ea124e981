/*
 * Switches the record screens for learning and exams between periods and compares the years of the
 * rows with the chosen period. Answers are slowed down so that a choice is overtaken by the next
 * one. The second half moves between the two screens, which share the chosen period but not the
 * records.
 */
import { expect, test } from 'vitest'
import { learnRecordsAPI } from '../../src/api/learnRecords'
import { useClient } from '../client'

const client = useClient()

test('each period shows its own records, however late another one answers; exams keep a list of their own', async () => {
  // All handed-in exams are moved into the last ten minutes, which leaves earlier years without
  // any.
  for (const attempt of client.platform.state.exam.attempts)
    if (attempt.submitTime) Object.assign(attempt, { startTime: Date.now() - 600_000, submitTime: Date.now() - 60_000 })
  const page = await client.open('/home/center', { as: 'lina' })
  await page.locator('.my-learning').getByText('学习时长').tap()
  const rows = page.locator('.study-record')
  await rows.first().waitFor()
  const year = new Date().getFullYear()
  // A row without a four-digit number yields 0, which fails the comparison.
  const years = async () =>
    new Set((await rows.locator('small').allTextContents()).map(text => Number(/\d{4}/.exec(text))))

  client.platform.disturb({ path: learnRecordsAPI.learnRecords, delay: 1500 })
  client.platform.disturb({ path: learnRecordsAPI.learnTime, delay: 1500 })
  await page.getByRole('radio', { name: '往年' }).tap()
  await page.getByRole('radio', { name: '本年' }).tap()
  await rows.first().waitFor()
  const total = await page.locator('.total b').textContent()
  // Longer than the 1500 ms delay, so a stale answer has come in by now and would have replaced
  // rows or total.
  await page.waitForTimeout(2000)
  expect(await years()).toEqual(new Set([year]))
  expect(await page.locator('.total b').textContent()).toBe(total)

  await page.getByRole('radio', { name: '往年' }).tap()
  await expect.poll(years).toEqual(new Set([year - 1]))
  await page.goBack()
  await page.locator('.my-learning').getByText('考试时长').tap()
  // The period is the same, the records are others.
  await page.getByRole('radio', { name: '往年', checked: true }).waitFor()
  await page.getByText('这段时间还没有考试记录').waitFor()
  await page.getByRole('radio', { name: '本年' }).tap()
  await page.locator('.exam-record').first().waitFor()
  await page.goBack()
  await page.locator('.my-learning').getByText('学习时长').tap()
  await expect.poll(years).toEqual(new Set([year]))
})
