/*
 * Opens dialogs in the document, ends each in a different way and checks how its promise settles.
 */
import { expect, test } from 'vitest'
import { eventually } from '../../../tests/eventually'
import { loadDialog } from './confirmBox'

const stepBack = () => {
  window.dispatchEvent(new PopStateEvent('popstate'))
}

test('however a dialog is closed, whoever waits for it goes on; only a tap is an answer', async () => {
  const { showDialog, showConfirmDialog, closeDialog } = await loadDialog()
  const shown = (message: string) =>
    eventually(() => expect(document.querySelector('.van-dialog')?.textContent).toContain(message))
  const tap = () => document.querySelector<HTMLElement>('.van-dialog__cancel')!.click()
  // A way without an answer leaves it undefined, so the question must reject with exactly nothing;
  // only the tap on cancel gives a reason.
  const waysOut: [way: () => unknown, answer?: string][] = [
    [stepBack],
    [closeDialog],
    [() => showDialog({ message: 'a newer one' })],
    [tap, 'cancel'],
  ]
  for (const [index, [close, answer]] of waysOut.entries()) {
    const question = showConfirmDialog({ message: `question ${index}` })
    await shown(`question ${index}`)
    // The notice that replaces question 2 isn't awaited: question 3 settles it on opening.
    void close()
    await expect(question).rejects.toBe(answer)
  }
  for (const [index, close] of [stepBack, closeDialog].entries()) {
    const notice = showDialog({ message: `notice ${index}` })
    await shown(`notice ${index}`)
    close()
    expect(await notice).toBeUndefined()
  }
})
