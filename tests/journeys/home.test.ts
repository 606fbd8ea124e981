/*
 * Checks how the client starts, switches between homes and comes back to one, by what the page
 * shows and by the requests the platform has logged. A central measure is the batch of rules, a
 * request that carries the full list of rule keys: its number before and after an action tells
 * whether a home was loaded anew. The tests change the platform's state directly to prepare a
 * case, and read codes and saved settings from it. Since the log grows through a test, counts are
 * taken just before an action and compared as differences.
 */
import { expect, test } from 'vitest'
import { indexApi } from '../../src/api/home'
import { messageApi } from '../../src/api/message'
import { systemAPI } from '../../src/api/system'
import { ruleKeys } from '../../src/store/modules/ruleKeys'
import { useClient } from '../client'
import { drag } from '../touch'

const client = useClient()
const { act } = client
/** A machine that runs many journeys at once is slow. */
const soon = { timeout: 15_000 }
const address = indexApi()
/**
 * Compares the whole path, so an address that merely contains this one doesn't count.
 */
const asked = (path: string) => client.platform.requests.filter(request => request.path === `/${path}`)
/**
 * Leaves out requests for single rules: a batch is one whose keys are the complete list in the
 * same order.
 */
const ruleBatches = () => asked(systemAPI.rules).filter(({ query }) => query.keys === ruleKeys.join(','))

test('a guest and a member get the rules first, and the home also without them', async () => {
  const guest = await client.open('/')
  await guest.getByRole('button', { name: '登录' }).waitFor()
  await expect.poll(() => asked(address.firstData).length, soon).toBe(1)
  // One batch serves the whole start, and a guest isn't asked for unread messages.
  expect(ruleBatches()).toHaveLength(1)
  expect(asked(messageApi.unread)).toHaveLength(0)
  // By when they were sent, which may be the same moment: on two connections the later one may arrive first.
  const sent = (part: string) =>
    guest.evaluate(
      part => performance.getEntriesByType('resource').find(({ name }) => name.includes(part))?.startTime,
      part,
    )
  // The rules are found by a key in their address. If the first data was never requested, the -1
  // makes the comparison fail instead of passing unnoticed.
  expect(await sent('HOME_FLOAT_WINDOW')).toBeLessThanOrEqual((await sent(address.firstData)) ?? -1)

  // With its batch of rules refused, the home must still show the message count and its content.
  client.platform.disturb({ path: 'HOME_FLOAT_WINDOW', status: 500 })
  const member = await client.open('/', { as: 'lina' })
  await member.getByRole('button', { name: '消息' }).getByText('11', { exact: true }).waitFor()
  await member.getByText('本周精选').waitFor()
})

test('each company stands in its own home, and the footer follows the server', async () => {
  const page = await client.open('/', { as: 'lina', shell: 'android' })
  const footer = page.locator('.footer-menu > button')
  await page.getByText('继续学习').waitFor()
  await client.picture(page, 'home-first-company')
  expect(await footer.allInnerTexts()).toEqual(['首页', '课程', '知识', '我的'])

  const { home } = client.platform.state
  // The second entry is hidden and the third renamed after the first home was drawn. The four
  // entries become three once the switch to another organisation loads the navigation again.
  home.navigation.homeBottomNavConfig[1].show = 0
  home.navigation.homeBottomNavConfig[2].name = '资料'
  await page.getByRole('button', { name: '华东大区' }).tap()
  await expect.poll(() => footer.allInnerTexts(), soon).toEqual(['首页', '资料', '我的'])

  await act('changeCompany')
  const other = await client.open('/', { as: 'wangqiang', shell: 'ios' })
  await other.getByText('专题与活动').waitFor()
  // Reads the computed colour, so the test sees the style that really applies to the header and
  // not just a class name.
  await expect
    .poll(() => other.locator('.home-header').evaluate(header => getComputedStyle(header).backgroundColor), soon)
    .toBe('rgb(202, 37, 50)')
  await client.picture(other, 'home-second-company')
})

test('quick taps on organisations are one switch; address, rules, rows and highlight follow', async () => {
  const page = await client.open('/', { as: 'lina' })
  await page.getByText('本周精选').waitFor()
  const before = ruleBatches().length
  const strip = page.locator('.org-nav')
  // The three clicks happen in one call inside the page, with no pause between them in which a
  // first switch could finish. The last one decides the address and the highlight.
  await strip.getByRole('button').evaluateAll(tabs => {
    for (const name of ['奥瑞学堂', '华东大区', '门店店长成长营'])
      (tabs.find(({ textContent }) => textContent === name) as HTMLElement).click()
  })
  await page.waitForURL('**/#/business-home?id=6518203961')
  await strip.locator('[aria-current]').getByText('门店店长成长营').waitFor()
  // A batch for each click would give 3 here.
  expect(ruleBatches().length - before).toBe(1)

  await page.getByLabel('全部机构').tap()
  await page.getByRole('dialog').getByRole('button', { name: '奥瑞学堂' }).tap()
  await page.waitForTimeout(400)
  await client.picture(page, 'home-picker')
  await page.getByRole('button', { name: '确定' }).tap()
  await page.waitForURL('**/#/home?id=6518203947')
  await strip.locator('[aria-current]').getByText('奥瑞学堂').waitFor()
  // Back on a home that is still there, the client works with that home again.
  await strip.getByRole('button', { name: '门店店长成长营' }).tap()
  await strip.locator('[aria-current]').getByText('门店店长成长营').waitFor()

  const guest = await client.open('/')
  await guest.getByText('猜你喜欢').waitFor()
  // Taken after the guest's home has shown its content, so the switch accounts for just the one
  // batch that follows.
  const loaded = ruleBatches().length
  await guest.getByRole('button', { name: '华东大区' }).tap()
  await guest.getByText('大区必修').waitFor()
  expect(guest.url()).toMatch(/#\/business-home\?id=6518203951$/)
  expect(ruleBatches().length - loaded).toBe(1)
})

test('a start on a tab that the client does not know has header, footer and counts from one batch', async () => {
  const page = await client.open('/home/yearbook', { as: 'lina' })
  await page.getByText('页面不存在').waitFor()
  await page.getByRole('button', { name: '消息' }).getByText('11', { exact: true }).waitFor()
  await page.getByRole('button', { name: '我的' }).waitFor()
  // Header, footer and counts all depend on the start, yet the unknown tab doesn't cause a second
  // batch.
  expect(ruleBatches()).toHaveLength(1)
})

test('without a network a tab says so; whoever comes back with a copied challenge may accept it', async () => {
  const page = await client.open('/home/center', { as: 'lina', shell: 'android' })
  const settings = page.getByText('设置', { exact: true })
  await settings.waitFor()
  // The client listens to the shell's network once the home has settled.
  await page.waitForTimeout(1500)
  await page.evaluate(() => {
    window.shell.network('none')
  })
  await settings.tap()
  await page.getByText('网络不可用').waitFor()
  // The tap on the settings must leave the address where it was.
  expect(page.url()).toContain('/home/center')

  await page.evaluate(() => {
    window.shell.network('wifi')
    const shell = window.nativeShell!
    const { request } = shell
    // Replaces the answer for the clipboard alone; other requests still reach the shell's former
    // function, so the client keeps working.
    shell.request = (success, failure, service, action, params) =>
      action === 'getClipboardContent'
        ? success('来挑战我 https://learn.example/#/game/waitingGame/1/7/9/challenger/qrcode')
        : request(success, failure, service, action, params)
    // Coming back to the foreground makes the client look at the clipboard, so the copied text has
    // to be in place before.
    window.shell.emit('resume')
  })
  await page.getByText('向您发起了答题挑战').waitFor()
  await page.getByRole('button', { name: '确定' }).tap()
  await page.waitForURL(/#\/game\/waitingGame\/1\/7\/9\/challenger\/qrcode$/)
})

test('back from a detail page the home stands where it was left, without asking again', async () => {
  const page = await client.open('/', { as: 'lina' })
  await page.getByText('本周精选').waitFor()
  await drag(page, { x: 180, y: 600 }, { x: 180, y: 480 })
  const card = page.getByText('新员工入职第一课')
  await card.waitFor()
  // Reads the position twice, 100 ms apart, until both agree, as the list may still be gliding
  // after the drag.
  const restingPlace = async () => {
    let place
    do {
      place = await card.boundingBox()
      await page.waitForTimeout(100)
    } while (place?.y !== (await card.boundingBox())?.y)
    return place
  }
  const place = await restingPlace()
  // As a mouse and a screen reader click: no touch comes before it.
  await page.waitForTimeout(700)
  await page.mouse.click(place!.x + 20, place!.y + 8)
  await page.waitForURL(({ hash }) => hash.startsWith('#/study/course/detail/'))
  // The detail page must have finished its own requests before they are counted, or they would be
  // taken for requests of the home.
  await page.waitForLoadState('networkidle')
  const requests = client.platform.requests.length
  await page.goBack()
  await card.waitFor()
  expect(await restingPlace()).toEqual(place)
  // Picks out the requests that belong to a home. The recent course is the one exception that may
  // be asked for again.
  expect(
    client.platform.requests
      .slice(requests)
      .map(({ path }) => path)
      .filter(path => /home|canvas|find-by-ids/.test(path) && !path.endsWith('recent-course')),
  ).toEqual([])
})

// Runs once for a member and once for a guest. Each row names a text of the own home and the
// address of another one.
test.each([
  { as: 'lina', shows: '本周精选', other: '/home?id=6518203947' },
  { as: undefined, shows: '猜你喜欢', other: '/business-home?id=6518203951' },
])(
  'a home that is there is as it was left: by its tab, and by a step back from another ($as)',
  async ({ as, shows, other }) => {
    const page = await client.open('/', { as })
    await page.getByText(shows).first().waitFor()
    await page.waitForLoadState('networkidle')
    const list = page.locator('.home-page > .cube-scroll-wrapper')
    const place = () => list.evaluate(element => Math.round(element.scrollTop))
    // Taken from the client's store, because the address alone doesn't tell when the other home
    // has really taken over.
    const used = () => page.evaluate(() => window.clientStore().state.home.homeSelectConfigId)
    const own = await used()
    await list.evaluate(element => element.scrollTo(0, 500))
    // Lets the scrolling settle before the page is left.
    await page.waitForTimeout(500)
    const batches = ruleBatches().length

    await page.locator('.footer-menu').getByRole('button', { name: '我的' }).tap()
    await page.waitForURL(/#\/home\/center/)
    await page.locator('.footer-menu').getByRole('button', { name: '首页' }).tap()
    await page.getByText(shows).first().waitFor({ state: 'attached' })
    await page.waitForLoadState('networkidle')
    // Back by the tab, the list stands at 500 again and no batch of rules was requested.
    expect([await place(), ruleBatches().length - batches]).toEqual([500, 0])

    await client.go(page, other)
    // Without this wait the check after the step back could pass on a home that had never been
    // left.
    await expect.poll(used, soon).not.toBe(own)
    await page.waitForLoadState('networkidle')
    await page.goBack()
    await expect.poll(used, soon).toBe(own)
    await page.waitForLoadState('networkidle')
    expect(await place()).toBe(500)
  },
)

test('a new member completes the own record, chooses topics, reads the community rules and then a notice, each once', async () => {
  const { home, rules } = client.platform.state
  // The rule's value is a string that holds JSON, so the object has to be turned into text.
  rules.COMMUNITY_CONVENTION_CONFIG.value = JSON.stringify({
    open: '1',
    convention: '<p>友善交流，分享真实经验。</p><p>不发布客户资料、未公开的经营数据和广告。</p>',
  })
  // The address given here is where the button of the notice leads near the end of the test.
  home.notice = {
    id: 'n1',
    title: '系统升级',
    content: '本周六 22:00 至周日 6:00 系统升级，期间无法学习和考试。',
    url: '/news/org-root/1/5',
  }
  const page = await client.open('/', { as: 'xinren' })
  await page.getByText('欧阳晓婷，欢迎加入').waitFor()
  await page.waitForTimeout(400)
  await client.picture(page, 'home-welcome')
  const next = page.getByRole('button', { name: '下一步' })
  await next.tap()
  await page.getByText('请绑定手机号').waitFor()
  // Over the first page of a launch, too, a step back closes the editor, and not the client.
  await page.getByText('手机号码').tap()
  await page.getByPlaceholder('请输入新手机').waitFor()
  await page.goBack()
  await page.locator('.edit-panel').waitFor({ state: 'detached' })
  await page.getByText('手机号码').tap()
  await page.getByPlaceholder('请输入新手机').fill('13611112222')
  await page.getByRole('button', { name: '获取验证码' }).tap()
  const member = client.platform.state.members.members.find(({ account }) => account === 'xinren')!
  // The code is read from the platform's state, and it exists only after the request has been
  // handled, hence the poll.
  await expect.poll(() => client.platform.state.personalInfo.codes[member.id]?.phone?.code).toBeTruthy()
  await page.getByPlaceholder('4位数，2分钟有效').fill(client.platform.state.personalInfo.codes[member.id].phone!.code)
  await page.getByRole('button', { name: '确定' }).tap()
  await page.getByText('13611112222').waitFor()
  await next.tap()

  await page.getByRole('button', { name: '更多话题' }).tap()
  const topics = page.locator('.topics li button')
  await topics.nth(11).waitFor()
  // Eleven topics are tapped where ten are allowed: the last tap brings the message, and the count
  // stays at 10/10.
  for (let index = 0; index < 11; index++) await topics.nth(index).tap()
  await page.getByText('最多选择 10 个话题').waitFor()
  await page.getByText('已选 10/10').waitFor()
  await client.picture(page, 'home-topics')
  // The first try to save fails, and the member must still count as new, with initSetting at 0.
  // The second try stores the ten topics.
  client.platform.disturb({ path: address.firstLogin, method: 'PUT', status: 500 })
  const done = page.getByRole('button', { name: '完成' })
  await done.tap()
  await page.getByText('操作失败，请稍后重试').waitFor()
  expect(member.initSetting).toBe(0)
  await done.tap()
  await expect.poll(() => home.followedTopics[member.id]?.length, soon).toBe(10)
  const rulesRead = page.getByRole('button', { name: '我知道了' })
  await rulesRead.waitFor()
  await page.waitForTimeout(400)
  await client.picture(page, 'home-convention')
  await rulesRead.tap()
  await page.getByText('系统升级:').waitFor()
  await page.waitForTimeout(400)
  await client.picture(page, 'home-notice')
  await page.getByRole('button', { name: '立即前往' }).tap()
  await page.waitForURL('**/#/news/org-root/1/5')

  // Only the part after # differs, which doesn't load the document again; the reload after it
  // makes a true second start.
  await page.goto(`${client.platform.origin}/#/home`)
  await page.reload()
  await page.getByRole('button', { name: '消息' }).waitFor()
  // One request for the notice belongs to each start. Once the second was sent, a dialog shown
  // again would mean that something wasn't remembered as read.
  await expect.poll(() => asked(address.notice).length, soon).toBe(2)
  expect(await page.getByRole('dialog').filter({ visible: true }).count()).toBe(0)
  expect(member.initSetting).toBe(1)
})
