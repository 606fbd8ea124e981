/*
 * Takes files in, keeps them in memory and serves them again under `/files`. Uploads come either
 * as multipart forms, which `fileOf` unpacks, or as base64 data addresses in a body. Both ways add
 * a description and the bytes to the shared state under one id, and the download route joins the
 * two again by that id. Two further routes serve a fixed lesson video and pictures drawn on
 * request.
 */
import { fileURLToPath } from 'node:url'
import { raw } from 'express'
import { indexApi } from '../../../../src/api/home'
import { profileAPI } from '../../../../src/api/profile'
import { systemAPI } from '../../../../src/api/system'
import { uploadPaths } from '../../../../src/api/upload'
import { encryptText } from '../../../../src/commons/session/cipher'
import { memberOf, refuse, sendUploaded, type Feature, type Request } from '../../platform'
import { drawPicture } from '../../pictures'

export interface StoredFile {
  id: string
  filename: string
  path: string
  size: number
  contentType: string
  thumbnailPath: string
  configId: string
}

declare module '../../platform' {
  interface PlatformState {
    /**
     * Descriptions in order of arrival, and the bytes by the same id. New ids come from the length
     * of `files`, so taking an entry out would make a later id repeat.
     */
    uploads: { files: StoredFile[]; contents: Map<string, Buffer> }
  }
}

/** The file in the form field "file". */
export async function fileOf(request: Request): Promise<File> {
  // `Response` serves as the form parser. It needs the original Content-Type, which carries the
  // boundary between the parts, and an unparsed body, hence `raw` on the routes that call this.
  const form = await new Response(new Uint8Array(request.body as Buffer), {
    headers: { 'Content-Type': request.get('Content-Type') ?? '' },
  })
    .formData()
    .catch(() => refuse(400, 40001, 'no form'))
  // A missing field gives null and a plain text field a string; both are refused below.
  const file = form.get('file')
  return file instanceof File ? file : refuse(400, 40002, 'no file')
}

const { uploadPhoto, uploadVideo, newUploadVideo, uploadFileWithCut } = profileAPI

/** Where the shells' pickers send what was chosen. */
const pickerPaths = [uploadPhoto, uploadVideo, newUploadVideo, uploadFileWithCut, indexApi().homeImgUpload_URL].map(
  path => `/${path}`,
)

export const uploads: Feature<'uploads'> = {
  key: 'uploads',
  seed: () => ({ files: [], contents: new Map() }),
  routes(api, { state, env }) {
    api.post(
      [...Object.values(uploadPaths).map(path => `/api/v1/${path}`), ...pickerPaths],
      raw({ type: 'multipart/form-data', limit: '100mb' }),
      async (request, response) => {
        memberOf(request)
        const file = await fileOf(request)
        // Counts on from 9100, so the third upload gets 9102. Nothing is awaited between here and
        // the push, or two uploads at once could take the same id.
        const id = String(9100 + state.uploads.files.length)
        const stored = {
          id,
          filename: file.name,
          path: `uploads/${id}`,
          thumbnailPath: `uploads/${id}`,
          configId: 'default',
          size: file.size,
          contentType: file.type,
        }
        state.uploads.files.push(stored)
        state.uploads.contents.set(id, Buffer.from(await file.arrayBuffer()))
        // The shells hand an enciphered path on; elsewhere it comes so or plain.
        const isSealed = pickerPaths.includes(request.path) || Number(id) % 2 === 0
        // From the pickers every path is enciphered. On the other addresses the id decides: 9100
        // gets an enciphered path, 9101 a plain one. The state keeps the plain path in either
        // case.
        response.json([
          { ...stored, thumbnailId: id, path: isSealed ? encryptText(stored.path, env.VITE_CRYPTO_KEY) : stored.path },
        ])
      },
    )
    // Photos that a page has taken itself, as data addresses.
    for (const path of Object.values(systemAPI.cropperUpload)) {
      // Joined without a slash, so these paths have to bring their own.
      api.post(`/api/v1${path}`, (request, response) => {
        memberOf(request)
        // Yields the type and the base64 part. The type may hold word characters only, so
        // `image/png` passes while `image/svg+xml` is refused.
        const [, contentType, content] =
          /^data:(image\/\w+);base64,(.+)$/.exec(String(request.body.image)) ?? refuse(400, 40003, 'no picture')
        const id = String(9100 + state.uploads.files.length)
        state.uploads.files.push({
          id,
          filename: `${id}.jpg`,
          path: `uploads/${id}`,
          thumbnailPath: `uploads/${id}`,
          configId: 'default',
          size: content.length,
          contentType,
        })
        state.uploads.contents.set(id, Buffer.from(content, 'base64'))
        response.json({ path: encryptText(`uploads/${id}`, env.VITE_CRYPTO_KEY), imgId: id })
      })
    }
    api.get('/files/uploads/:id', (request, response) => {
      const { id } = request.params
      // The description is needed first, since it holds the content type to send the bytes with.
      const file = state.uploads.files.find(stored => stored.id === id) ?? refuse(404, 404, 'no such file')
      sendUploaded(request, response, file.contentType, state.uploads.contents.get(id))
    })
    api.get('/files/videos/lesson.webm', (_request, response) => {
      response.sendFile(fileURLToPath(new URL('lesson.webm', import.meta.url)))
    })
    // No file lies behind these addresses: the picture is drawn from the name at each request.
    api.get('/files/pictures/:name.svg', ({ params: { name } }, response) => {
      response.type('svg').send(drawPicture(name))
    })
  },
}
