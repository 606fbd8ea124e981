/*
 * Plays spoken role play from start to report against the test platform, with recognised speech
 * supplied by the tests instead of a real voice. Each test first sets pace, limits or disturbances
 * through act, then opens a page whose voices are cut short, and gives its answers with answer.
 * What the page shows is compared with the newest record in the platform's state, which tells
 * whether an answer was counted once and whether the practice was ended.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { useClient } from '../client'

const client = useClient()
const { act } = client
/**
 * Read anew at each call, because a practice adds its record only after it has begun.
 */
const latest = () => client.platform.state.sparring.records.slice(-1)[0]
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

/** Somebody who has no time: they end each voice as soon as it sounds. */
async function open(path: string) {
  const page = await client.open(path, { as: 'lina' })
  await page.evaluate(() => {
    // The interval belongs to the loaded document. It goes on working when only the hash changes,
    // and would be gone after a reload.
    setInterval(() => document.querySelector<HTMLElement>('.voice-playing.playing')?.click(), 300)
  })
  return page
}

async function answer(page: Page, text: string) {
  // The text has to be set before the recording starts, since it is what the recording will be
  // understood as.
  await act('say', { text })
  await page.locator('.bottom > .record-voice').getByText('点击说话').click()
  // Waits for the recording to show at least two seconds. The pattern takes 00:02 to 00:09, so
  // 00:01 keeps waiting.
  await page.waitForFunction(() => /00:0[2-9]/.test(document.querySelector('.record-voice time')?.textContent ?? ''))
  await button(page, '发送').click()
}
const closeTask = (page: Page) => page.locator('.prologue-card .van-popup__close-icon').click()

test('a talk with a partner: found from the projects, helped by the coach, and read again with its report when its rounds are over', async () => {
  // A limit of two rounds makes the second spoken answer the last one. It has to be set before the
  // scene is opened.
  await act('setSparring', { reportTime: 0, pace: 1, scene: { endDialogRule: '{"dialogRoundsLimit":2}' } })
  const page = await open('/aigc/sparring-agent/agent-index')
  await page.getByText('门店服务实战对练').click()
  await page.getByText('价值沟通').click()
  await page.getByText('顾客说“太贵了”').click()
  await button(page, '开始对练').click()
  await page.getByText('任务信息').waitFor()
  await answer(page, '会员有折扣。')
  await page.getByText('打完折也还是比网上贵').waitFor()
  await button(page, '问教练').click()
  await page.locator('.suggestion').first().click()
  await page.locator('.coach-popup').getByText('您平时主要在什么场合穿').waitFor()
  await page.locator('.coach-popup .title').click()
  await answer(page, '请问您平时在哪穿？')
  await page.getByText('练习完成').waitFor()
  // Three entries for two rounds: the first answer, the coach's help, the second answer. The help
  // is recorded but doesn't use up a round, otherwise the practice would have been over before the
  // second answer.
  expect(latest().answers.map(({ isHelp }) => isHelp)).toEqual([false, true, false])
  await button(page, '练习回顾').click()
  await page.locator('.coach-help').click()
  await page.locator('.coach-popup .title').click()
  await button(page, '查看分析报告').click()
  await page.locator('.report-chart canvas').waitFor()
  await page.locator('.share-analyze').click()
  await page.locator('.report-picture img').waitFor()
  await client.picture(page, 'sparring-report')
})

test('nothing that was said is lost: refused and unheard answers count once, the clock waits behind the material, and who goes elsewhere gets a report', async () => {
  await act('setSparring', { pace: 1 })
  const page = await open('/aigc/sparring-agent/practice?sceneId=sp-store.serve.refund&sparringId=man-hasty')
  await closeTask(page)
  // The answer reaches the platform but its reply gets lost, so the page must offer to send again
  // something that has already been counted.
  await act('disturb', { path: 'sparring/answer', lose: true })
  await answer(page, '您好，请问有什么可以帮您？')
  await page.getByText('是否重新提交').waitFor()
  // Declining the dialog must not drop the recording: the retry stays available beside the answer,
  // and using it may not add a second entry.
  await button(page, '取消').click()
  await page.getByText('重试', { exact: true }).click()
  await page.getByText('我上周买的毛衣').waitFor()
  await button(page, '点击说话').waitFor()
  expect(latest().answers).toHaveLength(1)

  // Turns the clock into seconds from left to right: 08:45 gives 8, then 8 * 60 + 45 = 525. A part
  // for hours would work the same way.
  const seconds = async () =>
    (await page.locator('.limit-time').innerText()).split(':').reduce((sum, part) => sum * 60 + Number(part), 0)
  const before = await seconds()
  await button(page, '学习资料').click()
  const opened = await page.evaluate(() => Date.now())
  await page.getByText('课件').first().waitFor()
  // Both times come from the page's own clock, so the stay is longer than three seconds whatever
  // the test run itself takes.
  await page.waitForFunction(since => Date.now() - since > 3000, opened)
  await page.goBack()
  // More than three seconds went by behind the material, so a difference below three shows that
  // the clock stood still meanwhile. The remainder allows for the moments before and after.
  expect(before - (await seconds())).toBeLessThan(3)
  await button(page, '学习资料').click()
  await page.getByText('课件').first().waitFor()
  await page.evaluate(() => {
    location.hash = '/aigc/sparring-agent/agent-index'
  })
  // Polled, because leaving by the address doesn't wait for the platform to hear of the end.
  await expect.poll(() => Boolean(latest().endedAt)).toBe(true)
})

test('time that runs out ends the practice once, with its answers', async () => {
  await act('setSparring', { pace: 1, scene: { timeLimit: 9 } })
  const page = await open('/aigc/sparring-agent/scene/sp-store.serve.refund')
  await button(page, '开始对练').click()
  await closeTask(page)
  await answer(page, '您好，请问有什么可以帮您？')
  await page.getByText('作答时间已到').waitFor()
  await button(page, '确定').click()
  await page.getByText('选择对练对象').waitFor()
  // An array inside toMatchObject has to agree in length too, so this also proves that the answer
  // wasn't handed in a second time when the time ran out.
  expect(latest()).toMatchObject({ endedAt: expect.any(Number), answers: [{ text: '您好，请问有什么可以帮您？' }] })
})
