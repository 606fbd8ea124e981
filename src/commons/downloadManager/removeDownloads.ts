import { watch } from 'vue'
import { rootVm } from '../root'
import { dl } from '../settings'
import { forgetOffcsPlace } from '../utils/dbUtils/offcs'
import { deleteOffksInfo } from '../utils/dbUtils/offks'
import { persisnceDownloadInfo } from '.'
import { deleteFile, getDownloadPath } from './localFiles'
import { taskKey, type DownloadTask } from './task'

/** A shell that never tells of the end isn't waited for. */
const patience = 10_000

/** A transfer that was stopped still writes what it has. */
async function untilLineIsFree() {
  const { download } = rootVm.$store.state
  const isFree = () =>
    !download.downLoadingStatus || Object.values(download.downloadListInfo).some(task => task?.status === dl.doing)
  if (isFree()) return
  await new Promise<void>(resolve => {
    const end = () => {
      clearTimeout(timer)
      stop()
      resolve()
    }
    const timer = setTimeout(end, patience)
    const stop = watch(
      isFree,
      free => {
        if (free) end()
      },
      { flush: 'sync' },
    )
  })
}

const forgetPlace = ({ type, childId: id, userId }: DownloadTask) =>
  type === dl.dlknowledge
    ? deleteOffksInfo({ id }, userId)
    : forgetOffcsPlace({ id, userId }).catch(error => console.warn('offline place:', error))

/** Takes tasks out of the list, with their files and the places where study would go on. Study that wasn't reported yet stays. */
export async function removeDownloads(tasks: DownloadTask[]) {
  const { state, commit, dispatch } = rootVm.$store
  const keys = tasks.map(taskKey)
  const wasRunning = keys.some(key => state.download.downloadListInfo[key]?.status === dl.doing)
  await Promise.all(keys.map(key => dispatch('pauseDownload', { key })))
  await untilLineIsFree()
  // Somebody else may have signed in meanwhile: the saved list is theirs as well.
  const known = keys.filter(key => state.download.downloadListInfo[key])
  if (!known.length) return
  const paths = new Set(tasks.map(getDownloadPath))
  commit('DEL_DOWNLOAD_INFO', known)
  persisnceDownloadInfo(state.download.downloadListInfo)
  for (const task of Object.values(state.download.downloadListInfo)) if (task) paths.delete(getDownloadPath(task))
  await Promise.all([...[...paths].map(deleteFile), ...tasks.map(forgetPlace)])
  if (wasRunning && rootVm.isWifiNetwork) void dispatch('autoStartNextTask')
}
