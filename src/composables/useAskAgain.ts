import { onBeforeUnmount, onDeactivated } from 'vue'
import type { DialogOptions } from 'vant'
import { loadDialog } from '@/commons/screen/confirmBox'
import { $t } from '@/commons/texts/i18n'

interface Options extends Pick<DialogOptions, 'title' | 'className'> {
  /** A second button, for what may be declined. */
  cancel?: boolean
}

/** A dialog that stays until it is answered, for what breaks into a practice. It goes with its screen; a newer one takes its place. */
export function useAskAgain() {
  let settle: ((agreed: boolean) => void) | undefined
  let closeBox: (() => void) | undefined
  let isDeclinable = false
  // It is needed just when the network has gone.
  loadDialog().catch(() => {})

  function end(agreed: boolean) {
    const answer = settle
    settle = closeBox = undefined
    answer?.(agreed)
  }

  /** `message` is a text or its key. True when it was confirmed. */
  function askAgain(message: string, { cancel = false, title = '', className }: Options = {}): Promise<boolean> {
    end(false)
    isDeclinable = cancel
    return new Promise(resolve => {
      settle = resolve
      loadDialog().then(
        ({ showDialog, closeDialog }) => {
          if (settle !== resolve) return
          closeBox = closeDialog
          const answered = (answer?: string) => {
            if (settle === resolve) end(answer === 'confirm')
          }
          showDialog({
            title,
            className,
            message: $t(message),
            showCancelButton: cancel,
            confirmButtonText: $t('jux.105044'),
            cancelButtonText: $t('jux.105041'),
            closeOnPopstate: false,
            closeOnClickOverlay: false,
          }).then(answered, answered)
        },
        () => {
          if (settle === resolve) end(!cancel)
        },
      )
    })
  }

  function close() {
    closeBox?.()
    end(false)
  }

  /** For `closeFirst` of `useAskedLeave`: a step back declines what may be declined, and takes note of all else. */
  function takeBack(): boolean {
    if (!settle) return false
    const answer = settle
    const agreed = !isDeclinable
    closeBox?.()
    settle = closeBox = undefined
    // The refused step back has to be undone first: what follows may be another one.
    setTimeout(() => answer(agreed), 100)
    return true
  }

  onDeactivated(close)
  onBeforeUnmount(close)
  return { askAgain, takeBack }
}
