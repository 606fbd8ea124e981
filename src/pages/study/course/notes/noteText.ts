/*
 * Reads and shows the HTML of notes. `readNote` parses a note and separates its words from its
 * bookmarks, while `showNote` parses it and builds a new fragment from the allowed parts, marking
 * a keyword on the way. Source nodes are never moved into the result: elements, links, pictures
 * and bookmarks are each made afresh with selected values.
 */
import { expandEmoji } from '@/commons/texts/richText'
import { formatSecondsToHours } from '@/commons/utils/time'
import { plainText } from '@/components/RichEditor/markup'
import { bookmarkSelector, iconOf, maxTitleLength, secondOf } from './bookmark'

/**
 * A parsed document runs no scripts, so the markup can be walked before anything is sorted out.
 */
const parse = (html: string) => new DOMParser().parseFromString(expandEmoji(html), 'text/html').body

export interface NoteContent {
  text: string
  bookmarks: { content: string; second: number }[]
}

/** What a note says beside its bookmarks, and these in their order. */
export function readNote(html: string): NoteContent {
  const body = parse(html)
  const blocks = [...body.querySelectorAll(bookmarkSelector)]
  const bookmarks = blocks
    .map(block => block.querySelector('input'))
    .map(input => ({ content: input?.getAttribute('value') ?? '', second: secondOf(input) }))
  // Must come before the text is taken, or a label such as 01:15 would count as words.
  for (const block of blocks) block.remove()
  return { text: plainText(body), bookmarks }
}

/** Wider than other screens' rule: notes are read by clients that show none of these. */
const emoji = /[\u{1F000}-\u{1FBFF}]|[0-9*#]\uFE0F?\u20E3|[\u203C-\u3299]\uFE0F|[\u2122-\u2B55\u303D\u3030©®]/u
export const hasEmoji = (text: string) => emoji.test(text)

/**
 * Spaces inside go too: "a b" becomes "ab".
 */
export const keywordOf = (text: string) => text.replace(/\s+/g, '')

const tags = new Set(
  'A B BLOCKQUOTE BR DIV EM FONT H1 H2 H3 H4 H5 H6 I IMG LI OL P PRE S SPAN STRONG SUB SUP TABLE TBODY TD TH THEAD TR U UL'.split(
    ' ',
  ),
)
/**
 * These vanish with all they contain, whereas an element in neither set loses its tag and keeps
 * its children.
 */
const dropped = new Set(
  'SCRIPT STYLE TEMPLATE NOSCRIPT OBJECT EMBED IFRAME SVG MATH INPUT TEXTAREA SELECT BUTTON'.split(' '),
)
const styles = ['color', 'backgroundColor', 'textAlign', 'fontWeight', 'fontStyle', 'textDecoration'] as const

/**
 * Relative addresses are resolved against the page. An empty value would resolve to the page
 * itself, so `value` is tested too; other protocols and unparsable text give undefined.
 */
function address(value: string | null, base = location.href) {
  try {
    const { protocol, href } = new URL(value ?? '', base)
    return value && /^https?:$/.test(protocol) ? href : undefined
  } catch {
    return undefined
  }
}

function elementLike(source: HTMLElement) {
  const element = document.createElement(source.tagName)
  for (const name of styles) if (source.style?.[name]) element.style[name] = source.style[name]
  if (element instanceof HTMLAnchorElement) {
    const href = address(source.getAttribute('href'))
    if (href) Object.assign(element, { href, target: '_blank', rel: 'noopener noreferrer' })
  }
  if (element instanceof HTMLImageElement) {
    element.src = address(source.getAttribute('src')) ?? ''
    if (source.classList.contains('emoji')) element.className = 'emoji'
  }
  return element
}

function bookmarkLike(source: Element, keyword: string) {
  const input = source.querySelector('input')
  const second = secondOf(input)
  const button = document.createElement('button')
  button.type = 'button'
  button.className = 'note-bookmark'
  button.dataset.time = String(second)
  const title = document.createElement('span')
  // The limit is applied again here, because `maxlength` restrains typing and not stored HTML.
  appendMarked(title, (input?.getAttribute('value') ?? '').slice(0, maxTitleLength), keyword)
  button.append(iconOf('icon-com-pin'), formatSecondsToHours(second), title)
  return button
}

/** Marks a word wherever it stands in a text: only in the copy that is shown. */
function appendMarked(into: Node, text: string, keyword: string) {
  // Between n parts stand n - 1 marks: "a span" split at "span" gives "a " and "", hence one mark.
  // An empty keyword would split the text into characters, so it is kept apart.
  const parts = keyword ? text.split(keyword) : [text]
  parts.forEach((part, index) => {
    if (index) {
      const mark = document.createElement('mark')
      mark.textContent = keyword
      into.appendChild(mark)
    }
    if (part) into.appendChild(document.createTextNode(part))
  })
}

/** Others write notes: nothing of theirs is taken over but text, known elements, and the seconds of bookmarks. */
export function showNote(html: string, keyword = ''): DocumentFragment {
  const copy = (from: Node, into: Node) =>
    from.childNodes.forEach(node => {
      // Each text node is searched alone, so a word that runs across two elements isn't marked.
      if (node.nodeType === Node.TEXT_NODE) return appendMarked(into, node.nodeValue ?? '', keyword)
      if (!(node instanceof Element) || dropped.has(node.tagName.toUpperCase())) return
      // Comes before the check of tags: a bookmark is a DIV, and would be copied as one without
      // its input.
      if (node.matches(bookmarkSelector)) return void into.appendChild(bookmarkLike(node, keyword))
      copy(node, tags.has(node.tagName) ? into.appendChild(elementLike(node as HTMLElement)) : into)
    })
  const shown = document.createDocumentFragment()
  copy(parse(html), shown)
  return shown
}
