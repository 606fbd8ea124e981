/*
 * Opens an e-book by its id. In a browser it goes to the reading page; in a shell it asks the
 * server for the book, downloads it and hands the file to a plugin. `isCurrent` is asked after the
 * answer and again after the download, so no reader opens for a caller that has moved on.
 */
import { rootVm } from '@/commons/root'
import { getResourceUrl } from '@/commons/globalMethods'
import { startPlugin } from '@/commons/plugin/plugins'
import { simpleDownload } from '@/commons/downloadManager/simpleDownload'
import { settings } from '@/commons/settings'
import { toast } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { isBrowser } from '@/commons/utils/env'
import { store } from '@/store'

interface Progress {
  isCurrent: () => boolean
  show: (shown: boolean) => void
  progress: (loaded: number, total: number) => void
}

const say = (key: string) => toast($t(`documentStrings.${key}`))

export async function openEpub(id: string, title: string, { isCurrent, show, progress }: Progress) {
  if (isBrowser) return void rootVm.$router.push({ name: 'study-epub', params: { id }, query: { name: title } })
  let book: { configId: string; path: string; size: number }
  try {
    book = (await store.dispatch('componentsEpubScanView', { id })).body
  } catch (error) {
    console.warn('请求失败！原因如下:', (error as Error)?.message)
    return say('openFailed')
  }
  if (!isCurrent()) return
  show(true)
  const folder = settings().global.SIMPLA_DOWNLOAD_DIR
  // Stays undefined if the download never hands over a file, which is how its failure is noticed
  // below.
  let arrived: ShellFile | string | undefined
  // Progress is measured against the size the server gave; of the download's own report only
  // `loaded` is used.
  await simpleDownload(
    getResourceUrl(book.configId, 'viewUrl', book.path),
    folder,
    file => {
      arrived = file
    },
    ({ loaded }) => progress(loaded, book.size),
    false,
    undefined,
    book.size,
  )
  // Comes before the check, so the progress display also goes away for a caller that has moved on.
  show(false)
  if (!isCurrent()) return
  if (!arrived) return say('downloadFailed')
  const failed = () => say('openFailed')
  startPlugin('openEpub', {
    androidParams: [typeof arrived === 'string' ? arrived : arrived.localURL],
    iosParams: [arrived, folder, id, 'epub'],
    androidFailed: failed,
    iosFailed: failed,
  })
}
