// @vitest-environment node
import { expect, test } from 'vitest'
import { stepAt, withoutBareTags } from './steps'

test('a step covers its first second and not its last', () => {
  const steps = [
    { id: '1', name: 'a', newBeginTime: 0, newEndTime: 60 },
    { id: '2', name: 'b', newBeginTime: 60, newEndTime: 120 },
  ]
  // Second 60 belongs to the second step alone, and 120 to none.
  expect([0, 59, 60, 120].map(second => stepAt(steps, second))).toEqual([0, 0, 1, -1])
})

test('the short form of a text keeps its line breaks', () => {
  // `<br/>` stays because the pattern wants `>` right after the tag's name.
  expect(withoutBareTags('<p>a<b>b</b></p><br/><h3>c</h3>')).toBe('ab<br/>c')
})
