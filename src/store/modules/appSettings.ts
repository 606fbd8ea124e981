import type { Module } from 'vuex'
import { getAppSettings, getPasswordReminder, getStartImage, type AppSettings, type HomeFirstData } from '@/apis/home'
import { getOwnRules } from '@/apis/system'
import { tryJson } from '@/commons/network/json'
import { confirmBox } from '@/commons/screen/confirmBox'
import { getModuleCoverUrl } from '@/commons/files/covers'
import { $t } from '@/commons/texts/i18n'
import { rootVm } from '@/commons/root'
import { saveSkin } from '@/commons/screen/skin'
import { storage, storageKeys } from '@/commons/storage'
import type { RootState } from '..'
import { locallyKeptRules, ruleKeys } from './ruleKeys'

declare module '@/commons/storeTypes' {
  interface Actions {
    /** `beneath`: what a screen has looked up by itself stands above them. */
    getCompanyRules: (payload?: { beneath: boolean }) => Promise<void>
    /** Rules and skin come with the home. Whoever starts elsewhere gets them there, once. */
    startElsewhere: () => Promise<void>
    getSettingConfig: (payload: { id: string }) => Promise<AppSettings>
    /** Asks a member whose password has grown old for a new one. */
    getPswUpdateWindow: () => Promise<void>
    sysSaveStartImg: (payload?: { vm?: unknown }) => Promise<void>
  }
}

const getLearnPlatform = () => ({ companyId: window.companyId })

/** The login whose rules were asked for last. */
let askedFor: string | undefined

/** What a home loads of the company's settings, beside its own content. */
export const appSettings: Module<object, RootState> = {
  actions: {
    async getCompanyRules({ commit, rootState }, { beneath = false } = {}) {
      askedFor = rootState.login.authorization
      const rules = await getOwnRules({ keys: ruleKeys.join(','), orgId: getLearnPlatform().companyId })
      // What single screens have looked up besides stays known, such as the speeds on offer.
      const others = Object.entries(rootState.sys.ruleConfigAll).filter(([key]) => beneath || !ruleKeys.includes(key))
      commit('SET_RULE_CONFIG_ALL', { ...rules, ...Object.fromEntries(others) })
      commit(
        'SET_LIVE_SWITCH',
        String(tryJson<{ switchOpen?: unknown }>(rules.LIVE_BROADCASE?.value, {}).switchOpen) === '1',
      )
      for (const key of locallyKeptRules) {
        const value = rules[key]?.value
        if (value === undefined) storage.remove(key)
        else storage.set(key, value)
      }
    },
    async startElsewhere({ dispatch, rootState }) {
      if (askedFor === rootState.login.authorization) return
      async function loadSkin() {
        const { global } = rootVm
        global.organization ??= ((await dispatch('getHomeFirst')) as HomeFirstData).organization
        if (global.organization) await dispatch('getSettingConfig', { id: global.organization.id })
      }
      try {
        await Promise.all([dispatch('getCompanyRules', { beneath: true }), loadSkin()])
      } catch (error) {
        console.error('start:', error)
        // The next page asks again.
        askedFor = undefined
      }
    },
    async getSettingConfig({ rootState }, { id }: { id: string }) {
      const settings = await getAppSettings(id)
      const { androidSchema, iosSchema, skin } = settings
      rootState.sys.appSetingConfig = { androidSchema, iosSchema }
      if (skin?.themeColor) saveSkin(skin)
      return settings
    },
    async getPswUpdateWindow() {
      const { due } = await getPasswordReminder()
      if (
        due &&
        (await confirmBox({ message: $t('shellStrings.passwordDue'), confirmText: $t('shellStrings.changePassword') }))
      )
        await rootVm.$router.push('/setting/password')
    },
    async sysSaveStartImg() {
      const { path } = await getStartImage()
      if (path) storage.set(storageKeys.startImage, getModuleCoverUrl(path))
      else storage.remove(storageKeys.startImage)
    },
  },
}
