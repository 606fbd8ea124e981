import { h, watch, withDirectives, type Directive, type DirectiveBinding } from 'vue'
import { callHandler } from '../bridge'
import { isAbsoluteUrl, joinUrl, webAddress } from '../network/url'
import { getLocalBackendUrl } from '../settings'
import { isBrowser } from '../utils/env'
import { questionHtml } from '../utils/kit'
import { xssFilter } from './richText'

type Text = string | null | undefined

/** Ways to show a text that aren't modes of `xssFilter`. `own`: markup that the client wrote itself. */
const modes = new Map<string, (text: string) => string>([
  ['question', questionHtml],
  ['own', text => text],
])

/** For texts whose filter travels with their feature. */
export const addRichMode = (name: string, toHtml: (text: string) => string) => {
  modes.set(name, toHtml)
}

export function showBeside(url: string, title: string) {
  if (isBrowser) window.open(url, '_blank', 'noopener')
  else void callHandler('openWebView', { url, title })
}

/** Editors write files of the platform without its address, as they do with pictures. A place within the text has none. */
function addressOf(link: Element) {
  const address = link.getAttribute('href')?.trim() ?? ''
  if (!address || /^#(?!\/)/.test(address)) return
  return webAddress(
    isAbsoluteUrl(address) ? address.replace(/^\/\//, 'https://') : joinUrl(getLocalBackendUrl(), address),
  )
}

/** A link that somebody wrote into a text never takes the client's place. */
export function clickATag(event: Event, show = showBeside) {
  const link = (event.target as Element).closest?.('a')
  if (!link || event.defaultPrevented) return
  event.preventDefault()
  event.stopPropagation()
  const url = addressOf(link)
  if (url) show(url, link.textContent?.trim() ?? '')
}

const toHtml = ({ value, arg = '' }: DirectiveBinding<Text>) =>
  value ? (modes.get(arg)?.(value) ?? xssFilter(value, arg)) : ''

const ends = new WeakMap<Element, () => void>()
/** What a mode uses may come later, such as the script that draws formulas. */
const write = (element: HTMLElement, binding: DirectiveBinding<Text>) => {
  ends.get(element)?.()
  ends.set(
    element,
    watch(
      () => toHtml(binding),
      html => {
        element.innerHTML = html
      },
      { immediate: true },
    ),
  )
}

/**
 * Shows a text that people wrote: `v-rich:content="text"`, with the filter's mode. Nothing in it gets out of its element
 * (`[data-rich]`). `.inline`: the text runs within a line, so the element around it holds it.
 */
export const vRich: Directive<HTMLElement, Text, 'inline'> = {
  // After the element's own listeners: a place that opens its links itself comes first.
  beforeMount(element, binding) {
    if (!binding.modifiers.inline) element.dataset.rich = ''
    write(element, binding)
    element.addEventListener('click', event => {
      if (!(event.target as Element).closest('a[href^="tel:"], a[href^="mailto:"]')) clickATag(event)
    })
  },
  mounted(element, { modifiers }) {
    if (modifiers.inline) element.parentElement!.dataset.rich = ''
  },
  beforeUpdate(element, binding) {
    if (binding.value !== binding.oldValue) write(element, binding)
  },
  beforeUnmount(element) {
    ends.get(element)?.()
  },
}

/** The message of a box, as a rich text. */
export const richMessage = (text: Text, mode?: string) => () => withDirectives(h('div'), [[vRich, text, mode]])
