import { decrypt } from '../session/crypto'
import { getResourceUrl } from '../globalMethods'
import { rootVm } from '../root'
import { isCloudFilePath } from './cloudFiles'

/** What the server says of a file that was sent to it. */
export interface Uploaded { path?: string, thumbnailPath?: string, configId?: string }

/** Some shells hand paths on as the server has enciphered them: the cipher's texts all begin like this. */
const plainPath = (path: string) => (path.startsWith('U2FsdGVkX1') ? decrypt(path) : path)

/**
 * How texts and records keep an uploaded file. A cloud file is kept as its path: the address that opens a protected one holds the login of
 * whoever looks at it, and is only made for them (`convertFileURL`, `getModuleCoverUrl`).
 */
export function keptAddress({ path = '', thumbnailPath = '', configId }: Uploaded): string {
  const file = plainPath(path || thumbnailPath)
  if (isCloudFilePath(file)) return file
  if (rootVm.$store.getters.cloudFileOpenFlag && configId) return `${file}?source=2&configId=${configId}`
  return getResourceUrl(configId, 'viewUrl', file)
}
