/*
 * Plays through question practice in the browser, from starting a run to leaving it, and then the
 * wrong answers, closed projects, practice begun from a lesson, and the map of points. `answer`
 * takes one question from display to result, and relies on `numbered` to know that the right one
 * is on show. Results are compared with `coach()`, the platform's live state, and with `sent`,
 * which searches its log of requests by the end of the path. Disturbances are set before the tap
 * that is to meet them.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { coachAPI } from '../../src/api/coach'
import { useClient } from '../client'
import { drag } from '../touch'

const client = useClient()
const coach = () => client.platform.state.coach
const sent = (path: string) => client.platform.requests.filter(request => request.path.endsWith(path))
/**
 * The exact name keeps 提交 from matching 提交答案. Where several buttons carry the same name, the one
 * latest in the document is taken.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last()
/**
 * Both ends of the pattern matter: for question 1, `^1/` fits "1/12", but neither "10/12", which
 * lacks the slash after the 1, nor "11/12", where the 1 before the slash isn't the first
 * character.
 */
const numbered = (page: Page, number: number) =>
  page.locator('.coach-question .line b', { hasText: new RegExp(`^${number}/`) }).waitFor()

/** Answers what is on show, and goes on. */
async function answer(page: Page, number: number) {
  await numbered(page, number)
  // `count()` answers at once without waiting, so the kind of question can be told only after
  // `numbered` has seen it on show.
  const essay = page.locator('.coach-question textarea')
  if (await essay.count()) await essay.fill('先记录经过，再回复顾客。')
  else await page.locator('.coach-question .options button').first().tap()
  await button(page, '提交答案').tap()
  await page.locator('.question-answer').waitFor()
}

test('a run brings its questions in batches, waits while one asks the assistant, and is closed when one leaves', async () => {
  const page = await client.open('/aigc/coach', { as: 'lina' })
  await page.locator('.list-item', { hasText: '综合练习' }).tap()
  await button(page, '开始练习').tap()
  await page.getByLabel('这次练习多少题？').fill('12')
  await button(page, '开始练习').tap()
  for (let number = 1; number < 10; number++) {
    await answer(page, number)
    await button(page, '下一步').tap()
  }
  // The tenth question is answered outside the loop, because the step after it fetches the second
  // batch and that request is to fail.
  await answer(page, 10)
  client.platform.disturb({ path: coachAPI.questions, status: 500 })
  await button(page, '下一步').tap()
  await page.getByText('重新加载').tap()
  // The answer is lost on its way back, and given once more.
  client.platform.disturb({ path: coachAPI.answer, lose: true })
  await numbered(page, 11)
  // The platform records the answer although the page doesn't hear of it. Giving it a second time
  // must leave the count at `before + 1`, not `before + 2`.
  const before = coach().answers.length
  await page.locator('.coach-question .options button').last().tap()
  await button(page, '提交答案').tap()
  await page.getByText('答案没有提交成功').waitFor()
  await button(page, '提交答案').tap()
  await page.locator('.question-answer').waitFor()
  expect(coach().answers.length).toBe(before + 1)
  // Twelve questions come as ten and two; the second two stand for the same batch, asked for again
  // after the failure.
  expect(sent(coachAPI.questions).map(({ query }) => String(query.questionSequences).split(',').length)).toEqual([
    10, 2, 2,
  ])

  await page.locator('footer .sheet').tap()
  await page.locator('.question-card button.wrong').first().tap()
  await page.locator('.question-answer .ask').tap()
  await page.waitForURL(/aigc\?content=/)
  await page.goBack()
  await page.locator('.question-answer .ask').waitFor()
  await button(page, '题目反馈').tap()
  await page.getByRole('textbox').fill('选项有歧义')
  await button(page, '提交').tap()
  await page.getByText('已反馈').waitFor()
  await client.picture(page, 'coach-question')

  // Eleven of the twelve questions are answered, so going back asks for confirmation first.
  // Confirming has to close the run on the platform too, not just leave the page.
  await page.goBack()
  await page.getByText('还有题目没有答完').waitFor()
  await button(page, '确定').tap()
  await page.locator('.detail-info').waitFor()
  expect(coach().runs.filter(({ isClosed }) => !isClosed)).toEqual([])
})

test('wrong answers are practised once each; an essay that is marked for long is sent once', async () => {
  const member = client.platform.state.members.members[0].id
  // Gives the member an earlier essay answer in project 7851 without playing a run. It has to be
  // there before the page opens and asks for the wrong answers.
  coach().answers.push({
    id: 'essay',
    runId: 'earlier',
    memberId: member,
    projectId: '7851',
    questionId: '787106',
    answer: '再见',
    markedAt: 1,
  })
  const page = await client.open('/aigc/coach/detail/7851', { as: 'lina' })
  await page.getByText('错题本', { exact: true }).tap()
  await page.getByRole('button', { name: /再练一遍/ }).tap()
  // The total is the number after the slash: "1/7" gives 7.
  const total = Number((await page.locator('.coach-question .line b').innerText()).match(/\/(\d+)/)![1])
  const stems: string[] = []
  for (let number = 1; number <= total; number++) {
    await numbered(page, number)
    stems.push(await page.locator('.coach-question .stem').innerText())
    if (await page.locator('.coach-question textarea').count()) {
      coach().markingTime = 600
      // Two disturbances on one path are used up in the order they were set. The first sending
      // gets the 504 and doesn't arrive; the second is carried out, but its answer is lost.
      client.platform.disturb({ path: coachAPI.wrongAnswer, status: 504 })
      client.platform.disturb({ path: coachAPI.wrongAnswer, lose: true })
      await page.locator('textarea').fill('感谢光临，请问没有选到合适的吗？建议您看看新到的这一款。')
      await button(page, '提交答案').tap()
      // It never arrived: it can be sent again.
      await button(page, '查看批改结果').tap()
      await page.getByText('答案没有送达').waitFor()
      await button(page, '提交答案').tap()
      // Now it did, and only the word of it got lost: the server is asked.
      await page.getByText('回答正确').waitFor()
      await client.picture(page, 'coach-essay')
    } else await answer(page, number)
    if (number < total) await button(page, '下一步').tap()
  }
  // As many different texts as questions means that no question came twice. The count of answers
  // below then shows that the essay, though sent twice, was recorded once.
  expect(new Set(stems).size).toBe(total)
  await button(page, '完成').tap()
  await page.getByText('错题练习完成').waitFor()
  expect(coach().answers.filter(({ runId }) => runId.startsWith('wrong')).length).toBe(total)
})

test('a project that has ended, or isn’t for the member, says so and leads back', async () => {
  const page = await client.open('/aigc/coach', { as: 'lina' })
  await page.locator('.list-item', { hasText: '春节旺季' }).tap()
  expect(await button(page, '项目已结束').isDisabled()).toBe(true)
  for (const [id, message] of [
    ['7853', '练习项目已结束'],
    ['7854', '不在练习人员范围内'],
  ]) {
    // Each round ends on the project's detail page, so the next address is again a real change of
    // the hash.
    await page.evaluate(id => {
      location.hash = `/aigc/coach/practise/${id}/1`
    }, id)
    await page.getByText(message).waitFor()
    await button(page, '确定').tap()
    await page.locator('.detail-info').waitFor()
  }
})

test('the practice of a course’s guide leads back to the second at which one left the lesson', async () => {
  const course = client.platform.state.resources.courses.find(({ name }) => name.startsWith('数据看板'))!
  const page = await client.open(`/study/course/detail/${course.id}`, { as: 'lina' })
  await page.locator('.section-row', { hasText: '三个数字看懂一天' }).locator('.open').tap()
  // Until the film's data has loaded, its duration is NaN, which `??` lets through; NaN > 0 is
  // false, so the wait goes on. The time is set only once the length is known.
  await page.waitForFunction(() => (document.querySelector('video')?.duration ?? 0) > 0)
  await page.getByRole('tab', { name: '导学' }).tap()
  await page.locator('video').evaluate((video: HTMLVideoElement) => {
    video.pause()
    video.currentTime = 65
  })
  await page.getByRole('button', { name: '客单价的计算' }).tap()
  await answer(page, 1)
  expect(await page.locator('.question-answer .ask').count()).toBe(0)
  await page.goBack()
  await button(page, '确定').tap()
  await page.getByRole('button', { name: '客单价的计算' }).waitFor()
  // Rounded, because a film may stand at a fraction of a second after the jump. It was paused at
  // 65 so that the time couldn't run on before leaving.
  expect(Math.round(await page.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime))).toBe(65)
})

test('one finger on the map of points scrolls the page, two move the map, whose middle stays in view', async () => {
  const page = await client.open('/aigc/coach/detail/7851', { as: 'lina', viewport: { width: 812, height: 375 } })
  const canvas = page.locator('.map-rander canvas').first()
  await canvas.waitFor()
  /** How much of the project's own colour the map shows. */
  const painted = () =>
    canvas.evaluate((element: HTMLCanvasElement) => {
      const { data } = element.getContext('2d')!.getImageData(0, 0, element.width, element.height - 100)
      let count = 0
      // The data holds four bytes a pixel, and the fourth is ignored. The three differences are
      // added up: (240, 134, 30) gives 5 + 2 + 3 = 10 and counts, (240, 137, 30) gives 13 and
      // doesn't.
      for (let at = 0; at < data.length; at += 4)
        if (Math.abs(data[at] - 245) + Math.abs(data[at + 1] - 132) + Math.abs(data[at + 2] - 27) < 12) count++
      return count
    })
  await expect.poll(painted).toBeGreaterThan(1000)
  const picture = () => canvas.evaluate((element: HTMLCanvasElement) => element.toDataURL())
  const before = await picture()
  const top = async () => (await canvas.boundingBox())!.y
  const start = await top()
  await drag(page, { x: 700, y: start + 5 }, { x: 700, y: 100 })
  await expect.poll(top).toBeLessThan(start - 100)
  // The page has moved by more than 100 pixels while the drawing is the same to the last pixel, so
  // the finger scrolled and didn't shift the map.
  expect(await picture()).toBe(before)

  const session = await page.context().newCDPSession(page)
  // Both fingers move together at a fixed distance of 80 pixels, which shifts without zooming: x =
  // 40 puts them at 40 and 120. Without `x` the list is empty, as the protocol wants it for the
  // end of a touch.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', x?: number) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: x === undefined ? [] : [0, 1].map(id => ({ id, x: x + id * 80, y: 200 })),
    })
  // One pass goes from 40 to 680, two make 1280 pixels, more than the 812 of the screen. An
  // unlimited map would be pushed out of view, and the count of coloured pixels below would fall
  // to nothing.
  for (let time = 0; time < 2; time++) {
    await touch('touchStart', 40)
    for (let x = 80; x < 700; x += 40) await touch('touchMove', x)
    await touch('touchEnd')
  }
  expect(await picture()).not.toBe(before)
  expect(await painted()).toBeGreaterThan(500)
})
