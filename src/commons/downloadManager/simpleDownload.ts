/*
 * Looks for a file at the path derived from its address, has the shell fetch it when it is absent
 * or its size differs, and then looks it up again for `done`. While the store reports a running
 * download nothing is fetched. The promise carries no file, so a caller learns of success only
 * through `done`.
 */
import '@/locales/downloads'
import { isIOS } from '../utils/env'
import { $t } from '../texts/i18n'
import { initTransfer, startTransfer } from '../plugin/files'
import { rootVm } from '../root'
import { showLoader } from '../screen/behindLoader'
import { toast } from '../screen/toast'
import { deleteFile, findFile, getDownloadPath, pathForShell } from './localFiles'

type Done = (file: ShellFile | string) => void
type Progress = (event: { lengthComputable: boolean; loaded: number }) => void

async function fetchFile(url: string, path: string, progress?: Progress) {
  const transfer = initTransfer()
  if (transfer) transfer.onprogress = progress
  await startTransfer(transfer, JSON.stringify({ source: url, startPos: 0 }), pathForShell(path), 0)
  return findFile(path)
}

/** Gets one file outside the download list, unless the phone has it. Android hands over the file, iOS its path. */
export async function simpleDownload(
  url: string,
  folder: string,
  done?: Done,
  progress?: Progress,
  showToast = false,
  flag?: string,
  size?: number,
) {
  const path = getDownloadPath({ url, userId: folder, flag })
  const say = (key: string) => {
    if (showToast) toast($t(`downloadStrings.${key}`))
  }
  const { state } = rootVm.$store
  const hideLoader = showLoader()
  let file = await findFile(path)
  try {
    // A picture counts as present whatever its size; anything else must match exactly, so 700
    // bytes where 900 are expected are fetched again.
    if (!file || (flag !== 'img' && file.size !== size)) {
      if (state.download.downLoadingStatus) return say('busy')
      say('running')
      file = await fetchFile(url, path, progress)
    }
  } catch (error) {
    console.info('download:', (error as ShellTransferError)?.target, (error as ShellTransferError)?.code)
    // A part of a picture would pass for the picture next time.
    void deleteFile(path)
    return say('failed')
  } finally {
    // Runs after the early returns for busy and failed as well, so the loader can't stay behind.
    hideLoader()
  }
  if (file) done?.(isIOS ? path : file)
}
