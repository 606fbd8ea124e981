import type { VideoRendition } from '../../../../src/apis/course-study/types'

/**
 * The stand-in has one lesson of 181 s. Every attachment has its own address of it, and so needs its own playback token:
 * `media/<attachment id>/sd.mp4`, and as a playlist `media/<attachment id>/sd/index.m3u8`.
 */
export const lessonSeconds = 181

const kinds = [
  ['sd', 0, '标清', 626564],
  ['hd', 2, '高清', 776550],
  ['od', 11, '原画', 950897],
  ['audio', 4, '音频', 354770],
] as const
export type ClipName = (typeof kinds)[number][0] | 'upright'

export const clipPath = (attachmentId: string, name: ClipName) => `media/${attachmentId}/${name}.mp4`

/** The definitions of a video, the audio track last. Their ids are the attachment's, "-" and the definition's code. */
export const renditionsOf = (attachmentId: string): VideoRendition[] =>
  kinds.map(([name, def, label, size]) => ({
    id: `${attachmentId}-${def}`,
    def,
    name: label,
    size,
    path: clipPath(attachmentId, name),
    m3u8Path: `/files/${clipPath(attachmentId, name).replace('.mp4', '/index.m3u8')}`,
  }))

/** Takes the id of an attachment or of one of its renditions apart. */
export function partsOf(id: string): { file: string; name: ClipName } {
  const [file, def = '0'] = id.split('-')
  return { file, name: kinds.find(([, code]) => String(code) === def)?.[0] ?? 'sd' }
}

/** Subtitles of the lesson, in the cloud-file store: cue lists for the original, plain WebVTT for English. */
export const subtitleFiles = { origin: '8810001', en: '8810002' } as const

/** The lesson as sound, in the cloud-file store: a document that is read aloud. */
export const spokenFile = '8810003'
