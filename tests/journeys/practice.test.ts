/*
 * Goes through mock exams as a member does, from finding one to its result, and checks what the
 * platform keeps afterwards: the book of mistakes and the time spent. Between the answers the
 * tests leave the page or let a request fail, and then expect earlier choices to count without
 * being entered again. The page's own texts serve as the signal that a step is done, so each tap
 * waits for the outcome of the one before.
 */
import { expect, test } from 'vitest'
import { activityAPI } from '../../src/api/activity'
import { useClient } from '../client'
import { drag } from '../touch'

const client = useClient()
/**
 * The first member has to be the one the tests log in as 'lina', because the book of mistakes is
 * looked up by this id and the exam's.
 */
const memberId = () => client.platform.state.members.members[0].id

test('a mock exam: found by category, judged on the spot, submitted with an unconfirmed choice, reviewed and taken again', async () => {
  const page = await client.open('/exam/practice/index', { as: 'lina' })
  await page.getByText('全部分类').tap()
  await page.getByRole('button', { name: '门店岗位' }).tap()
  await page.getByRole('button', { name: '安全规范' }).tap()
  await page.getByRole('tab', { name: '食品安全' }).tap()
  await page.getByRole('tab', { name: '食品安全', selected: true }).waitFor()
  await page.getByText('食品安全月度模拟考试').tap()

  await page.getByText('0 ℃ 至 5 ℃').tap()
  await page.getByText('回答正确').waitFor()
  // One swipe turns one page.
  await drag(page, { x: 320, y: 500 }, { x: 60, y: 500 })
  const confirm = page.getByRole('button', { name: '确认答案' })
  expect(await confirm.isDisabled()).toBe(true)
  await page.getByText('先测量并记录到货温度').tap()
  await confirm.tap()
  await page.getByText('回答错误').waitFor()
  await page.getByText('我的答案 A').waitFor()

  await page.getByRole('button', { name: '2/5' }).tap()
  await page.getByRole('button', { name: '5', exact: true }).tap()
  await page.getByText('灭火器应当每月检查一次压力表').waitFor()
  await page.getByRole('button', { name: '收藏本题' }).tap()
  await client.picture(page, 'practice-question')

  // Nothing of this is lost by a step back or a server that fails.
  await page.goBack()
  await page.getByRole('button', { name: '继续作答' }).tap()
  // Fails the first submission; the second must go through with the answers still in place.
  client.platform.disturb({ path: activityAPI.practice.submit, status: 500 })
  // The page and the dialog both have a button of this name, so the first tap takes the page's and
  // the second is confined to the dialog.
  const submit = async () => {
    await page.getByRole('button', { name: '交卷' }).first().tap()
    await page.getByRole('dialog').getByRole('button', { name: '交卷' }).tap()
  }
  await submit()
  await page.getByText('提交失败，答案已保留').waitFor()
  await submit()
  // One right answer out of five makes 20%. Three questions were never answered, yet the mistakes
  // open at '1/4', so these are listed along with the wrong one.
  await page.getByText('20%').waitFor()
  await client.picture(page, 'practice-result')
  expect(client.platform.state.practice.wrongBook[`${memberId()}/practice-food`]).toEqual([
    'pq-safety-2',
    'pq-safety-5',
  ])

  await page.getByRole('button', { name: '看错题' }).tap()
  await page.getByText('1/4').waitFor()
  await page.goBack()
  await page.getByRole('button', { name: '再练一次' }).tap()
  await page.getByRole('button', { name: '1/5' }).waitFor()
  await page.goBack()
  await page.getByText('全部分类').waitFor()
})

test('a choice without a confirmation counts; mistakes that are mastered leave the book, and who is refused stays on the list', async () => {
  const page = await client.open('/exam/practice/wrong', { as: 'lina' })
  await page.getByText('门店陈列基础练习').tap()
  await page.getByText('牙刷旁边放牙膏').tap()
  // Leaves the exam and takes it up again twice, with the first choice still unconfirmed. Waiting
  // for the dialog to go keeps the next step back or tap from meeting it.
  for (let step = 0; step < 2; step++) {
    await page.goBack()
    await page.getByRole('button', { name: '继续作答' }).tap()
    await page.getByRole('dialog').waitFor({ state: 'hidden' })
  }
  await page.getByText('烤肉酱放在肉类冷柜旁').tap()
  await page.getByRole('button', { name: '1/2' }).tap()
  await page.getByRole('button', { name: '2', exact: true }).tap()
  await page.getByRole('radio', { name: /错误/ }).tap()
  await page.getByRole('button', { name: '交卷' }).first().tap()
  await page.getByRole('dialog').getByRole('button', { name: '交卷' }).tap()
  await page.getByText('100%').waitFor()
  // The entry stays as an empty list and isn't removed; the page then says that there are no
  // mistakes.
  expect(client.platform.state.practice.wrongBook[`${memberId()}/practice-display`]).toEqual([])

  await page.goBack()
  await page.getByText('还没有错题').waitFor()
  await page.getByRole('button', { name: '我的模拟考试' }).tap()
  const row = page.locator('article', { hasText: '门店陈列基础练习' })
  // The book of this exam is empty now, so the tap must bring a notice and leave the member on the
  // list, which the address confirms.
  await row.getByText('进入错题集').tap()
  await page.getByText('错题已全部掌握').waitFor()
  await row.waitFor()
  expect(page.url()).toContain('/exam/practice/own')
})

test('practice on a computer sends the time that was spent', async () => {
  const page = await client.open('/exam/practice/write-pc/list/practice-service/1', {
    as: 'lina',
    viewport: { width: 1280, height: 800 },
    isMobile: false,
    hasTouch: false,
  })
  await page.getByText('倾听并确认他的感受').click()
  // Lets the clock reach two seconds before submitting, which gives the check below its lower
  // limit. A time that was never sent becomes NaN there and fails the comparison.
  await page.getByText('00:00:02').waitFor()
  await page.getByRole('button', { name: '交卷' }).first().click()
  await page.getByRole('dialog').getByRole('button', { name: '交卷' }).click()
  await page.getByText('50%').waitFor()
  expect(Number(client.platform.state.practice.attempts[0].submitted?.time)).toBeGreaterThanOrEqual(2)
})
