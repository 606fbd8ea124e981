import { isAbsoluteUrl, joinUrl } from '@/commons/network/url'

const emoji = /&#x(?=emoji\d)/g
const kept = /&amp;#x(?=emoji\d)/g

/** Pictures of a stored text keep nothing but their address; those of the company's own server get its root in front. */
export function plainPictures(html: string, root: string): string {
  // The parser would read the beginning of a face's code as a character.
  const { body } = new DOMParser().parseFromString(html.replace(emoji, '&amp;#x'), 'text/html')
  for (const picture of body.querySelectorAll('img')) {
    const source = picture.getAttribute('src') ?? ''
    const plain = body.ownerDocument.createElement('img')
    plain.setAttribute('src', !source || isAbsoluteUrl(source) || /^(data|blob):/i.test(source) ? source : joinUrl(root, source))
    plain.setAttribute('alt', '')
    picture.replaceWith(plain)
  }
  return body.innerHTML.replace(kept, '&#x')
}
