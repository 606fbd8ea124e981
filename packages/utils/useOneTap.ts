import { getCurrentInstance } from 'vue'
import { showToast } from 'vant/es/toast/function-call'
import 'vant/es/toast/style/index'

const patience = 8000

/**
 * Follows one tap at a time: shows that it was taken, and tells a failure on the way. What takes too long holds up no other tap;
 * it may still open, unless one has gone on.
 */
export function useOneTap() {
  const { $root, $t } = getCurrentInstance()!.proxy!
  let busy: symbol | undefined
  return async (run: () => unknown) => {
    if (busy) return
    const own = busy = $root.opening = Symbol('tap')
    const isShown = () => $root.opening === own
    const end = () => {
      if (busy === own) busy = undefined
      if (isShown()) $root.opening = undefined
    }
    const slow = setTimeout(() => {
      if (isShown()) showToast($t('componentsStrings.slowNetwork'))
      end()
    }, patience)
    try { await run() } catch { showToast($t('errorCodeStrings')[3]) } finally {
      clearTimeout(slow)
      end()
    }
  }
}
