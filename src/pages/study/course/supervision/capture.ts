import { asPhotoFile, canvasOf } from '@/commons/files/sentPicture'
import { startPlugin } from '@/commons/plugin/plugins'
import { isBrowser } from '@/commons/utils/env'
import { uploadPaths } from '@/api/upload'
import { uploadFileByForm } from '@/apis/upload'
import { kindOf, readAnswer } from '@/components/upload-files/picker'

/** A file that the server has. */
export interface CapturedFile {
  id: string
  path?: string
}

export interface Capture {
  kind: 'photo' | 'video'
  /** Shortest video, in seconds. */
  seconds: number
  /** What the camera of a shell says above the picture. */
  message: string
  /** The file is on its way. */
  uploading: () => void
}

function captureInShell({ kind, seconds, message, uploading }: Capture) {
  const recordVideoOption =
    kind === 'photo'
      ? { isFrontCamera: true, quality: 0.7 }
      : {
          message,
          isFrontCamera: true,
          flipCamera: false,
          lowerRecordTimeLimit: seconds,
          upperRecordTimeLimit: seconds + 10,
        }
  const item = { type: kind, url: '', byCamera: true, recordVideoOption }

  return new Promise<CapturedFile>((resolve, reject) => {
    const failed = () => reject(new Error('nothing was captured'))
    const listen = (platform: 'android' | 'ios') => (value: unknown) => {
      const answer = readAnswer(value, platform)
      if ('progress' in answer) return
      if ('state' in answer) return answer.state === 'started' ? uploading() : failed()
      const [file] = answer.records as unknown as CapturedFile[]
      // Shells send the cover of a video, too.
      if (kind === 'photo' || (file?.path && kindOf(file.path) !== 'image')) resolve(file)
    }
    startPlugin(kind === 'photo' ? 'openMedia' : 'openShortVideo', {
      androidParams: [{ ...item, num: 1 }],
      iosParams: [{ ...item, canSelNum: 1, mode: 'single' }],
      androidSuc: listen('android'),
      iosSuc: listen('ios'),
      androidFailed: failed,
      iosFailed: failed,
    })
  })
}

/** Half as wide and high, and without what the camera noted beside the picture, such as the place. */
export async function CompressPicAndRemoveExif(file: File, quality = 0.7): Promise<File> {
  const address = URL.createObjectURL(file)
  try {
    const image = Object.assign(new Image(), { src: address })
    await image.decode()
    const { canvas, context } = canvasOf(image.width / 2, image.height / 2)
    context.drawImage(image, 0, 0, canvas.width, canvas.height)
    return await asPhotoFile(canvas, file.name, quality)
  } finally {
    URL.revokeObjectURL(address)
  }
}

const pickFile = (kind: Capture['kind']) =>
  new Promise<File>((resolve, reject) => {
    const input = Object.assign(document.createElement('input'), {
      type: 'file',
      accept: kind === 'photo' ? 'image/*' : 'video/*',
      capture: 'user',
    })
    input.onchange = () => (input.files?.[0] ? resolve(input.files[0]) : reject(new Error('nothing was chosen')))
    input.oncancel = () => reject(new Error('nothing was chosen'))
    input.click()
  })

/** A browser has no camera service: the file input of a phone offers its camera. */
async function inputCaptureUpload({ kind, uploading }: Capture): Promise<CapturedFile> {
  const file = await pickFile(kind)
  uploading()
  const { body } = await uploadFileByForm(
    kind === 'photo' ? await CompressPicAndRemoveExif(file) : file,
    uploadPaths.supervision,
  )
  return (body as CapturedFile[])[0]
}

/** Takes a photo or a video of the learner and uploads it. Rejects when there is none. */
export const captureLearner = (capture: Capture) => (isBrowser ? inputCaptureUpload(capture) : captureInShell(capture))
