// @vitest-environment node
import { expect, test } from 'vitest'
import { getDirection } from '../touch'
import { getKnowledgeType, getTypeFile } from './imagesType'
import { arabia_to_chinese } from './numerals'

// Commas are dropped and a fraction is cut off. Eleven digits give "", a letter gives undefined,
// and the two leading zeros of "007" shrink to one.
test.each([
  [0, ''],
  [5, '五'],
  [10, '十'],
  [11, '十一'],
  [19, '十九'],
  [20, '二十'],
  [101, '一百零一'],
  [110, '一百一十'],
  [1010, '一千零一十'],
  [10001, '一万零一'],
  [100000, '十万'],
  [110000, '十一万'],
  [100000001, '一亿零一'],
  [1234567890, '十二亿三千四百五十六万七千八百九十'],
  ['1,234', '一千二百三十四'],
  [12.5, '十二'],
  ['007', '零七'],
  [12345678901, ''],
  ['12a', undefined],
])('%s in words is %s', (value, words) => {
  expect(arabia_to_chinese(value)).toBe(words)
})

// Nine each way is too short to count, twelve is enough. On an exact diagonal a negative dy
// decides for 1; with a positive dy the sideways direction wins.
test.each([
  [9, 9, 0],
  [12, 0, 4],
  [-12, 0, 3],
  [0, -12, 1],
  [0, 12, 2],
  [20, -20, 1],
  [20, 20, 4],
  [-20, 20, 3],
  [-20, -20, 1],
])('a move by %i, %i has the direction %i', (dx, dy, direction) => {
  expect(getDirection(100, 100, 100 + dx, 100 + dy)).toBe(direction)
})

// Code 8, "", "docx" and "PDF" have no entry of their own and fall back to the zip picture.
test('file pictures go by type code and exact extension', () => {
  expect([3, '3', '10', 8, ''].map(getKnowledgeType).map(path => path.split('/').pop())).toEqual([
    'pdf_pic.png',
    'pdf_pic.png',
    'cover_img2.png',
    'zip_pic.png',
    'zip_pic.png',
  ])
  expect(['xlsx', 'docx', 'PDF'].map(getTypeFile).map(path => path.split('/').pop())).toEqual([
    'excel_pic.png',
    'zip_pic.png',
    'zip_pic.png',
  ])
})
