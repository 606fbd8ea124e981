// @vitest-environment node
import { ref } from 'vue'
import { expect, test } from 'vitest'
import { useLoad } from './useLoad'

/**
 * A timer fires after the pending promise callbacks, so what an answer sets off in `load` is done
 * by then.
 */
const settled = () =>
  new Promise(resolve => {
    setTimeout(resolve)
  })

test('on a slow network a form is filled by the first answer of two tries; what is typed after it stays', async () => {
  const answers: ((text: string) => void)[] = []
  const field = ref('')
  const { status, load } = useLoad(async isNeeded => {
    const text = await new Promise<string>(resolve => {
      answers.push(resolve)
    })
    if (isNeeded()) field.value = text
  })
  // `useLoad` has asked once by itself, so this second try is `answers[1]` and the first, still
  // open, is `answers[0]`.
  void load()
  answers[1]('stored')
  await settled()
  expect([field.value, status.value]).toEqual(['stored', ''])
  field.value = 'typed'
  answers[0]('stored')
  await settled()
  expect(field.value).toBe('typed')

  // A load begun after the earlier answers is needed again and may overwrite what was typed.
  void load()
  answers[2]('newer')
  await settled()
  expect(field.value).toBe('newer')
})
