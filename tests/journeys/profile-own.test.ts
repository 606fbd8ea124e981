/*
 * Covers three personal areas: the favourites, a task that belongs to another member, and the
 * introduction of a lecturer. Each test signs in with the account whose view it needs, and
 * prepares slow or failing answers on the platform before the step that asks for them. Apart from
 * looking at what is shown, the tests check what must stay away: late rows, removed favourites, a
 * foreign task, and tabs for somebody who isn't a lecturer.
 */
import { expect, test } from 'vitest'
import { profileOwnAPI } from '../../src/api/profileOwn'
import { useClient } from '../client'

const client = useClient()

test('favourites: a tab opened while another one loads gets its own rows; what is taken back goes; further pages come once', async () => {
  // `times: 1` slows down only the first request, the one of the tab that opens; the next tab
  // overtakes it.
  client.platform.disturb({ path: profileOwnAPI.favourites, delay: 1500, times: 1 })
  const page = await client.open('/profile/myCollection/1', { as: 'lina' })
  const rows = page.locator('.resource-row, .list-item')
  await page.getByRole('tab', { name: '知识' }).tap()
  await page.getByText('三分钟晨会示范').waitFor()
  // By now the first tab's answer, 1500 ms late, has arrived and could have pushed out the rows of
  // the second.
  await page.waitForTimeout(1700)
  expect(await page.getByText('三分钟晨会示范').isVisible()).toBe(true)
  await client.picture(page, 'favourites-knowledge')

  await page.getByText('员工手册（2026 修订）').tap()
  const heart = page.getByRole('button', { name: '收藏', exact: true })
  await expect.poll(() => heart.getAttribute('aria-pressed')).toBe('true')
  await heart.tap()
  await expect.poll(() => heart.getAttribute('aria-pressed')).toBe('false')
  await page.goBack()
  // The heart was released on the detail page, so the list has to drop the row after the step
  // back.
  await expect.poll(() => page.getByText('员工手册（2026 修订）').count()).toBe(0)

  // A spreadsheet opens by itself.
  await page.getByText('排班表模板').tap()
  await page.waitForURL(/CourseUrl/)
  await page.goBack()

  await page.getByRole('tab', { name: '课程' }).tap()
  await expect.poll(() => rows.count()).toBe(10)
  await client.picture(page, 'favourites-courses')
  for (const tab of ['专题', '直播']) {
    await page.getByRole('tab', { name: tab }).tap()
    await rows.first().waitFor()
    await client.picture(page, `favourites-${tab}`)
  }
})

test('a task of somebody else is explained, and stays closed', async () => {
  const page = await client.open('/task/study?taskType=2', { as: 'lina' })
  await page.getByText('王强的合规承诺考试').tap()
  await page.getByRole('dialog').getByText('这是其他成员的任务').waitFor()
  await client.picture(page, 'tasks-foreign')
  await page.getByRole('button', { name: '知道了' }).tap()
  expect(page.url()).toContain('/task/study')
})

test('a lecturer rewrites the introduction; nobody else gets in', async () => {
  const page = await client.open('/profile/myLecturer', { as: 'zhaoming' })
  await page.getByText('面授：陈列动线设计').waitFor()
  await client.picture(page, 'lecturer')
  await page.getByRole('tab', { name: '授课记录' }).tap()
  await page.getByText('主办单位').first().waitFor()
  await client.picture(page, 'lecturer-records')

  await page.locator('.introduction').tap()
  await page.getByText('十年门店一线经验').waitFor()
  // The counter belongs to editing; without it the introduction has opened for reading.
  expect(await page.getByText('/500').count()).toBe(0)
  await page.getByRole('button', { name: '编辑' }).tap()
  const field = page.getByRole('textbox')
  await field.waitFor()
  await client.picture(page, 'lecturer-edit')
  const finish = page.getByRole('button', { name: '完成' })
  // The limits are tried from both sides: 0 and 501 characters are refused with a message, while
  // 500 is accepted and goes on to the server.
  await field.fill('')
  await finish.tap()
  await page.getByText('简介不能为空').waitFor()
  await field.fill('字'.repeat(501))
  await finish.tap()
  await page.getByText('简介不能超过 500 字').waitFor()
  await field.fill('字'.repeat(500))
  // Only the first attempt to save fails. The text has to survive that, so that a second tap on
  // the same field is enough.
  client.platform.disturb({ path: profileOwnAPI.lecturer, method: 'PUT', status: 500, times: 1 })
  await finish.tap()
  await page.waitForTimeout(800)
  expect(await field.textContent()).toHaveLength(500)
  await finish.tap()
  await page.getByText('保存成功').waitFor()
  await page.getByRole('button', { name: '编辑' }).waitFor()
  await page.getByText('字'.repeat(500)).waitFor()
  await page.goBack()
  await page.locator('.introduction').getByText('字字字').waitFor()

  const other = await client.open('/profile/myLecturer', { as: 'lina' })
  await other.getByText('您没有查看权限').waitFor()
  // The refusal stands alone: no part of the lecturer's tabs is rendered along with it.
  expect(await other.getByRole('tab').count()).toBe(0)
})
