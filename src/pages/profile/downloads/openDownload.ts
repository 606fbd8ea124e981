/*
 * Sends a finished download to the offline page by its task key; for any other status it shows a
 * toast and stays put.
 */
import { taskKey, type DownloadTask } from '@/commons/downloadManager/task'
import { rootVm } from '@/commons/root'
import { toast } from '@/commons/screen/toast'
import { dl } from '@/commons/settings'
import { $t } from '@/commons/texts/i18n'

/** Half a film is no film. */
export function openDownload(task: DownloadTask) {
  if (task.status !== dl.finish) return toast($t('profileStrings.dlNotYet'))
  void rootVm.$router.push({ name: 'profile-offline', params: { key: taskKey(task) } })
}
