/*
 * Pins down how a comment is trimmed, measured and refused: blank markup at either end goes before
 * anything is counted, and the length is checked ahead of the emoji.
 */
import { expect, test } from 'vitest'
import '@/locales/community'
import { $t } from '@/commons/texts/i18n'
import { cleaned, problemOf } from './discussText'

/**
 * `text(490, 10)` counts as 500 characters, because each face code shrinks to a single sign before
 * the length is taken.
 */
const text = (characters: number, faces = 0) => `<p>${'字'.repeat(characters)}${'&#xemoji3;'.repeat(faces)}</p>`

test('500 characters, faces among them, and not one more', () => {
  expect(problemOf(text(490, 10))).toBeUndefined()
  expect(problemOf(text(491, 10))).toBe($t('community.tooLong'))
  expect(problemOf('<p>&#xemoji3;</p>')).toBeUndefined()
  expect(problemOf('<p>好😀</p>')).toBe($t('commonsStrings.utilValidatorEmoji'))
})

test.each(['', '<p><br></p><p> &nbsp;</p>', '  \n'])('%j says nothing', html => {
  expect(problemOf(html)).toBe($t('community.empty'))
})

test('lines and blanks go from around a text, not from within', () => {
  expect(cleaned('<p><br></p><p>一</p><p><br></p><p>二</p><p> </p>')).toBe('<p>一</p><p><br></p><p>二</p>')
})
