/*
 * Pins down the limits of three small helpers: when a work may be handed in, which typed scores
 * count, and how an attachment opens.
 */
import { expect, test } from 'vitest'
import { typeOf } from '@/components/AttachmentList/attachments'
import { tenthsOf, windowRefusal } from './submitWindow'

test('works are taken from the first to the last moment of their time', () => {
  expect([999, 1000, 2000, 2001].map(now => windowRefusal(now, 1000, 2000))).toEqual([
    'homeStrings.homeWorkTips3',
    undefined,
    undefined,
    'homeStrings.homeWorkTips8',
  ])
})

// "8.55" becomes 85.5 tenths and is rounded up to 86. `Number` would read "1e2" as 100, so it is
// the pattern that refuses it.
test.each([
  ['8.5', 85],
  ['8.55', 86],
  ['100', 1000],
  ['', 0],
  ['100.1', undefined],
  ['-3', undefined],
  ['good', undefined],
  ['1e2', undefined],
])('a typed score of "%s" is stored as %j', (typed, tenths) => {
  expect(tenthsOf(typed)).toBe(tenths)
})

test.each([
  ['photos.RAR', 2, -1],
  ['library.pdf', 2, 2],
  ['temporary.docx', 1, 1],
  ['forms.zip', undefined, 0],
  ['forms.zip', 2, 2],
  ['unzipped.txt', undefined, undefined],
])('%s with the type %j opens as %j', (name, contentType, type) => {
  expect(typeOf({ attachmentId: '1', fileName: name, contentType })).toBe(type)
})
