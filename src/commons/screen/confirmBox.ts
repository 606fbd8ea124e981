import { hereNow } from './stillHere'

interface Question { message: string, title?: string, confirmText?: string, cancelText?: string }

/** Dialogs come with their first use. */
export async function loadDialog() {
  const [dialog] = await Promise.all([import('vant/es/dialog/function-call'), import('vant/es/dialog/style'), import('../texts/controlTexts')])
  return dialog
}

/** Asks before something that can't be undone. True when the user agrees. */
export async function confirmBox({ message, title, confirmText, cancelText }: Question): Promise<boolean> {
  const here = hereNow()
  const { showConfirmDialog } = await loadDialog()
  if (!here()) return false
  return showConfirmDialog({
    title, message,
    // A page that is being left may ask: the navigation that made it ask doesn't answer.
    closeOnPopstate: false,
    confirmButtonText: confirmText,
    cancelButtonText: cancelText,
  }).then(() => true, () => false)
}
