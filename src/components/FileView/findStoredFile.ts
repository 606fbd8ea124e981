/*
 * Looks up a stored file by its id in one of two ways: through the cloud preview if the store says
 * that is open, otherwise through the file's own record. Both give the same shape under the id
 * that was asked for, and a given `name` wins over the stored one.
 */
import { getCloudFilePreview } from '@/apis/cloud-file'
import type { StoredFile } from './fileKinds'
import { getCloudFilePreUrl } from '@/commons/files/cloudFiles'
import { viewAddress } from '@/commons/files/viewAddress'
import { store } from '@/store'

interface Wanted {
  attachmentId: string
  name?: string
  isCloud?: string
}

/** A stored file as a viewer needs it: an office document comes as its PDF. */
export async function findStoredFile({ attachmentId, name = '', isCloud }: Wanted): Promise<StoredFile> {
  if (store.getters.cloudFileOpenFlag) {
    const preview = await getCloudFilePreview({ id: attachmentId, supportBase64Txt: 0, isCloud })
    return {
      url: getCloudFilePreUrl(preview),
      type: preview.type ?? '',
      name: name || preview.filename || '',
      size: preview.size,
      attachmentId,
    }
  }
  let { body } = await store.dispatch('getFileInfoWithCloud', { params: { isCloud }, id: attachmentId })
  // Read before `body` may be replaced: a translated document keeps the name of its original.
  const { filename } = body
  // A 'docx' with a `translateId` goes on to its translation, and address, type and size come from
  // there; a 'PNG' stays itself, as case is ignored.
  if (body.translateId && !['jpg', 'jpeg', 'png', 'mp4', 'mp3', 'epub', 'pdf'].includes(body.extention?.toLowerCase()))
    body = (await store.dispatch('getFileInfo', body.translateId)).body
  return {
    url: viewAddress(attachmentId, body),
    type: body.extention,
    name: name || filename,
    size: body.size,
    attachmentId,
  }
}
