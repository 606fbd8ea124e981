/*
 * Translates between the client and the shell's file picker. `pickerItems` turns a host's options
 * into the items to offer, `readAnswer` turns whatever comes back into a state, a progress or a
 * list of records, and `kindOf` sorts files by name. The two platforms differ in their item
 * fields, their codes and the number of records kept.
 */
import { withPlainPath } from '@/commons/files/uploads'
import { tryJson } from '@/commons/network/json'
import type { MediaItem } from '@/commons/plugin/media'
import type { UploadRecord } from '@/store/modules/knowledge'

export interface PickerOptions {
  /** Names the allowed kinds: "photo,video,file". */
  uploadTypes?: string
  photoExtraParams?: object
  videoExtraParams?: object
  fileExtraParams?: object
  onlyAlbumVideo?: boolean
  videoNeedProgress?: boolean
  keepRecordVideo?: boolean
  recordVideoOption?: unknown
  /** Keeps the transformation request on the items. */
  needTransform?: boolean
}

/**
 * Shared by all calls, so an item must be copied before it is changed. The order here is also the
 * order of the offer, whatever order `uploadTypes` has.
 */
const defaults: Record<'android' | 'ios', MediaItem[]> = {
  android: [
    { type: 'photo', num: 1, url: '', imgSizeLimit: 5 },
    { type: 'video', num: 1, url: '', isLong: false, requiredTransform: true },
    { type: 'file', url: '', num: 1 },
  ],
  ios: [
    { type: 'photo', url: '', canSelNum: 1, mode: 'single', requiredTransform: true },
    { type: 'video', url: '', canSelNum: 1, isLong: false, requiredTransform: true },
    { type: 'file', url: '', canSelNum: 1 },
  ],
}

const videoOptions = ['onlyAlbumVideo', 'videoNeedProgress', 'keepRecordVideo', 'recordVideoOption'] as const

/** What the shell's picker offers. */
export function pickerItems(platform: 'android' | 'ios', options: PickerOptions): MediaItem[] {
  const extra = { photo: options.photoExtraParams, video: options.videoExtraParams, file: options.fileExtraParams }
  return defaults[platform]
    .filter(({ type }) => options.uploadTypes?.includes(type))
    .map(base => {
      // The copy keeps the `delete` below from taking the field out of the defaults for good.
      const item: MediaItem = { ...base, ...extra[base.type] }
      if (base.type === 'video')
        for (const option of videoOptions) if (options[option]) Object.assign(item, { [option]: options[option] })
      if (base.type === 'photo' && platform === 'android' && options.recordVideoOption)
        item.recordVideoOption = options.recordVideoOption
      // An Android photo is left out, so a `requiredTransform` from its extra parameters stays
      // even without `needTransform`.
      const transforms = base.type === 'video' || (base.type === 'photo' && platform === 'ios')
      if (transforms && !options.needTransform) delete item.requiredTransform
      return item
    })
}

const images = ['jpg', 'jpeg', 'png', 'gif']
const videos = ['mp4']

/** By the last extension; a name without one goes by what it contains. */
export function kindOf(filename = ''): 'image' | 'video' | 'file' {
  const name = filename.toLowerCase()
  // "a.jpg.zip" gives "zip". A dot followed by a slash later on doesn't count, so "a.b/c" has no
  // extension.
  const extension = /\.([^./]+)$/.exec(name)?.[1]
  const isOne = (kinds: string[]) => kinds.some(kind => (extension ? extension === kind : name.includes(kind)))
  return isOne(images) ? 'image' : isOne(videos) ? 'video' : 'file'
}

export type PickerAnswer =
  { state: 'started' | 'failed' | 'cancelled' } | { progress: unknown } | { records: UploadRecord[] }

const parsed = (value: unknown) => tryJson<unknown>(value, value)

/** Both shells answer with a code or with what was uploaded. Android lists records in lists, of which the first counts. */
export function readAnswer(value: unknown, platform: 'android' | 'ios'): PickerAnswer {
  // Has to come first: once parsed, a progress report is an object and would pass for an uploaded
  // record.
  if (typeof value === 'string' && value.includes('videoProgress')) return { progress: parsed(value) }
  let answer = parsed(value)
  // Unwraps an answer such as {"value":"1"}, whose inner text may again be JSON.
  if (typeof answer === 'object' && answer && 'value' in answer && typeof answer.value === 'string')
    answer = parsed(answer.value)
  if (answer === null || typeof answer !== 'object') {
    // `String(answer)` below lets the number 1 and the text "1" find the same entry.
    const codes: Record<string, 'started' | 'failed' | 'cancelled'> =
      platform === 'android' ? { 1: 'started', 0: 'failed' } : { 0: 'started', 1: 'started' }
    return { state: codes[String(answer)] ?? 'cancelled' }
  }
  // One record, a list and a list of lists all become one flat list: [[a], [b]] gives [a, b], of
  // which Android keeps a. Empty places go before the paths are made plain.
  const records = [answer as UploadRecord | UploadRecord[]].flat(2).filter(Boolean).map(withPlainPath)
  return { records: platform === 'android' ? records.slice(0, 1) : records }
}
