/*
 * Checks what renderMarkdown makes of a text by parsing its HTML into a detached element and
 * querying that, so a broken-out tag or attribute shows as a real node. One test mounts the
 * component instead and clicks a link. KaTeX is loaded by the first formula drawn, and its counts
 * mean something once it has come.
 */
import { mount } from '@vue/test-utils'
import { expect, test } from 'vitest'
import Markdown from './index.vue'
import { vRich } from '@/commons/texts/rich'
import { eventually } from '../../../tests/eventually'
import { renderMarkdown } from './render'

const shown = (text: string) => {
  const element = document.createElement('div')
  element.innerHTML = renderMarkdown(text)
  return element
}

test('formulas are drawn, code and money in lines of their own stay text', async () => {
  // This call returns the formula's source but starts the import; the polling below draws it again
  // until KaTeX answers.
  shown('$x$')
  await eventually(() => expect(shown('$x$').querySelector('.katex')).toBeTruthy())
  const count = (text: string) => shown(text).querySelectorAll('.katex').length
  // The first text holds two formulas, one inline and one block with an empty line inside. In the
  // last, a line break stands between the two dollars, which the single-dollar rule doesn't cross,
  // so $5 and $6 remain prices.
  expect(
    [
      '转化率 $\\frac{a}{b}$，合计\n$$\n\\begin{matrix} 1 & 2 \\\\ 3 & 4 \\end{matrix}\n\n$$\n完',
      '一个 $$\na+b\n$$ 公式',
      '```sh\necho $A and $B\n```',
      '`$a$`',
      '$$ 没有结尾',
      '价格 \\$5 和 \\$6',
      '价格 $5\n优惠 $6',
    ].map(count),
  ).toEqual([2, 1, 0, 0, 0, 0, 0])
  expect(shown('```sh\necho $A and $B\n```').textContent?.trim()).toBe('echo $A and $B')
  expect(shown('$\\frac{$').textContent).toContain('\\frac{')
  // Neither a formula in a picture's name nor the marks of its place break out of a tag.
  for (const text of ['![$"onerror=alert(1) x$](x.png)', '<img alt="\uE0000\uE001"> $" onerror=alert(1)$']) {
    // Signs typed by the writer are removed before parsing, so the second picture's name keeps
    // just "0" and can't pull in formula 0.
    expect(
      [...shown(text).querySelectorAll('*')]
        .flatMap(({ attributes }) => [...attributes])
        .filter(({ name }) => name.startsWith('on')),
    ).toEqual([])
  }
})

test('what an answer may hold shows, what could act goes', () => {
  const element = shown(
    '# 标题\n\n第一行\n第二行\n\n|a|b|\n|-|-|\n|1|2|\n\n- [x] 完成\n\n&lt;b&gt;粗&lt;/b&gt; 重量<60 <张三>\n\n<img src=x onerror=alert(1)><script>alert(1)</script><iframe src="https://a.example"></iframe><a href="javascript:alert(1)">a</a><input type="password">',
  )
  for (const found of ['h1', 'br', 'table td', 'li input[type=checkbox]', 'b'])
    expect(element.querySelector(found), found).toBeTruthy()
  for (const gone of ['[onerror]', 'script', 'iframe', '[href^=javascript]', '[type=password]'])
    expect(element.querySelector(gone), gone).toBeNull()
  expect(element.textContent).toContain('重量<60 <张三>')
  // Without gfm the table stays text, while the lineBreak rule still turns single line ends into
  // br.
  expect(renderMarkdown('一\n二\n\n|a|\n|-|', { gfm: false })).toBe('<p>一<br>二</p>\n<p>|a|<br>|-|</p>\n')
})

test('an answer that is too deep for the parser is shown as it was written', () => {
  expect(shown(`${'>'.repeat(3000)} 完<img src=x onerror=alert(1)>`).textContent).toContain('完')
  expect(shown(`${'>'.repeat(20_000)}<img src=x onerror=alert(1)>`).querySelector('[onerror]')).toBeNull()
})

test('a link is handed to the host', async () => {
  const view = mount(Markdown, {
    props: { text: '[**规范**](https://a.example/?a=1&b=2)' },
    global: { directives: { rich: vRich } },
  })
  await view.find('strong').trigger('click')
  expect(view.emitted('link')).toEqual([['https://a.example/?a=1&b=2']])
})
