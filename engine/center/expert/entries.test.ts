/*
 * Checks how testHtml rebuilds pictures, first by its exact output, then together with xssFilter
 * by parsing the result into a DOM. Both are needed in the second test, since testHtml changes
 * only pictures and leaves other tags, such as a script, to the filter.
 */
import { expect, test } from 'vitest'
import { xssFilter } from '../../../src/commons/texts/richText'
import { testHtml } from './entries'

/**
 * Ends in a slash, which must not be doubled before files/a.png.
 */
const root = 'https://learn.example/'
test.each([
  [
    '<p>看图<IMG class="a" SRC=\'files/a.png\' onerror="x()"></p>',
    '<p>看图<img alt="" src="https://learn.example/files/a.png"></p>',
  ],
  ['<img src="//upload.example/b.png">', '<img alt="" src="http://upload.example/b.png">'],
  ['<img src="https://cdn.example/c.png?a=1&b=2">', '<img alt="" src="https://cdn.example/c.png?a=1&amp;b=2">'],
  ['<img src="data:image/gif;base64,R0lG">', '<img alt="" src="data:image/gif;base64,R0lG">'],
])('%s becomes %s', (html, rebuilt) => {
  expect(testHtml(html, root)).toBe(rebuilt)
})

test('a picture of foreign hands brings nothing that runs', () => {
  const hostile = [
    `<img src='http://a.example/x" onerror="alert(1)'>`,
    '<img src="http://a.example/>" onerror="alert(1)">',
    `<img alt="'" src="x"onerror=alert(1)>`,
    '<script>alert(1)</script>',
    '<img src="javascript:alert(1)//http">',
  ]
  for (const html of hostile) {
    const box = document.createElement('div')
    box.innerHTML = xssFilter(testHtml(html, root), 'content')
    // Parsed attributes count here, not the string: onerror= may stand as plain text inside a
    // source.
    for (const element of box.querySelectorAll('*'))
      expect(
        [...element.attributes].filter(({ name, value }) => name.startsWith('on') || value.startsWith('javascript:')),
      ).toEqual([])
    expect(box.querySelector('script')).toBeNull()
  }
})
