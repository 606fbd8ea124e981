import { expect, test } from 'vitest'
import { leadsTo } from './partnerSites'

const host = 'audio.example.com'

test.each([
  ['https://audio.example.com/album/1', true],
  ['https://m.audio.example.com/', true],
  ['https://evil.example/?from=audio.example.com', false],
  ['https://audio.example.com.evil.example/', false],
  ['https://myaudio.example.com/', false],
  ['/course/audio.example.com', false],
  ['javascript:audio.example.com', false],
  [undefined, false],
])('%s leads to the partner: %s', (link, leads) => {
  expect(leadsTo(host, link)).toBe(leads)
})

test('without the setting no link is a partner’s', () => {
  expect(leadsTo('', 'https://audio.example.com/')).toBe(false)
})
