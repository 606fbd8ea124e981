/*
 * Checks the root font size, the password strength and the form rules against tables of sample
 * values.
 */
import { expect, test } from 'vitest'
import { passwordFraction } from './passwords'
import { rootFontSize } from '../device/scaling'
import { validators } from './validators'

test('the root font follows the screen', () => {
  // The columns are width, offsetWidth, offsetHeight and the expected size; a width of zero gives
  // undefined.
  const cases = [
    [375, 375, 812, 23.4375],
    [414, 414, 896, 24.9046875],
    [1024, 1024, 1366, 38.5],
    [812, 812, 375, 25],
    [0, 0, 0, undefined],
  ] as const
  for (const [width, offsetWidth, offsetHeight, size] of cases)
    expect(rootFontSize(width, offsetWidth, offsetHeight)).toBe(size)
})

test('password strength', () => {
  const cases = {
    'Abcdefgh123#': 3,
    abcdefghi123: 2,
    abcdefgh: 1,
    123456: 1,
    'Abcdefghijklmnopq123#': 3,
    abcdefghijkl中文: 3,
    a: 1,
  } as const
  // Object.entries gives the numeric key 123456 as a string. The password is also the message, so
  // a failure names its case.
  for (const [password, level] of Object.entries(cases)) expect(passwordFraction(password), password).toBe(level)
})

test('form rules', () => {
  const { phone, password, userName, checkEmoji, maxLength, number, required } = validators
  const passes = [
    phone.fn('13800001201'),
    password.fn('Abcdefgh123#'),
    userName.fn('li.na-01@x'),
    checkEmoji.fn('第1章 © C#™ ①'),
    maxLength.fn('x'.repeat(30), 30),
    number.fn('-1.5'),
    required.fn('0'),
    required.fn(0),
  ]
  // The three passwords fail for different reasons: no capital letter, 11 characters, and 21
  // characters. The limit of maxLength is inclusive: 30 characters pass and 31 don't.
  const fails = [
    phone.fn('12800001201'),
    phone.fn('138000012011'),
    password.fn('abcdefgh123#'),
    password.fn('Abcdefg123#'),
    password.fn('Abcdefghijklmnopq123#'),
    userName.fn('李娜 <b>'),
    ...['好😀', '❤️', '1️⃣', '🇨🇳'].map(text => checkEmoji.fn(text)),
    maxLength.fn('x'.repeat(31), 30),
    number.fn(' '),
    number.fn('1a'),
    required.fn(''),
    required.fn(null),
  ]
  expect([passes.every(Boolean), fails.some(Boolean)]).toEqual([true, false])
})
