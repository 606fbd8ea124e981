import { isCloudFilePath } from '@/commons/files/cloudFiles'
import { convertFileURL } from '@/commons/globalMethods'
import { isAbsoluteUrl } from '@/commons/network/url'
import { rightsWithin } from '@/commons/texts/frames'

/** What a block's own script may ask of the editor that holds it. */
export interface BlockHost {
  isEditable: () => boolean
  /** The block's content has changed: the text is to be saved anew. */
  changed: () => void
}

/** A part of a text that is inserted, moved and deleted as a whole. */
export interface EditorBlock<Value = any> {
  /** Finds the blocks of this kind in a text. */
  selector: string
  create: (value: Value) => HTMLElement
  /** Markup that stands only inside such a block: attributes by tag. */
  markup?: Record<string, string[]>
  /** Called for each block that is opened or inserted. */
  enliven?: (element: HTMLElement, host: BlockHost) => void
  /** Takes off what only the editor shows; the element is the copy that is saved. */
  tidy?: (copy: HTMLElement) => void
}

export const blocks = new Map<string, EditorBlock>()

/** Features add blocks of their own; `insertEmbed(kind, value)` of the editor inserts them. */
export const registerBlock = <Value>(kind: string, block: EditorBlock<Value>) => {
  blocks.set(kind, block)
}

export interface Video {
  url: string
  poster?: string
  width?: string
  height?: string
  id?: string
  objectFit?: string
  className?: string
}

const element = (tag: string, attributes: Record<string, string | undefined>) => {
  const created = document.createElement(tag)
  for (const [name, value] of Object.entries(attributes)) if (value !== undefined) created.setAttribute(name, value)
  return created
}

/** A cloud file is shown by an address that may hold the member's login: the text keeps its path. */
const files = ['src', 'poster']
function showFiles(shown: HTMLElement) {
  for (const name of files) {
    const path = shown.getAttribute(name) ?? ''
    if (!isCloudFilePath(path) || isAbsoluteUrl(path)) continue
    shown.setAttribute(`data-${name}`, path)
    shown.setAttribute(name, convertFileURL(path))
  }
}
function keepPaths(copy: HTMLElement) {
  for (const name of files) {
    const path = copy.getAttribute(`data-${name}`)
    if (path) copy.setAttribute(name, path)
    copy.removeAttribute(`data-${name}`)
  }
}

registerBlock<string>('image', {
  selector: 'img',
  create: src => element('img', { src, alt: '' }),
  enliven: showFiles,
  tidy: keepPaths,
})

registerBlock<string | Video>('video', {
  selector: 'video',
  enliven: showFiles,
  tidy: keepPaths,
  create(value) {
    const {
      url,
      poster,
      width = '100%',
      height,
      id,
      objectFit,
      className,
    }: Video = typeof value === 'string' ? { url: value } : value
    return element('video', {
      src: url,
      poster,
      width,
      height,
      id,
      class: className,
      style: objectFit && `object-fit: ${objectFit}`,
      controls: 'controls',
      playsinline: '',
      'webkit-playsinline': '',
      'x5-playsinline': '',
    })
  },
})

registerBlock<string>('iframe', {
  selector: 'iframe',
  create: src => element('iframe', { src, width: '100%', frameborder: '0', sandbox: rightsWithin(src) }),
  tidy: copy => copy.removeAttribute('sandbox'),
})
