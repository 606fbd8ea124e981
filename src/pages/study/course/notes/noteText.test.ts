/*
 * Checks in a DOM what `showNote` lets through and marks, what `readNote` takes from the HTML of a
 * working editor, and which characters `hasEmoji` finds. The bare import of the bookmark registers
 * the block that the editor test inserts.
 */
import { expect, test } from 'vitest'
import { createEditor } from '@/components/RichEditor/editor'
import './bookmark'
import { hasEmoji, readNote, showNote } from './noteText'

const shown = (html: string, keyword?: string) => {
  const element = document.createElement('div')
  element.append(showNote(html, keyword))
  return element
}

const bookmark = (second: string, title: string) =>
  `<div class="ql-bookmark"><i class="icon-com icon-com-pin"></i> 00:12 <input class="editor" disabled data-time="${second}" value="${title}"></div>`

test('of others’ notes only text, known elements and bookmarks are shown', () => {
  const { innerHTML } =
    shown(`<p class="van-overlay" style="position:fixed;color:red" onclick="a()">a<script>b()</script><input value="x" autofocus onfocus="c()"></p>
    <img src="x" onerror="d()"><a href="javascript:e()">f</a><svg><a href="#">g</a></svg><iframe></iframe>${bookmark('12', '<img src=x onerror=i()>')}`)
  // The bookmark's title is cut to its first 12 characters, `<img src=x o`, and appears as text,
  // so it adds no element.
  expect(innerHTML).not.toMatch(/van-overlay|fixed| on\w+="|javascript|<script|<input|<iframe|autofocus/)
  expect(innerHTML).toContain('<p style="color: red;">a</p>')
  expect(innerHTML).toContain('data-time="12"')
})

test.each([
  ['span', 2],
  ['(', 1],
  ['<b>', 1],
  ['', 0],
])('"%s" is marked in the words alone', (keyword, count) => {
  // "span" also stands in the tags here, yet just the two in the text count; `<b>` is found once,
  // where it was written with entities.
  const element = shown('<p><span>a span</span> (b) &lt;b&gt; <b>span</b></p>', keyword)
  expect(element.querySelectorAll('mark')).toHaveLength(count)
  expect(element.textContent).toBe('a span (b) <b> span')
})

test('bookmarks go with the note, and don’t count as its words', () => {
  const element = document.createElement('div')
  document.body.append(element)
  let html = ''
  const editor = createEditor(element, {
    readOnly: false,
    onChange: content => {
      html = content.html
    },
  })
  editor.setHtml('<p>要点</p>')
  editor.insertEmbed('bookmark', { second: 75 })
  const input = element.querySelector('input')!
  expect([input.maxLength, input.disabled]).toEqual([12, true])
  element.querySelector<HTMLElement>('.icon-com-edit')!.click()
  input.value = '重点'
  // Setting `value` from a script fires no event, so the test sends the one that typing would.
  input.dispatchEvent(new Event('input', { bubbles: true }))
  expect(html).not.toContain('<svg')
  // The block's label with its time is missing from `text`, as the whole block is taken out first.
  expect(readNote(html)).toEqual({ text: '要点', bookmarks: [{ content: '重点', second: 75 }] })
})

test('notes refuse what other clients can’t show', () => {
  expect(['好😀', '1️⃣', '★', '→', '①', '©'].filter(text => !hasEmoji(text))).toEqual([])
  // ℃ and … lie outside the bare ranges and have no emoji selector after them, so they pass.
  expect(['第1章 C# 25℃ …', '要点（一）'].filter(hasEmoji)).toEqual([])
})
