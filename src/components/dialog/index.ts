import { createVNode, render } from 'vue'
import GameModalDialog from './GameModalDialog.vue'

export type Choice = 'confirm' | 'cancel'

/** `message` is shown as HTML: fixed texts and translations only. */
export interface GameDialogOptions {
  message: string
  title?: string
  cancel?: boolean
  confirm?: boolean
}

let frame: HTMLElement | undefined
let shown: { callback: (choice: Choice) => void } | undefined

/** The one dialog of the client's games; a newer question takes the place of the one before, which counts as cancelled. */
function openedDialog() {
  if (!frame) document.body.append((frame = document.createElement('div')))
  const node = createVNode(GameModalDialog)
  render(null, frame)
  render(node, frame)
  return (
    node.component!.exposed as { dialog: GameDialogOptions & { value: boolean; callback: (choice: Choice) => void } }
  ).dialog
}

/** For who has to take the question back: `close` ends it without an answer of the person's. */
export function openGameDialog(options: GameDialogOptions) {
  shown?.callback('cancel')
  const dialog = openedDialog()
  const answer = new Promise<Choice>(resolve => {
    Object.assign(dialog, options, { value: true, callback: resolve })
  })
  shown = dialog
  return {
    answer,
    close() {
      dialog.value = false
      dialog.callback('cancel')
    },
  }
}

/** Asks or reports in the game's own dialog. */
export const gameDialog = (options: GameDialogOptions) => openGameDialog(options).answer
