// @vitest-environment node
import { expect, test } from 'vitest'
import { entriesOf, iconOf, pagesOf, rowLength, visibleEntries } from './entries'

const many = (count: number) => Array.from({ length: count }, (_entry, index) => index)

// Style 1 has 4 in a row: 8 entries fit into two rows, while of 9 only 2 * 4 - 1 = 7 show, leaving
// a place to unfold the rest. An undefined style counts as 1. Style 7 has no row length, so there
// are no pages and its -1 is not compared.
test.each([
  [1, 8, 8, [4, 4]],
  [1, 9, 7, [4, 4, 1]],
  [0, 7, 5, [3, 3, 1]],
  [2, 11, 9, [5, 5, 1]],
  [undefined, 9, 7, [4, 4, 1]],
  [7, 9, -1, []],
])('style %s with %s entries', (style, count, shown, pages) => {
  const perRow = rowLength(style)
  if (perRow) expect(visibleEntries(many(count), perRow, false)).toHaveLength(shown)
  expect(pagesOf(many(count), perRow).map(page => page.length)).toEqual(pages)
})

// 'shop' is hidden and null is dropped, which leaves two of four.
test('entries come as a list or as text; what is hidden or broken doesn’t show', () => {
  const list = [{ code: 'ask' }, { code: 'shop' }, null, { pageId: '1' }]
  expect(entriesOf(list)).toHaveLength(2)
  expect(entriesOf(JSON.stringify(list))).toHaveLength(2)
  for (const broken of ['{', 'null', undefined, 5, {}]) expect(entriesOf(broken)).toEqual([])
})

// 'practice' has no icon of its own and falls back to more_icon.
test('an icon is the editor’s own, else that of the code', () => {
  expect([
    iconOf({ img: 'a.png' }),
    iconOf({ img: 'images/quick-nav/quick-default.png' }),
    iconOf({ code: 'ask' }),
    iconOf({ code: 'practice' }),
  ]).toEqual([
    { stored: 'a.png' },
    { shipped: 'static/images/quick-nav/quick_default.svg' },
    { shipped: 'static/images/quick-nav/ask_icon.svg' },
    { shipped: 'static/images/quick-nav/more_icon.svg' },
  ])
})
