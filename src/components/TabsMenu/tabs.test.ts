/*
 * Mounts the tab menu once for each way of naming the chosen tab, checks that the second is
 * active, then taps the first and checks both the event and the new highlight.
 */
import { mount } from '@vue/test-utils'
import { expect, test } from 'vitest'
import TabsMenu from './index.vue'

const named = [
  { name: '推荐', num: 7 },
  { name: '数字化转型', num: 9 },
]

// The last column is the event's payload, which follows the mode: a position, the tab's `num`, or
// the tab object itself.
test.each([
  ['a position', { tabdata: ['a', 'b'], initailIndex: 1 }, 0],
  ['a position from an address', { tabdata: ['a', 'b'], initailIndex: '1' }, 0],
  ['a number in search mode', { tabdata: named, searchBool: true, initailIndex: 9 }, 7],
  ['a tab handed back in recommend mode', { tabdata: named, recommend: true, initailIndex: named[1] }, named[0]],
])('%s chooses the second tab; a tap on the first tells which', async (_, props, told) => {
  const tabs = mount(TabsMenu, { props })
  expect(tabs.findAll('.tab').map(tab => tab.classes('active'))).toEqual([false, true])
  await tabs.find('.tab').trigger('click')
  expect(tabs.emitted('bindActive')).toEqual([[told]])
  expect(tabs.find('.tab').classes('active')).toBe(true)
})
