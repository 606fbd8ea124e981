/*
 * Builds what is shared of a knowledge item: its link, and a record with title, description and
 * thumbnail. The thumbnail is the item's own cover or else a default picture picked by coverKind,
 * which looks at the type and at whether a file type is known.
 */
import { knowledgeApi } from '@/api/knowledge'
import type { KnowledgeRecord } from '@/apis/knowledge'
import { getCoverUrl } from '@/commons/files/defaultCovers'
import { getModuleCoverUrl } from '@/commons/files/covers'
import { convertShareUrlURL } from '@/commons/globalMethods'

/**
 * Keyed by the record's `type`. With a fileType, 3 gives cover_pdf and an unlisted number
 * cover_other; without one the result is cover_wps.
 */
const covers: Record<number, string | undefined> = {
  0: 'cover_mp4',
  1: 'cover_mp3',
  2: 'cover_word',
  3: 'cover_pdf',
  4: 'cover_excel',
  5: 'cover_ppt',
  6: 'cover_epub',
  7: 'cover_txt',
}
/**
 * Tested before fileType, so a picture keeps its own kind even when fileType is empty.
 */
const picture = 10

/** Kind of the picture that stands for an item without a cover. */
export const coverKind = ({ fileType, type = -1 }: Pick<KnowledgeRecord, 'fileType' | 'type'>) =>
  type === picture ? 'cover_img' : fileType ? (covers[type] ?? 'cover_other') : 'cover_wps'

const sharedCover = (item: KnowledgeRecord) => {
  const kind = coverKind(item)
  return item.cover
    ? getModuleCoverUrl(item.cover, 'knowledge', true)
    : (getCoverUrl('', kind, true) ?? getCoverUrl('', 'knowledge', true) ?? '')
}

export const shareLink = ({ id }: Pick<KnowledgeRecord, 'id'>) =>
  convertShareUrlURL(`${knowledgeApi.shareKnowledgeDetailUrl}id=${id}&type=3`)

/** What is shared of an item, wherever its link goes in. */
export const shareRecord = (item: KnowledgeRecord) => ({
  id: item.id,
  title: item.name,
  description: item.description ?? '',
  businessType: 3,
  thumb: sharedCover(item),
})
