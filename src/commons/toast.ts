import { showToast } from 'vant/es/toast/function-call'
import 'vant/es/toast/style'
import type { ToastPosition } from 'vant'
import { errorCodeOf } from './http'
import { $t } from './i18n'

export const toast = (message: string, position: ToastPosition = 'bottom', duration = 2000) => {
  if (message) showToast({ message, position, duration, wordBreak: 'normal' })
}

/** Shows the text of a failed request's code. A code without a text stays silent, unless a fallback is given. */
export function toastError(failure: unknown, duration = 2000, fallback = '') {
  const texts = $t('errorCodeStrings') as Record<string, string>
  toast(texts[errorCodeOf(failure)] ?? fallback, 'bottom', duration)
}
