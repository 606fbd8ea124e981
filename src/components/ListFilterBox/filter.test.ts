// @vitest-environment node
import { expect, test } from 'vitest'
import { readChoices } from './filter'

/**
 * The second group's choice, 9, is none of its items: it still gets its key and its chip, both
 * with an empty value.
 */
const groups = [
  {
    title: '类型',
    paramName: 'type',
    filterValue: 0,
    items: [
      { name: '全部', value: 0, isShowAll: true },
      { name: '必修', value: 1 },
    ],
  },
  { title: '状态', paramName: 'status', filterValue: 9, items: [{ name: '已完成', value: 2 }] },
]

test('every group gives its value, and a chip that can be understood alone', () => {
  expect(readChoices(groups, 'zh')).toEqual({
    result: { type: 0, status: '' },
    chips: [
      { name: '全部类型', value: 0, paramName: 'type' },
      { name: '', value: '', paramName: 'status' },
    ],
  })
  // English puts a space between name and title, where the Chinese chip above has none.
  expect(
    readChoices([{ ...groups[0], title: 'types', items: [{ name: 'All', value: 0, isShowAll: true }] }], 'en').chips[0]
      .name,
  ).toBe('All types')
})
