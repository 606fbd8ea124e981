import { watch } from 'vue'
import '@/locales/downloads'
import { loadEngine } from '../utils/dbUtils/engine'
import { $t } from '../texts/i18n'
import { initTransfer, startTransfer } from '../plugin/files'
import { rootVm } from '../root'
import { dl } from '../settings'
import { storage } from '../storage'
import { toast } from '../screen/toast'
import { saveNativeCache } from '../session/token'
import { findFile, fromCdn, getDownloadPath, ownFileName, pathForShell } from './localFiles'
import { prepareOfflineScreens } from './offlineScreens'
import { taskKey, type DownloadTask } from './task'

export { deleteDownloadFile, getDownloadPath, getLocalDirectorySize, openLocalFile } from './localFiles'
export { removeDownloads } from './removeDownloads'
export { simpleDownload } from './simpleDownload'
export type { DownloadTask } from './task'

type TaskList = Record<string, DownloadTask>

/** Keeps the download list for the next start. */
export function persisnceDownloadInfo(list: TaskList) {
  storage.set(dl.dbTag, JSON.stringify(Object.fromEntries(Object.entries(list).filter(([, task]) => task))))
  saveNativeCache()
}

const persist = () => persisnceDownloadInfo(rootVm.$store.state.download.downloadListInfo)

/** Offline study is recorded without a network, when the database's engine and the screens could not be fetched any more. */
function prepareOfflineStudy() {
  loadEngine().catch(error => console.warn('offline study:', error))
  prepareOfflineScreens()
}

/** Loads the saved list. What this page knows already is newer; a transfer that ran when the app closed waits now. */
export function getDBDownloadInfo(_vm?: unknown) {
  const { state, commit } = rootVm.$store
  const saved = Object.entries(storage.json<TaskList>(dl.dbTag) ?? {})
  if (saved.length) prepareOfflineStudy()
  for (const [key, task] of saved) {
    if (!task || state.download.downloadListInfo[key]) continue
    commit('ADD_DOWNLOAD_INFO', { section: { ...task, status: task.status === dl.finish ? dl.finish : dl.waiting } })
  }
}

/** Encodes what is no address character, but leaves codes that are there already. */
const encodeAddress = (url: string) => encodeURI(url).replace(/%25([\da-f]{2})/gi, '%$1')

function stopNetworkWatch() {
  const { state, commit } = rootVm.$store
  state.download.networkWatch?.()
  commit('SET_NETWORK_WATCH', undefined)
}

function watchNetwork(vm: unknown) {
  const { state, commit, dispatch } = rootVm.$store
  if (state.download.networkWatch) return
  commit(
    'SET_NETWORK_WATCH',
    watch(
      () => rootVm.isWifiNetwork,
      wifi => {
        if (!wifi) void dispatch('pauseAllDownload', { vm })
      },
    ),
  )
}

/** After a sign-out the list is empty until the next login: saving it would lose the one that is kept. */
const isForgotten = (key: string) => !rootVm.$store.state.download.downloadListInfo[key]

function finish(key: string, vm: unknown) {
  const { commit, dispatch } = rootVm.$store
  if (isForgotten(key)) return
  commit('UPDATE_DOWNLOAD_STATUS', { key, status: dl.finish })
  persist()
  void dispatch('autoStartNextTask', { vm })
}

function fail(key: string, vm: unknown, error: ShellTransferError) {
  const { state, commit, dispatch } = rootVm.$store
  // Not the source: its address may carry the login.
  console.info('download:', error?.target, error?.code)
  // A transfer that was paused ends with an error, too.
  if (state.download.downloadListInfo[key]?.status !== dl.doing) return
  void dispatch('pauseDownload', { key, vm })
  Object.assign(vm ?? {}, { start: false })
  commit('DOWN_LOAD_FAILED', { key })
}

/** A paused transfer takes a moment to end, and a single file isn't in the list: nothing else would start what waits for them. */
function followWhenFree(key: string, vm: unknown) {
  const { state, dispatch } = rootVm.$store
  const wifi = rootVm.isWifiNetwork
  watch(
    () => state.download.downLoadingStatus,
    () => {
      if (rootVm.isWifiNetwork === wifi) void dispatch('resumeDownload', { key, vm })
    },
    { once: true },
  )
}

/** Transfers one task, or lets it wait while another transfer runs. */
export function multiDownloader(task: DownloadTask, vm?: unknown) {
  const { state, commit } = rootVm.$store
  const { downloadListInfo, downLoadingStatus } = state.download
  const key = taskKey(task)
  if (downloadListInfo[key]?.status === dl.doing) return
  const section = { ...task, url: fromCdn(task.url) }
  if (downLoadingStatus) {
    commit('ADD_DOWNLOAD_INFO', { section: { ...section, status: dl.waiting } })
    if (!Object.values(downloadListInfo).some(other => other?.status === dl.doing)) followWhenFree(key, vm)
    return persist()
  }
  const transfer = initTransfer()
  if (!transfer) return
  transfer.onprogress = ({ lengthComputable, loaded }) => {
    if (lengthComputable) commit('UPDATE_DOWNLOAD_PROGRESS', { key, progress: loaded })
  }
  commit('ADD_DOWNLOAD_INFO', { section: { ...section, status: dl.doing }, fileTransfer: transfer })
  persist()
  prepareOfflineStudy()
  watchNetwork(vm)
  const source = JSON.stringify({ source: encodeAddress(section.url), startPos: task.start })
  startTransfer(transfer, source, pathForShell(getDownloadPath(section)), task.start)
    ?.finally(stopNetworkWatch)
    .then(
      () => finish(key, vm),
      error => fail(key, vm, error),
    )
}

/** Starts or resumes a task behind the bytes that the phone has already. */
export async function startDownload(task: DownloadTask, vm?: unknown) {
  const { state, commit } = rootVm.$store
  if (task.type !== dl.dlcourse) toast($t('commonsStrings.settingsdownloaded'), 'bottom', 500)
  getDBDownloadInfo()
  if (state.download.downloadListInfo[taskKey(task)]?.status === dl.doing) return
  const section = { ...task, fileName: task.fileName ?? ownFileName(task), status: dl.waiting }
  // At once: another file of the same name may be asked for in the same moment.
  commit('ADD_DOWNLOAD_INFO', { section })
  const present = (await findFile(getDownloadPath(section)))?.size ?? 0
  if (isForgotten(taskKey(task))) return
  if (task.total && present === task.total) {
    commit('UPDATE_DOWNLOAD_PROGRESS', { key: taskKey(task), progress: present })
    return finish(taskKey(task), vm)
  }
  // Larger than the source: not a part of it.
  const start = task.total && present > task.total ? 0 : present
  multiDownloader({ ...section, progress: start, start }, vm)
}
