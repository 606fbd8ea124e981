/*
 * Checks by tables how counts are shortened, how a query value is read out of an address, and
 * which addresses ask for the login.
 */
import { expect, test } from 'vitest'
import { bigNumberTransform, checkIsOutLink, getQueryStringByUrl } from '.'

test.each([
  [9999, 9999],
  [10_000, '1.0万'],
  [12_345, '1.2万'],
  [9_999_999, '1000.0万'],
  [12_345_678, '1.2千万'],
  [99_999_999, '10.0千万'],
  [150_000_000, '1.5亿'],
  [0, 0],
  [undefined, 0],
])('the count %s reads %s', (count, text) => {
  expect(bigNumberTransform(count)).toBe(text)
})

test('in English counts have English units', () => {
  document.documentElement.lang = 'en'
  expect([9999, 12_345, 999_000, 12_345_678].map(bigNumberTransform)).toEqual([9999, '12.3k', '999.0k', '12.3M'])
  document.documentElement.lang = ''
})

// `uid` must not pass for `id`, a query after the `#` counts, and `%u4F60` is a form that
// `decodeURIComponent` throws on.
test.each([
  ['https://h/?id=x%20y', 'x y'],
  ['https://h/?uid=7', null],
  ['https://h/?a=1#/home-v/business-home?id=7', '7'],
  ['https://h/', null],
  ['https://h/?id=%u4F60', '你'],
])('the id in %s is %s', (url, id) => {
  expect(getQueryStringByUrl('id', url)).toBe(id)
})

test.each([
  ['https://h/resource-auth/third-party/h5/1?t={token}', true],
  ['https://h/discover/resource-auth/third-party/h5', false],
  ['/content/resource-auth/yueke', false],
  ['https://evil.example/?x=resource-auth/third-party/h5', false],
])('%s wants the login: %s', (url, wants) => {
  expect(checkIsOutLink(url)).toBe(wants)
})
