/*
 * Mounts the question component in a document, taps its labels and compares what it shows and
 * which answers it emits; the last test checks the preparing of a stem without mounting. Each
 * mount leaves its own cleanup in a shared variable, which runs after every test, so a test that
 * mounts twice has to call it in between.
 */
import { createApp, h, nextTick, shallowRef } from 'vue'
import { afterEach, expect, test } from 'vitest'
import '@/locales/game'
import type { GameOption, GameQuestionRecord } from '@/apis/game'
import { $t } from '@/commons/texts/i18n'
import { vRich } from '@/commons/texts/rich'
import GameQuestion from './GameQuestion.vue'
import { asReviewed, withMedia } from './prepare'

const option = (name: string, value: string, more: Partial<GameOption> = {}): GameOption => ({
  id: `o${name}`,
  name,
  value,
  ...more,
})
const record = (id: string, type: number, questionAttrCopys: GameOption[]): GameQuestionRecord => ({
  id,
  type,
  content: `<p>${id}</p>`,
  questionAttrCopys,
})
/**
 * The third option carries markup and a script: its text must show, but no script element may
 * reach the document.
 */
const letters = [option('A', '一'), option('B', '二'), option('C', '<b>三</b><script>hurt()</script>')]

let end = () => {}
afterEach(() => end())

function show(first: GameQuestionRecord) {
  // A new value here hands the mounted component another question, as happens within a round,
  // instead of mounting it afresh.
  const question = shallowRef(first)
  const answers: string[] = []
  const host = document.createElement('div')
  document.body.append(host)
  const app = createApp({
    render: () =>
      h(GameQuestion, {
        question: question.value,
        onChoose: (answer: string) => {
          answers.push(answer)
        },
      }),
  })
  // This app is made for the test alone, so the text function and the directive have to be
  // registered before it mounts.
  app.config.globalProperties.$t = $t
  app.directive('rich', vRich)
  app.mount(host)
  end = () => {
    app.unmount()
    host.remove()
  }
  const labels = () => [...host.querySelectorAll('label')]
  const tap = async (text: string) => {
    // Labels are looked up at each tap, because another question may have replaced them. The text
    // has to occur in one, or the click throws.
    labels()
      .find(({ textContent }) => textContent?.includes(text))!
      .click()
    await nextTick()
  }
  return { question, answers, host, labels, tap }
}

test('several choices are told in the order in which they were ticked; a new question begins without any', async () => {
  const { question, answers, host, tap } = show(record('q1', 2, letters))
  expect(host.querySelector('script')).toBeNull()
  await tap('三')
  await tap('一')
  await tap('三')
  await tap('一')
  await tap('二')
  // Each tap emits the whole answer: C is ticked, A joins behind it, C goes, A goes and leaves an
  // empty answer, then B is ticked.
  expect(answers).toEqual(['C', 'C,A', 'A', '', 'B'])
  question.value = record('q2', 2, letters)
  await nextTick()
  // The new question emits one empty answer of its own, so the B of the old one can't be handed in
  // for it.
  expect([answers.slice(5), host.querySelectorAll('input:checked').length]).toEqual([[''], 0])
})

test('of single choices the last one counts; "true" stands before "false"; other kinds show nothing', async () => {
  const { question, answers, host, labels, tap } = show(record('q1', 1, letters))
  await tap('一')
  await tap('二')
  expect([answers, host.querySelectorAll('input:checked').length]).toEqual([['A', 'B'], 1])
  question.value = record('q2', 3, [option('A', '0'), option('B', '1')])
  await nextTick()
  expect(labels().map(({ textContent }) => textContent)).toEqual(['正确', '错误'])
  await tap('正确')
  // The options changed places on the screen but kept their names: the true one has the value 1
  // and is still B.
  expect(answers.slice(2)).toEqual(['B'])
  question.value = record('q3', 5, letters)
  await nextTick()
  expect(host.textContent).toBe('')
})

test('only a review marks what is right, and nothing can be changed there', async () => {
  const marked = letters.map((one, index) => ({ ...one, isRight: Number(index === 1) }))
  const played = show(record('q1', 1, marked))
  expect(played.labels().map(({ className }) => className)).toEqual(['', '', ''])
  // The next mount overwrites the cleanup, so the first one has to be removed here.
  end()
  // A server leaves out what is empty.
  const { answers, host, labels, tap } = show(
    asReviewed(record('q1', 1, [{ ...marked[0], isChoose: 1 }, marked[1], marked[2]])),
  )
  // A was chosen and isn't right, B is right and wasn't chosen. B and C come without a choice,
  // which the review turns into 0, so they are closed as well.
  expect(labels().map(({ className }) => className)).toEqual(['right wrong choose', 'right', ''])
  await tap('二')
  expect([answers, host.querySelectorAll('input:not(:disabled)').length]).toEqual([[], 0])
})

test('a clip leaves a place for its player in the stem', () => {
  const { content, mediaId, mediaType } = withMedia({
    ...record('q1', 1, []),
    content: '<p>听</p><img src="x.png" mediaid="98" mediatype="mp3">',
  })
  expect([mediaId, mediaType, content]).toEqual(['98', 'mp3', '<p>听</p><div id="viode-slot-98"></div>'])
})
