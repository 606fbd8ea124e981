/*
 * Follows one face through its life: stored from the settings after a password, used to sign in,
 * then deleted. The single test runs as a chain, since signing in needs the stored face and
 * deleting needs the new login; the platform's state serves to add a second factor and to confirm
 * the end.
 */
import { expect, test } from 'vitest'
import { useClient } from '../client'

const client = useClient()

test('a face is stored after the password, signs in, and is deleted again', async () => {
  const page = await client.open('/setting', { as: 'lina' })
  await page.getByText('人脸识别设置').click()
  await page.getByText('采集成功后').waitFor()
  await client.picture(page, 'face-setting-empty')
  await page.getByText('开始采集人脸ID').click()
  const password = page.getByLabel('请输入密码')
  await password.fill('wrong')
  await page.getByRole('button', { name: '确定' }).click()
  await page.getByText('登录密码输入错误').waitFor()
  await client.picture(page, 'face-password')
  await password.fill('Oravel#2026')
  await page.getByRole('button', { name: '确定' }).click()
  // A locator is looked up anew at each use, so this one serves both the settings and the login.
  // :enabled makes it wait until the shutter can be pressed.
  const shutter = page.locator('.shutter:enabled')
  await shutter.waitFor()
  await client.picture(page, 'face-camera')
  await shutter.click()
  await page.getByText('人脸ID已采集').waitFor()
  await client.picture(page, 'face-setting')

  await page.getByLabel('返回').click()
  await page.getByText('退出登录').click()
  await page.getByRole('dialog').getByText('退出登录', { exact: true }).click()
  await page.getByText('人脸登录').click()
  // An unknown name has to leave the prompt open, so that the second one can be typed into the
  // same field.
  for (const name of ['某某学习平台', 'Oravel']) {
    await page.getByLabel('请输入学习平台名称').fill(name)
    if (name === 'Oravel') await client.picture(page, 'face-platform')
    await page.getByRole('button', { name: '确定' }).click()
  }
  await page.getByText('点击人脸识别').waitFor()
  await client.picture(page, 'face-login')
  // The camera alone doesn't let in who has a second factor.
  client.platform.state.members.members.find(({ account }) => account === 'lina')!.factorType = '1'
  await page.getByText('点击人脸识别').click()
  await shutter.click()
  const second = page.getByRole('dialog')
  await second.getByPlaceholder('请输入登录密码').fill('Oravel#2026')
  await second.getByRole('button', { name: '确定' }).click()
  await page.waitForURL(/#\/(business-)?home/)

  await page.evaluate(() => {
    location.hash = '#/recognitionSetting'
  })
  await page.getByText('删除人脸ID').click()
  await page.getByRole('button', { name: '确定' }).click()
  await page.getByText('开始采集人脸ID').waitFor()
  // Checks the platform itself, because the empty settings page alone wouldn't prove that the
  // stored face is gone.
  expect(client.platform.state.recognition.faces.size).toBe(0)
})
