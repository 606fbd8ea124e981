import { loginAPI } from '@/api/login'
import { rootVm } from './root'
import { getLocalBackendUrl } from './settings'
import { getToken } from './session/token'
import { joinUrl } from './network/url'

export { getCloudFilePreUrl, handlerCloudUrl, toCloudFileUrl } from './files/cloudFiles'
export { getModuleCoverUrl, getModuleCoverUrlNotCDN } from './files/covers'
export { getJson } from './network/getJson'
export { getQueryString, getQueryStringByUrl } from './network/query'
export { filterRouterPath } from './session/routerPath'
export { isSupportWebp, setImgWebp } from './files/webp'

/** Preview address of a stored file. It carries the access token. */
export const getFilePreviewUrl = (id: string) =>
  `${joinUrl(getLocalBackendUrl(), loginAPI.filePreviewUrl)}/${encodeURIComponent(id)}?access_token=${getToken(rootVm) ?? ''}`

/** Preview address of a stored file for reviewers, who have no login. */
export const getFilePreviewUrlForReview = (id: string) =>
  `${joinUrl(getLocalBackendUrl(), loginAPI.filePreviewUrlForReview)}/${encodeURIComponent(id)}`

export interface TreeNode {
  id: string | number
  parentId?: string | number | null
}
export type Tree<T> = T & { children?: Tree<T>[] }

/** Joins a flat list into a tree. The nodes themselves are joined, so a list can be built again. */
export function toTree<T extends TreeNode>(list: T[]): Tree<T>[] {
  const nodes: Tree<T>[] = list
  const byId = new Map(
    nodes.map(node => {
      delete node.children
      return [String(node.id), node]
    }),
  )
  return nodes.filter(node => {
    const parent = byId.get(String(node.parentId))
    if (!parent || parent === node) return true
    ;(parent.children ??= []).push(node)
    return false
  })
}

export function byte2Cover(bytes: number): string {
  if (bytes < 1024) return `${bytes}B`
  const power = bytes < 1024 ** 2 ? 1 : bytes < 1024 ** 3 ? 2 : 3
  return `${(bytes / 1024 ** power).toFixed(1)}${['KB', 'MB', 'GB'][power - 1]}`
}

/** The first picture of a rich text and the number of pictures. Only for callers from outside. */
export const filterImgInfo = (html = '') => ({
  firstImg: /^http\S*\.\w+/.exec(html.split('<img src="')[1]?.split('>')[0] ?? '')?.[0] ?? '',
  imgNum: html.split('<img').length - 1,
})

/** The first framed video of a rich text and the number of frames. Only for callers from outside. */
export function filterVideoInfo(html = '') {
  const frames = html.match(/<iframe.*?>/gi) ?? []
  return { videoUrl: /src=["']?([^"']*)/i.exec(frames[0] ?? '')?.[1] ?? '', videoNum: frames.length }
}

export const isCloudFileOpen = () => rootVm.global.cloudFileConfig?.cloudFileOpen === '1'

/** The first item of each value of a key; 1 and "1" are one value. Only for callers from outside. */
export function uniqueArray<T>(list: T[], key: keyof T): T[] {
  const seen = new Set<string>()
  return list.filter(item => {
    const value = String(item[key])
    return !seen.has(value) && seen.add(value)
  })
}

/** SCORM packages never lie in the cloud-file store: their addresses come from the resource configuration. Only for callers from outside. */
export const getScormCloudFileUrl = (_record: {
  cloudConfigId?: string
  source?: string | number
  isCloud?: string | number
}): { isCloudFile: false; rootUrl?: string; fileUrl?: string } => ({ isCloudFile: false })

/** Pages for visitors are open whatever the home says. */
const isGuestPage = () => String(rootVm.$router?.currentRoute.value.name ?? '').startsWith('preview')

/** Whether a guest may open the details of a business kind. */
export function ifOpenPreview(kind?: string): boolean {
  const { login, home } = rootVm.$store.state
  return (
    !login.isLogin &&
    Boolean(kind && ((home.enableDetailBrowse as Record<string, unknown> | undefined)?.[kind] || isGuestPage()))
  )
}

/** Runs the last call of a burst. */
export function debounce<Args extends unknown[]>(run: (...args: Args) => unknown, wait: number) {
  let timer: ReturnType<typeof setTimeout>
  return (...args: Args) => {
    clearTimeout(timer)
    timer = setTimeout(() => run(...args), wait)
  }
}
