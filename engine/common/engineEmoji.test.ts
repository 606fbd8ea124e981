/*
 * Checks `engineEmoji` in both directions: `DOMParser` reads the markup from `parse` as a page
 * would, and `filter` has to lead back to the text.
 */
import { expect, test } from 'vitest'
import { engineEmoji } from './engineEmoji'

test('codes become pictures and come back, and nothing else in a text does', () => {
  const text = '好&#xemoji21;的&#xemoji21;&#xemoji99; <img src=x onerror=alert(1)> a&b'
  const markup = engineEmoji.parse(text)
  const { body } = new DOMParser().parseFromString(markup, 'text/html')
  // Two elements in all: the unknown code 99 and the typed `<img>` must have stayed text.
  expect([...body.querySelectorAll('*')].map(element => element.getAttribute('unicode'))).toEqual([
    'emoji21',
    'emoji21',
  ])
  expect(body.querySelector('img')!.getAttribute('src')).toBe('static/emoji/21.svg')
  // The codes are escaped before parsing because the "e" of "emoji" is a hex digit: the parser
  // would take `&#xe` for a character and spoil the code.
  expect(
    new DOMParser().parseFromString(engineEmoji.filter(markup).replace(/&#x/g, '&amp;#x'), 'text/html').body
      .textContent,
  ).toBe(text)
  expect(engineEmoji.filter('<img src="a.png"><img unicode="emoji3" class="emoji">')).toBe(
    '<img src="a.png">&#xemoji3;',
  )
})
