/*
 * Drives browser pages through whole exams, from sign-up and answering to handing in,
 * invigilation, marking and face checks. Helpers tap by visible text, while assertions also read
 * the platform's request log and state, so a test can tell what was shown from what arrived.
 * Conditions are set with act (clocks, orders, audits), disturb (status codes, delays) and an
 * offline context, often followed by a reload or an online event that makes the page take notice.
 * The submitDetailType of an attempt records who ended it: 2 the examinee, 3 the clock, 4 the
 * invigilator, 5 too many departures.
 */
import { expect, test } from 'vitest'
import type { Page } from 'playwright-core'
import { activityAPI } from '../../src/api/activity'
import { useClient } from '../client'

const client = useClient()
const { act } = client
/**
 * expect.poll gives up after one second by default, too short for a save or a countdown.
 * Playwright's waitFor takes the same option.
 */
const soon = { timeout: 10_000 }

const question = (page: Page, text: string) => page.locator('article.question', { hasText: text })
/** One question per page: the one on the screen. */
const shown = (page: Page) => page.locator('article.question:not(.away)')
/**
 * Searches the whole page by part of the name. An option such as 错误 that may occur elsewhere has
 * to be narrowed with question() first, because Playwright refuses to tap when two elements match.
 */
const choose = (page: Page, text: string) => page.getByRole('radio', { name: text }).tap()
const box = (page: Page) => page.locator('.van-dialog')
const answerBox = (page: Page, button: string) => box(page).getByRole('button', { name: button }).tap()
const asked = (path: string) => client.platform.requests.filter(request => request.path === `/${path}`)
const submissions = () => asked(activityAPI.submitPape).map(({ body }) => body as Record<string, string>)
/**
 * Looked up afresh at each call, so a poll sees new state. The list isn't filtered by exam or
 * person: once a second exam is started, this is the attempt of that one.
 */
const lastAttempt = () => client.platform.state.exam.attempts[client.platform.state.exam.attempts.length - 1]

/**
 * The wording of the button differs between a new attempt and one to go on with, hence both.
 * Waiting for a question keeps callers from tapping too early; first() is needed because several
 * questions match outside the one-per-page mode.
 */
async function start(page: Page) {
  await page.getByRole('button', { name: /开始考试|继续考试/ }).tap()
  await shown(page).first().waitFor()
}

test('the whole road: sign-up, codes once, seven types, submission, result', async () => {
  const page = await client.open('/activity/basic/exam/exam-sign-up', { as: 'lina' })
  await page.getByRole('button', { name: '我要报名' }).tap()
  await page.getByLabel('手机号码').fill('13800001201')
  await page.getByLabel('报名理由').fill('我想带一支新团队')
  await page.getByRole('button', { name: '提交报名' }).tap()
  await page.getByText('报名正在审核').waitFor()
  await act('auditSignUp', { examId: 'exam-sign-up' })
  await page.reload()

  await page.getByRole('button', { name: '开始考试' }).tap()
  // The wrong code comes first, and the prompt has to stay open so that the same field can be
  // filled again. Two tries make two requests: the right code isn't checked once more when the
  // paper opens.
  for (const [code, seen] of [
    ['0000', '考试口令错误'],
    ['2026', '顾客进店后'],
  ]) {
    await page.getByLabel('考试口令').fill(code)
    await page.getByRole('button', { name: '确定' }).tap()
    await page.getByText(seen).first().waitFor()
  }
  expect(asked(activityAPI.checkCode)).toHaveLength(2)

  await choose(page, '微笑问候')
  await choose(page, '唱收唱付')
  for (const text of ['冷柜温度', '顾客在店内受伤', '收银短款']) await page.getByRole('checkbox', { name: text }).tap()
  await question(page, '临期商品').getByRole('radio', { name: '错误' }).tap()
  await page.getByLabel('第1空').fill('15')
  await page.getByLabel('第2空').fill('店长')
  await question(page, '赠品缺货').getByRole('textbox').fill('先道歉，再分流，最后回访。')
  await question(page, '顾客来电').getByRole('radio', { name: '送达时间' }).tap()
  for (const text of ['解除警报', '检查冷柜', '清点备用金', '整理陈列', '召开晨会'])
    await question(page, '开店五步').getByRole('button', { name: text }).tap()
  await question(page, '开店五步').getByRole('button', { name: '标记' }).tap()
  await client.picture(page, 'exam-answering')
  await page.getByRole('button', { name: '交卷' }).tap()
  await box(page).getByText('2题未作答,1题已标记待检查').waitFor()
  await answerBox(page, '交卷')
  await box(page).getByText('交卷成功').waitFor()
  await answerBox(page, '确定')

  await page.getByRole('button', { name: '查看详情' }).tap()
  await question(page, '顾客进店').getByText('得分: 2.5').waitFor()
  await client.picture(page, 'exam-result')
  // Points for a single question can be shown, as the 2.5 above, before the attempt as a whole
  // counts as marked.
  expect(lastAttempt()).toMatchObject({ submitDetailType: 2, isMarked: false })
})

test('answers survive a killed page without network, in a shuffled paper under their own questions', async () => {
  const page = await client.open('/activity/basic/exam/exam-products', { as: 'lina' })
  await start(page)
  await page.locator('.mode-tip').tap()
  const answer = async (count: number) => {
    for (let done = 0; done < count; done++) {
      await shown(page).getByRole('radio').nth(1).tap()
      await page.getByRole('button', { name: '下一题' }).tap()
      // Gives the page time to turn. Without it shown() could still find the question just
      // answered, and fewer than count questions would get an answer.
      await page.waitForTimeout(300)
    }
  }
  await answer(5)
  // Going to the background saves at once.
  const hide = (hidden: boolean) =>
    page.evaluate(hidden => {
      // hidden is a read-only getter on the prototype, so an own property is laid over it.
      // configurable lets the second call replace true with false.
      Object.defineProperty(document, 'hidden', { value: hidden, configurable: true })
      document.dispatchEvent(new Event('visibilitychange'))
    }, hidden)
  await hide(true)
  await expect.poll(() => Object.keys(lastAttempt().answers).length, soon).toBe(5)
  await hide(false)
  await page.context().setOffline(true)
  await answer(3)
  // Maps each question's id to the text of its chosen option. Keyed by id, two papers compare
  // equal even if their questions stand in a different order.
  const given = (on: Page) =>
    on.evaluate(() =>
      Object.fromEntries(
        [...document.querySelectorAll<HTMLElement>('article.question')].map(item => [
          item.dataset.itemId,
          item.querySelector('[aria-checked="true"]')?.textContent?.trim(),
        ]),
      ),
    )
  const before = await given(page)

  // A new tab of the same context shares localStorage but not sessionStorage. page.close() runs no
  // unload handlers by default, so the old page gets no last chance to save, and the network
  // returns only after it has gone.
  const next = await page.context().newPage()
  await page.close()
  await next.context().setOffline(false)
  // An init script runs before the app's own scripts; set after goto, the flag would be missing
  // for code that reads it at the start.
  await next.addInitScript(() => sessionStorage.setItem('prestart', 'true'))
  await next.goto(`${client.platform.origin}/#/activity/basic/exam/exam-products`)
  await start(next)
  await next.getByText('已为您恢复').waitFor()
  await answerBox(next, '确定')
  expect(await given(next)).toEqual(before)
  // Guards the comparison above, which two empty papers would pass too: 5 answers saved online and
  // 3 given offline make 8.
  expect(Object.values(before).filter(Boolean)).toHaveLength(8)
  await next.evaluate(() => window.dispatchEvent(new Event('online')))
  await expect.poll(() => Object.keys(lastAttempt().answers).length, soon).toBe(8)

  // Numbers rise with the pages, and the sheet opens the question that it names.
  await next.locator('.mode-tip').tap()
  await next.getByRole('button', { name: '答题卡' }).tap()
  await next.getByRole('button', { name: '9', exact: true }).tap()
  await expect.poll(() => shown(next).locator('.number').textContent(), soon).toBe('9')
})

test('what is changed while a save runs is sent with the next one; another exam keeps its own', async () => {
  const page = await client.open('/activity/basic/exam/exam-food', { as: 'lina' })
  /** The network comes back: what is unsent goes. */
  const save = () => page.evaluate(() => window.dispatchEvent(new Event('online')))
  // Flattens each submission into its exam id followed by the answers it carried, such as
  // ['exam-open-day', 'openDay-q1-4']. answerRecords arrives as a JSON string and needs parsing.
  const sent = () =>
    submissions().map(({ examId, answerRecords }) => [
      examId,
      ...(JSON.parse(answerRecords) as { answer: string }[]).map(({ answer }) => answer),
    ])
  await start(page)
  // The save made on leaving fails, so this answer exists only on the phone while the other exam
  // is taken.
  client.platform.disturb({ path: activityAPI.submitPape, status: 500 })
  await choose(page, '室温')
  await page.getByRole('button', { name: '返回' }).tap()
  await answerBox(page, '离开')
  await page.getByRole('button', { name: '继续考试' }).waitFor()

  await page.goto(`${client.platform.origin}/#/activity/basic/exam/exam-open-day`)
  await page.getByRole('button', { name: '我要报名' }).tap()
  await start(page)
  // Emptied in place, so the platform goes on logging into the same array, and sent() leaves out
  // the failed save of the first exam.
  client.platform.requests.length = 0
  client.platform.disturb({ path: activityAPI.submitPape, delay: 1500 })
  await choose(page, '室温')
  await save()
  await expect.poll(sent, soon).toEqual([['exam-open-day', 'openDay-q1-4']])
  await choose(page, '0℃ ～ 8℃')
  // The poll waits until the platform has stored the delayed save, the pause until its reply has
  // reached the page. Only then does the next save show what was still unsent: option 2 alone,
  // without option 4 again.
  await expect.poll(() => Object.keys(lastAttempt().answers).length, soon).toBe(1)
  await page.waitForTimeout(300)
  await save()
  await expect.poll(sent, soon).toEqual([
    ['exam-open-day', 'openDay-q1-4'],
    ['exam-open-day', 'openDay-q1-2'],
  ])

  await page.goto(`${client.platform.origin}/#/activity/basic/exam/exam-food`)
  await answerBox(page, '离开')
  await start(page)
  expect(await question(page, '冷藏食品').getByRole('radio', { name: '室温' }).getAttribute('aria-checked')).toBe(
    'true',
  )
  await save()
  // pop() takes from the new array that map returns, so the log stays whole. The last submission
  // must hold this exam's answer and none from the other.
  await expect.poll(() => sent().pop(), soon).toEqual(['exam-food', 'food-q1-4'])
})

/** The server does what is asked, and its answer gets lost. */
const loseAnswer = (page: Page, path: string) =>
  page.route(
    `**/${path}*`,
    async route => {
      // fetch carries the request through to the platform and its reply is dropped; abort then
      // looks like a network failure to the page. With times: 1 a second try goes through
      // untouched.
      await route.fetch()
      await route.abort()
    },
    { times: 1 },
  )

test('time runs out without network: no word of success; minutes given meanwhile count, and the paper goes in by itself', async () => {
  const page = await client.open('/activity/basic/exam/exam-food', { as: 'lina' })
  await start(page)
  await choose(page, '0℃ ～ 8℃')
  // Leaves five seconds, which the page learns of at the reload. The next answer and the loss of
  // the network have to fit into them, so that time runs out offline.
  await act('examClock', { examId: 'exam-food', runsFor: 5000 })
  await page.reload()
  await choose(page, '分开使用')
  await page.context().setOffline(true)
  await box(page).getByText('试卷还没有交上去').waitFor()
  await client.picture(page, 'exam-not-submitted')
  await answerBox(page, '重新交卷')
  await answerBox(page, '稍后再交')
  expect(lastAttempt().submitTime).toBeUndefined()

  // 600,000 ms are ten minutes, so the timer reads 00 : 09 and some seconds. No reload helps here:
  // back online, the page has to take the new time instead of handing in the paper whose clock had
  // run out.
  await act('examClock', { examId: 'exam-food', runsFor: 600_000 })
  await page.context().setOffline(false)
  await page.getByRole('timer').getByText('00 : 09 :').waitFor()
  await choose(page, '室温')
  expect(lastAttempt().submitTime).toBeUndefined()

  await act('examClock', { examId: 'exam-food', runsFor: 3000 })
  await page.reload()
  await page.getByRole('timer').waitFor()
  await page.context().setOffline(true)
  // Nothing is tapped after this dialog: the return of the network alone has to send the paper.
  await box(page).getByText('试卷还没有交上去').waitFor()
  await page.context().setOffline(false)
  await page.waitForURL('**/#/activity/basic/exam/exam-food')
  await page.locator('.score').getByText('20分').waitFor()
  expect(lastAttempt()).toMatchObject({ submitDetailType: 3 })
  expect(await page.evaluate(() => localStorage.getItem('increment_answers'))).toBeNull()
})

test('a phone clock that jumps ends nothing; a forgotten phone whose time runs out brings no old answers', async () => {
  const page = await client.open('/activity/basic/exam/exam-food', { as: 'lina' })
  await start(page)
  await choose(page, '室温')
  await page.evaluate(() => window.dispatchEvent(new Event('online')))
  await expect.poll(() => lastAttempt().answers['food-q1']?.answer, soon).toBe('food-q1-4')
  await page.context().setOffline(true)
  // Moves the clock on by an hour, past the end of a paper of about 20 minutes, and makes the page
  // look at the time again. Offline, it can't ask the platform. A countdown resting on Date.now
  // would be over; this one must still read 00 : 19 and keep ticking.
  await page.evaluate(() => {
    const now = Date.now
    Date.now = () => now() + 3_600_000
    document.dispatchEvent(new Event('visibilitychange'))
  })
  const before = await page.getByRole('timer').textContent()
  await expect.poll(() => page.getByRole('timer').textContent(), soon).not.toBe(before)
  expect(before).toMatch(/^00 : 19/)
  await page.context().setOffline(false)
  expect(lastAttempt().submitTime).toBeUndefined()

  // Its channel is gone: nobody tells it of the other phone.
  await act('examClock', { examId: 'exam-food', runsFor: 12_000 })
  await page.reload()
  await page.getByRole('timer').waitFor()
  // Repeated until one channel was closed, since the page may not have joined yet after the
  // reload. 1000 is the code of a normal WebSocket closure; the invigilator test gives no code and
  // expects the page to join again.
  await expect.poll(async () => (await act('closeExamSocket', { examId: 'exam-food', code: 1000 })).told, soon).toBe(1)
  const other = await client.open('/activity/basic/exam/exam-food', { as: 'lina' })
  await start(other)
  await answerBox(other, '确定')
  await choose(other, '0℃ ～ 8℃')
  await other.evaluate(() => window.dispatchEvent(new Event('online')))
  await expect.poll(() => lastAttempt().answers['food-q1'].answer, soon).toBe('food-q1-2')
  // With the second phone offline, the hand-in has to come from the first. Up to 12 seconds must
  // pass, hence the longer timeout. The first phone had chosen option 4, so finding option 2 shows
  // that it brought no old answer along.
  await other.context().setOffline(true)
  await expect.poll(() => lastAttempt().submitTime, { timeout: 20_000 }).toBeTruthy()
  expect(lastAttempt()).toMatchObject({ submitDetailType: 3, answers: { 'food-q1': { answer: 'food-q1-2' } } })
})

test('who leaves a paper that was opened by its address is asked once, also when the way out is still to be loaded', async () => {
  const page = await client.open('/home', { as: 'lina' })
  await page.getByText('首页').waitFor()
  // Holds matching scripts back for four seconds, so that the way out is still loading after 离开 is
  // tapped. The later reload makes the app start on the paper itself.
  await page.route(/features-[^/]*\.js$/, async route => {
    await new Promise(resolve => setTimeout(resolve, 4000))
    await route.continue()
  })
  await page.goto(`${page.url().split('#')[0]}#/activity/exam/answer-paper/exam-food`)
  await page.reload()
  await shown(page).first().waitFor()
  await page.evaluate(() => {
    location.hash = '#/activity/exam-list'
  })
  await answerBox(page, '离开')
  await page.getByRole('tab', { name: '进行中' }).waitFor()
  // isVisible answers at once without waiting, so it has to come after the list has appeared.
  expect(await box(page).isVisible()).toBe(false)
})

test('two steps back from a paper ask once, and lead to its exam', async () => {
  const page = await client.open('/setting', { as: 'lina' })
  await page.getByText('修改密码').waitFor()
  await client.go(page, '/activity/basic/exam/exam-food')
  await start(page)
  // The second step follows 50 ms later, while the first is still waiting for an answer. Two steps
  // let through would lead past the exam to the settings, from where it was entered.
  await page.evaluate(() => {
    history.back()
    setTimeout(() => history.back(), 50)
  })
  await answerBox(page, '离开')
  await page.getByRole('button', { name: '继续考试' }).waitFor()
  expect(new URL(page.url()).hash).toBe('#/activity/basic/exam/exam-food')
})

test('a step back at the word that a paper is in leads to its exam, and films show again', async () => {
  const page = await client.open('/setting', { as: 'lina' })
  await page.getByText('修改密码').waitFor()
  await client.go(page, '/activity/basic/exam/exam-food')
  await start(page)
  await page.getByRole('button', { name: '交卷', exact: true }).tap()
  await answerBox(page, '交卷')
  await box(page).getByText('交卷成功').waitFor()
  await page.goBack()
  await page.waitForURL(/#\/activity\/basic\/exam\/exam-food$/)
  await expect.poll(() => page.evaluate(() => window.clientStore().state.exam.showVoid)).toBe(true)
})

test('changed questions don’t hold a paper up whose time is over', async () => {
  const page = await client.open('/activity/basic/exam/exam-food', { as: 'lina' })
  await start(page)
  await act('examClock', { examId: 'exam-food', runsFor: 6000 })
  await page.reload()
  await choose(page, '室温')
  await act('changeQuestion', { examId: 'exam-food', questionId: 'food-q1' })
  await page.getByRole('button', { name: '交卷' }).tap()
  await answerBox(page, '交卷')
  // The submission by hand is held up by the changed question. The second message comes when the
  // six seconds are over, within the ten allowed, and type 3 instead of 2 shows that the clock
  // handed the paper in.
  await box(page).getByText('有更新，请重新作答').waitFor()
  await box(page).getByText('考试时间已到').waitFor(soon)
  expect(lastAttempt()).toMatchObject({ submitDetailType: 3 })
})

test('a sign-up and marks that arrived, though their answer got lost, are done', async () => {
  const page = await client.open('/activity/basic/exam/exam-open-day', { as: 'lina' })
  await loseAnswer(page, activityAPI.exam_signUp)
  await page.getByRole('button', { name: '我要报名' }).tap()
  await page.getByRole('button', { name: '开始考试' }).waitFor()

  const marker = await client.open('/activity/markpaper/61101', { as: 'zhaoming' })
  await question(marker, '赠品缺货').getByLabel('打分').fill('3')
  await question(marker, '顾客来电').getByLabel('打分').last().fill('7.5')
  await loseAnswer(marker, activityAPI.submitMark)
  const submit = async () => {
    await marker.getByRole('button', { name: '提交评卷' }).tap()
    await answerBox(marker, '确定')
  }
  // The first submission is stored but looks failed to the page. The second sends the same marks
  // again for an attempt that already has them, and this must count as success.
  await submit()
  await marker.getByText('分数已保留').waitFor()
  await submit()
  await marker.getByText('评卷成功').waitFor()
})

test('the invigilator extends, resumes and collects; another login and a broken channel', async () => {
  const page = await client.open('/activity/basic/exam/exam-food', { as: 'lina' })
  const order = (payload: object) => act('examOrder', { examId: 'exam-food', ...payload })
  const minutesLeft = async (on = page) => {
    // A timer of 00 : 29 : 58 splits into 0, 29 and 58; the seconds are dropped, giving 0 * 60 +
    // 29 = 29. Some 20 minutes extended by 10 therefore read 29 once a second has passed.
    const [hours, minutes] = (await on.getByRole('timer').textContent())!.split(' : ').map(Number)
    return hours * 60 + minutes
  }
  const joins = () => asked(activityAPI.examSocket).length
  await start(page)
  await expect.poll(joins, soon).toBe(1)
  await order({ order: 'expand', minutes: 10 })
  await expect.poll(minutesLeft, soon).toBe(29)
  await page.reload()
  await page.getByRole('timer').waitFor()
  expect(await minutesLeft()).toBe(29)
  await expect.poll(joins, soon).toBe(2)
  // Nothing on the screen tells that this order has arrived, hence the fixed pause before checking
  // that the timer was left alone.
  await order({ order: 'resume', withoutTime: true })
  await page.waitForTimeout(300)
  expect(await minutesLeft()).toBe(29)
  await act('closeExamSocket', { examId: 'exam-food' })
  await expect.poll(joins, soon).toBe(3)

  client.platform.disturb({ path: activityAPI.submitPape, status: 500 })
  await order({ order: 'submit' })
  await page.getByText('交卷失败，答案已保存在手机里').waitFor()
  const before = await page.getByRole('timer').textContent()
  await expect.poll(() => page.getByRole('timer').textContent(), soon).not.toBe(before)

  const other = await client.open('/activity/basic/exam/exam-food', { as: 'lina' })
  await start(other)
  await page.getByText('您已在其他设备进入考试').waitFor()
  await page.waitForURL('**/activity/basic/exam/exam-food')
  await order({ order: 'submit' })
  await box(other).getByText('监考老师已为您交卷').waitFor()
  expect(lastAttempt()).toMatchObject({ submitDetailType: 4 })
})

test('a time of collection isn’t passed by coming back late; a left paper does nothing any more', async () => {
  const page = await client.open('/activity/basic/exam/exam-open-day', { as: 'lina' })
  await page.getByRole('button', { name: '我要报名' }).tap()
  await start(page)
  await act('examClock', { examId: 'exam-open-day', begunFor: 50 * 60_000, unifiedIn: 40 * 60_000 })
  await page.reload()
  await page.getByText(/^00 : 09 : 5/).waitFor()
  await page.getByText('系统统一收卷时间').waitFor()

  await act('examClock', { examId: 'exam-open-day', runsFor: 8000 })
  await page.reload()
  await page.getByText(/^00 : 00 : 0/).waitFor()
  await page.getByRole('button', { name: '返回' }).tap()
  await answerBox(page, '离开')
  // Counted after leaving. The pause covers what was left of the 8 seconds, so a timer still
  // running would add a submission or move the page.
  const { length } = submissions()
  await page.waitForTimeout(8000)
  expect(submissions()).toHaveLength(length)
  expect(page.url()).toContain('/activity/basic/exam/exam-open-day')
})

test('three returns warn, the fourth hands the paper in; without a limit nothing counts', async () => {
  const page = await client.open('/activity/basic/exam/exam-all-types', { as: 'lina', shell: 'android' })
  const leave = async (on: Page) => {
    await on.evaluate(() => window.shell!.emit('pause'))
    await on.evaluate(() => window.shell!.emit('resume'))
  }
  await start(page)
  await page.locator('.mode-tip').tap()
  // The warnings count down 2, 1, 0. The fourth departure hands the paper in, and switched stays
  // at 3.
  for (const left of [2, 1, 0]) {
    await leave(page)
    await box(page).getByText(`还可以离开${left}次`).waitFor()
    await answerBox(page, '确定')
  }
  await leave(page)
  await box(page).getByText('离开考试的次数超过限制').waitFor()
  expect(lastAttempt()).toMatchObject({ submitDetailType: 5, switched: 3 })

  const free = await client.open('/activity/basic/exam/exam-food', { as: 'lina', shell: 'android' })
  await start(free)
  // Five departures are more than the other exam allows. Since the absence of a dialog can't be
  // waited for, the test gives it half a second to appear.
  for (let time = 0; time < 5; time++) await leave(free)
  await free.waitForTimeout(500)
  expect(await box(free).isVisible()).toBe(false)
  expect(lastAttempt().submitTime).toBeUndefined()
})

test('marking: 0 replaces 3, a mark too high is refused, nothing is lost when the network goes', async () => {
  const page = await client.open('/activity/markpaper/61101', { as: 'zhaoming' })
  const essay = question(page, '赠品缺货')
  await essay.getByLabel('打分').fill('3')
  await essay.getByLabel('打分').fill('99')
  await page.getByText('请输入0到20之间的分数').waitFor()
  await client.picture(page, 'exam-marking')
  await page.getByRole('button', { name: '提交评卷' }).tap()
  // Both questions filled in below count as unmarked here, so the refused 99 doesn't fall back to
  // the 3 typed before it.
  await box(page).getByText('2题未评分').waitFor()
  await answerBox(page, '确定')
  // 0 is a real mark. Code that took it for an empty one would lose it, so it's looked for both in
  // the field after the reload and in the platform's state.
  await essay.getByLabel('打分').fill('0')
  await question(page, '顾客来电').getByLabel('打分').last().fill('7.5')

  await page.context().setOffline(true)
  await page.getByRole('button', { name: '提交评卷' }).tap()
  await answerBox(page, '确定')
  await page.getByText('分数已保留').waitFor()
  await page.context().setOffline(false)
  await page.reload()
  expect(await essay.getByLabel('打分').inputValue()).toBe('0')
  await page.getByRole('button', { name: '提交评卷' }).tap()
  await answerBox(page, '确定')
  await page.getByText('评卷成功').waitFor()
  const { attempts } = client.platform.state.exam
  expect(attempts.find(({ id }) => id === '61101')).toMatchObject({ isMarked: true, marks: { 'store-q8': 0 } })
})

test('faces: registered behind the password, asked at questions 1, 5 and 8, and a review outlasts a reload', async () => {
  const page = await client.open('/activity/basic/exam/exam-face', { as: 'lina' })
  const dialog = page.locator('.face-base')
  const photo = async () => {
    await dialog.getByRole('button', { name: /拍照/ }).tap()
    await page.locator('.shutter:enabled').tap()
  }
  // Turns the given number of pages, then waits for the next face check. Each tap first waits
  // until the dialog is gone. From question 1 four turns lead to 5, and three more lead to 8.
  const next = async (times: number) => {
    for (let time = 0; time < times; time++) {
      await dialog.waitFor({ state: 'hidden' })
      await page.getByRole('button', { name: '下一题' }).tap()
    }
    await dialog.waitFor()
  }
  await page.getByRole('button', { name: '开始考试' }).tap()
  await page.getByText('我同意').tap()
  await page.getByRole('button', { name: '开始注册' }).tap()
  for (const password of ['wrong', 'Oravel#2026']) {
    await page.locator('.password-prompt input').fill(password)
    await answerBox(page, '确定')
    if (password === 'wrong') await page.getByText('登录密码输入错误').waitFor()
  }
  await page.locator('.shutter:enabled').tap()
  await page.locator('.mode-tip').tap()
  await next(4)
  await photo()
  await dialog.getByRole('button', { name: '继续' }).tap()
  await next(3)

  for (let time = 0; time < 3; time++) {
    await act('faceAnswer', { result: 0 })
    await photo()
    await dialog.getByText(time < 2 ? '人脸不匹配' : '等待复核中').waitFor()
  }
  await client.picture(page, 'exam-face-review')
  await page.reload()
  await dialog.getByText('等待复核中').waitFor()
  await act('endFaceReview', { examId: 'exam-face' })
  await box(page).getByText('复核通过继续考试').waitFor()
  // Without first(), several matches would be an error, so the paper has to come back with one
  // question on the screen.
  await shown(page).waitFor()
})

test('a first face check that was broken off, and a photo that is still wanted, are told at the entrance', async () => {
  const { members, recognition, exam } = client.platform.state
  recognition.faces.set(members.members.find(({ account }) => account === 'sunli')!.id, 'photo')
  // A reference into the state, not a copy: setting faceFailedRule below changes the exam itself
  // between two checks.
  const { face } = exam.exams.find(({ id }) => id === 'exam-face')!
  const page = await client.open('/activity/basic/exam/exam-face', { as: 'sunli' })
  const dialog = page.locator('.face-base')
  const photo = async () => {
    await dialog.getByRole('button', { name: /拍照/ }).tap()
    await page.locator('.shutter:enabled').tap()
  }
  await page.getByRole('button', { name: '开始考试' }).tap()
  await page.getByText('我同意').tap()
  face!.faceFailedRule = 0
  await act('faceStatistics', { examId: 'exam-face', status: 5 })
  await photo()
  await dialog.getByText('验证中断').waitFor()
  await client.picture(page, 'exam-face-interrupted')
  await dialog.getByRole('button', { name: '继续' }).tap()
  await shown(page).waitFor()

  face!.faceFailedRule = 1
  await act('faceStatistics', { examId: 'exam-face', needCollect: true })
  await page.reload()
  await photo()
  await dialog.getByRole('button', { name: '继续' }).tap()
  await dialog.waitFor({ state: 'hidden' })
})
