/*
 * Follows the home page built from widgets: what guests and members see, how a pull renews it,
 * when each widget asks for its data, and where its cards lead. The tests edit the layouts and
 * resources in the platform's state, move the page by touch, and check both the screen and the log
 * of requests. Positions can only be compared when nothing moves, so the helpers that drag also
 * wait for the page to stand still. Requests are delayed or refused to prove that a late answer
 * doesn't overwrite a newer choice and that a failure leaves a way on.
 */
import type { Locator, Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { homeIds } from '../../dev/platform/features/homePages/layouts'
import { signIn } from '../../dev/platform/features/members'
import { pictureAddress } from '../../dev/platform/pictures'
import { useClient } from '../client'
import { drag } from '../touch'

const client = useClient()

const requests = (path: string) => client.platform.requests.filter(request => request.path.includes(path))
/**
 * A module's request is recognised by the id in its query, as different modules share the same
 * path.
 */
const moduleRequests = (id: string) => requests('/home-content').filter(({ query }) => query.moduleHomeConfigId === id)
/**
 * One selector for the card forms of the different widget styles.
 */
const cards = '.grid-card, .swiper-card, .layer-list li, .home-index li'

const standStill = (page: Page, selector: string) =>
  page.evaluate(async selector => {
    const place = () =>
      [...document.querySelectorAll(selector)].map(moving => JSON.stringify(moving.getBoundingClientRect())).join()
    // Ends after eight frames in a row without a change in position or size; one movement sets the
    // count back to 0. When nothing matches the selector, the empty text equals the former one,
    // and it ends after eight frames too.
    for (let former = '', still = 0; still < 8; former = place()) {
      await new Promise(resolve => requestAnimationFrame(resolve))
      still = place() === former ? still + 1 : 0
    }
  }, selector)

/** Moves the page under a finger; a negative distance leads down the page. */
async function pull(page: Page, distance: number) {
  // The starting height leaves room for the finger: a pull of -440 runs from 640 to 200, one of
  // 400 from 240 to 640.
  const from = { x: 180, y: distance < 0 ? 640 : 240 }
  await drag(page, from, { x: 180, y: from.y + distance })
  // Waits until no element of this class is left, and then for the content to rest, so a caller
  // can measure at once.
  await page.waitForFunction(() => !document.querySelector('.ghosts'))
  await standStill(page, '.cube-scroll-content')
}

/**
 * Gives undefined when the target isn't in the page or has no box, so the caller can tell "not
 * there yet" from a position of 0.
 */
const position = async (target: Locator) =>
  (await target.count()) ? (await target.first().boundingBox())?.y : undefined

/** Scrolls until the target stands in the upper half of the screen, or the page has ended. */
async function scrollTo(page: Page, target: Locator) {
  for (let tries = 0, former: number | undefined; tries < 15; tries++) {
    const y = await position(target)
    // Between 100 and 330 the target is well placed. A target that didn't move with the last pull
    // is accepted anywhere above 600, since the page can't go further.
    if (y !== undefined && ((y >= 100 && y <= 330) || (y === former && y > 0 && y < 600))) return
    former = y
    // Aims for a height of 200 within the limits of one drag: a target at 900 would need -700 and
    // gets -440, one at -300 would need 500 and gets 400. A target that isn't there yet is looked
    // for further down. After 15 tries it returns without an error, so the next step of the test
    // must notice.
    await pull(page, Math.max(-440, Math.min(400, y === undefined ? -440 : 200 - y)))
  }
}

async function fillLogin(page: Page, account: string) {
  await page.getByPlaceholder('账号').fill(account)
  await page.getByPlaceholder('密码', { exact: true }).fill('Oravel#2026')
  await page.getByRole('checkbox').check()
  await page.getByRole('button', { name: '登录', exact: true }).tap()
}

const organisation = (page: Page, name: string) =>
  page.locator('.org-nav, nav').getByText(name, { exact: true }).first()

test('a guest sees the company’s home, a member the own one at once, and the next member nothing of it', async () => {
  const page = await client.open('/')
  await page.getByRole('heading', { name: '全员活动' }).waitFor()
  // A width of 1 or less doesn't count as loaded, so a placeholder of one pixel isn't taken for a
  // picture.
  await page.waitForFunction(
    () =>
      [...document.querySelectorAll<HTMLImageElement>('.home-index img')].filter(({ naturalWidth }) => naturalWidth > 1)
        .length >= 4,
  )
  await client.picture(page, 'home-guest')
  // A mark on the window lasts as long as the document. Finding it at the end proves that login,
  // logout and the second login went by without a reload, which might have hidden leftovers of the
  // first member.
  await page.evaluate(() => {
    Object.assign(window, { samePage: true })
  })

  await page.getByRole('button', { name: '登录' }).tap()
  await fillLogin(page, 'lina')
  await page.getByText('本周精选').waitFor()
  expect(page.url()).toContain(`id=${homeIds.marketing}`)
  expect(await page.getByText('全员活动').count()).toBe(0)

  await page.evaluate(() => {
    location.hash = '#/setting'
  })
  await page.getByRole('button', { name: '退出登录' }).tap()
  await page.getByRole('dialog').getByRole('button', { name: '退出登录' }).tap()
  await fillLogin(page, 'zhaoming')
  await page.getByRole('heading', { name: '全员活动' }).waitFor()
  // This text belongs to the home of the member who has just logged out.
  expect(await page.getByText('本周精选').count()).toBe(0)
  expect(await page.evaluate(() => 'samePage' in window)).toBe(true)
})

test.each([
  ['新品知识闯关', '/activity/basic/exam/'],
  ['2026 年度培训满意度调研', '/activity/research/'],
  ['新品发布会同步直播', '/activity/live-introduce/'],
])('a guest who taps %s logs in, and is there', async (name, address) => {
  const page = await client.open('/')
  await page.getByText(name).tap()
  await fillLogin(page, 'lina')
  // After the login the guest must stand on the page that was tapped, and not on the home.
  await page.waitForURL(url => url.hash.startsWith(`#${address}`))
  await page.getByText(name).first().waitFor()
})

test('a pull down brings the changed layout, the new name, and leaves the withdrawn course out', async () => {
  const page = await client.open('/', { as: 'lina' })
  await page.locator('.swiper-card').first().waitFor()
  const {
    homePages: { pages },
    resources,
  } = client.platform.state
  // The layout is stored as text, so it is parsed, changed and written back as text.
  const layout = JSON.parse(pages[7111].layout)
  // Moves the fourth widget to the top, where its title is the first h2 after the pull.
  layout.renderList.unshift(layout.renderList.splice(3, 1)[0])
  pages[7111].layout = JSON.stringify(layout)
  // The rename comes before the first course is taken out, and it looks the course up by name, so
  // it doesn't depend on places in the list.
  resources.courses.find(({ name }) => name.startsWith('数据看板入门'))!.name = '数据看板：从入门到会用'
  resources.courses.splice(0, 1)

  // Counted after the first load, so that the requests below are those of the pull.
  const asked = client.platform.requests.length
  await pull(page, 380)
  await page.waitForFunction(() => document.querySelector('.cube-item h2')?.textContent === '大家都在学')
  await page.getByText('数据看板：从入门到会用').waitFor()
  await page.getByText('店长成长营').first().waitFor()
  expect(await page.getByText('门店陈列五步法').count()).toBe(0)
  // What the shell loads for every home is no part of the page.
  const paths = client.platform.requests.slice(asked).map(({ path }) => path)
  expect(paths.filter(path => /rule-configs|first-data|navigation/.test(path))).toEqual([])
})

/** Tall enough for the whole home: every widget comes near. */
const unfold = (page: Page) => page.setViewportSize({ width: 375, height: 3300 })

test('what a pull can’t renew stays, and is told once; grids of an organisation’s home open their entries', async () => {
  const {
    homePages: { pages },
    home: { homes },
    resources: {
      courses: [course],
    },
    members,
    centre,
  } = client.platform.state
  Object.assign(
    homes.find(({ id }) => id === homeIds.marketing)!,
    { aiLogoPath: pictureAddress('标志') },
  )
  // The entry added to the grid below is meant for teachers, and this makes the member one.
  centre.identities[members.members.find(({ account }) => account === 'lina')!.id] = { classTeacher: true }
  const layout = JSON.parse(pages[7111].layout)
  // The same settings go into both compAttr and extraParam.
  const grid = (name: string, extraParam: object) => ({
    [name]: { name, key: name, client: 2, options: { client: 2, h: 150 }, compAttr: extraParam, extraParam },
  })
  layout.renderList.unshift(
    grid('AppApplication', {
      style: '1',
      appNameShow: true,
      applist: [{ key: 'class-notice', i18nKey: 'jux.centre.notice', icon: 'icon-com-bell', role: ['teacher'] }],
    }),
    grid('AppRecommendGrid', {
      layoutStyle: '2',
      recommendList: [{ id: course.id, name: '推荐给你的课', resourceType: 1 }],
    }),
  )
  pages[7111].layout = JSON.stringify(layout)

  const page = await client.open('/', { as: 'lina' })
  await page.locator('.swiper-card').first().waitFor()
  await expect
    .poll(() => page.evaluate(() => window.clientStore().state.home.aiLogoPath), {
      message: 'its own mark of the assistant',
    })
    .toBe(pictureAddress('标志'))
  await page.evaluate(() => {
    // A toast may be gone before a test can count it, so each one is noted at the moment it is
    // added. Text nodes have no matches method, hence the optional call.
    const told: string[] = []
    Object.assign(window, { told })
    new MutationObserver(changes =>
      changes.forEach(({ addedNodes }) =>
        addedNodes.forEach(node => {
          if ((node as Element).matches?.('.van-toast')) told.push(node.textContent ?? '')
        }),
      ),
    ).observe(document.body, { childList: true, subtree: true })
  })
  // Twenty refusals cover the requests of several widgets in the same pull. The cards from before
  // must stay, and the failures together may show a single toast.
  client.platform.disturb({ path: '/home-content', status: 500, times: 20 })
  await pull(page, 380)
  await page.getByText('加载失败，请检查网络后重试').waitFor()
  expect(await page.locator('.swiper-card').count()).toBeGreaterThan(0)
  expect(await page.evaluate(() => (window as unknown as { told: string[] }).told)).toHaveLength(1)
  await client.picture(page, 'home-not-renewed')

  await page.getByText('班级公告').tap()
  await page.waitForURL(/notice/i)
  await page.goBack()
  await page.getByText('推荐给你的课').tap()
  await page.waitForURL(`**/study/course/**${course.id}**`)
})

test('each widget asks once, when it comes near, and each style looks finished', async () => {
  const page = await client.open('/', { as: 'lina' })
  await page.locator('.swiper-card').first().waitFor()
  // This module stands too far down to be near the screen at the start, so it hasn't asked yet.
  expect(moduleRequests('83060')).toHaveLength(0)

  await unfold(page)
  const items = page.locator('.cube-item')
  await items.last().locator('li').first().waitFor()
  // Covers to the right of the screen are left out, because slides that aren't near needn't have
  // loaded their picture.
  await page.waitForFunction(() =>
    [...document.querySelectorAll<HTMLImageElement>('.resource-cover img')].every(
      image => image.naturalWidth > 1 || image.getBoundingClientRect().left > innerWidth,
    ),
  )
  await client.picture(page, 'home-whole')
  // Pairs the title of each widget with the name under which its picture is saved.
  for (const [title, style] of Object.entries({
    本周精选: 'carousel',
    岗位学习: 'tabs',
    大家都在学: 'grid',
    近期活动: 'rows',
    精品好课: 'paid',
    专题与活动: 'covers',
  })) {
    await items
      .filter({ has: page.getByRole('heading', { name: title }) })
      .screenshot({ path: `tests/screenshots/home-${style}.png` })
  }

  // Both the start and the sudden growth of the screen lie behind, and still each module has asked
  // exactly once.
  for (const id of ['83010', '83021', '83030', '83040', '83050', '83060'])
    expect(moduleRequests(id), id).toHaveLength(1)
  const lookups = client.platform.requests.filter(
    ({ method, body }) => method === 'POST' && (body as { ids?: string })?.ids,
  )
  // The sum is 17. A widget that looked up its resources twice would raise it.
  expect(lookups).toHaveLength(3 + 2 + 4 + 3 + 2 + 3)

  const text = await page.locator('.cube-view').innerText()
  for (const kind of ['培训班', '直播', '考试', '调研', '外部活动', '专题班', '课程', '专题', '竞赛'])
    expect(text).toContain(kind)
  // Blanks and line breaks are removed first, as the parts of a price may stand in separate
  // elements.
  for (const part of ['9.9学币', '19.9学币', '18432', '会员免费', '必修'])
    expect(text.replace(/\s/g, '')).toContain(part)
  // Addresses that start with data: are no loaded covers. The set then shows that the cards have
  // different pictures and don't share one.
  const covers = await page
    .locator('.resource-cover img')
    .evaluateAll(images =>
      images.map(image => (image as HTMLImageElement).currentSrc).filter(address => !address.startsWith('data:')),
    )
  expect(new Set(covers).size).toBeGreaterThan(15)
})

test('a tab that answers late does not replace the rows of the chosen one', async () => {
  const page = await client.open('/', { as: 'lina' })
  const tab = (name: string) => page.getByRole('tab', { name, exact: true })
  await page.getByText('新员工入职第一课').waitFor()
  // Holds back the first tab tapped by 900 ms, so the second one is answered before it.
  client.platform.disturb({ path: 'moduleHomeConfigId=83022', delay: 900 })
  const late = page.waitForResponse(response => response.url().includes('moduleHomeConfigId=83022'))
  await tab('店员').tap()
  await tab('新人').tap()
  await late
  await page.waitForLoadState('networkidle')
  // Judged after the late answer has come and the network is quiet; sooner, the check would pass
  // without proving anything.
  expect(await page.getByText('新员工入职第一课').isVisible()).toBe(true)
  expect(await page.getByText('服务礼仪精品专题').count()).toBe(0)
  // The tab whose answer was passed over must still work when it is chosen again.
  await tab('店员').tap()
  await page.getByText('服务礼仪精品专题').waitFor()
})

test('each kind opens its own address, and back leads to the same place', async () => {
  const page = await client.open('/', { as: 'lina' })
  await page.locator('.swiper-card').first().waitFor()
  const { resources, classes, lives, competitions } = client.platform.state
  // The kinds keep their title under name, subject or className, so all three are compared. The
  // name must be the full title, as includes looks for an equal entry in the array and not for a
  // part of the text.
  const idOf = (name: string) =>
    [...Object.values(resources).flat(), ...classes, ...lives, ...competitions.items].find(
      (found: Record<string, any>) => [found.name, found.subject, found.className].includes(name),
    )!.id
  const card = (name: string) => page.locator(cards).filter({ hasText: name }).first()

  async function open(name: string, path: string) {
    await card(name).tap()
    await page.waitForURL(`**/#${path}${idOf(name)}**`)
    // The survey asks before it is left. Its submit button has to be there first, and after the
    // step back the question must be confirmed, or the home wouldn't return.
    const asksToLeave = path === '/activity/research/'
    if (asksToLeave) await page.getByRole('button', { name: '提交' }).waitFor()
    await page.goBack()
    if (asksToLeave) await page.getByRole('button', { name: '离开' }).tap()
    await card(name).waitFor()
  }

  await scrollTo(page, card('门店店长上岗资格考试'))
  const before = await position(card('门店店长上岗资格考试'))
  const asked = client.platform.requests.length
  await open('门店店长上岗资格考试', '/activity/basic/exam/')
  // The exact same height is expected after the way back, and no module may have asked for its
  // content again.
  expect(await position(card('门店店长上岗资格考试'))).toBe(before)
  expect(client.platform.requests.slice(asked).filter(({ path }) => path.includes('home-content'))).toEqual([])

  await unfold(page)
  const competition = page.locator('.swiper-card').filter({ hasText: '金牌导购' })
  // Swipes the carousel until the card's left edge is at 200 or less. Each swipe covers 190 to the
  // left, and the track must rest before the next reading.
  while ((await competition.boundingBox())!.x > 200) {
    await drag(page, { x: 300, y: 250 }, { x: 110, y: 256 })
    await standStill(page, '.van-swipe__track')
  }
  await open('“金牌导购”短视频大赛', '/match/detail/')
  for (const [name, path] of Object.entries({
    '2026 年度培训满意度调研': '/activity/research/',
    新品发布会同步直播: '/activity/live-introduce/',
    华东区储备店长训练营: '/classdetails/',
    '总部开放日：供应链如何备战春节': '/activity/gensee/',
    春季新品卖点速记: '/study/course/detail/',
    零售数字化转型系列: '/study/subject/detail/',
    数据分析专题班: '/classdetails/',
  }))
    await open(name, path)

  await page.context().route('https://partner.example.com/**', route => route.fulfill({ body: 'partner' }))
  // The wait for the new page starts together with the tap, as the page could open before a later
  // wait is in place.
  const [outside] = await Promise.all([page.waitForEvent('popup'), card('全国零售峰会观摩团').tap()])
  await outside.waitForURL('https://partner.example.com/**')
})

test('“more” lists all rows of a module and survives a reload', async () => {
  const page = await client.open('/', { as: 'lina' })
  await unfold(page)
  await page.locator('.app-custom').filter({ hasText: '大家都在学' }).getByRole('button', { name: '更多' }).tap()
  // Back to the size of a phone, so that the long list has to be pulled to bring its further rows.
  await page.setViewportSize({ width: 375, height: 812 })
  await page.getByRole('heading', { name: '大家都在学' }).waitFor()
  await page.locator('.resource-row').nth(9).waitFor()
  await client.picture(page, 'home-more')
  // Ten rows were there before; the two pulls bring the list to its full 12.
  await pull(page, -440)
  await pull(page, -440)
  await page.getByText('内训师授课技巧工作坊').waitFor()
  expect(await page.locator('.resource-row').count()).toBe(12)
  await page.reload()
  await page.getByRole('heading', { name: '大家都在学' }).waitFor()
  await page.locator('.resource-row').filter({ hasText: '门店店长上岗资格考试' }).tap()
  await page.waitForURL('**/#/activity/basic/exam/**')
})

test('of quick switches between homes the last one stands; a refused home shows no card', async () => {
  const page = await client.open('/', { as: 'lina' })
  await page.locator('.swiper-card').first().waitFor()
  // Slows the first home chosen, so the second one is complete before the answer for the first
  // arrives.
  client.platform.disturb({ path: `business-home-config/${homeIds.east}`, delay: 1500, times: 2 })
  const late = page.waitForResponse(response => response.url().endsWith(`business-home-config/${homeIds.east}`))
  await organisation(page, '华东大区').tap()
  await page.waitForURL(`**id=${homeIds.east}`)
  await organisation(page, '市场部').tap()
  await page.waitForURL(`**id=${homeIds.marketing}`)
  await late
  // Lets requests that follow from the late answer finish as well, before the page is searched for
  // content of the home that was left.
  await page.waitForLoadState('networkidle')
  expect(await page.getByText('本周精选').isVisible()).toBe(true)
  expect(await page.getByText('大区必修').count()).toBe(0)

  await page.evaluate(id => {
    location.hash = `#/business-home?id=${id}`
  }, homeIds.supply)
  await page.getByText('您没有访问该专区的权限').waitFor()
  // The refusal replaces the content: no card of the former home may stay under it.
  expect(await page.locator(cards).count()).toBe(0)
  await client.picture(page, 'home-refused')

  await page.evaluate(id => {
    location.hash = `#/business-home?id=${id}`
  }, homeIds.east)
  await page.getByText('消防与应急疏散演练').waitFor()
  await page.getByText('一线店长圆桌').waitFor()
  await client.picture(page, 'home-older')
})

test('a page of a branch home shows its own layout under its own title', async () => {
  // The title travels in the address, so it has to be encoded.
  const page = await client.open(`/branch-list/${homeIds.managers}/7122?routeTitle=${encodeURIComponent('店长书架')}`, {
    as: 'lina',
  })
  await page.getByRole('heading', { name: '店长书架' }).waitFor()
  await page.getByText('新员工入职第一课').waitFor()
  await client.picture(page, 'home-branch-list')
})

test('a preview link signs a guest in, never replaces a login, and leaves no token in the address', async () => {
  const { members } = client.platform.state
  const idOf = (account: string) => members.members.find(member => member.account === account)!.id
  // The session is made on the platform itself, so the link carries a valid token although nobody
  // has logged in through a page.
  const { access_token: token } = signIn(client.platform, idOf('zhaoming'))
  const link = `/business-home?id=${homeIds.managers}&token=${token}`
  // The newest check of a home tells on whose behalf the page is asking.
  const asker = () => requests('business-home-config/validate').at(-1)!

  // Without a login the session of the link is used; a member who is logged in stays the same
  // member despite the link.
  for (const [as, account] of [
    [undefined, 'zhaoming'],
    ['lina', 'lina'],
  ] as const) {
    const page = await client.open(link, { as })
    await page.getByText('带店第一周').waitFor()
    expect(page.url()).not.toContain('token')
    expect(asker().query.previewFront).toBe('1')
    // The session is the part of the header after the first "__", and the platform's table leads
    // from it to the member.
    const session = String(asker().headers.authorization).split('__')[1]
    expect(members.sessions.get(session)).toBe(idOf(account))
  }
})

// Each row names an address and the requests behind it, which are refused one after the other on
// the same page.
test.each([
  [
    `/business-home?id=${homeIds.marketing}`,
    [
      'rule-configs',
      'home/first-data',
      'home/navigation',
      'home/config/',
      'business-home-config/65',
      'business-home-config/validate',
      'canvas/page',
      'moduleHomeConfigId=83010',
      'course-info/front',
      'find-resource-course-info',
    ],
  ],
  ['/home', ['home/company-default', 'home/first-data', 'home/config/', 'home/template?', 'home/template-rows']],
])(
  'whatever request of %s fails, the page shows cards or offers another try, which brings them',
  async (address, paths) => {
    const page = await client.open(address)
    await page.locator(cards).first().waitFor()
    // The turn is added to the address as a further parameter: "/home" becomes "/home?turn=0",
    // while an address that has an id already gets "&turn=0".
    for (const [turn, path] of paths.entries()) {
      client.platform.disturb({ path, status: 500 })
      // Asks for status 500 as well as the path, so that a normal answer from the same address
      // isn't taken for the refused one.
      const failed = page.waitForResponse(response => response.url().includes(path) && response.status() === 500)
      // An address of its own makes the home load in full.
      await page.evaluate(
        address => {
          location.hash = address
        },
        `${address}${address.includes('?') ? '&' : '?'}turn=${turn}`,
      )
      await failed
      const again = page.getByRole('button', { name: '重新加载' }).first()
      // Either outcome is allowed here, as some failures can be passed over and others need the
      // button.
      await page.locator(cards).first().or(again).first().waitFor()
      if (await again.isVisible()) await again.tap()
      // After a second try, or without one, the cards must be there before the next request is
      // refused.
      await page.locator(cards).first().waitFor()
    }
  },
)
