import type { Module } from 'vuex'
import { getAppSettings, getPasswordReminder, getStartImage, type AppSettings } from '@/apis/home'
import { confirmBox } from '@/commons/screen/confirmBox'
import { getModuleCoverUrl } from '@/commons/files/covers'
import { $t } from '@/commons/texts/i18n'
import { rootVm } from '@/commons/root'
import { saveSkin } from '@/commons/screen/skin'
import { storage, storageKeys } from '@/commons/storage'
import type { RootState } from '..'

declare module '@/commons/storeTypes' {
  interface Actions {
    getSettingConfig: (payload: { id: string }) => Promise<AppSettings>
    /** Asks a member whose password has grown old for a new one. */
    getPswUpdateWindow: () => Promise<void>
    sysSaveStartImg: (payload?: { vm?: unknown }) => Promise<void>
  }
}

/** What a home loads of the company's settings, beside its own content. */
export const appSettings: Module<object, RootState> = {
  actions: {
    async getSettingConfig({ rootState }, { id }: { id: string }) {
      const settings = await getAppSettings(id)
      const { androidSchema, iosSchema, skin } = settings
      rootState.sys.appSetingConfig = { androidSchema, iosSchema }
      if (skin?.themeColor) saveSkin(skin)
      return settings
    },
    async getPswUpdateWindow() {
      const { due } = await getPasswordReminder()
      if (due && await confirmBox({ message: $t('shellStrings.passwordDue'), confirmText: $t('shellStrings.changePassword') })) await rootVm.$router.push('/setting/password')
    },
    async sysSaveStartImg() {
      const { path } = await getStartImage()
      if (path) storage.set(storageKeys.startImage, getModuleCoverUrl(path))
      else storage.remove(storageKeys.startImage)
    },
  },
}
