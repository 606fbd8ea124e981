import { decrypt } from '../session/crypto'
import { getResourceUrl } from '../globalMethods'
import { rootVm } from '../root'
import { isCloudFilePath } from './cloudFiles'

/** What the server says of a file that was sent to it. */
export interface Uploaded {
  path?: string
  thumbnailPath?: string
  configId?: string
}

/** The server may encipher the path of a file that it was sent; such texts all begin like this. Taken where its answer, or a shell's, is read. */
export const withPlainPath = <T extends Uploaded>(file: T): T =>
  file.path?.startsWith('U2FsdGVkX1') ? { ...file, path: decrypt(file.path) } : file

/**
 * How texts and records keep an uploaded file. A cloud file is kept as its path: the address that opens a protected one holds the login of
 * whoever looks at it, and is only made for them (`convertFileURL`, `getModuleCoverUrl`).
 */
export function keptAddress({ path = '', thumbnailPath = '', configId }: Uploaded): string {
  const file = path || thumbnailPath
  if (isCloudFilePath(file)) return file
  if (rootVm.$store.getters.cloudFileOpenFlag && configId) return `${file}?source=2&configId=${configId}`
  return getResourceUrl(configId, 'viewUrl', file)
}
