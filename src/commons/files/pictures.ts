import { convertFileURL } from '../globalMethods'
import { isAbsoluteUrl, joinUrl } from '../network/url'
import { getLocalBackendUrl } from '../settings'
import { isCloudFilePath } from './cloudFiles'
import { backendPaths, defaultResource, getModuleCoverUrl } from './covers'

/** Address of a picture that belongs to the platform or was stored there. */
export const rootPath = (path?: string | null): string =>
  path && !isAbsoluteUrl(path) && backendPaths.some(part => path.includes(part))
    ? joinUrl(getLocalBackendUrl(), path)
    : convertFileURL(path ?? '')

/** Address of such a picture on the company's content network, where there is one. */
export function imgRedirectToCDN(path?: string | null): string {
  const { cdnViewUrl } = defaultResource() ?? {}
  return path && cdnViewUrl && !isAbsoluteUrl(path) && !isCloudFilePath(path)
    ? joinUrl(cdnViewUrl, path)
    : rootPath(path)
}

/** Address of a stored picture, or the default one of its kind. What was uploaded may be named by its path on the file server; one with a leading slash, or of the client itself, is an address already. */
export function storedPicture(path?: string | null, kind?: string): string {
  const address = getModuleCoverUrl(path, kind)
  return path && !/^(\/|static\/)/.test(address) ? convertFileURL(address) : address
}
export const portraitAddress = (path?: string | null) => storedPicture(path, 'user')
