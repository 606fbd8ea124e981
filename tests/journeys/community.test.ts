/*
 * Takes members through the community in the browser: films in the feed, articles, a paid column,
 * rewards and comments. The pages are compared with the platform's live state, where `titled` and
 * `memberId` find the records a test needs. Several steps let a request arrive but lose its
 * answer, then check that trying again neither charges nor stores twice. Such disturbances and
 * waits for a response have to be in place before the tap or the change of address that sends the
 * request.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { knowledgeOperationAPI as api } from '../../src/api/knowledgeOperation'
import { coinBalanceOf } from '../../dev/platform/features/knowledgePay'
import { useClient } from '../client'
import { drag } from '../touch'

const client = useClient()

const community = () => client.platform.state.community
const titled = (title: string) => community().articles.find(article => article.title === title)!
const memberId = (account: string) =>
  client.platform.state.members.members.find(member => member.account === account)!.id
/**
 * A text has to match the whole name, so 打赏 doesn't also find 打赏 5学币; a pattern may match a part
 * of it.
 */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' })
const title = (page: Page, name: string) => page.getByRole('heading', { name, exact: true })

test('the film in view plays, and none when one has left; a slow content never shows under another address; follow, like and favourite stay', async () => {
  const page = await client.open('/knowledge-operation', { as: 'wangqiang' })
  await title(page, '把复杂的流程讲给新人听').waitFor()
  // Gives the content ids of the films that aren't paused, so a result with one id says both that
  // this film plays and that no other does. Without films on the page it is an empty list.
  const playing = () =>
    page
      .locator('video.vjs-tech')
      .evaluateAll(films =>
        films.filter(film => !(film as HTMLVideoElement).paused).map(film => (film as HTMLElement).dataset.content),
      )
  const film = titled('我的第一个万元销售日')
  // Every attempt first drags the feed up by 250 pixels and then looks, so the polling itself does
  // the scrolling until the wanted film is the one that plays.
  await expect
    .poll(
      async () => {
        await drag(page, { x: 187, y: 650 }, { x: 187, y: 400 })
        return playing()
      },
      { timeout: 30_000, interval: 500 },
    )
    .toEqual([film.id])

  // Noted before the article is opened, because `film` is the live record and its count rises with
  // the visit.
  const reads = film.readNum!
  await page
    .locator('.picture')
    .filter({ has: page.locator(`[data-content="${film.id}"]`) })
    .tap()
  await expect.poll(() => page.url()).toContain(`/artical-detail/${film.id}`)
  await expect.poll(() => film.readNum).toBe(reads + 1)
  await button(page, '返回').filter({ visible: true }).tap()
  await page.getByRole('tab', { name: '热榜' }).tap()
  await expect.poll(playing).toEqual([])
  const first = titled('把复杂的流程讲给新人听')
  client.platform.disturb({ path: `${api.content}${first.id}`, delay: 1500 })
  const late = page.waitForResponse(`**/${api.content}${first.id}`)
  await page.evaluate(id => {
    location.hash = `#/artical-detail/${id}`
  }, first.id)
  // The first address may be left only after its request has gone out; otherwise there would be no
  // slow answer to arrive under the second one.
  await expect.poll(() => client.platform.requests.some(({ path }) => path.endsWith(first.id))).toBe(true)
  await page.evaluate(id => {
    location.hash = `#/artical-detail/${id}`
  }, film.id)
  await title(page, '我的第一个万元销售日').waitFor()
  await late
  expect(await title(page, '把复杂的流程讲给新人听').filter({ visible: true }).count()).toBe(0)

  await page.locator('main .attention').filter({ visible: true }).tap()
  await page.getByText('关注成功').waitFor()
  await button(page, '点赞').filter({ visible: true }).tap()
  await page.getByText('点赞成功').waitFor()
  await button(page, '收藏').filter({ visible: true }).tap()
  await page.getByText('收藏成功').waitFor()
  // After the reload, what the buttons show has to come from the platform and not from the page's
  // memory.
  await page.reload()
  await title(page, '我的第一个万元销售日').waitFor()
  for (const name of ['点赞', '收藏', /已关注/])
    await expect.poll(() => button(page, name).first().getAttribute('aria-pressed')).toBe('true')
})

test('a paid column gives a part until it is paid for, once; rewards go from one account of coins to the other', async () => {
  const paid = titled('新店开业前的清单')
  const page = await client.open(`/artical-detail/${paid.id}`, { as: 'lina' })
  // Collects what the platform sends, so the name of the paid file is looked for in the answers
  // themselves and not just on the screen. A body that can no longer be read counts as empty text.
  const answers: string[] = []
  page.on('response', async response => {
    if (response.url().includes('knowledge-operation')) answers.push(await response.text().catch(() => ''))
  })
  const balance = (id: string) => coinBalanceOf(client.platform.state, id)
  // Balances are in hundredths of a coin: the column for 29 takes 2900 and the reward of 5 takes
  // 500, which leaves the reader at `before - 3400`. The author's balance rises by the 500 alone.
  const [before, received] = [balance(memberId('lina')), balance(paid.memberId)]
  await button(page, '订阅专栏').tap()
  await page.getByText('开通后，一年内可观看此专栏全部内容').waitFor()
  await client.picture(page, 'community-subscribe')
  expect(answers.join()).not.toContain('store-handbook.pdf')
  // The purchase arrives, its answer doesn't.
  client.platform.disturb({ path: api.subscription, lose: true })
  await button(page, '29学币开通').tap()
  await page.getByText('专栏订阅成功').waitFor()
  expect(balance(memberId('lina'))).toBe(before - 2900)

  await button(page, '打赏').tap()
  await page.getByRole('button', { name: /^5/ }).tap()
  await client.picture(page, 'community-reward')
  await button(page, '打赏 5学币').tap()
  await page.getByText('打赏成功').waitFor()
  await button(page, '已打赏').waitFor()
  expect(balance(memberId('lina'))).toBe(before - 2900 - 500)
  expect(balance(paid.memberId)).toBe(received + 500)
})

test('45 answers come in steps; a comment keeps its text until it has arrived', async () => {
  const article = titled('社区店如何留住老顾客')
  const page = await client.open(`/artical-detail/${article.id}`, { as: 'wangqiang' })
  await button(page, /留下你的精彩评论/).tap()
  const answers = page.locator('.answers article')
  await button(page, '回复 45').tap()
  // Two taps lead from 20 over 40 to 45; at 45 nothing is left to fetch, so there is no further
  // tap.
  for (const count of [20, 40, 45]) {
    await expect.poll(() => answers.count()).toBe(count)
    if (count < 45) await button(page, '查看更多回复').tap()
  }
  const field = page.getByRole('textbox')
  await field.fill('字'.repeat(501))
  await button(page, '发送').tap()
  await page.getByText('评论最多可输入500字符').waitFor()
  await field.fill('我们店也试试')
  // Limited to POST, so that reading the comments under the same path isn't disturbed.
  client.platform.disturb({ path: api.discuss, method: 'POST', status: 500 })
  await button(page, '发送').tap()
  await page.getByText('评论发送失败，内容已保留').waitFor()
  expect(await field.innerText()).toContain('我们店也试试')
  // The same message is awaited once more below. Unless it has gone first, that wait would be met
  // by the old one.
  await page.getByText('评论发送失败，内容已保留').waitFor({ state: 'hidden' })
  // It arrives, its answer doesn't.
  await page.route(
    `**/${api.discuss}`,
    async route => {
      // The request is carried out first and then cut off, so the comment is stored while the page
      // sees a failure. The route applies once, and the next sending goes through.
      await route.fetch()
      await route.abort()
    },
    { times: 1 },
  )
  await button(page, '发送').tap()
  await expect
    .poll(() => community().discusses.filter(({ content }) => content.includes('我们店也试试')).length)
    .toBe(1)
  await page.getByText('评论发送失败，内容已保留').waitFor()
  community().reviewsComments = true
  await button(page, '发送').tap()
  await page.getByText('讨论内容需要审核').waitFor()
  // The third sending repeats a comment that the platform already holds, so there must still be
  // one and not two.
  expect(community().discusses.filter(({ content }) => content.includes('我们店也试试')).length).toBe(1)
  await client.picture(page, 'community-replies')
})
