/*
 * Makes the server refuse the data of a page and checks where the browser ends up. The first test
 * reaches the page by a step back and by a reload, and expects to land on a home page both times.
 * The second steps back before the refusal arrives, when nothing may move any more.
 */
import { expect, test } from 'vitest'
import { liveAPI } from '../../src/api/live'
import { practice } from '../../src/api/practice'
import { useClient } from '../client'

const client = useClient()

test.each([
  [
    'a live class that is edited',
    'zhaoming',
    () => `/activity/live-form/edit/${client.platform.state.lives[5].id}`,
    liveAPI.genseeDetail,
    '开播前十分钟可以进入。',
  ],
  ['a practice', 'lina', () => '/exam/practice/write/list/practice-food/1', practice.enter, '冷藏柜的温度'],
])(
  'neither a step back nor a reload ends on an empty page where %s can’t be had',
  async (_what, as, path, address, shown) => {
    // The path is a function because the table is built when the tests are collected, while the
    // live class is looked up only now.
    const page = await client.open(path(), { as })
    const isThere = () =>
      expect
        .poll(() =>
          page.evaluate(() =>
            [document.body.innerText, ...[...document.querySelectorAll('textarea')].map(({ value }) => value)].join(),
          ),
        )
        .toContain(shown)
    await isThere()
    await page.evaluate(() => {
      location.hash = '/class/lives'
    })
    await page.getByRole('button', { name: '新建直播' }).waitFor()
    // Set before the step back, so that the page fails when it asks for its data again.
    client.platform.disturb({ path: address, status: 500 })
    await page.goBack()
    await page.waitForURL(/home/)

    await page.evaluate(path => {
      location.hash = path
    }, path())
    await isThere()
    client.platform.disturb({ path: address, status: 500 })
    await page.reload()
    await page.waitForURL(/home/)
  },
)

test('whoever steps back before a page is refused isn’t led one page further', async () => {
  const page = await client.open('/knowledge', { as: 'lina' })
  await client.go(page, '/setting')
  await page.getByText('退出登录').waitFor()
  client.platform.disturb({ path: '/nowhere', delay: 800 })
  const refusal = page.waitForResponse(/nowhere/)
  await page.evaluate(() => {
    location.hash = '#/knowledge/detail/nowhere'
  })
  await page.waitForTimeout(200)
  await page.goBack()
  await (await refusal).finished()
  await page.waitForTimeout(500)
  // The page was left after 200 ms and refused after 800. A further step back at that point would
  // have ended on `/knowledge`.
  expect(page.url()).toMatch(/#\/setting$/)
})
