import { isAndroid, isIOS } from '../utils/env'
import { baseDirectory, resolveFile } from '../plugin/files'
import { rootVm } from '../root'
import { getLocalBackendUrl, settings } from '../settings'
import { taskKey, type DownloadTask } from './task'

interface Place {
  url: string
  userId: string
  flag?: string
  fileName?: string
}

const folderOf = (userId: string, flag?: string) => {
  const { DOWNLOADDIR, START_IMGS } = settings().global
  return `${baseDirectory() ?? ''}${flag === 'img' ? START_IMGS : DOWNLOADDIR}${isIOS ? '_' : '/'}${userId}`
}

const isMedia = (url: string) => /\.mp[34]/.test(url)

/** Media come from the CDN when there is one. */
export function fromCdn(url: string) {
  const cdn = rootVm.global.cdnPreviewAddress.replace(/\/+$/, '')
  // The CDN may lie below the backend root: a task that is resumed has its address already.
  return cdn && isMedia(url) && !url.startsWith(cdn) ? url.replace(getLocalBackendUrl(), cdn) : url
}

/** A query may hold slashes of its own, so it goes first. */
function nameIn(url: string) {
  const address = url.split('?')[0]
  return address.slice(address.lastIndexOf('/') + 1)
}

const tasks = (): DownloadTask[] => Object.values(rootVm.$store.state.download.downloadListInfo).filter(Boolean)

/** A name of its own for a task whose file would lie on that of another address. */
export const ownFileName = (task: DownloadTask) => {
  const taken = tasks().some(
    other =>
      taskKey(other) !== taskKey(task) &&
      other.userId === task.userId &&
      !other.fileName &&
      nameIn(other.url) === nameIn(task.url) &&
      fromCdn(other.url) !== fromCdn(task.url),
  )
  return taken ? `${taskKey(task)}-${nameIn(task.url)}` : undefined
}

/** Where a download lies on the phone. */
export function getDownloadPath({ url, userId, flag, fileName }: Place): string {
  const own = fileName ?? tasks().find(task => task.userId === userId && fromCdn(task.url) === fromCdn(url))?.fileName
  return `${folderOf(userId, flag)}/${own ?? nameIn(url)}`
}

/** Android's shell reads paths as addresses: a "%" of the file name must not be taken for a code. */
export const pathForShell = (path: string) => (isAndroid ? encodeURI(path) : path)

type LocalFile = ShellFile & { localURL: string }

/** The file with its address, wherever the shell tells that. */
const fileOf = (entry: ShellEntry) =>
  new Promise<LocalFile>((resolve, reject) =>
    entry.file(file => resolve(Object.assign(file, { localURL: file.localURL ?? entry.toURL() })), reject),
  )

export const findFile = async (path: string): Promise<LocalFile | undefined> =>
  resolveFile(pathForShell(path))
    .then(fileOf)
    .catch(() => undefined)

/** Calls `found` with an address of the local file that players and viewers open. */
export async function openLocalFile(
  url: string,
  folder: string,
  found: (address: string) => void,
  missing?: () => void,
) {
  const file = await findFile(getDownloadPath({ url, userId: folder }))
  if (file) found(file.localURL)
  else missing?.()
}

export async function deleteFile(path: string) {
  try {
    const entry = await resolveFile(pathForShell(path))
    await new Promise((resolve, reject) => entry.remove(resolve, reject))
  } catch (error) {
    console.info('delete:', error)
  }
}

export const deleteDownloadFile = (url: string, userId: string) => deleteFile(getDownloadPath({ url, userId }))

/** Bytes of the files in a user's download folder. Only the iOS shell tells them. */
export async function getLocalDirectorySize(
  userId: string,
  done: (bytes: number) => void,
  failed?: (error: unknown) => void,
) {
  if (!isIOS) return
  let bytes: number
  try {
    const folder = await resolveFile(folderOf(userId))
    const entries = await new Promise<ShellEntry[]>((resolve, reject) =>
      folder.createReader().readEntries(resolve, reject),
    )
    const files = await Promise.all(entries.filter(({ isFile }) => isFile).map(fileOf))
    bytes = files.reduce((sum, { size }) => sum + size, 0)
  } catch (error) {
    return failed?.(error)
  }
  done(bytes)
}
