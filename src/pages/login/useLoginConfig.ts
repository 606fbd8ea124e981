/*
 * Loads a company's settings for the login page and turns them into the refs that the page shows.
 * `websiteHost` asks for each key in `readers` at the same time, parses the answer and hands it to
 * that key's reader, which writes to the shared `state` or to the store. The answers may come in
 * any order, so a reader can't count on another having run.
 */
import { reactive, toRefs } from 'vue'
import type { ConfigEntry } from '@/apis/login'
import { tryJson } from '@/commons/network/json'
import { rootVm } from '@/commons/root'
import { storage } from '@/commons/storage'
import { store } from '@/store'
import type { AgreementSettings } from '@/store/modules/home'
import { inOrder, loginModes, type LoginPageConfig } from './loginModes'

/** What the company has decided about its login page. Whatever can't be read keeps its default. */
export function useLoginConfig() {
  const state = reactive({
    displayDynamic: true,
    loginTypeSwitch: false,
    displayList: inOrder(true),
    accountLoginCaptcha: 0,
    dynamic_pwd_switch: false,
    user_register_switch: false,
    isEnglish: false,
    isShowFaceBtn: false,
    isShowWeChatLoginBtn: false,
    isRuleConfigLoaded: false,
  })

  // A refused request ends quietly here, so it doesn't make the `Promise.all` in `websiteHost`
  // reject for the other keys.
  const getWebConfByKey = (query: string, callback: (entry: ConfigEntry) => void) =>
    store.dispatch('getWebConfByKeyAction', query).then(
      ({ body }) => {
        if (body?.value) callback(body)
      },
      () => {
        /* defaults stay */
      },
    )

  function applyPageConfig(config: LoginPageConfig) {
    storage.set('showWeChatLogin', String(config.weChatLogin))
    storage.set('useThirdAuth', config.thirdOauth || '')
    if (!rootVm.isWechat) {
      // `||=` only ever switches a button on: once shown, a later config with another value
      // doesn't hide it.
      state.isShowFaceBtn ||= Number(config.faceValue) === 1
      state.isShowWeChatLoginBtn ||= Number(config.weChatLogin) === 1
    }
    // With `mobileValue` 1 and `accountValue` 0, for example, only the code is offered:
    // `loginTypeSwitch` and `displayDynamic` are both false and the code comes first in the list.
    Object.assign(state, loginModes(config), { isRuleConfigLoaded: true })
  }

  // A key here is also the name in the query, so a new setting needs just one more entry.
  const readers: Record<string, (value: any) => void> = {
    REGISTER_CONFIG: ({ user_register }) =>
      Object.assign(state, { user_register_switch: Number(user_register) === 1, isRuleConfigLoaded: true }),
    SETTING_LANGUAGE: ({ switchLanguage }) => {
      state.isEnglish ||= Number(switchLanguage) === 1
    },
    DYNAMIC_PASSWORD_CONFIG: value =>
      Object.assign(state, { dynamic_pwd_switch: parseInt(value) === 1, isRuleConfigLoaded: true }),
    ACCOUNT_LOGIN_CAPTCHA: value => {
      state.accountLoginCaptcha = parseInt(value) === 1 ? 1 : 0
    },
    LOGIN_PAGE_CONFIG: applyPageConfig,
    AGREEMENT_RULE: (value: AgreementSettings) => store.commit('SET_AGENCY_CONFIG', value),
  }

  const websiteHost = (orgId: string) =>
    Promise.all(
      Object.entries(readers).map(([key, read]) =>
        getWebConfByKey(`${key}&organizationId=${orgId}`, ({ value }) => {
          const parsed = tryJson<unknown>(value, undefined)
          // Compared with undefined because values such as 0 or false are readable settings and
          // must reach their reader.
          if (parsed !== undefined) read(parsed)
        }),
      ),
    )

  // `toRefs` keeps each value tied to `state`; spreading `state` itself would hand out values that
  // no longer change.
  return { ...toRefs(state), websiteHost }
}
