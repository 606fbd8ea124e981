// @vitest-environment node
import { expect, test, vi } from 'vitest'
import { activityOrder, getRuleList, stateLabel } from './activity/activities'
import { categoryTree, firstLevel } from './filters/categories'
import { getSortRuleOptions, normalised, orderOf } from './study/rows'

// Vitest hoists this call above the imports, so the modules under test load the stub in place of
// the host module.
vi.mock('../common/host', () => ({ engineHostBinding: {}, hostHttp: vi.fn() }))
/**
 * Marks the direction by the key: one that ends in 3152 gives ↑, another one with params ↓. A call
 * without params, as for the name of a rule, returns the key itself.
 */
const translate = (key: string, params?: Record<string, string>) =>
  params ? `${params[1]}${key.endsWith('3152') ? '↑' : '↓'}` : key

test('sort rules give two options each, in the order of their list', () => {
  const options = ['a', 'b', 'c'].map(value => ({ value, label: value }))
  expect(getRuleList({ options, value: ['c', 'a'] }, translate)).toEqual([
    { id: 'a-asc', name: 'a↑' },
    { id: 'a-desc', name: 'a↓' },
    { id: 'c-asc', name: 'c↑' },
    { id: 'c-desc', name: 'c↓' },
  ])
  const values = (rules: string[]) => getSortRuleOptions(rules, translate).map(({ value }) => value)
  expect(values(['1', '2'])).toEqual(['1-asc', '1-desc', '2-asc', '2-desc'])
  // The cut to three comes before unknown ids are dropped: '3' takes a place but has no name, and
  // '2' is cut off, so only 0 and 1 remain.
  expect(values(['3', '0', '1', '2'])).toEqual(['0-asc', '0-desc', '1-asc', '1-desc'])
  expect(orderOf('1-desc')).toEqual({ orderBy: '1', order: 2 })
  const rows = [
    { id: '1', name: '', startTime: 2 },
    { id: '2', name: '', startTime: 3 },
    { id: '3', name: '' },
  ]
  // A row without a start time comes first when ascending.
  expect([...rows].sort(activityOrder('1', 'asc')).map(({ id }) => id)).toEqual(['3', '1', '2'])
})

test.each([
  [
    { coin: 1999, discountCoin: 0, credit: 0 },
    { coin: 19.99, discountCoin: 0, credit: 0, courseHour: '-', currencyName: '学币' },
  ],
  [{ payType: 2 }, { coin: 0, credit: '-', avgScore: 0, currencyName: '元' }],
])('a course with %o is shown with %o, also the second time', (fields, shown) => {
  const row = { id: '1', name: '', resourceType: '1', ...fields }
  // The first call must leave the row as it is: written back, 1999 would become 19.99 here and
  // 0.1999 below.
  normalised(row, '学币')
  expect(normalised(row, '学币')).toMatchObject(shown)
})

test('only known states have a label', () => {
  expect([stateLabel('1', 8), stateLabel('4', 1), stateLabel('5', 0), stateLabel('9', 1)]).toEqual([
    ['jux.113864', 'purple'],
    ['jux.213526950545854464', 'gray'],
    undefined,
    undefined,
  ])
})

test('a category tree survives circles, several roots and none', () => {
  const category = (id: string, parentId: string) => ({ id, parentId, name: id })
  const top = (...list: [string, string][]) =>
    firstLevel(categoryTree(list.map(pair => category(...pair)))).map(({ id }) => id)
  // A single root is passed over in favour of its children.
  expect(top(['root', ''], ['a', 'root'], ['b', 'root'])).toEqual(['a', 'b'])
  // With two roots, these are the first level themselves. x and y name each other as parent, so no
  // root leads to them and they drop out.
  expect(top(['a', ''], ['b', ''], ['c', 'a'], ['x', 'y'], ['y', 'x'])).toEqual(['a', 'b'])
  expect(top(['a', 'gone'])).toEqual([])
})
