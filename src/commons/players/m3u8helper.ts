import { courseAPI } from '@/api/study'
import { sysAPI } from '@/api/system'
import type { VideoRendition } from '@/apis/course-study/types'
import { isAbsoluteUrl, joinUrl, withQuery } from '../network/url'
import { rootVm } from '../root'
import { getToken } from '../session/token'
import { getLocalBackendUrl } from '../settings'

/** Players take playlists in place of MP4 files where the company has its course videos so. */
const isOpen = () => rootVm.$store.state.study.alivideoflag

/** The playlist lies beside its file, in a folder of the file's name, and outside the protected folders: one "safe" in their names falls away. */
function playlistOf(address: string): string {
  const file = address.slice(0, address.indexOf('.mp4'))
  const [, host, folders, name] = /^([a-z][a-z\d+.-]*:\/\/[^/]*|\/\/[^/]*)(.*\/)?([^/]*)$/i.exec(file) ?? [
    '',
    '',
    '',
    file,
  ]
  return `${host}${(folders ?? '').replace('safe', '')}${name}/index.m3u8`
}

/** The address to play: the stored playlist, or the one that belongs to an MP4 address. */
export function m3u8replace(address: string, m3u8Path?: string): string {
  if (!isOpen()) return address
  if (m3u8Path) return m3u8Path
  return isAbsoluteUrl(address) && address.includes('.mp4') ? playlistOf(address) : address
}

/** `stored`: the definitions of a picture play from their stored playlists. The list is changed in place. Only for callers from outside. */
export function replacem3u8resources<T extends Pick<VideoRendition, 'def' | 'path' | 'm3u8Path'>>(
  list: T[],
  stored = false,
): T[] {
  for (const entry of list) {
    if (!stored) entry.path = m3u8replace(entry.path)
    else if (entry.def < 4 && entry.m3u8Path) entry.path = entry.m3u8Path
  }
  return list
}

/** The company's host speaks https, unless it is the backend itself, which may be a developer's machine. */
function ownHost() {
  const host = rootVm.$store.state.sys.settingData.domainValue
  const backend = getLocalBackendUrl()
  return !host || new URL(backend).host === host ? backend : `https://${host}`
}

/** Playlist of a course section that plays on a home; the server lets the home's visitors see it there. */
export const homeClipUrl = (clip: { attachmentId: string; isCloud: number | string; homeModuleConfigId: string }) =>
  withQuery(joinUrl(ownHost(), courseAPI().homeClipUrl), { ...clip, access_token: getToken(rootVm) ?? '' })

/** Playlist of an attachment in the cloud-file store. A guest's address carries no login. */
export function replaceCloudFileUrl(attachmentId: string, isCloud = false, storedPath = '', isGuest = false): string {
  const { guestM3u8Url, cloudFileM3u8Url } = courseAPI()
  const service = isGuest ? guestM3u8Url : isCloud ? cloudFileM3u8Url : sysAPI().m3u8Url
  const address = withQuery(joinUrl(ownHost(), service), {
    attachmentId,
    access_token: isGuest ? undefined : getToken(rootVm),
  })
  // What follows in the stored path belongs to the address as it stands.
  const [, store] = storedPath.split('isCloud=')
  return store === undefined ? address : `${address}&isCloud=${store}`
}

export function replaceCloudFileSourceList<T extends Pick<VideoRendition, 'id' | 'path'>>(
  list: T[],
  isGuest = false,
): T[] {
  for (const entry of list) entry.path = replaceCloudFileUrl(entry.id, false, entry.path, isGuest)
  return list
}
