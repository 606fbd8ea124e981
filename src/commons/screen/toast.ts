import 'vant/es/toast/style'
import type { ToastPosition } from 'vant'
import { errorCodeOf } from '../network/http'
import { $t } from '../texts/i18n'

const load = () => import('vant/es/toast/function-call')

/** Not needed by the first screen, but at hand when the network goes: that is when messages are due. */
export const prepareToasts = () => { window.setTimeout(() => { load().catch(() => {}) }, 3000) }

export const toast = (message: string, position: ToastPosition = 'bottom', duration = 2000) => {
  if (message) void load().then(({ showToast }) => showToast({ message, position, duration, wordBreak: 'normal' }), () => console.warn(message))
}

/** Shows the text of a failed request's code. A code without a text stays silent, unless a fallback is given. */
export function toastError(failure: unknown, duration = 2000, fallback = '') {
  const texts = $t('errorCodeStrings') as Record<string, string>
  toast(texts[errorCodeOf(failure)] ?? fallback, 'bottom', duration)
}
