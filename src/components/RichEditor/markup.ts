import { rightsWithin } from '@/commons/texts/frames'
import { expandEmoji } from '@/commons/texts/richText'
import { blocks } from './blocks'

const list = (text: string) => new Set(text.split(' '))

/** What `xssFilter` shows, and what other editors write beside it: opening and saving takes nothing away from others. */
const tags = list(
  'a b blockquote br caption code col colgroup dd del div dl dt em figcaption figure font h1 h2 h3 h4 h5 h6 hr i iframe img ins li mark ol p pre s section small source span strike strong sub sup svg table tbody td tfoot th thead tr u ul video audio',
)
const attributes = list(
  'style class id href src alt title target width height align valign colspan rowspan span border cellspacing cellpadding color face size start type poster controls controlslist playsinline webkit-playsinline x5-playsinline x5-video-player-type frameborder allowfullscreen list-type list-style-type list-style-position unicode',
)
const withoutContent = list('script style template noscript object embed link meta title textarea select math')
const textBlocks = list('P DIV LI UL OL DL DT DD TABLE TR TD TH BLOCKQUOTE PRE H1 H2 H3 H4 H5 H6 SECTION FIGURE HR')

const schemes = ['http:', 'https:', 'mailto:', 'tel:', 'blob:']

function isSafeAddress(tag: string, value: string) {
  try {
    const { protocol } = new URL(value, location.href)
    return schemes.includes(protocol) || (tag === 'img' && /^data:image\//i.test(value.trim()))
  } catch {
    return false
  }
}

function cleanAttributes(element: Element, own: string[]) {
  const tag = element.localName
  for (const { name, value } of [...element.attributes]) {
    const isAddress = ['href', 'src', 'poster'].includes(name)
    const isKnown = attributes.has(name) || own.includes(name) || name.startsWith('data-')
    if (!isKnown || (isAddress && !isSafeAddress(tag, value))) element.removeAttribute(name)
  }
  if (tag === 'iframe') element.setAttribute('sandbox', rightsWithin(element.getAttribute('src') ?? ''))
  // Else a text could cover the screen that shows it.
  const { style } = element as HTMLElement
  if (style?.position) style.removeProperty('position')
}

function clean(parent: Element, markup: Record<string, string[]> = {}) {
  for (const child of [...parent.children]) {
    const tag = child.localName
    const known = { ...markup, ...[...blocks.values()].find(({ selector }) => child.matches(selector))?.markup }
    if (withoutContent.has(tag)) {
      child.remove()
      continue
    }
    clean(child, known)
    const isOfPage = child.namespaceURI === parent.ownerDocument.documentElement.namespaceURI
    if (isOfPage ? tags.has(tag) || tag in known : tag === 'svg') cleanAttributes(child, known[tag] ?? [])
    else child.replaceWith(...child.childNodes)
  }
}

/** The nodes of a text from outside. Nothing in them runs or loads before they stand in the page. */
export function readMarkup(html: string): Node[] {
  // The browser would read the start of an emoji's code as a character.
  const text = expandEmoji(html).replace(/&#x(?=emoji)/g, '&amp;#x')
  const { body } = new DOMParser().parseFromString(text, 'text/html')
  // The fields of a form hide its own properties, and so what stands in it.
  for (const form of body.querySelectorAll('form')) {
    const inside = document.createRange()
    inside.selectNodeContents(form)
    Element.prototype.replaceWith.call(form, inside.extractContents())
  }
  clean(body)
  return [...body.childNodes].map(node => document.importNode(node, true))
}

/** The text to save: what the editor added for itself goes, emojis become their codes. */
export function writeMarkup(root: HTMLElement): string {
  const copy = root.cloneNode(true) as HTMLElement
  for (const line of copy.querySelectorAll('[data-spare]')) line.remove()
  for (const { selector, tidy } of blocks.values()) {
    for (const block of copy.querySelectorAll<HTMLElement>(selector)) {
      block.removeAttribute('contenteditable')
      tidy?.(block)
    }
  }
  for (const emoji of copy.querySelectorAll('img.emoji[unicode]'))
    emoji.replaceWith(`&#x${emoji.getAttribute('unicode')};`)
  return copy.innerHTML.replace(/&amp;#x(emoji\d+;)/g, '&#x$1')
}

/** The words of a text, one line for each of its lines. */
export function plainText(root: HTMLElement): string {
  let text = ''
  const newLine = () => {
    if (text && !text.endsWith('\n')) text += '\n'
  }
  const read = (parent: Node) =>
    parent.childNodes.forEach(node => {
      if (node.nodeType === Node.TEXT_NODE) {
        const words = node.nodeValue!.replace(/[ \n\r\t]+/g, ' ')
        if (words !== ' ' || !/(^|\n)$/.test(text)) text += words.replace(/\u00a0/g, ' ')
      } else if (node.nodeName === 'BR') text += '\n'
      else if (textBlocks.has(node.nodeName)) {
        newLine()
        read(node)
        newLine()
      } else read(node)
    })
  read(root)
  return text.replace(/^\s+\n|\n\s*$/g, '')
}
