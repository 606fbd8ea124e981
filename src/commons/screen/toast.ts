import 'vant/es/toast/style'
import type { ToastPosition } from 'vant'
import { errorCodeOf, type Answer } from '../network/http'
import { $t } from '../texts/i18n'

const load = () => import('vant/es/toast/function-call')

/** Not needed by the first screen. Toasts are at hand when the network goes: that is when messages are due. */
export const prepareControls = () => {
  window.setTimeout(() => {
    Promise.all([load(), import('../texts/controlTexts')]).catch(() => {})
  }, 3000)
}

export const toast = (message: string, position: ToastPosition = 'bottom', duration = 2000) => {
  if (message)
    void load().then(
      ({ showToast }) => showToast({ message, position, duration, wordBreak: 'normal' }),
      () => console.warn(message),
    )
}

/** What to say of a failed request. Who passes an empty fallback stays silent about a code that has no text. */
export function failureText(failure: unknown, fallback?: string): string {
  const texts = $t('errorCodeStrings') as Record<string, string>
  const code = errorCodeOf(failure)
  if (texts[code]) return texts[code]
  // The general words would hide that only the network is missing.
  if ((fallback && fallback !== texts[3]) || (code && fallback === '')) return fallback
  const { status } = (failure ?? {}) as Partial<Answer>
  if (status === 404) return $t('componentsStrings.noResources')
  return status === 0 ? $t('componentsStrings.noAnswer') : texts[3]
}

export const toastError = (failure: unknown, duration = 2000, fallback?: string) =>
  toast(failureText(failure, fallback), 'bottom', duration)

/** For an answer to something that may have been deleted meanwhile: another try won't help then. */
export const toastNotSent = (failure: unknown, duration: number, fallback: string) =>
  toastError(
    failure,
    duration,
    (failure as Partial<Answer> | undefined)?.status === 404 ? $t('componentsStrings.noResources') : fallback,
  )
