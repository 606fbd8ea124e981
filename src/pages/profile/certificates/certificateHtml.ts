import { safeAttrValue, type IFilterXSSOptions } from 'xss'
import { rootPath } from '@/commons/files/pictures'
import { xssFilter } from '@/commons/texts/richText'
import { getResourceUrl } from '@/commons/globalMethods'
import { getLocalBackendUrl } from '@/commons/settings'
import { addRichMode } from '@/commons/texts/rich'

const attributes = [
  'style',
  'class',
  'align',
  'valign',
  'width',
  'height',
  'colspan',
  'rowspan',
  'border',
  'cellspacing',
  'cellpadding',
]
const tags = 'div p span br b strong em i u font sub sup h1 h2 h3 h4 h5 h6 table thead tbody tr td th ul ol li'
const styles = [
  'position',
  'left',
  'top',
  'right',
  'bottom',
  'transform',
  'transform-origin',
  'z-index',
  'display',
  'width',
  'height',
  'min-width',
  'max-width',
  'min-height',
  'max-height',
  'margin',
  'margin-left',
  'margin-right',
  'margin-top',
  'margin-bottom',
  'padding',
  'padding-left',
  'padding-right',
  'padding-top',
  'padding-bottom',
  'line-height',
  'letter-spacing',
  'word-spacing',
  'white-space',
  'text-align',
  'text-indent',
  'text-decoration',
  'vertical-align',
  'color',
  'background-color',
  'font',
  'font-size',
  'font-family',
  'font-weight',
  'font-style',
  'opacity',
  'object-fit',
  'border',
  'border-radius',
  'overflow',
  'writing-mode',
  'float',
  'clear',
]

/** Pictures come from the company's own hosts: others would learn who looks at the certificate, and couldn't be saved with it. */
function ownPicture(path: string) {
  const address = rootPath(path)
  const hosts = [getLocalBackendUrl(), getResourceUrl(), location.href].map(
    host => new URL(host || '/', location.href).origin,
  )
  return /^data:image\//.test(path) || hosts.includes(new URL(address, location.href).origin) ? address : ''
}

const options: IFilterXSSOptions = {
  whiteList: {
    ...Object.fromEntries(tags.split(' ').map(tag => [tag, attributes])),
    img: [...attributes, 'src', 'alt'],
  },
  css: { whiteList: Object.fromEntries(styles.map(name => [name, true])) },
  stripIgnoreTag: true,
  stripIgnoreTagBody: ['script', 'style'],
  safeAttrValue: (tag, name, value, css) =>
    tag === 'img' && name === 'src'
      ? safeAttrValue(tag, name, ownPicture(value), css)
      : safeAttrValue(tag, name, value, css),
}

/** Certificates are laid out to the pixel: their texts keep their places, which other rich texts may not. */
export const certificateHtml = (html: string) => xssFilter(html, 'custom', options)
addRichMode('certificate', certificateHtml)

/** The template has a picture of the class "head" where the portrait belongs. The address is a full one from here on: the client's own cover doesn't lie among the stored files. */
export const setCertUserHead = (html: string, portrait: string) =>
  html.replace(
    /<img(?=[^>]*class="[^"]*\bhead\b)([^>]*)>/,
    (_whole, rest: string) =>
      `<img src="${new URL(portrait, document.baseURI).href.replace(/"/g, '%22')}"${rest.replace(/\ssrc="[^"]*"/, '')}>`,
  )
