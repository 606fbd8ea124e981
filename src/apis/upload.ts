import { indexApi } from '@/api/home'
import { profileAPI } from '@/api/profile'
import { uploadPaths } from '@/api/upload'
import { withPlainPath, type Uploaded } from '@/commons/files/uploads'
import { http } from '@/commons/network/http'
import { settings } from '@/commons/settings'

/** A video over a phone's network takes longer than any other call. */
export const uploadTime = 10 * 60_000

/** One stored file may come alone or as a list. */
const stored = (body: Uploaded | Uploaded[]) => [body].flat().filter(Boolean).map(withPlainPath)

/** Sends a file as the form field "file". The answer's body lists the stored file. */
export async function uploadFileByForm(
  file: Blob,
  path: string = uploadPaths.file,
  onProgress?: (event: ProgressEvent) => void,
) {
  const form = new FormData()
  form.append('file', file)
  const answer = await http.post(settings().global.urlRoot + path, form, { timeout: uploadTime, onProgress })
  const files: any[] = stored(answer.body)
  return { ...answer, body: files, data: files }
}

const form = { emulateJSON: true, timeout: uploadTime }
/** Pictures as data addresses: photos, and what homes show. Only for callers from outside. */
export const uploadBase64API = (fields: object) =>
  http.post(profileAPI.uploadPhoto, fields, form).then(({ body }) => body)
/** Only for callers from outside. */
export const uploadFileAPI = (fields: object) =>
  http.post(indexApi().homeImgUpload_URL, fields, form).then(({ body }) => body)
/** A form with the field "file", which the server converts. */
export const uploadParseFileAPI = (file: FormData) =>
  http.post(profileAPI.newUploadVideo, file, { timeout: uploadTime }).then(({ body }) => stored(body))
