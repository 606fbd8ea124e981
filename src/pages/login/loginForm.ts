/** What the login form and its second factor have in common. */
import { toast, toastError } from '@/commons/screen/toast'
import { showLoader } from '@/commons/screen/behindLoader'
import { hereNow } from '@/commons/screen/stillHere'
import { $t } from '@/commons/texts/i18n'
import { store } from '@/store'
import type { DynamicPwdRequest } from '@/apis/login'

export const refuse = (text: string) => {
  toast($t(text), 'bottom', 3000)
  return false
}
export const pwdValidator = (text: string) => Boolean(text) || refuse('sysStrings.loginPasswordRequi')
export const dMsgCodeValidator = (text: string) => Boolean(text) || refuse('sysStrings.loginCodeRequi')

/** Has a code sent to the member's phone: what to say of it, and the seconds until another may be asked for. A failure is told here. */
export async function sendCode(request: DynamicPwdRequest): Promise<{ notice: string; time?: number } | undefined> {
  const here = hereNow()
  const hideLoader = showLoader()
  try {
    const { ok, body } = await store.dispatch('getDynamicPwdAction', request)
    if (ok && here())
      return { notice: $t('sysStrings.loginNotPhonePwdSuccess') + (body.phoneNumber ?? ''), time: body.time }
  } catch (failure) {
    if (here()) toastError(failure, 3000, '')
  } finally {
    hideLoader()
  }
}
