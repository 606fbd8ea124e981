/*
 * Makes an element editable and reports its content after each change made through it. Markup set
 * from outside is cleaned, its blocks are enlivened, and then spare lines are added where a caret
 * would find no place. Typing and inserted blocks end in `keepLines` and then `changed`, in that
 * order. The remembered `cursor` links these steps: it tells where the next block goes, even after
 * the focus has left the text.
 */
import { blocks, type BlockHost } from './blocks'
import { plainText, readMarkup, writeMarkup } from './markup'

export interface EditorContent {
  text: string
  html: string
}

const inline = ['IMG', 'VIDEO', 'IFRAME', 'SPAN', 'A']
const withoutCaret = 'table, hr, video, iframe, [contenteditable="false"]'

function emptyLine() {
  const line = document.createElement('p')
  // Marks a line that the editor added; `writeMarkup` leaves out those that still bear the mark.
  line.dataset.spare = ''
  line.append(document.createElement('br'))
  return line
}

/** Edits a text in place, so that all of it that nobody touches stays as it is. */
export function createEditor(
  root: HTMLElement,
  { readOnly, onChange }: { readOnly: boolean; onChange: (content: EditorContent) => void },
) {
  let cursor: Range | undefined

  function content(): EditorContent {
    const text = plainText(root)
    // Read anew at each call, so blocks registered later count too. One such object makes a text
    // without words worth saving.
    const objects = ['table', 'hr', 'audio', ...[...blocks.values()].map(({ selector }) => selector)]
    return { text, html: text.trim() || root.querySelector(objects.join()) ? writeMarkup(root) : '' }
  }

  const changed = () => onChange(content())
  const host: BlockHost = { isEditable: () => root.isContentEditable, changed }

  /** Before a first and behind a last block there must be a line to write on. */
  function keepLines() {
    // A spare line that was written on becomes part of the text and must lose its mark, or it
    // would be missing when saved.
    for (const line of root.querySelectorAll('[data-spare]'))
      if (line.textContent || line.querySelector('img, video')) line.removeAttribute('data-spare')
    const isBlock = (node: Node | null) =>
      node instanceof Element &&
      (node.matches(withoutCaret) || (!node.textContent && Boolean(node.querySelector(withoutCaret))))
    if (isBlock(root.firstChild)) root.prepend(emptyLine())
    if (!root.firstChild || isBlock(root.lastChild)) root.append(emptyLine())
  }

  function enliven(elements: Iterable<HTMLElement>) {
    for (const element of elements) {
      for (const block of blocks.values()) {
        if (!element.matches(block.selector)) continue
        // The caret can't enter such a block, so it is handled as a whole. Images have no inside
        // to protect.
        if (element.tagName !== 'IMG') element.contentEditable = 'false'
        block.enliven?.(element, host)
      }
    }
  }

  function rememberCursor() {
    const selection = getSelection()
    // Selections elsewhere, as in a dialog, leave the last place in the text untouched. The copy
    // doesn't follow later moves of the selection.
    if (selection?.rangeCount && root.contains(selection.anchorNode)) cursor = selection.getRangeAt(0).cloneRange()
  }

  function endOfText() {
    const range = document.createRange()
    range.selectNodeContents(root.lastElementChild ?? root)
    range.collapse(false)
    return range
  }

  function placeCursor(range: Range) {
    cursor = range
    // Without the focus the place is only remembered, and the page's selection stays where it is.
    if (document.activeElement !== root) return
    getSelection()?.removeAllRanges()
    getSelection()?.addRange(range)
  }

  /** A block that can't stand inside a line parts it in two. */
  function partLine(range: Range) {
    let line = range.startContainer
    while (line !== root && line.parentNode !== root) line = line.parentNode!
    if (line === root) return
    // With the caret in `<p>ab|cd</p>` this takes out `<p>cd</p>` and leaves `<p>ab</p>`. The rest
    // goes back behind it, and the range ends up between the two.
    range.setEndAfter(line)
    const rest = range.extractContents()
    range.setStartAfter(line)
    range.collapse(true)
    // At the end of a line the rest is an empty shell, which would show as an extra line.
    if (rest.textContent || rest.querySelector('img, video')) range.insertNode(rest)
    range.collapse(true)
    // With the caret at its start, the line has given everything to the rest and would stay behind
    // empty.
    if (line instanceof Element && !line.textContent && !line.querySelector('img, video')) line.remove()
  }

  function insertEmbed(kind: string, value: unknown) {
    const block = blocks.get(kind)
    if (!block) throw new Error(`no block "${kind}" is registered`)
    const element = block.create(value)
    // The remembered place may lie in nodes that are gone; the end of the text then serves.
    const range = cursor && root.contains(cursor.startContainer) ? cursor : endOfText()
    range.deleteContents()
    if (!inline.includes(element.tagName)) partLine(range)
    range.insertNode(element)
    enliven([element])
    keepLines()
    const behind = document.createRange()
    // Relies on `keepLines` above: behind a last block it has just added the line that takes the
    // caret.
    if (element.parentNode === root && element.nextElementSibling) behind.setStart(element.nextElementSibling, 0)
    else behind.setStartAfter(element)
    placeCursor(behind)
    changed()
  }

  function pasteText(event: ClipboardEvent) {
    event.preventDefault()
    // The browser reports this as `input`, so `onInput` does the saving; markup from the clipboard
    // never gets in.
    document.execCommand('insertText', false, event.clipboardData?.getData('text/plain') ?? '')
  }

  const onInput = () => {
    keepLines()
    changed()
  }
  document.execCommand?.('defaultParagraphSeparator', false, 'p')
  root.contentEditable = String(!readOnly)
  root.addEventListener('input', onInput)
  root.addEventListener('paste', pasteText)
  document.addEventListener('selectionchange', rememberCursor)
  keepLines()

  return {
    content,
    insertEmbed,
    setHtml(html: string) {
      // The old place points into nodes that are about to be replaced.
      cursor = undefined
      root.replaceChildren(...readMarkup(html))
      enliven(root.querySelectorAll('*'))
      keepLines()
    },
    setReadOnly(value: boolean) {
      root.contentEditable = String(!value)
    },
    /** Goes on where the user left, else at the end. */
    focus() {
      // Taken before `focus()`, which may move the selection and so change `cursor`. The focus
      // must come first for `placeCursor` to select anything.
      const range = cursor ?? endOfText()
      root.focus()
      placeCursor(range)
    },
    destroy: () => document.removeEventListener('selectionchange', rememberCursor),
  }
}
