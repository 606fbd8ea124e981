import { isAndroid, isIOS } from '../env'
import { baseDirectory, resolveFile } from '../plugin/files'
import { settings } from '../settings'

interface Place { url: string, userId: string, flag?: string }

const folderOf = (userId: string, flag?: string) => {
  const { DOWNLOADDIR, START_IMGS } = settings().global
  return `${baseDirectory() ?? ''}${flag === 'img' ? START_IMGS : DOWNLOADDIR}${isIOS ? '_' : '/'}${userId}`
}

/** Where a download lies on the phone. A query may hold slashes of its own, so it goes first. */
export function getDownloadPath({ url, userId, flag }: Place): string {
  const address = url.split('?')[0]
  return `${folderOf(userId, flag)}/${address.slice(address.lastIndexOf('/') + 1)}`
}

/** Android's shell reads paths as addresses: a "%" of the file name must not be taken for a code. */
export const pathForShell = (path: string) => (isAndroid ? encodeURI(path) : path)

const fileOf = (entry: ShellEntry) => new Promise<ShellFile>((resolve, reject) => entry.file(resolve, reject))

export const findFile = async (path: string): Promise<ShellFile | undefined> =>
  resolveFile(pathForShell(path)).then(fileOf).catch(() => undefined)

/** Calls `found` with an address of the local file that players and viewers open. */
export async function openLocalFile(url: string, folder: string, found: (address: string) => void, missing?: () => void) {
  const file = await findFile(getDownloadPath({ url, userId: folder }))
  if (file) found(file.localURL)
  else missing?.()
}

export async function deleteDownloadFile(url: string, userId: string) {
  try {
    const entry = await resolveFile(pathForShell(getDownloadPath({ url, userId })))
    await new Promise((resolve, reject) => entry.remove(resolve, reject))
  } catch (error) {
    console.info('delete:', error)
  }
}

/** Bytes of the files in a user's download folder. Only the iOS shell tells them. */
export async function getLocalDirectorySize(userId: string, done: (bytes: number) => void, failed?: (error: unknown) => void) {
  if (!isIOS) return
  let bytes: number
  try {
    const folder = await resolveFile(folderOf(userId))
    const entries = await new Promise<ShellEntry[]>((resolve, reject) => folder.createReader().readEntries(resolve, reject))
    const files = await Promise.all(entries.filter(({ isFile }) => isFile).map(fileOf))
    bytes = files.reduce((sum, { size }) => sum + size, 0)
  } catch (error) {
    return failed?.(error)
  }
  done(bytes)
}
