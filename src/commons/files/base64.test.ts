// @vitest-environment node
import { expect, test } from 'vitest'
import { Base64 } from './base64'

// The emoji is D83D DE00 in UTF-16; each half takes three bytes, ED A0 BD and ED B8 80.
test.each([
  ['abc', 'YWJj'],
  ['ab', 'YWI='],
  ['a', 'YQ=='],
  ['', ''],
  ['é', 'w6k='],
  ['李', '5p2O'],
  ['😀', '7aC97biA'],
])('%s travels as %s and comes back', (text, base64) => {
  expect(Base64.encode(text)).toBe(base64)
  expect(Base64.decode(base64)).toBe(text)
})

test('line ends become line feeds, and foreign characters in the code are skipped', () => {
  expect(Base64.decode(Base64.encode('一\r\n二\r'))).toBe('一\n二\r')
  // What remains is YWJjYQ==: YWJj gives abc, YQ== gives a.
  expect(Base64.decode(' YW\nJj-YQ==')).toBe('abca')
})
