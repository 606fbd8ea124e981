/*
 * Drives the games' dialog through the real DOM: questions are opened by function, read after a
 * tick and answered by clicking buttons found by their label. The dialog is shared by the whole
 * module, so each test must leave it answered.
 */
import { nextTick } from 'vue'
import { afterEach, expect, test } from 'vitest'
import { gameDialog, openGameDialog } from '.'

const button = (name: string) =>
  [...document.querySelectorAll('button')].find(({ textContent }) => textContent === name)
const shown = () => [
  document.querySelector('[role=dialog] h2')?.textContent,
  document.querySelector('.message')?.innerHTML,
  Boolean(button('取消')),
  Boolean(button('确定')),
]

// Answers a question that a failed test left open; without one the click is skipped.
afterEach(() => {
  button('确定')?.click()
})

test('the dialog keeps nothing of the former question and tells what was chosen', async () => {
  const first = gameDialog({ title: '提示', message: '积分<b>不足</b>', cancel: false })
  await nextTick()
  expect(shown()).toEqual(['提示', '积分<b>不足</b>', false, true])
  button('确定')!.click()
  expect(await first).toBe('confirm')

  const second = gameDialog({ message: '确定要离开？' })
  await nextTick()
  // Neither the title nor the hidden cancel button of the first question may carry over, as this
  // one sets neither.
  expect(shown()).toEqual([undefined, '确定要离开？', true, true])
  button('取消')!.click()
  expect(await second).toBe('cancel')
})

test('nobody waits for ever for a question that was taken back or replaced', async () => {
  const former = gameDialog({ message: '一' })
  // Opening the second question settles the first as cancelled, so awaiting `former` can't hang.
  const latter = openGameDialog({ message: '二' })
  expect(await former).toBe('cancel')
  latter.close()
  expect(await latter.answer).toBe('cancel')
})
