import { FilterXSS, escapeHtml, safeAttrValue, type IFilterXSSOptions, type IWhiteList } from 'xss'
import { rightsWithin } from './frames'

export type RichTextMode = 'msg' | 'content' | 'custom'

const listOf = (tags: string, attributes: string[]): IWhiteList =>
  Object.fromEntries(tags.split(' ').map(tag => [tag, attributes]))

const contentAttributes = [
  'style',
  'href',
  'alt',
  'class',
  'src',
  'width',
  'height',
  'colspan',
  'id',
  'align',
  'valign',
  'cellspacing',
  'cellpadding',
  'border',
  'list-type',
  'list-style-type',
  'list-style-position',
]

export const emojiCount = 21

export const emojiAddress = (number: number) => `static/emoji/${number}.svg`

/** Editors keep a face as "&#xemoji7;". Other character references are characters and stay as they are. */
export const expandEmoji = (text: string) =>
  text.replace(/&#x(emoji(\d{1,2}));/g, (reference, code: string, number: string) =>
    Number(number) >= 1 && Number(number) <= emojiCount
      ? `<img class="emoji" style="width: 23px;height: 23px;" src="${emojiAddress(Number(number))}" unicode="${code}">`
      : reference,
  )

/** A picture address of an image is harmless; a frame would run the script inside it. */
const safeValue: NonNullable<IFilterXSSOptions['safeAttrValue']> = (tag, name, value, css) => {
  const safe = safeAttrValue(tag, name, value, css)
  return tag === 'iframe' && /^data:/i.test(safe) ? '' : safe
}

/** The address as the browser reads it, with all its character references. */
const readAttribute = (value: string) =>
  new DOMParser().parseFromString(`<i title="${value}"></i>`, 'text/html').querySelector('i')!.title

/** Else a framed page could act with the reader's login, or take the client's place. */
const frameAttribute: NonNullable<IFilterXSSOptions['onTagAttr']> = (tag, name, value, isAllowed) => {
  if (tag !== 'iframe' || name !== 'src' || !isAllowed) return
  const address = safeValue(tag, name, value, undefined as never)
  return address ? `src="${address}" sandbox="${rightsWithin(readAttribute(address))}"` : undefined
}

/** Tags outside the list go, their text stays. "重量<60" and "<张三>" are text. */
export const isTag = (name: string, html: string) =>
  html.endsWith('>') &&
  /^[a-z][\w:-]*$/i.test(name) &&
  (name.includes(':') || !(document.createElement(name) instanceof HTMLUnknownElement))

const filters = {
  default: new FilterXSS({ safeAttrValue: safeValue }),
  msg: new FilterXSS({
    whiteList: {
      ...listOf('p span strong i font sup sub b em h1 h2 h3 h4 br u div ol dd dt', ['style', 'class']),
      ...listOf('img svg', []),
    },
  }),
  content: new FilterXSS({
    whiteList: {
      ...listOf(
        'img svg p span strong i font sup sub b em h1 h2 h3 h4 br div table tbody thead tr td a blockquote iframe li ul ol pre u dd dt',
        contentAttributes,
      ),
      video: ['controls', 'webkit-playsinline', 'playsinline', 'x5-playsinline', 'src', 'controlslist'],
    },
    safeAttrValue: safeValue,
    onTagAttr: frameAttribute,
    onIgnoreTag: (tag, html) => (isTag(tag, html) ? '' : undefined),
    stripIgnoreTagBody: ['script', 'style'],
    escapeHtml: text => expandEmoji(escapeHtml(text)),
  }),
}

/** Server HTML is shown only through this filter. A mode without a list of its own gets the default rules. */
export function xssFilter(html: string | null | undefined, mode?: string, options?: IFilterXSSOptions): string {
  if (!html) return ''
  if (mode === 'custom') return new FilterXSS(options).process(html)
  return (mode === 'msg' || mode === 'content' ? filters[mode] : filters.default).process(html)
}
