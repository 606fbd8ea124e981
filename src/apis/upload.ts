import { uploadPaths } from '@/api/upload'
import { http } from '@/commons/network/http'
import { settings } from '@/commons/settings'

/** A video over a phone's network takes longer than any other call. */
export const uploadTime = 10 * 60_000

/** Sends a file as the form field "file". The answer's body lists the stored file. */
export function uploadFileByForm(file: Blob, path: string = uploadPaths.file) {
  const form = new FormData()
  form.append('file', file)
  return http.post(settings().global.urlRoot + path, form, { timeout: uploadTime })
}
