/*
 * Gathers the subtitle versions of a converted section and picks the file in the learner's
 * language. The translations come first and the original is appended to them. A choice stored for
 * subtitles goes before the language of the client, and a failure on the way yields an empty
 * result instead of an error.
 */
import { getCloudFilePreview } from '@/apis/cloud-file'
import { getTranslateStatusApi } from '@/apis/course-study/guide'
import type { Section } from '@/apis/course-study/types'
import { getCloudFilePreUrl } from '@/commons/files/cloudFiles'
import { storage, storageKeys } from '@/commons/storage'
import { languageName } from '@/mapper/study'
import { hasConversion } from '../catalog/catalog'
import type { PlayerOptions, SubtitleVersion } from '../playing'

export type Subtitles = Pick<PlayerOptions, 'subtitlePath' | 'subtitleList'>

const off = '0'
const idsIn = (list?: string) => (list ?? '').split(',')

/** Subtitles in the learner's language. A medium plays without them when they can't be had. */
export async function getSubtitleList(section: Section, medium: 'video' | 'audio'): Promise<Subtitles> {
  const { convertRecordId, convertFileId } = section
  if (!convertRecordId || !hasConversion(section)) return {}
  try {
    const translated = await getTranslateStatusApi({ recordId: convertRecordId, status: 2 })
    const source = { id: Date.now(), translateLanguageCode: 'origin', convertFileId, translateFileId: convertFileId }
    const subtitleList: SubtitleVersion[] = [...translated, source].map(version => ({
      ...version,
      name: languageName(version.translateLanguageCode),
    }))
    const chosen = storage.get('subtitleLang')
    // Switched off, the versions are still listed, but no file is looked up.
    if (chosen === off) return { subtitleList }
    const wanted = chosen || storage.get(storageKeys.language)
    const ids = idsIn(
      subtitleList.find(({ translateLanguageCode }) => translateLanguageCode === wanted)?.translateFileId ??
        convertFileId,
    )
    // The ids are a comma-separated list: of "a,b,c" a video takes "b" and audio takes "c". A
    // missing entry leaves the path undefined and keeps the list.
    const id = ids[medium === 'video' ? 1 : 2]
    return { subtitleList, subtitlePath: id ? getCloudFilePreUrl(await getCloudFilePreview({ id })) : undefined }
  } catch {
    return {}
  }
}
