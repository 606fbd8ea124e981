import { isCloudFilePath } from '@/commons/files/cloudFiles'
import { convertFileURL } from '@/commons/globalMethods'
import { isAbsoluteUrl, joinUrl } from '@/commons/network/url'

const emoji = /&#x(?=emoji\d)/g
const kept = /&amp;#x(?=emoji\d)/g

function addressOf(source: string, root: string) {
  if (!source || isAbsoluteUrl(source) || /^(data|blob):/i.test(source)) return source
  return isCloudFilePath(source) ? convertFileURL(source) : joinUrl(root, source)
}

/** Pictures of a stored text keep nothing but their address; those of the company's own server get its root in front. */
export function plainPictures(html: string, root: string): string {
  // The parser would read the beginning of a face's code as a character.
  const { body } = new DOMParser().parseFromString(html.replace(emoji, '&amp;#x'), 'text/html')
  for (const picture of body.querySelectorAll('img')) {
    const plain = body.ownerDocument.createElement('img')
    plain.setAttribute('src', addressOf(picture.getAttribute('src') ?? '', root))
    plain.setAttribute('alt', '')
    picture.replaceWith(plain)
  }
  for (const video of body.querySelectorAll('video[src], source[src]')) {
    const path = video.getAttribute('src')!
    if (isCloudFilePath(path)) video.setAttribute('src', addressOf(path, root))
  }
  return body.innerHTML.replace(kept, '&#x')
}
