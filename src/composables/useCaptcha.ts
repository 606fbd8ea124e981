/*
 * Builds the address of a captcha picture for a fresh or a given key, and clears the typed text
 * with each change, since it was read in the old picture.
 */
import { ref } from 'vue'
import { loginAPI } from '@/api/login'
import { getLocalBackendUrl, settings } from '@/commons/settings'
import { storage, storageKeys } from '@/commons/storage'
import { joinUrl, toQuery } from '@/commons/network/url'

function captchaAddress() {
  const root = window._app_url_temp_root
  if (!root) return joinUrl(getLocalBackendUrl(), loginAPI.captchaUrl)
  // Keeps what follows the first '/api/': '/x/api/pic' gives 'pic'. captchaUrl has to contain that
  // part.
  const path = loginAPI.captchaUrl.slice(loginAPI.captchaUrl.indexOf('/api/') + '/api/'.length)
  return joinUrl(root, `${settings().global.appVersion}/oauth/api/${path}`)
}

/** A captcha picture, the key that it belongs to, and what the user read in it. */
export function useCaptcha() {
  const captcha = ref('')
  const captchaUrl = ref('')
  const captchaKeyValue = ref('')

  function changeCaptchaKey(key: string) {
    captcha.value = ''
    captchaKeyValue.value = key
    // rid changes with the time, so asking again with the same key still gives a new address.
    captchaUrl.value = `${captchaAddress()}?${toQuery({ rid: Date.now(), organization_id: storage.get(storageKeys.organizationId) ?? '', captchaKey: key || undefined })}`
  }
  const changeCaptcha = () => changeCaptchaKey(Date.now().toString(36) + Math.random().toString(36).slice(2))

  return { captcha, captchaUrl, captchaKeyValue, changeCaptcha, changeCaptchaKey }
}
