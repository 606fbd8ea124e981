import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { useClient } from '../client'

const client = useClient()
const { act } = client
const liveOf = (subject: string) => client.platform.state.lives.find(live => live.subject.includes(subject))!.id
const inRoom = (live: string, does: string, more: object = {}) => act('inVendorRoom', { live, does, ...more })
const tab = (page: Page, name: string) => page.getByRole('tab', { name }).tap()
async function write(page: Page, text: string) {
  const field = page.getByRole('textbox').filter({ visible: true })
  await field.fill(text)
  await page.getByRole('button', { name: '发送' }).filter({ visible: true }).tap()
  return field
}

test('a class of the newer kind begins while one waits; its room has chat, questions and sign-in, and falls silent when left', async () => {
  const live = liveOf('新品发布会')
  await act('moveLive', { live, startsIn: 0.35 })
  const lina = await client.open(`/activity/live-introduce/${live}`, { as: 'lina' })
  const wangqiang = await client.open(`/activity/live-room/${live}`, { as: 'wangqiang' })
  await lina.getByText('直播尚未开始').waitFor()
  await lina.getByRole('button', { name: '进入直播' }).last().tap({ timeout: 40_000 })

  await tab(lina, '聊天')
  await tab(wangqiang, '聊天')
  const field = await write(lina, '<img src=x onerror="window.hurt=1">大家好')
  await wangqiang.getByText('<img src=x onerror="window.hurt=1">大家好').waitFor()
  await expect.poll(() => field.inputValue()).toBe('')
  await inRoom(live, 'mute')
  await expect.poll(() => lina.getByPlaceholder('全员禁言中').first().isDisabled()).toBe(true)
  await inRoom(live, 'unmute')

  await inRoom(live, 'sign', { text: '第一次签到' })
  await lina.getByRole('button', { name: '立即签到' }).tap()
  await lina.getByText('签到成功').waitFor()
  await lina.getByText('第一次签到').waitFor({ state: 'hidden' })
  expect([...client.platform.state.vendorRooms.rooms.get(live)!.signs.get('sign-1')!]).toHaveLength(1)

  // Among one's own the question stands in another place than among all.
  await tab(lina, '问答')
  await write(lina, '还有名额吗？')
  await lina.getByText('还有名额吗？').waitFor()
  for (const text of ['有', '请尽快报名', '明天截止']) await inRoom(live, 'answer', { text })
  await lina.getByRole('switch').filter({ visible: true }).tap()
  await lina.getByRole('button', { name: '查看全部' }).tap()
  await lina.getByText('明天截止').waitFor()

  const video = await lina.locator('#eVhallVideo video').elementHandle()
  await lina.getByRole('button', { name: '返回' }).tap()
  await lina.getByText('直播进行中').waitFor()
  expect(await video!.evaluate(element => (element as HTMLVideoElement).paused)).toBe(true)
})

test('in the older vendor’s room a refused text stays in its field, and recordings are chosen by their place', async () => {
  const live = liveOf('供应链如何备战')
  const lina = await client.open(`/activity/gensee/${live}`, { as: 'lina' })
  await lina.locator('#genseePlayer video').waitFor()
  const field = await write(lina, '加微信领资料')
  await lina.getByText('敏感词').waitFor()
  expect(await field.inputValue()).toBe('加微信领资料')

  // Its script serves one room for each load of the page.
  const ended = liveOf('直播回顾（2）')
  await lina.evaluate(id => {
    location.hash = `/activity/gensee/${id}?index=9`
  }, ended)
  await lina.getByRole('button', { name: '现场演示' }).tap()
  await expect
    .poll(() =>
      lina
        .locator('#genseePlayer video')
        .getAttribute('src')
        .catch(() => ''),
    )
    .toContain(`${ended}-2`)
  await lina.getByRole('button', { name: '问答环节' }).tap()
  await expect
    .poll(() =>
      lina
        .locator('#genseePlayer video')
        .getAttribute('src')
        .catch(() => ''),
    )
    .toContain(`${ended}-3`)
})

test.each([
  ['android', 'leaveLive'],
  ['ios', 'backwardAction'],
])('the %s shell plays the older vendor’s room and leaves it with the page', async (shell, leaves) => {
  const live = liveOf('供应链如何备战')
  const phone = await client.open(`/activity/gensee/${live}`, { as: 'lina', shell })
  const web = await client.open(`/activity/gensee/${live}`, { as: 'wangqiang' })
  await phone.locator('.native-live-view video').waitFor()
  await web.locator('#genseePlayer video').waitFor()
  await write(web, '来自网页')
  await phone.getByText('来自网页').waitFor()
  await write(phone, '来自手机')
  await phone.getByText('发送成功').waitFor()
  await web.getByText('来自手机').waitFor()
  expect(await phone.getByText('来自手机').count()).toBe(1)

  await tab(phone, '问答')
  await write(phone, '几点结束？')
  await phone.getByText('几点结束？').waitFor()
  await inRoom(live, 'answer', { text: '九点' })
  await phone.getByText('九点').waitFor()
  await inRoom(live, 'cancel')
  await phone.getByText('几点结束？').first().waitFor({ state: 'hidden' })

  await phone.locator('.native-live-back').tap()
  await phone.locator('.native-live-view').waitFor({ state: 'detached' })
  expect(
    await phone.evaluate(
      () => window.shell.calls.filter(({ service }) => ['LivePlugin', 'Gensee'].includes(service)).pop()?.action,
    ),
  ).toBe(leaves)
})
