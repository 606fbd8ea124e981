/*
 * Registers the bookmark block with the rich text editor on import, and shares its selector,
 * second and icons with the code that shows notes. `create` builds a block, `enliven` draws its
 * icons and lets the title be typed, and `tidy` takes the drawings out of a copy again. The second
 * lives in `data-time` and the title in the `value` attribute, so both survive when the block is
 * written as HTML.
 */
import { $t } from '@/commons/texts/i18n'
import { formatSecondsToHours } from '@/commons/utils/time'
import { glyphs } from '@/components/icon/glyphs'
import { registerBlock } from '@/components/RichEditor/blocks'

export interface Bookmark {
  second: number
  title?: string
}

export const bookmarkSelector = '.ql-bookmark'
export const maxTitleLength = 12

/**
 * A missing input or an unreadable number parses to NaN, which fails the comparison and gives 0,
 * as negative numbers do.
 */
export const secondOf = (input: Element | null | undefined) => {
  const second = Number.parseInt(input?.getAttribute('data-time') ?? '', 10)
  return second > 0 ? second : 0
}

export function iconOf(name: string) {
  // Needs the SVG namespace: made by `createElement` it would be an unknown HTML element that
  // draws nothing.
  const svg = document.createElementNS('http://www.w3.org/2000/svg', 'svg')
  svg.setAttribute('viewBox', '0 0 24 24')
  const path = document.createElementNS('http://www.w3.org/2000/svg', 'path')
  path.setAttribute('d', glyphs[name].line ?? glyphs[name].fill ?? '')
  svg.append(path)
  return svg
}

function iconPlace(name: string) {
  const place = document.createElement('i')
  place.className = `icon-com ${name}`
  return place
}

function create({ second, title = '' }: Bookmark) {
  const block = document.createElement('div')
  block.className = 'ql-bookmark'
  const input = document.createElement('input')
  const attributes = {
    class: 'editor',
    type: 'text',
    maxlength: String(maxTitleLength),
    placeholder: $t('jux.262356760927539200') as string,
    disabled: 'disabled',
    'data-time': String(second),
    value: title,
  }
  // Set as attributes, since a `value` property would not appear in the block's HTML.
  for (const [name, value] of Object.entries(attributes)) input.setAttribute(name, value)
  block.append(iconPlace('icon-com-pin'), ` ${formatSecondsToHours(second)} `, input, iconPlace('icon-com-edit'))
  return block
}

/** A second of the medium, with a title that is typed after a tap on its pen. */
registerBlock<Bookmark>('bookmark', {
  selector: bookmarkSelector,
  markup: { input: ['type', 'maxlength', 'placeholder', 'disabled', 'value'] },
  create,
  enliven(block, { isEditable, changed }) {
    const input = block.querySelector('input')
    if (!input) return
    Object.assign(input, { type: 'text', maxLength: maxTitleLength, disabled: true })
    // A block that comes without a pen gets one; the `!` below relies on it.
    if (!block.querySelector('.icon-com-edit')) block.append(iconPlace('icon-com-edit'))
    for (const name of ['icon-com-pin', 'icon-com-edit']) block.querySelector(`.${name}`)?.replaceChildren(iconOf(name))
    block.querySelector('.icon-com-edit')!.addEventListener('click', event => {
      event.stopPropagation()
      if (!isEditable()) return
      input.disabled = false
      input.focus()
    })
    // Before the editor reads the text.
    input.addEventListener('input', () => input.setAttribute('value', input.value))
    input.addEventListener('blur', () => {
      input.disabled = true
      changed()
    })
  },
  tidy(copy) {
    // `enliven` draws the icons anew, so the copy needs just their empty places.
    for (const icon of copy.querySelectorAll('i')) icon.replaceChildren()
    copy.querySelector('input')?.setAttribute('disabled', 'disabled')
  },
})
