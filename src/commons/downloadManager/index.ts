import { watch } from 'vue'
import '@/locales/downloads'
import { $t } from '../i18n'
import { initTransfer, startTransfer } from '../plugin/files'
import { rootVm } from '../root'
import { dl, getLocalBackendUrl } from '../settings'
import { storage } from '../storage'
import { toast } from '../toast'
import { saveNativeCache } from '../token'
import { findFile, getDownloadPath, pathForShell } from './localFiles'
import { taskKey, type DownloadTask } from './task'

export { deleteDownloadFile, getDownloadPath, getLocalDirectorySize, openLocalFile } from './localFiles'
export { simpleDownload } from './simpleDownload'
export type { DownloadTask } from './task'

type TaskList = Record<string, DownloadTask>

/** Keeps the download list for the next start. */
export function persisnceDownloadInfo(list: TaskList) {
  storage.set(dl.dbTag, JSON.stringify(Object.fromEntries(Object.entries(list).filter(([, task]) => task))))
  saveNativeCache()
}

const persist = () => persisnceDownloadInfo(rootVm.$store.state.download.downloadListInfo)

/** Offline study is recorded without a network, when the database's engine could not be fetched any more. */
const prepareOfflineStudy = () => {
  import('../dbUtils/engine').then(({ loadEngine }) => loadEngine()).catch(error => console.warn('offline study:', error))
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

const isMedia = (url: string) => /\.mp[34]/.test(url)

function fromCdn(url: string) {
  const cdn = rootVm.global.cdnPreviewAddress.replace(/\/+$/, '')
  // The CDN may lie below the backend root: a task that is resumed has its address already.
  return cdn && isMedia(url) && !url.startsWith(cdn) ? url.replace(getLocalBackendUrl(), cdn) : url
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
  commit('SET_NETWORK_WATCH', watch(() => rootVm.isWifiNetwork, wifi => { if (!wifi) void dispatch('pauseAllDownload', { vm }) }))
}

function finish(key: string, vm: unknown) {
  const { commit, dispatch } = rootVm.$store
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

/** Transfers one task, or lets it wait while another transfer runs. */
export function multiDownloader(task: DownloadTask, vm?: unknown) {
  const { state, commit } = rootVm.$store
  const key = taskKey(task)
  const section = { ...task, url: fromCdn(task.url) }
  if (state.download.downLoadingStatus) {
    commit('ADD_DOWNLOAD_INFO', { section: { ...section, status: dl.waiting } })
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
    .then(() => finish(key, vm), error => fail(key, vm, error))
}

/** Starts or resumes a task behind the bytes that the phone has already. */
export async function startDownload(task: DownloadTask, vm?: unknown) {
  if (task.type !== dl.dlcourse) toast($t('commonsStrings.settingsdownloaded'), 'bottom', 500)
  const present = (await findFile(getDownloadPath(task)))?.size ?? 0
  if (task.total && present === task.total) {
    rootVm.$store.commit('ADD_DOWNLOAD_INFO', { section: { ...task, progress: present, start: present } })
    return finish(taskKey(task), vm)
  }
  // Larger than the source: not a part of it.
  const start = task.total && present > task.total ? 0 : present
  multiDownloader({ ...task, progress: start, start }, vm)
}
