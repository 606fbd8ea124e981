import type { DialogOptions } from 'vant'
import { hereNow } from './stillHere'

interface Question {
  message: string
  title?: string
  confirmText?: string
  cancelText?: string
}

/** Ends the wait for the dialog that was opened last. */
let settleLast = () => {}

/**
 * Dialogs come with their first use. However one is closed, its promise settles: without an answer (a step back, a navigation, a newer dialog)
 * a question rejects and a notice resolves, both with nothing. Who acts afterwards asks first whether the person is still here.
 */
export async function loadDialog() {
  const [dialog] = await Promise.all([
    import('vant/es/dialog/function-call'),
    import('vant/es/dialog/style'),
    import('../texts/controlTexts'),
  ])
  const showDialog: typeof dialog.showDialog = options => {
    settleLast()
    return new Promise((resolve, reject) => {
      settleLast = () => {
        if (options.showCancelButton) reject()
        else resolve(undefined)
      }
      // Not before it has faded: a step back that only closed it is undone by then.
      const heard = { ...options, onClosed: settleLast }
      dialog.showDialog(heard).then(resolve, reject)
    })
  }
  return {
    showDialog,
    showConfirmDialog: (options: DialogOptions) => showDialog({ showCancelButton: true, ...options }),
    closeDialog: dialog.closeDialog,
  }
}

/** Asks before something that can't be undone. True when the user agrees. */
export async function confirmBox({ message, title, confirmText, cancelText }: Question): Promise<boolean> {
  const here = hereNow()
  const { showConfirmDialog } = await loadDialog()
  if (!here()) return false
  return showConfirmDialog({
    title,
    message,
    // A page that is being left may ask: the navigation that made it ask doesn't answer.
    closeOnPopstate: false,
    confirmButtonText: confirmText,
    cancelButtonText: cancelText,
  }).then(
    () => true,
    () => false,
  )
}
