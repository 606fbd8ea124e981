/*
 * Compares the exact markup that comes out of the picture cleaner for relative, absolute and data
 * addresses.
 */
import { expect, test } from 'vitest'
import { xssFilter } from '@/commons/texts/richText'
import { plainPictures } from './plainPictures'

test.each([
  [
    '<p>图<img class="x" width="900" src="files/a.png" onerror="alert(1)"></p>',
    '<p>图<img src="https://learn.example.com/files/a.png" alt=""></p>',
  ],
  ['<img src="https://cdn.example.com/b.png" alt="b">', '<img src="https://cdn.example.com/b.png" alt="">'],
  ['<img src="data:image/png;base64,AA==">', '<img src="data:image/png;base64,AA==" alt="">'],
])('%s', (stored, shown) => {
  expect(plainPictures(stored, 'https://learn.example.com/')).toBe(shown)
})

test('a face in the text stays one, without the server in front of it', () => {
  // The picture of the face appears only in what xssFilter returns, so both steps run here in the
  // order in which they depend on each other.
  expect(xssFilter(plainPictures('<p>好&#xemoji7;</p>', 'https://learn.example.com/'), 'content')).toContain(
    'src="static/emoji/7.svg"',
  )
})
