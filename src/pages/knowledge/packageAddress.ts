import type { ScormNode } from '@/apis/course-study/types'

interface Servers {
  player: string
  files: string
  userId: string
}

/** The player page of an item. It reads its values as they stand; only what would end the item's own address is encoded. */
export function packageAddress(
  { page, url, id }: Pick<ScormNode, 'page' | 'url' | 'id'>,
  { path }: { path: string },
  { player, files, userId }: Servers,
) {
  const folder = path.slice(0, path.lastIndexOf('.') > path.lastIndexOf('/') ? path.lastIndexOf('.') : undefined)
  const item = url.replace(/&/g, '%26').replace(/#/g, '%23')
  return `${player}${page}?scoUrl=${files}${folder}/${item}&scormItemId=${id}&userId=${userId}&execute=preview`
}
