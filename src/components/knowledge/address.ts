import type { ScormList, ScormNode } from '@/apis/course-study/types'
import { convertFileURL, getResourceUrl } from '@/commons/globalMethods'
import { webAddress } from '@/commons/network/url'
import { rootVm } from '@/commons/root'
import { settings } from '@/commons/settings'

/** What the page shows for an address that a course, a link or a person gave it; nothing when it is none. */
export function shownAddress(address: string, type?: string): string {
  const text = address.trim()
  const host = /^[\w-]+(\.[\w-]+)+/.test(text)
  return (
    webAddress(text) ??
    (host ? webAddress(`http://${text}`) : undefined) ??
    (type === 'h5' ? convertFileURL(text) : type === 'excel' ? text : '')
  )
}

/** The item that a package opens with. */
export function getFisrt(items: ScormNode[]): ScormNode | undefined {
  for (const item of items) {
    const found = item.children?.length ? getFisrt(item.children) : item.url ? item : undefined
    if (found) return found
  }
}

const stores: Record<number, string | undefined> = { 1: 'file-cloud-storage', 2: 'file-cloud' }

/** The player page of an item. It reads its values as they stand; only what would end the item's own address is encoded. */
export function scormAddress(
  { configId, cloudConfigId, path, courseId }: ScormList,
  { page, url, scormId, id }: ScormNode,
  recordId: string,
): string {
  const player = getResourceUrl(configId, 'courseScormWebUrl')
  const folder = stores[Number(cloudConfigId)]
  const files = getResourceUrl(configId, 'courseScormFileUrl')
  const item = url.replace(/&/g, '%26').replace(/#/g, '%23')
  const root = folder ? files.replace('scorm-file', folder) : files
  return `${player}${page}?scoUrl=${root}${path}/${item}&companyId=${recordId}&courseId=${courseId}&scormId=${scormId}&scormItemId=${id}&userId=${rootVm.global.currentUser?.id ?? ''}&saasWebUrl=${settings().global.hostName}`
}
