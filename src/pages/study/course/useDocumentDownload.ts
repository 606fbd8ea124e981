import { ref } from 'vue'
import type { Section } from '@/apis/course-study/types'
import { toast } from '@/commons/screen/toast'
import { taskKey } from '@/commons/downloadManager/task'
import { $t } from '@/commons/texts/i18n'
import { storage } from '@/commons/storage'
import { rootVm } from '@/commons/root'
import { confirmBox } from '@/commons/screen/confirmBox'
import { tipsMap } from '@/mapper/study'
import { store } from '@/store'

/** Downloads one document that is about to be read. `docDownloadID` is the task to follow. */
export function useDocumentDownload() {
  const docDownloadID = ref('')

  async function downloadBusiness(section: Section) {
    const { download } = await import('./downloads')
    store.commit('SET_SINGLE_DOWNLOAD', true)
    const task = await download(section)
    docDownloadID.value = taskKey(task as Parameters<typeof taskKey>[0])
  }

  async function downloadDoc(section: Section) {
    if (!rootVm.isWifiNetwork) {
      const agreed = await confirmBox({ title: $t(tipsMap.title), message: $t(tipsMap.msg2), confirmText: $t('jux.105045') as string })
      if (!agreed) return
      storage.set('auto_data_tip', 'false')
    }
    await downloadBusiness(section)
    toast($t('jux.103339') as string, 'bottom', 500)
  }

  return { docDownloadID, downloadDoc }
}
