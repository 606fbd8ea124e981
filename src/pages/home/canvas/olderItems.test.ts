/*
 * Pins down how items of older layouts are converted and which page of a home is chosen. Most
 * cases pass a small layout through resetHomeData and compare names, keys and settings; the last
 * one feeds page lists to pageInUse.
 */
import { expect, test } from 'vitest'
import type { LayoutItem } from '@engine/common/layout'
import { pageInUse } from './canvas'
import { resetHomeData } from './olderItems'

/**
 * Takes the first value of the entry, because the entry keeps its old code as property name even
 * when the item's name changes.
 */
const renewed = (code: string, item: Partial<LayoutItem>) =>
  Object.values(resetHomeData({ renderList: [{ [code]: { name: code, ...item } }] }).renderList[0])[0]

test('an item of today stays as it is', () => {
  const entry = { AppCustom: { name: 'AppCustom', key: 'k', compAttr: { style: 5 } } }
  // Compares by reference: an item with compAttr must come back as the same object, not as a
  // converted copy.
  expect(resetHomeData({ renderList: [entry] }).renderList[0]).toBe(entry)
  expect(resetHomeData({}).renderList).toEqual([])
})

// The first two rows differ in the type of style alone: the string '5' becomes '4', the number 5
// falls back to '1'.
test.each([
  ['AppCustom', { style: '5' }, 'AppCustom', { style: '4', showMore: true, moreName: '查看全部' }],
  ['AppCustom', { style: 5 }, 'AppCustom', { style: '1' }],
  ['Newest', { style: '3', dataRange: '2' }, 'AppNewest', { style: 2, dataRange: 2, type: '0' }],
  ['AppHottest', { style: 7 }, 'AppHottest', { style: 7, configRanking: 10 }],
  ['AppPopularPosts', { style: '3' }, 'AppPopularPosts', { style: 1 }],
])('an older %s with %o gets the settings of today', (code, extraParam, name, settings) => {
  // 'other' belongs to no known module, so it switches the conversion on without choosing the
  // widget.
  const item = renewed(code, { secondCode: 'other', extraParam })
  expect(item).toMatchObject({ name, client: 2, compAttr: settings, extraParam: settings })
})

test('older items have keys of their own, which a refresh keeps', () => {
  const layout = { renderList: [{ AppCustom: { name: 'AppCustom' } }, { AppCustom: { name: 'AppCustom' } }] }
  // Each call converts the same untouched layout anew; the keys come from code and place, here
  // AppCustom-0 and AppCustom-1.
  const keys = () => resetHomeData(layout).renderList.map(({ AppCustom }) => AppCustom.key)
  expect(new Set(keys()).size).toBe(2)
  expect(keys()).toEqual(keys())
})

test('an entry that lost its item costs no other its place, and a key beside an item is none', () => {
  const entry = { key: 'k', AppNews: { name: 'AppNews', compAttr: {} } }
  expect(resetHomeData({ renderList: [{}, entry] as never }).renderList).toEqual([entry])
})

test('the module code names the widget, and an item without one keeps its settings', () => {
  expect(renewed('Block', { secondCode: 'topic', extraParam: {} })).toMatchObject({
    name: 'AppPopulartTopic',
    oldName: 'Block',
  })
  // Without a module code the style stays '5' instead of becoming '4'.
  expect(renewed('AppCustom', { extraParam: { style: '5' } }).compAttr).toEqual({ style: '5' })
})

test('the first active page for the app is shown, else the default one', () => {
  const entry = (id: string, type: number, activate: boolean) => ({
    id,
    type,
    canvasPageConfigId: `p${id}`,
    extraParam: JSON.stringify({ activate }),
  })
  const home = { id: '1', name: '', type: 2 as const, pcCanvasJson: 'canvas' }
  // The first is active but of type 1, the second is not active, and the third wins over the
  // fourth by its place.
  const pages = [entry('1', 1, true), entry('2', 2, false), entry('3', 2, true), entry('4', 2, true)]
  expect(pageInUse({ ...home, homePageJson: pages })).toEqual({ canvasId: 'p3', defaultPage: false })
  // The list may also come as JSON text; the two entries left here both fail, so the home's own
  // canvas is used.
  expect(pageInUse({ ...home, homePageJson: JSON.stringify(pages.slice(0, 2)) })).toEqual({
    canvasId: 'canvas',
    defaultPage: true,
  })
  for (const homePageJson of [undefined, ''])
    expect(pageInUse({ ...home, homePageJson })).toEqual({ canvasId: 'canvas', defaultPage: true })
})
