/*
 * Shows one message box at a time and lets the page close it from outside. `close` is set before
 * the dialog code has loaded, so `closeBox` also ends a box that isn't drawn yet, and the waiting
 * caller gets 'closed'. Unmounting the component closes an open box too.
 */
import { onBeforeUnmount } from 'vue'
import type { DialogOptions } from 'vant'
import { loadDialog } from '@/commons/screen/confirmBox'

type Outcome = 'confirm' | 'cancel' | 'closed'

/** Message boxes that a back navigation closes, and nothing else. */
export function useNotedBox() {
  let close: (() => void) | undefined

  function show(options: DialogOptions): Promise<Outcome> {
    close?.()
    return new Promise(resolve => {
      const end = (outcome: Outcome) => {
        // The first outcome wins: closing a box may settle its dialog promise as well, and by then
        // `close` no longer points here.
        if (close !== closeThis) return
        close = undefined
        resolve(outcome)
      }
      const closeThis = () => {
        end('closed')
        void dialog.then(({ closeDialog }) => closeDialog())
      }
      close = closeThis
      const dialog = loadDialog()
      dialog.then(({ showDialog }) => {
        // A box that was closed or replaced while the dialog code loaded is not shown at all.
        if (close === closeThis) void showDialog({ closeOnPopstate: false, closeOnClickOverlay: false, ...options }).then(() => end('confirm'), () => end('cancel'))
      }, () => end('closed'))
    })
  }

  /** True when there was one. */
  function closeBox() {
    const wasOpen = Boolean(close)
    close?.()
    return wasOpen
  }
  onBeforeUnmount(closeBox)

  return { show, closeBox }
}
