import { getCurrentInstance } from 'vue'
import { showToast } from 'vant/es/toast/function-call'
import 'vant/es/toast/style/index'

const patience = 8000

/**
 * Follows one tap at a time: shows that it was taken, and tells a failure on the way. What takes too long holds up no other tap;
 * it may still open, unless one has gone on: late steps ask `here()`.
 */
export function useOneTap() {
  const { $root, $t } = getCurrentInstance()!.proxy!
  let own: symbol | undefined
  return async (run: (here: () => boolean) => unknown) => {
    // The sign goes with the page.
    if (own && $root.opening === own) return
    const tap = (own = $root.opening = Symbol('tap'))
    const isHere = $root.hereNow()
    const end = () => {
      if ($root.opening === tap) $root.opening = undefined
    }
    const slow = setTimeout(() => {
      if ($root.opening === tap) showToast($t('componentsStrings.slowNetwork'))
      end()
    }, patience)
    try {
      await run($root.openingNow())
    } catch {
      if (isHere()) showToast($t('errorCodeStrings')[3])
    } finally {
      clearTimeout(slow)
      end()
    }
  }
}

const steps = ['push', 'dispatch', 'openOutside', 'tell', 'explain', 'gone']

/** What a host does late for a tap, it does only while somebody waits for it. */
export const hostOfTap = <Host extends object>(host: Host, here: () => boolean) =>
  Object.fromEntries(
    Object.entries(host).map(([name, run]) => [
      name,
      steps.includes(name) ? async (...args: unknown[]) => (here() ? run(...args) : undefined) : run,
    ]),
  ) as Host
