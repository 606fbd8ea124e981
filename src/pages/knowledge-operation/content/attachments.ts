import type { ContentRecord } from '@/apis/knowledge-operation'
import { isCloudFilePath } from '@/commons/files/cloudFiles'
import { handlePath } from '@/commons/globalMethods'
import { isAbsoluteUrl, joinUrl } from '@/commons/network/url'
import { rootVm } from '@/commons/root'
import { plainText } from '@/commons/texts/plainText'
import { kindOf } from '@/components/FileView/fileKinds'

/** The reader sees only a part of it. */
export const isPart = ({ isSubscribed }: ContentRecord) => isSubscribed !== undefined && Number(isSubscribed) === 0

const extensionOf = (name = '') => /\.(\w+)(?:\?.*)?$/.exec(name)?.[1]

/** The kind of what was published; nothing for a text. Who may not have the file knows its name all the same. */
export function attachmentType({ attachmentName, attachmentPath, partAttachmentPath }: ContentRecord) {
  if (!attachmentName && !attachmentPath && !partAttachmentPath) return
  const extension = extensionOf(attachmentName) ?? extensionOf(attachmentPath) ?? extensionOf(partAttachmentPath)
  // Films are uploaded under a bare number.
  return extension ? kindOf(extension) : 'video'
}

export function fileAddress(content: ContentRecord) {
  const path = isPart(content) ? content.partAttachmentPath : content.attachmentPath
  return path ? handlePath(path) : ''
}

const bodyOf = (content: ContentRecord) => (isPart(content) ? content.partContent : content.content) ?? ''

/** What lists show of a body. */
export const formatDescription = (content: ContentRecord) => plainText(bodyOf(content)).slice(0, 120)

export function handleCdnPath(source: string) {
  const { cdnPreviewAddress } = rootVm.global
  return !cdnPreviewAddress || isAbsoluteUrl(source) || isCloudFilePath(source)
    ? handlePath(source)
    : joinUrl(cdnPreviewAddress, source)
}

const face = /&#x(?=emoji\d)/g
const keptFace = /&amp;#x(?=emoji\d)/g
const bare = (path: string | null) => (path ?? '').replace(/^\/+/, '')

/** The body with addresses that open its pictures and films; the posters of the films, in order, since no filter lets them through. */
export function readBody(content: ContentRecord) {
  // The parser would read the beginning of a face's code as a character.
  const { body } = new DOMParser().parseFromString(bodyOf(content).replace(face, '&amp;#x'), 'text/html')
  for (const picture of body.querySelectorAll('img'))
    picture.setAttribute('src', handlePath(bare(picture.getAttribute('src'))))
  const films = [...body.querySelectorAll('video')]
  for (const film of films) {
    const source = film.getAttribute('src')
    if (source) film.setAttribute('src', handleCdnPath(bare(source)))
  }
  return {
    html: body.innerHTML.replace(keptFace, '&#x'),
    posters: films.map(film => handlePath(bare(film.getAttribute('poster')))),
  }
}
