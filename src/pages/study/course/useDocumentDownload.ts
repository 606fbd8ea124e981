/*
 * Fetches a document, asking first when the phone isn't on wifi, and lets the page follow it
 * through `downloaded`.
 */
import { shallowRef } from 'vue'
import type { Section } from '@/apis/course-study/types'
import { $t } from '@/commons/texts/i18n'
import { storage } from '@/commons/storage'
import { rootVm } from '@/commons/root'
import { confirmBox } from '@/commons/screen/confirmBox'
import { tipsMap } from '@/mapper/study'
import { store } from '@/store'

/** Downloads a document that is about to be read; `downloaded` is the one on its way. */
export function useDocumentDownload() {
  const downloaded = shallowRef<Section>()

  async function downloadBusiness(section: Section) {
    const { download } = await import('./downloads')
    store.commit('SET_SINGLE_DOWNLOAD', true)
    downloaded.value = section
    await download(section)
  }

  async function downloadDoc(section: Section) {
    if (!rootVm.isWifiNetwork) {
      const agreed = await confirmBox({
        title: $t(tipsMap.title),
        message: $t(tipsMap.msg2),
        confirmText: $t('jux.105045') as string,
      })
      // A refusal ends quietly: nothing is downloaded, yet the promise resolves just as it does
      // after a download.
      if (!agreed) return
      storage.set('auto_data_tip', 'false')
    }
    try {
      await downloadBusiness(section)
    } catch (failure) {
      // Cleared so that the page doesn't go on showing a document that failed; the failure itself
      // still reaches the caller.
      downloaded.value = undefined
      throw failure
    }
  }

  return { downloaded, downloadDoc }
}
