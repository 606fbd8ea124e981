import { getQueryStringByUrl } from '../network/query'
import { rootVm } from '../root'
import { getLocalBackendUrl } from '../settings'
import { getToken } from '../session/token'
import { climbs, isAbsoluteUrl, joinUrl, pathAsRead, withQuery } from '../network/url'

/** What a stored path says about the cloud-file store that holds it. */
export interface CloudFileRef {
  url: string
  configId: string
  isCloud: string | null
  source: string | 1
  isAuth: string | null
}

/** The preview service's answer; services name some fields differently. */
export interface CloudFilePreview {
  url?: string
  configId?: string
  cloudConfigId?: string
  isCloud?: string | number
  source?: string | number
  isAuth?: string | number
  filename?: string
  size?: number
  contentType?: string
  type?: string
  extention?: string
}

export const isCloudFilePath = (path: string) => path.includes('configId=')

export const handlerCloudUrl = (path: string): CloudFileRef => ({
  url: path,
  configId: getQueryStringByUrl('configId', path) ?? 'default',
  isCloud: getQueryStringByUrl('isCloud', path),
  source: getQueryStringByUrl('source', path) ?? 1,
  isAuth: getQueryStringByUrl('isAuth', path),
})

/** Colleagues write such paths: one that calls the API, or a playlist that hands addresses on, gets no login. */
const isPlainFile = (path: string) => !climbs(path) && !/(^|\/)(gw)?api([/;]|$)|\.m3u/.test(pathAsRead(path))

/** Where the web view loads a stored cloud file. Protected files carry the access token. */
export function toCloudFileUrl({ url, configId, isCloud, isAuth }: Omit<CloudFileRef, 'source'>): string {
  const { resourceConfigs = [], cloudCdnPreviewAddress, cloudFileWebUrl } = rootVm.$store.state.sys.settingData
  const store =
    isCloud === '1'
      ? cloudCdnPreviewAddress
      : resourceConfigs.find(({ id }) => String(id) === String(configId))?.viewUrl
  const path = url.split(/[?#]/, 1)[0].replace(/^[\s\\/]+/, '')
  const address = joinUrl(store || cloudFileWebUrl || getLocalBackendUrl(), path)
  return isAuth === '1' && isPlainFile(path) ? withQuery(address, { access_token: getToken(rootVm) }) : address
}

const asText = (value?: string | number) => (value === undefined ? null : String(value))

export function getCloudFilePreUrl(preview?: CloudFilePreview | null): string {
  if (!preview?.url) return ''
  if (isAbsoluteUrl(preview.url)) return preview.url
  const inPath = handlerCloudUrl(preview.url)
  return toCloudFileUrl({
    url: preview.url,
    configId: preview.configId ?? preview.cloudConfigId ?? inPath.configId,
    isCloud: asText(preview.isCloud) ?? inPath.isCloud,
    isAuth: asText(preview.isAuth) ?? inPath.isAuth,
  })
}
