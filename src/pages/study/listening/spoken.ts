import { getCloudFilePreview } from '@/apis/cloud-file'
import { getUrl } from '@/apis/system'
import { SectionType, type Section } from '@/apis/course-study/types'
import { getCloudFilePreUrl } from '@/commons/files/cloudFiles'
import { readCues, type Cue } from '@/commons/players/cues'
import { findFile, findVideo, soundMedium } from '../course/opening/files'

/** A line of the spoken text. Lines of one group make a paragraph. */
export interface SpokenCue extends Cue {
  index: number
  group?: string | number
}

/** Sound of a section, and the address of its text. */
export interface Spoken {
  mp3Url: string
  jsonUrl: string
}

const addressOf = async (id?: string) => (id ? getCloudFilePreUrl(await getCloudFilePreview({ id })) : '')

async function soundOf(section: Section, convertedId?: string): Promise<string> {
  if (section.sectionType === SectionType.document) return addressOf(convertedId)
  if (section.sectionType === SectionType.audio) return (await findFile(section)).url
  return (await soundMedium(section, await findVideo(section, section.courseId))).url
}

/** The files of a conversion: the spoken document, the text for video, the text for sound. */
export async function findSpoken(section: Section): Promise<Spoken> {
  const [sound, forVideo, forSound] = (section.convertFileId ?? '').split(',')
  const [mp3Url, jsonUrl] = await Promise.all([
    section.mp3Url || soundOf(section, sound),
    // Without its text a section can still be listened to.
    section.jsonUrl || addressOf(forSound || forVideo).catch(() => ''),
  ])
  if (!mp3Url) throw new Error('nothing to listen to')
  return { mp3Url, jsonUrl }
}

/** The text of a document says only when each line ends. */
export const toSpokenCues = (content: unknown, isDocument: boolean): SpokenCue[] => {
  const cues: SpokenCue[] = []
  const lines = Array.isArray(content) ? content.map(cue => ({ start: 0, ...cue })) : content
  for (const cue of readCues(lines))
    cues.push({
      ...cue,
      index: cues.length,
      start: isDocument ? (cues[cues.length - 1]?.end ?? 0) : Number(cue.start) || 0,
    })
  return cues
}

export async function loadCues({ jsonUrl }: Spoken, isDocument: boolean): Promise<SpokenCue[]> {
  if (!jsonUrl) return []
  try {
    return toSpokenCues((await getUrl(jsonUrl)).body, isDocument)
  } catch (failure) {
    console.warn('spoken text:', failure)
    return []
  }
}

/** The line that is being read; between two lines the last one stays. */
export function spokenCueAt(cues: SpokenCue[], seconds: number, current: number): number {
  const now = seconds * 1000
  const found = cues.findIndex(({ start, end }) => now < end && (!start || now >= start))
  return found < 0 ? current : found
}
