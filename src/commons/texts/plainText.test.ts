import { expect, test } from 'vitest'
import { plainText } from './plainText'

test('a rich text in one line: no markup, no script, no code of a face', () => {
  expect(plainText('<p>先看灯&#xemoji7;</p><p>再看 &lt;架&gt;<script>x()</script></p>')).toBe('先看灯 再看 <架>')
})
