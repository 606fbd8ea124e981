import { uploadFileByForm } from '@/apis/upload'
import type { UploadRecord } from '@/store/modules/knowledge'
import { drawTitle } from './frames'

/** A stored picture for an article without one. */
export async function createRandomCover(title: string, name: string): Promise<UploadRecord[]> {
  const { body } = await uploadFileByForm(await drawTitle(title, name))
  return [body].flat()
}
