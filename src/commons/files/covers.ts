import { handlerCloudUrl, isCloudFilePath, toCloudFileUrl } from './cloudFiles'
import { getCoverUrl } from './defaultCovers'
import { rootVm } from '../root'
import { getLocalBackendUrl } from '../settings'
import { joinUrl } from '../network/url'
import { setImgWebp } from './webp'

/** Parts of paths that stand on the backend itself, not on its file server. */
export const backendPaths = ['default', 'engine/', '/images/rule-config', '/vue', 'images/knowledge-operation/']

export const defaultResource = () =>
  rootVm.$store.state.sys.settingData.resourceConfigs?.find(({ id }) => id === 'default')

/** An address of such a kind is for its own reader: it opens the file, and more, in the member's name. */
const carriesLogin = (address: string) => /[?&]access_token=/.test(address)

function storedCover(path: string): string | undefined {
  if (isCloudFilePath(path) && rootVm.$store.getters.cloudFileOpenFlag) {
    const address = setImgWebp(path)
    return address.startsWith('http') ? address : toCloudFileUrl(handlerCloudUrl(address))
  }
  if (path.startsWith('http')) return path
}

/** Cloud files, full addresses and missing covers; nothing for a plain relative path. */
function commonCover(
  path: string,
  kind?: string,
  absoluteDefault?: boolean,
  forceDefault?: boolean,
): string | undefined {
  const defaultCover = getCoverUrl('', kind, absoluteDefault) ?? ''
  if (!path || forceDefault) return defaultCover
  const address = storedCover(path)
  return absoluteDefault && address && carriesLogin(address) ? defaultCover : address
}

/**
 * Address of a stored cover; an empty path gives the default cover of its kind.
 * `absoluteDefault` is for pictures that are shared: a protected cover stays inside, the default one goes out.
 */
export function getModuleCoverUrl(
  path?: string | null,
  kind?: string,
  absoluteDefault = false,
  forceDefault = false,
): string {
  const common = commonCover(path ?? '', kind, absoluteDefault, forceDefault)
  if (common !== undefined) return common
  const address = setImgWebp(path!)
  const { cdnViewUrl } = defaultResource() ?? {}
  if (kind && cdnViewUrl && address.includes('default/')) return joinUrl(cdnViewUrl, address)
  const onBackend = !kind || backendPaths.some(part => address.includes(part))
  return onBackend && !address.includes('file:') ? joinUrl(getLocalBackendUrl(), address) : address
}

/** Address of a cover that the company uploaded itself: relative paths lie on its file server. */
export function getModuleCoverUrlNotCDN(path?: string | null, kind?: string, absoluteDefault = false): string {
  return commonCover(path ?? '', kind, absoluteDefault) ?? joinUrl(defaultResource()?.viewUrl ?? '', path!)
}
