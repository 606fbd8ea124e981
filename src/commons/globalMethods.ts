import type { Router } from 'vue-router'
import type { ResourceConfig } from './tenant'
import { handlerCloudUrl, isCloudFilePath, toCloudFileUrl } from './files/cloudFiles'
import { config } from './config'
import { hereNow } from './screen/stillHere'
import { confirmBox } from './screen/confirmBox'
import { isAndroid, isIOS } from './utils/env'
import { $t } from './texts/i18n'
import { rootVm } from './root'
import { getLocalBackendUrl } from './settings'
import { storage, storageKeys } from './storage'
import { isAbsoluteUrl, joinUrl } from './network/url'

export { getLocalBackendUrl } from './settings'
export { testCache } from './network/offlineGuard'
export { xssFilter } from './texts/richText'

type ResourceField = Exclude<keyof ResourceConfig, 'id'>

/** Address of a stored file under a field of a resource configuration; without a path the field itself. Mode 1 means the cloud store. */
export function getResourceUrl(
  configId = 'default',
  field: ResourceField = 'viewUrl',
  path?: string | null,
  mode?: number | string | null,
): string {
  const file = path?.replace(/\s/g, '') ?? ''
  if (file.startsWith('http')) return file
  const { resourceConfigs = [], cloudCdnPreviewAddress = '' } = rootVm.$store.state.sys.settingData
  if (file && mode === 1) return joinUrl(cloudCdnPreviewAddress || '/', file)
  const resource = resourceConfigs.find(({ id }) => String(id) === String(configId || 'default'))
  // Readers of the stored settings rely on the slash as well.
  if (resource?.[field] && !resource[field].endsWith('/')) resource[field] += '/'
  return file ? joinUrl(resource?.[field] ?? '', file) : (resource?.[field] ?? '')
}

/** Address of a stored file that is not a video. */
export function convertFileURL(path = ''): string {
  if (!path || isAbsoluteUrl(path)) return path
  if (isCloudFilePath(path)) return toCloudFileUrl(handlerCloudUrl(path))
  return joinUrl(getResourceUrl() || getLocalBackendUrl(), path)
}

/** Address under which the outside-link page opens a document of the company. */
export const handlePath = convertFileURL

/** Thumbnail of a share record: the receiving app loads it from outside the client, and shows no SVG. */
export function pcDefaultCover(thumbnail: string): string {
  const path = thumbnail.replace(/^\.?\//, '')
  return joinUrl(
    getLocalBackendUrl(),
    path.startsWith('static/') ? `app/wechat/${path.replace(/^(static\/covers\/.+)\.svg$/, '$1.jpg')}` : thumbnail,
  )
}

const shareService = (tenantOrigin: string, label: string) => {
  if (config.platformDomain && tenantOrigin.includes(config.platformDomain)) return tenantOrigin
  return label.includes('test') ? config.shareServiceTestUrl : config.shareServiceUrl
}

/** The link that a share record carries for a path inside the client. */
export function convertShareUrlURL(sharePath: string): string {
  if (window._isOpenChangeSite_) window._app_url_temp_root = storage.get(storageKeys.siteRoot) ?? ''
  const siteRoot = window._app_url_temp_root
  const base = siteRoot ? joinUrl(siteRoot, 'app/share') : config.shareUrl
  if (!base || !(isAndroid || isIOS)) return sharePath
  const parts = window._domain_.split('/')
  if (parts.some(part => part.includes('saas'))) {
    const tenantOrigin = parts.slice(0, 3).join('/')
    const label = parts[2].split('.')[0]
    return `${joinUrl(shareService(tenantOrigin, label), 'saas/share/')}?domain=${tenantOrigin}&key=${label}${sharePath}`
  }
  return joinUrl(base.startsWith('/') ? joinUrl(getLocalBackendUrl(), base) : base, sharePath)
}

const browserRules: [name: string, matches: (agent: string) => boolean][] = [
  ['Opera', agent => agent.includes('Opera')],
  ['IE11', agent => agent.includes('Trident') && agent.includes('rv:11.0')],
  ...[7, 8, 9, 10].map((version): (typeof browserRules)[number] => [
    `IE${version}`,
    agent => agent.includes('compatible') && agent.includes(`MSIE ${version}.`),
  ]),
  ['IE', agent => agent.includes('compatible') && agent.includes('MSIE')],
  ['Edge', agent => agent.includes('Edge')],
  ['Firefox', agent => agent.includes('Firefox')],
  ['Safari', agent => agent.includes('Safari') && !agent.includes('Chrome')],
  ['Chrome', agent => agent.includes('Chrome') && agent.includes('Safari')],
  ['UC', agent => agent.includes('UBrowser')],
  ['QQ', agent => agent.includes('QQBrowser')],
]

/** Only for callers from outside. */
export const getBrowserType = (): string => browserRules.find(([, matches]) => matches(navigator.userAgent))?.[0] ?? ''

/** The route of a game challenge in a copied text, or nothing. */
export function gameInviteRoute(text: string): string | undefined {
  const route = text.includes('/waitingGame') ? text.split('#')[1] : undefined
  return route?.split('/').length === 8 ? route : undefined
}

/** Offers a game challenge that the user copied, once. */
export async function checkClipboardGameInvite(router: Pick<Router, 'push'>) {
  const { callHandler } = await import('./bridge')
  const here = hereNow()
  const text = await callHandler<string | undefined>('getClipboardContent')
  if (!here()) return
  const route = text && !storage.get('pkInitiator') ? gameInviteRoute(text) : undefined
  if (!route) return
  const accepted = confirmBox({ message: $t('jux.294309318910676992') })
  void callHandler('clearClipboard')
  if (await accepted) await router.push(route)
}
