/*
 * Looks up files and runs resumable downloads through the native shell. The module shares a single
 * transfer object, which `download_initFileTransfer` has to create before a task or a progress
 * listener can use it. Whether a download is running is kept in the store, not here, so each start
 * checks that flag and sets it.
 */
import { isAndroid, isIOS } from '../utils/env'
import { rootVm } from '../root'
import { withShell } from './exec'
import { paramsOf, type PluginTable } from './request'

/** Where downloads lie, with a "/" at the end. */
export function baseDirectory(): string | undefined {
  const files = window.nativeShell?.files
  if (isAndroid) return files?.externalStorageDirectory
  if (isIOS) return files?.documentsDirectory
}

/**
 * Settled only by the shell's answer: outside a shell `withShell` just logs, and the promise stays
 * open.
 */
export const resolveFile = (path: string) =>
  new Promise<ShellEntry>((resolve, reject) => {
    withShell(({ files }) => files.resolve(path, resolve, reject))
  })

let current: ShellTransfer | undefined

export const initTransfer = () => (current = window.nativeShell?.createTransfer())

/** One transfer runs at a time: while another does, or without a transfer object, nothing starts and nothing comes back. */
export function startTransfer(
  transfer: ShellTransfer | undefined,
  source: string,
  target: string,
  start: number,
): Promise<ShellEntry> | undefined {
  const { state, commit } = rootVm.$store
  if (!transfer || state.download.downLoadingStatus) return
  // Set before the transfer begins and cleared in `finally` on success and failure alike, so that
  // a failed download doesn't block the next one.
  commit('SET_LOADER_DL_STATUS', true)
  return new Promise<ShellEntry>((resolve, reject) => {
    // Asks the server for the bytes from `start` on: 500 sends `bytes=500-`, and 0 requests the
    // whole file.
    transfer.download(source, target, resolve, reject, false, { headers: { Range: `bytes=${start}-` } })
  }).finally(() => commit('SET_LOADER_DL_STATUS', false))
}

export const fileEntries: PluginTable = {
  download_getDownloader: () => current,
  file_applicationStorageDirectory: baseDirectory,
  file_resolveLocalFileSystemURL(request) {
    withShell(({ files }) => {
      // Caught here and not left to `withShell`, which would only write to the console; this way
      // the user sees an alert.
      try {
        files.resolve(paramsOf(request), request.resolve, request.reject)
      } catch (error) {
        alert(`系统文件：${error}`)
      }
    })
  },
  download_initFileTransfer: () => {
    initTransfer()
  },
  download_createDownloadTask(request) {
    const { uriData, fileURL, start } = paramsOf(request)
    startTransfer(current, uriData, fileURL, start)?.then(request.resolve, request.reject)
  },
  download_taskOnProgress({ resolve }) {
    if (current) current.onprogress = resolve
    else console.info('downloader is null')
  },
}
