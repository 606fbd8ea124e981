import { voicesAPI } from '@/api/voices'
import { http } from '@/commons/network/http'
import { uploadTime } from './upload'

/** Where a spoken file can be played; its length in ms. */
export const getMp3Path = (fileId: string | number) =>
  http.get<{ previewUrl: string; duration?: number }>(voicesAPI.file, { params: { fileId } }).then(({ body }) => body)

/** Keeps the recording of an answer that the server has accepted. Some say under which id it can be heard. */
export function uploadPcm({
  pcmBuffer,
  answerId,
  duration,
}: {
  pcmBuffer: ArrayBuffer
  answerId: string
  duration: number
}) {
  const form = new FormData()
  form.append('file', new Blob([pcmBuffer]), 'answer.pcm')
  return http
    .post<{ fileId?: string | number } | undefined>(voicesAPI.recording, form, {
      params: { answerId, duration },
      timeout: uploadTime,
    })
    .then(({ body }) => body?.fileId)
}
