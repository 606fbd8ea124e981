/*
 * Serves file records from a small store and, for ids not in it, from course sections. `find` is
 * the centre: previews, file checks and the protected page all go through it. It works together
 * with `ofSection`, which may lead back to `find` for a translated document. Short links are
 * looked up in a table of their own.
 */
import { courseAPI } from '../../../../src/api/study'
import { sysAPI, systemAPI } from '../../../../src/api/system'
import { loginAPI } from '../../../../src/api/login'
import { pictureAddress } from '../../pictures'
import { sectionFile } from '../courseStudy/sectionFile'
import { memberOf, refuse, sendStored, type Feature } from '../../platform'

export interface CloudFile {
  id: string
  filename: string
  url: string
  extention: string
  contentType: string
  size: number
  /** Id of the PDF made of an office document. */ translateId?: string
  translateFlag?: 0 | 1
  /** Where it opens as a protected page. */ webPath?: string
}

declare module '../../platform' {
  interface PlatformState {
    files: { cloudFileOpen: '0' | '1'; items: CloudFile[]; shortLinks: Record<string, string> }
  }
}

/**
 * `url` is kept without its '/files/' prefix.
 */
const picture = (id: string, name: string): CloudFile => ({
  id,
  filename: `${name}.svg`,
  url: pictureAddress(name).replace('/files/', ''),
  extention: 'svg',
  contentType: 'image/svg+xml',
  size: 2048,
})

/** The company's cloud-file store. It is closed until a test opens it. */
export const files: Feature<'files'> = {
  key: 'files',
  seed: () => ({
    cloudFileOpen: '0',
    items: [picture('8801', '门店陈列示意图'), picture('8802', '收银流程海报')],
    shortLinks: { a7Qk: '/study/course/detail/7412095538201400' },
  }),
  routes(api, { state }) {
    // When a section's file has a translation, that record is answered instead, but under the
    // section's id: `id` is written last so the caller gets back what was asked for.
    const ofSection = (id: string): CloudFile => {
      const { path: url, translateId, ...file } = sectionFile(state, id)
      return { ...(translateId ? find(translateId) : { url, ...file }), id }
    }
    // Stored files win over sections. An empty id is refused instead of being tried as a section.
    const find = (id: unknown): CloudFile =>
      state.files.items.find(file => file.id === id) ?? (id ? ofSection(String(id)) : refuse(404, 404, 'no such file'))
    // Repeats the extension as `type`, so the answer carries it under both names.
    const preview = (id: unknown) => {
      const { extention: type, ...file } = find(id)
      return { ...file, type, extention: type, configId: 'default', source: 2, isCloud: 0 }
    }
    for (const path of [sysAPI().fileCloudPreview, sysAPI().cloudFileDownload, courseAPI().appDownloaNew]) {
      api.get(`/${path}`, (request, response) => {
        response.json(preview(request.query.id))
      })
    }
    api.get(`/${sysAPI().checkFileInfo}/:id`, (request, response) => {
      response.json(find(request.params.id))
    })
    // The code follows the address directly, without a slash between them.
    api.get(`/${systemAPI.longUrl}:code`, (request, response) => {
      response.json({ longUrl: state.files.shortLinks[request.params.code] ?? refuse(404, 404, 'no such link') })
    })
    api.get(`${loginAPI.filePreviewUrl}/:id`, async (request, response) => {
      // Called for its check alone; its result isn't used, and it comes before any file is looked
      // up.
      memberOf(request)
      await sendStored(request, response, find(request.params.id).url)
    })
  },
  actions: {
    openCloudFiles: ({ state }) => {
      state.files.cloudFileOpen = '1'
    },
  },
}
