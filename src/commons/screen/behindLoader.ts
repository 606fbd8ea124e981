import { $t } from '@/commons/texts/i18n'
import { rootVm } from '@/commons/root'
import type { StillHere } from '@/commons/screen/stillHere'
import { toastError } from '@/commons/screen/toast'

let shownLast: object | undefined

/** Shows the full-screen loader until the returned function is called, or the page is left. A newer loader stays. */
export function showLoader() {
  const own = (shownLast = {})
  rootVm.loaded = true
  return () => {
    if (own === shownLast) endLoader()
  }
}

/** What a page waits for doesn't hold up the next one. */
export function endLoader() {
  shownLast = undefined
  rootVm.loaded = false
}

/** Runs a request behind the full-screen loader. A failure is told, and gives nothing. With `here` it is told only to who has stayed: for what a page loads. */
export async function behindLoader<T>(
  run: () => Promise<T>,
  failed: string = $t('errorCodeStrings')[3],
  here: StillHere = () => true,
): Promise<T | undefined> {
  const hideLoader = showLoader()
  try {
    return await run()
  } catch (failure) {
    if (here()) toastError(failure, 2000, failed)
  } finally {
    hideLoader()
  }
}
