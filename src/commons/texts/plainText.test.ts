/*
 * Checks that plainText gives one line without markup, and that a typed "<" survives as text.
 */
import { expect, test } from 'vitest'
import { plainText } from './plainText'

test('a text in one line: no markup, no script, no code of a face, and all that was typed', () => {
  expect(plainText('<p>先看灯&#xemoji7;</p><p>再看 &lt;架&gt;<script>x()</script></p>')).toBe('先看灯 再看 <架>')
  for (const typed of ['a<b & 南站店', 'a<b, c>d', '<张三> 5<6']) expect(plainText(typed)).toBe(typed)
})
