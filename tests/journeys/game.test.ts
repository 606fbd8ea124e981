/*
 * Plays the quiz games in a browser page against a platform whose state the test process holds, so
 * the right answers are read from that state and the outcome is compared with it. Each test opens
 * its pages through the shared client, adjusts a game where needed, and then drives it by taps.
 * The helpers share the newest round of the platform: choosing an answer depends on how many that
 * round has recorded. So a test waits for the progress display before it chooses, and two players
 * of a challenge play one after the other.
 */
import jsQR from 'jsqr'
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { gameAPI } from '../../src/api/game'
import { balanceOf } from '../../dev/platform/features/points'
import { useClient } from '../client'

const client = useClient()

/**
 * Returns the platform's own object, so setting its time or cutting its questions changes what is
 * served afterwards.
 */
const game = (id: string) => client.platform.state.game.games.find(one => one.id === id)!
const lastRound = () => client.platform.state.game.rounds.slice(-1)[0]
const sent = () => client.platform.requests.filter(({ path }) => path.endsWith('/answers')).length
const at = (page: Page, path: string) => page.waitForURL(url => url.hash.startsWith(`#${path}`))
const progress = (page: Page, text: string) => page.locator('.progress', { hasText: text }).waitFor()
const submit = (page: Page) => page.locator('footer .game-button').tap()

/** Chooses what is right, or something else, in the question on show. */
async function choose(page: Page, isRight = true) {
  // The number of recorded answers is the index of the question on show: with two answers
  // recorded, questions[2] is the third. Called before the platform has recorded the last answer,
  // this would pick the options of the question before.
  const { gameId, order, answers } = lastRound()
  const { type, answer, options } = game(gameId).levels[order].questions[answers.length]
  // In type 3 the stored answer '1' stands for 正确. With another answer and isRight false, the
  // comparison is false === false, so 正确 is tapped, which is the wrong choice.
  const wanted =
    type === 3
      ? [(answer === '1') === isRight ? '正确' : '错误']
      : options.filter(option => option.isRight === isRight).map(({ value }) => value)
  // A right choice needs each right option, while one wrong option is enough to spoil the answer.
  for (const text of isRight ? wanted : wanted.slice(0, 1))
    await page.locator('.option label').getByText(text, { exact: true }).tap()
}

test('a level: time runs out for its own question only, a lost answer counts once, and the map goes on from the result', async () => {
  const { id: member } = client.platform.state.members.members[0]
  const points = balanceOf(client.platform.state, member)
  const page = await client.open('/gameSectionList/501', { as: 'lina' })
  const papers: string[] = []
  // The bodies are gathered as they arrive, for the check at the end that what the player receives
  // doesn't tell which option is right.
  page.on('response', response => {
    if (response.url().endsWith(gameAPI.records)) void response.text().then(text => papers.push(text))
  })
  await page.locator('li', { hasText: '5' }).nth(1).waitFor()
  await page.locator('#levelBox li').nth(6).tap()
  await page.locator('.van-toast', { hasText: '通过上一关后解锁' }).waitFor()
  await page.locator('#levelBox .cur button').tap()

  await progress(page, '1/5')
  await choose(page)
  // The client has to offer 重新提交 after this submission. The exact list of five answers at the end
  // shows that sending it twice added no second one.
  client.platform.disturb({ path: '/answers', lose: true })
  await submit(page)
  await page.getByRole('button', { name: '重新提交' }).tap()
  await progress(page, '2/5')
  // The rest is played in a hurry.
  game('501').time = 4
  await page.reload()
  await progress(page, '2/5')
  // Nothing is submitted here: the time of 4 runs out, and the choice made so far still counts, as
  // the second true at the end shows.
  await choose(page)
  await progress(page, '3/5')
  game('501').time = 20
  await page.reload()
  // Only the fourth question is answered wrongly, which gives the 4/5 of the result.
  for (const place of [3, 4, 5]) {
    await progress(page, `${place}/5`)
    await choose(page, place !== 4)
    await submit(page)
  }
  await at(page, '/gameFinish/')
  await page.getByRole('heading', { name: '闯关成功' }).waitFor()
  await page.getByText('4/5').waitFor()
  expect(lastRound().answers.map(({ isRight }) => isRight)).toEqual([true, true, true, false, true])
  expect(balanceOf(client.platform.state, member)).toBe(points + 25)
  expect(papers.join()).not.toContain('isRight')
  await client.picture(page, 'game-result')

  await page.getByText('答题回顾').tap()
  await page.locator('.option .right').first().waitFor()
  expect(await page.locator('.option input:not(:disabled)').count()).toBe(0)
  await page.goBack()
  await page.getByRole('heading', { name: '闯关成功' }).waitFor()
  const rounds = client.platform.state.game.rounds.length
  // Over the finished level, which doesn't begin anew.
  await page.goBack()
  await at(page, '/gameSectionList/501')
  await page.locator('#levelBox .cur', { hasText: '5' }).waitFor()
  expect(client.platform.state.game.rounds).toHaveLength(rounds)
})

test('who leaves a game is asked, and nothing more is sent for it', async () => {
  const page = await client.open('/gameList/2', { as: 'lina' })
  game('520').time = 2
  await page.getByText('门店服务 · 入门').tap()
  await progress(page, '1/5')
  const close = page.locator('header .close')
  await close.tap()
  await page.getByText('确定放弃答题吗？').waitFor()
  await page.getByRole('button', { name: '确定' }).tap()
  await at(page, '/gameList/2')
  const before = sent()
  // The wait outlasts the time of 2 set above, so a countdown still running would have sent an
  // answer by then.
  await page.waitForTimeout(3000)
  expect([sent(), lastRound().isOver, lastRound().isPassed]).toEqual([before, true, false])
})

test('a colleague is challenged by a code; both play the same questions and see who won', async () => {
  // Leaves the first two questions, hence the 1/2 and 2/2 in the play below.
  game('502').levels[0].questions.splice(2)
  const page = await client.open('/game/goPk/502', { as: 'lina' })
  const picture = page.locator('.code img.qrcode')
  await picture.waitFor()
  // The code is drawn at its natural size, so its pixels aren't scaled. They leave the page as a
  // plain array and become a clamped byte array again for jsQR.
  const { data, width, height } = await picture.evaluate((image: HTMLImageElement) => {
    const canvas = Object.assign(document.createElement('canvas'), {
      width: image.naturalWidth,
      height: image.naturalHeight,
    })
    const context = canvas.getContext('2d')!
    context.drawImage(image, 0, 0)
    const { data, width, height } = context.getImageData(0, 0, canvas.width, canvas.height)
    return { data: [...data], width, height }
  })
  const code = jsQR(Uint8ClampedArray.from(data), width, height)!.data

  const rival = await client.open('/home', { as: 'wangqiang', shell: 'android' })
  // The listener must be there before the scan is tapped, as Playwright dismisses a dialog that
  // nobody listens for.
  rival.on('dialog', dialog => {
    void dialog.accept(code)
  })
  await rival.getByLabel('扫一扫').tap()
  await rival.getByText('李娜 向你发起挑战').waitFor()

  const play = async (player: Page, start: string, second: boolean) => {
    await player.getByRole('button', { name: start }).tap()
    await progress(player, '1/2')
    await choose(player)
    await submit(player)
    await progress(player, '2/2')
    await choose(player, second)
    await submit(player)
    await at(player, '/game/waitingGame/')
  }
  // The rival gets one of two right and the challenger both, so the winner is certain. The rival
  // finishes before the other starts, since choose looks at the newest round.
  await play(rival, '接受挑战', false)
  await rival.getByText('等对方答完即可揭晓胜负').waitFor()
  await play(page, '开始答题', true)
  await page.getByText('你赢了').waitFor()
  await rival.getByText('惜败').waitFor()

  const third = await client.open(
    `/game/waitingGame/1/502/${client.platform.state.game.challenges[0].id}/challenger/qrcode`,
    { as: 'chenjing' },
  )
  await third.getByText('该挑战已有人应战').waitFor()
})
