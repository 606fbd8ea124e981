/*
 * Opens the template home in a phone-sized browser and compares what it shows with the state of
 * the dev platform that serves it. The helpers read page and state at the moment they are called,
 * so a test that changes the modules changes its own expectation too. The tests steer the server
 * through client.platform, where they edit the state, make a request fail or end the sessions, and
 * then look at the page and at what the state has become. Sections arrive in their own time, so
 * their headings are polled instead of read once.
 */
import type { Locator, Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { homeIds } from '../../dev/platform/features/homePages/layouts'
import { useClient } from '../client'
import { drag } from '../touch'

const client = useClient()
const soon = { timeout: 15_000 }

/** Tall enough for the whole home: every section comes near. */
const tall = { viewport: { width: 375, height: 6400 } }
/**
 * Reads the headings in document order and doesn't wait for them, which is why callers poll it.
 */
const headings = (page: Page) => page.locator('.home-index section h2').allInnerTexts()
/**
 * This is the live array of the platform's state, not a copy: whoever changes it changes what the
 * server sends next.
 */
const modules = () => client.platform.state.homePages.templates[homeIds.company]
/**
 * A module without a name has no heading to compare, so the empty names drop out here.
 */
const titles = () =>
  modules()
    .map(({ name }) => name)
    .filter(Boolean)
/**
 * The locator is looked up anew at each use, so the same card can be asked again after a step away
 * and back.
 */
const card = (page: Page, name: string) => page.locator('.home-index article').filter({ hasText: name }).first()

test('every kind of section shows, in the server’s order; one that fails is missing alone', async () => {
  const page = await client.open('/home', { as: 'zhaoming', ...tall })
  await expect.poll(() => headings(page), soon).toEqual(titles())
  await page.getByRole('button', { name: '问答' }).waitFor()
  await expect.poll(() => page.locator('.home-index .clip-cover').count(), soon).toBe(2)
  await client.picture(page, 'home-template')
  // These are the traces that a missing text, a failed number or an object put into a string would
  // leave on the page.
  expect(await page.locator('.home-index').innerText()).not.toMatch(/jux\.|undefined|NaN|homeStrings|\[object/)

  const unseen = card(page, '会员运营：把一次购买变成长期关系')
  // Exact, because a loose match for 0 would also be content with a number such as 10.
  await unseen.getByText('0', { exact: true }).waitFor()
  await unseen.tap()
  await page.waitForURL('**/study/course/detail/**')
  await page.goBack()
  await unseen.getByText('1', { exact: true }).waitFor()

  // Takes the third module out and puts it at the end, so a, b, c, d becomes a, b, d, c. The open
  // page knows nothing of it yet.
  modules().push(...modules().splice(2, 1))
  // Pulls the page down by 380 px; the new order is expected after this, without a reload of the
  // document.
  await drag(page, { x: 180, y: 240 }, { x: 180, y: 620 })
  await expect.poll(() => headings(page), soon).toEqual(titles())

  // One module's request fails from here on. The page is opened anew to meet that failure, and the
  // expected titles lose just the one heading.
  client.platform.disturb({ path: 'moduleHomeConfigId=80031', status: 500 })
  const again = await client.open('/home', { as: 'zhaoming', ...tall })
  await expect.poll(() => headings(again), soon).toEqual(titles().filter(title => title !== '热门知识'))
})

test('a topic is followed in place, once for two quick taps; each section leads to its whole list', async () => {
  const page = await client.open('/home', { as: 'zhaoming', ...tall })
  // An article may mention the topic without being its card, so the card must also hold a button.
  const topic = page
    .locator('.home-index article')
    .filter({ hasText: '门店运营' })
    .filter({ has: page.getByRole('button') })
    .first()
  await topic.getByRole('button', { name: '关注' }).waitFor()
  // parseInt stops at the first character that is no digit, so words after the number do no harm.
  const before = parseInt(await topic.locator('p').innerText())
  // Both clicks run in one task of the browser. Neither an answer nor a new rendering can come
  // between them, so the page must remember the first click at once to ignore the second.
  await topic.getByRole('button').evaluate((button: HTMLElement) => {
    button.click()
    button.click()
  })
  await topic.getByRole('button', { name: '已关注' }).waitFor()
  expect(parseInt(await topic.locator('p').innerText())).toBe(before + 1)
  const { ask, members } = client.platform.state
  // Counts all follows of this member, so it relies on the member having none when the test
  // begins.
  expect(
    ask.follows.filter(
      ({ memberId }) => memberId === members.members.find(({ account }) => account === 'zhaoming')!.id,
    ),
  ).toHaveLength(1)

  const section = (title: string) =>
    page.locator('.home-index section').filter({ has: page.getByRole('heading', { name: title, exact: true }) })
  for (const [title, path] of Object.entries({
    全员活动: '/home/more/layout/80010',
    新闻资讯: '/news/80022/0/0',
    最新上架: '/newAndHotList',
    热门话题: '/home/more/topic/false',
    分享号: '/home/more/enjoy/80050/?style=layout-1&type=1',
    分院风采: '/branchShowMore',
  })) {
    await section(title).getByRole('button', { name: '更多' }).tap()
    // The client's routes lie behind the #, so the path is sought in the hash and not in the
    // pathname.
    await page.waitForURL(url => url.hash.includes(path))
    await page.goBack()
    await section(title).waitFor()
  }
})

test('whoever taps what is for members logs in and is there, also when the session ends with the tap; a step back leads home', async () => {
  // Without a name the page belongs to a guest. Waiting until the network is quiet means that no
  // request of the home is still open when a test ends the sessions; the tap is then what meets
  // the ended session.
  const opened = async (as?: string) => {
    const page = await client.open('/home', { as, ...tall })
    await card(page, '新品知识闯关').waitFor()
    await page.waitForLoadState('networkidle')
    return page
  }
  const guest = await opened()
  const more = guest
    .locator('.home-index section')
    .filter({ has: guest.getByRole('heading', { name: '热门话题', exact: true }) })
    .getByRole('button', { name: '更多' })
  const tapped: [what: Locator, leadsTo: string][] = [
    [card(guest, '新品知识闯关'), '/activity/basic/exam/'],
    [card(guest, '三张图看懂冷链配送'), '/artical-detail/'],
    [more, '/home/more/topic/false'],
  ]
  for (const [what, leadsTo] of tapped) {
    await what.tap()
    // The login carries the wanted address along. For the exam the hash begins with
    // #/login?redirect=/activity/basic/exam/ and the id follows.
    await guest.waitForURL(({ hash }) => hash.startsWith(`#/login?redirect=${leadsTo}`))
    await guest.goBack()
    // One step back must reach the home itself. Were the members' page left in the history, the
    // step would land there and lead to the login again.
    await guest.waitForURL(/#\/home$/)
  }

  for (const [name, leadsTo] of Object.entries({
    新品知识闯关: '#/activity/basic/exam/',
    '2026 年度培训满意度调研': '#/activity/research/',
    新品发布会同步直播: '#/activity/live-introduce/',
  })) {
    const page = await opened('zhaoming')
    // Ends the sessions on the server alone; the page still takes itself for logged in until a
    // request tells it otherwise.
    client.platform.state.members.sessions.clear()
    await card(page, name).tap()
    await page.getByPlaceholder('账号').fill('zhaoming')
    // Asked once the login form stands: the change to the login must not come with an error
    // message. Toasts that are hidden but still in the document don't count.
    expect(await page.locator('.van-toast').filter({ visible: true }).count()).toBe(0)
    await page.getByPlaceholder('密码', { exact: true }).fill('Oravel#2026')
    await page.getByRole('checkbox').check()
    await page.getByRole('button', { name: '登录', exact: true }).tap()
    await page.waitForURL(({ hash }) => hash.startsWith(leadsTo))
  }
})

test('the course in view plays without sound, and falls silent when another page opens; guests see covers', async () => {
  const page = await client.open('/home', { as: 'zhaoming' })
  const layer = page.getByRole('heading', { name: '边看边学' })
  // Tells for each video whether it is paused, plays muted or plays with sound, so a failure names
  // the wrong state.
  const states = () =>
    page
      .locator('.home-index video')
      .evaluateAll(videos =>
        (videos as HTMLVideoElement[]).map(({ paused, muted }) => (paused ? 'paused' : muted ? 'muted' : 'loud')),
      )
  await page.locator('.home-index section').first().waitFor()
  // While the heading isn't rendered yet, 900 stands for "far below" and makes the loop scroll on
  // by its largest step.
  const place = async () => ((await layer.count()) ? (await layer.boundingBox())!.y : 900)
  for (let tries = 0, y = await place(); tries < 20 && !(y > 110 && y < 330); tries++, y = await place()) {
    // The finger moves by 200 - y, at most 240 px either way. At y = 900 it goes from 500 up to
    // 260, at y = 100 from 500 down to 600. The loop ends once y lies between 110 and 330, or
    // after 20 tries.
    await drag(page, { x: 180, y: 500 }, { x: 180, y: 500 + Math.max(-240, Math.min(240, 200 - y)) })
    await page.waitForTimeout(600)
  }
  await page.locator('.home-index .custom-video').nth(1).waitFor()
  await drag(page, { x: 180, y: 640 }, { x: 180, y: 620 })
  await expect.poll(states, soon).toEqual(['muted'])
  await client.picture(page, 'home-media')
  // Handles hold the elements themselves, so they can still be asked after the home has left the
  // document, when a locator would find nothing.
  const kept = await page.locator('.home-index video').elementHandles()
  await page.evaluate(() => {
    location.hash = '#/setting'
  })
  await page.getByText('退出登录').waitFor()
  expect(await Promise.all(kept.map(video => video.evaluate(element => (element as HTMLVideoElement).paused)))).toEqual(
    [true],
  )

  const guest = await client.open('/home', tall)
  // Remembers how many requests came before, so that those of the signed-in page above aren't
  // counted against the guest.
  const asked = client.platform.requests.length
  await guest.getByRole('heading', { name: '边看边学' }).waitFor()
  await guest.getByText('新员工入职第一课').first().waitFor()
  await guest.waitForLoadState('networkidle')
  expect(await guest.locator('.home-index video').count()).toBe(0)
  expect(client.platform.requests.slice(asked).filter(({ path }) => path.includes('find-audio-video'))).toEqual([])
})

test('the assistant greets once with its picture; a new medal shows over the home until it was seen', async () => {
  const { state } = client.platform
  const lina = state.members.members.find(({ account }) => account === 'lina')!
  state.aiGreeting = { appImagePath: state.banners[0].appImagePath, linkAddress: '/news/org-root/0/0' }
  // isPop false marks the medal as not yet seen. Closing it must turn this on the server, which
  // the last expectation waits for.
  state.medals.earned.push({ id: '1', memberId: lina.id, condition: 13, level: 1, time: Date.now(), isPop: false })
  const page = await client.open('/', { as: 'lina' })
  const greeting = page.getByRole('dialog', { name: 'AI助手' })
  await greeting.waitFor()
  await page.waitForTimeout(500)
  await client.picture(page, 'home-greeting')
  await greeting.locator('img').tap()
  await page.waitForURL('**/#/news/org-root/0/0')
  await page.goBack()
  await page.getByText('年度学习之星').waitFor()
  // Counted after the medal stands, when the home is up again, so a second greeting would have had
  // its chance.
  expect(await greeting.count()).toBe(0)
  await page.waitForTimeout(400)
  await client.picture(page, 'home-medal')
  await page.locator('.medal-pop').getByRole('button', { name: '关闭' }).tap()
  await expect.poll(() => state.medals.earned.filter(({ isPop }) => !isPop)).toEqual([])
})

test('an outside page shows within the home; what is no web address is refused', async () => {
  // Starts on an empty page, so that the route and the navigation entry are in place before the
  // home first loads.
  const page = await client.open('about:blank', { as: 'lina' })
  await page
    .context()
    .route('https://magazine.example.com/**', route =>
      route.fulfill({ contentType: 'text/html; charset=utf-8', body: '<h1>零售观察</h1>' }),
    )
  // The address holds an encoded percent sign. Decoded once it is the wanted 100%25; decoded twice
  // it would be 100%, which is another address.
  client.platform.state.home.navigation.homeBottomNavConfig[2] = {
    id: '3',
    name: '杂志',
    img: 'icon-com-news',
    isIcon: 'icon',
    url: `/home/discovery?address=${encodeURIComponent('https://magazine.example.com/100%25')}`,
  }
  await page.goto(`${client.platform.origin}/#/home`)
  await page.getByRole('button', { name: '杂志' }).tap()
  const shown = page.frameLocator('.home-discovery').getByText('零售观察')
  await shown.waitFor()
  await page.reload()
  await shown.waitFor()
  // Nobody else puts a page into the home.
  await page.evaluate(() => {
    location.hash = '#/home/discovery?address=https%3A%2F%2Fevil.example.com'
  })
  await page.getByText('链接地址无效').waitFor()
  // The refused address must not replace the page that was shown before: its frame is still there.
  expect(
    page
      .frames()
      .map(frame => frame.url())
      .join(),
  ).toContain('//magazine.example.com')
  await page.getByRole('button', { name: '首页' }).tap()
  await page.getByText('本周精选').waitFor()
  await page.evaluate(() => {
    location.hash = '#/home/discovery?address=magazine'
  })
  await page.getByText('链接地址无效').waitFor()
  await page.getByText('这个页面的地址有误').waitFor()
})

test('a template home opens by its own address, and from where it is taken for one with a layout', async () => {
  const page = await client.open(`/business-home?id=${homeIds.company}`, { as: 'zhaoming' })
  await page.waitForURL(`**/#/home?id=${homeIds.company}`)
  await page.getByRole('heading', { name: '全员活动' }).waitFor(soon)
  // The first opening came through /business-home; the reload starts from the /home address with
  // the id in it.
  await page.reload()
  await page.getByRole('heading', { name: '全员活动' }).waitFor(soon)
})
