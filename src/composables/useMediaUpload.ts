/*
 * Lets a member choose or film media and hands the uploaded addresses to the callbacks in `on`. In
 * the app the shell plugin answers, perhaps several times, through `onAnswer`; in a browser a file
 * input uploads through `askBrowser`. Both end in `receive`, which sorts the records into
 * pictures, videos and covers. `needCover` is remembered from one answer to the next, because a
 * cover may come apart from its video.
 */
import { onBeforeUnmount } from 'vue'
import '@/locales/photos'
import { uploadFileByForm } from '@/apis/upload'
import { keptAddress } from '@/commons/files/uploads'
import type { MediaItem } from '@/commons/plugin/media'
import { startPlugin } from '@/commons/plugin/plugins'
import { shellLoader } from '@/commons/screen/shellLoader'
import { toast } from '@/commons/screen/toast'
import { $t } from '@/commons/texts/i18n'
import { isBrowser, isIOS } from '@/commons/utils/env'
import { kindOf, readAnswer } from '@/components/upload-files/picker'
import type { UploadRecord } from '@/store/modules/knowledge'

/**
 * `videoCoverPath` is empty when `on.video` is called; the cover's address follows through
 * `on.videoCover`.
 */
export interface UploadedVideo {
  videoId: string
  videoPath: string
  videoCoverPath: string
  videoSize: number
}
/** iOS says what a file is. */
type MediaRecord = UploadRecord & { id?: string; uploadReource?: 'video' | 'videoCover' }

interface Wanted {
  /** How many pictures may be chosen. */
  pictures: number
  /** Goes to the shell's choice of pictures. */
  photo?: Record<'android' | 'ios', object>
  /** A video may be chosen instead; `isLong`: longer than a minute. What else is given goes to the shell's camera. */
  video?: { isLong: boolean; [option: string]: unknown }
}

/** Pictures and videos of the phone, uploaded by the shell; a browser offers its own files. */
export function useMediaUpload(on: {
  pictures: (addresses: string[]) => unknown
  video?: (video: UploadedVideo) => unknown
  videoCover?: (address: string) => unknown
  /** Says itself why a file can't be taken. */ refuses?: (file: UploadRecord) => boolean
}) {
  // Uploads can outlast the component: once it is gone, `receive` drops their records instead of
  // calling back.
  let isPresent = true
  const { show: showLoader, hide: hideLoader, isShown } = shellLoader()
  /** The answer after a video is the video's cover, which goes the way of the video. */
  let needCover: false | 'taken' | 'refused' = false

  // Only a non-empty string is shown as the reason; for anything else the general upload error is
  // told.
  function fail(reason?: unknown) {
    needCover = false
    hideLoader()
    toast(typeof reason === 'string' && reason ? reason : $t('componentsStrings.componentsUploadError'))
  }

  function receive(records: MediaRecord[]) {
    hideLoader()
    if (!isPresent) return
    const pictures: MediaRecord[] = []
    for (const record of records) {
      // Where the record doesn't say what it is, the kind is told from its file name, or its path
      // if it has none.
      const kind = record.uploadReource ?? kindOf(record.filename ?? record.path)
      // Without a label, the first record after a video that isn't a video itself is its cover.
      // For a video and two pictures in a row, the first picture goes to `on.videoCover` and the
      // second to `on.pictures`.
      const isCover = kind === 'videoCover' || (kind !== 'video' && needCover)
      if (isCover && needCover === 'refused') {
        needCover = false
        continue
      }
      if (on.refuses?.(record)) {
        // A refused video takes its cover with it, which would otherwise arrive as a picture. A
        // refused picture sets this to false, so nothing after it is skipped.
        needCover = kind === 'video' && 'refused'
        continue
      }
      if (kind === 'video') {
        needCover = 'taken'
        on.video?.({
          videoId: String(record.id ?? ''),
          videoPath: keptAddress(record),
          videoCoverPath: '',
          videoSize: record.size ?? 0,
        })
      } else if (isCover) {
        needCover = false
        on.videoCover?.(keptAddress(record))
      } else pictures.push(record)
    }
    // The pictures of one answer are handed over together; without any, the callback isn't called.
    if (pictures.length) on.pictures(pictures.map(keptAddress))
  }

  // An answer with records ends the wait, progress or a start shows the loader, and any other
  // state takes it away, with a message only for `failed`.
  function onAnswer(value: unknown, platform: 'android' | 'ios') {
    const answer = readAnswer(value, platform)
    if ('records' in answer) return receive(answer.records as MediaRecord[])
    if ('progress' in answer || answer.state === 'started') showLoader()
    else if (answer.state === 'failed') fail()
    else hideLoader()
  }

  function ask(plugin: 'openMedia' | 'openShortVideo', androidParams: MediaItem[], iosParams: MediaItem[]) {
    // A cover still awaited from an earlier choice must not claim the first picture of this one.
    needCover = false
    startPlugin(plugin, {
      androidParams,
      iosParams,
      androidSuc: value => onAnswer(value, 'android'),
      iosSuc: value => onAnswer(value, 'ios'),
      androidFailed: hideLoader,
      iosFailed: isIOS ? fail : hideLoader,
    })
  }

  function askBrowser(most: number) {
    const input = Object.assign(document.createElement('input'), {
      type: 'file',
      accept: 'image/*',
      multiple: most > 1,
    })
    input.onchange = async () => {
      showLoader()
      try {
        // The records keep the order of the chosen files. If one upload fails, none of them is
        // handed over.
        const answers = await Promise.all([...(input.files ?? [])].map(file => uploadFileByForm(file)))
        receive(answers.flatMap(({ body }) => body as MediaRecord[]))
      } catch {
        fail()
      }
    }
    input.click()
  }

  onBeforeUnmount(() => {
    isPresent = false
    if (isShown()) hideLoader()
  })

  return {
    choose({ pictures, photo, video }: Wanted) {
      // A browser offers pictures only: `video` and `photo` have no effect there.
      if (isBrowser) return askBrowser(pictures)
      const num = video ? 1 : 0
      // The caller's options are spread last, so they win over the defaults here. With `pictures`
      // 9, iOS gets `canSelNum: 9` and `multiple`, unless `photo.ios` says otherwise.
      ask(
        'openMedia',
        [
          { type: 'photo', num: 1, url: '', ...photo?.android },
          ...(video ? [{ type: 'video' as const, num, url: '', ...video }] : []),
        ],
        [
          { type: 'photo', url: '', canSelNum: pictures, mode: pictures > 1 ? 'multiple' : 'single', ...photo?.ios },
          ...(video ? [{ type: 'video' as const, url: '', canSelNum: num, ...video }] : []),
        ],
      )
    },
    /** Opens the camera at once. */
    film: (video: { isLong: boolean }) =>
      ask(
        'openShortVideo',
        [{ type: 'video', num: 1, url: '', ...video }],
        [{ type: 'video', url: '', canSelNum: 1, ...video }],
      ),
  }
}
