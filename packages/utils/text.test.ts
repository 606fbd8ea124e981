// @vitest-environment node
import { expect, test } from 'vitest'
import { i18nBackLocale } from './text'

// Without a key the name is shown; a key or 'undefined' inside the translation gives way to it; an
// empty translation stays empty.
test.each([
  [undefined, undefined, '本周精选'],
  ['jux.1', 'jux.1', '本周精选'],
  ['undefined', 'jux.1', '本周精选'],
  ['Picks of the week', 'jux.1', 'Picks of the week'],
  ['', 'jux.1', ''],
])('the translation %o of %o is shown as "%s"', (translated, i18nKey, text) => {
  expect(i18nBackLocale(translated, { i18nKey, name: '本周精选' })).toBe(text)
})
