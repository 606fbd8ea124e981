import type { DownloadTask } from '@/commons/downloadManager/task'
import { rootVm } from '@/commons/root'
import { dl, settings } from '@/commons/settings'
import { newestPlace, type StudiedSection } from '@/commons/study/ledger'
import { readOfflineProgress } from '@/commons/study/offlineProgress'
import { getDBSource } from '@/commons/utils/dbUtils'
import { findOffcs } from '@/commons/utils/dbUtils/offcs'
import { insertOffksInfo, selectOffksInfo, type OffksRow } from '@/commons/utils/dbUtils/offks'
import type { PlaybackRecord } from '@/store/modules/download'

/** A file of the phone that is opened without a network. */
export interface OpenedItem extends PlaybackRecord {
  /** Under which its place is kept: the section's id, or that of the file. */
  id: string
  type: string
  url: string
  /** The file's extension. */
  resType: string
  name: string
  size: number
  section: StudiedSection
  /** No place is known and none is kept. */
  noTimeFlag?: boolean
}

const memberId = () => String(rootVm.global.currentUser?.id ?? '')

/** Kinds of files of which the phone keeps the PDF that was made of them. */
const converted = /^(docx?|pptx?|xlsx?|txt|wps|dps|et)$/i

export function itemOf({
  childId: id,
  type,
  url,
  extention = '',
  childName: name = '',
  total: size,
  parentId,
  resourceId = id,
  isCloud,
  totalTime,
}: DownloadTask): OpenedItem {
  const resType = converted.test(extention) ? 'pdf' : extention
  return {
    id,
    type,
    url,
    resType,
    name,
    size,
    resourceTotalTime: totalTime,
    section: { id, resourceId, courseId: parentId.slice(memberId().length), isCloud },
  }
}

const findOffks = (id: string) =>
  new Promise<OffksRow | undefined>((resolve, reject) => {
    if (!getDBSource()) return resolve(undefined)
    selectOffksInfo(
      { id },
      memberId(),
      (_database, { rows }) => resolve(rows[0] as unknown as OffksRow | undefined),
      (_database, error) => reject(error),
    )
  })

/** Where the file goes on; from its beginning when nothing is known. */
export async function playbackRecord(item: OpenedItem): Promise<PlaybackRecord> {
  if (item.noTimeFlag) return item
  const { id, section, resourceTotalTime } = item
  const isCourse = item.type === dl.dlcourse
  const row =
    (await (isCourse ? findOffcs(id, memberId()) : findOffks(id)).catch(error =>
      console.warn('offline place:', error),
    )) ?? undefined
  if (!isCourse && !row) insertOffksInfo({ id, resourceId: section.resourceId, resourceTotalTime }, memberId())
  const lessonLocation = Number(row?.lessonLocation) || 0
  return {
    lessonLocation: isCourse ? newestPlace({ id, lessonLocation }) : lessonLocation,
    resourceTotalTime: Number(row?.resourceTotalTime) || resourceTotalTime,
    completedLocation: isCourse ? readOfflineProgress(section).completedLocation : undefined,
    totalTime: isCourse ? undefined : Number((row as OffksRow | undefined)?.studyTime) || 0,
  }
}

/** Files that were fetched outside the download list lie in a folder of their own. */
export function folderOf({ url }: Pick<OpenedItem, 'url'>) {
  const simple = settings().global.SIMPLA_DOWNLOAD_DIR
  return url.includes(simple) ? simple : memberId()
}

export type Way = 'video' | 'audio' | 'pdf' | 'epub' | 'html'

/** How a file is opened; nothing when it can't be. Extensions are spelled in one case. */
export function wayOf(resType: string): Way | undefined {
  const known: Record<string, Way | undefined> = {
    mp4: 'video',
    MP4: 'video',
    mp3: 'audio',
    MP3: 'audio',
    pdf: 'pdf',
    PDF: 'pdf',
    epub: 'epub',
    EPUB: 'epub',
  }
  return known[resType] ?? (resType.includes('htm') ? 'html' : undefined)
}
