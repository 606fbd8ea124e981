import type { RouteLocationNormalized } from 'vue-router'
import '@/locales/lives'
import type { LiveDetail } from '@/apis/live/types'
import { toast, toastError } from '@/commons/screen/toast'
import { isWayBack } from '@/commons/screen/wayBack'
import { $t } from '@/commons/texts/i18n'
import { store } from '@/store'

let loaded: LiveDetail | undefined

/** What is to be changed is there before its page opens; without it one stays where one is. */
export async function checkEditing(to: RouteLocationNormalized) {
  const { type, id } = to.params
  if (type !== 'edit') return
  try {
    loaded = await store.dispatch('getGenseeDetailDatas', { id: String(id) })
    if (loaded) return
    toast($t('errorCodeStrings')[30117])
  } catch (failure) { toastError(failure) }
  return isWayBack(to) ? '/home' : false
}
export const takeRecord = (id: string) => (String(loaded?.id) === id ? loaded : undefined)
