import type { RouteLocationNormalized } from 'vue-router'
import '@/locales/lives'
import type { LiveDetail } from '@/apis/live/types'
import { toast, toastError } from '@/commons/screen/toast'
import { staysBefore } from '@/commons/screen/wayBack'
import { $t } from '@/commons/texts/i18n'
import { store } from '@/store'

let loaded: LiveDetail | undefined

/** What is to be changed is there before its page opens; without it one stays where one is, or comes home. */
export async function checkEditing(to: RouteLocationNormalized, from: RouteLocationNormalized) {
  const { type, id } = to.params
  if (type !== 'edit') return
  try {
    loaded = await store.dispatch('getGenseeDetailDatas', { id: String(id) })
    if (loaded) return
    toast($t('errorCodeStrings')[30117])
  } catch (failure) {
    toastError(failure)
  }
  return staysBefore(to, from) ? false : '/home'
}
export const takeRecord = (id: string) => (String(loaded?.id) === id ? loaded : undefined)
