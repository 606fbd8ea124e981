/*
 * Goes through the links of many pages as different accounts and checks where each one leads and
 * that a step back returns. The places are plain data, and walk does the same round for each:
 * open, perhaps search, then tap, compare and go back for one entrance after another. Mismatches
 * are collected and compared with an empty list at the end, so one run can report several. The
 * remaining tests look at the history itself: unknown addresses, an open sheet, and a page entered
 * by its address.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { showWidgets, useClient } from '../client'

const client = useClient()

/**
 * The second part is the beginning of the address, so record ids may follow: /study/course/detail/
 * fits whatever course is opened.
 */
type Entrance = [tapped: string, opens: string]
interface Place {
  as: string
  at: string
  /** What is tapped first to see the entrances: a tab, say. */
  first?: string
  /** What is looked for: its hits are the entrances, and are still there when one comes back. */
  word?: string
  entrances: Entrance[]
}

/**
 * The part after the hash sign, decoded so that Chinese text can be compared as written; empty if
 * there is no hash.
 */
const addressOf = (page: Page) => decodeURIComponent(page.url().split('#')[1] ?? '')

/** Taps each entrance, looks where it leads, and steps back. */
async function walk({ as, at, first, word, entrances }: Place): Promise<[string, string][]> {
  const page = await client.open(at, { as })
  page.setDefaultTimeout(40_000)
  // Texts under five characters must match exactly, or 更多 would also hit 查看更多. Longer ones may be
  // just part of a title. Hidden copies are passed over.
  const tap = (text: string) =>
    page
      .getByText(text, { exact: text.length < 5 })
      .locator('visible=true')
      .first()
      .tap()
  const broken: [string, string][] = []
  if (word) {
    const box = page.getByRole('searchbox')
    await box.fill(word)
    await box.press('Enter')
  }
  for (const [tapped, opens] of entrances) {
    // Chosen again for each entrance, so the walk doesn't rely on the tab still being open after a
    // step back. The search above is done only once, because its hits have to survive.
    if (first) await tap(first)
    await tap(tapped)
    await page.waitForURL(url => !decodeURIComponent(url.hash).endsWith(`#${at}`))
    // While a page is still loading it may not yet say that it doesn't exist, so the check waits
    // for the loading text to go.
    await page.waitForFunction(() => !document.body.innerText.includes('加载中'))
    const found = addressOf(page)
    if (!found.startsWith(opens) || (await page.getByText('页面不存在').count()))
      broken.push([`${as}, ${at}: ${tapped}`, found])
    await page.goBack()
    // A return that fails is noted under its own label instead of ending the test at once.
    await page
      .waitForURL(url => decodeURIComponent(url.hash).endsWith(`#${at}`))
      .catch(() => {
        broken.push([`${as}, ${at}: back from ${tapped}`, addressOf(page)])
      })
  }
  return broken
}

const centre = '/home/center'

test('what members tap opens the record that it names, and a step back leads back', async () => {
  // Called before any page is opened: it sets up the widget and gives the address under which it
  // is shown.
  const navigation = showWidgets(client.platform, 'quickNav')
  const places: Place[] = [
    {
      as: 'lina',
      at: '/task/study',
      entrances: [
        ['门店陈列五步法', '/study/course/detail/'],
        ['食品安全月度测验', '/activity/basic/exam/exam-food'],
        ['店长成长营', '/study/subject/detail/'],
        ['华东区储备店长训练营', '/classdetails/8705'],
      ],
    },
    { as: 'lina', at: '/notice', entrances: [['新版门店陈列手册发布', '/message/details/77000']] },
    { as: 'lina', at: '/message/details/77001', entrances: [['查看详情', '/study/course/detail/']] },
    { as: 'lina', at: '/message/details/77002', entrances: [['查看详情', '/activity/basic/exam/']] },
    { as: 'lina', at: '/message/details/77004', entrances: [['查看详情', '/classdetails/']] },
    {
      as: 'lina',
      at: navigation,
      entrances: [
        ['问答', '/ask'],
        ['排行榜', '/rank'],
        ['待办', '/task/todo'],
        ['学习任务', '/task/study'],
        ['模拟考试', '/exam/practice/index'],
        ['答题闯关', '/game'],
        ['AI教练', '/aigc/coach'],
      ],
    },
    {
      as: 'lina',
      at: centre,
      entrances: [
        ['待办', '/task/todo'],
        ['我的收藏', '/profile/myCollection'],
        ['勋章墙', '/medal-wall/index'],
        ['学习包', '/center/student/learning-package'],
      ],
    },
    {
      as: 'lina',
      at: '/fullSearch/all?id=1',
      word: '冷链',
      entrances: [
        ['冷链食品安全操作规范', '/study/course/detail/'],
        ['冷链配送专题班', '/class/signup/'],
        ['三张图看懂冷链配送', '/artical-detail/'],
        ['吴晓', '/expertDetails/'],
      ],
    },
    {
      as: 'chenjing',
      at: '/task/todo',
      entrances: [
        ['用五步法改造一个货架', '/workDetails/'],
        ['三十秒叠好一件衬衫', '/match/worksDetail/'],
        ['门店店长岗位学习', '/branch-post-learning-audit/'],
      ],
    },
    {
      as: 'zhaoming',
      at: '/profile/myLecturer',
      entrances: [
        ['顾客投诉实战演练', '/classdetails/8705'],
        ['投票', '/profile/list/8705'],
      ],
    },
    {
      as: 'wangqiang',
      at: centre,
      first: '主管',
      entrances: [
        ['团队成员', '/director/team'],
        ['团队任务', '/director/tasks'],
        ['学习进度', '/director/learning-situation'],
        ['查看更多', '/director/finish-status'],
      ],
    },
    {
      as: 'chenjing',
      at: centre,
      first: '班主任',
      entrances: [
        ['华东区储备店长训练营', '/classDetailsNew/8705'],
        ['条报名审核待处理', '/classDetailsNew/'],
      ],
    },
    {
      as: 'zhaoming',
      at: centre,
      first: '讲师',
      entrances: [
        ['面授：陈列动线设计', '/classdetails/'],
        ['更多', '/center/lecturer/online/'],
        ['讲师主页', '/profile/myLecturer'],
      ],
    },
    {
      as: 'sunli',
      at: centre,
      first: '专家',
      entrances: [
        ['关注者', '/expert/mine'],
        ['查看全部', '/expert/contents'],
        ['顾客服务', '/topicDetails/'],
        ['专家主页', '/expert/mine'],
      ],
    },
  ]
  // Three at a time: more only wait for each other.
  const broken: [string, string][] = []
  // Each lane takes the next place from the shared list until shift returns undefined. Nothing is
  // awaited between taking and checking, so no place is walked twice, and a slow one holds up only
  // its own lane.
  const lane = async () => {
    for (let place = places.shift(); place; place = places.shift()) broken.push(...(await walk(place)))
  }
  await Promise.all([lane(), lane(), lane()])
  expect(broken).toEqual([])
}, 400_000)

test('an address that nobody has says so and leads back and home; a step back closes a sheet before it leaves the page', async () => {
  const page = await client.open(centre, { as: 'lina' })
  await page.getByText('勋章墙').first().tap()
  await page.getByRole('button', { name: '学海行舟' }).tap()
  const sheet = page.locator('.medal-sheet')
  await sheet.waitFor()
  // The first step back is used up by the sheet: it closes, and the address remains that of the
  // medal wall.
  await page.goBack()
  await sheet.waitFor({ state: 'hidden' })
  expect(addressOf(page)).toBe('/medal-wall/index')

  // After each unknown address the medal wall must be there again, which is also where the second
  // round starts from.
  for (const unknown of ['/identification/5', '/home/nowhere']) {
    await page.evaluate(address => {
      location.hash = address
    }, unknown)
    await page.getByText('页面不存在').waitFor()
    await page.getByRole('button', { name: '返回' }).tap()
    await page.getByRole('button', { name: '学海行舟' }).waitFor()
  }
  await page.evaluate(() => {
    location.hash = '/identification/5'
  })
  await page.getByRole('button', { name: '回到首页' }).tap()
  await page.waitForURL(/#\/(home|business-home)/)
}, 120_000)

test('a page that is opened by its address right after a start takes one step in the history', async () => {
  const page = await client.open('/home/ask', { as: 'lina' })
  await page.getByText('话题广场').first().waitFor()
  // Set directly, as if typed into the address bar, while the app has only just started. A doubled
  // history entry would make the single step back below end on the same page.
  await page.evaluate(() => {
    location.hash = '#/profile/myAsk'
  })
  await page.getByText('我的订阅').waitFor()
  await page.goBack()
  await page.waitForURL(/#\/home\/ask$/)
  // The browser keeps its history over a reload, but the app loses what it held in memory. Forward
  // and back must still fit together.
  await page.reload()
  await page.getByText('话题广场').first().waitFor()
  await page.goForward()
  await page.getByText('我的订阅').waitFor()
  await page.goBack()
  await page.waitForURL(/#\/home\/ask$/)
})
