import { getCloudFilePreview } from '@/apis/cloud-file'
import type { FileInfo, Section } from '@/apis/course-study/types'
import { getCloudFilePreUrl } from '@/commons/files/cloudFiles'
import { getResourceUrl } from '@/commons/globalMethods'
import { store } from '@/store'

type Document = Pick<Section, 'resourceId' | 'attachmentId' | 'isCloud'>

/** An office document that is not a PDF yet. */
export class NotConverted extends Error {}

const isPdf = ({ extention }: FileInfo) => extention?.toLowerCase() === 'pdf'

/** The PDF of a document: the file itself, or what was made of it. */
export async function findPdf(resourceId: string): Promise<FileInfo> {
  const { body } = await store.dispatch('getFileInfoWithCloud', { params: {}, id: resourceId })
  if (isPdf(body)) return body
  if (!body.translateId) throw new NotConverted()
  return (await store.dispatch('getFileInfo', body.translateId)).body
}

export interface Readable {
  url: string
  size: number
  type: string
}

/** Where the document viewer loads a section's document. */
export async function documentFile({ resourceId, attachmentId = resourceId, isCloud }: Document): Promise<Readable> {
  if (store.getters.cloudFileOpenFlag) {
    const preview = await getCloudFilePreview({ id: attachmentId, supportBase64Txt: 0, isCloud })
    return { url: getCloudFilePreUrl(preview), size: preview.size ?? 0, type: preview.type ?? 'pdf' }
  }
  const { configId, path, size, extention } = await findPdf(resourceId)
  return { url: getResourceUrl(configId, 'viewUrl', path), size, type: extention }
}
