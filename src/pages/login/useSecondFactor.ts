/*
 * Runs the second step of a login, from the server's challenge to the entry into the app.
 * `challenge` stores the answer and the login data and opens the popup;
 * `submitSecondaryVerification` sends the input along with both, then closes the popup and calls
 * `enter`. `sendSecondCode` may come in between and starts the popup's countdown. A refusal leaves
 * the popup and its data in place, so the member can try again.
 */
import { ref } from 'vue'
import type { LoginChallenge, LoginForm, SecondFactor } from '@/apis/login'
import { rootVm } from '@/commons/root'
import { showLoader } from '@/commons/screen/behindLoader'
import { hereNow } from '@/commons/screen/stillHere'
import { toast, toastError } from '@/commons/screen/toast'
import { storage } from '@/commons/storage'
import { $t } from '@/commons/texts/i18n'
import { store } from '@/store'
import { dMsgCodeValidator, pwdValidator, sendCode } from './loginForm'

/** A login that the server wants proven a second time, by a code or the password. `typed` is whom the form names, `enter` the step after every login. */
export function useSecondFactor(typed: () => Pick<LoginForm, 'username' | 'company_name'>, enter: () => Promise<void>) {
  const loginData = ref<Partial<LoginForm>>({})
  const showSecondaryVerificationPop = ref(false)
  const secondaryVerificationData = ref<Partial<LoginChallenge>>({})
  const secondaryVerificationErr = ref(false)
  const secondaryVerificationPop = ref<{ turnOnTimer: (seconds: number) => void }>()
  const isWeChatSecondary = ref(false)

  /** Without a form the challenge came from the messenger or the camera. */
  function challenge(answer: LoginChallenge, form?: LoginForm, known: Partial<LoginForm> = {}) {
    secondaryVerificationData.value = answer
    loginData.value = form ?? known
    // Remembered apart from the data, because `known` may fill `loginData` even when no form was
    // used.
    isWeChatSecondary.value = !form
    secondaryVerificationErr.value = false
    showSecondaryVerificationPop.value = true
  }

  async function sendSecondCode() {
    const sent = await sendCode({
      ...typed(),
      factorMark: secondaryVerificationData.value.factorMark,
      factorLogin: true,
    })
    if (!sent) return
    // The popup may be gone by now, and a missing time counts as 0 seconds.
    secondaryVerificationPop.value?.turnOnTimer(sent.time ?? 0)
    toast(sent.notice, 'bottom', 3000)
  }

  function switchSecondaryVerificationPop(shown: boolean) {
    showSecondaryVerificationPop.value = shown
    // Closing forgets the login data, so what was typed doesn't outlast the popup.
    if (!shown) loginData.value = {}
  }

  async function submitSecondaryVerification(input: string) {
    if (rootVm.loaded) return
    const { factorMark = '', factorType = '0' } = secondaryVerificationData.value
    // A challenge without a type counts as '0' and asks for the code; any other type asks for the
    // password.
    const byCode = factorType === '0'
    if (!(byCode ? dMsgCodeValidator(input) : pwdValidator(input))) return
    // The input goes under one name only: with type '0' an input of 1234 is sent as
    // `dynamicPassword`, else as `pword`.
    const params: SecondFactor = { factorMark, factorType, [byCode ? 'dynamicPassword' : 'pword']: input }
    secondaryVerificationErr.value = false
    const here = hereNow()
    const hideLoader = showLoader()
    try {
      await store.dispatch('doSecondaryLoginAction', { params, loginData: loginData.value })
      if (!here()) return
      // Must come after the dispatch, since closing empties the `loginData` that the request
      // carries.
      switchSecondaryVerificationPop(false)
      // Only a login by form drops these two stored values; one without a form leaves them alone.
      if (!isWeChatSecondary.value) ['recognition_companyName', 'congnition_login_type'].forEach(storage.remove)
      // Awaited inside the `try`, so a failure on entering is also told by the catch, though the
      // popup is closed by then.
      await enter()
    } catch (failure) {
      if (!here()) return
      secondaryVerificationErr.value = true
      toastError(failure, 3000, $t('errorCodeStrings')[3])
    } finally {
      // Runs on the early returns above too, so the loader doesn't stay when the member has gone
      // on.
      hideLoader()
    }
  }

  return {
    showSecondaryVerificationPop,
    secondaryVerificationData,
    secondaryVerificationErr,
    secondaryVerificationPop,
    challenge,
    sendSecondCode,
    switchSecondaryVerificationPop,
    submitSecondaryVerification,
  }
}
