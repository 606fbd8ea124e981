import { courseAPI } from '@/api/study'
import { sysAPI, systemAPI } from '@/api/system'
import type { CloudFilePreview } from '@/commons/files/cloudFiles'
import { http, withoutAppHeaders } from '@/commons/network/http'
import { rootVm } from '@/commons/root'
import { joinUrl } from '@/commons/network/url'

const get = <T = any>(address: string, params?: object): Promise<T> =>
  http.get<T>(address, { params }).then(answer => answer.json())

export interface PreviewRequest {
  id: string
  supportBase64Txt?: number
  sourceConfig?: number
  isCloud?: number | string | null
}

export const getCourseCloudFileDownload = (params: PreviewRequest) =>
  get<CloudFilePreview>(courseAPI().appDownloaNew, params)
/** Only for callers from outside. */
export const getIsArchive = (params: object) => get(courseAPI().checkIsArchive, params)
/** Only for callers from outside. */
export const getSingleRecovery = (body: object) =>
  http.post(courseAPI().singleRecovery, body).then(answer => answer.json())
export const getCloudFilePreview = (params: PreviewRequest) => get<CloudFilePreview>(sysAPI().fileCloudPreview, params)
/** Only for callers from outside. */
export const getCloudFileDownload = (params: PreviewRequest) =>
  get<CloudFilePreview>(sysAPI().cloudFileDownload, params)
export const getCloudFileInfo = (attachmentId: string) =>
  get<Record<string, unknown>>(`${sysAPI().checkFileInfo}/${encodeURIComponent(attachmentId)}`)
/** Only for callers from outside. */
export const checkCloudFile = (attachmentId: string) =>
  get(`${courseAPI().isCloudFile}?attachmentId=${encodeURIComponent(attachmentId)}`)

/** Whether the member may play a file's playlist. Only for callers from outside. */
export const checkVideoToken = (params: object): Promise<boolean> =>
  get(sysAPI().createM3u8Token, params).then(
    () => true,
    () => false,
  )

/** Only for callers from outside. */
export async function getSizeAndM3u8Token({
  attachmentId,
}: {
  attachmentId: string
}): Promise<Record<string, unknown> | undefined> {
  try {
    return { ...(await getCloudFileInfo(attachmentId)) }
  } catch (error) {
    console.error('生成m3u8token error:', error)
  }
}

/** The address behind a short link of the cloud-file service; any other link stands for itself. */
export async function getLongUrl(link: string): Promise<{ longUrl: string }> {
  const code = /\/short\/([^/?#]+)/.exec(link)?.[1]
  if (!code) return { longUrl: link }
  const address = joinUrl(
    rootVm.$store.state.sys.settingData.cloudFileWebUrl ?? '',
    systemAPI.longUrl + encodeURIComponent(code),
  )
  const answer = await http.get<{ longUrl: string }>(address, {
    before: withoutAppHeaders,
    cacheConfig: { isCache: true, isStorage: 'juxStore', isExpires: 60 },
  })
  return answer.json()
}
