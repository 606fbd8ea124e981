import type { Page } from 'playwright-core'
import { beforeEach, expect, test } from 'vitest'
import { liveAPI } from '../../src/api/live'
import { useClient } from '../client'

const client = useClient()
const { act } = client
let own = ''
let soon = ''
beforeEach(() => {
  ;[own, soon] = client.platform.state.lives.slice(5, 7).map(({ id }) => id)
})

const userOf = (account: string) =>
  `88${client.platform.state.members.members.find(member => member.account === account)!.id.slice(-6)}`
const field = (page: Page) => page.getByPlaceholder('留下你精彩的评论吧')
const send = (page: Page) => page.getByRole('button', { name: '发送' }).tap()
async function ask(page: Page, text: string) {
  await page.getByRole('tab', { name: '问答' }).tap()
  const question = page.getByPlaceholder('写下你的问题')
  await question.fill(text)
  await page.getByRole('button', { name: '发送' }).filter({ visible: true }).tap()
  await expect.poll(() => question.inputValue()).toBe('')
}
const isPlaying = (page: Page) =>
  page.evaluate(() => {
    const video = document.querySelector('video')
    return Boolean(video && !video.paused && video.currentTime > 0)
  })
const membersIn = async (page: Page) =>
  page.evaluate(
    async ([address, id]) => {
      const token = localStorage.getItem('save_cookie')!.replace('authorization=', '')
      return (
        (await (await fetch(`/${address}?liveId=${id}`, { headers: { Authorization: token } })).json()) as object[]
      ).length
    },
    [liveAPI.userList, own],
  )

test('members see the class and talk to each other; who is muted can’t write, a refused text stays, and leaving ends it all', async () => {
  const lina = await client.open('/home/gensee/2', { as: 'lina' })
  const wangqiang = await client.open(`/activity/genseeQN/${own}`, { as: 'wangqiang' })
  const knowsLina = wangqiang.waitForResponse(
    async answer => answer.url().includes(liveAPI.userList) && (await answer.text()).includes('李娜'),
  )
  await lina.getByText('培训中心开放课堂').tap()
  await lina.getByRole('button', { name: '播放' }).tap()
  await expect.poll(() => isPlaying(lina), { timeout: 10_000 }).toBe(true)
  expect(await lina.locator('.live-cover').count(), 'what would hide the picture').toBe(0)

  await field(lina).fill('加微信领资料')
  await send(lina)
  await lina.getByText('敏感词').waitFor()
  expect(await field(lina).inputValue()).toBe('加微信领资料')
  await field(lina).fill('<img src=x onerror="window.hurt=1">大家好')
  await send(lina)
  await wangqiang.getByText('<img src=x onerror="window.hurt=1">大家好').waitFor()
  await expect.poll(() => field(lina).inputValue()).toBe('')

  await field(lina).fill('还没写完')
  await knowsLina
  await act('inLiveRoom', { live: own, does: 'mute', member: userOf('lina') })
  await wangqiang.getByText('李娜被禁言').waitFor()
  await expect.poll(() => lina.getByPlaceholder('您已被禁言').isDisabled()).toBe(true)
  await act('inLiveRoom', { live: own, does: 'unmute', member: userOf('lina') })
  await field(lina).waitFor()
  await client.picture(lina, 'live-room')

  await lina.getByRole('tab', { name: '简介' }).tap()
  await lina.getByRole('button', { name: '评分' }).tap()
  const dialog = lina.locator('.score-dialog')
  await dialog.locator('.star').nth(3).tap()
  await act('disturb', { path: liveAPI.score, method: 'POST', status: 500 })
  await dialog.getByRole('button', { name: '提交' }).tap()
  await lina.getByText('评分未提交').waitFor()
  await dialog.getByText('8.0').waitFor()
  await dialog.getByRole('button', { name: '提交' }).tap()
  await lina.getByRole('button', { name: '已评分' }).tap()
  await dialog.getByText('我的评分').waitFor()
  await dialog.getByRole('button', { name: '确定' }).tap()
  await dialog.waitFor({ state: 'hidden' })

  expect(await membersIn(wangqiang)).toBe(2)
  await lina.getByRole('button', { name: '返回' }).tap()
  await lina.getByRole('tab', { name: '直播中' }).waitFor()
  await expect.poll(() => membersIn(wangqiang)).toBe(1)
  expect(await lina.locator('video').count()).toBe(0)
})

test('a question and its answer reach all who watch, also those who come later; a chat that breaks off says so and comes back', async () => {
  const [lina, wangqiang] = await Promise.all(
    ['lina', 'wangqiang'].map(as => client.open(`/activity/genseeQN/${own}`, { as })),
  )
  await field(wangqiang).waitFor()
  await field(lina).waitFor()
  await act('disturb', { path: liveAPI.sendQuestion, lose: true })
  await ask(lina, '晚班也要参加吗？')
  await act('inLiveRoom', { live: own, does: 'answer', text: '都要参加' })
  await wangqiang.getByRole('tab', { name: '问答' }).tap()
  await wangqiang.getByText('都要参加').waitFor()
  await lina.getByText('都要参加').waitFor()
  await client.picture(lina, 'live-questions')
  const late = await client.open(`/activity/genseeQN/${own}`, { as: 'zhaoming' })
  await late.getByRole('tab', { name: '问答' }).tap()
  await late.getByText('都要参加').waitFor()
  await act('inLiveRoom', { live: own, does: 'withdraw' })
  await lina.getByText('还没有提问').waitFor()

  await lina.getByRole('tab', { name: '聊天' }).tap()
  await act('inLiveRoom', { live: own, does: 'cutChat' })
  await lina.getByText('聊天暂时连接不上').waitFor()
  await lina.getByText('聊天暂时连接不上').waitFor({ state: 'hidden' })
  await field(lina).fill('又连上了')
  await lina.getByRole('button', { name: '发送' }).filter({ visible: true }).tap()
  await wangqiang.getByRole('tab', { name: '聊天' }).tap()
  await wangqiang.getByText('又连上了').waitFor()
})

test('a member with a visitor’s invitation watches as themselves; a join that fails is tried again on the page', async () => {
  await act('disturb', { path: liveAPI.joinGensee, method: 'POST', status: 500 })
  const page = await client.open(`/activity/gensee-share/oravel?genseeflag=1&shareFrom=outside&joinId=${own}`, {
    as: 'lina',
  })
  await page.getByText('暂时无法播放，点击重试').tap()
  await field(page).fill('我是李娜')
  await send(page)
  await page.getByText('我是李娜').waitFor()
  const names = () => [...client.platform.state.liveRooms.guests.values()].map(({ name }) => name)
  expect(names()).toEqual(['李娜'])

  // Who may not watch as a member is a visitor like any other.
  client.platform.state.lives.find(({ id }) => id === own)!.audience = 'org-research'
  const guest = await client.open(`/activity/genseeQN/${own}?shareFrom=outside&saasId=oravel`, { as: 'wangqiang' })
  await guest.getByPlaceholder('请输入姓名').fill('王先生')
  await guest.getByPlaceholder('请输入密钥').fill('582614')
  await guest.getByRole('button', { name: '观看' }).tap()
  await field(guest).fill('我是客人')
  await send(guest)
  await guest.getByText('我是客人').waitFor()
  expect(names()).toEqual(['李娜', '王先生'])
})

test('a phone in Tokyo changes the description of a class in Shanghai, not its time', async () => {
  const live = client.platform.state.lives.find(({ id }) => id === soon)!
  Object.assign(live, {
    subject: '晚班交接',
    startTime: Date.parse('2027-03-05T20:00:00+08:00'),
    endTime: Date.parse('2027-03-05T21:00:00+08:00'),
    lecturerIds: [client.platform.state.members.members.find(({ account }) => account === 'zhaoming')!.id],
  })
  const { startTime } = live
  const page = await client.open(`/activity/live-form/edit/${soon}`, { as: 'zhaoming', timezoneId: 'Asia/Tokyo' })
  await page.getByText('开始时间 (UTC+08:00)').waitFor()
  await page.getByPlaceholder('介绍一下').fill('带上交接本')
  await page.getByRole('button', { name: /保存/ }).tap()
  await page.getByText('直播已保存').waitFor()
  expect(live).toMatchObject({ startTime, genseeDesc: '带上交接本', lecturerIds: live.lecturerIds })
})

test('a visitor shows the key of each class; before the start there is only information, and the class opens by itself', async () => {
  const visitor = await client.open(`/activity/genseeQN/${own}?shareFrom=outside&saasId=acme`)
  const key = visitor.getByPlaceholder('请输入密钥')
  await visitor.getByPlaceholder('请输入姓名').fill('王先生')
  await key.fill('123456')
  await visitor.getByRole('button', { name: '观看' }).tap()
  await visitor.getByText('密钥不正确').waitFor()
  await client.picture(visitor, 'live-visitor')
  await key.fill('582614')
  await visitor.getByRole('button', { name: '观看' }).tap()
  await field(visitor).fill('我在外面看')
  await send(visitor)
  await visitor.getByText('我在外面看').waitFor()
  // In a new tab they are the same person: still muted.
  await act('inLiveRoom', { live: own, does: 'mute', member: [...client.platform.state.liveRooms.visitors.keys()][0] })
  const tab = await visitor.context().newPage()
  await tab.goto(visitor.url())
  await tab.getByPlaceholder('您已被禁言').waitFor()
  await tab.close()

  // The next class hasn't begun; when it does, its own key is asked for.
  await act('moveLive', { live: soon, startsIn: 0.1 })
  await visitor.evaluate(id => {
    location.hash = `/activity/genseeQN/${id}?shareFrom=outside`
  }, soon)
  await visitor.getByText(/距开播/).waitFor()
  await key.waitFor({ timeout: 15_000 })

  const guest = await client.open(`/activity/genseeQN/${own}`)
  await guest.waitForURL(/login\?redirect=/)
})

test('a class begins and ends on the open page; a booking that fails says so', async () => {
  await act('moveLive', { live: soon, startsIn: 0.25 })
  await act('disturb', { path: liveAPI.sub, method: 'POST', status: 500 })
  const page = await client.open(`/activity/genseeQN/${soon}`, { as: 'lina' })
  const book = page.getByRole('button', { name: '预约', exact: true })
  await book.tap()
  await page.locator('.van-toast').waitFor()
  await book.tap()
  await page.getByText('恭喜您已预约成功').waitFor()
  await page.getByRole('button', { name: '确认' }).tap()
  await field(page).waitFor({ timeout: 20_000 })
  await act('inLiveRoom', { live: soon, does: 'end' })
  await field(page).waitFor({ state: 'detached' })
})

test('a lecturer creates a class once, however often one taps, and the invitation lets visitors in', async () => {
  const page = await client.open('/class/lives', { as: 'zhaoming' })
  await page.getByRole('button', { name: '新建直播' }).tap()
  await page.getByPlaceholder('请输入直播名称').fill('新店开业直播')
  await page.getByPlaceholder('请选择').tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await page.getByPlaceholder('请输入分钟数').fill('45')
  await page.getByRole('switch', { name: '外部观众' }).tap()
  await act('disturb', { path: liveAPI.establish, lose: true })
  const create = page.getByRole('button', { name: '创建直播' })
  await create.tap()
  await page.getByText('创建失败，请重试').waitFor()
  await create.evaluate((button: HTMLElement) => {
    button.click()
    button.click()
  })
  await page.getByText('直播已创建').waitFor()
  const made = client.platform.state.lives.filter(({ subject }) => subject === '新店开业直播')
  expect(made).toHaveLength(1)
  await page.getByText(`观看密钥：${made[0].visitorKey}`).waitFor()
  await page.getByText(`joinId=${made[0].id}`).waitFor()
  await client.picture(page, 'live-invitation')
})

test.each([
  ['android', 'QNrtcPlugin', 'leave'],
  ['ios', 'Utils', 'closeLive'],
])('the %s shell plays the own room, and stops when one leaves', async (shell, service, leave) => {
  const phone = await client.open('/home/gensee/2', { as: 'lina', shell })
  const browser = await client.open(`/activity/genseeQN/${own}`, { as: 'wangqiang' })
  await phone.getByText('培训中心开放课堂').tap()
  await field(browser).waitFor()
  await field(phone).fill('来自手机')
  await send(phone)
  await browser.getByText('来自手机').waitFor()
  await expect.poll(() => phone.getByText('来自手机').count()).toBe(1)
  await ask(phone, '手机能提问吗？')
  await browser.getByRole('tab', { name: '问答' }).tap()
  await browser.getByText('手机能提问吗？').waitFor()
  await act('inLiveRoom', { live: own, does: 'answer', text: '当然能' })
  await phone.getByText('当然能').waitFor()
  await browser.getByText('当然能').waitFor()
  await act('inLiveRoom', { live: own, does: 'draw', stroke: [10, 10, 90, 90] })
  await phone.locator('#whiteboard svg').waitFor()
  await phone.goBack()
  await expect
    .poll(() =>
      phone.evaluate(
        ([service, leave]) => window.shell.calls.some(call => call.service === service && call.action === leave),
        [service, leave],
      ),
    )
    .toBe(true)
  await expect.poll(() => phone.locator('.native-live-view').count()).toBe(0)
})

test('shells show the recordings of an own class; from an outside class one comes back to where one was', async () => {
  const [ended, outside] = [7, 9].map(place => client.platform.state.lives[place].id)
  const page = await client.open(`/activity/genseeQN/${ended}`, { as: 'lina', shell: 'android' })
  await page.getByRole('button', { name: '现场演示' }).tap()
  await expect.poll(() => isPlaying(page), { timeout: 15_000 }).toBe(true)
  await page.evaluate(id => {
    location.hash = `/activity/live-introduce/${id}`
  }, outside)
  await page.getByRole('button', { name: '前往观看' }).waitFor()
  await page.goBack()
  await page.getByRole('button', { name: '现场演示' }).waitFor()
})
