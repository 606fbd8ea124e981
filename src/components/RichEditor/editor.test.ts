/*
 * Checks the editor through what its callers use: markup goes in by `setHtml` and comes out by
 * `content()` or the `onChange` spy. Saved markup is compared as an exact string, so a leftover
 * helper line or editor attribute fails a test. The last test registers a block in the map that
 * the whole module shares, so it stays known to tests added after it.
 */
import { expect, test, vi } from 'vitest'
import { registerBlock } from './blocks'
import { createEditor, type EditorContent } from './editor'

function edit(html: string) {
  const onChange = vi.fn<(content: EditorContent) => void>()
  const element = document.createElement('div')
  document.body.append(element)
  const editor = createEditor(element, { readOnly: false, onChange })
  editor.setHtml(html)
  return { element, editor, onChange }
}

test.each([
  ['a video alone', '<p><video src="/files/a.mp4" controls="controls" playsinline="" poster="a.png"></video></p>'],
  [
    'a table',
    '<table border="1"><tbody><tr><td colspan="2" rowspan="2" style="width: 40%;">一</td></tr></tbody></table><p>后</p>',
  ],
  ['emojis, known or not', '<p>好&#xemoji3;&#xemoji99;</p>'],
  [
    'sizes, lines, lists',
    '<h2 align="center">题</h2><hr><p style="font-size: 18px; text-indent: 2em;">a&nbsp;b</p><ol start="3"><li>c</li></ol>',
  ],
  ['text without markup', '只有字 &lt;b&gt;'],
])('%s stays as it was', (_, html) => {
  // Read by `content()`, because `setHtml` doesn't call `onChange`.
  expect(edit(html).editor.content().html).toBe(html)
})

test('what could run or cover the screen is gone', () => {
  // The field named `children` hides the form's own property of that name, which could keep a
  // cleaner from seeing what the form holds.
  const { element } = edit(`<p onclick="a()" style="position: fixed; color: red">a<script>b()</script></p>
    <a href="java\nscript:alert(1)">c</a><svg onload="f()"><a href="#">g</a></svg>
    <form><select name="children"><option>h</option></select><img src="x" onerror="i()"></form>`)
  expect(element.innerHTML).not.toMatch(/ on\w+=|script|fixed/)
  expect(element.querySelector('p')!.style.color).toBe('red')
})

test('a text without words or objects is empty, and its lines are counted once', () => {
  // A non-breaking space counts as a blank, so neither line has words.
  expect(edit('<p>&nbsp;</p><p><br></p>').editor.content().html).toBe('')
  // The line break between the two tags must not add a line of its own.
  expect(edit('<h3>a</h3>\n<p>b<br>c</p><ul><li>d</li><li>e</li></ul>').editor.content().text).toBe('a\nb\nc\nd\ne')
})

test('a registered block keeps markup of its own and goes on living after it was saved', () => {
  registerBlock<number>('mark', {
    selector: '.mark',
    markup: { input: ['value'] },
    create(second) {
      const element = document.createElement('div')
      element.className = 'mark'
      element.innerHTML = `<input value="${second}">`
      return element
    },
    enliven(element, { changed }) {
      element.append(document.createElement('button'))
      element.querySelector('input')!.addEventListener('change', event => {
        const input = event.target as HTMLInputElement
        input.setAttribute('value', input.value)
        changed()
      })
    },
    // Runs on the copy to be saved; the button that `enliven` added stays in the live block.
    tidy: copy => copy.querySelector('button')!.remove(),
  })
  // An `input` outside a `.mark` isn't known markup and is dropped, hence the plain `<p>a</p>`
  // below.
  const { element, editor, onChange } = edit('<p>a<input value="x"></p>')
  editor.insertEmbed('mark', 12)
  const saved = '<p>a</p><div class="mark"><input value="12"></div>'
  expect(onChange.mock.lastCall![0].html).toBe(saved)
  editor.setHtml(saved)
  // Looked up only now, because `setHtml` has replaced the earlier nodes.
  const input = element.querySelector('input')!
  // This sets the property alone, while saved markup holds attributes: the block's listener must
  // copy the value before it calls `changed`.
  input.value = '重点'
  input.dispatchEvent(new Event('change'))
  expect(onChange.mock.lastCall![0].html).toBe(saved.replace('12', '重点'))
})
